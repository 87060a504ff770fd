import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import type { LocationDecoration, LocationLayout } from '@/content/guides/layoutTypes';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ScreenOptions } from '@/ui/navigation/options';
import { centredColumn } from '@/ui/navigation/ScreenColumn';
import type { PropsOf } from '@/ui/navigation/screens';
import { isTablet, MAX_WIDTH, NOTCH_BOTTOM_PADDING } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { PanPinchView } from '@/ui/zoom/PanPinchView';
import { useFrame } from '@/ui/zoom/useFrame';
import { annotationPosition, around, type BoardGeometry, boardGeometry, openingSpot } from './boardGeometry';
import { LocationCard, type LocationCardProps } from './LocationCard';
import { cleanLocationCode, rotationOf } from './layoutCodes';

/** Around the card area. */
const MARGIN = 2 * m;

/** The grid row by row, then the cards that lie freely. */
function cardsOf(layout: LocationLayout, { slot }: BoardGeometry): LocationCardProps[] {
  const marksOf = (code: string) => layout.location_names?.find((entry) => entry.code === cleanLocationCode(code));
  const grid = layout.locations.flatMap((row, y) =>
    row.map((code, x) => ({
      code,
      slot: slot(x, y),
      marks: marksOf(code),
      rotate: rotationOf(code),
      annotations: layout.annotations?.filter((annotation) => annotation.x === x && annotation.y === y),
      dividers: layout.resource_dividers?.[y]?.[x],
    })),
  );
  const free = layout.cards?.map(({ code, x, y, rotate }) => ({
    code,
    slot: slot(x, y),
    marks: marksOf(code),
    rotate,
  }));
  return [...grid, ...(free ?? [])];
}

/** The screen "Guide.LocationSetup": how the locations of a scenario are laid out on the table. */
export function LocationSetupView({ step }: PropsOf<'Guide.LocationSetup'>) {
  const { backgroundStyle, borderStyle, colors, fontScale, height, width } = useStyle();
  const [frame, onLayout] = useFrame();
  const { geometry, cards, content, spot } = useMemo(() => {
    // the note takes from the room that the cards are fitted into
    const window = { width, height: Math.min(height, frame.height + 96) };
    const geometry = boardGeometry(step, window, isTablet || width >= MAX_WIDTH);
    const cards = cardsOf(step, geometry);
    const all = around(cards.map(({ slot }) => slot));
    const shown = cards.flatMap(({ code, slot, annotations = [] }) => [
      ...(code === 'blank' ? [] : [slot]),
      ...annotations
        .filter(({ position }) => position === 'top')
        .map((top) => annotationPosition(top, slot, fontScale)),
    ]);
    const { x, y, ...middle } = openingSpot(shown.length ? around(shown) : all, { width, height: frame.height });
    const content = {
      width: Math.max(geometry.board.width, all.left + all.width) + 2 * MARGIN,
      height: Math.max(geometry.board.height, all.top + all.height) + 2 * MARGIN,
    };
    return { geometry, cards, content, spot: { ...middle, x: x + MARGIN, y: y + MARGIN } };
  }, [step, width, height, frame.height, fontScale]);
  const colorOf = (color?: string) => colors.campaign.text[color === 'blue' ? 'interlude' : 'resolution'];
  const decorations = (under: boolean) => (
    <Decorations
      decorations={step.decorations?.filter(({ layer }) => (layer === 'bottom') === under)}
      {...{ geometry, colorOf }}
    />
  );
  return (
    <View style={[styles.screen, backgroundStyle]}>
      {step.note ? (
        <ScrollView style={[styles.note, borderStyle]} contentContainerStyle={centredColumn(MAX_WIDTH)}>
          <BulletedText text={step.note} bulletType="none" />
        </ScrollView>
      ) : null}
      <View style={styles.table} onLayout={onLayout}>
        <PanPinchView frame={frame} content={content} minScale={0.25} maxScale={4} spot={spot} label={step.text}>
          {decorations(true)}
          <View style={styles.cardArea}>
            {cards.map((card, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: codes repeat, and the layout never changes
              <LocationCard key={i} {...card} />
            ))}
            {step.arrows?.map((arrow) => {
              const { box, glyph, size } = geometry.arrow(arrow);
              const turned = arrow.rotation ? { transform: [{ rotate: arrow.rotation }] } : undefined;
              return (
                <View key={JSON.stringify(arrow)} style={[styles.arrow, box, { opacity: arrow.opacity }]}>
                  <AppIcon name={glyph} size={size} color={colorOf(arrow.color)} style={turned} />
                </View>
              );
            })}
          </View>
          {decorations(false)}
        </PanPinchView>
      </View>
    </View>
  );
}

LocationSetupView.options = { layout: { wholeWindow: true } } satisfies ScreenOptions;

interface DecorationsProps {
  decorations?: LocationDecoration[];
  geometry: BoardGeometry;
  colorOf: (color?: string) => string;
}

function Decorations({ decorations, geometry: { board, point }, colorOf }: DecorationsProps) {
  if (!decorations?.length) return null;
  return (
    <View style={styles.canvas}>
      <Svg {...board} aria-hidden>
        {decorations.map((decoration) => {
          const [from, to] = [point(decoration.start_x, decoration.start_y), point(decoration.end_x, decoration.end_y)];
          const key = JSON.stringify(decoration);
          const stroke = { stroke: colorOf(decoration.color), strokeWidth: 4, fill: 'none' };
          return decoration.type === 'circle' ? (
            <Circle key={key} cx={from.x} cy={from.y} r={Math.hypot(to.x - from.x, to.y - from.y)} {...stroke} />
          ) : (
            <Line key={key} x1={from.x} y1={from.y} x2={to.x} y2={to.y} {...stroke} />
          );
        })}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingBottom: NOTCH_BOTTOM_PADDING },
  note: { flexGrow: 0, maxHeight: '30%', borderBottomWidth: StyleSheet.hairlineWidth },
  table: { flex: 1, overflow: 'hidden' },
  cardArea: { position: 'absolute', inset: MARGIN },
  canvas: { position: 'absolute', pointerEvents: 'none' },
  arrow: { position: 'absolute', alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
