/*
 * Draws the animation with lottie-web in a plain view, and runs it by itself only while it is on a
 * focused screen and within the visible area. The player loads asynchronously, so the effects
 * leave their latest wishes in refs, which the loader reads once the player is there. A given
 * `progress` takes precedence over playing.
 */
import type { AnimationItem } from 'lottie-web';
import { useContext, useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { FocusContext } from '@/ui/navigation/hooks';
import type { AnimationViewProps } from './animationViewProps';

export function AnimationView({ source, style, autoPlay = false, loop = false, progress, ref }: AnimationViewProps) {
  const host = useRef<View>(null);
  const animation = useRef<AnimationItem>(undefined);
  const latestProgress = useRef(progress);
  latestProgress.current = progress;
  // Whether the view was in sight at the observer's last report; the loader needs it when that
  // report came before the player.
  const seen = useRef(false);

  useEffect(() => {
    let closed = false;
    // The player comes by itself: the app's first screen doesn't wait for it.
    import('lottie-web/build/player/lottie_light').then(
      ({ default: player }) => {
        // The view may be gone, or `source` or `loop` changed, before the import ends; without
        // this check an animation would start that no cleanup destroys.
        if (closed) return;
        animation.current = player.loadAnimation({
          container: host.current as unknown as Element,
          renderer: 'svg',
          loop,
          autoplay: seen.current && latestProgress.current === undefined,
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
  }, [source, loop]);

  // Does nothing until the player exists; the loader shows the first `progress` itself.
  useEffect(() => showProgress(animation.current, progress), [progress]);

  // Each frame of the player makes the browser lay out the page, also where nobody sees it.
  const focused = useContext(FocusContext);
  useEffect(() => {
    if (!autoPlay || !focused) return;
    const observer = new IntersectionObserver(([place]) => {
      seen.current = !!place?.isIntersecting;
      if (latestProgress.current === undefined) animation.current?.[seen.current ? 'play' : 'pause']();
    });
    observer.observe(host.current as unknown as Element);
    return () => {
      observer.disconnect();
      seen.current = false;
      animation.current?.pause();
    };
  }, [autoPlay, focused]);
  useImperativeHandle(ref, () => ({
    play: () => animation.current?.play(),
    pause: () => animation.current?.pause(),
    reset: () => animation.current?.stop(),
  }));
  return <View ref={host} style={style} />;
}

/**
 * The last frame has the index `totalFrames - 1`: of 90 frames, 0.5 gives 44.5 and 1 gives 89.
 * `true` makes the number count as frames, not milliseconds.
 */
function showProgress(animation: AnimationItem | undefined, progress: number | undefined) {
  if (animation && progress !== undefined) animation.goToAndStop(progress * (animation.totalFrames - 1), true);
}
