import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { roundedFactionBlockHeight } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { knownFaction } from '@/ui/style/theme';
import { CollapsibleFactionBlock, type CollapsibleFactionBlockProps } from './CollapsibleFactionBlock';

interface BlockContentProps {
  /** Closes the block at its bottom; usually a `RoundedFooterButton`. */
  footer?: ReactNode;
  /** The content reaches the edges. */
  noSpace?: boolean;
  children?: ReactNode;
}

interface RoundedFactionBlockProps extends BlockContentProps {
  header?: ReactNode;
  /** The class whose colour the border has. */
  faction?: string;
  /** Goes before the class's. */
  color?: ColorValue;
  noShadow?: boolean;
}

/** A panel framed in the colour of a class. */
export function RoundedFactionBlock({ header, faction, color, noShadow, ...content }: RoundedFactionBlockProps) {
  const { backgroundStyle, colors, shadow } = useStyle();
  const borderColor = color ?? colors.faction[knownFaction(faction)].background;
  return (
    <View style={[styles.block, backgroundStyle, !noShadow && shadow.large, { borderColor }]}>
      {header}
      <BlockContent {...content} />
    </View>
  );
}

RoundedFactionBlock.computeHeight = roundedFactionBlockHeight;

/** The same below a header that opens and closes it. */
export function AnimatedRoundedFactionBlock({
  footer,
  noSpace,
  children,
  ...block
}: CollapsibleFactionBlockProps & BlockContentProps) {
  return (
    <CollapsibleFactionBlock {...block}>
      <BlockContent footer={footer} noSpace={noSpace}>
        {children}
      </BlockContent>
    </CollapsibleFactionBlock>
  );
}

const BlockContent = ({ footer, noSpace, children }: BlockContentProps) => (
  <>
    {noSpace ? children : <View style={[styles.sides, !footer && styles.bottom]}>{children}</View>}
    {footer}
  </>
);

const styles = StyleSheet.create({
  block: { marginTop: s, borderWidth: 1, borderRadius: 9 },
  bottom: { paddingBottom: s },
  sides: { marginHorizontal: s },
});
