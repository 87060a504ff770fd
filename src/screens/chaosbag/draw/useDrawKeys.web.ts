import { useContext, useEffect, useEffectEvent } from 'react';
import { FocusContext } from '@/ui/navigation/hooks';

const CONTROL = 'button, a, [role=button], [role=checkbox], [role=switch], [role=radio], [role=tab]';

/** Keys that act while the screen is in front and no dialog is open. */
export function useDrawKeys(actionOf: (key: string) => (() => void) | undefined): void {
  const focused = useContext(FocusContext);
  const latest = useEffectEvent(actionOf);
  useEffect(() => {
    if (!focused) return;
    // A click leaves the focus on its button, which space and Enter shouldn't press again. After Tab they should.
    let pointed = false;
    const point = () => {
      pointed = true;
    };
    const press = (event: KeyboardEvent) => {
      const { key, ctrlKey, metaKey, altKey, repeat } = event;
      if (key === 'Tab') pointed = false;
      const action = latest(key);
      if (!action || ctrlKey || metaKey || altKey || document.querySelector('[aria-modal=true]')) return;
      if ((key === ' ' || key === 'Enter') && !pointed && (event.target as Element).closest?.(CONTROL)) return;
      event.preventDefault();
      event.stopPropagation();
      if (!repeat) action();
    };
    document.addEventListener('pointerdown', point, true);
    document.addEventListener('keydown', press, true);
    return () => {
      document.removeEventListener('pointerdown', point, true);
      document.removeEventListener('keydown', press, true);
    };
  }, [focused]);
}
