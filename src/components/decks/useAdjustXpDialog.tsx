/*
 * Provides a dialog for correcting a deck's experience, together with the function that opens it.
 * The count in the dialog is a draft: it starts from the stored adjustment when the dialog opens,
 * and reaches the deck's edits only on confirming. The caller must render the returned dialog and
 * call the opener.
 */
import { useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { type DeckId, getDeckId } from '@/model/deck';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { NewDialog } from '@/ui/dialogs/NewDialog';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { useCounter } from '@/ui/hooks/useCounter';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import type { ParsedDeckResults } from './useParsedDeck';

/** Corrects the experience that an open deck has to spend. */
export function useAdjustXpDialog({ deck, deckEdits }: Pick<ParsedDeckResults, 'deck' | 'deckEdits'>): DialogAndOpener {
  const { borderStyle, typography } = useStyle();
  const { updateDeckEdits } = useDeckEditActions();
  // A deck without edits, or with no adjustment yet, counts as 0.
  const stored = deckEdits?.xpAdjustment ?? 0;
  const [count, increment, decrement, setCount] = useCounter(stored, {});
  // Saves the whole adjustment, not the difference: with 2 stored and one press on plus, it writes
  // 3. The confirm button skips this while there is no deck.
  const save = (id: DeckId) => updateDeckEdits(id, { xpAdjustment: count });
  const { dialog, showDialog } = useDialog({
    title: translate`Adjust XP`,
    content: (
      <View>
        <View style={[styles.hint, borderStyle]}>
          <Text style={typography.small}>
            {translate`If you have just completed a scenario, use the 'Upgrade' button which will track changes.`}
          </Text>
        </View>
        <NewDialog.ContentLine
          icon="xp"
          text={translate`XP earned`}
          control={<PlusMinusButtons dialogStyle disabled count={deck?.xp} />}
        />
        <NewDialog.ContentLine
          text={translate`Adjustment:`}
          control={
            <PlusMinusButtons
              dialogStyle
              showZeroCount
              allowNegative
              count={count}
              onIncrement={increment}
              onDecrement={decrement}
            />
          }
        />
      </View>
    ),
    dismiss: { title: translate`Cancel` },
    confirm: { title: translate`Done`, onPress: () => deck && save(getDeckId(deck)) },
  });
  const open = useCallback(() => {
    // Drops a draft left over from a cancelled dialog: with 2 stored, raised to 5 and cancelled,
    // it shows 2 again. This has to come with each opening, since the counter outlives the
    // dialog's closing.
    setCount(stored);
    showDialog();
  }, [setCount, showDialog, stored]);
  return [dialog, usePressCallback(open, 500)];
}

const styles = StyleSheet.create({
  hint: { paddingBottom: s, marginBottom: s, borderBottomWidth: StyleSheet.hairlineWidth },
});
