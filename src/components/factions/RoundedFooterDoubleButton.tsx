/*
 * Draws one bar with two touchable halves and a thin divider between them. The bar gives the
 * ground colour and the lower corners, while each half brings its own ripple, icon and title. Bar
 * and halves work out their height with the same function from the same font scale, so they must
 * change together or the content no longer fits the bar.
 */
import { StyleSheet, View } from 'react-native';
import { KelmoraButtonIcon } from '@/ui/icons/KelmoraButtonIcon';
import { roundedFooterButtonHeight } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, s } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface RoundedFooterDoubleButtonProps {
  /**
   * Without it this half is disabled but still shows its title; the other half isn't affected.
   */
  onPressA?: () => void;
  /** A button icon. */
  iconA: string;
  titleA: string;
  onPressB?: () => void;
  iconB: string;
  titleB: string;
}

/** Two buttons side by side that close a rounded block at its bottom. */
export function RoundedFooterDoubleButton(props: RoundedFooterDoubleButtonProps) {
  const { backgroundStyle, colors, fontScale } = useStyle();
  const height = roundedFooterButtonHeight(fontScale);
  // The divider is 16 shorter than the bar and centred in it, which leaves 8 free above and below:
  // 32 high in a bar of 48.
  return (
    <View style={[styles.strip, { height, backgroundColor: colors.L10 }]}>
      <Half title={props.titleA} icon={props.iconA} onPress={props.onPressA} left />
      <View style={[styles.divider, backgroundStyle, { height: height - 16 }]} />
      <Half title={props.titleB} icon={props.iconB} onPress={props.onPressB} />
    </View>
  );
}

/**
 * Both halves get an equal share of what the divider leaves: 150 each in a bar 301 wide. `left`
 * only chooses which lower corner is round.
 */
function Half({ title, icon, onPress, left }: { title: string; icon: string; onPress?: () => void; left?: boolean }) {
  // This width comes from the style context and is not that of the half; it only helps to decide
  // whether there is room for the icon.
  const { colors, fontScale, typography, width } = useStyle();
  const height = roundedFooterButtonHeight(fontScale);
  return (
    <RippleTouchable
      rippleColor={colors.L20}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.half, left ? styles.leftCorner : styles.rightCorner]}
    >
      <View style={[styles.content, { height }]}>
        {/* The icon grows with the text and would take the room that the title needs to do so. */}
        {isCramped(width, fontScale) ? null : <KelmoraButtonIcon icon={icon} color="dark" />}
        <FittedText style={[typography.button, styles.title, { color: colors.D20 }]}>{title}</FittedText>
      </View>
    </RippleTouchable>
  );
}

/**
 * The gap lies between icon and title, so a title without an icon starts right at the left padding
 * of 14. The title may shrink, which keeps a long one inside its half.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  divider: { width: 1 },
  half: { flex: 1 },
  leftCorner: { borderBottomLeftRadius: 9 },
  rightCorner: { borderBottomRightRadius: 9 },
  content: { flexDirection: 'row', alignItems: 'center', gap: s, paddingLeft: 14, paddingRight: s },
  title: { flexShrink: 1 },
});
