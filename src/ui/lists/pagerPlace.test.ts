/*
 * Checks that pages 100 wide keep the current one until x is at least 55 from its start.
 */
import { pageAt } from './pagerPlace';

test.each([
  ['a finger resting in the middle changes nothing', 152, 1, 1],
  ['the next page has come further in', 156, 1, 2],
  ['back to the page before', 44, 1, 0],
  ['a bounce at the end', 500, 3, 3],
  ['a long way at once', 310, 0, 3],
])('%s', (_, x, current, expected) => {
  expect(pageAt(x, 100, 4, current)).toBe(expected);
});
