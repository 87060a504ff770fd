/*
 * Draws one pack as a pressable name with icon and, where it makes sense, a switch beside it. The
 * row keeps no state: both presses hand the row record back to the list, which changes the mark
 * and sends a new record. As the list makes new records often, sameRow decides by their contents
 * whether the row is drawn again.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { Pressable } from '@/ui/touch/Pressable';
import type { PackRowData } from './packRows';

interface PackRowProps {
  row: PackRowData;
  compact?: boolean;
  /** Shows the pack's cards. */
  onPress: (row: PackRowData) => void;
  /** Without it the switch only shows that the pack is marked. */
  onToggle?: (row: PackRowData) => void;
}

/** Room for two lines of text. A longer name takes more: packs of one cycle often differ in the last word only. */
const packRowHeight = (fontScale: number, compact?: boolean) =>
  Math.max(44, compact ? 20 * fontScale * fontScale + 20 : 40 * fontScale + 10);

/**
 * The switch is left out when it could neither be used nor show a mark. Its new value is ignored,
 * since the receiver of onToggle works it out from row.checked.
 */
export const PackRow = memo(function PackRow({ row, compact, onPress, onToggle }: PackRowProps) {
  const { borderStyle, colors, fontScale, typography } = useStyle();
  const { checked, description, locked, name, pack } = row;
  // Scaled by hand, so the name's Text has to turn font scaling off or the scale would count
  // twice. A fontScale of 1.5 gives size 24 on lines of 30.
  const line = { fontSize: 16 * fontScale, lineHeight: 20 * fontScale };
  // The height is a minimum, so long names can grow. At fontScale 1 a full row gets 50, while a
  // compact one reckons 40 and is raised to 44.
  return (
    <View
      style={[styles.row, !compact && styles.divider, borderStyle, { minHeight: packRowHeight(fontScale, compact) }]}
    >
      <Pressable
        accessibilityRole="button"
        onPress={() => onPress(row)}
        style={({ pressed }) => [styles.pack, pressed && styles.pressed]}
      >
        <View style={styles.icon}>
          <EncounterIcon encounter_code={pack.code} size={24} color={colors.darkText} />
        </View>
        <View style={[styles.texts, !compact && styles.spaced]}>
          <Text
            // its size follows the system's text scale already
            allowFontScaling={false}
            style={[typography.text, line]}
          >
            {name}
          </Text>
          {description ? (
            <Text numberOfLines={2} ellipsizeMode="tail" style={[typography.small, typography.italic]}>
              {description}
            </Text>
          ) : null}
        </View>
      </Pressable>
      {onToggle || checked ? (
        <KelmoraSwitch
          accessibilityLabel={name}
          value={checked}
          disabled={locked || !onToggle}
          onValueChange={() => onToggle?.(row)}
        />
      ) : null}
    </View>
  );
}, sameRow);

/** The records of the rows are made anew after each change of a mark. */
function sameRow(before: PackRowProps, after: PackRowProps): boolean {
  // Whatever is not compared, such as description or onPress, stays as it was when the row was
  // last drawn. The onPress must therefore work the same across renders, and a new field that the
  // row shows needs a line here.
  const [a, b] = [before.row, after.row];
  return (
    a.key === b.key &&
    a.name === b.name &&
    a.checked === b.checked &&
    a.locked === b.locked &&
    a.cycle.length === b.cycle.length &&
    before.compact === after.compact &&
    before.onToggle === after.onToggle
  );
}

/**
 * The pack stretches over the row's full height, so that a press above or below the text counts
 * too.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: s },
  divider: { borderBottomWidth: StyleSheet.hairlineWidth },
  pack: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.5 },
  icon: { width: 36, alignItems: 'center' },
  texts: { flex: 1, paddingHorizontal: s },
  spaced: { paddingVertical: xs },
});
