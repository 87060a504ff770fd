import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useStyle } from '@/ui/style/StyleContext';

interface ProgressBarProps {
  /** From 0 to 1. */
  fraction: number;
  /** Milliseconds that the bar may take to get there. */
  duration?: number;
}

const HEIGHT = 16;
const INSET = 1;

export function ProgressBar({ fraction, duration }: ProgressBarProps) {
  const { colors, width } = useStyle();
  const full = width * 0.6;
  const value = useSharedValue(0);
  useEffect(() => {
    value.value = fraction === 0 ? 0 : withTiming(fraction, duration ? { duration } : undefined);
  }, [fraction, duration]);
  const fill = useAnimatedStyle(() => ({ width: full * value.value }), [full]);
  return (
    <View style={[styles.track, { width: full + 2 * INSET, borderColor: colors.lightText }]}>
      <Animated.View style={[styles.fill, { backgroundColor: colors.lightText }, fill]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: HEIGHT, borderWidth: StyleSheet.hairlineWidth, borderRadius: HEIGHT / 2, overflow: 'hidden' },
  fill: { position: 'absolute', top: INSET, left: INSET, bottom: INSET, borderRadius: HEIGHT / 2 },
});
