import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ParsedDeck } from '@/deck/parse';
import type { DeckProblem } from '@/deck/validation';
import type { Deck, DeckId, DeckMode, OpenDeckEdits } from '@/model/deck';
import { FOOTER_SPACE } from '@/ui/decks/DeckNavFooter';
import { type DeckEditOpeners, useParsedDeckComponent } from '@/ui/decks/useParsedDeckComponent';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { DeckMetadataComponent } from './DeckMetadataComponent';
import type { DeckCards } from './useDeckCards';

interface DeckViewTabProps extends DeckCards {
  componentId: ComponentId;
  /** The key of the open deck. */
  deckId: DeckId;
  deck: Deck;
  parsedDeck: ParsedDeck;
  deckEdits: OpenDeckEdits;
  mode: DeckMode;
  editable: boolean;
  visible: boolean;
  problem?: DeckProblem;
  tabooSetId: number;
  /** Opens the choice of a taboo list. */
  tabooOpen: boolean;
  hideTabooPicker: () => void;
  /** Stand under the investigator. */
  buttons: ReactNode;
  openers: DeckEditOpeners;
  showXpAdjustmentDialog: () => void;
}

/** From here on the investigator and the facts stand side by side. */
const WIDE = 700;

/** The body of the deck's screen: its investigator, how it stands, its choices and its cards. */
export function DeckViewTab(props: DeckViewTabProps) {
  const { deck, parsedDeck, deckEdits, mode, editable, problem, buttons, openers, requiredCards, ...list } = props;
  const { width } = useStyle();
  const [cardList, bondedCardCount] = useParsedDeckComponent({
    componentId: list.componentId,
    tabooSetId: list.tabooSetId,
    cards: list.cards,
    cardsByName: list.cardsByName,
    bondedCardsByName: list.bondedCardsByName,
    visible: list.visible,
    parsedDeck,
    mode,
    editable,
    meta: deckEdits.meta,
    requiredCards: mode === 'view' ? undefined : requiredCards,
    ...openers,
  });
  const column = width > WIDE && styles.column;
  return (
    <ScrollView
      contentContainerStyle={[styles.page, mode !== 'view' && styles.underBanner]}
      keyboardShouldPersistTaps="handled"
    >
      <View style={width > WIDE && styles.columns}>
        <View style={[styles.facts, column]}>
          {deckEdits.mode === 'view' ? (
            <DeckMetadataComponent parsedDeck={parsedDeck} bondedCardCount={bondedCardCount} problem={problem} />
          ) : null}
        </View>
      </View>
      {buttons}
      {cardList}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: s, paddingTop: s, paddingBottom: FOOTER_SPACE + m },
  underBanner: { paddingTop: s + 38 },
  columns: { flexDirection: 'row', gap: m },
  column: { flex: 1 },
  facts: { paddingVertical: s, gap: s },
});
