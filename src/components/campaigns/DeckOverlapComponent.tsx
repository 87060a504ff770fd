/*
 * Compares the decks of a campaign with the collection and lists the cards that are wanted more
 * often than they are owned. The latest decks are reduced to members still in play, those whose
 * portrait was switched off are taken out, and `findOverlap` turns the rest into sections. The
 * conflicts of all sections also form one flat list for the card opener, and each row refers to
 * its card by its place in that list. The block starts collapsed, and a second component supplies
 * the data when only a campaign's id is known.
 */
import { StyleSheet, Text, View } from 'react-native';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { findOverlap, type OverlapSection } from '@/deck/overlap';
import type { ParsedDeck } from '@/deck/parse';
import type { CampaignId } from '@/model/campaign';
import type { Card, CardsMap } from '@/model/card';
import { eliminated, factionCode } from '@/model/cardAccessors';
import { collectionQuantity } from '@/model/collection';
import type { LatestDeckModel, SingleCampaignModel } from '@/model/views';
import { useCampaign, useCampaignInvestigators } from '@/state/campaigns/campaigns';
import { usePacksInCollection } from '@/state/cards/packs';
import { useSettingValue } from '@/state/settings/settings';
import { DeckBubbleHeader } from '@/ui/buttons/DeckBubbleHeader';
import { useFlag, useToggles } from '@/ui/hooks/useToggles';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import { CardSearchResult } from '../cardList/CardSearchResult';
import { DeckSectionBlock } from '../decks/DeckSectionBlock';
import { InvestigatorImage } from '../factions/InvestigatorImage';
import { useCardOpener } from '../openers/useCardOpener';

interface DeckOverlapProps {
  componentId: ComponentId;
  /** The deck on screen; without it all decks are compared. */
  parsedDeck?: ParsedDeck;
  /**
   * Until they are there no overlap is computed, and the block stays hidden.
   */
  cards: CardsMap | undefined;
  campaign: Pick<SingleCampaignModel, 'getInvestigatorData'>;
  latestDecks: readonly LatestDeckModel[];
  /**
   * A deck whose investigator isn't among these is left out of the comparison.
   */
  campaignInvestigators: readonly Card[] | undefined;
}

/** Tells which cards the players of a campaign can't all take from one collection; nothing while there are none. */
export function DeckOverlapComponent(props: DeckOverlapProps) {
  const { componentId, parsedDeck, cards, campaign, latestDecks, campaignInvestigators } = props;
  const { typography } = useStyle();
  const collection = usePacksInCollection();
  const ignoreCollection = useSettingValue('ignore_collection');
  // Keyed by investigator code. It starts empty, so everybody counts until a portrait is pressed.
  const [leftOut, toggle] = useToggles({});
  const [expanded, toggleExpanded] = useFlag(false);

  // The investigator of the deck on screen is skipped, since that deck goes to `findOverlap` on
  // its own and would otherwise count twice. Eliminated investigators are skipped too, and a deck
  // without slots counts as an empty one.
  const members = latestDecks.flatMap(({ investigator: code, deck }) => {
    const investigator = campaignInvestigators?.find((card) => card.code === code);
    if (!investigator || code === parsedDeck?.deck?.investigator_code) return [];
    return eliminated(investigator, campaign.getInvestigatorData(code))
      ? []
      : [{ investigator, slots: deck.slots ?? {} }];
  });
  // Kept apart from `members`, which the portraits are drawn from. Filtering `members` itself
  // would remove the portrait that brings an investigator back.
  const counted = members.filter(({ investigator }) => !leftOut[investigator.code]);
  const owned = (card: Card) => collectionQuantity(card, collection, ignoreCollection);
  const sections = cards ? findOverlap(parsedDeck?.slots, counted, cards, owned) : [];
  // Must keep the order in which the sections are drawn, because the rows are identified by their
  // index in this list.
  const listed = sections.flatMap(({ conflicts }) => conflicts);
  // The cards open as they are in the deck on screen, with its taboo list, investigator and
  // customizations. A deck without a taboo list passes 0, while without any deck the value stays
  // undefined.
  const openCard = useCardOpener(
    componentId,
    listed.map(({ card }) => card),
    {
      showAllSpoilers: true,
      tabooSetId: parsedDeck && (parsedDeck.deck?.taboo_id ?? 0),
      investigator: parsedDeck?.investigator,
      initialCustomizations: parsedDeck?.customizations,
    },
  );
  // once a portrait was pressed the block stays, or it couldn't be pressed again
  if (!sections.length && !Object.keys(leftOut).length) return null;

  // Two decks of one investigator would give two portraits with the same key. The set can merge
  // them because `find` returns the same card object for the same code.
  const investigators = [...new Set(members.map(({ investigator }) => investigator))];
  // Called once for each side. A code that was never pressed is undefined in `leftOut`, so its
  // negation is true and it lands among the selected.
  const portraits = (selected: boolean) => (
    <View style={styles.portraits}>
      {investigators
        .filter(({ code }) => !leftOut[code] === selected)
        .map((card) => (
          <InvestigatorImageButton key={card.code} card={card} selected={selected} onPress={toggle} />
        ))}
    </View>
  );
  // `firstPlace` adds up the conflicts of the sections before: with 2, 3 and 1 conflicts the
  // sections start at 0, 2 and 5.
  return (
    <View style={styles.block}>
      <DeckSectionBlock
        title={parsedDeck ? translate`Collection overlap` : translate`Deck overlap`}
        faction={parsedDeck ? factionCode(parsedDeck.investigator) : 'neutral'}
        collapsed={!expanded}
        toggleCollapsed={toggleExpanded}
        collapsedText={expanded ? translate`Hide collection overlap` : translate`Show collection overlap`}
        noSpace
      >
        <View style={styles.intro}>
          <Text style={typography.text}>
            {translate`The total number of these cards among decks from this campaign exceeds your card collection.`}
          </Text>
          <View style={styles.sides}>
            {portraits(true)}
            {portraits(false)}
          </View>
        </View>
        {sections.map((section, i) => (
          <OverlapSectionComponent
            key={section.investigator?.code ?? 'default'}
            overlap={section}
            firstPlace={sections.slice(0, i).reduce((sum, { conflicts }) => sum + conflicts.length, 0)}
            onPressId={openCard}
          />
        ))}
      </DeckSectionBlock>
    </View>
  );
}

type ForCampaignProps = Pick<DeckOverlapProps, 'componentId' | 'parsedDeck' | 'cards'> & { campaignId: CampaignId };

/**
 * Looks up the campaign and its investigators by id for a screen that doesn't hold them, and shows
 * nothing until the campaign is found. Both hooks run before that return, as their order must not
 * change between renders.
 */
export function DeckOverlapComponentForCampaign({ campaignId, ...props }: ForCampaignProps) {
  const campaign = useCampaign(campaignId);
  const [investigators] = useCampaignInvestigators(campaign);
  if (!campaign) return null;
  return (
    <DeckOverlapComponent
      {...props}
      campaign={campaign}
      latestDecks={campaign.latestDecks()}
      campaignInvestigators={investigators}
    />
  );
}

interface OverlapSectionProps {
  overlap: OverlapSection;
  /** Of its first card among those of all sections. */
  firstPlace: number;
  onPressId: (place: string) => void;
}

/**
 * Row ids continue from `firstPlace`: in a section that starts at 2, the second card gets "3",
 * which is its index in the opener's list.
 */
function OverlapSectionComponent({ overlap: { investigator, conflicts }, firstPlace, onPressId }: OverlapSectionProps) {
  // Adds up the counts of the conflicts, not the different cards: one with 2 and one with 1 are
  // announced as 3 cards.
  const count = conflicts.reduce((sum, conflict) => sum + conflict.count, 0);
  const cards = translatePlural(pluralMessageId`(${count} card)`, `(${count} cards)`, count);
  return (
    <View style={styles.section}>
      {investigator ? <DeckBubbleHeader title={`— ${investigator.name} ${cards} —`} /> : null}
      {conflicts.map((conflict, i) => (
        <CardSearchResult
          key={conflict.card.code}
          id={`${firstPlace + i}`}
          card={conflict.card}
          control={{ type: 'count', count: conflict.count }}
          onPressId={onPressId}
          noBorder={i === conflicts.length - 1}
          noSidePadding
        />
      ))}
    </View>
  );
}

interface InvestigatorImageButtonProps {
  card: Card;
  selected: boolean;
  onPress: (code: string) => void;
}

/**
 * Pressing moves the portrait to the other side and recomputes the overlap. `killedOrInsane`
 * serves only for the look here, since eliminated investigators were filtered out before.
 */
const InvestigatorImageButton = ({ card, selected, onPress }: InvestigatorImageButtonProps) => (
  <ScaleTouchable
    accessibilityRole="checkbox"
    aria-checked={selected}
    accessibilityLabel={card.name}
    onPress={() => onPress(card.code)}
  >
    <InvestigatorImage card={card} size="tiny" border={selected} killedOrInsane={!selected} />
  </ScaleTouchable>
);

const styles = StyleSheet.create({
  block: { marginVertical: s },
  intro: { padding: s, gap: s },
  sides: { flexDirection: 'row', justifyContent: 'space-between' },
  portraits: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: s },
  section: { paddingHorizontal: s, paddingBottom: s },
});
