/*
 * Turns a card's slot text into slot names and draws a badge for one of them. slotNames splits at
 * full stops and drops empty pieces, so 'Hand. Arcane.' gives 'Hand' and 'Arcane'. SlotIcon looks
 * its name up in GLYPHS and falls back to the name as text.
 */
import { StyleSheet, View } from 'react-native';
import { CardSymbolIcon } from '@/ui/icons/CardSymbolIcon';
import { ownColors } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';

interface SlotIconProps {
  /** English name. */
  slot: string;
  size?: 'small';
}

/** Glyph, size and distance from the left edge by slot. */
const GLYPHS = new Map<string, [name: string, size: number, left: number]>([
  ['hand x2', ['hand_x2', 20, 0]],
  ['arcane x2', ['arcane_x2', 28, 0]],
  ['accessory', ['accessory', 28, xs]],
  ['ally', ['ally', 24, xs]],
  ['arcane', ['arcane', 26, 1]],
  ['body', ['body', 26, 0]],
  ['hand', ['hand', 22, 0]],
  ['tarot', ['tarot', 26, 0]],
]);

/** The names of the slots that a card takes, from its English slot text. */
export const slotNames = (realSlot: string | undefined): string[] =>
  (realSlot ?? '')
    .split('.')
    .map((slot) => slot.trim())
    .filter(Boolean);

/** A round badge with the symbol of one slot. */
export function SlotIcon({ slot, size }: SlotIconProps) {
  const { colors, typography } = useStyle();
  // A small badge is 28.5 wide instead of 38, and its glyph shrinks alike; the glyph's left margin
  // does not.
  const scale = size === 'small' ? 0.75 : 1;
  const side = 38 * scale;
  // The keys are in lower case, while slot names keep the capitals of the card's text.
  const glyph = GLYPHS.get(slot.toLowerCase());
  return (
    <View style={[styles.badge, { width: side, height: side, backgroundColor: colors.L10 }, ownColors]}>
      {glyph ? (
        [colors.D30, colors.L30].map((color, layer) => (
          <View key={color} style={styles.layer}>
            <CardSymbolIcon
              name={layer ? `${glyph[0]}_inverted` : glyph[0]}
              size={glyph[1] * scale}
              color={color}
              style={{ marginLeft: glyph[2] }}
            />
          </View>
        ))
      ) : (
        <View style={styles.layer}>
          <FittedText style={[typography.tiny, { color: colors.D30 }]}>{slot}</FittedText>
        </View>
      )}
    </View>
  );
}

/**
 * The radius is half of the full badge; on the small one it exceeds half, which still gives a
 * circle.
 */
const styles = StyleSheet.create({
  badge: { borderRadius: 19, marginLeft: xs },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
