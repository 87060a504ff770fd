/*
 * Puts a line with two corner ornaments above and below its content. Both edges are the same
 * component, turned by `type`, and take their measures from the width that the caller passes in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ColorKey } from '@/content/guides/effectTypes';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m } from '@/ui/style/space';

interface BorderWrapperProps {
  border?: boolean;
  width: number;
  color?: ColorKey;
  children?: ReactNode;
}

const MARGIN = 16;

/** The ornamental frame of the printed guide; without `border` only its content. */
export function BorderWrapper({ border, width, color, children }: BorderWrapperProps) {
  if (!border) return children;
  return (
    <View style={styles.frame}>
      <StepBorder type="top" width={width} color={color} />
      <View style={styles.content}>{children}</View>
      <StepBorder type="bottom" width={width} color={color} />
    </View>
  );
}

/** Takes no height: its ornaments lie over the corners of the content. */
function StepBorder({ type, width, color = 'setup' }: { type: 'top' | 'bottom'; width: number; color?: ColorKey }) {
  const tint = useStyle().colors.campaign.text[color];
  // A width of 400 gives ornaments of 40 and a line from 60 to 340; from 500 on they stay at 50.
  const size = Math.min(50, width / 10);
  const inset = width * 0.01 + size + MARGIN;
  // `type` and `side` serve both as parts of the icon's name and as the style keys that pin it to
  // its corner.
  const corner = (side: 'left' | 'right') => (
    <AppIcon
      name={`fleur_${type}_${side}`}
      size={size}
      color={tint}
      style={[styles.corner, { [type]: 0, [side]: MARGIN, lineHeight: size }]}
    />
  );
  // Everything inside is positioned absolutely, so the edge has no height: the upper ornaments
  // hang down from it, the lower ones rise from it. Touches pass through to the content beneath.
  return (
    <View style={styles.edge}>
      {corner('left')}
      <View
        style={[styles.line, { [type]: type === 'top' ? 2 : 1, left: inset, right: inset, backgroundColor: tint }]}
      />
      {corner('right')}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { marginVertical: m },
  content: { paddingBottom: l },
  edge: { pointerEvents: 'none' },
  corner: { position: 'absolute' },
  line: { position: 'absolute', height: 2 },
});
