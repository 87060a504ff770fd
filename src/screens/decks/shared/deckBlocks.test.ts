/*
 * Checks the blocks of a deck, the experience of its side cards, and the offer of higher levels.
 * Decks go through the real parseDeck before they reach deckBlocks, so the expected outlines
 * depend on how the parser splits cards as well. The outline reduces each block to its title,
 * headings and counted cards, which keeps the expectations readable.
 */
import { expect, test } from 'vitest';
import { parseDeck } from '@/deck/parse';
import { DeckValidation } from '@/deck/validation';
import type { Card } from '@/model/card';
import type { Deck, Slots } from '@/model/deck';
import { cardsMap, makeCard, makeInvestigator } from '../../../../test/cards';
import { calculateSideDeckXp, collectBonded, type DeckToList, deckBlocks, hasUpgrades } from './deckBlocks';

const asset = (code: string, more: Partial<Card> = {}) => makeCard(code, { type_code: 'asset', ...more });
/**
 * The second deck option carries the limit of 5 that the limited places are read from. The two
 * Swords are levels of one card, and the higher one sits in another pack so that ownership can be
 * tested apart.
 */
const cards = cardsMap([
  makeInvestigator('inv', {
    deck_options: [
      { faction: ['neutral'], level: { min: 0, max: 5 } },
      { faction: ['rogue'], limit: 5 },
    ],
  }),
  asset('hand', { real_slot: 'Hand', real_name: 'Sword', has_upgrades: true }),
  asset('hand2', { real_slot: 'Hand', real_name: 'Sword', xp: 2, pack_code: 'new' }),
  makeCard('event'),
  makeCard('rogue', { faction_code: 'rogue' }),
  makeCard('06018', { real_name: 'Book' }),
  makeCard('page', { bonded_name: 'Book', quantity: 1 }),
]);

/**
 * The slots go both to the parser and to collectBonded, so the bonded cards match the deck. Values
 * in options come last and replace the defaults.
 */
function listOf(slots: Slots, more: Partial<Deck> = {}, options: Partial<DeckToList> = {}) {
  const deck: Deck = { name: '', investigator_code: 'inv', slots, date_creation: '', date_update: '', ...more };
  const parsedDeck = parseDeck({
    investigatorCode: 'inv',
    meta: {},
    slots,
    ignoreDeckLimitSlots: deck.ignoreDeckLimitSlots ?? {},
    sideSlots: deck.sideSlots,
    cards,
    listSeparator: ', ',
  });
  if (!parsedDeck) throw new Error('No investigator');
  const toList: DeckToList = {
    parsedDeck,
    cards,
    bonded: collectBonded(slots, parsedDeck.investigatorBack, cards, { Book: [cards.page as Card] }),
    cardsByName: { sword: [cards.hand as Card, cards.hand2 as Card] },
    meta: {},
    editable: false,
    collection: { inCollection: {}, ignoreCollection: true, showCustomContent: false },
    splashShown: false,
    mayDraft: false,
    ...options,
  };
  return { toList, blocks: deckBlocks(toList) };
}

/** Each block as its title and rows: what is written over them, and cards with their counts. */
const outline = ({ blocks }: ReturnType<typeof listOf>) =>
  blocks.map(({ title, sections }) => [
    title,
    ...sections.flatMap((section) => [
      ...[section.title ?? section.subTitle ?? []].flat(),
      ...section.cards.map(({ id, quantity, mode = '' }) => `${id} ×${quantity} ${mode}`.trim()),
    ]),
  ]);

// Of three copies two are outside the limit, so one stays in the main block and two move to the
// special one. The row numbers run on from block to block.
test('lists assets by slot, then the other types; copies outside the limit are special', () => {
  const list = listOf({ hand: 3, event: 1 }, { ignoreDeckLimitSlots: { hand: 2 } });
  expect(outline(list)).toEqual([
    ['Deck Vuzid', '— Asset · 1 —', 'Hand', 'hand ×1', '— Event · 1 —', 'event ×1'],
    ['Special Vuzid', '— Assets · 2 —', 'Hand', 'hand ×2 ignore'],
  ]);
  const indexes = list.blocks
    .flatMap(({ sections }) => sections.flatMap((section) => section.cards))
    .map((c) => c.index);
  expect(indexes).toEqual([0, 1, 2]);
});

// The page has a quantity of 1, so the 6 can't come from there: it is 3 for each of the two
// copies.
test('each copy of some cards brings several bonded ones', () => {
  expect(outline(listOf({ '06018': 2 })).at(-1)).toEqual(['Bonded Vuzid (6)', 'page ×6 bonded']);
});

// Folded, the block keeps its title but has no sections.
test('the limited places unfold', () => {
  expect(outline(listOf({ rogue: 2 })).at(-1)).toEqual(['Limited Slots']);
  expect(outline(listOf({ rogue: 2 }, {}, { splashShown: true })).at(-1)).toEqual([
    'Limited Slots',
    '2 of 5',
    'rogue ×2',
  ]);
});

test('only an empty deck, or one that may be drafted, has buttons under its cards', () => {
  const footer = (slots: Slots, mayDraft: boolean) => listOf(slots, {}, { mayDraft }).blocks[0]?.footer;
  expect([footer({}, false), footer({ event: 1 }, false), footer({ event: 1 }, true)]).toEqual([
    'add',
    undefined,
    'addOrDraft',
  ]);
});

// One level 2 copy costs 2. Against two level 0 copies nothing has been paid, which gives 2;
// against two level 2 copies 4 has been paid, which gives 2 - 4 = -2.
test.each([
  ['in place of level 0', { hand: 2 }, 2],
  ['in place of level 2', { hand2: 2 }, -2],
])('a level 2 card in the side deck, %s', (_, slots, xp) => {
  const { toList } = listOf(slots);
  expect(calculateSideDeckXp([{ id: 'hand2', quantity: 1, invalid: false, limited: false }], toList)).toBe(xp);
});

// The higher level is in the pack "new": it is offered when that pack is owned or when the
// collection is ignored.
test.each([
  [{ inCollection: {}, ignoreCollection: false }, false],
  [{ inCollection: { new: true }, ignoreCollection: false }, true],
  [{ inCollection: {}, ignoreCollection: true }, true],
])('a higher level is offered to those who own it: %j', (collection, expected) => {
  const { toList } = listOf({ hand: 1 });
  const validation = new DeckValidation(cards.inv as Card, {}, {});
  const offered = { ...toList, collection: { ...collection, showCustomContent: false } };
  expect(hasUpgrades('hand', offered, validation)).toBe(expected);
});
