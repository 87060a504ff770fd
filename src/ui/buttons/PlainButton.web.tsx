/*
 * Draws a filled, rounded button from the props of React Native's `Button`, of which it passes on
 * just the six that it takes out.
 */
import { type ButtonProps, StyleSheet, Text } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

/** Browsers have no plain button that would fit the app. */
export function PlainButton({ title, color, onPress, disabled, testID, accessibilityLabel }: ButtonProps) {
  // `color` paints the ground and leaves the title as the typography has it; without a colour the
  // theme's D10 is used.
  const { colors, typography } = useStyle();
  return (
    <RippleTouchable
      rippleColor={colors.M}
      onPress={onPress}
      disabled={disabled}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      style={[styles.button, { backgroundColor: color ?? colors.D10 }, disabled && styles.disabled]}
    >
      <Text style={[typography.button, typography.center]}>{title}</Text>
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: 4, paddingVertical: s + 2, paddingHorizontal: m },
  disabled: { opacity: 0.5 },
});
