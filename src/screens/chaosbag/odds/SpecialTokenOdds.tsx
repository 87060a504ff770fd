/*
 * Renders one row for each entry that revealRows computes from the bag, the token values and the
 * test. A row shows the token's share of the bag, a pile of its tokens, and the label from
 * modifierLabel above the signed percentage changes.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TokenPile } from '@/components/chaosBag/TokenPile';
import { translate } from '@/content/i18n/translate';
import { bagSize, type ChaosToken } from '@/model/chaosBag';
import { percent, type RevealRow, revealRows } from '@/model/odds';
import { getChaosTokenSize } from '@/ui/icons/chaosTokenLook';
import { TINY_PHONE } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { ODDS_TOKEN_SIZE, type OddsProps } from './ChaosBagOddsSection';

/**
 * Only positive amounts need a sign added: 2 becomes "+2", while 0 stays "0" and -3 already
 * carries its minus.
 */
const signed = (amount: number) => (amount > 0 ? `+${amount}` : `${amount}`);

function modifierLabel({ modifier, reveals }: RevealRow): string {
  // Returns before the reveals are looked at, so an automatic failure never mentions another draw.
  if (modifier === 'auto_fail') return translate`Auto-Fail`;
  const modifierText = modifier === 'auto_succeed' ? translate`Auto-Succeed` : signed(modifier);
  // The number appears only from two reveals on: a modifier of -1 reads "-1, draws another 2" with
  // 2 reveals and "-1, draws another" with 1.
  return reveals > 1 ? translate`${modifierText}, draws another ${reveals}` : translate`${modifierText}, draws another`;
}

/** The tokens after which another is drawn: how likely each is, and what it does to the odds. */
export function SpecialTokenOdds({ bag, values, test }: OddsProps) {
  const { colors, typography } = useStyle();
  const total = bagSize(bag);
  return revealRows(bag, values, test).map((row) => {
    const { token, count, shown, changes } = row;
    const color = token === 'bless' || token === 'curse' || token === 'frost' ? colors.token[token] : colors.darkText;
    // The key joins token and modifier, so rows of one token with different modifiers stay apart.
    // On a tiny phone a pile of more than five is packed tighter, with 24 instead of 20 taken off
    // the step.
    return (
      <View key={`${token} ${row.modifier}`} style={styles.row}>
        <View style={styles.share}>
          <Text style={[typography.counter, { color }]}>{percent(count, total)}%</Text>
          <Text style={[typography.small, typography.light]}>{`${count}/${total}`}</Text>
        </View>
        <TokenPile
          tokens={Array<ChaosToken>(shown).fill(token)}
          size={ODDS_TOKEN_SIZE}
          step={getChaosTokenSize(ODDS_TOKEN_SIZE) - (TINY_PHONE && shown > 5 ? 24 : 20)}
        />
        <View style={styles.effect}>
          <Text style={[typography.cardTraits, typography.right]}>{modifierLabel(row)}</Text>
          <Text style={[typography.large, typography.right]}>
            {changes.map((change) => `${signed(change)}%`).join(' ~ ')}
          </Text>
        </View>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: s, paddingVertical: xs },
  share: { minWidth: 64 },
  effect: { flex: 1, marginLeft: xs },
});
