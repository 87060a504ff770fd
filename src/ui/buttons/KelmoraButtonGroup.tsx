import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

export interface GroupButton {
  /** Draws what stands in the segment. */
  element: (selected: boolean) => ReactNode;
  /** For segments that show no text. */
  accessibilityLabel?: string;
}

interface KelmoraButtonGroupProps {
  buttons: readonly GroupButton[];
  selectedIndexes: readonly number[];
  /** Gets the new selection: a segment that was added stands last. */
  onPress: (indexes: number[]) => void;
  /** At most one segment is selected; pressing it again clears the selection. */
  interaction?: 'radio';
}

function pressSegment(selected: readonly number[], index: number, radio: boolean): number[] {
  if (selected.includes(index)) return radio ? [] : selected.filter((other) => other !== index);
  return radio ? [index] : [...selected, index];
}

/** A pill of segments that can be selected. What is selected is the owner's. */
export function KelmoraButtonGroup({ buttons, selectedIndexes, onPress, interaction }: KelmoraButtonGroupProps) {
  const { colors, fontScale } = useStyle();
  const height = 28 * fontScale + 20;
  return (
    <View style={[styles.group, { height, borderRadius: height / 2, borderColor: colors.M }]}>
      {buttons.map(({ element, accessibilityLabel }, index) => {
        const selected = selectedIndexes.includes(index);
        return (
          <RippleTouchable
            // biome-ignore lint/suspicious/noArrayIndexKey: a segment is known by its place
            key={index}
            rippleColor={colors.L10}
            accessibilityRole="checkbox"
            aria-checked={selected}
            accessibilityLabel={accessibilityLabel}
            onPress={() => onPress(pressSegment(selectedIndexes, index, interaction === 'radio'))}
            style={[
              styles.segment,
              index > 0 && { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.L10 },
              { height: height - 2, backgroundColor: selected ? colors.L15 : colors.L30 },
            ]}
          >
            {element(selected)}
          </RippleTouchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', margin: s, borderWidth: StyleSheet.hairlineWidth, overflow: 'hidden' },
  segment: { flex: 1, paddingVertical: 10, alignItems: 'center', justifyContent: 'center' },
});
