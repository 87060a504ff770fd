/*
 * While the layer is open, one effect moves the focus into it, turns Tab into a ring and calls
 * `close` on Escape. Its cleanup, on closing or unmounting, hands the focus back to the element
 * noted when the effect ran.
 */
import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

export function useFocusLayer(layer: RefObject<View | null>, open: boolean, close: () => void): void {
  const escaped = useEffectEvent(close);
  useEffect(() => {
    const element = layer.current as HTMLElement | null;
    if (!open || !element) return;
    const stops = () => [...element.querySelectorAll<HTMLElement>('[tabindex="0"]')];
    const press = (event: KeyboardEvent) => {
      if (event.key === 'Escape') escaped();
      if (event.key !== 'Tab') return;
      const all = event.shiftKey ? stops().reverse() : stops();
      event.preventDefault();
      // A target that isn't a stop has index -1, so Tab goes to stop 0, as it does from the last
      // one. Without stops the index is NaN and nothing is focused.
      all[(all.indexOf(event.target as HTMLElement) + 1) % all.length]?.focus();
    };
    const opener = document.activeElement as HTMLElement | null;
    // a frame later: it is not drawn before
    const frame = requestAnimationFrame(() => {
      if (!element.contains(document.activeElement)) stops()[0]?.focus({ preventScroll: true });
    });
    element.addEventListener('keydown', press);
    return () => {
      cancelAnimationFrame(frame);
      element.removeEventListener('keydown', press);
      const { activeElement, body } = document;
      // Focus that has moved to another control outside the layer stays there.
      if (activeElement === body || element.contains(activeElement)) opener?.focus({ preventScroll: true });
    };
  }, [layer, open]);
}
