import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable } from '@/ui/touch/Pressable';

interface SwitchLabelProps {
  /** Absent while the switch is disabled. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The label, or the whole row with its switch. */
  children: ReactNode;
}

/** A press on it does what the switch does. Keyboard and screen readers use the switch itself. */
export const SwitchLabel = ({ onPress, style, children }: SwitchLabelProps) => (
  <Pressable accessible={false} focusable={false} onPress={onPress} style={style}>
    {children}
  </Pressable>
);
