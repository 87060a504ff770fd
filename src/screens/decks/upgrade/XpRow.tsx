import { StyleSheet, Text, View } from 'react-native';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';

interface XpRowProps {
  investigator: Card;
  xp: number;
  /** Without it the amount is only shown. */
  onChange?: (xp: number) => void;
}

/** The experience that a scenario earned an investigator. */
export function XpRow({ investigator, xp, onChange }: XpRowProps) {
  const { borderStyle, typography } = useStyle();
  const title = translate`Experience points`;
  return (
    <>
      <CardSectionHeader investigator={investigator} section={{ superTitle: title }} />
      <View style={[styles.row, borderStyle]}>
        <Text style={typography.large}>{xp < 0 ? xp : `+${xp}`}</Text>
        {onChange ? (
          <PlusMinusButtons
            dialogStyle
            hideDisabledMinus
            label={title}
            count={xp}
            onIncrement={() => onChange(xp + 1)}
            onDecrement={() => onChange(xp - 1)}
          >
            <View style={styles.gap} />
          </PlusMinusButtons>
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: m,
    paddingRight: s,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  gap: { width: m },
});
