/*
 * Lays three things over the list of a deck: a footer with the state of the deck, a strip with its
 * current problem, and a round button for the filters. The parsed deck feeds both the footer and
 * the strip, and pressing the footer leaves the screen. The list has to reserve deckBarSpace at
 * its end, or its last rows would stay covered; at a font scale of 1 that is FOOTER_SPACE + 36 + 2
 * * xs.
 */
import { StyleSheet, View } from 'react-native';
import { FilterDot } from '@/components/cardList/FilterDot';
import { useFilterButton } from '@/components/cardList/useFilterButton';
import type { ListedDeck } from '@/components/cardList/useListedDeck';
import { FOOTER_HEIGHT, FOOTER_SPACE, fabPadding, PreLoadedDeckNavFooter } from '@/components/decks/DeckNavFooter';
import { DeckProblemRow } from '@/components/decks/DeckProblemRow';
import { useParsedDeck } from '@/components/decks/useParsedDeck';
import { translate } from '@/content/i18n/translate';
import { FloatingButton } from '@/ui/buttons/FloatingButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ComponentId, FilterScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

const EDGE = s + xs;
/** What the list leaves free at its end: a problem takes up to two lines. */
export const deckBarSpace = (fontScale: number) => FOOTER_SPACE + 2 * 18 * fontScale + 2 * xs;

interface DeckSearchBarProps extends FilterScreenProps {
  componentId: ComponentId;
  deck: ListedDeck;
}

/** Floats over the cards for a deck: how the deck stands, what is wrong with it, and the filters. */
export function DeckSearchBar({ deck, ...filters }: DeckSearchBarProps) {
  // Read from the rest instead of being destructured above, because useFilterButton needs it among
  // the filters too.
  const { componentId } = filters;
  const { colors, shadow } = useStyle();
  const parsedDeckObj = useParsedDeck(deck.id, componentId);
  const { parsedDeck } = parsedDeckObj;
  // Only the extra deck is passed on as a mode; any other mode becomes undefined and shows the
  // problem of the main deck.
  const mode = deck.mode === 'extra' ? deck.mode : undefined;
  const problem = mode ? parsedDeck?.extraProblem : parsedDeck?.problem;
  const [active, openFilters] = useFilterButton(filters);
  return (
    <>
      {problem ? (
        <View style={[styles.problem, shadow.medium, { backgroundColor: colors.warn }]}>
          <DeckProblemRow alert problem={problem} color="#FFFFFF" />
        </View>
      ) : null}
      <PreLoadedDeckNavFooter
        parsedDeckObj={parsedDeckObj}
        control="fab"
        mode={mode}
        onPress={() => shell.pop(componentId)}
      />
      <View style={styles.corner}>
        <FloatingButton color={colors.D10} accessibilityLabel={translate`Filters`} onPress={openFilters}>
          <AppIcon name="filter" size={24} color={colors.L30} />
          {active ? <FilterDot top={2} right={2} /> : null}
        </FloatingButton>
      </View>
    </>
  );
}

/**
 * The strip sits just above the footer, EDGE + FOOTER_HEIGHT + xs from the bottom, and ends where
 * the button's column begins. It takes no touches, so the rows beneath it can still be pressed.
 */
const styles = StyleSheet.create({
  problem: {
    zIndex: 1,
    position: 'absolute',
    left: EDGE,
    right: fabPadding('fab'),
    bottom: EDGE + FOOTER_HEIGHT + xs,
    borderRadius: 8,
    paddingHorizontal: s,
    paddingVertical: xs,
    pointerEvents: 'none',
  },
  corner: { zIndex: 1, position: 'absolute', right: EDGE, bottom: EDGE },
});
