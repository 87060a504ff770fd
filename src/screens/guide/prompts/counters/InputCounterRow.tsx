import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { Stepper, withPlus } from './Stepper';

interface InputCounterRowProps {
  icon: ReactNode;
  title: string;
  total: number;
  /** With it the buttons stand around this change, and the total under the title. */
  change?: number;
  max?: number;
  /** Gets 1 or -1. Without it the total stands alone. */
  onStep?: (by: number) => void;
  disabled?: boolean;
  bottomBorder?: boolean;
}

/** A figure of an investigator or a partner, which never falls below 0. */
export function InputCounterRow({ icon, title, total, change, max, onStep, ...row }: InputCounterRowProps) {
  const { borderStyle, typography } = useStyle();
  const showChange = onStep && change !== undefined;
  return (
    <View style={[styles.row, borderStyle, row.bottomBorder && styles.border]}>
      <View style={styles.icon}>{icon}</View>
      <View style={styles.title}>
        <Text style={[typography.text, typography.italic]}>{title}</Text>
        {showChange ? (
          <Text style={[typography.small, typography.light]}>{translate`(new total: ${total})`}</Text>
        ) : null}
      </View>
      <Stepper
        label={title}
        value={total}
        text={showChange ? withPlus(change) : undefined}
        max={max}
        disabled={row.disabled}
        onChange={onStep && ((next) => onStep(next - total))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s, minHeight: 48, paddingVertical: xs },
  border: { borderBottomWidth: StyleSheet.hairlineWidth },
  icon: { width: 32, alignItems: 'center' },
  title: { flex: 1 },
});
