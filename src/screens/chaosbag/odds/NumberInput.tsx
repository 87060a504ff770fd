/*
 * A labelled number with plus and minus buttons, shown in a coloured round badge. It keeps no
 * state: each press passes the next value to `onChange`, and the parent must hand it back as
 * `value`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';

interface NumberInputProps {
  title: string;
  color: 'red' | 'green';
  value: number;
  onChange: (value: number) => void;
}

/** One side of a skill test. */
export function NumberInput({ title, color, value, onChange }: NumberInputProps) {
  const { colors, fontScale, typography, width } = useStyle();
  // The badge grows with the text, and its radius with it: a font scale of 1.5 gives a circle 60
  // wide with a radius of 30.
  const size = 40 * fontScale;
  const backgroundColor = color === 'red' ? colors.warn : colors.campaign.text.setup;
  // The limit is 40% of the screen on narrow ones, such as 128 at a width of 320, and 150 from a
  // width of 375 up.
  return (
    <View style={[styles.input, { maxWidth: Math.min(150, 0.4 * width) }]}>
      <PlusMinusButtons
        label={title}
        dialogStyle
        large
        color="dark"
        count={value}
        onIncrement={() => onChange(value + 1)}
        onDecrement={() => onChange(value - 1)}
      >
        <View style={[styles.badge, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}>
          <Text style={[typography.counter, typography.white]}>{value}</Text>
        </View>
      </PlusMinusButtons>
      <Text numberOfLines={2} style={[typography.cardTraits, typography.center]}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  input: { alignItems: 'center', gap: xs },
  badge: { alignItems: 'center', justifyContent: 'center', marginHorizontal: xs },
});
