import { type RefCallback, useCallback, useEffectEvent } from 'react';
import type { View } from 'react-native';
import type { Zoom } from './useWheelZoom';

/** Enlarges with the mouse's wheel, or with two fingers on a touchpad, which browsers report as a wheel too. */
export function useWheelZoom(zoom: Zoom): RefCallback<View> {
  const turn = useEffectEvent((event: WheelEvent) => {
    event.preventDefault();
    const { left, top } = (event.currentTarget as HTMLElement).getBoundingClientRect();
    const speed = event.ctrlKey ? 0.01 : 0.002;
    zoom(Math.exp(-event.deltaY * speed), event.clientX - left, event.clientY - top);
  });
  return useCallback((view) => {
    const element = view as unknown as HTMLElement | null;
    element?.addEventListener('wheel', turn, { passive: false });
    return () => element?.removeEventListener('wheel', turn);
  }, []);
}
