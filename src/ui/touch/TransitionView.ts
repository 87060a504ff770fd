import type { ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

/** A view whose style may name a transition or hold `keyframes`. */
export const TransitionView = Animated.View;

/** Goes beside `animationDuration` and its like. */
export const keyframes = (from: ViewStyle, to: ViewStyle): object => ({ animationName: { from, to } });
