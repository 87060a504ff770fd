import { StyleSheet, View } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { motionTime } from '@/ui/touch/motion';
import { TransitionView } from '@/ui/touch/TransitionView';

const HEIGHT = 16;
/**
 * The track is wider than the longest fill by twice this, which leaves room at both ends.
 */
const INSET = 1;

/** `fraction` is from 0 to 1. */
export function ProgressBar({ fraction }: { fraction: number }) {
  const { colors, width } = useStyle();
  const full = width * 0.6;
  // At 0 the duration is 0ms, so the bar empties at once instead of sliding back. With a screen
  // width of 400, `full` is 240 and a fraction of 0.5 makes the fill 120 wide.
  const fill = {
    width: full * fraction,
    transitionProperty: 'width',
    transitionDuration: `${fraction ? motionTime(300) : 0}ms`,
  } as const;
  return (
    <View style={[styles.track, { width: full + 2 * INSET, borderColor: colors.lightText }]}>
      <TransitionView style={[styles.fill, { backgroundColor: colors.lightText }, fill]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: HEIGHT, borderWidth: StyleSheet.hairlineWidth, borderRadius: HEIGHT / 2, overflow: 'hidden' },
  fill: { position: 'absolute', top: INSET, left: INSET, bottom: INSET, borderRadius: HEIGHT / 2 },
});
