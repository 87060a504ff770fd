import { AppState } from 'react-native';

/** Calls the listener whenever the app, or its window, comes back to the front. What it returns ends that. */
export function onAppShown(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
}

export const isAppShown = (): boolean => AppState.currentState === 'active';
