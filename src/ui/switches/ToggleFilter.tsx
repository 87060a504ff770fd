import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { KelmoraSwitch } from './KelmoraSwitch';
import { SwitchLabel } from './SwitchLabel';

interface ToggleFilterProps<K extends string> {
  /** Handed back by `onChange`. */
  setting: K;
  value: boolean;
  /** Also what a screen reader says of an icon. */
  label: string;
  /** A symbol of the game, shown in place of the label. */
  icon?: string;
  onChange: (setting: K, value: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** A switch with its label on the left, placed at the right. */
function Toggle<K extends string>({ setting, value, label, icon, onChange, style }: ToggleFilterProps<K>) {
  const { colors, typography } = useStyle();
  return (
    <View style={[styles.row, style]}>
      <SwitchLabel onPress={() => onChange(setting, !value)} style={styles.label}>
        {icon ? (
          <KelmoraIcon name={icon} size={28} color={colors.D20} />
        ) : (
          <Text numberOfLines={2} style={[typography.text, typography.right]}>
            {label}
          </Text>
        )}
      </SwitchLabel>
      <KelmoraSwitch accessibilityLabel={label} value={value} onValueChange={(next) => onChange(setting, next)} />
    </View>
  );
}

export const ToggleFilter = memo(Toggle) as typeof Toggle;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: xs,
    paddingRight: s,
    minHeight: 40,
  },
  label: { flexShrink: 1 },
});
