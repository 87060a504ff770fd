/*
 * Puts the filters it is given into a scroll view with the theme's background and leaves some room
 * below the last one.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { l } from '@/ui/style/space';

/** The filters of one screen, one below the other. */
export function FilterPage({ children }: { children: ReactNode }) {
  const { backgroundStyle } = useStyle();
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', paddingBottom: l },
});
