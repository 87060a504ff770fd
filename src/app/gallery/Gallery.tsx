/*
 * Reads the address, loads the fonts for the language and then renders one section, or a list of
 * links when no section is named. GalleryStyle wraps either of them in a style context built from
 * the theme and scale asked for, so the pieces find the styles they read from context. Links load
 * a new address, which starts the whole page afresh with the new parameters.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { loadFonts } from '@/ui/icons/fonts';
import { DEFAULT_STYLE_CONTEXT, StyleContext, themedStyles } from '@/ui/style/StyleContext';
import { DARK_THEME, LIGHT_THEME } from '@/ui/style/theme';
import { makeTypography } from '@/ui/style/typography';
import { startKeyPresses } from '@/ui/touch/keyPresses';
import { SECTIONS } from './sections';

/**
 * Shows the pieces of the interface kit outside the app, for looking at them. Only builds with EXPO_PUBLIC_GALLERY hold
 * it (EXPO_PUBLIC_GALLERY=1 npx expo export -p web --output-dir FOLDER); the address chooses: `?icons`,
 * `?tokens&dark&scale=1.5&lang=uk`.
 */
export function Gallery() {
  const [ready, setReady] = useState(false);
  const asked = new URLSearchParams(window.location.search);
  const language = asked.get('lang') ?? 'en';
  // React runs this once after the first render and takes whatever the function returns as its
  // cleanup.
  useEffect(startKeyPresses, []);
  useEffect(() => {
    void loadFonts(language).then(() => setReady(true));
  }, [language]);
  // The first match in the order of SECTIONS wins, whatever the order in the address. A parameter
  // needs no value: has is true for `?icons` and `?icons=app` alike.
  const name = Object.keys(SECTIONS).find((section) => asked.has(section));
  const Section = name ? SECTIONS[name] : undefined;
  // Nothing is drawn until the fonts are there. The return has to stay below the hooks, which must
  // run in every render.
  if (!ready) return null;
  return (
    <GalleryStyle dark={asked.has('dark')} scale={Number(asked.get('scale') ?? 1)}>
      {Section ? <Section /> : <Contents />}
    </GalleryStyle>
  );
}

function Contents() {
  return Object.keys(SECTIONS).map((name) => (
    <Text key={name} role="link" onPress={() => window.location.assign(`?${name}`)} style={styles.link}>
      {name}
    </Text>
  ));
}

function GalleryStyle({ dark, scale, children }: { dark: boolean; scale: number; children: ReactNode }) {
  const window = useWindowDimensions();
  const colors = dark ? DARK_THEME : LIGHT_THEME;
  const { italicFont, gameFont } = DEFAULT_STYLE_CONTEXT;
  // The order of the spreads counts. The window's values include a fontScale of their own, so the
  // scale from the address must come after them, or it would be lost.
  const style = {
    ...DEFAULT_STYLE_CONTEXT,
    ...themedStyles(colors),
    ...window,
    darkMode: dark,
    justifyContent: false,
    colors,
    fontScale: scale,
    typography: makeTypography(scale, colors, italicFont, 'Alegreya-ExtraBoldItalic', gameFont, 'en'),
  };
  return (
    <StyleContext.Provider value={style}>
      <ScrollView style={{ backgroundColor: colors.background }} contentContainerStyle={styles.page}>
        <View>{children}</View>
      </ScrollView>
    </StyleContext.Provider>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  link: { fontSize: 20, padding: 8 },
});
