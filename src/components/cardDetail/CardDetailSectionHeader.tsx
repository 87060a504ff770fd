import { StyleSheet, Text } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

interface CardDetailSectionHeaderProps {
  title: string;
  color?: 'light' | 'dark';
  /** As it is written, not in capitals. */
  normalCase?: boolean;
}

/** The title of a group of cards or entries, between two dashes. */
export function CardDetailSectionHeader({ title, color = 'light', normalCase }: CardDetailSectionHeaderProps) {
  const { colors, typography } = useStyle();
  return (
    <Text
      accessibilityRole="header"
      aria-level={2}
      style={[
        typography.large,
        typography.center,
        !normalCase && typography.uppercase,
        { color: color === 'dark' ? colors.D20 : colors.M },
        styles.title,
      ]}
    >
      {`— ${title} —`}
    </Text>
  );
}

const styles = StyleSheet.create({ title: { marginTop: s } });
