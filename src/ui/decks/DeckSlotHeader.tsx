/*
 * Draws an italic title with a hairline below it, marked as a header for screen readers. The
 * margin above is `s` when `first` is set and the larger step `m` otherwise.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';

/** A small title over some rows of a list. */
export function DeckSlotHeader({ title, first }: { title: string; first?: boolean }) {
  const { borderStyle, colors, typography } = useStyle();
  return (
    <View style={[styles.header, borderStyle, { marginTop: first ? s : m }]}>
      <Text accessibilityRole="header" style={[typography.small, typography.italic, { color: colors.D10 }]}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ header: { borderBottomWidth: StyleSheet.hairlineWidth } });
