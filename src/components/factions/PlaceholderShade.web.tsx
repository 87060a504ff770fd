import { type ColorValue, StyleSheet, View, type ViewStyle } from 'react-native';

/** One rule of the style sheet for all: a first screen of decks has dozens, and the animation library sets up each. */
export function PlaceholderShade({ color }: { color: ColorValue }) {
  return <View style={[StyleSheet.absoluteFill, styles.fade, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  fade: {
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: '1s',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  } as ViewStyle,
});
