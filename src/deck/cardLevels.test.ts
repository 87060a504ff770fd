import { expect, test } from 'vitest';
import type { Card } from '@/model/card';
import type { Deck, OpenDeckEdits } from '@/model/deck';
import { makeCard, makeInvestigator } from '../../test/cards';
import { drawUpgrades, eligibleLevels, keepsLowerLevel, replacedLevel, tooManyCopies, upgradeCost } from './cardLevels';
import { freshEdits } from './edits';

const deck: Deck = { name: '', investigator_code: 'inv', slots: {}, date_creation: '', date_update: '' };
const edits = (slots: OpenDeckEdits['slots'], more: Partial<OpenDeckEdits> = {}): OpenDeckEdits => ({
  ...freshEdits(deck, true),
  slots,
  ...more,
});
const version = (code: string, xp: number, more: Partial<Card> = {}) =>
  makeCard(code, { xp, faction_code: 'guardian', ...more });
const versions = [version('four', 4), version('zero', 0), version('two', 2)];
const levels = (slots: OpenDeckEdits['slots'], cards = versions) =>
  eligibleLevels({ versions: cards, investigator: makeInvestigator('inv'), edits: edits(slots), extra: false });

test('offers the levels that the investigator may take, lowest first, in the printing of the deck', () => {
  const reprint = version('reprint', 0, { duplicate_of_code: 'zero' });
  const others = [...versions, reprint, version('five', 5, { faction_code: 'rogue' })];
  expect(levels({}, others).map(({ code }) => code)).toEqual(['zero', 'two', 'four']);
  expect(levels({ reprint: 1 }, others).map(({ code }) => code)).toEqual(['reprint', 'two', 'four']);
});

test.each<[string, OpenDeckEdits, string, string | undefined]>([
  ['the next lower level leaves', edits({ zero: 1, two: 1 }), 'four', 'two'],
  ['higher levels stay', edits({ four: 1 }), 'two', undefined],
  ['kept copies stay', edits({ zero: 1, two: 1 }, { ignoreDeckLimitSlots: { two: 1 } }), 'four', 'zero'],
])('%s', (_, opened, code, replaced) => {
  const card = versions.find((other) => other.code === code) as Card;
  expect(replacedLevel(levels(opened.slots), card, { edits: opened, extra: false })?.code).toBe(replaced);
});

test('counts the copies of all levels, but for those that are kept', () => {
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
  expect(drawUpgrades(versions, () => 0.99).map(({ code }) => code)).toEqual(['two', 'two']);
  expect(upgradeCost(version('base', 0, { extra_xp: 1 }), version('up', 4, { extra_xp: 2 }))).toBe(5);
});
