/*
 * Makes a chaos token pressable, with a light haptic tick before the caller's action. The label is
 * required, since the token itself is a picture. Callers may place more content below the token
 * and may present the button as another kind of control, such as a checkbox with its checked
 * state.
 */
import type { ReactNode } from 'react';
import { type PressableProps, StyleSheet } from 'react-native';
import { haptic } from '@/platform/haptics';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import type { ChaosTokenKey, ChaosTokenSize } from '@/ui/icons/chaosTokenLook';
import { xs } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';

interface ChaosTokenButtonProps extends Pick<PressableProps, 'accessibilityRole' | 'aria-checked'> {
  iconKey: ChaosTokenKey;
  size?: ChaosTokenSize;
  sealed?: boolean;
  shadow?: boolean;
  label: string;
  onPress: () => void;
  /** Below the token. */
  children?: ReactNode;
}

export function ChaosTokenButton({
  iconKey,
  size,
  sealed,
  shadow,
  label,
  onPress,
  children,
  ...role
}: ChaosTokenButtonProps) {
  // The default role stands before the spread so that `role` can replace it; the label and the
  // press handler come after it. The round form is used only without children, where the button
  // holds nothing but the token.
  return (
    <Pressable
      accessibilityRole="button"
      {...role}
      accessibilityLabel={label}
      onPress={() => {
        haptic('light');
        onPress();
      }}
      style={({ pressed }) => [styles.button, !children && styles.round, pressed && styles.pressed]}
    >
      <ChaosToken iconKey={iconKey} size={size} sealed={sealed} shadow={shadow} />
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flexShrink: 1, alignItems: 'center', padding: xs, gap: xs },
  // the tint under the mouse and the keyboard's ring take this form
  round: { borderRadius: '50%' },
  pressed: { opacity: 0.75 },
});
