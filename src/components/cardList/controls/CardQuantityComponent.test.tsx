/*
 * Feeds each result of nextCount into the next call, starting from 0.
 */
import { nextCount } from './CardQuantityComponent';

test.each([
  [2, undefined, [1, 2, 0, 1]],
  [2, 1, [1, 2, 1, 2]],
  [0, undefined, [0, 0, 0, 0]],
])('taps up to %i, at least %o', (limit, min, counts) => {
  let count = 0;
  expect(counts.map(() => (count = nextCount(count, limit, min)))).toEqual(counts);
});
