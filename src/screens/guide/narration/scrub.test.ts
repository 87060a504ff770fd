/*
 * Plays whole drags through `grab`, `move` and `release`, without drawing a slider.
 */
import { grab, move, release } from './scrub';

type Offsets = [dx: number, dy: number][];

// biome-ignore format: a table
test.each<[string, number, Offsets, number | undefined]>([
  ['along the track', 200, [[20, 0], [40, 5]], 70],
  ['far below it, at a quarter of the speed', 200, [[0, 100], [40, 100]], 55],
  ['far above it, at a tenth', 200, [[0, -130], [-40, -130]], 48],
  ['beyond its end', 200, [[500, 0]], 100],
  ['a tap', 200, [[0, 0]], undefined],
  ['a track without a width', 0, [[40, 0]], undefined],
])('a drag from the middle of 100 seconds: %s', (_, width, offsets, position) => {
  // A new rate counts from the next move on: [0, 100] only sets 0.25, then 40 sideways adds 10,
  // and 110 of 200 is second 55.
  const drag = offsets.reduce((before, [dx, dy]) => move(before, dx, dy), grab(0.5, width));
  expect(release(drag, width, 100)).toBe(position);
});
