import { StyleSheet, Text, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { spacingStyles } from '@/ui/style/space';

/** The title of a group of cards within a list; `first` stands nearer to what is above. */
export function DeckSlotHeader({ title, first }: { title: string; first?: boolean }) {
  const { borderStyle, colors, typography } = useStyle();
  return (
    <View style={[styles.row, borderStyle, first ? spacingStyles.marginTopS : spacingStyles.marginTopM]}>
      <Text
        accessibilityRole="header"
        aria-level={3}
        style={[typography.small, typography.italic, { color: colors.D10 }]}
      >
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ row: { borderBottomWidth: StyleSheet.hairlineWidth } });
