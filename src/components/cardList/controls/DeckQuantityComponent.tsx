/*
 * Draws the copies of a card in an open deck and the buttons that change them. The stored count
 * goes through useCountAhead to CardQuantityComponent; a press comes back through the slot
 * actions, which draw the new count at once and send the change to the deck a moment later. In a
 * side deck, a further button takes a copy out through those same actions and adds it to the main
 * deck.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { DeckId } from '@/model/deck';
import { type DeckSlotMode, useDeckEditActions, useDeckSlotCount } from '@/state/decks/deckEdits';
import { storeSoon } from '@/state/decks/pressedCounts';
import { RoundButton } from '@/ui/buttons/RoundButton';
import type { SlotActions } from '@/ui/hooks/useSlots';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import { CardQuantityComponent } from './CardQuantityComponent';
import { useCountAhead } from './useCountAhead';

export interface DeckQuantityProps {
  /** A deck that some screen holds open. */
  deckId: DeckId;
  code: string;
  /**
   * Handed on to CardQuantityComponent only: decSlot below stops at 0, not here.
   */
  min?: number;
  limit: number;
  /**
   * Without it the copies of the main deck are meant.
   */
  mode?: DeckSlotMode;
  editable?: boolean;
  showZeroCount?: boolean;
  forceBig?: boolean;
}

/** Lets the press be drawn before the whole deck hears of it. */
const STORE_DELAY_MS = 20;

/** Changes the copies of one card in an open deck. */
export const DeckQuantityComponent = memo(function DeckQuantityComponent(props: DeckQuantityProps) {
  const { deckId, code, mode, editable = true } = props;
  // An extra deck holds one copy of a card at most: a limit of 3 becomes 1, while 0 stays 0.
  const limit = mode === 'extra' ? Math.min(props.limit, 1) : props.limit;
  const [stored, ignored] = useDeckSlotCount(deckId, code, mode);
  const actions = useDeckEditActions();
  const [count, change] = useCountAhead(stored, STORE_DELAY_MS);
  // The actions leave out the code they are called with and use that of the props. In each, the
  // first function gives the count to draw and the second stores it.
  const slots = useMemo<SlotActions>(
    () => ({
      setSlot: (_, value) =>
        change(
          () => value,
          () => actions.setDeckSlot(deckId, code, value, mode),
        ),
      // Counts from the drawn number, so four quick presses with a limit of 3 show 1, 2, 3, 3.
      // Each press stores its own step instead of the drawn total, which is why the action needs
      // the limit as well.
      incSlot: () =>
        change(
          (now) => Math.min(now + 1, limit),
          () => actions.incDeckSlot(deckId, code, limit, mode),
        ),
      decSlot: () =>
        change(
          (now) => Math.max(now - 1, 0),
          () => actions.decDeckSlot(deckId, code, mode),
        ),
    }),
    [actions, change, deckId, code, limit, mode],
  );
  // The drawn count decides about the move button, so it goes away with the press that moves the
  // last copy, before the deck has changed.
  return (
    <View style={styles.row}>
      {mode === 'side' && editable && count > 0 ? (
        <MoveToDeckButton deckId={deckId} code={code} limit={limit} onMove={() => slots.decSlot(code)} />
      ) : null}
      <CardQuantityComponent
        code={code}
        min={props.min}
        limit={limit}
        countChanged={slots}
        count={count}
        adjustment={-ignored}
        showZeroCount={props.showZeroCount}
        forceBig={props.forceBig}
        locked={!editable}
      />
    </View>
  );
});

interface MoveToDeckProps {
  deckId: DeckId;
  code: string;
  limit: number;
  /** Takes the copy out of the side deck. */
  onMove: () => void;
}

/** Absent while the deck has no room for another copy. */
function MoveToDeckButton({ deckId, code, limit, onMove }: MoveToDeckProps) {
  const { colors } = useStyle();
  const actions = useDeckEditActions();
  // Without a mode this is the count of the main deck, where the copy would go.
  const [inDeck] = useDeckSlotCount(deckId, code);
  if (inDeck >= (limit || 2)) return null;
  // Taking out the last copy removes this button from the screen. The second half is therefore
  // handed to storeSoon and not to an effect, which would end with the button.
  const move = () => {
    onMove();
    storeSoon(() => actions.incDeckSlot(deckId, code, limit), STORE_DELAY_MS);
  };
  return (
    <RoundButton onPress={move} accessibilityLabel={translate`Move to deck`}>
      <View style={styles.mirrored}>
        <AppIcon name="above_arrow" size={32} color={colors.D10} />
      </View>
    </RoundButton>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: xs, gap: xs },
  mirrored: { transform: [{ scaleX: -1 }] },
});
