import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';
import { FittedText } from '@/ui/text/FittedText';

export interface SwitchOption {
  title: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

/** Height of a switch with its label in such a drawer: what a finger needs, and more for larger text. */
export const switchRowHeight = (fontScale: number) => Math.max(44, 20 * fontScale + 8);

/** A row for each switch in the drawer of a search box; without switches there is no drawer. */
export function useSwitchOptions(
  switches: readonly SwitchOption[],
): { controls: ReactNode; height: number } | undefined {
  const { fontScale, typography } = useStyle();
  if (!switches.length) return undefined;
  const rowHeight = switchRowHeight(fontScale);
  return {
    height: switches.length * rowHeight + 16,
    controls: (
      <View style={styles.rows}>
        {switches.map(({ title, value, onValueChange }) => (
          <View key={title} style={[styles.row, { height: rowHeight }]}>
            <SwitchLabel onPress={() => onValueChange(!value)} style={styles.title}>
              <FittedText style={typography.small}>{title}</FittedText>
            </SwitchLabel>
            <KelmoraSwitch accessibilityLabel={title} value={value} onValueChange={onValueChange} />
          </View>
        ))}
      </View>
    ),
  };
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: m },
  row: { flexDirection: 'row', alignItems: 'center', gap: s },
  title: { flex: 1 },
});
