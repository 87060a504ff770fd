import { BackHandler } from 'react-native';

/** The system asks the handlers itself, and the navigation library goes back when none of them did. */
export const startBack = () => () => undefined;

export function onBack(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
