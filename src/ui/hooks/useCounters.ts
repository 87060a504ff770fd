/*
 * Keeps the current map in a ref beside the state that is drawn, so that several changes before
 * the next render add up. The actions are made once and read the newest options from a ref. Each
 * change passes through `set`, which corrects, shows and then reports it; `sync` only shows.
 */
import { useMemo, useRef, useState } from 'react';

type Counters = Readonly<Record<string, number | undefined>>;

interface CountersOptions {
  /** May correct the others after a change of one. */
  checkConstraints?: (key: string, counters: Counters) => Counters;
  onChange?: (counters: Counters) => void;
}

interface CounterActions {
  increment: (key: string, max?: number) => void;
  /** At least 0 without a `min`. */
  decrement: (key: string, min?: number) => void;
  set: (key: string, value: number) => void;
  /** The owner's own values; it isn't told of them. */
  sync: (counters: Counters) => void;
}

/** Several numbers with buttons, by key. */
export function useCounters(first: Counters, options: CountersOptions = {}): [Counters, CounterActions] {
  const [shown, setShown] = useState(first);
  const counters = useRef(first);
  const latest = useRef(options);
  latest.current = options;
  const actions = useMemo<CounterActions>(() => {
    const show = (next: Counters) => {
      counters.current = next;
      setShown(next);
    };
    const set = (key: string, value: number) => {
      const { checkConstraints, onChange } = latest.current;
      const next = { ...counters.current, [key]: value };
      // The check gets the map with the change already in it, and what it returns replaces the
      // whole map.
      show(checkConstraints?.(key, next) ?? next);
      // Called even if a bound left the number as it was.
      onChange?.(counters.current);
    };
    const now = (key: string) => counters.current[key] ?? 0;
    return {
      // A number already above `max` is pulled down to it: 5 with a `max` of 3 becomes 3.
      increment: (key, max = Number.POSITIVE_INFINITY) => set(key, Math.min(now(key) + 1, max)),
      decrement: (key, min = 0) => set(key, Math.max(now(key) - 1, min)),
      set,
      sync: (next) => show({ ...next }),
    };
  }, []);
  return [shown, actions];
}
