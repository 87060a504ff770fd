/*
 * Draws a check in a ring and lets a tap change it before the owner has answered. The pressable
 * part keeps its own copy of the value, flips it on a press and reports it from a timer. An effect
 * takes over the owner's value when that changes to something other than what is shown. The
 * drawing itself is a separate component without state, which can stand alone in a row.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, type ColorValue, type PressableProps, StyleSheet, View } from 'react-native';
import { haptic } from '@/platform/haptics';
import { AppIcon } from '@/ui/icons/AppIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import type { ThemeColors } from '@/ui/style/theme';
import { Pressable } from '@/ui/touch/Pressable';
import { usePulse } from '@/ui/touch/usePulse';

/**
 * Other pressable props are passed through, but `onPress` and `onPressIn` from a caller have no
 * effect, since the switch sets its own after the spread.
 */
export interface KelmoraSwitchProps extends Omit<PressableProps, 'children' | 'style' | 'disabled'> {
  value: boolean;
  /** Without it the switch only shows its state. */
  onValueChange?: (value: boolean) => void;
  /** A radio that is on can't be switched off by touch. */
  type?: 'radio';
  disabled?: boolean;
  /**
   * Takes the place of both ring and check colour while disabled, and also turns off the fading.
   */
  disabledColor?: ColorValue;
  large?: boolean;
  /** The ground that the switch stands on. */
  color?: 'light' | 'dark';
  circleColor?: 'light';
  /** No pulse when the owner turns it on. */
  animateTouchOnly?: boolean;
}

/** The app's round check and radio control. It shows a tap at once, even when its owner stores the value later. */
export function KelmoraSwitch({
  value,
  onValueChange,
  type,
  disabled,
  disabledColor,
  large,
  color,
  circleColor,
  animateTouchOnly,
  ...props
}: KelmoraSwitchProps) {
  const { style, pulse } = usePulse();
  // The state drives the drawing, while the ref holds the same value for reading at once: two taps
  // before a render then flip twice, where `on` would still be the old value in both.
  const [on, setOn] = useState(value);
  const shown = useRef(value);

  useEffect(() => {
    // The owner's answer to a tap usually equals what is shown already, and stopping here spares
    // it a second pulse.
    if (value === shown.current) return;
    shown.current = value;
    setOn(value);
    if (value && !animateTouchOnly) pulse();
  }, [value, animateTouchOnly, pulse]);

  return (
    <Pressable
      hitSlop={6}
      accessibilityRole="switch"
      aria-checked={on}
      {...props}
      disabled={disabled || !onValueChange || (type === 'radio' && on)}
      onPressIn={() => pulse(50)}
      onPress={() => {
        const next = !shown.current;
        // The radio rule is tested again on the ref, because another tap can arrive before the
        // render that disables the pressable.
        if (!onValueChange || (type === 'radio' && !next)) return;
        haptic(next ? 'medium' : 'light');
        shown.current = next;
        setOn(next);
        // The owner's work runs outside the press handler, so it doesn't hold up the render that
        // shows the tap.
        setTimeout(() => onValueChange(next), 0);
      }}
    >
      <Animated.View style={style}>
        <SwitchMark value={on} {...{ disabled, disabledColor, large, color, circleColor }} />
      </Animated.View>
    </Pressable>
  );
}

type SwitchMarkProps = Pick<
  KelmoraSwitchProps,
  'value' | 'disabled' | 'disabledColor' | 'large' | 'color' | 'circleColor'
>;

/** The switch as a mere picture, for a row that takes the press itself. */
export function SwitchMark({ value, disabled, disabledColor, large, color, circleColor }: SwitchMarkProps) {
  const { colors } = useStyle();
  // Being disabled outranks `color` and `circleColor`, which then have no influence.
  const tint = disabled
    ? { ring: disabledColor ?? colors.L20, check: disabledColor ?? colors.L20 }
    : switchColors(value, color, circleColor, colors);
  const faded = disabled && !disabledColor && styles.faded;
  const part = large ? LARGE : SMALL;
  return (
    <View style={part.box}>
      <AppIcon name={part.ring} size={part.ringSize} color={tint.ring} style={faded} />
      <View style={[part.check, !value && styles.off]}>
        <AppIcon name="check" size={part.checkSize} color={tint.check} style={faded} />
      </View>
    </View>
  );
}

/**
 * `circle` counts only on a light ground: there an unchecked ring is `D10` from the theme, but
 * `L15` from the fixed palette when `circle` is "light" or the switch is on.
 */
function switchColors(
  on: boolean,
  color: KelmoraSwitchProps['color'],
  circle: 'light' | undefined,
  colors: ThemeColors,
) {
  if (color === 'light') return { ring: on || circle === 'light' ? COLORS.L15 : colors.D10, check: COLORS.L30 };
  if (color === 'dark') return { ring: colors.D10, check: colors.D20 };
  return { ring: colors.L10, check: colors.M };
}

/**
 * `off` hides the check by opacity alone, so its icon stays mounted in both states.
 */
const styles = StyleSheet.create({
  small: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  smallCheck: { position: 'absolute', top: 2, right: 3 },
  large: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  largeCheck: { position: 'absolute', top: 3, right: 4 },
  off: { opacity: 0 },
  faded: { opacity: 0.7 },
});

/**
 * Both sets have the same keys, so the mark can pick one as a whole. They read `styles` while the
 * module loads and must stay below it.
 */
const SMALL = { box: styles.small, ring: 'check-circle', ringSize: 28, check: styles.smallCheck, checkSize: 20 };
const LARGE = { box: styles.large, ring: 'circle-thin', ringSize: 34, check: styles.largeCheck, checkSize: 26 };
