import type { ViewProps } from 'react-native';
import { platform } from '@/platform/platform';
import { isIOS } from '@/ui/style/device';
import { announce } from './announce';

/** Properties of a control whose value is a number. Phones would say how many percent of the way to `max` it has come. */
export const countValue = (now: number | undefined, min: number, max?: number): ViewProps =>
  platform === 'web'
    ? { 'aria-valuemin': min, 'aria-valuemax': max, 'aria-valuenow': now }
    : { 'aria-valuetext': now === undefined ? undefined : `${now}` };

/** After a press on one of a counter's buttons. iOS says by itself what it has made of the control in front. */
export function announceCount(count: number): void {
  if (!isIOS) announce(`${count}`);
}
