import { useCallback, useRef } from 'react';

/** Acts on the first press of a burst; the rest is ignored until `wait` ms without a press have passed. */
export function usePressCallback<A extends unknown[]>(
  callback: (...args: A) => void,
  wait?: number,
): (...args: A) => void;
export function usePressCallback<A extends unknown[]>(
  callback: ((...args: A) => void) | undefined,
  wait?: number,
): ((...args: A) => void) | undefined;
export function usePressCallback<A extends unknown[]>(callback: ((...args: A) => void) | undefined, wait = 1000) {
  const latest = useRef(callback);
  latest.current = callback;
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  const press = useCallback(
    (...args: A) => {
      const now = performance.now();
      const rested = now - lastPress.current >= wait;
      lastPress.current = now;
      if (rested) latest.current?.(...args);
    },
    [wait],
  );
  return callback && press;
}
