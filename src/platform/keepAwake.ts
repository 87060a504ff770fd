import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let holders = 0;

/** Keeps the display on until the returned function is called: `useEffect(keepAwake, [])`. */
export function keepAwake(): () => void {
  const tag = `app-${++holders}`;
  const started = activateKeepAwakeAsync(tag);
  started.catch(warn);
  return () => {
    started.then(() => deactivateKeepAwake(tag)).catch(warn);
  };
}

const warn = (error: unknown) => console.warn('The display may go dark:', error);
