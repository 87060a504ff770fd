import { memo, useId } from 'react';
import { StyleSheet } from 'react-native';
import { Defs, Path, Pattern, Svg } from '@/platform/svg';
import { factionDrawing } from './factionDrawings';

const DESIGN_HEIGHT = 48;
const RADIUS = 8;

interface FactionPatternProps {
  width: number;
  height: number;
  /** A class, "dual", "mythos" or "campaign"; all others have the neutral pattern. */
  faction: string;
  /** The header has no colour of its own. */
  transparent?: boolean;
  /** The lower corners are round too. */
  fullRound?: boolean;
}

/** The faint drawing behind a header, in its upper left corner. */
export const FactionPattern = memo(function FactionPattern(props: FactionPatternProps) {
  const { width, height, faction, transparent, fullRound } = props;
  // the names are common to all drawings of a web page
  const id = useId();
  const drawing = factionDrawing(faction);
  const stretched = drawing.stretches && width >= drawing.width;
  const color = drawing.color ?? (transparent || faction === 'campaign' ? '#000' : '#FFF');
  return (
    <Svg
      aria-hidden
      width={width}
      height={height}
      viewBox={`0 0 ${width} ${height}`}
      // where a scroll bar takes room, the header is less wide: the drawing ends with it
      preserveAspectRatio="xMinYMin slice"
      style={[styles.layer, { opacity: patternOpacity(faction, transparent) }]}
    >
      <Defs>
        <Pattern
          id={id}
          patternUnits="userSpaceOnUse"
          patternContentUnits="userSpaceOnUse"
          width={stretched ? width : drawing.width}
          height={height}
          viewBox={`0 0 ${stretched ? width : drawing.width} ${height}`}
          patternTransform={`scale(${stretched ? width / drawing.width : 1} ${height / DESIGN_HEIGHT})`}
        >
          {drawing.fill ? <Path d={drawing.fill} fill={color} /> : null}
          {drawing.lines ? (
            <Path d={drawing.lines} fill="none" stroke={color} strokeWidth={drawing.thickness} strokeLinecap="round" />
          ) : null}
        </Pattern>
      </Defs>
      <Path d={outline(width, height, fullRound)} fill={`url(#${id})`} />
    </Svg>
  );
});

function patternOpacity(faction: string, transparent = false): number {
  if (faction === 'campaign') return 0.15;
  return transparent || faction === 'seeker' || faction === 'neutral' ? 0.07 : 0.1;
}

function outline(width: number, height: number, fullRound = false): string {
  const corner = (x: number, y: number) => `a${RADIUS} ${RADIUS} 0 0 1 ${x * RADIUS} ${y * RADIUS}`;
  const bottom = fullRound ? `V${height - RADIUS}${corner(-1, 1)}H${RADIUS}${corner(-1, -1)}` : `V${height}H0`;
  return `M0 ${RADIUS}${corner(1, -1)}H${width - RADIUS}${corner(1, 1)}${bottom}Z`;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, maxWidth: '100%', pointerEvents: 'none' },
});
