import { useSyncExternalStore } from 'react';
import { Appearance } from 'react-native';

/** Systems that switch by the hour, or take a picture of both looks for their overview, change back and forth. */
const SETTLES = 2000;

let scheme: ReturnType<typeof Appearance.getColorScheme>;
let stop: (() => void) | undefined;
const listeners = new Set<() => void>();

function follow() {
  scheme = Appearance.getColorScheme();
  let latest = scheme;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const subscription = Appearance.addChangeListener(({ colorScheme }) => {
    latest = colorScheme;
    timer ??= setTimeout(() => {
      timer = undefined;
      scheme = latest;
      for (const listener of [...listeners]) listener();
    }, SETTLES);
  });
  stop = () => {
    subscription.remove();
    clearTimeout(timer);
    stop = undefined;
  };
}

/** The device's look, "light" or "dark", the same for bars and screens: half changed, text would vanish. */
export const systemScheme = () => (stop ? scheme : Appearance.getColorScheme());

export function onSystemScheme(listener: () => void): () => void {
  if (!stop) follow();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) stop?.();
  };
}

export const useSystemScheme = () => useSyncExternalStore(onSystemScheme, systemScheme, systemScheme);
