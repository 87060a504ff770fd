import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type BagState,
  type ChaosBag,
  chaosTokenName,
  flattenChaosBag,
  type ChaosToken as Token,
} from '@/model/chaosBag';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { getChaosTokenSize } from '@/ui/icons/chaosTokenLook';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { xs } from '@/ui/style/space';

interface ChaosBagLineProps {
  chaosBag: ChaosBag;
  width: number;
  sealed?: boolean;
  extraTiny?: boolean;
  /** Adds bless and curse, leaves out what is sealed, and applies the tarot card. */
  chaosBagResults?: BagState;
}

/** What a screen reader says of pictures of tokens. */
export const tokensLabel = (tokens: readonly Token[]): string => tokens.map(chaosTokenName).join(', ');

/** A bag as rows of small tokens. */
export const ChaosBagLine = memo(function ChaosBagLine({
  chaosBag,
  width,
  sealed,
  extraTiny,
  chaosBagResults,
}: ChaosBagLineProps) {
  const tokens = flattenChaosBag(chaosBag, chaosBagResults?.tarot, chaosBagResults);
  const size = extraTiny ? 'extraTiny' : 'tiny';
  const padding = extraTiny ? 1 : xs;
  const cell = getChaosTokenSize(size) + 2 * padding;
  const perRow = Math.floor(width / cell);
  if (!tokens.length || perRow < 1) return null;
  return (
    <NamedPicture label={tokensLabel(tokens)} style={[styles.rows, { width: perRow * cell }]}>
      {tokens.map((token, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: tokens of one kind are alike
        <View key={i} style={{ padding }}>
          <ChaosToken iconKey={token} size={size} sealed={sealed} />
        </View>
      ))}
    </NamedPicture>
  );
});

const styles = StyleSheet.create({ rows: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' } });
