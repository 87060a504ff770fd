/*
 * Checks card widths for several windows, and that the columns still fit after rounding.
 */
import { gridCardWidth } from './gridLayout';

test.each([
  [360, 8, 8, false, 168, 2],
  [411, 8, 8, false, 126.3, 3],
  [1024, 8, 8, false, 119, 8],
  [768, 12, 8, true, 240, 3],
  [1000, 8, 2, false, 488, 2],
])('a window %i wide (space %i, at most %i a row, tablet: %s): cards %f wide in %i columns', (...given) => {
  const [window, space, most, isTablet, width, columns] = given;
  const found = gridCardWidth(window, space, most, isTablet);
  expect(found).toBeCloseTo(width, 1);
  // For example (360 - 8) / (168 + 8) is exactly 2.
  expect(Math.floor((window - space) / (found + space))).toBe(columns);
});
