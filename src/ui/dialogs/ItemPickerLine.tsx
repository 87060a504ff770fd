/*
 * Wraps a `LineItem` in a pressable that hands its `value` to `onValueChange`, and gives it a
 * radio ring, a check mark or nothing at its end. It keeps no selection itself: the owner passes
 * `selected` back in, and the mark follows that. One pulse serves both marks but starts at
 * different moments.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { haptic } from '@/platform/haptics';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { useStyle } from '@/ui/style/StyleContext';
import { SwitchMark } from '@/ui/switches/KelmoraSwitch';
import { Pressable } from '@/ui/touch/Pressable';
import { usePulse } from '@/ui/touch/usePulse';
import { LineItem, type LineItemProps } from './LineItem';

interface ItemPickerLineProps<T> extends Omit<LineItemProps, 'indicatorNode'> {
  value: T;
  selected?: boolean;
  indicator?: 'radio' | 'check' | 'none';
  /**
   * Gets the line's own value, not its new state, and also when the line is already selected: the
   * owner of a check line does the toggling.
   */
  onValueChange: (value: T) => void;
}

/**
 * A plain button has no checked state, so `aria-checked` is left out for 'none' below.
 */
const ROLES = { radio: 'radio', check: 'checkbox', none: 'button' } as const;

/** A line that is chosen by a press anywhere on it. */
export function ItemPickerLine<T>({
  value,
  selected = false,
  indicator = 'radio',
  onValueChange,
  ...line
}: ItemPickerLineProps<T>) {
  const { colors } = useStyle();
  const { style, pulse } = usePulse();
  // A check pulses once its owner has turned it on, and not when it is turned off. A radio pulses
  // from `onPressIn` instead, before the choice is made.
  useEffectUpdate(() => {
    if (selected && indicator === 'check') pulse();
  }, [selected]);
  return (
    <Pressable
      accessibilityRole={ROLES[indicator]}
      aria-checked={indicator === 'none' ? undefined : selected}
      disabled={line.disabled}
      onPressIn={indicator === 'radio' ? () => pulse() : undefined}
      onPress={() => {
        haptic('light');
        onValueChange(value);
      }}
      style={({ pressed }) => pressed && { backgroundColor: colors.L20 }}
    >
      <LineItem
        {...line}
        indicatorNode={
          indicator === 'radio' ? (
            <Animated.View style={[styles.ring, { borderColor: line.disabled ? colors.L20 : colors.L10 }, style]}>
              {selected ? <View style={[styles.disc, { backgroundColor: colors.M }]} /> : null}
            </Animated.View>
          ) : indicator === 'check' ? (
            <Animated.View style={style}>
              <SwitchMark value={selected} color="dark" />
            </Animated.View>
          ) : null
        }
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  ring: { width: 24, height: 24, borderRadius: 12, borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 16, height: 16, borderRadius: 8 },
});
