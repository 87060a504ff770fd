import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { l, s } from '@/ui/style/space';

/** The scrolling column of the screens beside the guide's main road. */
export function GuidePage({ children }: { children?: ReactNode }) {
  return (
    <ScrollView style={useStyle().backgroundStyle} contentContainerStyle={styles.page} tabIndex={0}>
      {children}
    </ScrollView>
  );
}

/** A part of such a page, with a line below it. */
export function RuledBlock({ children }: { children?: ReactNode }) {
  return <View style={[styles.block, useStyle().borderStyle]}>{children}</View>;
}

const styles = StyleSheet.create({
  page: { paddingBottom: l },
  block: { paddingVertical: s, borderBottomWidth: StyleSheet.hairlineWidth },
});
