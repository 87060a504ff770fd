import { type ComponentType, useSyncExternalStore } from 'react';

/** What stands below every screen. It comes with the code that needs it, which the start does without. */
let footer: ComponentType | undefined;
const listeners = new Set<() => void>();

export function setScreenFooter(component: ComponentType): void {
  if (component === footer) return;
  footer = component;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useScreenFooter = (): ComponentType | undefined => useSyncExternalStore(subscribe, () => footer);
