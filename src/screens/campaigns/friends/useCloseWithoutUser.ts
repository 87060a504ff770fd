import { useEffect } from 'react';
import { useUserGone } from '@/state/account/AuthContext';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

/** Closes a screen that shows nothing without the user who opened it. */
export function useCloseWithoutUser(componentId: ComponentId): void {
  const gone = useUserGone();
  useEffect(() => {
    if (gone) shell.popToRoot(componentId);
  }, [gone, componentId]);
}
