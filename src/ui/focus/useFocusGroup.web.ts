import { type FocusEvent, useLayoutEffect, useRef } from 'react';

export function useFocusGroup(): object {
  const group = useRef<HTMLElement>(null);
  const focused = useRef<HTMLElement>(undefined);
  useLayoutEffect(() => {
    const control = focused.current;
    if (!control || control.isConnected) return;
    const next = group.current?.querySelector<HTMLElement>('[tabindex="0"]:not([disabled])');
    if (document.activeElement === document.body) next?.focus({ preventScroll: true });
    focused.current = next && next === document.activeElement ? next : undefined;
  });
  const onFocus = ({ target }: FocusEvent<HTMLElement>) => {
    focused.current = target;
  };
  return { ref: group, onFocus };
}
