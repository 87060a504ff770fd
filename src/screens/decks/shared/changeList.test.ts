/*
 * Checks how the changes of a deck version become numbered rows in titled groups, and which
 * changes count as such. Each case overrides a few fields of an empty set of changes.
 */
import type { DeckChanges } from '@/deck/deckChanges';
import { cardsMap, makeCard } from '../../../../test/cards';
import { changeList } from './changeList';

const NONE: DeckChanges = {
  added: {},
  removed: {},
  upgraded: {},
  customized: {},
  exiled: {},
  spentXp: 0,
  specialDiscounts: { totalFreeCards: 0, usedFreeCards: 0, cards: [] },
};
/**
 * Two cards share a name and stand here with the higher level first, so the expected order shows
 * that level breaks the tie.
 */
const cards = cardsMap([
  makeCard('hook2', { real_name: 'Hook', xp: 2 }),
  makeCard('hook0', { real_name: 'Hook', xp: 0 }),
  makeCard('axe', { real_name: 'Axe' }),
  makeCard('study', { real_name: 'Study' }),
]);
const listOf = (changes: Partial<DeckChanges>) => changeList({ changes: { ...NONE, ...changes } }, cards);

// The discount row takes place 0, so the groups start at 1, and hook0 gets both 2 and 4. The
// unknown code takes no place.
test('a card that changed in two ways stands in both groups, each with its own place', () => {
  const { groups, cards: all } = listOf({
    removed: { hook0: -1 },
    upgraded: { hook2: 1, hook0: -1, axe: 1, unknown: 1 },
    specialDiscounts: { totalFreeCards: 2, usedFreeCards: 1, cards: [{ code: 'study', available: 1, used: 0 }] },
  });
  expect(groups.map(({ title, rows }) => [title, ...rows.map(({ index, card }) => `${index} ${card.code}`)])).toEqual([
    ['Upgraded', '1 axe', '2 hook0', '3 hook2'],
    ['Removed', '4 hook0'],
  ]);
  expect(all.map(({ code }) => code)).toEqual(['study', 'axe', 'hook0', 'hook2', 'hook0']);
  expect(groups[1]?.rows[0]?.control).toEqual({ type: 'count', count: -1, deltaCountMode: true });
});

// One of two free cards is used, which leaves 1, yet hasChanges stays false.
test('free cards and unused discounts are no changes', () => {
  expect(changeList({}, cards).hasChanges).toBe(false);
  const specialDiscounts = { totalFreeCards: 2, usedFreeCards: 1, cards: [] };
  expect(listOf({ specialDiscounts })).toMatchObject({ hasChanges: false, freeCards: 1 });
  expect(listOf({ exiled: { axe: 1 } })).toMatchObject({ hasChanges: true, groups: [{ title: 'Exiled' }] });
});
