/*
 * Checks which menu rows a deck gets in different states, and how experience and taboo dates are
 * written. The helper runs deckMenu on a nearly empty deck and flattens the groups to action
 * names, so that each expectation compares plain strings.
 */
import { expect, test } from 'vitest';
import { freshEdits } from '@/deck/edits';
import { parseDeck } from '@/deck/parse';
import type { Deck } from '@/model/deck';
import { cardsMap, makeInvestigator } from '../../../../test/cards';
import { availableXp, deckMenu, formatTabooStart } from './deckMenu';

const deck: Deck = {
  local: true,
  name: 'Deck',
  investigator_code: 'inv',
  slots: {},
  date_creation: '',
  date_update: '',
};

/**
 * Puts a disabled action in parentheses. Edits are always pending here, which is why the upgrade
 * row is expected as "(upgrade)".
 */
function actions(changes: Partial<Deck>, editable: boolean) {
  const parsedDeck = parseDeck({
    investigatorCode: 'inv',
    meta: {},
    slots: {},
    ignoreDeckLimitSlots: {},
    sideSlots: {},
    cards: cardsMap([makeInvestigator('inv')]),
    listSeparator: ', ',
  });
  // Also narrows the type, as parseDeck may return nothing.
  if (!parsedDeck) throw new Error('No investigator');
  const stored = { ...deck, ...changes };
  const deckEdits = freshEdits(stored, editable);
  const groups = deckMenu({ deck: stored, parsedDeck, deckEdits, editable, hasPendingEdits: true, tags: '' });
  return groups.flatMap(({ rows }) => rows.map(({ action, disabled }) => (disabled ? `(${action})` : action)));
}

test('offers what can be done with the deck now', () => {
  // These six need neither an editable deck nor other versions of it. Comparing with toEqual
  // checks their order too.
  const always = ['tags', 'notes', 'charts', 'drawSimulator', 'checklist', 'clone'];
  const previousDeckId = { uuid: 'old', local: true };
  const nextDeckId = { uuid: 'new', local: true };
  expect(actions({ previousDeckId, nextDeckId }, false)).toEqual(always);
  // History belongs to the group before the options, so it lands just ahead of clone. The line
  // above has a next deck as well, and that hides it.
  expect(actions({ previousDeckId }, false)).toEqual([...always.slice(0, -1), 'history', 'clone']);

  const first = actions({}, true);
  expect(first).toEqual(expect.arrayContaining([...always, 'rename', 'taboo', 'editSpecial', '(upgrade)', 'delete']));
  expect(first).not.toContain('history');
  expect(actions({ previousDeckId }, true)).toEqual(expect.arrayContaining(['adjustXp', 'history']));

  expect(first).toContain('upload');
  // The parsed investigator is still 'inv', so the changed code alone takes the upload away.
  expect(actions({ investigator_code: 'z01' }, true)).not.toContain('upload');
  expect(actions({ local: false, id: 7 }, false)).toEqual([...always, 'viewOnWebsite']);
});

test('writes experience with its adjustment, and days as the language does', () => {
  // Zero is written with a plus sign.
  expect([availableXp(5, -2), availableXp(5, 0)]).toEqual(['3 (-2) XP', '5 (+0) XP']);
  expect([formatTabooStart('2021-08-26', 'fr'), formatTabooStart('2021-08-26', 'en')]).toEqual([
    '26/08/2021',
    '2021/08/26',
  ]);
});
