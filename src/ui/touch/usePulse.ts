import { useCallback, useMemo } from 'react';
import { Animated, Easing } from 'react-native';
import { glide, useMotionValue } from './motion';

/** A style that scales its view, and what makes it swell and settle once. */
export function usePulse() {
  const scale = useMotionValue(1);
  const style = useMemo(() => ({ transform: [{ scale }] }), [scale]);
  const pulse = useCallback(
    (delay = 0) =>
      Animated.sequence([
        glide(scale, 1.15, 150, { delay, easing: Easing.elastic(2) }),
        glide(scale, 1, 100, { easing: Easing.elastic(1) }),
      ]).start(),
    [scale],
  );
  return { style, pulse };
}
