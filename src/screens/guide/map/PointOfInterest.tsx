/*
 * Draws what stands on the map at a place: a mark with its name, and the pin of the travellers.
 * Both take positions in units of the map and multiply them by `scale`, and the status of the stop
 * picks icon, size and colours. The name piece works in two passes: its row is laid out first, and
 * the measured width then gives the plate behind it. The pin lets touches through, so a press on
 * it reaches the piece below.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CampaignMap } from '@/content/guides/mapTypes';
import { Path, Svg } from '@/platform/svg';
import { AppIcon } from '@/ui/icons/AppIcon';
import { COLORS } from '@/ui/style/colors';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { ScaleTouchable } from '@/ui/touch/ScaleTouchable';
import type { Size } from '@/ui/zoom/place';
import { anchored, STATUS_COLORS } from './mapLook';
import type { Stop } from './travel';

interface PieceProps {
  stop: Stop;
  map: CampaignMap;
  /** Points for one unit of the map. */
  scale: number;
}

/** A place on the map: its mark on the very point, and its name on a plate. */
export function PointOfInterest({ stop, map, scale, onSelect }: PieceProps & { onSelect: (stop: Stop) => void }) {
  const { location, status } = stop;
  const { faces } = useStyle();
  // 0 until the row has been laid out, and no plate is drawn so long. The plate is placed
  // absolutely and cannot widen the row, so measuring settles after one pass.
  const [width, setWidth] = useState(0);
  // Half the size of the mark. At a scale of 2 a side location gets 12 and a height of 29, the
  // others 16 and 38.
  const half = scale * (status === 'side' ? 6 : 8);
  const height = Math.ceil(2 * half + (status === 'side' ? 5 : 6));
  // A visited place fades, but not while the travellers are still in it.
  const [left, locked, faded] = [location.direction === 'left', status === 'locked', stop.visited && !stop.current];
  // The extra 4 makes up for the row's padding, so the middle of the mark falls on the point. With
  // x 100, scale 2 and half 16 the piece starts at 180 and the mark spans 184 to 216, around 200.
  const place = anchored(location.direction, location.x, map.width, scale, half + (left ? 3 : 4));
  const name = {
    fontFamily: faces.typewriter,
    fontSize: 2 * half * 0.9,
    lineHeight: 2 * half * (isAndroid ? 0.85 : 1),
    color: locked ? COLORS.L15 : COLORS.D30,
  };
  // `half + 3` is half the height of a full-sized piece, which centres the row on the point's y.
  return (
    <View style={[styles.placed, place, { top: location.y * scale - half - 3 }]}>
      <ScaleTouchable activeScale={1.05} hitSlop={8} accessibilityLabel={location.name} onPress={() => onSelect(stop)}>
        {width ? <Plate {...{ width, height, locked, faded }} /> : null}
        <View
          onLayout={({ nativeEvent }) => setWidth(Math.ceil(nativeEvent.layout.width))}
          style={[styles.row, { height, flexDirection: left ? 'row-reverse' : 'row' }, faded && styles.faded]}
        >
          <View style={[styles.centred, { width: 2 * half }]}>
            <AppIcon name={`poi_${status}`} size={half * (isAndroid ? 1.85 : 1.9)} color={STATUS_COLORS[status]} />
          </View>
          <View>
            <Text allowFontScaling={false} numberOfLines={1} style={[styles.name, name, { paddingTop: half / 3 }]}>
              {location.name}
            </Text>
            {faded ? <VisitedStroke /> : null}
          </View>
        </View>
      </ScaleTouchable>
    </View>
  );
}

const NOTCH = 4;

/** A rectangle with a quarter circle bitten out of each corner. */
function ticket({ width, height }: Size, inset: number): string {
  // What is left of each side between two bites: a plate of 100 by 38 without inset has sides of
  // 92 and 30.
  const [across, down] = [width - 2 * (inset + NOTCH), height - 2 * (inset + NOTCH)];
  // `x` and `y` are signs for the way the arc travels. The sweep flag 0 bends it inwards; 1 would
  // give ordinary round corners.
  const bite = (x: number, y: number) => `a${NOTCH} ${NOTCH} 0 0 0 ${x * NOTCH} ${y * NOTCH}`;
  // Clockwise from the end of the top left bite. For 100 by 38 it runs from 4,0 to 96,0, bites to
  // 100,4, goes down to 100,34, and so on round to 4,0 again.
  return `M${inset + NOTCH} ${inset}h${across}${bite(1, 1)}v${down}${bite(-1, 1)}h${-across}${bite(-1, -1)}v${-down}${bite(1, -1)}Z`;
}

/**
 * The inner line is inset by 1 because a stroke on the very edge would be cut in half by the Svg's
 * bounds. Locked places go without it.
 */
function Plate({ locked, faded, ...size }: Size & { locked: boolean; faded: boolean }) {
  return (
    <View renderToHardwareTextureAndroid style={styles.placed}>
      <Svg {...size} aria-hidden>
        <Path d={ticket(size, 0)} fill={locked ? '#394852' : COLORS.L20} opacity={faded ? 0.5 : 0.8} />
        {locked ? null : <Path d={ticket(size, 1)} fill="none" stroke={COLORS.D10} />}
      </Svg>
    </View>
  );
}

/**
 * Fills the view around the name. Without an aspect ratio to keep, the 76 by 4 drawing stretches
 * to a name of any length.
 */
function VisitedStroke() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.centred]}>
      <Svg width="100%" height="30%" viewBox="0 0 76 4" preserveAspectRatio="none" aria-hidden>
        <Path d="M0 2.6Q30 0.4 58 1L20 3.2Q50 3 76 1.4" fill="none" stroke="#141920" strokeLinejoin="bevel" />
      </Svg>
    </View>
  );
}

/** Stands on the place where the travellers are, or hangs from it. */
export function CurrentLocationPin({ stop: { location, status }, scale }: Omit<PieceProps, 'map'>) {
  // The same for each status, unlike the half of the mark above.
  const half = scale * 8;
  const [down, locked] = [location.current === 'down', status === 'locked'];
  // A square of four halves, centred on x. At a scale of 2 it measures 64: an upright pin has its
  // bottom edge on the point, a hanging one its top edge.
  const box = {
    width: 4 * half,
    height: 4 * half,
    left: location.x * scale - 2 * half,
    top: location.y * scale - (down ? 0 : 4 * half),
  };
  return (
    <View style={[styles.placed, styles.centred, styles.through, box]}>
      <AppIcon
        name={down ? 'down_pin' : 'up_pin'}
        size={4 * half}
        color={locked ? COLORS.L20 : COLORS.D20}
        style={[styles.shadow, { textShadowOffset: { width: 0, height: down ? -2 : 2 } }]}
      />
      <AppIcon
        name="investigator"
        size={2 * half}
        color={locked ? COLORS.D20 : COLORS.L30}
        style={[styles.placed, down ? { top: 1.5 * half } : { bottom: 1.5 * half }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  placed: { position: 'absolute' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  through: { pointerEvents: 'none' },
  row: { alignItems: 'center', paddingHorizontal: 4 },
  faded: { opacity: 0.5 },
  name: { paddingHorizontal: 3 },
  shadow: { textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowRadius: 4 },
});
