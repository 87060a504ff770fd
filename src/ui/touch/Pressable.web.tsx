import type { ComponentProps } from 'react';
import { Pressable as Delayed } from 'react-native';

/** Only browsers know this setting. Without it they show a press 50 ms late. */
const AT_ONCE: object = { delayPressIn: 0 };

export const Pressable = (props: ComponentProps<typeof Delayed>) => (
  // it would be a stop of the tab key whatever `focusable` says
  <Delayed {...AT_ONCE} tabIndex={props.focusable === false ? -1 : undefined} {...props} />
);

/**
 * Browsers take the focus from what is disabled, and may have done so by now. A button that is switched off while it has
 * the focus, most often by its own press, therefore stays off by its role alone.
 */
const switchedOff = new MutationObserver(([change]) => {
  const control = change?.target as HTMLButtonElement;
  if (!control.disabled) return;
  control.disabled = false;
  if (document.activeElement === document.body) control.focus({ preventScroll: true });
});
document.addEventListener('focusin', ({ target }) => {
  switchedOff.disconnect();
  switchedOff.observe(target as Element, { attributeFilter: ['disabled'] });
});
