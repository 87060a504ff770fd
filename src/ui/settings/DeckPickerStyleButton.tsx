/*
 * Draws a row with an optional icon, a title over its value, and an edit glyph or spinner at the
 * right. `editable` decides whether it is a button at all; the theme picks one set of colours that
 * the row hands down to its icons and to `Value`. Rows stacked under each other form one card
 * through `first` and `last`.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

export interface DeckPickerStyleButtonProps {
  /** A glyph, or something drawn. */
  icon?: ReactNode;
  title: string;
  /** A text, or something drawn. */
  valueLabel?: ReactNode;
  /** Follows the value in small letters. */
  valueLabelDescription?: string;
  /** Only blanks between the two. */
  noLabelDivider?: boolean;
  /** The first and the last of rows that stand under each other, which look like one card. */
  first?: boolean;
  /**
   * Rounds the bottom corners and leaves out the dividing line.
   */
  last?: boolean;
  /** Can be pressed. */
  editable?: boolean;
  /**
   * Shown only when the row is editable.
   */
  editIcon?: string;
  /**
   * Adds a spinner beside the edit glyph; it doesn't stop presses.
   */
  loading?: boolean;
  /**
   * Not called unless `editable` is set, since the row is otherwise disabled.
   */
  onPress?: () => void;
  theme?: 'light' | 'dark';
}

/** A row that shows a value under its name, and what changes it when it is pressed. */
export function DeckPickerStyleButton(props: DeckPickerStyleButtonProps) {
  const { icon, title, first, last, editable, editIcon = 'edit', loading, onPress, theme = 'light' } = props;
  const { borderStyle, colors, typography } = useStyle();
  const dark = theme === 'dark';
  // Both sets have the same keys, so the code below needn't ask for the theme again.
  const look = dark
    ? { ground: colors.D10, ripple: colors.M, icon: colors.L10, title: colors.L20, text: colors.L30 }
    : { ground: colors.L20, ripple: colors.L10, icon: colors.M, title: colors.lightText, text: colors.darkText };
  return (
    <RippleTouchable
      rippleColor={look.ripple}
      disabled={!editable}
      onPress={onPress}
      accessibilityRole={editable ? 'button' : 'none'}
      style={[{ backgroundColor: look.ground }, first && styles.first, last && styles.last]}
    >
      <View style={[styles.row, borderStyle, !last && styles.line]}>
        {icon ? (
          <View style={styles.box}>{typeof icon === 'string' ? <Glyph name={icon} color={look.icon} /> : icon}</View>
        ) : null}
        <View style={styles.texts}>
          <Text style={[typography.smallButtonLabel, { color: look.title }]}>{title}</Text>
          <Value {...props} color={look.text} />
        </View>
        {editable || loading ? (
          <View style={styles.box}>
            {loading ? <ActivityIndicator size="small" color={look.icon} aria-hidden /> : null}
            {editable ? <AppIcon name={editIcon} size={32} color={look.icon} /> : null}
          </View>
        ) : null}
      </View>
    </RippleTouchable>
  );
}

/**
 * This one name is drawn by `KelmoraIcon`, and smaller, at 26; other names go to `AppIcon`.
 */
const Glyph = ({ name, color }: { name: string; color: string }) =>
  name === 'per_investigator' ? (
    <KelmoraIcon name={name} size={26} color={color} />
  ) : (
    <AppIcon name={name} size={32} color={color} />
  );

function Value(props: DeckPickerStyleButtonProps & { color: string }) {
  const { valueLabel, valueLabelDescription, noLabelDivider, color } = props;
  const { fontScale, typography } = useStyle();
  // Something drawn is returned as it is, without the row's text colour and without the
  // description. An undefined value goes on, so a description can still appear alone.
  if (valueLabel !== undefined && typeof valueLabel !== 'string') return valueLabel;
  // The value "A" with the description "B" reads "A · B", or "A  B" with `noLabelDivider`.
  return (
    <Text style={[typography.large, { color }]}>
      {valueLabel}
      {valueLabelDescription ? (
        <Text style={[typography.small, { color, lineHeight: 16 * fontScale }]}>
          {`${noLabelDivider ? '  ' : ' · '}${valueLabelDescription}`}
        </Text>
      ) : null}
    </Text>
  );
}

/**
 * The row's side margin keeps the dividing line short of the card's edges, while the ground colour
 * reaches them. `box` has only a minimum width, so a spinner and an edit glyph fit side by side.
 */
const styles = StyleSheet.create({
  first: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  last: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: s, paddingVertical: s },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  box: { minWidth: 32, height: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, marginHorizontal: s },
});
