/*
 * Checks which levels of a card a deck may take, which lower copy gives way when one comes in, and
 * how copies and prices are counted. Slot literals pass through `edits`, which lays them over
 * fresh edits of one empty deck. `levels` feeds them to `eligibleLevels`, whose lowest-first
 * result goes on to `raiseLevel` and `tooManyCopies`.
 */
import { expect, test } from 'vitest';
import type { Card } from '@/model/card';
import type { Deck, OpenDeckEdits } from '@/model/deck';
import { makeCard, makeInvestigator } from '../../test/cards';
import { drawUpgrades, eligibleLevels, keepsLowerLevel, raiseLevel, tooManyCopies, upgradeCost } from './cardLevels';
import { freshEdits } from './edits';

const deck: Deck = { name: '', investigator_code: 'inv', slots: {}, date_creation: '', date_update: '' };
const edits = (slots: OpenDeckEdits['slots'], more: Partial<OpenDeckEdits> = {}): OpenDeckEdits => ({
  ...freshEdits(deck, true),
  slots,
  ...more,
});
const version = (code: string, xp: number, more: Partial<Card> = {}) =>
  makeCard(code, { xp, faction_code: 'guardian', ...more });
/**
 * Out of level order, so a result in the right order proves that it was sorted.
 */
const versions = [version('four', 4), version('zero', 0), version('two', 2)];
const levels = (slots: OpenDeckEdits['slots'], cards = versions) =>
  eligibleLevels({ versions: cards, investigator: makeInvestigator('inv'), edits: edits(slots), extra: false });

test('offers the levels that the investigator may take, lowest first, in the printing of the deck', () => {
  // With no copy in the deck the reprint hides itself. With one copy it hides `zero`, the card
  // that it duplicates.
  const reprint = version('reprint', 0, { duplicate_of_code: 'zero' });
  const others = [...versions, reprint, version('five', 5, { faction_code: 'rogue' })];
  expect(levels({}, others).map(({ code }) => code)).toEqual(['zero', 'two', 'four']);
  expect(levels({ reprint: 1 }, others).map(({ code }) => code)).toEqual(['reprint', 'two', 'four']);
});

// In the third case `two` counts 1 - 1 = 0 copies, so the search goes on down to `zero`. In the
// last one `two` is at its limit and `raiseLevel` returns nothing at all.
test.each<[string, OpenDeckEdits, string, string | undefined]>([
  ['the next lower level leaves', edits({ zero: 1, two: 1 }), 'four', 'two'],
  ['higher levels stay', edits({ four: 1 }), 'two', undefined],
  ['kept copies stay', edits({ zero: 1, two: 1 }, { ignoreDeckLimitSlots: { two: 1 } }), 'four', 'zero'],
  ['nothing leaves when nothing comes in', edits({ zero: 1, two: 2 }), 'two', undefined],
])('%s', (_, opened, code, replaced) => {
  const card = versions.find((other) => other.code === code) as Card;
  const raised = raiseLevel(levels(opened.slots), card, 'inv', { edits: opened, extra: false });
  expect(raised?.replaced?.code).toBe(replaced);
});

test('three copies of a card that allows them move up one by one', () => {
  const myriad = versions.map((card) => ({ ...card, deck_limit: 3 }));
  const [zero, two] = levels({}, myriad) as [Card, Card];
  let slots = { zero: 3, two: 0 };
  // One press more than the limit: 3/0 becomes 2/1, 1/2 and 0/3, and the fourth press changes
  // nothing.
  for (let press = 0; press < 4; press++) {
    const raised = raiseLevel([zero, two], two, 'inv', { edits: edits(slots), extra: false });
    if (raised) slots = { zero: slots.zero - (raised.replaced ? 1 : 0), two: slots.two + 1 };
  }
  expect(slots).toEqual({ zero: 0, two: 3 });
});

test('counts the copies of all levels, but for those that are kept', () => {
  // 2 + 1 = 3 copies against a limit of 2. Keeping one `zero` outside the limit brings the count
  // down to 2, which is allowed.
  const over = edits({ zero: 2, two: 1 });
  expect(tooManyCopies(levels({}), { edits: over, extra: false })).toBe(true);
  const kept = { ...over, ignoreDeckLimitSlots: { zero: 1 } };
  expect(tooManyCopies(levels({}), { edits: kept, extra: false })).toBe(false);
});

test('two investigators keep lower levels of some cards', () => {
  const spell = version('spell', 0, { real_traits: 'Spell.' });
  expect([keepsLowerLevel('90017', spell), keepsLowerLevel('90008', spell), keepsLowerLevel('01004', spell)]).toEqual([
    true,
    false,
    false,
  ]);
});

test('random upgrades may be the same card twice, and cost what the first one costs more', () => {
  // 0.99 × 3 rounds down to index 2, the last in the list as it stands, not the highest level.
  expect(drawUpgrades(versions, () => 0.99).map(({ code }) => code)).toEqual(['two', 'two']);
  // (4 + 2) - (0 + 1) = 5.
  expect(upgradeCost(version('base', 0, { extra_xp: 1 }), version('up', 4, { extra_xp: 2 }))).toBe(5);
});
