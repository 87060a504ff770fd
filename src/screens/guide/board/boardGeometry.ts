import type { LocationAnnotation, LocationArrow, LocationLayout } from '@/content/guides/layoutTypes';
import { CARD_RATIO } from '@/ui/style/device';
import type { Size, Spot } from '@/ui/zoom/place';

/** Where everything of a layout lies, in points at scale 1. */

export interface Box extends Size {
  top: number;
  left: number;
}

/** The room for resource markers beside and under a card. */
export const DIVIDER = 50;
const EDGE = 8;

const ARROWS = {
  long: ['long_arrow', 1.5],
  long_single: ['long_single_arrow', 2],
  swoop: ['swoop_arrow', 2],
  swoop_right: ['swoop_arrow_right', 2],
} as const;

export type BoardGeometry = ReturnType<typeof boardGeometry>;

/** With `fitAll` the whole grid fits the window; otherwise up to three and a half cards fill its width. */
export function boardGeometry(layout: LocationLayout, window: Size, fitAll: boolean) {
  const [rows, columns] = [layout.locations.length, layout.locations[0]?.length ?? 1];
  // how many indices make one card
  const [across, down] = [layout.horizontal === 'half' ? 2 : 1, layout.vertical === 'half' ? 2 : 1];
  const divider = layout.resource_dividers ? DIVIDER : 0;
  const columnGap = layout.horizontal === 'tight' ? 8 : 12;

  const fitted = fitAll || columns / across <= 3 ? columns / across : 3.5;
  const byWidth = (window.width - 2 * EDGE - columnGap * (fitted - 1)) / fitted;
  const byHeight = (window.height - 2 * EDGE - 128 - EDGE * (rows / down - 1)) / (rows / down) / CARD_RATIO;
  const width = fitAll ? Math.min(byWidth, byHeight) : byWidth;
  const height = width * CARD_RATIO;
  const step = { x: width + columnGap, y: height + EDGE + divider };
  const unit = { x: step.x / across, y: step.y / down };

  return {
    board: { width: unit.x * (columns + 3 * across), height: 2 * EDGE + unit.y * (rows + 3 * down) + 64 },
    /** In the card area. */
    slot: (x: number, y: number): Box => ({
      top: EDGE + ((height + EDGE) / down) * (y + down) + divider * y,
      left: EDGE + unit.x * (x + across) + divider * x,
      width,
      height,
    }),
    /** In the card area. */
    arrow(arrow: LocationArrow): { box: Box; glyph: string; size: number } {
      const [glyph, usual] = (arrow.type && ARROWS[arrow.type]) ?? ['short_arrow', 0.5];
      const size = arrow.size ?? usual;
      const box = {
        left: step.x * (arrow.x + 1) + 4,
        top: step.y * (arrow.y + 1) + 4,
        width: step.x * (arrow.width ?? size),
        height: step.y * (arrow.height ?? size),
      };
      return { box, glyph, size: Math.min(step.x, step.y) * size };
    },
    /** Of a decoration, on the board. */
    point: (x: number, y: number) => ({
      x: unit.x * (x + across + 3 / across) + EDGE,
      y: unit.y * (y + down + 2 / down) + EDGE,
    }),
  };
}

export function annotationPosition(annotation: LocationAnnotation, card: Box, fontScale: number): Box {
  const size = { width: card.width * (annotation.width ?? 1), height: card.height * (annotation.height ?? 1) };
  const textHeight = fontScale * 24 * annotation.text.split('\n').length;
  const beside = card.top + (card.height - textHeight) / 2;
  switch (annotation.position) {
    case 'top':
      return { ...size, top: card.top - textHeight + card.height - size.height, left: card.left };
    case 'bottom':
      return { ...size, top: card.top + card.height, left: card.left };
    case 'left':
      return { ...size, top: beside, left: card.left - size.width };
    case 'right':
      return { ...size, top: beside, left: card.left + card.width };
    default:
      return { ...size, top: 0, left: 0 };
  }
}

/** The box around all of them. */
export function around(boxes: readonly Box[]): Box {
  const top = Math.min(...boxes.map((box) => box.top));
  const left = Math.min(...boxes.map((box) => box.left));
  return {
    top,
    left,
    width: Math.max(...boxes.map((box) => box.left + box.width)) - left,
    height: Math.max(...boxes.map((box) => box.top + box.height)) - top,
  };
}

/** The cards in the middle of the frame; where they don't fit, their first ones at its edge. */
export function openingSpot(cards: Box, frame: Size): Spot {
  const x = cards.left - EDGE + Math.min(cards.width + 2 * EDGE, frame.width) / 2;
  const y = cards.top - EDGE + Math.min(cards.height + 2 * EDGE, frame.height) / 2;
  return { x, y, across: 0.5, down: 0.5 };
}
