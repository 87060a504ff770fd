import type { ComponentProps } from 'react';
import { Pressable as Delayed } from 'react-native';

/** Only browsers know this setting. Without it they show a press 50 ms late. */
const AT_ONCE: object = { delayPressIn: 0 };

export const Pressable = (props: ComponentProps<typeof Delayed>) => (
  // it would be a stop of the tab key whatever `focusable` says
  <Delayed {...AT_ONCE} tabIndex={props.focusable === false ? -1 : undefined} {...props} />
);
