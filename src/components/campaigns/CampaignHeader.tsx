/*
 * Draws a centred heading between two dashes, while a screen reader gets the bare title from the
 * label. The caller's style comes after the bottom padding and so can override it.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { spacingStyles } from '@/ui/style/space';

/** The title of a section of a campaign's screen. */
export function CampaignHeader({ title, style }: { title: string; style?: StyleProp<ViewStyle> }) {
  const { typography } = useStyle();
  return (
    <View style={[spacingStyles.paddingBottomS, style]}>
      <Text
        accessibilityRole="header"
        aria-level={2}
        accessibilityLabel={title}
        style={[typography.large, typography.center, typography.light]}
      >
        {`— ${title} —`}
      </Text>
    </View>
  );
}
