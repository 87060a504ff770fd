/** A tab that is chosen again, and a window that lay beside another one. */
export function onAppShown(listener: () => void): () => void {
  const changed = () => {
    if (document.visibilityState === 'visible') listener();
  };
  document.addEventListener('visibilitychange', changed);
  window.addEventListener('focus', listener);
  return () => {
    document.removeEventListener('visibilitychange', changed);
    window.removeEventListener('focus', listener);
  };
}

export const isAppShown = (): boolean => document.visibilityState === 'visible';
