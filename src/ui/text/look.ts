import { StyleSheet, type TextStyle } from 'react-native';
import { platform } from '@/platform/platform';
import { isIOS } from '@/ui/style/device';
import type { StyleContextType } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { LINING_FIGURES } from '@/ui/style/typography';

/** The type styles of marked-up text, made once for each size and theme. */

export interface Face {
  family: string;
  weight: 400 | 700;
  italic: boolean;
}

/** Each file of a font is a family by itself; the fonts that come in one file have no other face. */
function fontFile({ family, weight, italic }: Face): string {
  if (family === 'Alegreya') {
    if (weight === 700) return italic ? 'Alegreya-BoldItalic' : 'Alegreya-Bold';
    return italic ? 'Alegreya-Italic' : 'Alegreya-Regular';
  }
  if (family === 'PingFangTC') return `PingFangTC-${weight === 700 ? 'Semibold' : italic ? 'Light' : 'Regular'}`;
  return family;
}

const faces = new Map<string, TextStyle>();

export function faceStyle(face: Face): TextStyle {
  const fontFamily = fontFile(face);
  let style = faces.get(fontFamily);
  if (!style) {
    // A browser takes Korean and Chinese letters from a font of the system, which is bold only when told.
    const fontWeight = fontFamily.startsWith('Alegreya-Bold') ? '700' : '400';
    style = StyleSheet.create({ face: { fontFamily, ...(platform === 'web' && { fontWeight }) } }).face;
    faces.set(fontFamily, style);
  }
  return style;
}

const makeStyles = (context: StyleContextType, sizeScale: number) => {
  const { colors, fontScale, justifyContent } = context;
  const sized = (fontSize: number, lineHeight: number, scale = sizeScale): TextStyle => ({
    fontSize: fontSize * fontScale * scale,
    lineHeight: lineHeight * fontScale * scale,
  });
  const dark = { color: colors.darkText };
  return StyleSheet.create({
    paragraph: {
      ...sized(16, 20),
      ...dark,
      ...LINING_FIGURES,
      marginVertical: 4,
      flexShrink: 1,
      maxWidth: '100%', // words without end are broken there
      textAlign: justifyContent ? 'justify' : undefined,
    },
    base: sized(16, 20),
    heading: sized(20, 24),
    typewriter: { ...sized(16, 20, 1), ...dark },
    fancy: { ...sized(18, 24, 1), ...dark },
    game: { ...sized(24, isIOS ? 28 : 32), ...dark },
    innsmouth: { ...sized(24, 28), ...dark },
    cite: { ...sized(12, 14, 1), ...dark },
    red: { color: colors.campaign.text.resolution },
    link: { color: colors.navButton, textDecorationLine: 'underline' },
    underline: { textDecorationLine: 'underline' },
    strike: { textDecorationLine: 'line-through', textDecorationStyle: 'solid', textDecorationColor: colors.darkText },
    capitals: { textTransform: 'uppercase' },
    rule: { ...sized(16, 20, 1), ...dark, marginVertical: m },
  });
};

export interface Look {
  context: StyleContextType;
  sizeScale: number;
  /** Of all text without a face of its own. */
  family: string;
  /** The Chinese font has no slanted faces. */
  slants: boolean;
  styles: ReturnType<typeof makeStyles>;
}

const looks = new WeakMap<StyleContextType, Map<string, Look>>();

export function lookOf(context: StyleContextType, usePingFang: boolean, sizeScale: number): Look {
  const ofContext = looks.get(context) ?? new Map<string, Look>();
  looks.set(context, ofContext);
  const key = `${usePingFang} ${sizeScale}`;
  let look = ofContext.get(key);
  if (!look) {
    look = {
      context,
      sizeScale,
      family: usePingFang ? 'PingFangTC' : 'Alegreya',
      slants: !usePingFang,
      styles: makeStyles(context, sizeScale),
    };
    ofContext.set(key, look);
  }
  return look;
}
