/*
 * Renders a heading whose words may contain icons, tinted with a campaign text colour and falling
 * back to the setup colour. The spoken label is built separately from the same title.
 */
import { StyleSheet, Text } from 'react-native';
import type { ColorKey } from '@/content/guides/effectTypes';
import { TextWithIcons } from '@/ui/dialogs/TextWithIcons';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m } from '@/ui/style/space';
import { lineLabel } from '@/ui/text/spokenText';

interface TitleProps {
  title: string;
  color?: ColorKey;
  center?: boolean;
  strikethrough?: boolean;
  simpleTitleFont?: boolean;
}

export function TitleComponent({ title, color = 'setup', center, strikethrough, simpleTitleFont }: TitleProps) {
  const { colors, typography } = useStyle();
  // One tint serves both the outer text and the icon renderer, so a heading stays in a single
  // colour.
  const tint = colors.campaign.text[color];
  return (
    <Text
      accessibilityRole="header"
      aria-level={2}
      accessibilityLabel={lineLabel(title)}
      style={[
        simpleTitleFont ? typography.simpleTitleFont : typography.bigGameFont,
        styles.title,
        center && styles.centred,
        strikethrough && typography.strike,
        { color: tint },
      ]}
    >
      <TextWithIcons text={title} size={28} color={tint} />
    </Text>
  );
}

/**
 * In the style array centred comes after title, so its wider side margins replace m while the top
 * margin stays.
 */
const styles = StyleSheet.create({
  title: { marginHorizontal: m, marginTop: m },
  // clear of the ornaments of its frame
  centred: { textAlign: 'center', marginHorizontal: l + m },
});
