import { hide } from 'expo-splash-screen';
import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, Text, useColorScheme } from 'react-native';
import { platform } from '@/platform/platform';
import { DARK_THEME, LIGHT_THEME, type ThemeColors } from '@/ui/style/theme';
import { Pressable } from '@/ui/touch/Pressable';
import picture from '../../assets/icon-splash.png';

export interface NoticeButton {
  text: string;
  onPress: () => void;
}

interface Props {
  title: string;
  text?: string;
  buttons?: readonly NoticeButton[];
  /** The user's theme, where it is known; else the page follows the device. */
  colors?: ThemeColors;
}

/** A page of its own, for times when the app can't run. It needs neither the store nor the app's fonts. */
export function Notice({ title, text, buttons = [], colors: chosen }: Props) {
  useEffect(hide, []);
  const scheme = useColorScheme();
  const colors = chosen ?? (scheme === 'dark' ? DARK_THEME : LIGHT_THEME);
  return (
    <ScrollView style={{ backgroundColor: colors.background }} contentContainerStyle={styles.page}>
      <Image source={picture} style={styles.picture} accessibilityIgnoresInvertColors />
      <Text accessibilityRole="header" style={[styles.title, { color: colors.darkText }]}>
        {title}
      </Text>
      {text ? <Text style={[styles.text, { color: colors.lightText }]}>{text}</Text> : null}
      {buttons.map((button, index) => (
        <Pressable
          key={button.text}
          accessibilityRole="button"
          onPress={button.onPress}
          style={({ pressed }) => [
            styles.button,
            { backgroundColor: colors.D20, marginTop: index ? 12 : 32, opacity: pressed ? 0.7 : 1 },
          ]}
        >
          <Text style={[styles.label, { color: colors.L30 }]}>{button.text}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

// Phones take one name only, and it may not be loaded yet.
const font = { fontFamily: platform === 'web' ? 'Alegreya-Medium, Georgia, serif' : undefined };
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  picture: { width: 112, height: 112, marginBottom: 24 },
  title: { ...font, fontSize: 24, textAlign: 'center' },
  text: { ...font, fontSize: 18, lineHeight: 24, marginTop: 12, maxWidth: 400, textAlign: 'center' },
  button: { borderRadius: 8, paddingHorizontal: 32, paddingVertical: 12 },
  label: { ...font, fontSize: 18 },
});
