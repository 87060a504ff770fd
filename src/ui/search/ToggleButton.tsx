/*
 * Draws a round button from a state that its parent holds: a press only calls `onPress`, and
 * `value` decides colours, glyph and what screen readers hear.
 */
import { StyleSheet } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';

interface ToggleButtonProps {
  onPress: () => void;
  /**
   * True while the thing is open; the button is then darker and shows the dismiss glyph.
   */
  value: boolean;
  accessibilityLabel: string;
  /** Of the glyph. */
  size?: number;
  /**
   * Counts only while closed; anything but `dots` gives the `expand_more` glyph.
   */
  icon?: 'dots' | 'expand';
  /** Diameter of the button. */
  inputSize?: number;
}

/** A small round button that opens something and closes it again. */
export function ToggleButton({ onPress, value, accessibilityLabel, size = 24, icon, inputSize }: ToggleButtonProps) {
  const { colors } = useStyle();
  // Without `inputSize` the default glyph of 24 gives a button of 36. Half the side as radius
  // makes it a circle.
  const side = inputSize ?? size * 1.5;
  const dots = icon === 'dots';
  return (
    <RippleTouchable
      rippleColor={colors.M}
      onPress={onPress}
      accessibilityLabel={accessibilityLabel}
      aria-expanded={value}
      hitSlop={7}
      style={[
        styles.button,
        { width: side, height: side, borderRadius: side / 2, backgroundColor: value ? colors.D10 : colors.L10 },
      ]}
    >
      {value ? (
        <AppIcon name="dismiss" size={size - 2} color={colors.L30} />
      ) : (
        <AppIcon name={dots ? 'dots' : 'expand_more'} size={dots && !isIOS ? size - 2 : size} color={colors.D20} />
      )}
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
