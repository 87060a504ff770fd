/*
 * Puts a value and its detail on an investigator's line and makes the line pressable, unless it is
 * disabled.
 */
import { StyleSheet } from 'react-native';
import type { Card } from '@/model/card';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { COLORS } from '@/ui/style/colors';
import { xs } from '@/ui/style/space';
import { LineValue, PlayerLine } from './PlayerLine';

interface InvestigatorButtonProps {
  investigator?: Card;
  /** For someone whose card isn't there. */
  name?: string;
  value?: string;
  detail?: string;
  widget?: 'shuffle';
  color?: string;
  disabled?: boolean;
  onPress: () => void;
}

/** An investigator with what they drew or chose; a press draws or chooses again. */
export function InvestigatorButton({ value, detail, widget, disabled, onPress, ...row }: InvestigatorButtonProps) {
  // `investigator`, `name` and `color` reach the line through `row`. Disabled means that the line
  // gets no `onPress` at all and that the shuffle icon goes too, so nothing hints at another draw.
  // Without a card there is no image to show, only the name.
  return (
    <PlayerLine
      {...row}
      hideImage={!row.investigator}
      onPress={disabled ? undefined : onPress}
      value={<LineValue value={value} detail={detail} />}
    >
      {widget && !disabled ? (
        <MaterialIcon name="shuffle-variant" size={24} color={COLORS.white} style={styles.widget} />
      ) : null}
    </PlayerLine>
  );
}

const styles = StyleSheet.create({ widget: { marginLeft: xs } });
