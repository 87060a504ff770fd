import { AppState } from 'react-native';

/**
 * Calls the listener whenever the app may be about to end: it goes to the background, or its page is hidden or left.
 * What it returns ends that.
 */
export function onAppHidden(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') listener();
  });
  return () => subscription.remove();
}
