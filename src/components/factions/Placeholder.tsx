import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { keyframes, TransitionView } from '@/ui/touch/TransitionView';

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
      <TransitionView style={[StyleSheet.absoluteFill, FADE_IN, styles.again, { backgroundColor: shade }]} />
    </View>
  );
}

const FADE_IN = keyframes({ opacity: 0 }, { opacity: 1 });

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  again: { animationDuration: '1s', animationIterationCount: 'infinite', animationDirection: 'alternate' } as ViewStyle,
});
