/*
 * Draws a centred title over the full width, as a level 2 header for screen readers. The room
 * below defaults to `s`; above there is none unless `paddingTop` is given.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

interface SectionHeaderProps {
  text: string;
  paddingBottom?: number;
  paddingTop?: number;
}

/** A title line inside a dialog. */
export function SectionHeader({ text, paddingBottom = s, paddingTop }: SectionHeaderProps) {
  const { typography } = useStyle();
  return (
    <View style={[styles.line, { paddingBottom, paddingTop }]}>
      <Text accessibilityRole="header" aria-level={2} style={[typography.menuText, typography.center, styles.text]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row' }, text: { flex: 1 } });
