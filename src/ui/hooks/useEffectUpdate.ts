import { type DependencyList, useEffect, useRef } from 'react';

/** An effect that runs on changes only, not when the component is first shown. */
export function useEffectUpdate(effect: () => void, dependencies: DependencyList): void {
  const shown = useRef(false);
  useEffect(() => {
    if (shown.current) effect();
    shown.current = true;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
  }, dependencies);
}
