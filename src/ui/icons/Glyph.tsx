import type { ReactNode, Ref } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface GlyphProps {
  'aria-hidden'?: boolean;
  'aria-label'?: string;
  role?: 'img';
  style: StyleProp<TextStyle>;
  ref?: Ref<unknown>;
  children: ReactNode;
}

/** A letter of an icon font, which keeps its size where texts are larger. */
export const Glyph = ({ ref, ...props }: GlyphProps) => (
  <Text ref={ref as Ref<Text>} allowFontScaling={false} {...props} />
);
