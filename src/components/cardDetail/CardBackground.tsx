/*
 * Draws the background of asset, event and skill cards. CardBackground settles the two colours and
 * picks a frame by type; each frame lays its shapes inside Frame, which gives them a common 96 by
 * 128 coordinate space stretched to the wanted size. Shapes are painted in the order they stand,
 * so moving one changes what it covers.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Circle, Ellipse, Path, Rect, Svg } from '@/platform/svg';
import { CARD_COLORS, dark15, dualLightText, light30, medium } from '@/ui/style/theme';

/** The frames of drawn cards, in units of a 96th of their width. What is written on them relies on where areas begin. */

export const FRAME_WIDTH = 96;
export const FRAME_HEIGHT = 128;
const CORNER = 4;

interface FrameProps {
  width: number;
  height: number;
  /** Fill and outline. */
  faction?: string;
  border?: string;
}

/**
 * The light ground of Frame shows through the class colour wherever this opacity is used.
 */
const TINT = 0.3;
const LINE = 1.2;

/**
 * Width and height are stretched separately, so the shapes fill the box at any ratio. The corner
 * belongs to the surrounding view and has to be scaled by hand: a width of 192 turns 4 units into
 * 8.
 */
function Frame({ width, height, children }: FrameProps & { children: ReactNode }) {
  const corner = (CORNER * width) / FRAME_WIDTH;
  return (
    <View style={{ width, height, borderRadius: corner, overflow: 'hidden', backgroundColor: light30 }}>
      <Svg
        width={width}
        height={height}
        viewBox={`0 0 ${FRAME_WIDTH} ${FRAME_HEIGHT}`}
        preserveAspectRatio="none"
        aria-hidden
      >
        {children}
      </Svg>
    </View>
  );
}

/** Where an asset's or event's cost is written. */
const CostMedallion = () => (
  <>
    <Circle cx={16} cy={16} r={11.5} fill={light30} stroke={dark15} strokeWidth={0.8} />
    <Ellipse cx={16} cy={13.75} rx={10.5} ry={9.75} fill={dark15} />
  </>
);

/**
 * Two half arcs from the left edge make an oval from x 6 to 90 and y 9.6 to 76.8. It is closed, so
 * other paths can be joined to it.
 */
const OVAL = 'M6 43.2a42 33.6 0 1 0 84 0a42 33.6 0 1 0 -84 0Z';
/**
 * A continuation without a start of its own: the path before it must have brought the pen to 96,
 * 62.4. Its lowest point, 76.8, touches the bottom of the oval.
 */
const BELOW_OVAL = 'C82 72.5 66 76.8 48 76.8C30 76.8 14 72.5 0 62.4';

/**
 * The oval is drawn tinted first, then put into the solid upper area a second time, where the
 * evenodd rule makes it a hole that lets the tint show. The top bar and medallion come last
 * because they overlap the oval.
 */
function AssetCardFrame(props: FrameProps) {
  const { faction, border } = props;
  return (
    <Frame {...props}>
      <Path d={OVAL} fill={faction} fillOpacity={TINT} />
      <Path d={`M0 0H96V62.4${BELOW_OVAL}Z${OVAL}`} fill={faction} fillRule="evenodd" />
      <Path d="M0 112Q48 122 96 112V128H0Z" fill={faction} />
      <Path d={`${OVAL}M96 62.4${BELOW_OVAL}M0 112Q48 122 96 112`} fill="none" stroke={border} strokeWidth={LINE} />
      <Path d="M0 0H96V11.2H0Z" fill={light30} stroke={border} strokeWidth={LINE} />
      <CostMedallion />
    </Frame>
  );
}

const EVENT_CORNERS = 'M0 0H27.2L0 27.2ZM96 0H68.8L96 27.2Z';
const EVENT_LOWER = 'M0 49.6L24 75.2H72L96 49.6V128H0Z';
const SCROLL = `M8 72Q48 68 88 72C91.5 80 84.5 88 88 96C91.5 104 84.5 112 88 120
  Q48 124 8 120C4.5 112 11.5 104 8 96C4.5 88 11.5 80 8 72Z`;

function EventCardFrame(props: FrameProps) {
  const { faction, border } = props;
  return (
    <Frame {...props}>
      <Rect width={96} height={73.6} fill={faction} fillOpacity={TINT} />
      <Path d={EVENT_CORNERS + EVENT_LOWER} fill={faction} stroke={border} strokeWidth={LINE} />
      <Path d={SCROLL} fill={light30} stroke={border} strokeWidth={LINE} />
      <CostMedallion />
    </Frame>
  );
}

/**
 * The right strip mirrors the left one, each x being 96 minus its partner, so a change to one side
 * needs the same change on the other.
 */
const SKILL_SIDES = `M0 0H8C4.5 14 11.5 24 8 36C4.5 48 11.5 60 8 72C4.5 84 11.5 96 8 108C7 114 4.5 119 0 123Z
  M96 0H88C91.5 14 84.5 24 88 36C91.5 48 84.5 60 88 72C91.5 84 84.5 96 88 108C89 114 91.5 119 96 123Z`;

function SkillCardFrame(props: FrameProps) {
  const { faction, border } = props;
  return (
    <Frame {...props}>
      <Rect width={96} height={83.2} fill={faction} fillOpacity={TINT} />
      <Path d="M0 83.2H96V128H0Z" fill={light30} stroke={border} strokeWidth={LINE} />
      <Path d={SKILL_SIDES} fill={faction} stroke={border} strokeWidth={LINE} />
      <Path d="M0 0H96V12H0Z" fill={light30} stroke={border} strokeWidth={LINE} />
      <Circle cx={14} cy={11} r={8} fill={faction} />
    </Frame>
  );
}

interface CardBackgroundProps {
  /** Only assets, events and skills have a frame. */
  type: string;
  /** Of several classes. */
  dual: boolean;
  faction: string;
  width: number;
  height: number;
}

export function CardBackground({ type, dual, faction, width, height }: CardBackgroundProps) {
  // The own-property check keeps a name inherited from Object, such as "toString", from being
  // taken for a class. An unknown class leaves both colours undefined.
  const own = Object.hasOwn(CARD_COLORS, faction) ? CARD_COLORS[faction as keyof typeof CARD_COLORS] : undefined;
  const colors = dual ? { faction: dualLightText, border: medium } : { faction: own?.background, border: own?.border };
  switch (type) {
    case 'asset':
      return <AssetCardFrame width={width} height={height} {...colors} />;
    case 'event':
      return <EventCardFrame width={width} height={height} {...colors} />;
    case 'skill':
      return <SkillCardFrame width={width} height={height} {...colors} />;
    default:
      return null;
  }
}
