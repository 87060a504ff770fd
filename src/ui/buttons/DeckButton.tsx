/*
 * Draws a button from a colour name and an icon name, which `deckButtonLook` turns into theme
 * colours and a glyph. The outer view carries the ground, the shadow and the margins; the
 * touchable in it carries the ripple and the row of glyph, titles and right node. The same props
 * are handed on whole to the glyph and the titles, which each pick out what they need. Loading and
 * disabled both block presses, but they look different.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, type ColorValue, StyleSheet, Text, View } from 'react-native';
import { haptic } from '@/platform/haptics';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { forcedFrame } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';
import { type DeckButtonColor, type DeckButtonIcon, deckButtonColors, deckButtonGlyph } from './deckButtonLook';

interface DeckButtonProps {
  title?: string;
  /** A title that is too long takes more lines, where it would else grow smaller and lose its end. */
  wrapTitle?: boolean;
  /** A second line under the title. */
  detail?: string;
  /**
   * Also decides the layout: with it the row starts at the left, without it the content is centred
   * and the titles get padding on their left. `encounterIcon` alone doesn't change this.
   */
  icon?: DeckButtonIcon;
  /** Draws the symbol of this encounter set or cycle in place of `icon`. */
  encounterIcon?: string;
  bigEncounterIcon?: boolean;
  color?: DeckButtonColor;
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Blocks presses like `disabled`, but doesn't fade the button or change the colour of its title.
   */
  loading?: boolean;
  thin?: boolean;
  /** Doesn't grow into the free space of its container. */
  shrink?: boolean;
  leftMargin?: number;
  rightMargin?: number;
  topMargin?: number;
  bottomMargin?: number;
  noShadow?: boolean;
  rightNode?: ReactNode;
  /** Takes the place of title and detail. */
  textComponent?: ReactNode;
}

/**
 * The glyph font "encounter" has no entry, because its component takes the name under another
 * prop; `Glyph` handles it before it looks here.
 */
const GLYPH_FONTS = { app: AppIcon, material: MaterialIcon, game: KelmoraIcon };

/** The large, coloured action button of decks, campaigns, dialogs and settings. */
export function DeckButton(props: DeckButtonProps) {
  const { color = 'default', disabled = false, loading = false, shrink, onPress, icon, textComponent } = props;
  const { colors, fontScale, shadow } = useStyle();
  const look = deckButtonColors(color, colors);
  // Text smaller than normal doesn't make the button lower: a font scale of 0.8 counts as 1.
  const scale = Math.max(1, fontScale);
  // A title alone at a font scale of 1.5 gives 22 * 1.5 = 33, with a detail 32 * 1.5 = 48, plus
  // the fixed paddings. The outer view and the touchable both get this height, so that the area to
  // press covers the whole ground.
  const minHeight = (props.detail ? 32 : 22) * scale + 2 * s + 2 * xs;
  const radius = { borderRadius: color === 'light_gray' || color === 'dark_gray' ? 8 : 4 };
  return (
    <View
      style={[
        radius,
        styles.button,
        { minHeight, backgroundColor: look.background },
        !shrink && styles.grow,
        color === 'dark_gray' && !props.noShadow && shadow.large,
        // a detail may tell why it is disabled, and stays readable
        disabled && !props.detail && styles.disabled,
        margins(props),
      ]}
    >
      <RippleTouchable
        rippleColor={look.ripple}
        disabled={disabled || loading}
        accessibilityState={{ disabled: disabled || loading, busy: loading }}
        onPress={
          onPress &&
          (() => {
            // This handler exists only if `onPress` was given, so a button without an action gives
            // no haptic feedback either.
            haptic('light');
            onPress();
          })
        }
        style={[
          radius,
          styles.row,
          { minHeight, justifyContent: icon ? 'flex-start' : 'center' },
          !textComponent && styles.sides,
          color === 'light_gray_outline' && { borderWidth: 1, borderColor: colors.L10 },
          !shrink && styles.grow,
        ]}
      >
        <Glyph {...props} tint={look.icon} />
        {textComponent ?? <Titles {...props} color={color} />}
        {props.rightNode}
      </RippleTouchable>
    </View>
  );
}

/**
 * The box around the symbol has a fixed width, so titles of buttons under each other line up
 * whichever symbol they have.
 */
function Glyph({
  icon,
  encounterIcon,
  bigEncounterIcon,
  loading,
  thin = false,
  textComponent,
  tint,
}: DeckButtonProps & { tint: ColorValue }) {
  const { fontScale } = useStyle();
  // Without this, a button that has no symbol would still keep the width and the margins of an
  // empty box.
  if (!icon && !encounterIcon && !loading) return null;
  // Looked up even when something else is drawn: with `encounterIcon`, the `top` of this glyph
  // still moves the box, and only the spinner ignores it.
  const glyph = icon ? deckButtonGlyph(icon, thin) : undefined;
  // The order is the precedence: the spinner hides any symbol, and an encounter symbol goes before
  // `icon`.
  const draw = () => {
    if (loading) return <ActivityIndicator size="small" color={tint} aria-hidden />;
    if (encounterIcon) {
      return <EncounterIcon encounter_code={encounterIcon} size={bigEncounterIcon ? 32 : 26} color={tint} />;
    }
    if (!glyph) return null;
    if (glyph.font === 'encounter') return <EncounterIcon encounter_code={glyph.name} size={glyph.size} color={tint} />;
    const Icon = GLYPH_FONTS[glyph.font];
    return <Icon name={glyph.name} size={glyph.size} color={tint} />;
  };
  return (
    <View
      style={[
        styles.glyph,
        {
          width: thin ? 28 : 32,
          height: 32 * fontScale,
          marginLeft: (textComponent ? 0 : xs) + (thin ? xs : 0),
          marginRight: bigEncounterIcon ? 0 : s,
          marginTop: loading ? 0 : glyph?.top,
        },
      ]}
    >
      {draw()}
    </View>
  );
}

/**
 * The title is set in another style when a detail stands under it. Only the title has a colour of
 * its own for the disabled state; the detail keeps its colour, so that a reason given there can be
 * read.
 */
function Titles({ title, wrapTitle, detail, icon, shrink, disabled, color = 'default' }: DeckButtonProps) {
  const { colors, fontScale, typography } = useStyle();
  const look = deckButtonColors(color, colors);
  const Title = wrapTitle ? Text : FittedText;
  return (
    <View style={[styles.titles, !icon && { paddingLeft: s }, !shrink && styles.growText]}>
      <Title
        style={[
          detail ? typography.large : typography.cardName,
          { minHeight: 22 * Math.max(1, fontScale), color: disabled ? look.disabledTitle : look.title },
        ]}
      >
        {title}
      </Title>
      {detail ? (
        <Text style={[typography.smallButtonLabel, styles.detail, { color: look.detail }]}>{detail}</Text>
      ) : null}
    </View>
  );
}

/**
 * With `||`, a margin of 0 counts as not given, just like a missing one.
 */
const margins = ({ leftMargin, rightMargin, topMargin, bottomMargin }: DeckButtonProps) => ({
  marginLeft: leftMargin || undefined,
  marginRight: rightMargin || undefined,
  marginTop: topMargin || undefined,
  marginBottom: bottomMargin || undefined,
});

const styles = StyleSheet.create({
  button: { flexShrink: 1, ...forcedFrame, outlineOffset: -2 },
  disabled: { opacity: 0.7 },
  grow: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: s },
  sides: { paddingHorizontal: xs },
  glyph: { alignItems: 'center', justifyContent: 'center' },
  titles: { flexShrink: 1, paddingRight: s, paddingTop: xs },
  growText: { flexGrow: 1 },
  detail: { marginTop: 1 },
});
