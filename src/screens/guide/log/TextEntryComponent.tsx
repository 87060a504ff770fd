/*
 * Draws one line of the log: text with symbols in it, perhaps an icon before it and a button after
 * it. The text gets a capital, is split into words and symbols, and any symbol that the icon font
 * lacks turns back into bracketed text. The pieces that remain decide the size of the symbols, and
 * `icon` decides between a plain line and a row with a background.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { symbolName } from '@/model/symbolNames';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { iconPieces } from '@/ui/text/iconPieces';
import { lineLabel } from '@/ui/text/spokenText';

interface TextEntryProps {
  text: string;
  crossedOut?: boolean;
  /**
   * Only "circle" has an effect: bold and underlined text.
   */
  decoration?: string;
  /** Makes it a row of a list of supplies, whose ends `first` and `last` mark. */
  icon?: string;
  /**
   * Without `icon`, this and `last` change nothing.
   */
  first?: boolean;
  last?: boolean;
  /** At the right end. */
  button?: ReactNode;
}

const LARGE_GLYPH = 36;

/** One line of the campaign log. */
export function TextEntryComponent({ text, crossedOut, decoration, icon, first, last, button }: TextEntryProps) {
  const { borderStyle, colors, fontScale, typography } = useStyle();
  // Players write lines too, and their brackets need not be symbols.
  const pieces = iconPieces(text.charAt(0).toUpperCase() + text.slice(1)).map((piece) =>
    'icon' in piece && !KelmoraSlimIcon.glyphs.has(piece.icon) ? { text: `[${piece.icon}]` } : piece,
  );
  // Applies to symbols only. One that is the sole piece is drawn at 36; among words it follows the
  // user's font scale, so a scale of 1.5 gives 24.
  const size = pieces.length === 1 ? LARGE_GLYPH : 16 * fontScale;
  // A line of mere words is a single piece as well, so the kind must be checked too before the
  // line height is raised to fit the large symbol.
  const alone = pieces.length === 1 && pieces.every((piece) => 'icon' in piece);
  // A row that is both first and last gets all four corners rounded and no divider.
  return (
    <View
      style={[
        styles.row,
        icon
          ? [
              styles.supply,
              { backgroundColor: colors.L20 },
              first && styles.first,
              last ? styles.last : [styles.divided, borderStyle],
            ]
          : styles.line,
      ]}
    >
      {icon ? <AppIcon name={icon} size={LARGE_GLYPH} color={colors.D20} /> : null}
      <Text
        accessibilityLabel={lineLabel(text)}
        style={[
          icon ? typography.menuText : typography.large,
          styles.text,
          alone && styles.glyphLine,
          decoration === 'circle' && [typography.bold, typography.underline],
          crossedOut && typography.strike,
        ]}
      >
        {pieces.map((piece, i) =>
          'icon' in piece ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces keep no state
            <KelmoraSlimIcon key={i} name={piece.icon} size={size} accessibilityLabel={symbolName(piece.icon)} />
          ) : (
            piece.text
          ),
        )}
      </Text>
      {button}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: s },
  line: { marginBottom: s },
  supply: { paddingVertical: xs, paddingHorizontal: s },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth },
  first: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  last: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  text: { flex: 1 },
  glyphLine: { lineHeight: LARGE_GLYPH + xs },
});
