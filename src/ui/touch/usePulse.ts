import { useCallback } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

/** A style that scales its view, and what makes it swell and settle once. */
export function usePulse() {
  const scale = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }), []);
  const pulse = useCallback((delay = 0) => {
    cancelAnimation(scale);
    scale.value = withDelay(
      delay,
      withSequence(
        withTiming(1.15, { duration: 150, easing: Easing.elastic(2) }),
        withTiming(1, { duration: 100, easing: Easing.elastic(1) }),
      ),
    );
  }, []);
  return { style, pulse };
}
