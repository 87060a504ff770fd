import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface MiniPickerStyleButtonProps {
  title: string;
  /** A text, or something drawn. */
  valueLabel?: ReactNode;
  /** At the right end of a row that can be pressed; a pen unless given. */
  icon?: string;
  /** The first and the last of rows that stand under each other. */
  first?: boolean;
  last?: boolean;
  editable?: boolean;
  onPress?: () => void;
}

const ICON = 26;

/** A value beside its name, in one low row. */
export function MiniPickerStyleButton(props: MiniPickerStyleButtonProps) {
  const { title, valueLabel, icon = 'edit', first, last, editable, onPress } = props;
  const { borderStyle, colors, typography } = useStyle();
  return (
    <RippleTouchable
      rippleColor={colors.L20}
      disabled={!editable}
      onPress={onPress}
      accessibilityRole={editable ? 'button' : 'none'}
      style={[first && styles.first, last && styles.last]}
    >
      <View style={[styles.row, borderStyle, !last && styles.line]}>
        <Text style={[typography.smallLabel, typography.italic, typography.dark, styles.title]}>{title}</Text>
        <View style={styles.value}>
          {typeof valueLabel === 'string' ? <Text style={typography.large}>{valueLabel}</Text> : valueLabel}
        </View>
        <View style={styles.icon}>{editable ? <AppIcon name={icon} size={ICON} color={colors.M} /> : null}</View>
      </View>
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({
  first: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  last: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: s, paddingVertical: xs },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  title: { flex: 3 },
  value: { flex: 4, alignItems: 'flex-start' },
  icon: { width: ICON },
});
