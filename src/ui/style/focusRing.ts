import type { TextStyle } from 'react-native';
import { platform } from '@/platform/platform';

/** The line that browsers draw around a field with the focus. On phones the same styles would draw one always. */
export const focusRing = (color: string): TextStyle | undefined =>
  platform === 'web' ? { outlineWidth: 1, outlineColor: color } : undefined;

/** For a field whose surroundings show the focus. */
export const noFocusRing = platform === 'web' ? ({ outlineStyle: 'none' } as unknown as TextStyle) : undefined;
