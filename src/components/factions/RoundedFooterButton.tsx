/*
 * Draws a bar with a title and, if wanted, an icon or a spinner before it. As a caption it is a
 * plain view, otherwise a touchable one; frame and content are the same in both, so they look
 * alike. The height follows the font scale, and the function for it is also attached to the
 * component, so that a layout can reckon with it before anything is drawn.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { KelmoraButtonIcon } from '@/ui/icons/KelmoraButtonIcon';
import { roundedFooterButtonHeight } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { FittedText } from '@/ui/text/FittedText';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface RoundedFooterButtonProps {
  title?: string;
  /** A button icon, or "spinner". */
  icon?: string;
  /** Without it the button is disabled. */
  onPress?: () => void;
  color?: 'dark' | 'light';
  /** Only tells something, in a block that is pressed as a whole. */
  caption?: boolean;
}

/** The button that closes a rounded block at its bottom. */
export function RoundedFooterButton({ title, icon, onPress, color = 'dark', caption }: RoundedFooterButtonProps) {
  const { colors, fontScale, typography } = useStyle();
  const dark = color === 'dark';
  // The three are chosen as a set: "dark" puts D20 text on L10 with an L20 ripple, "light" puts M
  // on L20 with L30.
  const [ground, ripple, text] = dark ? [colors.L10, colors.L20, colors.D20] : [colors.L20, colors.L30, colors.M];
  const height = roundedFooterButtonHeight(fontScale);
  // The border has the colour of the ground, so it doesn't stand out as a line.
  const frame = [styles.button, { height, backgroundColor: ground, borderColor: ground }];
  // The title's left margin is a quarter of the height, with or without an icon: 10 at a height of
  // 40.
  const content = (
    <View style={[styles.content, { height }]}>
      {icon === 'spinner' ? <ActivityIndicator size="small" color={text} aria-hidden /> : null}
      {icon && icon !== 'spinner' ? <KelmoraButtonIcon icon={icon} color={dark ? 'dark' : 'faded'} /> : null}
      <FittedText style={[typography.button, styles.title, { color: text, marginLeft: height / 4 }]}>
        {title}
      </FittedText>
    </View>
  );
  // A caption goes before `onPress`: a handler given with it is not used, and the press is left to
  // the block around it.
  if (caption) return <View style={frame}>{content}</View>;
  return (
    <RippleTouchable rippleColor={ripple} disabled={!onPress} onPress={onPress} style={frame}>
      {content}
    </RippleTouchable>
  );
}

RoundedFooterButton.computeHeight = roundedFooterButtonHeight;

const styles = StyleSheet.create({
  button: { borderWidth: 1, borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  content: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 14, paddingTop: 2 },
  title: { flexShrink: 1 },
});
