import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

interface PlaceholderProps {
  /** Its size, form and ground. */
  style: StyleProp<ViewStyle>;
  /** Comes and goes over the ground. */
  shade: ColorValue;
}

/** Stands in the place of something that is loading. */
export function Placeholder({ style, shade }: PlaceholderProps) {
  return (
    <View style={[style, styles.clip]}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: shade }, FADE]} />
    </View>
  );
}

const FADE = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

const styles = StyleSheet.create({ clip: { overflow: 'hidden' } });
