/*
 * Draws the whole card back as one picture whose origin is the middle of the card, so rays can be
 * turned with a plain rotation and shapes mirrored by changing signs. Later shapes cover earlier
 * ones, so the grounds come first.
 */
import { Circle, G, Path, Rect, Svg } from '@/platform/svg';

const NIGHT = '#24303C';
const GOLD = '#C9A75B';
/**
 * Angles from 0 to 345 in steps of 15; multiples of 30 get the long ray, so long and short ones
 * alternate.
 */
const RAYS = Array.from({ length: 24 }, (_, i) => i * 15);

/** The back of a player card, a keyhole in a ring of rays; it fills its parent. */
export const CardBack = () => (
  <Svg width="100%" height="100%" viewBox="-50 -70 100 140" aria-hidden>
    <Rect x={-50} y={-70} width={100} height={140} rx={5} fill="#161E27" />
    <G fill="none" stroke={GOLD}>
      <Rect x={-45} y={-65} width={90} height={130} rx={3} fill={NIGHT} strokeWidth={0.9} />
      <Path
        d="M-34-62H34A8 8 0 0 0 42-54V54A8 8 0 0 0 34 62H-34A8 8 0 0 0-42 54V-54A8 8 0 0 0-34-62Z"
        strokeWidth={0.4}
      />
      <Path d="M0-58 39 0 0 58-39 0Z" strokeWidth={0.4} opacity={0.6} />
      {RAYS.map((angle) => (
        <Path
          key={angle}
          d={`M0-22V${angle % 30 ? -26 : -30}`}
          transform={`rotate(${angle})`}
          strokeWidth={0.7}
          strokeLinecap="round"
        />
      ))}
      <Circle r={19} strokeWidth={1.1} fill="#161E27" />
      <Circle r={16.5} strokeWidth={0.4} />
    </G>
    <Path
      d="M-2.4-.2A5.2 5.2 0 1 1 2.4-.2L4.6 10.5H-4.6ZM0-48l2.5 4L0-40l-2.5-4ZM0 48l2.5-4L0 40l-2.5 4Z"
      fill={GOLD}
    />
  </Svg>
);
