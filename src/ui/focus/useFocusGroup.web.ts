import { type FocusEvent, useEffect, useRef } from 'react';

export function useFocusGroup(): object {
  const group = useRef<HTMLElement>(null);
  const focused = useRef<HTMLElement>(undefined);
  // after a menu among the controls has given the focus back to the one that opened it
  useEffect(() => {
    let retry = 0;
    const pass = () => {
      const control = focused.current;
      if (!control || control.isConnected) return;
      // The dialog that told how the press went on keeps the focus until it has gone.
      const dialog = document.querySelector('[aria-modal="true"]');
      if (dialog && !dialog.contains(group.current)) {
        retry = requestAnimationFrame(pass);
        return;
      }
      const next = group.current?.querySelector<HTMLElement>('[tabindex="0"]:not([disabled])');
      if (document.activeElement === document.body) next?.focus({ preventScroll: true });
      focused.current = next && next === document.activeElement ? next : undefined;
    };
    pass();
    return () => cancelAnimationFrame(retry);
  });
  const onFocus = ({ target }: FocusEvent<HTMLElement>) => {
    focused.current = target;
  };
  return { ref: group, onFocus };
}
