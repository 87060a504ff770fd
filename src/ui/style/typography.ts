/*
 * Builds the named text styles for one combination of text scale, theme colours, fonts and
 * language. Most styles pass through one helper that scales the font size and line height and
 * rounds them up, then add their own colour or spacing. A second group has no size and changes
 * only face, colour, alignment or decoration. The builder goes out only in its memoized form, so
 * equal arguments give back the very same style objects.
 */
import { lruMemoize } from '@reduxjs/toolkit';
import { StyleSheet, type TextStyle } from 'react-native';
import { COLORS } from './colors';
import { isIOS } from './device';
import { specialFaces } from './specialFaces';
import type { ThemeColors } from './theme';

/** The italic faces carry the slant themselves; only iOS also wants to be told. */
const ITALIC: TextStyle = isIOS ? { fontStyle: 'italic' } : {};
/**
 * Gives an empty object outside iOS, so spreading it adds nothing there and the font family alone
 * decides how heavy the letters are.
 */
const weight = (fontWeight: TextStyle['fontWeight']): TextStyle => (isIOS ? { fontWeight } : {});

/** Alegreya's own figures are as small as letters: its zero reads as an "o". */
export const LINING_FIGURES: TextStyle = { fontVariant: ['lining-nums'] };

/**
 * The cache compares arguments by identity, so `colors` must be the same object and not merely an
 * equal one. It holds two combinations: a third pushes out the one used least recently.
 */
function textStyles(
  scale: number,
  colors: ThemeColors,
  italicFont: string,
  boldItalicFont: string,
  gameFont: string,
  lang: string,
) {
  /** Chinese text needs the taller line, where one is given. */
  const sized = (fontFamily: string, size: number, line: number, zhLine = line): TextStyle => ({
    ...LINING_FIGURES,
    fontFamily,
    fontSize: Math.ceil(size * scale),
    lineHeight: Math.ceil((lang === 'zh' ? zhLine : line) * scale),
  });
  // The weight is part of the family name, so the sized styles set no `fontWeight`.
  const regular = 'Alegreya-Regular';
  const medium = 'Alegreya-Medium';
  // At scale 1.25, `header` gets a font size of 28 (from 27.5) and a line of 30, or 33 (from 32.5)
  // in Chinese. `dialogLabel` bypasses `sized` and so has no family and no line height. An overlay
  // must come later in a style array to win, and `bold` and `boldItalic` then replace the colour
  // as well, while `regular` and `italic` keep it.
  return StyleSheet.create({
    cursive: { ...sized(specialFaces(lang).hand, 22, 24), color: colors.D30 },
    searchLabel: { ...sized(regular, 16, 20), color: colors.L20 },
    smallLabel: { ...sized(regular, 15, 18), letterSpacing: 0.3, color: colors.lightText },
    smallButtonLabel: {
      ...sized(italicFont, 14, 16, 17),
      ...ITALIC,
      letterSpacing: 0.3,
      color: colors.lightText,
    },
    small: { ...sized(regular, 16, 18), color: colors.darkText },
    cardTraits: { ...sized(italicFont, 16, 18), ...ITALIC, color: colors.lightText, includeFontPadding: false },
    tiny: { ...sized(regular, 12, 14, 16), color: colors.darkText },
    cardName: { ...sized(medium, 20, 22, 24), color: colors.darkText, textAlignVertical: 'center' },
    large: { ...sized(medium, 18, 20, 22), color: colors.darkText },
    counter: { ...sized(medium, 24, 26, 28), color: colors.D10 },
    header: { ...sized(medium, 22, 24, 26), color: colors.darkText },
    button: { ...sized(regular, 18, 20, 22), color: colors.L30 },
    subHeaderText: { ...sized(medium, 18, 22), color: colors.D10 },
    menuText: { ...sized(medium, 18, 20), color: colors.D30 },
    text: { ...sized(regular, 18, 22), color: colors.darkText },
    gameFont: { ...sized(gameFont, 18, 26), color: colors.darkText },
    mediumGameFont: { ...sized(gameFont, 24, 30), color: colors.darkText },
    simpleTitleFont: { ...sized(medium, 28, 36), color: colors.darkText },
    bigGameFont: { ...sized(gameFont, 28, 36), color: colors.darkText },
    dialogLabel: { fontSize: Math.ceil((isIOS ? 13 : 16) * scale), color: colors.darkText },

    // Without a size, to lay over the styles above.
    regular: { fontFamily: regular, ...weight('400') },
    bold: { fontFamily: 'Alegreya-Bold', ...weight('700'), color: colors.darkText },
    boldItalic: { fontFamily: boldItalicFont, ...ITALIC, ...weight('700'), color: colors.darkText },
    italic: { fontFamily: italicFont, ...ITALIC },
    left: { textAlign: 'left' },
    right: { textAlign: 'right' },
    center: { textAlign: 'center' },
    strike: { textDecorationLine: 'line-through' },
    underline: { textDecorationLine: 'underline' },
    uppercase: { textTransform: 'uppercase' },
    inverted: { color: colors.L30 },
    invertedLight: { color: colors.L10 },
    white: { color: COLORS.white },
    black: { color: COLORS.black },
    error: { color: colors.errorText },
    dark: { color: colors.darkText },
    light: { color: colors.lightText },
  });
}

/** The app's text styles at one text size, in the fonts of one language. Every open screen asks for the same ones. */
export const makeTypography = lruMemoize(textStyles, { maxSize: 2 });

/**
 * Derived from the builder, so a style added there is part of the type without a second edit.
 */
export type Typography = ReturnType<typeof textStyles>;
