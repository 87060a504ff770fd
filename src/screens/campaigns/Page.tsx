/*
 * Puts its children in a padded scroll view and renders the dialogs after it as siblings, so the
 * dialogs don't scroll with the content. Buttons inside still take a tap while the keyboard is
 * open.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { l, s } from '@/ui/style/space';

/** A screen that scrolls as a whole, with its dialogs beside it. */
export function Page({ children, dialogs }: { children?: ReactNode; dialogs?: ReactNode }) {
  const { backgroundStyle } = useStyle();
  return (
    <View style={[styles.screen, backgroundStyle]}>
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
      {dialogs}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, page: { padding: s, paddingBottom: l } });
