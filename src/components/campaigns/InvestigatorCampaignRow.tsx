/*
 * Draws a collapsible row for one investigator, with a body of deck, trauma, experience and story
 * cards, and a footer for the deck. The handlers in the props decide what can be edited: a missing
 * one leaves its line readable but fixed, or its button out. Ownership of the deck and a running
 * upload are worked out at the top and passed down to the experience lines and the footer. Each
 * story card loads by itself, so one that is slow or unknown doesn't hold up the others.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { CampaignGuide } from '@/guide/campaignGuide';
import type { TraumaAndCardData } from '@/model/campaign';
import type { Card } from '@/model/card';
import { eliminated, isYithian } from '@/model/cardAccessors';
import type { Deck } from '@/model/deck';
import type { LatestDeckModel, MiniCampaignModel } from '@/model/views';
import { useAuth } from '@/state/account/AuthContext';
import { useSingleCard } from '@/state/cards/cardQueries';
import { useDeckUploading } from '@/state/decks/decks';
import { useSettingValue } from '@/state/settings/settings';
import { MiniPickerStyleButton } from '@/ui/buttons/MiniPickerStyleButton';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { useFlag } from '@/ui/hooks/useToggles';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { useCopyAction } from '@/ui/toast/useCopyAction';
import { CardSearchResult } from '../cardList/CardSearchResult';
import { DeckSlotHeader } from '../cardList/DeckSlotHeader';
import { LoadingCardSearchResult } from '../cardList/LoadingCardSearchResult';
import { AnimatedCompactInvestigatorRow } from '../factions/AnimatedCompactInvestigatorRow';
import { RoundedFooterButton } from '../factions/RoundedFooterButton';
import { RoundedFooterDoubleButton } from '../factions/RoundedFooterDoubleButton';
import { TraumaSummary } from '../investigators/TraumaSummary';
import { showCard } from '../openers/cards';
import { showDeckModal } from '../openers/decks';
import { MissingCards } from './MissingCards';
import type { ShowTraumaDialog } from './useTraumaDialog';
import { useXpSection } from './useXpSection';

interface InvestigatorCampaignRowProps {
  componentId: ComponentId;
  campaign: Pick<MiniCampaignModel, 'id'>;
  /** Describes the cards of its story. */
  campaignGuide?: Pick<CampaignGuide, 'card'>;
  investigator: Card;
  deck?: LatestDeckModel;
  spentXp: number;
  totalXp: number;
  /** Saved for later. */
  unspentXp: number;
  /** The deck was already upgraded for the last scenario. */
  hasScenarioXp?: boolean;
  traumaAndCardData: TraumaAndCardData;
  /** On the portrait. "deck" tells of a change that waits, and opens the row. */
  badge?: string;
  /** Lines after those on experience. */
  miniButtons?: ReactNode;
  /** Ends the row of an investigator who is still in play. */
  children?: ReactNode;
  showXpDialog?: (investigator: Card) => void;
  /**
   * Without it the trauma is still shown, but can't be edited.
   */
  showTraumaDialog?: ShowTraumaDialog;
  showDeckUpgrade?: (investigator: Card, deck: Deck) => void;
  /**
   * Used only while there is no deck; with one, the same button shows the deck.
   */
  chooseDeckForInvestigator?: (investigator: Card) => void;
  /**
   * Without it the footer offers at most a view of the deck.
   */
  removeInvestigator?: (investigator: Card) => void;
}

/** How one investigator stands in a campaign: trauma, experience, cards of the story and deck. */
export function InvestigatorCampaignRow(props: InvestigatorCampaignRowProps) {
  const { campaign, investigator, deck, traumaAndCardData: trauma, badge, showXpDialog, showTraumaDialog } = props;
  const { typography, width } = useStyle();
  const { userId } = useAuth();
  const uploading = useDeckUploading(campaign.id, investigator.code);
  // A row that mounts with the waiting change starts open; the effect below covers a badge that
  // arrives later. When the badge goes, nothing closes the row under the user's hands.
  const [open, toggleOpen, setOpen] = useFlag(badge === 'deck');
  useEffectUpdate(() => {
    if (badge === 'deck') setOpen(true);
  }, [badge]);

  // No deck, or a deck without a known owner, counts as the user's own.
  const ownDeck = !deck?.owner || deck.owner.id === userId;
  // Signed out, nobody's id can match an owner, so the experience lines then treat every deck as
  // the user's. `ownDeck` itself stays strict, and the footer goes by that.
  const [xpLines, upgradeBadge] = useXpSection({
    ...props,
    campaignId: campaign.id,
    isDeckOwner: ownDeck || !userId,
    uploading,
    editXpPressed: showXpDialog && (() => showXpDialog(investigator)),
  });
  // Hides the story cards and the children below, while trauma and experience stay visible.
  const out = eliminated(investigator, trauma);
  const suffered = <TraumaSummary trauma={trauma} investigator={investigator} whiteText />;
  // Appears in the header only while the row is closed, since the open body has a trauma line of
  // its own. During an upload the words and the spinner join the trauma instead of replacing it.
  const summary = uploading ? (
    <View style={styles.summary}>
      {suffered}
      <Text style={[typography.text, typography.white]}>{translate`Uploading`}</Text>
      <ActivityIndicator size="small" color="#FFFFFF" aria-hidden />
    </View>
  ) : (
    suffered
  );
  // A badge from the props wins over the one for an upgrade, which shows only when no other was
  // given. While the deck uploads, the footer turns into a mere notice without a handler, so the
  // deck can't be removed or replaced from here meanwhile.
  return (
    <View style={styles.row}>
      <AnimatedCompactInvestigatorRow
        investigator={investigator}
        eliminated={out}
        yithian={isYithian(trauma)}
        badge={badge ?? (upgradeBadge ? 'upgrade' : undefined)}
        width={width - 2 * s}
        open={open}
        toggleOpen={toggleOpen}
        headerContent={open ? undefined : summary}
      >
        <View style={styles.body}>
          {deck ? <DeckLines deck={deck} /> : null}
          <MiniPickerStyleButton
            title={translate`Trauma`}
            valueLabel={<TraumaSummary trauma={trauma} investigator={investigator} />}
            editable={!!showTraumaDialog}
            onPress={() => showTraumaDialog?.(investigator, trauma)}
          />
          {xpLines}
          {props.miniButtons}
          {out ? null : <CampaignCards {...props} />}
          {out ? null : props.children}
        </View>
        {uploading ? (
          <RoundedFooterButton icon="spinner" title={translate`Uploading...`} />
        ) : (
          <Footer {...props} ownDeck={ownDeck} />
        )}
      </AnimatedCompactInvestigatorRow>
    </View>
  );
}

/**
 * Adds the player's handle and, if the setting asks for it, the deck's id to copy.
 */
function DeckLines({ deck: { id, owner } }: { deck: LatestDeckModel }) {
  const showDeckId = useSettingValue('campaign_show_deck_id');
  // A local deck has no number to share, so its line is left out even with the setting on. The
  // copy hook below still runs, since hooks can't be called conditionally.
  const number = id.local ? '' : `${id.id}`;
  const copy = useCopyAction(number, translate`Deck id copied!`);
  return (
    <>
      {owner?.handle ? <MiniPickerStyleButton title={translate`Player`} valueLabel={owner.handle} /> : null}
      {showDeckId && number ? (
        <MiniPickerStyleButton title={translate`Deck Id`} valueLabel={number} icon="share" editable onPress={copy} />
      ) : null}
    </>
  );
}

/**
 * Lists story assets first and added cards after them, and leaves out the heading too when there
 * are none.
 */
function CampaignCards({ componentId, campaignGuide, traumaAndCardData }: InvestigatorCampaignRowProps) {
  const { colors } = useStyle();
  const { storyAssets = [], addedCards = [], cardCounts } = traumaAndCardData;
  // Duplicates stay: a code in both lists gets two rows, and both show the same count, as
  // `cardCounts` is kept by code.
  const codes = [...storyAssets, ...addedCards];
  if (!codes.length) return null;
  const open = (card: Card) => showCard(componentId, card.code, card, colors, { showSpoilers: true });
  return (
    <View>
      <DeckSlotHeader title={translate`Campaign cards`} first />
      {codes.map((code, i) => (
        <StoryAssetRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a card can be given twice
          key={`${code} ${i}`}
          code={code}
          name={campaignGuide?.card(code)?.name}
          count={cardCounts?.[code]}
          description={campaignGuide?.card(code)?.description}
          last={i === codes.length - 1}
          onCardPress={open}
        />
      ))}
    </View>
  );
}

interface StoryAssetRowProps {
  code: string;
  /** Of a card that only the guide knows. */
  name?: string;
  count?: number;
  description?: string;
  last: boolean;
  onCardPress: (card: Card) => void;
}

/**
 * Chooses among four forms: a placeholder while loading, a notice for a card that nobody knows,
 * plain text for one that only the guide describes, and a normal result for a stored card.
 */
function StoryAssetRow({ code, name, count, description, last, onCardPress }: StoryAssetRowProps) {
  const { typography } = useStyle();
  const [card, loading] = useSingleCard(code, 'player');
  // Has to come first: a card that is still loading is undefined as well, and would briefly be
  // reported as missing.
  if (loading) return <LoadingCardSearchResult noBorder={last} />;
  if (!card && !name) return <MissingCards codes={[code]} />;
  // Plain text can't be pressed, as there is no card to open. A count of 2 is written after the
  // name as "×2"; a count of 0 or none leaves the name alone.
  if (!card) {
    return (
      <View style={styles.named}>
        <Text style={typography.cardName}>{count ? `${name} ×${count}` : name}</Text>
        {description ? <Text style={typography.cardTraits}>{description}</Text> : null}
      </View>
    );
  }
  // Here too a count of 0 counts as none, so the row gets no control.
  return (
    <CardSearchResult
      card={card}
      description={description}
      control={count ? { type: 'count', count } : undefined}
      onPress={onCardPress}
      noBorder={last}
      noSidePadding
    />
  );
}

/**
 * Offers both buttons only for the user's own deck and when removing is allowed. Otherwise there
 * is a single button to view the deck, or no footer at all without one.
 */
function Footer(props: InvestigatorCampaignRowProps & { ownDeck: boolean }) {
  const { campaign, investigator, deck, ownDeck, chooseDeckForInvestigator, removeInvestigator } = props;
  const { colors } = useStyle();
  // Undefined without a deck, which the code below uses to tell the two cases apart.
  const view = deck && (() => showDeckModal(deck.id, deck.deck, campaign.id, colors, investigator));
  // whoever fell in a guided campaign stays as they are
  if (!ownDeck || !removeInvestigator) {
    return view ? <RoundedFooterButton icon="deck" title={translate`View deck`} onPress={view} /> : null;
  }
  // The left button views a deck if there is one and otherwise asks for a choice, so its title and
  // its handler both depend on `deck`. The right one calls the same handler in both cases and only
  // its title changes.
  return (
    <RoundedFooterDoubleButton
      iconA="deck"
      titleA={deck ? translate`View deck` : translate`Select deck`}
      onPressA={view ?? (chooseDeckForInvestigator && (() => chooseDeckForInvestigator(investigator)))}
      iconB="trash"
      titleB={deck ? translate`Remove deck` : translate`Remove`}
      onPressB={() => removeInvestigator(investigator)}
    />
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: s },
  named: { padding: s },
  summary: { flexDirection: 'row', alignItems: 'center', gap: xs },
  body: { paddingHorizontal: s, paddingBottom: s },
});
