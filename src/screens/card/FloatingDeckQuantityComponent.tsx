/*
 * Draws a pill at the lower right of a card with its copies in the deck. Normally it holds the
 * quantity control, which can be edited if the caller allows it. In checklist mode a switch comes
 * first and the copies are only shown, if there are any. The switch reads and writes the shared
 * deck edits for the same deck and code, so it keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { DeckQuantityComponent, type DeckQuantityProps } from '@/components/cardList/controls/DeckQuantityComponent';
import { FOOTER_HEIGHT } from '@/components/decks/DeckNavFooter';
import { translate } from '@/content/i18n/translate';
import type { DeckId } from '@/model/deck';
import { useCardTicked, useDeckEditActions, useDeckSlotCount } from '@/state/decks/deckEdits';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';

/**
 * The inherited mode is left out first because "checklist" has to be added to it.
 * DeckQuantityComponent doesn't know that value and gets undefined in its place.
 */
interface FloatingDeckQuantityProps extends Omit<DeckQuantityProps, 'mode'> {
  /** "checklist": the card is ticked off, and its copies only shown. */
  mode?: DeckQuantityProps['mode'] | 'checklist';
}

/** Floats over a card: its copies in the open deck. */
export function FloatingDeckQuantityComponent({ mode, editable, ...quantity }: FloatingDeckQuantityProps) {
  const { deckId, code } = quantity;
  const { colors, shadow } = useStyle();
  const isChecklist = mode === 'checklist';
  // Read only to decide whether the quantity is drawn. With 0 copies a checklist shows just the
  // switch, while in other modes the zero itself is shown.
  const [count] = useDeckSlotCount(deckId, code);
  return (
    <View style={[styles.pill, shadow.large, { backgroundColor: colors.D20 }]}>
      {isChecklist ? <ChecklistButton deckId={deckId} code={code} /> : null}
      {/* a bonded card has no copies in the deck */}
      {isChecklist && !count ? null : (
        <DeckQuantityComponent
          {...quantity}
          // another card starts with its own count
          key={code}
          mode={isChecklist ? undefined : mode}
          editable={editable && !isChecklist}
          showZeroCount
          forceBig
        />
      )}
    </View>
  );
}

function ChecklistButton({ deckId, code }: { deckId: DeckId; code: string }) {
  const { darkMode } = useStyle();
  const { setDeckChecklistCard } = useDeckEditActions();
  const value = useCardTicked(deckId, code);
  return (
    <KelmoraSwitch
      accessibilityLabel={translate`Checklist`}
      value={value}
      // the pill is bright in the dark
      color={darkMode ? undefined : 'light'}
      circleColor="light"
      onValueChange={(checked) => setDeckChecklistCard(deckId, code, checked)}
    />
  );
}

/**
 * The minimum width equals the height, so a pill with little in it doesn't become narrower than it
 * is high.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: s + xs,
    bottom: s + xs,
    height: FOOTER_HEIGHT,
    minWidth: FOOTER_HEIGHT,
    justifyContent: 'center',
    borderRadius: 40,
    paddingHorizontal: s,
    flexDirection: 'row',
    alignItems: 'center',
  },
});
