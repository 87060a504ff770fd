// Moving values for what the first screens hold. Reanimated does the same with more means, but in browsers it would be a
// quarter of all that is loaded before the start.
import { useState } from 'react';
import { AccessibilityInfo, Animated, Easing } from 'react-native';
import { platform } from '@/platform/platform';

let still = false;
const setStill = (reduced: boolean) => {
  still = reduced;
};
void AccessibilityInfo.isReduceMotionEnabled().then(setStill);
AccessibilityInfo.addEventListener('reduceMotionChanged', setStill);

/** For users who asked for less motion, a motion takes no time. */
export const motionTime = (duration: number) => (still ? 0 : duration);

export const useMotionValue = (first: number): Animated.Value => useState(() => new Animated.Value(first))[0];

/** The way of a value to its goal, to be started. */
export const glide = (
  value: Animated.Value,
  toValue: number,
  duration: number,
  more?: Partial<Animated.TimingAnimationConfig>,
) =>
  Animated.timing(value, {
    toValue,
    duration: motionTime(duration),
    easing: Easing.inOut(Easing.quad),
    useNativeDriver: platform !== 'web',
    isInteraction: false,
    ...more,
  });

/** What a value that runs from 0 to 1 stands for. */
export const between = (value: Animated.Value, ...outputRange: [number, number] | [string, string]) =>
  value.interpolate({ inputRange: [0, 1], outputRange });
