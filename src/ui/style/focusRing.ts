import type { TextStyle } from 'react-native';
import { platform } from '@/platform/platform';

/** The line that browsers draw around a field with the focus. On phones the same styles would draw one always. */
export const focusRing = (color: string): TextStyle | undefined =>
  platform === 'web' ? { outlineWidth: 1, outlineColor: color } : undefined;

/** For what shows the focus in another way, or has it only in passing. React Native knows no such style. */
export const noFocusRing: Record<never, never> | undefined = platform === 'web' ? { outlineStyle: 'none' } : undefined;
