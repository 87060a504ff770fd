/*
 * Feeds one drawing component from two screens. One limits the draw to owned packs and counts the
 * deck's slots as used; the other takes a campaign's weakness set and works out what is already
 * dealt. With an open deck, a drawn card goes to that deck's callback and is followed in local
 * state, so the next draw knows of it. Without one, the campaign screen saves straight into a
 * chosen deck and then records the card in the campaign.
 */
import { useMemo, useState } from 'react';
import { showDeckSelector } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import { parseBasicDeck } from '@/deck/parse';
import type { WeaknessSet } from '@/model/campaign';
import type { Card } from '@/model/card';
import { eliminated } from '@/model/cardAccessors';
import { cardInCollection } from '@/model/collection';
import { getDeckId } from '@/model/deck';
import type { SingleCampaignModel } from '@/model/views';
import { updateSlots, withAssigned, withHeld } from '@/model/weaknessSet';
import { useAuth } from '@/state/account/AuthContext';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { usePacksInCollection } from '@/state/cards/packs';
import { useDrawableWeaknesses, useLatestDeckCards, usePlayerCardsFunc } from '@/state/cards/playerCards';
import { useDeckActions } from '@/state/decks/decks';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
import { NavButton } from '@/ui/buttons/NavButton';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { OpenDeckToDrawFor, PropsOf, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { WeaknessDrawComponent } from './WeaknessDrawComponent';

/** Follows the open deck through the weaknesses that this screen gives it. */
function useOpenDeck(deck: OpenDeckToDrawFor | undefined) {
  // The passed slots are just the starting value. Later changes come from onSave, so a new deck
  // prop does not reset them.
  const [slots, setSlots] = useState(deck?.slots ?? {});
  // A code is appended at each save, even if it is there already, so a second copy of the same
  // weakness is listed twice.
  const [added, setAdded] = useState<string[]>([]);
  const onSave = ({ code }: Card, replace: boolean) => {
    // With no open deck this does nothing, which lets the campaign screen call the hook
    // unconditionally.
    deck?.saveWeakness(code, replace);
    setSlots(updateSlots(slots, code, replace));
    setAdded([...added, code]);
  };
  return [{ slots, onSave, alwaysReplace: deck?.alwaysReplaceRandomBasicWeakness }, added] as const;
}

/** The screen "Weakness.Draw": from the packs that the user owns, less the copies that the deck holds. */
export function WeaknessDrawDialog(props: PropsOf<'Weakness.Draw'>) {
  const weaknessCards = useDrawableWeaknesses(props.id);
  const collection = usePacksInCollection();
  const ownsAll = useSettingValue('ignore_collection');
  // The props of this screen double as the open deck. The list of added codes is not needed, since
  // the updated slots already contain them.
  const [deck] = useOpenDeck(props);
  if (!weaknessCards) return <LoadingSpinner />;
  // A card passes if the setting ignores the collection, if it is from the pack "core", or if the
  // collection has it.
  const owned = Object.values(weaknessCards).filter(
    (card) => ownsAll || card.pack_code === 'core' || cardInCollection(card, collection),
  );
  // The limit travels as pack codes, one per owned card and so with repeats, while the component
  // still gets the unfiltered cards. The assigned counts are the deck's full slots, not just its
  // weaknesses.
  const weaknessSet: WeaknessSet = { packCodes: owned.map((card) => card.pack_code), assignedCards: deck.slots };
  return (
    <WeaknessDrawComponent
      {...deck}
      componentId={props.componentId}
      investigator={props.investigator}
      weaknessCards={weaknessCards}
      weaknessSet={weaknessSet}
    />
  );
}

/** One of a campaign's decks, to choose and to save into. */
function useCampaignDeck(
  campaign: SingleCampaignModel | undefined,
  { campaignId }: PropsOf<'Dialog.CampaignDrawWeakness'>,
) {
  const { listSeperator } = useLanguage();
  const { saveDeckChanges } = useDeckActions();
  const writer = useCampaignWriter(campaignId);
  // Memoized because the list is a dependency of the card lookup below; a fresh empty array at
  // each render would look like a change.
  const decks = useMemo(() => campaign?.latestDecks() ?? [], [campaign]);
  // By its id: each save has to start from the deck as the one before left it.
  const [chosen, setChosen] = useState<string>();
  const { userId } = useAuth();
  const [investigators] = usePlayerCardsFunc(() => decks.map((deck) => deck.investigator), [decks]);
  // Decks of other users count here too, as this gives the player count. An investigator whose
  // card is not found is left out, as is an eliminated one.
  const playing = decks.filter(({ investigator }) => {
    const card = investigators?.[investigator];
    return card && !eliminated(card, campaign?.investigatorTrauma(investigator));
  });
  // only its owner can put a weakness into a deck
  const own = decks.filter(({ owner }) => !owner || owner.id === userId);
  // The user's choice comes first, then the first own deck still playing, then any own deck. If
  // the first of two own decks belongs to an eliminated investigator, the second is preselected.
  // Without an own deck this is undefined and nothing can be saved.
  const selected = own.find(({ id }) => id.uuid === chosen) ?? own.find((deck) => playing.includes(deck)) ?? own[0];
  const [cards, , missing] = useLatestDeckCards(selected);

  const save = async (weakness: Card, replace: boolean) => {
    if (!selected) return;
    const { deck, previousDeck } = selected;
    const slots = updateSlots(deck.slots ?? {}, weakness.code, replace);
    // The drawn card is added to the lookup because the deck's loaded cards need not include it,
    // and the parse has to know it to judge the new slots.
    const parsed = parseBasicDeck(
      { ...deck, slots },
      { ...cards, [weakness.code]: weakness },
      listSeperator,
      previousDeck,
    );
    // The deck is saved before the campaign records the draw. If this rejects, the code below does
    // not run and the weakness is not marked as dealt. With cards missing, the spent experience is
    // left undefined, since a total from an incomplete deck could be wrong.
    await saveDeckChanges(deck, {
      slots,
      problem: parsed?.problem?.reason ?? '',
      spentXp: missing ? undefined : parsed?.spentXp,
    });
    await writer.update('weaknessSet', (set) => withAssigned(set, [weakness.code]));
  };
  const choose = () =>
    showDeckSelector({
      campaignId,
      selectedDecks: own,
      onlyShowSelected: true,
      onDeckSelect: (deck) => setChosen(getDeckId(deck).uuid),
    });
  // No save function is handed out until the selected deck's investigator card is loaded, because
  // the parse depends on it.
  return {
    decks,
    investigators,
    playerCount: playing.length,
    selected,
    choose,
    save: selected && cards?.[selected.investigator] ? save : undefined,
  };
}

/** The screen "Dialog.CampaignDrawWeakness": from what a campaign's set has left. */
export function CampaignDrawWeaknessDialog(props: PropsOf<'Dialog.CampaignDrawWeakness'>) {
  const { componentId, campaignId, openDeck } = props;
  const campaign = useCampaign(campaignId);
  const { decks, investigators, playerCount, selected, choose, save } = useCampaignDeck(campaign, props);
  // The open deck decides which weaknesses can be drawn; the selected campaign deck does so only
  // when none is open.
  const weaknessCards = useDrawableWeaknesses(openDeck?.id ?? selected?.id);
  const [edited, added] = useOpenDeck(openDeck);
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'edit') shell.push(componentId, 'Dialog.CampaignEditWeakness', { campaignId });
  }, componentId);
  if (!campaign || !weaknessCards || !investigators) return <LoadingSpinner />;

  // The set removes investigators named both by the campaign and by a deck, so nobody's cards
  // count twice. With ann, bob and cat in the campaign and decks for ann and bob, there are three
  // holders, and cat has no slots but still has campaign data.
  const holders = [...new Set([...campaign.investigators, ...decks.map(({ investigator }) => investigator)])].map(
    (code) => {
      const deck = decks.find(({ investigator }) => investigator === code);
      // For the open deck the locally followed slots replace the stored ones, which may not yet
      // contain a weakness drawn a moment ago.
      const isOpen = !!deck && deck.id.uuid === openDeck?.id.uuid;
      return { deck: isOpen ? edited.slots : deck?.deck.slots, data: campaign.getInvestigatorData(code) };
    },
  );
  // guides keep no count of what was dealt
  const weaknessSet = campaign.guided
    ? withHeld(campaign.weaknessSet, weaknessCards, holders)
    : withAssigned(campaign.weaknessSet, [...(openDeck?.unsavedAssignedCards ?? []), ...added]);
  const common = { componentId, weaknessCards, weaknessSet, playerCount, campaignMode: true };
  // Here onSave comes from the open deck's state, so the campaign's weakness set is not written.
  if (openDeck) return <WeaknessDrawComponent {...common} {...edited} investigator={openDeck.investigator} />;
  const investigator = selected && investigators[selected.investigator];
  const investigatorName = investigator?.name ?? '';
  return (
    <WeaknessDrawComponent
      {...common}
      investigator={investigator}
      customHeader={
        selected ? <NavButton text={translate`Investigator: ${investigatorName}`} onPress={choose} /> : null
      }
      slots={selected?.deck.slots}
      saveTitle={investigator && translate`Save to ${investigator.name}’s Deck`}
      onSave={save}
    />
  );
}

// The edit button is left out while a deck is open. Its id has to match the one that the dialog's
// button handler compares with.
CampaignDrawWeaknessDialog.options = ({ openDeck }: ScreenProps['Dialog.CampaignDrawWeakness']): ScreenOptions => ({
  topBar: {
    rightButtons: openDeck
      ? []
      : [{ id: 'edit', icon: iconsMap.edit, accessibilityLabel: translate`Edit Assigned Weaknesses` }],
  },
});
