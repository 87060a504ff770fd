import { memo, type ReactNode, useId } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { Circle, Defs, RadialGradient, Stop, Svg } from '@/platform/svg';
import { COLORS } from '@/ui/style/colors';
import { ownColors } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { AppIcon } from './AppIcon';
import { ChaosTokenPartIcon } from './ChaosTokenPartIcon';
import {
  type ChaosTokenKey,
  type ChaosTokenSize,
  getChaosTokenSize,
  hasRing,
  type Layer,
  sealedLayers,
  tokenGradient,
  tokenLayers,
} from './chaosTokenLook';

interface ChaosTokenProps {
  /** Without a key the token's place stays empty. */
  iconKey?: ChaosTokenKey;
  size?: ChaosTokenSize;
  sealed?: boolean;
  /** A thin ring on light tokens; on sealed ones the plainer form of a token that the bag doesn't hold. */
  border?: boolean;
  shadow?: boolean;
  /** The number that "more" shows. */
  total?: number;
}

/** The picture of a chaos token, or one of the round buttons that lie among the tokens. */
export const ChaosToken = memo(function ChaosToken({
  iconKey,
  size,
  sealed,
  border = false,
  shadow,
  total,
}: ChaosTokenProps) {
  const { colors, fontScale, typography, shadow: shadows } = useStyle();
  const d = getChaosTokenSize(size);
  const box = { width: d, height: d };
  // the ring keeps its size at every text scale
  const label = [fontScale > 1.3 ? typography.tiny : typography.small, typography.italic, typography.center];
  switch (iconKey) {
    case undefined:
      return <View style={box} />;
    case 'tap':
      return (
        <View style={[box, styles.centred]}>
          <Layers layers={[['tap_circle', colors.M]]} size={d} />
          <Text style={[label, typography.light, { maxWidth: 0.8 * d }]}>{translate`Tap to draw`}</Text>
        </View>
      );
    case 'more':
      return (
        <Disc size={d} color={colors.L10} shadow={shadows.small}>
          {total ? <Text style={[typography.large, typography.center]}>×{total}</Text> : null}
        </Disc>
      );
    case 'odds':
    case 'bag':
      return (
        <Disc size={d} color={colors.L20} shadow={shadows.small}>
          <AppIcon name={iconKey === 'odds' ? 'difficulty' : 'chaos_bag'} size={d / 1.8} color={colors.M} />
        </Disc>
      );
    case 'another':
      return (
        <View style={[box, styles.clipped, { borderRadius: d / 2 }]}>
          <Layers layers={tokenLayers(iconKey, colors)} size={d} />
        </View>
      );
  }
  if (sealed && iconKey !== 'return') {
    return (
      <View style={[box, ownColors]}>
        <Layers layers={sealedLayers(iconKey, border, colors)} size={d} />
      </View>
    );
  }
  const ownShadow = iconKey === 'return' ? shadows.small : shadow ? shadows.drop : null;
  const rim = tokenGradient(iconKey).at(-1)?.[1];
  return (
    // The shadow belongs to a box of its own: the clipped one would cut it off.
    <View style={[box, { borderRadius: d / 2, backgroundColor: rim }, ownShadow, ownColors]}>
      <View style={[box, styles.clipped, { borderRadius: d / 2 }]}>
        <Gradient token={iconKey} size={d} />
        <Layers layers={tokenLayers(iconKey, colors)} size={d} />
        {border && hasRing(iconKey) ? <View style={[box, styles.ring, { borderRadius: d / 2 }]} /> : null}
      </View>
    </View>
  );
});

function Layers({ layers, size }: { layers: readonly Layer[]; size: number }) {
  return layers.map(([glyph, color]) => (
    <ChaosTokenPartIcon key={glyph} name={glyph} size={size} color={color} style={styles.layer} />
  ));
}

/** One of the round buttons: a little smaller than a token, in the middle of a token's place. */
function Disc({
  size,
  color,
  shadow,
  children,
}: {
  size: number;
  color: string;
  shadow: ViewStyle;
  children: ReactNode;
}) {
  const d = size - 2;
  return (
    <View style={[styles.centred, { width: size, height: size }]}>
      <View style={[styles.centred, { width: d, height: d, borderRadius: d / 2, backgroundColor: color }, shadow]}>
        {children}
      </View>
    </View>
  );
}

function Gradient({ token, size }: { token: ChaosTokenKey; size: number }) {
  // Ids of gradients are common to all pictures of a web page.
  const id = useId();
  return (
    <Svg aria-hidden width={size} height={size} style={styles.layer}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="50%" rx="50%" ry="50%">
          {tokenGradient(token).map(([offset, color]) => (
            <Stop key={offset} offset={offset} stopColor={color} />
          ))}
        </RadialGradient>
      </Defs>
      <Circle cx={size / 2} cy={size / 2} r={size / 2} fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  clipped: { overflow: 'hidden' },
  layer: { position: 'absolute', top: 0, left: 0 },
  ring: { position: 'absolute', top: 0, left: 0, borderWidth: 1, borderColor: COLORS.M },
});
