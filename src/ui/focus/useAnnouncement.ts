import { useContext, useEffect, useRef } from 'react';
import { FocusContext } from '@/ui/navigation/hooks';
import { announce } from './announce';

/**
 * Has screen readers say this text whenever it changes while its screen is in front. What it is at first they read with
 * the screen, unless something else stood `before` it; nothing stands for a text that is still to come.
 */
export function useAnnouncement(text: string | undefined, before = text): void {
  const inFront = useContext(FocusContext);
  const last = useRef(before);
  useEffect(() => {
    if (text === undefined || text === last.current) return;
    if (inFront && text && last.current !== undefined) announce(text);
    last.current = text;
  }, [text, inFront]);
}
