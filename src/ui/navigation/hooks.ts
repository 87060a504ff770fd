import { createContext, startTransition, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { isInFront } from './openScreens';
import type { ShellEvents } from './options';
import type { ComponentId } from './screens';
import { shell } from './shell';

/** Whether the screen around is the one in front. */
export const FocusContext = createContext(true);

type ScreenEvent = 'buttonPressed' | 'appeared' | 'disappeared';

function useScreenEvent<E extends ScreenEvent>(
  event: E,
  componentId: ComponentId,
  handler: (event: ShellEvents[E]) => void,
): void {
  const latest = useEffectEvent(handler);
  useEffect(
    () =>
      shell.on(event, (value) => {
        if (value.componentId === componentId) latest(value);
      }),
    [event, componentId],
  );
}

/** Presses of the screen's top-bar buttons. The first of a burst counts; the rest is ignored until `wait` ms of rest. */
export function useNavigationButtonPressed(
  handler: (event: ShellEvents['buttonPressed']) => void,
  componentId: ComponentId,
  wait = 300,
): void {
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  useScreenEvent('buttonPressed', componentId, (event) => {
    const now = performance.now();
    const rested = now - lastPress.current >= wait;
    lastPress.current = now;
    if (rested) handler(event);
  });
}

/** The screen came into view: at first, and when what covered it has gone. */
export const useComponentDidAppear = (handler: (event: ShellEvents['appeared']) => void, componentId: ComponentId) =>
  useScreenEvent('appeared', componentId, handler);

export const useComponentDidDisappear = (
  handler: (event: ShellEvents['disappeared']) => void,
  componentId: ComponentId,
) => useScreenEvent('disappeared', componentId, handler);

export function useComponentVisible(componentId: ComponentId): boolean {
  // Tabs are drawn before they are first shown. The context would draw the screen again whenever it is covered.
  const [visible, setVisible] = useState(() => isInFront(componentId));
  useComponentDidAppear(() => setVisible(true), componentId);
  // what covers the screen is drawn first
  useComponentDidDisappear(() => startTransition(() => setVisible(false)), componentId);
  return visible;
}

/** The phone's or the browser's "back" while this screen is in front. True: it is dealt with, the screen stays. */
export function useBackButton(handler: () => boolean): void {
  const focused = useContext(FocusContext);
  const latest = useEffectEvent(handler);
  useEffect(() => (focused ? shell.onBack(() => latest()) : undefined), [focused]);
}
