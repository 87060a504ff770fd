/*
 * Draws a pill with an optional icon on either side of its title. The colour name is turned into a
 * ground, a ripple and a text colour from the theme; a disabled button keeps only the ripple of
 * these and gets a pale ground with an outline. The title gives way to the icon where there is no
 * room for both, but it stays the label for screen readers.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useLanguage } from '@/state/settings/LanguageContext';
import { AppIcon } from '@/ui/icons/AppIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, xs } from '@/ui/style/space';
import type { ThemeColors } from '@/ui/style/theme';
import { FittedText } from '@/ui/text/FittedText';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface ActionButtonProps {
  title: string;
  color: 'dark' | 'light' | 'green' | 'red';
  onPress?: () => void;
  /**
   * The spinner is drawn in the place of this icon, so `loading` shows one only where a left icon
   * is given.
   */
  leftIcon?: string;
  rightIcon?: string;
  /** A spinner takes the place of the left icon. */
  loading?: boolean;
  disabled?: boolean;
  /**
   * The title goes through `FittedText` instead of wrapping onto a second line.
   */
  shrinkText?: boolean;
}

/**
 * There is no default case: a colour added to the props needs its own case here, or the caller
 * would read `text` and `ripple` from undefined.
 */
function lookOf(color: ActionButtonProps['color'], colors: ThemeColors) {
  switch (color) {
    case 'dark':
      return { ground: colors.D10, ripple: colors.M, text: colors.L30 };
    case 'light':
      return { ground: colors.L15, ripple: colors.L30, text: colors.D20 };
    case 'green':
      return { ground: colors.campaign.text.setup, ripple: colors.faction.rogue.border, text: colors.L30 };
    case 'red':
      return { ground: colors.campaign.text.resolution, ripple: colors.faction.survivor.border, text: colors.L30 };
  }
}

/** The pill-shaped button that answers a question. */
export function ActionButton(props: ActionButtonProps) {
  const { title, color, onPress, leftIcon, rightIcon, loading, disabled, shrinkText } = props;
  const { colors, fontScale, typography, width } = useStyle();
  const { lang } = useLanguage();
  const look = lookOf(color, colors);
  // One colour for the title, the spinner and both icons, so that they change together when the
  // button is disabled.
  const tint = disabled ? colors.D10 : look.text;
  // the German word, or any in large text, leaves no room for the title that it stands beside
  const iconOnly = leftIcon === 'undo' && (lang === 'de' || isCramped(width, fontScale));
  // Worked out for each button but applied only to a disabled one, together with the width in
  // `styles.outline`. Green sets no border style and so gets a solid line, the others a dashed
  // one.
  const outline =
    color === 'green'
      ? { borderColor: colors.faction.rogue.lightBackground }
      : { borderColor: colors.D10, borderStyle: 'dashed' as const };
  const textStyle = [typography.cardName, styles.title, { color: tint }];
  return (
    <RippleTouchable
      rippleColor={look.ripple}
      disabled={disabled}
      onPress={onPress}
      accessibilityLabel={title}
      aria-busy={loading}
      style={[
        styles.button,
        { paddingLeft: leftIcon ? 12 : 20, paddingRight: rightIcon ? 8 : iconOnly ? 12 : 20 },
        disabled ? [styles.outline, outline, { backgroundColor: colors.L20 }] : { backgroundColor: look.ground },
      ]}
    >
      {leftIcon ? (
        <View style={styles.icon}>
          {loading ? (
            <ActivityIndicator size="small" color={tint} aria-hidden />
          ) : (
            <Glyph name={leftIcon} color={tint} />
          )}
        </View>
      ) : null}
      {iconOnly ? null : shrinkText ? (
        <FittedText style={textStyle}>{title}</FittedText>
      ) : (
        <Text numberOfLines={2} style={textStyle}>
          {title}
        </Text>
      )}
      {rightIcon ? <AppIcon name={rightIcon} size={28} color={tint} /> : null}
    </RippleTouchable>
  );
}

/**
 * "shuffle" is the one name drawn from the Material font. The check mark is smaller, 16 instead of
 * 24, but the box around it stays 24 wide, so the title begins at the same place beside either
 * size.
 */
const Glyph = ({ name, color }: { name: string; color: string }) =>
  name === 'shuffle' ? (
    <MaterialIcon name="shuffle-variant" size={24} color={color} />
  ) : (
    <AppIcon name={name} size={name === 'check' ? 16 : 24} color={color} />
  );

const styles = StyleSheet.create({
  button: {
    minHeight: 40,
    maxWidth: '100%',
    borderRadius: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: xs,
  },
  outline: { borderWidth: 1 },
  icon: { width: 24, alignItems: 'center' },
  title: { flexShrink: 1 },
});
