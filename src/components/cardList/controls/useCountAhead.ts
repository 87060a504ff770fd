import { useCallback, useEffect, useRef, useState } from 'react';
import { storeSoon } from '@/state/decks/pressedCounts';

/** A count that runs ahead of the stored one, so that quick presses build on each other. */
export function useCountAhead(stored: number, delay: number) {
  const [shown, setShown] = useState(stored);
  const count = useRef(stored);
  const waiting = useRef(0);
  const show = useCallback((next: number) => {
    count.current = next;
    setShown(next);
  }, []);
  useEffect(() => {
    if (!waiting.current) show(stored);
  }, [stored, show]);
  const change = useCallback(
    (next: (now: number) => number, store: (count: number) => void) => {
      const pressed = next(count.current);
      show(pressed);
      waiting.current++;
      storeSoon(() => {
        waiting.current--;
        store(pressed);
      }, delay);
    },
    [show, delay],
  );
  return [shown, change] as const;
}
