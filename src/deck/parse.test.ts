/*
 * Checks how slots and meta become the rows, figures and problems of a parsed deck. The tests
 * share one small set of cards, whose names, levels, slots and classes are chosen so that grouping
 * and sorting show in the results. Most go through `parse`, which fills in an empty, unsaved deck;
 * those about earlier versions build stored decks with `saved` and go through `parseBasicDeck`.
 */
import type { Card } from '@/model/card';
import type { Deck } from '@/model/deck';
import { cardsMap, makeCard, makeInvestigator } from '../../test/cards';
import { type DeckToParse, parseBasicDeck, parseDeck } from './parse';

const asset = (code: string, fields: Partial<Card> = {}) => makeCard(code, { type_code: 'asset', ...fields });

const cards = cardsMap([
  makeInvestigator('01001'),
  makeInvestigator('90024'),
  makeInvestigator('02004'),
  makeInvestigator('90049', {
    side_deck_requirements: { size: 10, card: [], random: [], choice: [] },
    side_deck_options: [{ faction: ['neutral'] }],
  }),
  makeCard('event', { name: 'B', cost: 3, skill_wild: 2 }),
  makeCard('event2', { name: 'B', cost: 12, xp: 2 }),
  makeCard('dual', { name: 'A', faction_code: 'guardian', faction2_code: 'seeker', cost: -2 }),
  makeCard('seeker', { name: 'Z', faction_code: 'seeker' }),
  asset('hand', { real_slot: 'Hand', real_slots_normalized: '#hand#' }),
  asset('two', { real_slot: 'Hand x2', real_slots_normalized: '#hand x2#' }),
  asset('perm', { permanent: true, xp: 3, pack_code: 'other' }),
  asset('exile', { permanent: true, exile: true }),
  asset('sheet', {
    real_slot: 'Hand',
    real_slots_normalized: '#hand#',
    customization_options: [{ index: 0, xp: 1, real_slot: 'Hand. Arcane' }],
  }),
  makeCard('weak', { type_code: 'treachery', subtype_code: 'weakness', xp: undefined, deck_limit: 1 }),
  makeCard('90053', { xp: undefined, deck_limit: 1 }),
]);

const parse = (fields: Partial<DeckToParse>) =>
  parseDeck({
    investigatorCode: '01001',
    meta: {},
    slots: {},
    ignoreDeckLimitSlots: {},
    sideSlots: {},
    cards,
    listSeparator: ', ',
    ...fields,
  });

const saved = (fields: Partial<Deck>): Deck => ({
  uuid: 'u',
  local: true,
  name: 'Deck',
  investigator_code: '01001',
  slots: {},
  date_creation: '',
  date_update: '',
  ...fields,
});

test('a deck not yet saved', () => {
  expect(parse({ slots: { event: 1 }, xpAdjustment: 2 })).toMatchObject({
    id: undefined,
    changes: undefined,
    availableExperience: 2,
    deckSize: 30,
    problem: { reason: 'too_few_cards' },
    lockedPermanents: {},
  });
  expect(parse({ investigatorCode: 'unknown' })).toBeUndefined();
});

test('sides of the investigator', () => {
  // Only the front changes here, so the rules stay with 01001; an alternate back replaces
  // `investigator` itself.
  const deck = parse({ meta: { alternate_front: '90024' } });
  expect([deck?.investigatorFront.code, deck?.investigator.code]).toEqual(['90024', '01001']);
  expect(parse({ meta: { alternate_back: '90024' } })?.investigator.code).toBe('90024');
});

test('copies outside the deck limit have rows of their own and break no limit', () => {
  // Of three copies one is outside the limit, which leaves two to be held against it. The same
  // three copies without the exception are too many.
  const deck = parse({ slots: { event: 3 }, ignoreDeckLimitSlots: { event: 1 } });
  expect(deck?.normalCards.Event).toMatchObject([{ id: 'event', quantity: 2, invalid: false }]);
  expect(deck?.specialCards.Event).toMatchObject([{ id: 'event', quantity: 1, invalid: false, ignoreCount: true }]);
  expect([deck?.normalCardCount, deck?.totalCardCount]).toEqual([2, 3]);
  expect(parse({ slots: { event: 3 } })?.normalCards.Event).toMatchObject([{ invalid: true }]);
});

test('rows are grouped and in order', () => {
  // Turns on the option with index 0 of `sheet`, whose row then moves from the group "Hand" to
  // "Hand. Arcane".
  const meta = { cus_sheet: '0|1' };
  const deck = parse({
    meta,
    slots: { event2: 1, event: 1, dual: 1, seeker: 1, sheet: 1, two: 1, hand: 1, perm: 1, weak: 1 },
  });
  // `event` and `event2` share the name "B", so their levels 0 and 2 decide between them.
  expect(deck?.normalCards.Event?.map(({ id, invalid }) => [id, invalid])).toEqual([
    ['dual', false],
    ['event', false],
    ['event2', false],
    ['seeker', true],
  ]);
  expect(deck?.normalCards.Assets?.map(({ type, data }) => [type, data.map(({ id }) => id)])).toEqual([
    ['Hand', ['hand']],
    ['Hand x2', ['two']],
    ['Hand. Arcane', ['sheet']],
  ]);
  expect(deck?.specialCards).toMatchObject({ Assets: [{ type: 'Other' }], Treachery: [{ id: 'weak' }] });
});

test('figures', () => {
  // Experience is 2 for `event2` and 3 for `perm`. Both copies of `dual` count for guardian and
  // again for seeker. The histogram starts with "X" and "-", so the two copies of `event`, at cost
  // 3, land at index 5, and the cost of 12 has no place in it.
  const slots = { event: 2, event2: 1, dual: 2, hand: 1, two: 1, perm: 1 };
  expect(parse({ slots })).toMatchObject({
    experience: 5,
    packs: 2,
    factionCounts: { guardian: [2, 0], seeker: [2, 0], neutral: [0, 5] },
    costHistogram: [2, 3, 0, 0, 0, 2, 0, 0, 0, 0, 0, 0, 0],
    slotCounts: { hand: 1, 'hand x2': 1 },
    skillIconCounts: { wild: 4 },
  });
});

test('cards of earlier versions stay in sight, and permanent ones in the deck', () => {
  // The new version holds none of these cards: `event` stays as a row with quantity 0, and `perm`
  // is reported as locked, but `exile` isn't, as it can leave the deck.
  const previous = saved({ slots: { event: 2, perm: 1, exile: 1 } });
  const deck = parseBasicDeck(saved({ slots: { dual: 1 }, xp: 4, xp_adjustment: -1 }), cards, ', ', previous);
  expect(deck).toMatchObject({ id: { uuid: 'u', local: true }, availableExperience: 3, lockedPermanents: { perm: 1 } });
  expect(deck?.normalCards.Event?.map(({ id, quantity }) => [id, quantity])).toEqual([
    ['dual', 1],
    ['event', 0],
  ]);
  // Naming the permanent card in `exile_string` releases it.
  const exiled = parseBasicDeck(saved({ exile_string: 'perm' }), cards, ', ', previous);
  expect(exiled?.lockedPermanents).toEqual({});
});

test('the extra deck is judged by its own rules', () => {
  // The side deck options of the back allow neutral cards only, so `seeker` is refused here. 90053
  // has a row but isn't counted, which makes two normal cards out of three.
  const meta = { alternate_back: '90049', extra_deck: '90053,event,seeker' };
  const deck = parse({ investigatorCode: '02004', meta, slots: { seeker: 1 } });
  expect(deck).toMatchObject({
    extraDeckSize: 10,
    extraNormalCardCount: 2,
    extraProblem: { reason: 'invalid_cards', invalidCards: [{ code: 'seeker' }] },
  });
  expect(deck?.extraCards?.Event?.map(({ id, invalid }) => [id, invalid])).toEqual([
    ['event', false],
    ['90053', false],
    ['seeker', true],
  ]);
  expect(parse({})).not.toHaveProperty('extraDeckSize');
});
