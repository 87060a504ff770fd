import { useEffect, useRef } from 'react';

/** Calls it every `delay` ms; without a delay it rests. */
export function useInterval(callback: () => void, delay: number | undefined): void {
  const latest = useRef(callback);
  latest.current = callback;
  useEffect(() => {
    if (!delay) return;
    const timer = setInterval(() => latest.current(), delay);
    return () => clearInterval(timer);
  }, [delay]);
}
