/*
 * Paints the decorative chart that lies under the map, in a drawing space of fixed size that the
 * SVG stretches to the width and height asked for. The shapes of land and water come from
 * mapShapes, while the grid and the bearing lines are computed once when the module loads. Later
 * elements cover earlier ones, so the order of the layers decides what shows at sea and what on
 * land. The ornaments come last, and the memo skips redrawing while the size stays the same.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Circle, G, Path, Rect, Svg } from '@/platform/svg';
import type { Size } from '@/ui/zoom/place';
import { INK } from './mapLook';
import { mapShapes } from './mapShapes';

/**
 * Size of the drawing space, in which the coordinates below are given. The view box scales each
 * axis on its own, so another aspect ratio distorts the drawing instead of leaving margins.
 */
const [WIDTH, HEIGHT] = [1893, 988];
const SEA = '#BFCDBC';
const LAND = '#EFE0B8';
const RED = '#9A3B26';
/**
 * Centre of the compass rose and also the origin of the bearing lines, which keeps the two
 * together.
 */
const ROSE = { x: 205, y: 775 };

const times = (count: number, draw: (i: number) => string) => Array.from({ length: count }, (_, i) => draw(i)).join('');
/**
 * Twelve upright lines at 79, 237 and so on up to 1817, and six level ones from 82.5 to 907.5. The
 * half step keeps them off the edges.
 */
const GRID = times(12, (i) => `M${(i + 0.5) * 158} 0V${HEIGHT}`) + times(6, (i) => `M0 ${(i + 0.5) * 165}H${WIDTH}`);
/**
 * Sixteen rays, 22.5 degrees apart. The corner farthest from the rose is about 1857 units away, so
 * rays as long as the sheet is wide, 1893, run past the edge in each direction and are cut off
 * there.
 */
const BEARINGS = times(16, (i) => {
  const angle = (i * Math.PI) / 8;
  return `M${ROSE.x} ${ROSE.y}l${Math.round(Math.cos(angle) * WIDTH)} ${Math.round(Math.sin(angle) * WIDTH)}`;
});
/** Lines that follow the coast out at sea: a wide dark stroke with a slightly narrower one of water on it. */
const WATER_LINES = [
  { width: 46, water: '#C4D1BF', ink: 0.1 },
  { width: 27, water: '#CBD6C2', ink: 0.17 },
  { width: 12, water: '#D5DDC7', ink: 0.28 },
];

/** An old sea chart of an invented world, stretched to the given size. */
export const MapArtwork = memo(function MapArtwork({ width, height }: Size) {
  // The function itself is passed, not its result, so React calls it once when the component
  // mounts and keeps the shapes through later renders.
  const [{ land, lakes, rivers, mountains, trees, waves }] = useState(mapShapes);
  return (
    <Svg
      width={width}
      height={height}
      viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
      preserveAspectRatio="none"
      style={StyleSheet.absoluteFill}
      aria-hidden
    >
      <Rect width={WIDTH} height={HEIGHT} fill={SEA} />
      <G fill="none" stroke={INK} strokeLinejoin="round">
        {WATER_LINES.map(({ width: reach, water, ink }) => (
          <G key={reach}>
            <Path d={land} strokeWidth={reach + 2} strokeOpacity={ink} />
            <Path d={land} strokeWidth={reach} stroke={water} />
          </G>
        ))}
        <Path d={BEARINGS} strokeWidth={0.7} strokeOpacity={0.2} />
        <Path d={waves} strokeOpacity={0.4} />
        <Path d={land} fill={LAND} strokeWidth={1.4} />
        <Path d={rivers} stroke="#6F8F8B" strokeWidth={1.5} />
        <Path d={lakes} fill={SEA} />
        <Path d={GRID} strokeWidth={0.6} strokeOpacity={0.18} />
        <Path d={trees} fill="#A5AE7C" strokeWidth={0.7} strokeOpacity={0.7} />
        {mountains.map(({ outline, shade }) => (
          <G key={outline}>
            <Path d={outline} fill={LAND} strokeOpacity={0.85} />
            <Path d={shade} fill={INK} fillOpacity={0.3} stroke="none" />
          </G>
        ))}
        <CompassRose />
        <Ship />
        <Serpent />
        <Border />
      </G>
    </Svg>
  );
});

function CompassRose() {
  // The diagonal points are drawn first and smaller, so the four main ones lie on top of them.
  // Angle 0 comes last and alone gets a red half. The dashes of 1 and gaps of 6.069 fit the circle
  // of radius 72 about 64 times, so the ring closes evenly.
  return (
    <G transform={`translate(${ROSE.x} ${ROSE.y})`}>
      <Circle r={78} fill={LAND} fillOpacity={0.6} />
      <Circle r={72} strokeWidth={6} strokeDasharray="1 6.069" strokeOpacity={0.8} />
      <Circle r={66} strokeWidth={0.7} />
      {[45, 135, 225, 315, 90, 180, 270, 0].map((angle) => (
        <G key={angle} transform={`rotate(${angle}) scale(${angle % 90 ? 0.62 : 1})`}>
          <Path d="M0 0L-14 -14L0 -102Z" fill={LAND} />
          <Path d="M0 0L14 -14L0 -102Z" fill={angle ? INK : RED} />
        </G>
      ))}
      <Circle r={6} fill={LAND} />
      <Path d="M-7 -110v-18l14 18v-18" strokeWidth={2.2} />
    </G>
  );
}

function Ship() {
  // Drawn around its own origin, so changing the translation moves the whole ship. Paths without a
  // fill or stroke of their own take both from the group in MapArtwork: no fill, and ink.
  return (
    <G transform="translate(672 470)">
      <Path d="M-12 0v-56M14 0v-46M32 -6l18 -10L14 -44" />
      <Path d="M-38 -10h14v6h44l14 -4q-6 18 -20 20h-40q-10 -8 -12 -22Z" fill="#9C7B48" />
      <Path
        d="M-26 -10q7 -11 0 -22h26q9 11 0 22ZM-22 -35q5 -7 0 -14h19q6 7 0 14ZM5 -10q6 -14 0 -28h18q9 14 0 28Z"
        fill="#FBF4DC"
      />
      <Path d="M-12 -56l14 -3l-14 -4Z" fill={RED} />
      <Path d="M-46 14q7 -6 14 0t14 0t14 0t14 0t14 0t14 0" strokeOpacity={0.6} />
    </G>
  );
}

function Serpent() {
  // The head, humps and tail are one path resting on y 0, and the wave line drawn last runs across
  // their feet.
  return (
    <G transform="translate(1235 745)">
      <Path
        d="M0 0q6 -14 -1 -25l-15 3l6 -7l-9 -2q10 -14 23 -9q18 12 10 40ZM26 0q4 -28 20 -28t20 28h-11q-2 -17 -9 -17t-9 17ZM76 0q3 -19 15 -19t15 19h-9q-1 -10 -6 -10t-6 10ZM116 0q2 -16 18 -22q-9 10 -10 22Z"
        fill="#7F9A7E"
      />
      <Circle cx={-4} cy={-34} r={1} fill={INK} />
      <Path d="M-10 2q6 -5 12 0t12 0t12 0t12 0t12 0t12 0t12 0t12 0t12 0t12 0t12 0t12 0" strokeOpacity={0.6} />
    </G>
  );
}

function Border() {
  // A rectangle the given distance in from each edge; 11 gives 1871 by 966. A stroke is centred on
  // its outline, so the first one, 22 wide, covers exactly the outer 22 units, and the finer lines
  // are then drawn on that band.
  const inset = (by: number) => ({ x: by, y: by, width: WIDTH - 2 * by, height: HEIGHT - 2 * by });
  return (
    <>
      <Rect {...inset(11)} stroke={LAND} strokeWidth={22} strokeLinejoin="miter" />
      <Rect {...inset(9)} strokeWidth={2} />
      <Rect {...inset(18.5)} strokeWidth={6} strokeDasharray="40 40" strokeOpacity={0.7} />
      <Rect {...inset(15)} />
      <Rect {...inset(22)} />
    </>
  );
}
