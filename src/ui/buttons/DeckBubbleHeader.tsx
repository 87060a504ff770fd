/*
 * Draws a title centred on a rounded ground and marks it as a second-level heading for screen
 * readers.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

interface DeckBubbleHeaderProps {
  title: string;
  /**
   * Wins over the ground that `inverted` would choose. The text still follows `inverted`, so a
   * caller that gives both gets this ground with the inverted text style.
   */
  color?: string;
  inverted?: boolean;
  crossedOut?: boolean;
}

/** A rounded section title. */
export function DeckBubbleHeader({ title, color, inverted, crossedOut }: DeckBubbleHeaderProps) {
  const { colors, typography } = useStyle();
  return (
    <View style={[styles.bubble, { backgroundColor: color ?? (inverted ? colors.D20 : colors.L20) }]}>
      <Text
        accessibilityRole="header"
        aria-level={2}
        style={[
          typography.subHeaderText,
          typography.center,
          inverted && typography.inverted,
          crossedOut && typography.strike,
        ]}
      >
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { borderRadius: 16, minHeight: 32, padding: s, justifyContent: 'center' },
});
