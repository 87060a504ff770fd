import { Animated } from 'react-native';
import { KelmoraIcon } from './KelmoraIcon';

/** A `KelmoraIcon` whose style may follow animated values. */
export const AnimatedKelmoraIcon = Animated.createAnimatedComponent(KelmoraIcon);
