import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { reportThrown } from '@/state/failures';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useCounter } from '@/ui/hooks/useCounter';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

export interface NonDeckHandle {
  /** Saves what the counter still offers. Answers whether nothing is left to save. */
  save: () => Promise<boolean>;
}

interface NonDeckDetailsProps {
  ref?: Ref<NonDeckHandle>;
  startingXp: number;
  saveXp: (xp: number) => Promise<void>;
}

/** Gives experience to an investigator without a deck. It counts as saved at once, and is offered again if it wasn't. */
export function NonDeckDetailsButton({ ref, startingXp, saveXp }: NonDeckDetailsProps) {
  const { typography } = useStyle();
  const [xp, increment, decrement] = useCounter(startingXp, { min: 0 });
  const [saved, setSaved] = useState(false);
  const started = useRef(false);
  const save = async () => {
    if (started.current) return true;
    started.current = true;
    setSaved(true);
    try {
      await saveXp(xp);
      return true;
    } catch (error) {
      started.current = false;
      setSaved(false);
      reportThrown(error);
      return false;
    }
  };
  useImperativeHandle(ref, () => ({ save }));
  const label = translate`Experience points`;
  const amount = <Text style={[typography.large, typography.center, styles.amount]}>{`+${xp}`}</Text>;
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Text style={[typography.text, styles.label]}>{label}</Text>
        {saved ? (
          amount
        ) : (
          <PlusMinusButtons dialogStyle label={label} count={xp} onIncrement={increment} onDecrement={decrement}>
            {amount}
          </PlusMinusButtons>
        )}
      </View>
      {saved ? null : (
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
