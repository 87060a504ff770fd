/*
 * Checks where a dragged row lands, and how the others shift and are then reordered around it.
 */
import { dropIndex, moveItem, shiftOf } from './dragOrder';

test.each([
  [0, 0, 0],
  [0, 9, 0],
  [0, 10, 1],
  [0, 49, 1],
  [0, 50, 2],
  [0, 900, 2],
  [2, -9, 2],
  [2, -10, 1],
  [2, -30, 0],
  [1, -10, 0],
])('row %i dragged by %i ends up at %i', (from, distance, to) => {
  // From row 0, a drag of 49 passes row 1 and has 29 left, just under half of row 2's 60.
  expect(dropIndex([20, 20, 60], from, distance)).toBe(to);
});

test('the others make room and then stand there', () => {
  const shifts = [0, 1, 2, 3].map((index) => shiftOf(index, 0, 2, 20));
  expect(shifts).toEqual([0, -20, -20, 0]);
  expect(moveItem(['a', 'b', 'c', 'd'], 0, 2)).toEqual(['b', 'c', 'a', 'd']);
  expect(moveItem(['a', 'b', 'c', 'd'], 3, 1)).toEqual(['a', 'd', 'b', 'c']);
});
