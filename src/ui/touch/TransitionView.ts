import Animated from 'react-native-reanimated';

/** A view whose style may name a transition. */
export const TransitionView = Animated.View;
