/*
 * Shows the table of a scenario: an optional note on top, and under it a board that can be panned
 * and zoomed. `layOut` turns the layout, the frame and the font scale into card places, the size
 * of the content and the spot to open on; the component draws from that result. Cards and arrows
 * are placed in the card area, decorations on the board, whose corner lies `MARGIN` further up and
 * left. The order of drawing sets the layers: bottom decorations, cards, arrows, then the other
 * decorations.
 */
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import type { LocationDecoration, LocationLayout } from '@/content/guides/layoutTypes';
import { Circle, Line, Svg } from '@/platform/svg';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ScreenOptions } from '@/ui/navigation/options';
import { centredColumn } from '@/ui/navigation/ScreenColumn';
import type { PropsOf } from '@/ui/navigation/screens';
import { isTablet, MAX_WIDTH } from '@/ui/style/device';
import { ownColors } from '@/ui/style/ownColors';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { PanPinchView } from '@/ui/zoom/PanPinchView';
import type { Size } from '@/ui/zoom/place';
import { useFrame } from '@/ui/zoom/useFrame';
import { annotationPosition, around, type BoardGeometry, boardGeometry, openingSpot } from './boardGeometry';
import { LocationCard, type LocationCardProps } from './LocationCard';
import { cleanLocationCode, rotationOf } from './layoutCodes';

/** Around the card area. */
const MARGIN = 2 * m;

/** The grid row by row, then the cards that lie freely. */
function cardsOf(layout: LocationLayout, { slot }: BoardGeometry): LocationCardProps[] {
  // Compared by cleaned code, so `02210_back` finds the entry of `02210`, and cards that share a
  // code share their marks.
  const marksOf = (code: string) => layout.location_names?.find((entry) => entry.code === cleanLocationCode(code));
  // The indices are the coordinates: `y` is the row and `x` the place in it. Annotations and
  // dividers are matched by the same pair.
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
  // A free card turns by its own `rotate`, not by an ending of its code, and has neither
  // annotations nor dividers.
  const free = layout.cards?.map(({ code, x, y, rotate }) => ({
    code,
    slot: slot(x, y),
    marks: marksOf(code),
    rotate,
  }));
  // The free cards come last so that they are painted over the grid where they overlap it.
  return [...grid, ...(free ?? [])];
}

/** The window's height less the frame's, as far as the size of the cards allows for it. */
const BARS = 96;

/**
 * Works outwards from the cards: their size and places first, then the bounds, then the spot to
 * open on, and last the padding and content size that let this spot lie in the middle of the
 * frame.
 */
function layOut(layout: LocationLayout, frame: Size, fontScale: number) {
  // Two lines of 24, the height of an annotation with one line break.
  const textRoom = 48 * fontScale;
  // A frame 700 high, with annotations and a font scale of 1, counts as 700 + 96 - 48 = 748. The
  // height affects the cards' size only when the whole grid has to fit.
  const window = { width: frame.width, height: frame.height + BARS - (layout.annotations ? textRoom : 0) };
  const geometry = boardGeometry(layout, window, isTablet || frame.width >= MAX_WIDTH);
  const cards = cardsOf(layout, geometry);
  // Blank slots count here, so that the content covers the whole grid.
  const all = around(cards.map(({ slot }) => slot));
  // Only what can be seen: blanks drop out, but their texts above or below still count. Without
  // this, the board could open on an empty corner.
  const shown = cards.flatMap(({ code, slot, annotations = [] }) => [
    ...(code === 'blank' ? [] : [slot]),
    ...annotations
      .filter(({ position }) => position === 'top' || position === 'bottom')
      .map((annotation) => ({ ...annotationPosition(annotation, slot, fontScale), height: textRoom })),
  ]);
  // A board of nothing but blanks falls back to `all`, because `around` gives infinite bounds for
  // an empty list.
  const middle = openingSpot(shown.length ? around(shown) : all, frame);
  // From the card area to the board, by the same shift as the inset of `cardArea`.
  const [x, y] = [middle.x + MARGIN, middle.y + MARGIN];
  // A small board gets more table around it, or its cards could not lie in the middle of the frame.
  const origin = { left: Math.max(0, frame.width / 2 - x), top: Math.max(0, frame.height / 2 - y) };
  const { board } = geometry;
  // At least half a frame must follow the spot on the right and below. With a frame 390 wide and
  // `x` at 100, `origin.left` is 95, the spot lies at 195, and the width is at least 95 + 100 +
  // 195 = 390.
  const content = {
    width: origin.left + Math.max(Math.max(board.width, all.left + all.width) + 2 * MARGIN, x + frame.width / 2),
    height: origin.top + Math.max(Math.max(board.height, all.top + all.height) + 2 * MARGIN, y + frame.height / 2),
  };
  const spot = { ...middle, x: origin.left + x, y: origin.top + y };
  return { geometry, cards, origin, content, spot };
}

/** The screen "Guide.LocationSetup": how the locations of a scenario are laid out on the table. */
export function LocationSetupView({ step }: PropsOf<'Guide.LocationSetup'>) {
  const { backgroundStyle, borderStyle, colors, fontScale, width } = useStyle();
  const [frame, onLayout] = useFrame();
  // The height is that of the measured frame, while the width comes from the style context.
  const { geometry, cards, origin, content, spot } = useMemo(
    () => layOut(step, { width, height: frame.height }, fontScale),
    [step, width, frame.height, fontScale],
  );
  // Anything but 'blue', a missing color included, gets the resolution color.
  const colorOf = (color?: string) => colors.campaign.text[color === 'blue' ? 'interlude' : 'resolution'];
  // Called once for each side of the cards. A decoration without a `layer` goes above them.
  const decorations = (under: boolean) => (
    <Decorations
      decorations={step.decorations?.filter(({ layer }) => (layer === 'bottom') === under)}
      {...{ geometry, colorOf }}
    />
  );
  return (
    <View style={[styles.screen, backgroundStyle]}>
      {step.note ? (
        <ScrollView style={[styles.note, borderStyle]} contentContainerStyle={centredColumn(MAX_WIDTH)} tabIndex={0}>
          <BulletedText text={step.note} bulletType="none" />
        </ScrollView>
      ) : null}
      <View style={styles.table} onLayout={onLayout}>
        <PanPinchView frame={frame} content={content} minScale={0.25} maxScale={4} spot={spot} label={step.text}>
          <View style={[StyleSheet.absoluteFill, origin]}>
            {decorations(true)}
            <View style={styles.cardArea}>
              {cards.map((card, i) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: codes repeat, and the layout never changes
                <LocationCard key={i} {...card} />
              ))}
              {step.arrows?.map((arrow) => {
                const { box, glyph, size } = geometry.arrow(arrow);
                // Turns the glyph alone; its box keeps its place and size.
                const turned = arrow.rotation ? { transform: [{ rotate: arrow.rotation }] } : undefined;
                return (
                  <View key={JSON.stringify(arrow)} style={[styles.arrow, box, { opacity: arrow.opacity }, ownColors]}>
                    <AppIcon name={glyph} size={size} color={colorOf(arrow.color)} style={turned} />
                  </View>
                );
              })}
            </View>
            {decorations(false)}
          </View>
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

/**
 * The drawing has the size of the board and starts at its corner, outside the card area, because
 * `point` gives places on the board.
 */
function Decorations({ decorations, geometry: { board, point }, colorOf }: DecorationsProps) {
  if (!decorations?.length) return null;
  return (
    <View style={styles.canvas}>
      <Svg {...board} aria-hidden>
        {decorations.map((decoration) => {
          // A circle has its centre at the start and its rim through the end: from (100, 100) to
          // (130, 140) the radius is 50.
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

/**
 * `canvas` and `arrow` let touches through to the cards. `cardArea` must keep the inset that
 * `layOut` reckons with, or the opening spot would be off.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  note: { flexGrow: 0, maxHeight: '30%', borderBottomWidth: StyleSheet.hairlineWidth },
  table: { flex: 1, overflow: 'hidden' },
  cardArea: { position: 'absolute', inset: MARGIN },
  canvas: { position: 'absolute', pointerEvents: 'none' },
  arrow: { position: 'absolute', alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
