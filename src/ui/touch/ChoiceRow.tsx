import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { haptic } from '@/platform/haptics';
import { Pressable } from './Pressable';

export interface ChoiceRowProps {
  role: 'radio' | 'checkbox' | 'button';
  checked?: boolean;
  /** Without it the row only shows. */
  onPress?: () => void;
  disabled?: boolean;
  /** For screen readers, where the content doesn't say it. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A row that is one control as a whole, so that its mark and its text are no separate stops of the keyboard. */
export function ChoiceRow({ role, checked, onPress, disabled, label, style, children }: ChoiceRowProps) {
  if (!onPress) return <View style={style}>{children}</View>;
  return (
    <Pressable
      role={role}
      aria-checked={role === 'button' ? undefined : !!checked}
      aria-label={label}
      disabled={disabled}
      onPress={() => {
        haptic('light');
        onPress();
      }}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.75 } });
