/*
 * Draws a raised circle that grows a little while it is pressed. The label and the press handler
 * go on to the touchable as they are; the caller supplies the colour and the content.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';

interface FloatingButtonProps {
  color: ColorValue;
  accessibilityLabel: string;
  /** Whether what it unfolds is open. */
  expanded?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * Width and height both come from this, and half of it is the corner radius, which keeps the shape
 * a circle if the size changes.
 */
const SIZE = 56;

/** The round button over a screen for what is done most there. */
export function FloatingButton({ color, expanded, children, ...press }: FloatingButtonProps) {
  const { shadow } = useStyle();
  return (
    <ScaleTouchable
      {...press}
      activeScale={1.1}
      aria-expanded={expanded}
      style={[styles.button, shadow.large, { backgroundColor: color }]}
    >
      {children}
    </ScaleTouchable>
  );
}

const styles = StyleSheet.create({
  button: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center' },
});
