import { type FocusEvent, useLayoutEffect, useRef } from 'react';

export function useFocusGroup(): object {
  const group = useRef<HTMLElement>(null);
  const focused = useRef<HTMLButtonElement>(undefined);
  useLayoutEffect(() => {
    const control = focused.current;
    if (!control) return;
    const { activeElement, body } = document;
    if (control.isConnected) {
      if (!control.disabled || (activeElement !== control && activeElement !== body)) return;
      // It stays off by its role alone: browsers take the focus from what is disabled, and may have done so by now.
      control.disabled = false;
      control.focus({ preventScroll: true });
    } else {
      const next = group.current?.querySelector<HTMLButtonElement>('[tabindex="0"]:not([disabled])');
      if (activeElement === body) next?.focus({ preventScroll: true });
      focused.current = next && next === document.activeElement ? next : undefined;
    }
  });
  const onFocus = ({ target }: FocusEvent<HTMLButtonElement>) => {
    focused.current = target;
  };
  return { ref: group, onFocus };
}
