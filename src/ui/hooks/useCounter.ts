import { useCallback, useEffect, useRef, useState } from 'react';
import { haptic } from '@/platform/haptics';

interface CounterOptions {
  /** Both bounds are included; without one there is none. */
  min?: number;
  max?: number;
  hapticFeedback?: boolean;
  /** The number goes with `first` when that changes, unless a change of the user's is still to be reported. */
  follow?: boolean;
}

type Counter = [value: number, increment: () => void, decrement: () => void, set: (value: number) => void];

/** Callbacks hear of a change when the user has rested for so long. */
const REPORT_AFTER = 200;

/** A number with buttons. `onChange` gets it a moment after the last change, and at the latest when the screen closes. */
export function useCounter(first: number, options: CounterOptions, onChange?: (value: number) => void): Counter {
  const [shown, setShown] = useState(first);
  const value = useRef(first);
  const latest = useRef({ ...options, onChange });
  latest.current = { ...options, onChange };

  const unreported = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const report = useCallback(() => {
    clearTimeout(timer.current);
    if (!unreported.current) return;
    unreported.current = false;
    latest.current.onChange?.(value.current);
  }, []);
  useEffect(() => report, [report]);
  useEffect(() => {
    if (!latest.current.follow || unreported.current) return;
    value.current = first;
    setShown(first);
  }, [first]);

  const set = useCallback(
    (next: number) => {
      value.current = next;
      setShown(next);
      unreported.current = true;
      clearTimeout(timer.current);
      if (latest.current.onChange) timer.current = setTimeout(report, REPORT_AFTER);
    },
    [report],
  );
  const increment = useCallback(() => {
    const { max = Number.POSITIVE_INFINITY, hapticFeedback } = latest.current;
    const next = Math.min(value.current + 1, max);
    if (hapticFeedback && next > value.current) haptic('medium');
    set(next);
  }, [set]);
  const decrement = useCallback(() => {
    const { min = Number.NEGATIVE_INFINITY, hapticFeedback } = latest.current;
    const next = Math.max(value.current - 1, min);
    if (hapticFeedback && next < value.current) haptic('light');
    set(next);
  }, [set]);
  return [shown, increment, decrement, set];
}
