/*
 * Centres a glyph in a filled circle of one of two fixed sizes, with the colours and the label
 * left to the caller.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';

interface CircleIconProps {
  name: string;
  color: ColorValue;
  background: ColorValue;
  size?: 'small';
  accessibilityLabel?: string;
}

/** A round badge with one glyph. */
export function CircleIcon({ name, color, background, size, accessibilityLabel }: CircleIconProps) {
  // Half of the side as radius makes the square a circle. The small badge is 18 wide with a glyph
  // of 17, the usual one 28 with a glyph of 24.
  const side = size === 'small' ? 18 : 28;
  return (
    <View style={[styles.badge, { width: side, height: side, borderRadius: side / 2, backgroundColor: background }]}>
      <AppIcon name={name} size={size === 'small' ? 17 : 24} color={color} accessibilityLabel={accessibilityLabel} />
    </View>
  );
}

const styles = StyleSheet.create({ badge: { alignItems: 'center', justifyContent: 'center' } });
