/*
 * Lets the user count out experience and save it, either with its own button or through a parent
 * that calls save on the ref. The counter keeps only the difference to startingXp, so a change of
 * that prop moves the number on show as well. From the start of a save the amount is fixed and the
 * controls are gone; a failure brings them back.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { reportThrown } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

export interface NonDeckHandle {
  /** Saves what the counter still offers. Answers whether nothing is left to save. */
  save: () => Promise<boolean>;
}

interface NonDeckDetailsProps {
  ref?: Ref<NonDeckHandle>;
  /** Goes down when another player saves it. */
  startingXp: number;
  saveXp: (xp: number) => Promise<void>;
}

/** Gives experience to an investigator without a deck. It counts as saved at once, and is offered again if it wasn't. */
export function NonDeckDetailsButton({ ref, startingXp, saveXp }: NonDeckDetailsProps) {
  const { typography } = useStyle();
  const [adjustment, setAdjustment] = useState(0);
  const [saved, setSaved] = useState<number>();
  // Once a save has begun its amount wins, so a startingXp that drops as a result changes nothing
  // on show. Before that, 3 offered and 1 added give 4, and the result never goes below 0.
  const xp = saved ?? Math.max(startingXp + adjustment, 0);
  const count = (next: number) => setAdjustment(next - startingXp);
  // A ref rather than state, since it blocks a second call even before the next render.
  const started = useRef(false);
  const save = async () => {
    if (started.current) return true;
    started.current = true;
    setSaved(xp);
    try {
      await saveXp(xp);
      return true;
    } catch (error) {
      // Opens the way for another try. The adjustment is untouched, so the same amount comes back.
      started.current = false;
      setSaved(undefined);
      reportThrown(error);
      return false;
    }
  };
  // Without a dependency list the handle is renewed on each render, so the parent's save uses the
  // current xp.
  useImperativeHandle(ref, () => ({ save }));
  const label = translate`Experience points`;
  const amount = <Text style={[typography.large, typography.center, styles.amount]}>{`+${xp}`}</Text>;
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Text style={[typography.text, styles.label]}>{label}</Text>
        {saved !== undefined ? (
          amount
        ) : (
          <PlusMinusButtons
            dialogStyle
            label={label}
            count={xp}
            onIncrement={() => count(xp + 1)}
            onDecrement={() => count(xp - 1)}
          >
            {amount}
          </PlusMinusButtons>
        )}
      </View>
      {saved !== undefined ? null : (
        <DeckButton thin icon="xp" color="light_gray" title={translate`Save XP`} onPress={() => void save()} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: s },
  row: { minHeight: 38, flexDirection: 'row', alignItems: 'center', paddingHorizontal: s },
  label: { flex: 1 },
  amount: { minWidth: 40 },
});
