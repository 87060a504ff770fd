/*
 * Edits a draft with two counters, experience earned and experience spent, that limit each other.
 * The opener loads the draft for one investigator, the counters change it, and "Done" reports the
 * draft along with the values from the opening.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { NewDialogContentLine } from '@/ui/dialogs/NewDialogContentLine';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { s } from '@/ui/style/space';

export interface InvestigatorXp {
  availableXp: number;
  spentXp: number;
}

/** Corrects how much experience an investigator without a deck has earned and spent. */
export function useXpDialog(
  updateXp: (code: string, xp: InvestigatorXp, before: InvestigatorXp) => void,
): DialogAndOpener<[investigator: Card, xp: InvestigatorXp]> {
  const [code, setCode] = useState('');
  const [xp, setXp] = useState<InvestigatorXp>({ availableXp: 0, spentXp: 0 });
  // Kept apart from the draft, which is replaced on every step, so the receiver can compare the
  // two.
  const [before, setBefore] = useState(xp);
  // With 5 earned and 3 spent, the first counter goes no lower than 3 and the second no higher
  // than 5, which keeps spent within earned.
  const line = (kind: keyof InvestigatorXp, text: string, min: number, max?: number) => {
    // Adds without checking bounds; these come from `min`, `max` and the handler that is left out
    // at the minimum.
    const change = (by: number) => setXp((old) => ({ ...old, [kind]: old[kind] + by }));
    return (
      <NewDialogContentLine
        text={text}
        control={
          <PlusMinusButtons
            dialogStyle
            showZeroCount
            count={xp[kind]}
            min={min}
            max={max}
            onIncrement={() => change(1)}
            onDecrement={xp[kind] > min ? () => change(-1) : undefined}
          />
        }
      />
    );
  };
  const { dialog, showDialog } = useDialog({
    title: translate`Adjust XP`,
    content: (
      <View style={styles.lines}>
        {line('availableXp', translate`Experience`, xp.spentXp)}
        {line('spentXp', translate`Spent experience`, 0, xp.availableXp)}
      </View>
    ),
    dismiss: { title: translate`Cancel` },
    confirm: { title: translate`Done`, onPress: () => updateXp(code, xp, before) },
  });
  const show = useCallback(
    (investigator: Card, given: InvestigatorXp) => {
      // All three are set before showing, so the dialog does not open on the previous
      // investigator's values.
      setCode(investigator.code);
      setXp(given);
      setBefore(given);
      showDialog();
    },
    [showDialog],
  );
  return [dialog, show];
}

const styles = StyleSheet.create({ lines: { gap: s } });
