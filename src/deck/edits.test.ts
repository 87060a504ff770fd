/*
 * Checks which changes to a working copy count as unsaved, and how changed slots split into
 * additions and removals. Each case starts from the fresh edits of a stored deck, lays a few
 * fields over them and reads the result of `getPendingEdits`.
 */
import { expect, test } from 'vitest';
import type { Deck, OpenDeckEdits } from '@/model/deck';
import { freshEdits, getPendingEdits } from './edits';

/**
 * Without `taboo_id`, `sideSlots` and `meta` the fallbacks are compared: a `tabooSetChange` of 0
 * equals the missing taboo set.
 */
const deck: Deck = {
  uuid: 'd',
  local: true,
  name: 'Deck',
  investigator_code: '01001',
  slots: { a: 2, b: 1 },
  ignoreDeckLimitSlots: { b: 1 },
  tags: 'solo',
  description_md: 'Notes',
  date_creation: '',
  date_update: '',
};
/**
 * Only a deck with a `previousDeckId` has its experience adjustment compared.
 */
const upgraded: Deck = { ...deck, previousDeckId: { uuid: 'c', local: true } };

test.each<[string, Deck, Partial<OpenDeckEdits>, boolean]>([
  ['nothing changed', deck, {}, false],
  ['the saved values given again', deck, { nameChange: 'Deck', tagsChange: 'solo', tabooSetChange: 0 }, false],
  ['the empty name', deck, { nameChange: '' }, false],
  ['cleared notes', deck, { descriptionChange: '' }, true],
  ['cleared notes of a deck without any', { ...deck, description_md: undefined }, { descriptionChange: '' }, false],
  ['cleared tags', deck, { tagsChange: '' }, true],
  ['another side deck', deck, { side: { c: 1 } }, true],
  ['an empty place in the side deck', deck, { side: { c: 0 } }, false],
  ['copies that now count', deck, { ignoreDeckLimitSlots: {} }, true],
  ['another choice', deck, { meta: { faction_selected: 'rogue' } }, true],
  ['adjusted experience of a first version', deck, { xpAdjustment: 2 }, false],
  ['adjusted experience of a later version', upgraded, { xpAdjustment: 2 }, true],
])('unsaved: %s', (_, saved, changes, expected) => {
  expect(getPendingEdits({ ...freshEdits(saved, true), ...changes }).hasPendingEdits).toBe(expected);
});

test('counts what was added and removed', () => {
  // Going from a: 2, b: 1 to a: 1, c: 2 takes out one a and the only b, which is missing from the
  // new slots altogether, and adds two c.
  const { slotDeltas } = getPendingEdits({ ...freshEdits(deck, true), slots: { a: 1, c: 2 } });
  expect(slotDeltas).toMatchObject({ removals: { a: 1, b: 1 }, additions: { c: 2 } });
});
