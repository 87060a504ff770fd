/*
 * Draws a row with an arrow at its right end, filled with either one line of text or the caller's
 * own content. The content takes the free width, which pushes the arrow to the edge.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface NavButtonProps {
  /** One line. */
  text?: string;
  /** Takes the place of the text. */
  children?: ReactNode;
  onPress: () => void;
  /**
   * Takes the arrow away as well, so the content gets its room.
   */
  disabled?: boolean;
  /** Of the arrow. */
  color?: ColorValue;
  indent?: boolean;
  noBorder?: boolean;
}

/** A row that leads to another screen. */
export function NavButton({ text, children, onPress, disabled, color, indent, noBorder }: NavButtonProps) {
  // The font scale sets the least height of a text row: 22 + 18 = 40 at a scale of 1, and 58 at 2.
  // Children get no such height and have to bring their own.
  const { borderStyle, colors, fontScale, typography } = useStyle();
  return (
    <RippleTouchable
      rippleColor={colors.L20}
      onPress={onPress}
      disabled={disabled}
      style={[styles.row, !noBorder && styles.border, borderStyle, { paddingLeft: indent ? m : s }]}
    >
      {text === undefined ? (
        <View style={styles.content}>{children}</View>
      ) : (
        <View style={[styles.content, styles.label, { minHeight: 22 + 18 * fontScale }]}>
          <Text numberOfLines={1} ellipsizeMode="tail" style={typography.text}>
            {text}
          </Text>
        </View>
      )}
      {disabled ? null : <MaterialIcon name="keyboard-arrow-right" size={30} color={color ?? colors.M} />}
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: xs, gap: xs },
  border: { borderBottomWidth: StyleSheet.hairlineWidth },
  content: { flex: 1 },
  label: { justifyContent: 'center' },
});
