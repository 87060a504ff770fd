/*
 * Checks how weaknesses are counted with and without a deck, and that changing one pack leaves the
 * rest of the set alone.
 */
import type { Card } from '@/model/card';
import { heldWeaknesses, withPack } from './heldWeaknesses';

const CARDS = ['a', 'b', 'c'].map((code) => ({ code }) as Card);
/**
 * "c" is in two lists and so counts twice; "other" is no weakness and must not appear.
 */
const GIVEN = { addedCards: ['c', 'other'], storyAssets: ['c', 'b'] };

// The deck's two kinds of slots add up: 1 + 1 makes "2 a".
test.each([
  ['with a deck only the deck counts', { slots: { a: 1, other: 2 }, ignoreDeckLimitSlots: { a: 1 } }, ['2 a']],
  ['without one, what the campaign gave', undefined, ['1 b', '2 c']],
])('%s', (_, deck, held) => {
  expect(heldWeaknesses(CARDS, deck, GIVEN).map(({ card, count }) => `${count} ${card.code}`)).toEqual(held);
});

test('checking a pack and unchecking it keeps the other packs and what was dealt', () => {
  const set = { packCodes: ['core', 'unknown'], assignedCards: { a: 1 } };
  const checked = withPack(set, 'dwl', true);
  expect(checked.packCodes).toEqual(['core', 'unknown', 'dwl']);
  expect(withPack(checked, 'dwl', false)).toEqual(set);
});
