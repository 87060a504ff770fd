/*
 * Feeds lists of scroll offsets to `scrollBar`, each with the state the one before left.
 */
import { type BarScroll, scrollBar } from './barScroll';

const visibleAfter = (offsets: number[], searchTerm = '') => {
  let bar: BarScroll = { visible: true, decidedAt: 0 };
  return offsets.map((offset) => {
    bar = scrollBar(bar, offset, 1, searchTerm);
    return bar.visible;
  });
};

// After 200, a move to 170 is too short to count; 149 is 51 higher up and brings the bar back.
test('leaves on the way down, comes back on the way up and near the top', () => {
  expect(visibleAfter([200, 170, 149, 190, 199, 108, 160, 140])).toEqual([
    false,
    false,
    true,
    true,
    false,
    true,
    true,
    true,
  ]);
});

test('stays with a search term in it', () => expect(visibleAfter([200, 900], 'dog')).toEqual([true, true]));
