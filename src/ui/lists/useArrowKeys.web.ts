import { type RefObject, useContext, useEffect, useEffectEvent } from 'react';
import { FocusContext } from '@/ui/navigation/hooks';

/** Left and right while the screen is in front and no text is being edited: a mouse can't swipe. */
export function useArrowKeys(pager: RefObject<unknown>, onStep: (step: 1 | -1) => void): void {
  const focused = useContext(FocusContext);
  const press = useEffectEvent((event: KeyboardEvent) => {
    const step = { ArrowLeft: -1, ArrowRight: 1 }[event.key] as 1 | -1 | undefined;
    const target = event.target as HTMLElement;
    if (!step || event.defaultPrevented || /^(INPUT|TEXTAREA|SELECT)$/.test(target.tagName)) return;
    // one that lies in a tab beside the one in view
    if ((pager.current as HTMLElement | null)?.closest('[inert]')) return;
    event.preventDefault();
    onStep(step);
  });
  useEffect(() => {
    if (!focused) return;
    document.addEventListener('keydown', press);
    return () => document.removeEventListener('keydown', press);
  }, [focused]);
}
