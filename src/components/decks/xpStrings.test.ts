/*
 * Checks the experience texts of first versions and of upgraded decks, whose remainder may be
 * zero, positive or negative.
 */
import { expect, test } from 'vitest';
import type { ParsedDeck } from '@/deck/parse';
import { deckXpStrings } from './xpStrings';

test.each([
  ['a first version', undefined, 0, ['9 XP']],
  ['all spent', 'old', 5, ['5 XP', '0 unspent']],
  ['some left', 'old', 3, ['5 XP', '2 unspent']],
  ['too much spent', 'old', 8, ['5 XP', '3 overspent']],
])('%s', (_, previous, spentXp, expected) => {
  // Undefined for a first version, which then shows its 9 experience instead of the 5 available.
  const previousDeckId = previous && { uuid: previous, local: true };
  const deck = { experience: 9, availableExperience: 5, spentXp, deck: { previousDeckId } };
  expect(deckXpStrings(deck as ParsedDeck)).toEqual(expected);
});
