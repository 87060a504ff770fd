import { createAnimatedComponent } from 'react-native-reanimated';
import { KelmoraIcon } from './KelmoraIcon';

/** A `KelmoraIcon` whose style may follow animated values. */
export const AnimatedKelmoraIcon = createAnimatedComponent(KelmoraIcon);
