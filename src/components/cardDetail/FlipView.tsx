import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

interface FlipViewProps {
  faceUp: boolean;
  width: number;
  height: number;
  back: ReactNode;
  /** The face. */
  children: ReactNode;
}

/** A card that lies face down or face up, and turns over between the two. Whoever shows it names it. */
export function FlipView({ faceUp, width, height, back, children }: FlipViewProps) {
  const side = (degrees: number) => [
    styles.side,
    TURN,
    { transform: [{ perspective: 1000 }, { rotateY: `${degrees}deg` }] },
  ];
  return (
    <View aria-hidden style={{ width, height }}>
      <Animated.View style={side(faceUp ? 180 : 0)}>{back}</Animated.View>
      <Animated.View style={side(faceUp ? 0 : -180)}>{children}</Animated.View>
    </View>
  );
}

const TURN = {
  transitionProperty: 'transform',
  transitionDuration: 400,
  transitionTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  side: { position: 'absolute', width: '100%', height: '100%', backfaceVisibility: 'hidden' },
});
