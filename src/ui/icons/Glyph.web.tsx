import type { ReactElement } from 'react';
import * as web from 'react-native';
import type { GlyphProps } from './Glyph';

const { unstable_createElement: element } = web as unknown as {
  unstable_createElement: (tag: 'div', props: object) => ReactElement;
};

/** A row of a list has several, and a text that can be pressed, measured and written from the right takes far longer. */
export const Glyph = ({ style, ...props }: GlyphProps) =>
  element('div', { ...props, ...MARK, style: [styles.glyph, style] });

/** `public/index.html` looks for it. */
const MARK = { 'data-glyph': '' };

const styles = web.StyleSheet.create({
  glyph: { display: 'inline' as 'flex', position: 'relative', boxSizing: 'border-box' },
});
