/*
 * Pins the arithmetic of moving, enlarging and placing content with small numbers that can be
 * checked by hand.
 */
import { keepInside, placeOn, zoomAround } from './place';

test('what lies under the fingers stays there', () => {
  const before = { scale: 1, x: 10, y: 0 };
  // The factor 2 doubles the way from the point, so x becomes 50 - 40 * 2 = -30.
  const after = zoomAround(before, 2, 50, -30);
  const shownAt = ({ scale, x, y }: typeof before) => [(50 - x) / scale, (-30 - y) / scale];
  expect(shownAt(after)).toEqual(shownAt(before));
});

test('content can be moved as far as its edge, and not at all while it is smaller than the frame', () => {
  const frame = { width: 100, height: 200 };
  // Enlarged, the content measures 160: 30 over on each side across, but less than the height of
  // 200.
  const moved = keepInside({ scale: 2, x: 500, y: 500 }, frame, { width: 80, height: 80 });
  expect(moved).toEqual({ scale: 2, x: 30, y: 0 });
});

test('a spot of enlarged content comes to its share of the frame, as far as the edges allow', () => {
  // Across gives -25 + 200 = 175, within 350; down gives 100, cut to 50.
  const place = placeOn(
    { x: 100, y: 0, across: 0.25, down: 0.5 },
    2,
    { width: 100, height: 100 },
    { width: 400, height: 100 },
  );
  expect(place).toEqual({ scale: 2, x: 175, y: 50 });
});
