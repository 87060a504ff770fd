import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { DeckQuantityComponent, type DeckQuantityProps } from './DeckQuantityComponent';

export interface CardUpgradeProps extends Omit<DeckQuantityProps, 'code'> {
  /** Without it there is no button; neither in the side deck nor for copies outside the deck limit. */
  onUpgradePress?: (card: Card, mode?: 'extra') => void;
}

/** The copies of a card in an open deck, with a way to its other levels. */
export function CardUpgradeButton({ card, onUpgradePress, ...quantity }: CardUpgradeProps & { card: Card }) {
  const { colors } = useStyle();
  const { mode } = quantity;
  const extra = mode === 'extra' ? mode : undefined;
  return (
    <View style={styles.row}>
      {onUpgradePress && (!mode || extra) ? (
        <RoundButton
          onPress={() => onUpgradePress(card, extra)}
          accessibilityLabel={translate`Show upgrades`}
          margin={s / 2}
        >
          <AppIcon name="upgrade" size={28} color={colors.D10} />
        </RoundButton>
      ) : null}
      <DeckQuantityComponent {...quantity} code={card.code} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
