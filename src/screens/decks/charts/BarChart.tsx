/*
 * Draws a titled row of bars on a common scale, each with a tick below it and its number above or
 * inside. The chart derives one unit of height from its highest value and passes it to every bar.
 * A bar turns its counts into heights and asks placeLabels where the numbers fit. A foot is drawn
 * over the lower end of its bar, so it adds no height.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { forcedFrame } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { placeLabels } from './chartBars';

interface ChartBar {
  id: string;
  /**
   * The whole bar, including the foot: 5 cards over a foot of 1 make a value of 6.
   */
  value: number;
  color: ColorValue;
  /** A part at the foot of the bar in another colour. */
  foot?: { value: number; color: ColorValue };
  /** Stands under the bar. */
  tick: ReactNode;
  /** For screen readers: what is counted, and how often. */
  label: string;
}

interface BarChartProps {
  title: string;
  bars: readonly ChartBar[];
}

/** Of the highest bar. */
const HEIGHT = 180;
/** Of a number, at text scale 1. */
const LABEL_HEIGHT = 20;

/** Bars side by side, each with its number. */
export function BarChart({ title, bars }: BarChartProps) {
  const { typography } = useStyle();
  // a handful of cards isn't much
  const most = Math.max(4, ...bars.map(({ value }) => value));
  // One unit serves all bars, so their heights can be compared. If the highest value is 9, a card
  // is 20 high and a bar of 3 is 60. The minimum of 4 also prevents a division by zero when there
  // are no bars or all are 0.
  return (
    <View style={styles.chart}>
      <Text accessibilityRole="header" aria-level={2} style={[typography.large, typography.center]}>
        {title}
      </Text>
      <View style={styles.bars}>
        {bars.map((bar) => (
          <NamedPicture key={bar.id} label={bar.label} style={styles.place}>
            <Bar {...bar} unit={HEIGHT / most} />
            <View style={styles.tick}>{bar.tick}</View>
          </NamedPicture>
        ))}
      </View>
    </View>
  );
}

function Bar({ value, color, foot, unit }: ChartBar & { unit: number }) {
  const { fontScale } = useStyle();
  const height = value * unit;
  const footHeight = (foot?.value ?? 0) * unit;
  // Grows with the user's text size, so larger text moves numbers out of bars that have become too
  // low for them.
  const labelHeight = LABEL_HEIGHT * fontScale;
  // The count is that of the upper part alone. For a value of 5 with a foot of 1 at unit 10, it is
  // 4 with heights 50 and 10: the foot's number goes above the foot, which leaves 20 for the
  // total, just enough at text scale 1.
  const places = placeLabels({ count: value - (foot?.value ?? 0), height, footHeight, labelHeight });
  // A value of 0 shows no number, because a count below the threshold is placed above and that
  // label requires a value over 0.
  return (
    <>
      {value > 0 && places.total === 'above' ? <ChartLabel count={value} /> : null}
      <View style={[styles.bar, styles.frame, { height, backgroundColor: color }]}>
        {places.total === 'inside' ? <ChartLabel count={value} white /> : null}
        {foot ? (
          <View style={styles.foot}>
            {places.foot === 'above' ? <ChartLabel count={foot.value} white /> : null}
            <View style={[styles.frame, { height: footHeight, backgroundColor: foot.color }]}>
              {places.foot === 'inside' ? <ChartLabel count={foot.value} white /> : null}
            </View>
          </View>
        ) : null}
      </View>
    </>
  );
}

function ChartLabel({ count, white }: { count: number; white?: boolean }) {
  const { typography } = useStyle();
  return (
    <Text numberOfLines={1} style={[typography.large, typography.bold, typography.center, white && typography.white]}>
      {count}
    </Text>
  );
}

const styles = StyleSheet.create({
  // as many side by side as there is room for
  chart: { flexGrow: 1, flexBasis: 320, maxWidth: 480, gap: s },
  bars: { flexDirection: 'row', justifyContent: 'center' },
  place: { flex: 1, maxWidth: 96, justifyContent: 'flex-end' },
  tick: { marginTop: xs },
  bar: { marginHorizontal: '8%' },
  frame: { ...forcedFrame, outlineOffset: -2 },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
