/*
 * Provides the two rows used on the tool screens: one that can be pressed and one that only shows
 * text. Both take the border and text style from useStyle and add a thin line below, so they can
 * be mixed in one list.
 */
import { StyleSheet, Text, View } from 'react-native';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { SettingsButton } from '@/ui/settings/rows';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';

interface SettingsItemProps {
  text: string;
  /** Without it the row is disabled. */
  onPress?: () => void;
  disabled?: boolean;
  /** It leads to another screen. */
  navigation?: boolean;
}

/** A row of the screens with tools. */
export function SettingsItem({ text, onPress, disabled, navigation }: SettingsItemProps) {
  const { borderStyle, colors, typography } = useStyle();
  // A row without a handler counts as disabled, as with the plain "Enabled" row of the beta
  // section. The flag goes to the container and the button, and the handler is withheld too.
  const off = disabled || !onPress;
  return (
    <SettingsButton
      title={text}
      titleStyle={typography.text}
      containerStyle={[styles.row, borderStyle]}
      containerProps={{ disabled: off }}
      rightIcon={navigation ? <MaterialIcon name="chevron-right" size={28} color={colors.M} /> : undefined}
      rightIconWrapperStyle={styles.icon}
      disabled={off}
      onPress={off ? undefined : onPress}
    />
  );
}

/** A row among those that only tells something. */
export function SettingsFact({ text }: { text: string }) {
  const { borderStyle, typography } = useStyle();
  return (
    <View style={[styles.fact, borderStyle]}>
      <Text style={typography.text}>{text}</Text>
    </View>
  );
}

/**
 * The fact pads itself on all sides, whereas the pressable row sets only its vertical padding and
 * leaves the sides to SettingsButton.
 */
const styles = StyleSheet.create({
  fact: { borderBottomWidth: StyleSheet.hairlineWidth, padding: m },
  row: { borderBottomWidth: StyleSheet.hairlineWidth, paddingVertical: s },
  icon: { paddingRight: s },
});
