/*
 * Gathers everything that an upgrade needs and saves it as the next version of the deck. Deck,
 * campaign and earnings are read first; from them come the starting experience and the story cards
 * on offer. The form keeps experience and exiles, while this screen keeps story cards and trauma,
 * and `upgradeDeck` brings the four together. Once the deck is stored, the campaign is updated and
 * the screen closes or shows the new deck.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useParsedVersion } from '@/components/campaigns/useParsedVersion';
import { useTraumaDialog } from '@/components/campaigns/useTraumaDialog';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { showDeckModal } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import { openXp, resultsIn } from '@/deck/resultShares';
import { cardsIn, xpIn } from '@/deck/share';
import type { TraumaAndCardData } from '@/model/campaign';
import { traumaString } from '@/model/cardAccessors';
import { getDeckId, type Slots } from '@/model/deck';
import { settled } from '@/model/scenarioResults';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useSingleCard } from '@/state/cards/cardQueries';
import { useOwedShare } from '@/state/decks/deckShares';
import { useCampaignDeck, useDeckActions } from '@/state/decks/decks';
import { useDeckSaving } from '@/state/decks/useDeckSaving';
import { useOwnsDeck } from '@/state/decks/websiteDecks';
import { reportThrown } from '@/state/failures';
import { useLanguage } from '@/state/settings/LanguageContext';
import { NavButton } from '@/ui/buttons/NavButton';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { saveButton, useSaveButton } from '@/ui/navigation/useSaveButton';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { DeckUpgradeComponent, type DeckUpgradeHandle, type UpgradeDeck } from './DeckUpgradeComponent';
import { StoryCardSelectorComponent } from './StoryCardSelectorComponent';
import { useEarnings } from './useEarnings';

const WHITE = '#FFFFFF';
/**
 * Hooks can't be skipped, so the writer is given this id when the deck is opened outside a
 * campaign.
 */
const NO_CAMPAIGN = { campaignId: '' };

/** The screen "Deck.Upgrade": makes the next version of a deck after a scenario. */
export function DeckUpgradeDialog({ componentId, id, campaignId, showNewDeck }: PropsOf<'Deck.Upgrade'>) {
  const { backgroundStyle, colors, typography } = useStyle();
  const { listSeperator } = useLanguage();
  const deck = useCampaignDeck(id, campaignId);
  const campaign = useCampaign(campaignId);
  const writer = useCampaignWriter(campaignId ?? NO_CAMPAIGN);
  const [investigator] = useSingleCard(deck?.investigator, 'player', deck?.deck.taboo_id ?? 0);
  const [storyCounts, updateStoryCounts] = useState<Slots>({});
  /** Reaches the campaign only with the upgrade. */
  const [traumaEdit, setTraumaEdit] = useState<Record<'trauma' | 'before', TraumaAndCardData>>();
  const { traumaDialog, showTraumaDialog } = useTraumaDialog((_, trauma, before) =>
    // a second edit starts from the first, and both from what the campaign had
    setTraumaEdit((edit) => ({ trauma, before: edit?.before ?? before })),
  );

  // Set once the upgrade is stored. It keeps the form on its spinner and the bar's button off
  // while the screen closes, so a second press can't start another upgrade.
  const [done, setDone] = useState(false);
  const { saving, error, save, settleShare } = useDeckSaving();
  const { saveDeckUpgrade } = useDeckActions();
  const owedShare = useOwedShare();
  // Only a deck that is itself an upgrade is parsed for this; for a first version it stays
  // undefined.
  const spentXp = useParsedVersion(deck?.deck.previousDeckId ? deck : undefined)?.spentXp;
  const { earnings, reading } = useEarnings(campaign, deck);
  const owed = deck && earnings ? owedShare(deck, earnings) : {};
  // May be below 0, when the deck has had more than it was due. The counter starts at the positive
  // part of this plus `coming`: 2 due and 3 soon give 5, -1 due and 3 soon give 2, and -5 due and
  // 3 soon give 0, never less.
  const due = xpIn(owed);
  // The counter starts with what the guide is about to bring, which then doesn't come again. What players add is extra.
  const coming = Math.max((earnings?.soon ?? 0) + Math.min(due, 0), 0);
  const upgradeDeck: UpgradeDeck = (xp, exiles) =>
    void save(async () => {
      if (!deck) return;
      // Turns copies exiled into copies left, since `cards` holds final counts: 2 in the deck with
      // 1 exiled leaves 1.
      const left = Object.entries(exiles).map(([code, copies]) => [code, (deck.deck.slots[code] ?? 0) - copies]);
      // Story counts come last and win where a card is in both, as they too are final counts that
      // the player chose.
      const cards = { ...Object.fromEntries(left), ...storyCounts };
      // With earnings, the upgrade is settled together with the deck's share of the campaign, and
      // exiles chosen here replace earlier counts of the same card. Without them it is a plain
      // upgrade of experience and exiles.
      const upgraded = earnings
        ? await settleShare(deck, {
            ...earnings,
            ...{ upgrade: new Date().toISOString(), xp, cards, spentXp },
            exiles: { ...earnings.exiles, ...exiles },
          })
        : await saveDeckUpgrade(deck.deck, xp, exiles);
      // Reached only if the deck was stored. After a failure the form returns with its error and
      // can be sent again.
      setDone(true);
      const code = upgraded.investigator_code;
      // Not awaited: the deck exists by now, so a failed campaign write is reported but neither
      // undoes the upgrade nor keeps the screen open. A guided campaign is left out.
      if (earnings && !campaign?.guided) writer.update('scenarioResults', settled(code, 'deck')).catch(reportThrown);
      if (traumaEdit) writer.setInvestigatorTrauma(code, traumaEdit.trauma, traumaEdit.before).catch(reportThrown);
      if (showNewDeck) showDeckModal(getDeckId(upgraded), upgraded, campaignId, colors, investigator, 'upgrade');
      else shell.pop(componentId);
    });
  // The button in the navigation bar lies outside the form, yet needs the experience and exiles
  // kept there, so it saves through this handle.
  const form = useRef<DeckUpgradeHandle>(null);
  const owned = useOwnsDeck(deck?.deck);
  useSaveButton(componentId, owned && !done, () => form.current?.save(), WHITE);

  // Waits for the earnings too; otherwise the form would show amounts worked out without them. The
  // return stands after the last hook.
  if (!deck || !investigator || reading) return <View style={[styles.screen, backgroundStyle]} />;
  const trauma = traumaEdit?.trauma ?? campaign?.getInvestigatorData(investigator.code) ?? {};
  // Offers the rewards of the scenarios that the deck is still owed. If there are none, the latest
  // result is used, and a campaign without results gives an empty list.
  const missed = campaign ? resultsIn(owed, campaign) : [];
  // Trauma can be edited only outside a guided campaign; the story cards are offered in both
  // kinds.
  const campaignSection = campaign && earnings && (
    <>
      {campaign.guided ? null : (
        <>
          <CardSectionHeader investigator={investigator} section={{ superTitle: translate`Trauma` }} />
          <NavButton
            indent
            text={traumaString(investigator, listSeperator, trauma)}
            onPress={() => showTraumaDialog(investigator, trauma)}
          />
        </>
      )}
      <StoryCardSelectorComponent
        {...{ componentId, investigator, storyCounts, updateStoryCounts }}
        deck={deck.deck}
        due={cardsIn(owed)}
        results={missed.length ? missed : campaign.scenarioResults.slice(-1)}
      />
    </>
  );
  // What the deck has had is the open experience less what is still due: 5 open with 2 due shows
  // 3.
  return (
    <View style={[styles.screen, backgroundStyle]}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={[typography.text, styles.text]}>
          {translate`Upgrading your deck allows changes and experience to be tracked over the course of a campaign.`}
          {campaign?.guided
            ? ` ${translate`The guide brings the experience of each scenario. Add only what you earn besides.`}`
            : null}
        </Text>
        <DeckUpgradeComponent
          ref={form}
          {...{ componentId, investigator, deck, campaignSection, upgradeDeck, error }}
          startingXp={Math.max(due, 0) + coming}
          hadXp={campaign ? openXp(campaign, investigator.code) - due : 0}
          saving={saving || done}
        />
      </ScrollView>
      {traumaDialog}
    </View>
  );
}

// A function, so the title is translated when the options are asked for and not when the module
// loads. `useSaveButton` takes over the button once the screen is running.
DeckUpgradeDialog.options = (): ScreenOptions => ({
  topBar: {
    rightButtons: [saveButton(false, WHITE)],
    backTitle: translate`Cancel`,
    backColor: WHITE,
  },
});

const styles = StyleSheet.create({ screen: { flex: 1 }, page: { paddingBottom: m }, text: { padding: m } });
