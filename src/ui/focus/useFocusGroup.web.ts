import { type FocusEvent, useLayoutEffect, useRef } from 'react';

export function useFocusGroup(): object {
  const group = useRef<HTMLElement>(null);
  const focused = useRef<HTMLButtonElement>(undefined);
  useLayoutEffect(() => {
    const control = focused.current;
    if (!control) return;
    if (control.isConnected) {
      // It stays off by its role alone: browsers take the focus from what is disabled.
      if (control.disabled && control === document.activeElement) control.disabled = false;
    } else {
      const next = group.current?.querySelector<HTMLButtonElement>('[tabindex="0"]:not([disabled])');
      if (document.activeElement === document.body) next?.focus({ preventScroll: true });
      focused.current = next && next === document.activeElement ? next : undefined;
    }
  });
  const onFocus = ({ target }: FocusEvent<HTMLButtonElement>) => {
    // a press by mouse or finger needs none
    focused.current = target.matches(':focus-visible') ? target : undefined;
  };
  return { ref: group, onFocus };
}
