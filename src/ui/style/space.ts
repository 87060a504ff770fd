import { StyleSheet, type ViewStyle } from 'react-native';
import { isTablet } from './device';

export const isBig = false;
const sizeScale = isTablet ? 1.5 : 1;
export const xs = 4 * sizeScale;
export const s = 8 * sizeScale;
export const m = 16 * sizeScale;
export const l = 32 * sizeScale;

const SIZES = { Xs: xs, S: s, M: m, L: l };
const SIDES = {
  '': '',
  Top: 'Top',
  Bottom: 'Bottom',
  Left: 'Left',
  Right: 'Right',
  Side: 'Horizontal',
  Vertical: 'Vertical',
} as const;

type SpacingName = `${'padding' | 'margin'}${keyof typeof SIDES}${keyof typeof SIZES}`;

function spacing(): Record<SpacingName | 'button', ViewStyle> {
  const styles: Record<string, ViewStyle> = { button: { padding: s } };
  for (const kind of ['padding', 'margin'] as const) {
    for (const [name, side] of Object.entries(SIDES)) {
      for (const [size, value] of Object.entries(SIZES)) {
        styles[`${kind}${name}${size}`] = { [`${kind}${side}`]: value };
      }
    }
  }
  return StyleSheet.create(styles) as Record<SpacingName | 'button', ViewStyle>;
}

/**
 * Shared margins and paddings, named after what, where and how much: `paddingTopM`, `marginSideS` (left and right),
 * `paddingVerticalXs`, `marginL` (all four sides).
 */
export const spacingStyles = spacing();

/** Large text on a narrow screen: what stands side by side elsewhere no longer fits. */
export const isCramped = (width: number, fontScale: number): boolean => width / fontScale < 320;
