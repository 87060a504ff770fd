/*
 * Draws a circle with an icon in its middle that grows a little under the finger and calls
 * `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';

interface RoundButtonProps {
  onPress: () => void;
  /**
   * Required, since an icon alone gives a screen reader no text to read out.
   */
  accessibilityLabel: string;
  disabled?: boolean;
  /** Diameter. */
  size?: number;
  /**
   * Lies on a view around the button, so it neither scales with it nor answers to touches by
   * itself.
   */
  margin?: number;
  noShadow?: boolean;
  /** The icon. */
  children: ReactNode;
}

export function RoundButton(props: RoundButtonProps) {
  // With the default size of 32 and 7 points of slop on each side, touches count across 46 points.
  const { onPress, accessibilityLabel, disabled, size = 32, margin = 0, noShadow, children } = props;
  const { colors, shadow } = useStyle();
  return (
    <View style={{ margin }}>
      <ScaleTouchable
        activeScale={1.1}
        onPress={onPress}
        disabled={disabled}
        accessibilityLabel={accessibilityLabel}
        hitSlop={7}
        style={[
          styles.circle,
          { width: size, height: size, borderRadius: size / 2, backgroundColor: colors.L15 },
          !noShadow && shadow.medium,
        ]}
      >
        {children}
      </ScaleTouchable>
    </View>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center' } });
