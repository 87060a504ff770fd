/*
 * Hands the document to Lottie's own view and offers three of that view's commands to the parent
 * through `ref`.
 */
import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useImperativeHandle, useRef } from 'react';
import type { AnimationViewProps } from './animationViewProps';

/** Plays an animation document, fitted into the view. */
export function AnimationView({ source, ref, ...props }: AnimationViewProps) {
  const view = useRef<LottieView>(null);
  useImperativeHandle(ref, () => ({
    // With no view mounted, `view.current` is null and the command does nothing.
    play: () => view.current?.play(),
    pause: () => view.current?.pause(),
    reset: () => view.current?.reset(),
  }));
  return (
    <LottieView
      ref={view}
      source={source as unknown as AnimationObject}
      resizeMode="contain"
      cacheComposition
      {...props}
    />
  );
}
