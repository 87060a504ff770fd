import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChaosToken as Token } from '@/model/chaosBag';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { type ChaosTokenSize, getChaosTokenSize } from '@/ui/icons/chaosTokenLook';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { tokensLabel } from './ChaosBagLine';

interface TokenPileProps {
  tokens: readonly Token[];
  size: ChaosTokenSize;
  /** How far each token lies to the right of the one below it. */
  step: number;
}

/** Tokens that lie over each other, the last one on top. */
export const TokenPile = memo(function TokenPile({ tokens, size, step }: TokenPileProps) {
  const overlap = { marginLeft: step - getChaosTokenSize(size) };
  return (
    <NamedPicture label={tokensLabel(tokens)} style={styles.row}>
      {tokens.map((token, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: tokens of one kind are alike
        <View key={i} style={i > 0 && overlap}>
          <ChaosToken iconKey={token} size={size} border />
        </View>
      ))}
    </NamedPicture>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
