import { StyleSheet, Text, View } from 'react-native';
import type { Card } from '@/model/card';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { PlayerLine } from './PlayerLine';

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
  return (
    <PlayerLine {...row} hideImage={!row.investigator} onPress={disabled ? undefined : onPress}>
      <LineValue value={value} detail={detail} />
      {widget && !disabled ? (
        <MaterialIcon name="shuffle-variant" size={24} color={COLORS.white} style={styles.widget} />
      ) : null}
    </PlayerLine>
  );
}

/** White words at the right end of an investigator's line; they leave room for the name. */
export function LineValue({ value, detail }: { value?: string; detail?: string }) {
  const { typography, width } = useStyle();
  const look = [typography.white, typography.right];
  return (
    <View style={{ maxWidth: width * 0.4 }}>
      <Text style={[typography.text, look]}>{value}</Text>
      {detail ? <Text style={[typography.smallButtonLabel, look]}>{detail}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({ widget: { marginLeft: s } });
