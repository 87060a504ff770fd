import { useEffect, useRef } from 'react';

export function useNextFocus(waits: boolean, name?: string): object {
  const ref = useRef<HTMLElement>(null);
  useEffect(() => {
    if (!waits) return;
    // A frame later: a screen that has just opened takes the focus itself, and is read from its start.
    let frame = requestAnimationFrame(function take() {
      const { activeElement, body } = document;
      // the dialog that confirmed the press is still closing
      if (activeElement?.closest('[aria-modal="true"]')) frame = requestAnimationFrame(take);
      // what came between the two stays in view
      else if (activeElement === body) ref.current?.focus({ preventScroll: true });
    });
    return () => cancelAnimationFrame(frame);
  }, [waits]);
  return waits ? { ref, tabIndex: -1, role: 'group', 'aria-label': name } : {};
}
