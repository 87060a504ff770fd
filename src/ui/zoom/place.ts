/** How a view that can be moved and enlarged lies in its frame. */

export interface Size {
  width: number;
  height: number;
}

export type Place = {
  scale: number;
  /** The content's middle from the frame's, in points of the frame. */
  x: number;
  y: number;
};

/** Inside the frame along the sides where the content is smaller; elsewhere it may not leave the frame's edge. */
export function keepInside({ scale, x, y }: Place, frame: Size, content: Size): Place {
  'worklet';
  const across = Math.max(0, (content.width * scale - frame.width) / 2);
  const down = Math.max(0, (content.height * scale - frame.height) / 2);
  return { scale, x: Math.max(-across, Math.min(across, x)), y: Math.max(-down, Math.min(down, y)) };
}

/** Enlarges around a point of the frame, which keeps what it shows. The point counts from the frame's middle. */
export function zoomAround(place: Place, scale: number, x: number, y: number): Place {
  'worklet';
  const factor = scale / place.scale;
  return { scale, x: x - (x - place.x) * factor, y: y - (y - place.y) * factor };
}

/** A point of the content, and where in the frame it is wanted: 0 at the left or top edge, 1 at the other. */
export interface Spot {
  x: number;
  y: number;
  across: number;
  down: number;
}

/** As near to the wish as the content's edges allow. */
export function placeOn(spot: Spot, scale: number, frame: Size, content: Size): Place {
  const x = (spot.across - 0.5) * frame.width - (spot.x - content.width / 2) * scale;
  const y = (spot.down - 0.5) * frame.height - (spot.y - content.height / 2) * scale;
  return keepInside({ scale, x, y }, frame, content);
}
