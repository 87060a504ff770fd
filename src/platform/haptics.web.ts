/*
 * Vibrates for 10 or 20 milliseconds, or does nothing where browsers lack `vibrate`.
 */
import type { Haptic } from './haptics';

const MILLISECONDS = { light: 10, medium: 20 };

export function haptic(kind: Haptic): void {
  navigator.vibrate?.(MILLISECONDS[kind]);
}
