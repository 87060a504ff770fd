/*
 * Checks font sizes and line heights from `makeTypography` by flattening single styles at a given
 * scale and language.
 */
import { StyleSheet } from 'react-native';
import { LIGHT_THEME } from './theme';
import { makeTypography } from './typography';

const typography = (scale: number, lang = 'en') =>
  makeTypography(scale, LIGHT_THEME, 'Alegreya-Italic', 'Alegreya-ExtraBoldItalic', 'Teutonic', lang);

test('rounds sizes up and gives Chinese its taller lines', () => {
  // 18 × 1.25 is 22.5 and 22 × 1.25 is 27.5.
  expect(StyleSheet.flatten(typography(1.25).text)).toMatchObject({ fontSize: 23, lineHeight: 28 });
  expect(StyleSheet.flatten(typography(1).header).lineHeight).toBe(24);
  expect(StyleSheet.flatten(typography(1, 'zh').header).lineHeight).toBe(26);
});
