import { StyleSheet, Text } from 'react-native';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';

interface StepperProps {
  /** What is counted, for screen readers. */
  label: string;
  value: number;
  /** Drawn in place of the value. */
  text?: string;
  min?: number;
  max?: number;
  /** Without it the number stands alone. */
  onChange?: (value: number) => void;
  disabled?: boolean;
  /** On the colour of a class. */
  light?: boolean;
}

export const withPlus = (count: number): string => (count > 0 ? `+${count}` : `${count}`);

/** The number of a question, between its two round buttons. */
export function Stepper({ label, value, text, min, max, onChange, disabled, light }: StepperProps) {
  const { typography } = useStyle();
  const number = <Text style={[typography.counter, styles.number, light && typography.white]}>{text ?? value}</Text>;
  if (!onChange) return number;
  return (
    <PlusMinusButtons
      {...{ label, min, max, disabled }}
      dialogStyle
      rounded
      color={light ? 'light' : 'dark'}
      count={value}
      onIncrement={() => onChange(value + 1)}
      onDecrement={() => onChange(value - 1)}
    >
      {number}
    </PlusMinusButtons>
  );
}

const styles = StyleSheet.create({ number: { minWidth: 40, paddingHorizontal: xs, textAlign: 'center' } });
