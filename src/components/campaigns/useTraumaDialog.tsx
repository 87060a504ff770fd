/*
 * Holds a draft of one investigator's trauma and draws it in a dialog. Opening stores the card and
 * the record, the lines change the draft through `mutateTrauma`, and saving passes on the draft
 * with the record from the start. Cancelling calls no update, and the next opening overwrites the
 * draft.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { TraumaAndCardData } from '@/model/campaign';
import type { Card } from '@/model/card';
import { getHealth, getSanity } from '@/model/cardAccessors';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { NewDialogContentLine } from '@/ui/dialogs/NewDialogContentLine';
import { useDialog } from '@/ui/dialogs/useDialog';
import { s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';

export type ShowTraumaDialog = (investigator: Card, trauma: TraumaAndCardData) => void;

/** Edits a copy of an investigator's record; "Save" hands it back with all its other fields, beside the one given. */
export function useTraumaDialog(
  updateTrauma: (code: string, trauma: TraumaAndCardData, before: TraumaAndCardData) => void,
  hideKilledInsane?: boolean,
): { traumaDialog: ReactNode; showTraumaDialog: ShowTraumaDialog } {
  const [investigator, setInvestigator] = useState<Card>();
  const [trauma, setTrauma] = useState<TraumaAndCardData>({});
  // Stays as it was at opening, since each edit builds a new object instead of changing the shared
  // one. The receiver can thus tell what was edited.
  const [before, setBefore] = useState(trauma);
  const { dialog, showDialog } = useDialog({
    title: investigator ? translate`${investigator.firstName ?? investigator.name}’s Trauma` : translate`Trauma`,
    content: investigator && <TraumaLines {...{ investigator, trauma, hideKilledInsane }} mutateTrauma={setTrauma} />,
    dismiss: { title: translate`Cancel`, color: 'red' },
    confirm: { title: translate`Save`, onPress: () => investigator && updateTrauma(investigator.code, trauma, before) },
  });
  const showTraumaDialog: ShowTraumaDialog = useCallback(
    (card, given) => {
      setInvestigator(card);
      setTrauma(given);
      setBefore(given);
      showDialog();
    },
    [showDialog],
  );
  return { traumaDialog: dialog, showTraumaDialog };
}

interface TraumaLinesProps {
  investigator: Card;
  trauma: TraumaAndCardData;
  /**
   * Takes a function of the old record, so quick successive presses build on each other.
   */
  mutateTrauma: (change: (trauma: TraumaAndCardData) => TraumaAndCardData) => void;
  hideKilledInsane?: boolean;
}

function TraumaLines({ investigator, trauma, mutateTrauma, hideKilledInsane }: TraumaLinesProps) {
  // Computed from the draft on each render, because story assets in the record can shift the
  // limits.
  const limits = { physical: getHealth(investigator, trauma), mental: getSanity(investigator, trauma) };
  // Both directions clamp. With health 8, a step up from 7 gives min(8, 8) = 8 and another stays
  // at 8; a step down from 0 gives max(-1, 0) = 0. A missing count is treated as 0.
  const counter = (kind: keyof typeof limits, text: string) => (
    <NewDialogContentLine
      icon={kind}
      text={text}
      control={
        <PlusMinusButtons
          dialogStyle
          showZeroCount
          label={text}
          count={trauma[kind] ?? 0}
          max={limits[kind]}
          onIncrement={() => mutateTrauma((old) => ({ ...old, [kind]: Math.min((old[kind] ?? 0) + 1, limits[kind]) }))}
          onDecrement={() => mutateTrauma((old) => ({ ...old, [kind]: Math.max((old[kind] ?? 0) - 1, 0) }))}
        />
      }
    />
  );
  // At the limit the switch shows on and is locked, but the flag itself is not written. With
  // health 8, physical 8 displays "Killed"; going back to 7 frees the switch, which then shows the
  // stored flag again.
  const fate = (flag: 'killed' | 'insane', kind: keyof typeof limits, text: string) => {
    const reached = (trauma[kind] ?? 0) >= limits[kind];
    return (
      <NewDialogContentLine
        text={text}
        control={
          <KelmoraSwitch
            accessibilityLabel={text}
            value={!!trauma[flag] || reached}
            disabled={reached}
            onValueChange={(value) => mutateTrauma((old) => ({ ...old, [flag]: value }))}
          />
        }
      />
    );
  };
  return (
    <View style={styles.lines}>
      {counter('physical', translate`Physical Trauma`)}
      {counter('mental', translate`Mental Trauma`)}
      {hideKilledInsane ? null : fate('killed', 'physical', translate`Killed`)}
      {hideKilledInsane ? null : fate('insane', 'mental', translate`Insane`)}
    </View>
  );
}

const styles = StyleSheet.create({ lines: { gap: s } });
