/*
 * Renders one wrapping group of tokens for each size. The token list runs through four variants
 * (plain, bordered with shadow, sealed, sealed with border), and the button faces and two "more"
 * tokens, with and without a total, close the group.
 */
import { StyleSheet, View } from 'react-native';
import { CHAOS_TOKEN_ORDER, type ChaosToken as Token } from '@/model/chaosBag';
import { ChaosToken } from '@/ui/icons/ChaosToken';

/**
 * Object.keys is typed as string[], so the cast brings the key type back. A key added to the order
 * table appears here with no further edit.
 */
const TOKENS = Object.keys(CHAOS_TOKEN_ORDER) as Token[];
const BUTTONS = ['tap', 'odds', 'bag', 'another', 'return'] as const;

/** Chaos tokens in all sizes and forms. */
export function ChaosTokens() {
  // The undefined entry leaves the size prop unset; its group takes 'full' as key instead.
  return ([undefined, 'small', 'tiny', 'extraTiny'] as const).map((size) => (
    <View key={size ?? 'full'} style={styles.group}>
      {TOKENS.map((token) => (
        <ChaosToken key={token} iconKey={token} size={size} />
      ))}
      {TOKENS.map((token) => (
        <ChaosToken key={token} iconKey={token} size={size} border shadow />
      ))}
      {TOKENS.map((token) => (
        <ChaosToken key={token} iconKey={token} size={size} sealed />
      ))}
      {TOKENS.map((token) => (
        <ChaosToken key={token} iconKey={token} size={size} sealed border />
      ))}
      {BUTTONS.map((button) => (
        <ChaosToken key={button} iconKey={button} size={size} />
      ))}
      <ChaosToken iconKey="more" size={size} total={12} />
      <ChaosToken iconKey="more" size={size} />
    </View>
  ));
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 32 },
});
