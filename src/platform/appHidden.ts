import { AppState } from 'react-native';

/** Calls the listener whenever the app may be about to end: it goes to the background, or its page is hidden or left. */
export function onAppHidden(listener: () => void): void {
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') listener();
  });
}
