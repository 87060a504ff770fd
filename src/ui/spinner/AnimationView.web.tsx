import type { AnimationItem } from 'lottie-web';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationViewProps } from './animationViewProps';

export function AnimationView({ source, style, autoPlay = false, loop = false, progress, ref }: AnimationViewProps) {
  const host = useRef<View>(null);
  const animation = useRef<AnimationItem>(undefined);
  const latestProgress = useRef(progress);
  latestProgress.current = progress;

  useEffect(() => {
    let closed = false;
    // The player comes by itself: the app's first screen doesn't wait for it.
    import('lottie-web/build/player/lottie_light').then(
      ({ default: player }) => {
        if (closed) return;
        animation.current = player.loadAnimation({
          container: host.current as unknown as Element,
          renderer: 'svg',
          loop,
          autoplay: autoPlay && latestProgress.current === undefined,
          // the player writes into the document
          animationData: structuredClone(source),
        });
        showProgress(animation.current, latestProgress.current);
      },
      (error) => console.warn('No player for the loading animation', error),
    );
    return () => {
      closed = true;
      animation.current?.destroy();
      animation.current = undefined;
    };
  }, [source, autoPlay, loop]);

  useEffect(() => showProgress(animation.current, progress), [progress]);
  useImperativeHandle(ref, () => ({
    play: () => animation.current?.play(),
    pause: () => animation.current?.pause(),
    reset: () => animation.current?.stop(),
  }));
  return <View ref={host} style={style} />;
}

function showProgress(animation: AnimationItem | undefined, progress: number | undefined) {
  if (animation && progress !== undefined) animation.goToAndStop(progress * (animation.totalFrames - 1), true);
}
