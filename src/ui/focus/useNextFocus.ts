import { useEffect } from 'react';
import { announce } from './announce';

/**
 * Properties of a view that is next to be worked on while it `waits`, and follows a control that vanishes when it is
 * pressed. In browsers it takes the focus that was lost; on phones a screen reader says its `name`.
 */
export function useNextFocus(waits: boolean, name?: string): object {
  useEffect(() => {
    if (waits && name) announce(name);
  }, [waits, name]);
  return {};
}
