/*
 * Draws an icon and a title in a pill, filled or outlined. The height of the pill comes from
 * shared metrics, by font scale and language, and not from its content. The outer box adds the
 * space around it, the frame the ground and the shadow, and the touchable the ripple and the
 * press.
 */
import { StyleSheet, View } from 'react-native';
import { haptic } from '@/platform/haptics';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraButtonIcon } from '@/ui/icons/KelmoraButtonIcon';
import { kelmoraButtonHeight, kelmoraButtonPillHeight } from '@/ui/metrics';
import { forcedFrame } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface KelmoraButtonProps {
  icon: string;
  title: string;
  onPress: () => void;
  /** Takes all the free width of its row. */
  grow?: boolean;
  /**
   * The outline has the screen's background as its ground, a border and a smaller shadow.
   */
  variant?: 'fill' | 'outline';
  noShadow?: boolean;
}

/** A pill-shaped button whose height lists know in advance. */
export function KelmoraButton({ icon, title, onPress, grow, variant = 'fill', noShadow }: KelmoraButtonProps) {
  const { lang } = useLanguage();
  const { colors, fontScale, shadow, typography, width } = useStyle();
  // The pill follows the real font scale even where the icon and the paddings don't. On a width of
  // 400, a scale of 1.5 gives 320 * 1.5 = 480, which is more, so the icon stays at 24; a scale of
  // 1.2 gives 384, and the icon grows to 28.8.
  const height = kelmoraButtonPillHeight(fontScale, lang);
  // where large text fills the line, nothing else grows with it
  const scale = width < 320 * fontScale ? 1 : fontScale;
  const padding = kelmoraButtonPillHeight(scale, lang) / 4;
  const fill = variant === 'fill';
  // Shared by the frame and the touchable, so that the ripple and the border have the same outline
  // as the ground.
  const shape = { height, borderRadius: height / 2 };
  return (
    <View style={[styles.box, grow ? styles.row : styles.left]}>
      <View
        style={[
          shape,
          styles.frame,
          { backgroundColor: fill ? colors.M : colors.background },
          grow && styles.grow,
          !noShadow && (fill ? shadow.medium : shadow.small),
        ]}
      >
        <RippleTouchable
          rippleColor={colors.L10}
          onPress={() => {
            haptic('light');
            onPress();
          }}
          style={[
            shape,
            styles.pill,
            { paddingLeft: padding, paddingRight: padding * 2 },
            !fill && { borderWidth: 1, borderColor: colors.M },
          ]}
        >
          <View style={[styles.icon, { width: 24 * scale, height: 24 * scale }]}>
            <KelmoraButtonIcon icon={icon} color={fill ? 'light' : 'dark'} scale={scale} />
          </View>
          <FittedText style={[typography.button, styles.title, { color: fill ? colors.L30 : colors.D20 }]}>
            {title}
          </FittedText>
        </RippleTouchable>
      </View>
    </View>
  );
}

// Lets a list ask for the height without drawing a button. Whatever adds to the height here, such
// as the 10 above and below in `box`, has to agree with that function.
KelmoraButton.computeHeight = kelmoraButtonHeight;

const styles = StyleSheet.create({
  box: { paddingVertical: 10, paddingRight: 12 },
  left: { paddingLeft: 12 },
  row: { flexDirection: 'row' },
  grow: { flex: 1 },
  frame: { ...forcedFrame, outlineOffset: -2 },
  pill: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: xs, alignItems: 'center', justifyContent: 'center' },
  title: { flexShrink: 1, flexGrow: 1 },
});
