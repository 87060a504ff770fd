/*
 * Draws the faces and the back as SVG from a few path builders, without any image files. A card's
 * position picks its sky, emblem, horizon, stars and number of rays, and nothing is random, so a
 * card looks the same on each render. The origin is the middle of the sheet, on which the
 * rotations and the shared shapes rely.
 */
import { memo, useId } from 'react';
import EMBLEMS from '@/content/tarotEmblems.json';
import { Circle, Defs, G, Path, RadialGradient, Rect, Stop, Svg } from '@/platform/svg';

/** The drawings of the tarot deck, in gold on night colours. Each fills its parent. */

export const GOLD = '#D9B866';
export const NIGHT = '#11141F';
/**
 * Runs from -70 to 70 and from -120 to 120. VIEW_BOX repeats these numbers as text, so the two
 * must change together.
 */
const SHEET = { x: -70, y: -120, width: 140, height: 240 };
const VIEW_BOX = '-70 -120 140 240';

/** The sky behind each card's emblem, in the order of the cards. */
const SKIES = `#2E7D78 #8C2F4B #3B4C9E #55772F #9A3A26 #6A3F8F #A23F68 #2B6494 #A3602A #3F5566 #2F7556
  #7E2C35 #2A7085 #4A4658 #3A6FA3 #8F2318 #5C3A6E #27509B #44459A #B0701F #8A4630 #2C7A63`.split(/\s+/);

/** Far and near: hills, peaks or waves. */
const HORIZONS = [
  ['M-70 44Q-42 26-12 44T70 36', 'M-70 60Q-30 44 10 58T70 52'],
  ['M-70 46l18-18l13 14l12-8l22 20l22-16l10 7l20-20l23 22', 'M-70 58l26-10l30 12l34-6l22-8l28 12'],
  [`M-70 46${'q7 5 14-2q2 4 6 2'.repeat(7)}`, `M-78 57${'q9 6 18-3q3 5 8 3'.repeat(6)}`],
];

/**
 * Four curves from tip to tip, each with its control point in the centre, which pulls the sides
 * inwards to a four-pointed star.
 */
const spark = (x: number, y: number, r: number) =>
  `M${x} ${y - r}q0 ${r} ${r} ${r}q${-r} 0 ${-r} ${r}q0 ${-r} ${-r} ${-r}q${r} 0 ${r} ${-r}Z`;

/** Scattered evenly, and otherwise for each seed. */
const stars = (seed: number, count: number, height: number) =>
  Array.from({ length: count }, (_, i) => {
    // Each seed goes on where the one before ended. With seed 1 and count 22 the first n is 22: 22
    // * 0.7549 leaves 0.6078, so x is about 12.9; with height 62, y is about -76.8. The radii go
    // round 0.8, 1.4 and 2.
    const n = i + seed * count;
    return spark(((n * 0.7549) % 1) * 120 - 60, ((n * 0.5698) % 1) * height - 110, 0.8 + (i % 3) * 0.6);
  }).join('');

function rays(count: number, from: number, short: number, long: number): string {
  return Array.from({ length: count }, (_, i) => {
    // Starts straight down and goes round in equal steps, 7.5 degrees for 48 rays. The count
    // should be even, or two long rays would meet where the circle closes.
    const angle = (2 * Math.PI * i) / count;
    const at = (r: number) => `${(r * Math.sin(angle)).toFixed(2)} ${(r * Math.cos(angle)).toFixed(2)}`;
    return `M${at(from)}L${at(i % 2 ? short : long)}`;
  }).join('');
}

function Sky({ color }: { color: string }) {
  // ids count for the whole page
  const id = useId();
  return (
    <>
      <Defs>
        <RadialGradient id={id} cx={0} cy={-8} r={125} gradientUnits="userSpaceOnUse">
          <Stop offset={0.2} stopColor={color} />
          <Stop offset={1} stopColor={NIGHT} />
        </RadialGradient>
      </Defs>
      <Rect {...SHEET} fill={`url(#${id})`} />
    </>
  );
}

export const TarotFace = memo(function TarotFace({ position }: { position: number }) {
  // Three pairs take turns: position 4 gives 4 % 3 = 1, the peaks. Each line reaches from the left
  // edge to at least the right one (seven waves of 20 from -70 end at 70), so closing it along the
  // bottom fills everything below. In the emblem's transform the point 256 256 lands in the middle
  // of the circle, and 512 units shrink to about 65.5.
  const [far, near] = HORIZONS[position % HORIZONS.length] ?? [];
  return (
    <Svg aria-hidden width="100%" height="100%" viewBox={VIEW_BOX} preserveAspectRatio="xMidYMid slice">
      <Sky color={SKIES[position] ?? NIGHT} />
      <Path d={stars(position, 36, 150)} fill={GOLD} opacity={0.7} />
      <G transform="translate(0 -12)" stroke={GOLD} fill="none">
        <Path d={rays(48 + (position % 4) * 8, 49, 54, 62)} strokeWidth={0.5} opacity={0.8} />
        <Circle r={46} fill={SKIES[position]} strokeWidth={1.1} />
        <Circle r={43.5} fill={NIGHT} fillOpacity={0.55} strokeWidth={0.4} />
        <Path d={EMBLEMS[position]} transform="scale(0.128) translate(-256 -256)" fill="#F0D78C" stroke="none" />
      </G>
      <Path d={`${far}V120H-70Z`} fill={NIGHT} fillOpacity={0.6} stroke={GOLD} strokeWidth={0.3} />
      <Path d={`${near}V120H-70Z`} fill={NIGHT} stroke={GOLD} strokeWidth={0.5} />
      <Rect x={-66} y={-116} width={132} height={232} rx={5} fill="none" stroke={GOLD} strokeWidth={0.8} />
    </Svg>
  );
});

/** An eye between two moons. It is the same upside down, so it doesn't tell how the card lies. */
export const TarotBack = memo(function TarotBack() {
  // The moon, sparks and stars are drawn for the upper half and repeated at 180 degrees; the stars
  // end above y = -48 for that reason. Whatever is added outside that pair must look the same
  // after half a turn. The 48 rays do: half a turn is 24 steps, so long falls on long.
  return (
    <Svg aria-hidden width="100%" height="100%" viewBox={VIEW_BOX} preserveAspectRatio="xMidYMid slice">
      <Sky color="#33306B" />
      {[0, 180].map((angle) => (
        <G key={angle} transform={`rotate(${angle})`} fill={GOLD}>
          <Path d={stars(1, 22, 62)} opacity={0.6} />
          <Path d="M-14-86a16 16 0 1 0 28 0a14.3 14.3 0 1 1-28 0Z" />
          <Path d={spark(0, -85, 7) + spark(-57, -107, 3.5) + spark(57, -107, 3.5) + spark(0, -55, 3)} />
        </G>
      ))}
      <G fill="none" stroke={GOLD}>
        <Rect x={-66} y={-116} width={132} height={232} rx={5} />
        <Path
          d="M-50-112H50a12 12 0 0 0 12 12V100a12 12 0 0 0-12 12H-50a12 12 0 0 0-12-12V-100a12 12 0 0 0 12-12Z"
          strokeWidth={0.4}
        />
        <Path d={rays(48, 36, 42, 49)} strokeWidth={0.6} />
        <Circle r={33} fill={NIGHT} strokeWidth={1.1} />
        <Circle r={30.5} strokeWidth={0.4} />
        <Path d="M-26 0Q0-26 26 0Q0 26-26 0Z" strokeWidth={1.4} />
        <Circle r={10.5} fill={GOLD} />
        <Path d="M0-9Q6 0 0 9Q-6 0 0-9Z" fill={NIGHT} stroke="none" />
      </G>
    </Svg>
  );
});
