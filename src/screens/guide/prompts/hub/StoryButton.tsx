import { StyleSheet, Text, View } from 'react-native';
import { BorderWrapper } from '@/components/guide/BorderWrapper';
import type { ColorKey } from '@/content/guides/effectTypes';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m, s } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface StoryButtonProps {
  title?: string;
  description?: string;
  type: ColorKey;
  onPress: () => void;
}

/** A turn of the story, framed like a passage of the printed guide. */
export function StoryButton({ title, description, type, onPress }: StoryButtonProps) {
  const { backgroundStyle, colors, typography, width } = useStyle();
  const { background, text } = colors.campaign;
  return (
    <RippleTouchable rippleColor={background[type]} onPress={onPress} style={[styles.button, backgroundStyle]}>
      {/* The tint is translucent, and meant for the page's own ground. */}
      <View style={[StyleSheet.absoluteFill, styles.button, { backgroundColor: background[type] }]} />
      <BorderWrapper border color={type} width={width - 4 * s}>
        <View style={styles.titles}>
          <Text style={[typography.bigGameFont, typography.center, { color: text[type] }]}>{title}</Text>
          {description ? <Text style={[typography.gameFont, typography.center]}>{description}</Text> : null}
        </View>
      </BorderWrapper>
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: 8 },
  // The frame leaves room below its content only.
  titles: { paddingTop: m, marginBottom: -m, paddingHorizontal: l + s },
});
