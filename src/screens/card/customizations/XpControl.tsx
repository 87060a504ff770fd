/*
 * Draws the experience boxes of an option and reports presses, holding no count of its own: `xp`
 * comes in and the callbacks ask the owner for another value. Up to three boxes become separate
 * checkboxes, each of which sets a total through `onSet`. A longer row is split into two buttons,
 * the checked part taking one box off and the empty part adding one. Boxes that `xp_locked` covers
 * cannot be unchecked in either form.
 */
import { StyleSheet, View } from 'react-native';
import { xpString } from '@/components/decks/xpStrings';
import type { CustomizationOption } from '@/model/card';
import type { CustomizationChoice } from '@/model/customizations';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';

interface XpControlProps {
  option: CustomizationOption;
  choice?: CustomizationChoice;
  /** Boxes that are checked. */
  xp: number;
  onInc: () => void;
  onDec: () => void;
  onSet: (xp: number) => void;
}

/** With more boxes than these, only the last checked and the first empty one are drawn in full. */
const MOST_FULL_BOXES = 3;

/** One box for each experience that an option takes. */
export function XpControl({ option, choice, xp, onInc, onDec, onSet }: XpControlProps) {
  const boxes = option.xp ?? 0;
  // An option without a cost, or with a cost of 0, has no boxes to draw.
  if (!boxes) return null;
  // With 5 boxes of which 3 are checked, the first button holds two small boxes and a full one,
  // all checked, and the second a full and a small one, both empty. At 0 or 5 checked, the button
  // that would have no boxes is left out.
  if (boxes > MOST_FULL_BOXES) {
    const locked = choice?.xp_locked ?? 0;
    return (
      <View style={styles.row}>
        {xp > 0 ? (
          <Pressable
            accessibilityLabel="−"
            accessibilityRole="button"
            disabled={xp <= locked}
            onPress={onDec}
            hitSlop={4}
            style={styles.row}
          >
            {range(xp - 1).map((box) => (
              <XpBox key={box} small checked />
            ))}
            <XpBox checked disabled={xp <= locked} />
          </Pressable>
        ) : null}
        {xp < boxes ? (
          <Pressable accessibilityLabel="+" accessibilityRole="button" onPress={onInc} hitSlop={4} style={styles.row}>
            <XpBox />
            {range(boxes - xp - 1).map((box) => (
              <XpBox key={box} small />
            ))}
          </Pressable>
        ) : null}
      </View>
    );
  }
  // Boxes count from 0 here and from 1 in the checkbox. With 2 locked, boxes 0 and 1 are disabled,
  // so the lowest total that a press can give is 2, from unchecking the third.
  return (
    <View style={styles.row}>
      {range(boxes).map((box) => (
        <XpCheckbox
          key={box}
          xp={box + 1}
          checked={xp > box}
          disabled={box < (choice?.xp_locked ?? 0)}
          onCheck={onSet}
        />
      ))}
    </View>
  );
}

/**
 * The numbers from 0 to `count` - 1, and an empty list for a count of zero or less.
 */
const range = (count: number) => Array.from({ length: Math.max(count, 0) }, (_, i) => i);

interface XpCheckboxProps {
  /** The box's number, from 1. */
  xp: number;
  checked: boolean;
  disabled?: boolean;
  /** Gets the number of boxes that are checked from now on. */
  onCheck: (xp: number) => void;
}

/** Boxes are checked from the first one on, so a press also changes those before or after it. */
function XpCheckbox({ xp, checked, disabled, onCheck }: XpCheckboxProps) {
  // A press on a checked box takes that box off too: with 3 checked, pressing the second leaves 1.
  // A press on an empty box fills up to it: with none checked, pressing the third gives 3.
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={xpString(xp)}
      aria-checked={checked}
      disabled={disabled}
      hitSlop={4}
      onPress={() => onCheck(checked ? xp - 1 : xp)}
    >
      <XpBox checked={checked} disabled={disabled} margin={xs} />
    </Pressable>
  );
}

interface XpBoxProps {
  small?: boolean;
  checked?: boolean;
  margin?: number;
  disabled?: boolean;
}

function XpBox({ small, checked, margin = 1, disabled }: XpBoxProps) {
  const { colors } = useStyle();
  return (
    <View
      style={[
        styles.box,
        small && styles.small,
        { marginLeft: margin, borderColor: disabled ? colors.L10 : colors.M },
        disabled && { backgroundColor: colors.L10 },
      ]}
    >
      {checked ? (
        <View style={styles.check}>
          <AppIcon name="check" size={20} color={disabled ? colors.M : colors.D20} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { width: 24, height: 24, borderRadius: 6, borderWidth: 2, overflow: 'hidden' },
  small: { width: 12 },
  check: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
