import { type RefCallback, useCallback, useRef } from 'react';
import type { View } from 'react-native';
import type { Moves } from './useDeskControls';

const STEP = 80;
const KEY_MOVES: Record<string, [x: number, y: number]> = {
  ArrowLeft: [STEP, 0],
  ArrowRight: [-STEP, 0],
  ArrowUp: [0, STEP],
  ArrowDown: [0, -STEP],
};
const KEY_ZOOMS: Record<string, number> = { '+': 1.25, '=': 1.25, '-': 0.8 };
/** A pointer that went further between press and release has dragged. */
const DRAG = 10;
const REST = 200;

/** Wheel, touchpad, mouse and keys for a frame whose only child is moved and enlarged. */
export function useDeskControls(moves: Moves): RefCallback<View> {
  const latest = useRef(moves);
  latest.current = moves;
  return useCallback((view) => {
    const frame = view as unknown as HTMLElement | null;
    if (!frame) return;
    const listening = new AbortController();
    const on = <K extends keyof HTMLElementEventMap>(name: K, handler: (event: HTMLElementEventMap[K]) => void) =>
      frame.addEventListener(name, handler, { capture: true, passive: false, signal: listening.signal });

    // While it moves the browser shifts one finished picture; at rest it paints it sharp for the new scale.
    let resting: ReturnType<typeof setTimeout> | undefined;
    const { style } = frame.firstElementChild as HTMLElement;
    const moving = () => {
      style.willChange = 'transform';
      clearTimeout(resting);
      resting = setTimeout(() => style.removeProperty('will-change'), REST);
    };

    // browsers report two fingers on a touchpad as a wheel too
    on('wheel', (event) => {
      event.preventDefault();
      moving();
      const { left, top } = frame.getBoundingClientRect();
      const speed = event.ctrlKey ? 0.01 : 0.002;
      latest.current.zoom(Math.exp(-event.deltaY * speed), event.clientX - left, event.clientY - top);
    });
    on('keydown', (event) => {
      const [step, factor] = [KEY_MOVES[event.key], KEY_ZOOMS[event.key]];
      if (event.ctrlKey || event.metaKey || event.altKey || !(step || factor)) return;
      event.preventDefault();
      moving();
      if (step) latest.current.move(...step);
      if (factor) latest.current.zoom(factor, frame.clientWidth / 2, frame.clientHeight / 2);
    });

    // The content follows the mouse, so a drag ends on the button that it began on.
    let pressed = { x: 0, y: 0 };
    on('pointerdown', ({ x, y }) => {
      pressed = { x, y };
    });
    on('pointermove', ({ buttons }) => buttons && moving());
    on('click', (event) => {
      if (event.detail && Math.hypot(event.x - pressed.x, event.y - pressed.y) > DRAG) event.stopPropagation();
    });
    on('dragstart', (event) => event.preventDefault());

    // Left alone the browser would scroll the frame to what gets the focus, and no gesture could undo that.
    frame.style.overflow = 'clip';
    on('focusin', (event) => {
      const target = event.target as HTMLElement;
      if (target === frame || !target.matches(':focus-visible')) return;
      const [outer, inner] = [frame.getBoundingClientRect(), target.getBoundingClientRect()];
      latest.current.move(
        Math.max(0, outer.left - inner.left) + Math.min(0, outer.right - inner.right),
        Math.max(0, outer.top - inner.top) + Math.min(0, outer.bottom - inner.bottom),
      );
    });
    return () => {
      listening.abort();
      clearTimeout(resting);
    };
  }, []);
}
