import { createElement } from 'react';
import { StyleSheet } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import type * as Shapes from './svg';

/** Browsers know these shapes themselves. The package's own are heavy, and an investigator's row alone has six. */
export const Svg = ({ style, ...props }: SvgProps) =>
  createElement('svg', { ...(props as object), style: StyleSheet.flatten(style) as object });

const shapes = {
  Circle: 'circle',
  Defs: 'defs',
  Ellipse: 'ellipse',
  G: 'g',
  Line: 'line',
  Path: 'path',
  Pattern: 'pattern',
  RadialGradient: 'radialGradient',
  Rect: 'rect',
  Stop: 'stop',
} as unknown as Omit<typeof Shapes, 'Svg'>;
export const { Circle, Defs, Ellipse, G, Line, Path, Pattern, RadialGradient, Rect, Stop } = shapes;
