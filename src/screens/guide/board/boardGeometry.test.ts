/*
 * Checks the board's arithmetic and the reading of location codes against numbers worked out by
 * hand. Most cases start from a phone's window and a row of four cards, to which they add the
 * options they are about.
 */
import { annotationPosition, boardGeometry, openingSpot } from './boardGeometry';
import { cleanLocationCode, railsOf, rotationOf } from './layoutCodes';

const PHONE = { width: 390, height: 844 };
const ROW = { locations: [['a', 'b', 'c', 'd']] };
/**
 * Allows a difference below 0.05, since widths such as 344 / 3.5 have no short decimal form.
 */
const near = (values: Record<string, number>) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, expect.closeTo(value, 1)]));

// (390 - 16 - 2.5 * 12) / 3.5 = 98.3.
test('a phone shows three and a half cards of a longer row', () => {
  const { board, slot } = boardGeometry(ROW, PHONE, false);
  expect(slot(0, 0)).toEqual(near({ width: 98.3, height: 137.6, top: 153.6, left: 118.3 }));
  expect(board).toEqual(near({ width: 772, height: 662.4 }));
});

// By width (1024 - 16 - 36) / 4 = 243, by height (768 - 16 - 128 - 8) / 2 = 308.
test('a large window fits the whole grid, by its width or by its height', () => {
  const window = { width: 1024, height: 768 };
  expect(boardGeometry(ROW, window, true).slot(0, 0).width).toBe(243);
  expect(boardGeometry({ locations: [['a'], ['b']] }, window, true).slot(0, 0).height).toBeCloseTo(308);
});

// With 'half', two indices make one card. Even an empty list of dividers widens the gaps by 50.
test.each([
  [{ horizontal: 'half', vertical: 'half' } as const, 2, 12, 8],
  [{ horizontal: 'tight' } as const, 1, 8, 8],
  [{ resource_dividers: [] }, 1, 62, 58],
])('%j: cards %i indices apart have gaps of %i and %i', (options, apart, across, down) => {
  const { slot } = boardGeometry({ ...ROW, ...options }, PHONE, false);
  const [first, next] = [slot(0, 0), slot(apart, apart)];
  expect(next).toMatchObject(near({ left: first.left + first.width + across, top: first.top + first.height + down }));
});

// Two lines take 48: 200 - 48 = 152 above, 200 + (140 - 48) / 2 = 246 beside.
test.each([
  ['top', 152, 100],
  ['bottom', 340, 100],
  ['left', 246, 0],
  ['right', 246, 200],
] as const)('two lines at the %s of a card', (position, top, left) => {
  const card = { top: 200, left: 100, width: 100, height: 140 };
  expect(annotationPosition({ x: 0, y: 0, text: 'a\nb', position }, card, 1)).toMatchObject({ top, left });
});

// The width overflows, so half the frame counts; the height fits, so its own half does.
test('the board opens on the middle of the cards, or on the first ones of those that overflow', () => {
  expect(openingSpot({ left: 108, top: 100, width: 900, height: 200 }, PHONE)).toMatchObject({ x: 100 + 195, y: 200 });
});

// In the last code the rail isn't at the end, so nothing is cut off.
test.each([
  ['02210_back', '02210', undefined, ''],
  ['02210_rotate_left', '02210', 'left', ''],
  ['02210_back_rotate', '02210', 'right', ''],
  ['02210_invert_mini_RAIL_NW', '02210', 'invert', 'NW'],
  ['02210_RAIL_N_x', '02210_RAIL_N_x', undefined, ''],
])('the code %s', (code, card, rotation, rails) => {
  expect([cleanLocationCode(code), rotationOf(code), railsOf(code).join('')]).toEqual([card, rotation, rails]);
});
