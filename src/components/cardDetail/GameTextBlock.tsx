import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

interface GameTextBlockProps {
  /** Of the rule on the left. */
  color?: ColorValue;
  ruleWidth?: number;
  children: ReactNode;
}

/** Sets texts off by a rule along their left edge. */
export function GameTextBlock({ color, ruleWidth = 2, children }: GameTextBlockProps) {
  const { colors } = useStyle();
  return <View style={[styles.block, { borderColor: color ?? colors.M, borderLeftWidth: ruleWidth }]}>{children}</View>;
}

const styles = StyleSheet.create({ block: { paddingLeft: s, marginVertical: xs } });
