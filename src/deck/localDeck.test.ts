/*
 * Checks how a local deck moves from version to version: saving raises the minor number, and
 * upgrading starts the next major one as a new, linked deck. All cases build on one new deck and a
 * fixed time.
 */
import { expect, test } from 'vitest';
import type { Deck } from '@/model/deck';
import { newLocalDeck, savedLocalDeck, upgradeLocalDeck } from './localDeck';

const now = new Date('2026-01-01T10:00:00Z');
const first = newLocalDeck({ name: 'Deck', investigatorCode: '01001', slots: { a: 2, b: 1 } }, { uuid: 'one', now });

// The parts count as whole numbers, so 0.9 is followed by 0.10 and not by 1.0. A missing version
// is read as 0.1.
test.each([
  ['0.1', '0.2', '1.0'],
  ['0.9', '0.10', '1.0'],
  ['1.3', '1.4', '2.0'],
  [undefined, '0.2', '1.0'],
])('version %s becomes %s when saved and %s when upgraded', (version, saved, upgraded) => {
  const deck = { ...first, version };
  expect(savedLocalDeck(deck, now).version).toBe(saved);
  expect(upgradeLocalDeck(deck, 0, [], { uuid: 'two', now }).upgradedDeck.version).toBe(upgraded);
});

test('an upgrade links both versions, carries experience over and takes exiled copies away', () => {
  // The upgrade below starts with 3 + 5 + 1 - 4 = 5 experience.
  const played: Deck = { ...first, ignoreDeckLimitSlots: { a: 1, b: 1 }, xp: 5, xp_adjustment: 1, spentXp: 4 };
  const { deck, upgradedDeck } = upgradeLocalDeck(played, 3, ['a', 'b'], { uuid: 'two', now });
  expect(deck).toEqual({ ...played, nextDeckId: { local: true, uuid: 'two' } });
  expect(upgradedDeck).toMatchObject({
    slots: { a: 1 },
    ignoreDeckLimitSlots: { a: 1, b: 0 },
    xp: 5,
    xp_adjustment: 0,
    spentXp: 0,
    problem: 'too_few_cards',
    exile_string: 'a,b',
    previousDeckId: { local: true, uuid: 'one' },
  });
  // `toMatchObject` lets extra keys pass, so a leftover b with a count of 0 would go unnoticed
  // above.
  expect(upgradedDeck.slots).not.toHaveProperty('b');
});
