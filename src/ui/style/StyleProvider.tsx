/*
 * Combines language, settings, system scheme and window size into the one value that `useStyle`
 * returns below it. Theme and fonts are settled first, then the text styles built from them, then
 * the whole context value. Both results are memoized, so that readers of the context render again
 * only when one of their inputs changes.
 */
import { type ReactNode, useContext, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useAppFontScale, useThemeOverride } from '@/state/settings/settings';
import { ColumnLimit } from './column';
import { DEFAULT_STYLE_CONTEXT, StyleContext, themedStyles } from './StyleContext';
import { specialFaces } from './specialFaces';
import { useSystemScheme } from './systemScheme';
import { DARK_THEME, LIGHT_THEME } from './theme';
import { makeTypography } from './typography';

/** Gives everything inside it the colours, text styles and sizes that the settings and the device ask for. */
export function StyleProvider({ children }: { children: ReactNode }) {
  const { lang, usePingFang } = useLanguage();
  const override = useThemeOverride();
  const appScale = useAppFontScale();
  const system = useSystemScheme();
  const { width: windowWidth, fontScale: systemScale } = useWindowDimensions();
  // Without a column around it the limit is infinite and the window's width stays; a limit of 768
  // in a window of 1000 gives 768.
  const width = Math.min(windowWidth, useContext(ColumnLimit));

  // A chosen theme beats the system's; only a null or undefined override lets the latter through.
  const darkMode = (override ?? system) === 'dark';
  const colors = darkMode ? DARK_THEME : LIGHT_THEME;

  const italicFont = usePingFang ? 'PingFangTC-Light' : 'Alegreya-Italic';
  const boldItalicFont = usePingFang ? 'PingFangTC-Semibold' : 'Alegreya-ExtraBoldItalic';
  const gameFont = lang === 'ru' ? 'Teutonic RU' : 'Teutonic';
  const typography = useMemo(
    () => makeTypography(appScale, colors, italicFont, boldItalicFont, gameFont, lang),
    [appScale, colors, italicFont, boldItalicFont, gameFont, lang],
  );
  // The defaults come first and everything except `shadow` is replaced. `fontScale` multiplies
  // both scales, 1.5 and 1.25 giving 1.875, whereas `typography` was built with the app's alone.
  const value = useMemo(
    () => ({
      ...DEFAULT_STYLE_CONTEXT,
      ...themedStyles(colors),
      darkMode,
      justifyContent: false,
      fontScale: systemScale * appScale,
      width,
      colors,
      typography,
      italicFont,
      gameFont,
      faces: specialFaces(lang),
    }),
    [darkMode, systemScale, appScale, width, colors, typography, italicFont, gameFont, lang],
  );
  return <StyleContext.Provider value={value}>{children}</StyleContext.Provider>;
}
