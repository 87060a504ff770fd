/*
 * Covers its parent with a coloured layer that fades in and out without end.
 */
import { type ColorValue, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

/** Comes and goes over its parent. */
export function PlaceholderShade({ color }: { color: ColorValue }) {
  return <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: color }, FADE]} />;
}

/**
 * One second each way, so a full cycle takes two; alternating avoids a jump from opaque back to
 * clear.
 */
const FADE = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;
