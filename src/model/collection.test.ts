/*
 * Checks how many copies of a card an owner has, how many may go into one deck, and which packs
 * count as owned through a reprint. The table runs both counting functions on the same card and
 * collection, because they can differ: a reprint may raise the deck limit without adding copies.
 */
import { makeCard } from '../../test/cards';
import type { Card } from './card';
import {
  type Collection,
  cardInCollection,
  collectionDeckLimit,
  collectionQuantity,
  packInCollection,
} from './collection';

const core: Partial<Card> = { pack_code: 'core', quantity: 1 };

// Each row gives the copies owned, then the deck limit. The reprint in an owned pack adds
// Math.max(1, 2) to the single core copy, which makes 3; with its own count of 3 it adds 3, which
// makes 4. The known starter deck lifts only the limit.
test.each<[string, number, number, Partial<Card>, Collection, boolean?]>([
  ['one core set', 1, 1, core, {}],
  ['two core sets', 2, 2, core, { core: true }],
  ['no core set', 0, 1, core, { no_core: true }],
  ['all cards, whatever is owned', 2, 2, core, {}, true],
  ['all cards, though no core set is owned', 2, 2, core, { no_core: true }, true],
  ['a core card reprinted in an owned pack', 3, 2, { ...core, reprint_pack_codes: ['rep'] }, { rep: true }],
  [
    'a reprint with its own count',
    4,
    2,
    { ...core, reprint_pack_codes: ['rep'], reprint_info: [{ pack_code: 'rep', quantity: 3 }] },
    { rep: true },
  ],
  ['a core card known to be in a starter deck', 1, 2, { ...core, code: '01017' }, { nat: true }],
  ['a pack not owned', 0, 2, { pack_code: 'dwl' }, {}],
  ['the reprint of a whole cycle', 2, 2, { pack_code: 'dwl' }, { dwlp: true }],
  ['a weakness', 2, 2, { pack_code: 'dwl', subtype_code: 'weakness' }, {}],
])('copies with %s', (_, owned, limit, fields, collection, ignoreCollection = false) => {
  const card = makeCard('a', fields);
  expect(collectionQuantity(card, collection, ignoreCollection)).toBe(owned);
  expect(collectionDeckLimit(card, collection, ignoreCollection)).toBe(limit);
});

test('a cycle is reprinted in one pack for players and one for the campaign', () => {
  const player = makeCard('a', { pack_code: 'tmm' });
  const encounter = makeCard('b', { pack_code: 'tmm', encounter_code: 'set' });
  for (const [card, pack, encounterSide] of [
    [player, 'dwlp', false],
    [encounter, 'dwlc', true],
  ] as const) {
    expect(cardInCollection(card, { [pack]: true })).toBe(true);
    expect(packInCollection('tmm', encounterSide, { [pack]: true })).toBe(true);
    // The pack for the other side must not count, or owning the campaign half would unlock the
    // player cards.
    expect(packInCollection('tmm', !encounterSide, { [pack]: true })).toBe(false);
  }
  expect(cardInCollection(player, { dwlc: true })).toBe(false);
});
