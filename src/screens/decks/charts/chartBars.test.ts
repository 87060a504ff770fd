/*
 * Pins down which costs and classes get a bar, and where the numbers go when space is short. The
 * functions are pure, so plain counts and heights are enough as input.
 */
import { costBars, factionBars, placeLabels } from './chartBars';

test('rare costs have a bar only where the deck has such cards', () => {
  const costs = (costHistogram: number[]) => costBars({ costHistogram }).map(({ cost }) => cost);
  // Thirteen zeros cover both special costs and 0 to 10, yet just the usual costs remain.
  expect(costs(Array(13).fill(0))).toEqual(['0', '1', '2', '3', '4']);
  // X, -, then 0 to 10
  expect(costs([1, 0, 0, 0, 0, 0, 0, 0, 2, 0, 0, 0, 0])).toEqual(['X', '0', '1', '2', '3', '4', '6']);
});

test('classes without a card have no bar', () => {
  // The first number counts the dual cards, the second the others.
  const none: [number, number] = [0, 0];
  const factionCounts = { mystic: none, seeker: none, guardian: none, rogue: none, survivor: none, neutral: none };
  expect(factionBars({ factionCounts })).toEqual([]);
  expect(factionBars({ factionCounts: { ...factionCounts, rogue: [2, 0], guardian: [1, 5] } })).toEqual([
    { faction: 'guardian', dual: 1, count: 5 },
    { faction: 'rogue', dual: 2, count: 0 },
  ]);
});

// In the row where the foot takes the room, 40 less 10 leaves 30. The foot's number uses 20 of
// that, and the last 10 cannot hold the total, which goes above despite the count of 4.
test.each([
  ['few cards', { count: 3, height: 90, footHeight: 0 }, { total: 'above' }],
  ['many cards', { count: 4, height: 90, footHeight: 0 }, { total: 'inside' }],
  ['many cards in a low bar', { count: 4, height: 15, footHeight: 0 }, { total: 'above' }],
  ['a high foot', { count: 9, height: 90, footHeight: 30 }, { foot: 'inside', total: 'inside' }],
  ['a low foot', { count: 9, height: 90, footHeight: 10 }, { foot: 'above', total: 'inside' }],
  ['a low foot that takes the room', { count: 4, height: 40, footHeight: 10 }, { foot: 'above', total: 'above' }],
  ['a low foot in a low bar', { count: 1, height: 20, footHeight: 10 }, { total: 'above' }],
])('no number covers another: %s', (_, bar, places) => {
  // Rows that name no foot expect none, as the spread overrides this default only where a row sets
  // it.
  expect(placeLabels({ ...bar, labelHeight: 20 })).toEqual({ foot: undefined, ...places });
});
