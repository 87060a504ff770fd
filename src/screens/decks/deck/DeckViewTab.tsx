/*
 * Lays out the scrolling page of a deck: investigator, facts and choices at the top, then the
 * buttons, the card list, the changes since the last version and the overlap with the campaign's
 * other decks. DeckViewTab gathers the data and passes it down; Investigator and DeckChoices are
 * memoised so that they redraw only when their own props change. Choices aren't kept here:
 * DeckChoices writes them to the deck's edits under the deck's key, and they come back through the
 * props.
 */
import { memo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DeckOverlapComponentForCampaign } from '@/components/campaigns/DeckOverlapComponent';
import { FOOTER_SPACE } from '@/components/decks/DeckNavFooter';
import { SignInBanner } from '@/components/decks/SignInBanner';
import { deckXpStrings } from '@/components/decks/xpStrings';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { DeckProblem } from '@/deck/validation';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import { originalCode } from '@/model/cardAccessors';
import { BODY_OF_A_YITHIAN, MANDY_CODE } from '@/model/cardCodes';
import type { Deck, DeckId, DeckMeta, DeckMode, OpenDeckEdits } from '@/model/deck';
import { useParallelInvestigators, useSingleCard } from '@/state/cards/cardQueries';
import { useTabooSet } from '@/state/cards/tabooSets';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import type { ComponentId } from '@/ui/navigation/screens';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { DeckMetadataControls } from '../shared/DeckMetadataControls';
import { InvestigatorSummaryBlock } from '../shared/InvestigatorSummaryBlock';
import { type DeckEditOpeners, useParsedDeckComponent } from '../shared/useParsedDeckComponent';
import { DeckMetadataComponent } from './DeckMetadataComponent';
import { DeckProgressComponent } from './DeckProgressComponent';
import type { DeckCards } from './useDeckCards';
import { useSteadyPage } from './useSteadyPage';

/**
 * The cards, the lookups by name and the required cards come in through DeckCards.
 */
interface DeckViewTabProps extends DeckCards {
  componentId: ComponentId;
  /** The key of the open deck. */
  deckId: DeckId;
  /**
   * The overlap with other decks is shown only with a campaign, and only for a version that has no
   * next one.
   */
  campaignId?: CampaignId;
  deck: Deck;
  parsedDeck: ParsedDeck;
  deckEdits: OpenDeckEdits;
  mode: DeckMode;
  /**
   * Can be false while deckEdits.editable is true; the page then opens with the sign-in banner.
   */
  editable: boolean;
  visible: boolean;
  problem?: DeckProblem;
  /** For what lies over the top of the page. */
  topSpace: number;
  tabooSetId: number;
  /** Opens the choice of a taboo list, anew for each number above 0. */
  tabooRequest: number;
  tabooOpen: boolean;
  hideTabooPicker: () => void;
  /** Stand under the investigator. */
  buttons: ReactNode;
  editors: DeckEditOpeners;
  showDeckHistory: () => void;
  showXpAdjustmentDialog: () => void;
}

/** From here on the investigator and the facts stand side by side. */
const WIDE = 700;

/** The body of the deck's screen: its investigator, how it stands, its choices and its cards. */
export function DeckViewTab(props: DeckViewTabProps) {
  const { deck, parsedDeck, deckEdits, mode, editable, problem, editors, requiredCards, tabooRequest } = props;
  const { width } = useStyle();
  // Required cards are held back in view mode. The editors are spread last, so they would win over
  // an entry of the same name above them.
  const [cardList, bondedCardCount] = useParsedDeckComponent({
    componentId: props.componentId,
    tabooSetId: props.tabooSetId,
    cards: props.cards,
    cardsByName: props.cardsByName,
    bondedCardsByName: props.bondedCardsByName,
    visible: props.visible,
    parsedDeck,
    mode,
    editable,
    meta: deckEdits.meta,
    requiredCards: mode === 'view' ? undefined : requiredCards,
    ...editors,
  });
  // Nothing is drawn until this query is done, as its result decides which choices there are. The
  // early return has to stay below all hooks, or their order would change between renders.
  const [parallelInvestigators, loading] = useParallelInvestigators(deck.investigator_code, props.tabooSetId);
  const steady = useSteadyPage(props.topSpace, mode !== 'view');
  // A width of exactly 700 still gives one column; 701 gives two.
  const wide = width > WIDE;
  // A row that came later would push the cards away from under a finger.
  if (loading) return null;
  // The tabooRequest serves as key of DeckChoices: going from 1 to 2 mounts it anew, so state held
  // inside it starts over.
  return (
    <ScrollView
      {...steady}
      contentContainerStyle={[styles.page, { paddingTop: s + props.topSpace }]}
      keyboardShouldPersistTaps="handled"
    >
      {deckEdits.editable && !editable ? (
        <View style={styles.banner}>
          <SignInBanner />
        </View>
      ) : null}
      <View style={wide && styles.columns}>
        <View style={wide && styles.investigator}>
          <Investigator componentId={props.componentId} tabooSetId={props.tabooSetId} parsedDeck={parsedDeck} />
        </View>
        <View style={[styles.facts, wide && styles.column]}>
          {deckEdits.mode === 'view' ? (
            <DeckMetadataComponent parsedDeck={parsedDeck} bondedCardCount={bondedCardCount} problem={problem} />
          ) : null}
          <DeckChoices
            key={tabooRequest}
            deckId={props.deckId}
            deck={deck}
            parallelInvestigators={parallelInvestigators}
            parsedDeck={parsedDeck}
            meta={deckEdits.meta}
            editable={editable}
            tabooSetId={props.tabooSetId}
            tabooOpen={props.tabooOpen}
            hideTabooPicker={props.hideTabooPicker}
            showXpAdjustmentDialog={props.showXpAdjustmentDialog}
          />
        </View>
      </View>
      {props.buttons}
      {cardList}
      <DeckProgressComponent
        componentId={props.componentId}
        deck={deck}
        parsedDeck={parsedDeck}
        cards={props.cards}
        tabooSetId={props.tabooSetId}
        editable={editable}
        showDeckHistory={props.showDeckHistory}
      />
      {props.campaignId && !deck.nextDeckId ? (
        <DeckOverlapComponentForCampaign
          componentId={props.componentId}
          campaignId={props.campaignId}
          parsedDeck={parsedDeck}
          cards={props.cards}
        />
      ) : null}
    </ScrollView>
  );
}

/**
 * Kept to three props, so that edits which leave them alone don't redraw the investigator.
 */
type InvestigatorProps = Pick<DeckViewTabProps, 'componentId' | 'parsedDeck' | 'tabooSetId'>;

const Investigator = memo(function Investigator({ componentId, parsedDeck, tabooSetId }: InvestigatorProps) {
  const { investigatorFront, investigatorBack, slots } = parsedDeck;
  // Without that card in the slots the code is undefined and no card is asked for. With it, the
  // card takes the place of the investigator's front as soon as it has been read; until then the
  // usual front is shown. The back is the same in both cases.
  const [yithian] = useSingleCard(slots[BODY_OF_A_YITHIAN] ? BODY_OF_A_YITHIAN : undefined, 'player', tabooSetId);
  return (
    <InvestigatorSummaryBlock
      componentId={componentId}
      investigator={yithian ?? investigatorFront}
      investigatorBack={investigatorBack}
      yithian={!!yithian}
      tabooSetId={tabooSetId}
    />
  );
});

/** With this taboo list and those after it, Mandy has to play 50 cards. */
const MANDY_TABOO = 5;

interface DeckChoicesProps
  extends Pick<
    DeckViewTabProps,
    'deckId' | 'deck' | 'parsedDeck' | 'editable' | 'tabooSetId' | 'tabooOpen' | 'hideTabooPicker'
  > {
  parallelInvestigators: Card[];
  meta: DeckMeta;
  /**
   * Goes to a memoised component, so it should stay the same function between renders or the memo
   * gains nothing.
   */
  showXpAdjustmentDialog: () => void;
}

/** What was chosen for the deck beside its cards. */
const DeckChoices = memo(function DeckChoices(props: DeckChoicesProps) {
  const { deckId, deck, parsedDeck, meta, editable, tabooSetId, tabooOpen, hideTabooPicker } = props;
  const actions = useDeckEditActions();
  const tabooSet = useTabooSet(tabooSetId);
  // Taken from the parsed investigator and used for each write to the meta below, as well as for
  // the comparison with Mandy's code.
  const code = originalCode(parsedDeck.investigator);
  const [xp, unspent] = deckXpStrings(parsedDeck);
  // All three have to hold for the experience row: the deck can be edited, it has changes, and
  // there is a version before it. The row then comes first among the controls.
  const upgraded = editable && !!parsedDeck.changes && !!deck.previousDeckId;
  // A deck without a taboo list counts as 0. So 0 on such a deck is no change, while 5 is one, and
  // so is 0 on a deck saved with 5.
  const changedTaboo = tabooSetId !== (deck.taboo_id ?? 0);
  // Both sides of a parallel investigator go into one update, so front and back change together.
  // The taboo setter is passed only while the picker is open, the list differs from the deck's
  // own, or a taboo set was found; in the remaining case the controls get undefined.
  return (
    <View>
      <DeckMetadataControls
        investigatorCode={deck.investigator_code}
        parallelInvestigators={props.parallelInvestigators}
        editable={editable}
        meta={meta}
        setMeta={(key, value) => actions.updateDeckMeta(deckId, code, [{ key, value }])}
        setParallel={(front, back) =>
          actions.updateDeckMeta(deckId, code, [
            { key: 'alternate_front', value: front },
            { key: 'alternate_back', value: back },
          ])
        }
        tabooSetId={tabooSetId}
        setTabooSet={
          tabooOpen || changedTaboo || tabooSet
            ? (id) => {
                actions.updateDeckEdits(deckId, { tabooSetChange: id });
                // For Mandy, list 5 or a later one also sets the chosen deck size; with list 4
                // only the taboo change is written and the size stays as it was.
                if (id >= MANDY_TABOO && code === MANDY_CODE) {
                  // The size is stored as text, like the other meta entries written here by key.
                  actions.updateDeckMeta(deckId, code, [{ key: 'deck_size_selected', value: '50' }]);
                }
              }
            : undefined
        }
        showTaboo={changedTaboo}
        tabooOpen={tabooOpen}
        hideTabooPicker={hideTabooPicker}
        hasPreviousDeck={!!deck.previousDeckId}
        firstElement={
          upgraded
            ? (last) => (
                <DeckPickerStyleButton
                  first
                  last={last}
                  icon="xp"
                  title={translate`Upgrade experience`}
                  valueLabel={xp}
                  valueLabelDescription={unspent}
                  editable={editable}
                  onPress={props.showXpAdjustmentDialog}
                />
              )
            : undefined
        }
      />
    </View>
  );
});

/**
 * Side by side, the investigator gets 4 of 7 parts and the facts 3: of 700 left after the gap, 400
 * and 300. The banner's negative margins undo the page's own padding, so a change to that padding
 * has to be made in both. The bottom padding adds FOOTER_SPACE so that the end of the page can
 * scroll clear of the footer.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: s, paddingBottom: FOOTER_SPACE + m },
  // from edge to edge
  banner: { marginTop: -s, marginHorizontal: -s, marginBottom: s },
  columns: { flexDirection: 'row', gap: m },
  // wide enough for the four skills in one line
  investigator: { flex: 4 },
  column: { flex: 3 },
  facts: { paddingVertical: s, gap: s },
});
