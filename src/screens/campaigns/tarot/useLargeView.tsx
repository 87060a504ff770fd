/*
 * Pages through the drawn cards in a bottom dialog and returns it along with a function that opens
 * it at a given card. The pager runs over a long row of repeated cards, and a page number is
 * brought back to a card by its remainder. Cards are read from the places at each render, so a
 * move made in the dialog comes back through the caller's state and shows at once.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useDialog } from '@/ui/dialogs/useDialog';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Pager } from '@/ui/lists/Pager';
import { TAROT_CARD_RATIO } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { l, s } from '@/ui/style/space';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import type { TarotPlace } from './spreadLayouts';
import { TarotCardComponent, type TarotMoves } from './TarotCardComponent';

/** The cards repeat this often, which nobody swipes through: to the user they go round. */
const ROUNDS = 40;

/** A dialog that shows the drawn cards one at a time, as large as they fit. */
export function useLargeView(places: TarotPlace[], moves: TarotMoves): [dialog: ReactNode, show: (id: string) => void] {
  const { colors, width } = useStyle();
  const { height } = useWindowDimensions();
  // Gaps are dropped, so an index here isn't the index of a place.
  const cards = places.flatMap(({ drawn, scenario }) => (drawn ? [{ drawn, scenario }] : []));
  const [page, setPage] = useState(0);
  // Three cards make 120 pages. A single card gets one page and no arrows.
  const count = cards.length > 1 ? cards.length * ROUNDS : 1;
  // With no cards the remainder is NaN and the result undefined, which the callers below allow
  // for.
  const at = (index: number) => cards[index % cards.length];
  const title = () => {
    const shown = at(page);
    if (!shown) return translate`Loading`;
    // The scenario's name wins even when the card is face up; without one a hidden card isn't
    // named.
    if (shown.scenario?.name) return shown.scenario.name;
    return shown.drawn.flipped ? shown.drawn.card.title : translate`Reveal`;
  };
  // The card takes at most 0.7 of the window's height, which leaves the title some room under the
  // dialog's limit of 0.8.
  const cardWidth = Math.min(width - 2 * (s + l), (0.7 * height) / TAROT_CARD_RATIO);
  // step is -1 or 1 and also sets the side and the arrow's rotation. Adding count keeps the
  // remainder from going negative: from page 0 back leads to 119 of 120.
  const turner = (step: number, label: string) =>
    count > 1 ? (
      <View style={[styles.turner, step < 0 ? { left: 0 } : { right: 0 }]}>
        <ScaleTouchable
          accessibilityLabel={label}
          style={styles.arrow}
          onPress={() => setPage((page + step + count) % count)}
        >
          <AppIcon
            name="expand_less"
            size={l}
            color={colors.D10}
            style={{ transform: [{ rotate: `${step * 90}deg` }] }}
          />
        </ScaleTouchable>
      </View>
    ) : null;
  const { dialog, showDialog } = useDialog({
    title: title(),
    alignment: 'bottom',
    allowDismiss: true,
    maxHeightPercent: 0.8,
    noPadding: true,
    noScroll: true,
    content: (
      <View style={{ height: cardWidth * TAROT_CARD_RATIO + 2 * s }}>
        <Pager
          count={count}
          index={page}
          onIndexChange={setPage}
          width={width - 2 * s}
          renderPage={(index) => {
            const drawn = at(index)?.drawn;
            return (
              <View style={styles.page}>{drawn && <TarotCardComponent {...drawn} {...moves} width={cardWidth} />}</View>
            );
          }}
        />
        {turner(-1, translate`Previous card`)}
        {turner(1, translate`Next card`)}
      </View>
    ),
  });
  const show = (id: string) => {
    // Starts in the middle, so there are pages to swipe on both sides. ROUNDS must stay even: with
    // three cards 60 is a multiple of 3 and the index still fits, whereas 39 rounds would start at
    // 58 and show the wrong card.
    setPage(Math.floor(count / 2) + cards.findIndex(({ drawn }) => drawn.card.id === id));
    showDialog();
  };
  return [dialog, show];
}

/**
 * The turners span the full height over the pager; box-none lets touches beside the arrow through
 * to it, so swiping still works there.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  turner: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  arrow: { paddingVertical: l, paddingHorizontal: 6 },
});
