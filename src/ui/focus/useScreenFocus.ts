import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

/**
 * Properties of a screen's frame in browsers. A screen that comes to the front takes the keyboard's focus: where it was when the
 * screen was covered, else at its start.
 */
export function useScreenFocus(inFront: boolean) {
  const ref = useRef<View>(null);
  const last = useRef<HTMLElement>(undefined);
  useEffect(() => {
    const frame = ref.current as unknown as HTMLElement;
    const note = ({ target }: FocusEvent) => {
      // a text field would bring up a phone's keyboard
      last.current = (target as HTMLElement).matches('input, textarea') ? undefined : (target as HTMLElement);
    };
    frame.addEventListener('focusin', note);
    return () => frame.removeEventListener('focusin', note);
  }, []);
  useEffect(() => {
    if (!inFront) return;
    // not as a property: React would make another element of it, and the whole screen anew
    const frame = ref.current as unknown as HTMLElement;
    frame.role = 'main';
    return () => {
      frame.role = null;
    };
  }, [inFront]);
  useEffect(() => {
    if (!inFront) return;
    let begunHere = false;
    // The second half of a double click that brought this screen would select whatever words lie under it.
    const press = (event: MouseEvent) => {
      begunHere ||= event.detail < 2;
      if (!begunHere) event.preventDefault();
    };
    // it may have come before the screen did
    if (!document.activeElement?.matches('input, textarea')) getSelection()?.removeAllRanges();
    document.addEventListener('mousedown', press, true);
    return () => document.removeEventListener('mousedown', press, true);
  }, [inFront]);
  useEffect(() => {
    const frame = ref.current as unknown as HTMLElement;
    const hasFocus = () => frame.contains(document.activeElement);
    let retry = 0;
    const take = () => {
      // The tab bar keeps the focus while the screen changes.
      if (hasFocus() || document.activeElement?.closest('[role="tablist"]')) return;
      // So does a dialog, until it has gone: it may be the one whose button brought this screen.
      if (document.querySelector('[aria-modal="true"]')) {
        retry = requestAnimationFrame(take);
        return;
      }
      last.current?.focus({ preventScroll: true });
      if (!hasFocus()) frame.focus({ preventScroll: true });
    };
    if (inFront) take();
    return () => cancelAnimationFrame(retry);
  }, [inFront]);
  return { ref, tabIndex: -1 as const };
}
