import { type ComponentType, memo } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { platform } from '@/platform/platform';
import { Glyph, type GlyphProps } from './Glyph';

/** What an icon set reads of the "selection" document of its font. */
interface GlyphMap {
  icons: { properties: { name: string; code: number } }[];
  preferences: { fontPref: { metadata: { fontFamily: string } } };
}

export interface IconProps extends Pick<GlyphProps, 'ref'> {
  name: string;
  size: number;
  /** Without it the glyph takes the colour of the text that it stands in. */
  color?: ColorValue;
  accessibilityLabel?: string;
  style?: StyleProp<TextStyle>;
}

export type IconSet = ComponentType<IconProps> & {
  /** Code point of every glyph name. */
  glyphs: ReadonlyMap<string, number>;
  family: string;
};

/** Turns a glyph map into the component that draws one glyph of its font. */
export function createIconSetFromIcoMoon(map: GlyphMap): IconSet {
  const family = map.preferences.fontPref.metadata.fontFamily;
  const glyphs = new Map(map.icons.map(({ properties }) => [properties.name, properties.code]));

  // Inside running text a glyph must not be slanted, thickened or, where its code is a letter, put in capitals.
  const { font } = StyleSheet.create<{ font: TextStyle }>({
    font: { fontFamily: family, fontWeight: 'normal', fontStyle: 'normal', textTransform: 'none', letterSpacing: 0 },
  });

  return Object.assign(
    memo((props: IconProps) => drawGlyph(font, glyphs.get(props.name), props)),
    {
      glyphs,
      family,
    },
  );
}

function drawGlyph(
  font: TextStyle,
  code: number | undefined,
  { size, color, style, accessibilityLabel, ref }: IconProps,
) {
  return (
    <Glyph
      // To a screen reader a glyph is a letter or nothing at all: it says the label or is passed over.
      {...(accessibilityLabel ? { 'aria-label': accessibilityLabel, role: 'img' } : { 'aria-hidden': true })}
      ref={ref}
      // Firefox gives icon fonts a taller line, which puts the glyph off its centre
      style={[platform === 'web' && { lineHeight: size }, color ? { color } : null, style, font, { fontSize: size }]}
    >
      {code === undefined ? '' : String.fromCodePoint(code)}
    </Glyph>
  );
}
