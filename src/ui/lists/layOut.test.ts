/*
 * Checks that an item's offset is the sum of the lengths before it: 10 + 20 = 30.
 */
import { layOut } from './layOut';

test('places each item below the ones before it', () => {
  const layouts = layOut([10, 20, 30], (height) => height).map(({ layout }) => layout);
  expect(layouts).toEqual([
    { index: 0, offset: 0, length: 10 },
    { index: 1, offset: 10, length: 20 },
    { index: 2, offset: 30, length: 30 },
  ]);
});
