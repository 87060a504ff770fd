import equal from 'fast-deep-equal';
import { useRef } from 'react';

/** The same object as long as the content is the same, so that a screen may build it anew at each render. */
export function useSame<T>(value: T): T {
  const kept = useRef(value);
  if (!equal(kept.current, value)) kept.current = value;
  return kept.current;
}
