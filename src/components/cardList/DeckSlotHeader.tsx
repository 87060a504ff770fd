import { StyleSheet, Text, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { spacingStyles } from '@/ui/style/space';

interface DeckSlotHeaderProps {
  title: string;
  /** It stands nearer to what is above. */
  first?: boolean;
  /** For screen readers; 2 where it stands under no other heading than the screen's. */
  level?: 2 | 3;
}

/** The title of a group of cards within a list. */
export function DeckSlotHeader({ title, first, level = 3 }: DeckSlotHeaderProps) {
  const { borderStyle, colors, typography } = useStyle();
  return (
    <View style={[styles.row, borderStyle, first ? spacingStyles.marginTopS : spacingStyles.marginTopM]}>
      <Text
        accessibilityRole="header"
        aria-level={level}
        style={[typography.small, typography.italic, { color: colors.D10 }]}
      >
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ row: { borderBottomWidth: StyleSheet.hairlineWidth } });
