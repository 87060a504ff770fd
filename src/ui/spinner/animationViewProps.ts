import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { LottieDocument } from './colorizeLottie';

export interface AnimationHandle {
  play(): void;
  pause(): void;
  /** Back to the first frame. */
  reset(): void;
}

export interface AnimationViewProps {
  source: LottieDocument;
  style?: StyleProp<ViewStyle>;
  autoPlay?: boolean;
  loop?: boolean;
  /** Shows the frame at this part of the animation, from 0 to 1. */
  progress?: number;
  ref?: Ref<AnimationHandle>;
}
