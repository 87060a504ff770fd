import { lruMemoize } from '@reduxjs/toolkit';
import { createContext, useContext } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { isAndroid } from './device';
import { specialFaces } from './specialFaces';
import { LIGHT_THEME, type ThemeColors } from './theme';
import { makeTypography, type Typography } from './typography';

export interface StyleContextType {
  darkMode: boolean;
  /** Paragraphs of card, rules and guide text are justified. */
  justifyContent: boolean;
  /** Inside a screen the width of its centred column, else the window's. */
  width: number;
  colors: ThemeColors;
  italicFont: string;
  gameFont: string;
  faces: ReturnType<typeof specialFaces>;
  /** System text scale times the app's own: for icons, and for rows and boxes that hold text. */
  fontScale: number;
  /** The text styles, built for the app's own text scale: drawn text takes the system's by itself. */
  typography: Typography;
  backgroundStyle: ViewStyle;
  borderStyle: ViewStyle;
  disabledStyle: ViewStyle;
  shadow: Record<'large' | 'medium' | 'small' | 'drop', ViewStyle>;
}

const shadow = (elevation: number, y: number, blur: number, opacity = 0.25): ViewStyle =>
  isAndroid ? { elevation } : { boxShadow: `0px ${y}px ${blur}px rgba(0, 0, 0, ${opacity})` };

/** The small shared styles that follow the theme. */
export const themedStyles = lruMemoize(
  (colors: ThemeColors) =>
    StyleSheet.create({
      backgroundStyle: { backgroundColor: colors.background },
      borderStyle: { borderColor: colors.divider },
      disabledStyle: { backgroundColor: colors.disableOverlay },
    }),
  { maxSize: 2 },
);

export const DEFAULT_STYLE_CONTEXT: StyleContextType = {
  darkMode: false,
  justifyContent: true,
  width: 100,
  colors: LIGHT_THEME,
  italicFont: 'Alegreya-Italic',
  gameFont: 'Teutonic',
  faces: specialFaces('en'),
  fontScale: 1,
  typography: makeTypography(1, LIGHT_THEME, 'Alegreya-Italic', 'Alegreya-ExtraBoldItalic', 'Teutonic', 'en'),
  ...themedStyles(LIGHT_THEME),
  shadow: StyleSheet.create({
    large: shadow(6, 4, 8),
    medium: shadow(4, 2, 4),
    small: shadow(2, 1, 2),
    drop: shadow(8, 12, 12, 0.6),
  }),
};

export const StyleContext = createContext(DEFAULT_STYLE_CONTEXT);

export const useStyle = () => useContext(StyleContext);
