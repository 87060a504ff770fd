/*
 * Checks that random decks and draft hands follow the deck rules, the collection and the quotas of
 * special investigators. `build` makes a deck from a pool and judges the result again with a fresh
 * `DeckValidation`, so the picking isn't its own judge. The numbers come from `seeded`, which
 * makes each run repeatable. The pools are often barely large enough, so that a deck can only be
 * completed if the rule under test is respected.
 */
import type { Card } from '@/model/card';
import { CORE_FACTION_CODES } from '@/model/cardTerms';
import { cardsMap, makeCard, makeInvestigator } from '../../test/cards';
import { type CardPool, getDraftCards, type RandomDeck, randomDeck } from './random';
import { DeckValidation } from './validation';

/** The same numbers for the same seed. */
function seeded(seed: number) {
  let state = seed;
  return () => {
    // The modulus is prime, so a seed from 1 to 2147483646 never leads to 0, where the sequence
    // would be stuck. The product stays far below 2^53 and is therefore exact, and the quotient
    // stays below 1, as a random source has to.
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

const poolOf = (cards: Card[], fields: Partial<CardPool> = {}): CardPool => ({
  codes: cards.map(({ code }) => code),
  cards: cardsMap(cards),
  inCollection: {},
  ignoreCollection: true,
  ...fields,
});

/**
 * The type is part of the code, so that events and assets of the same class, such as `neutral0`
 * and `neutral0asset`, can be in one pool.
 */
const ofClass = (faction: string, count: number, fields: Partial<Card> = {}) =>
  Array.from({ length: count }, (_, i) =>
    makeCard(`${faction}${i}${fields.type_code ?? ''}`, { faction_code: faction, ...fields }),
  );
const neutral = ofClass('neutral', 40);

const anyCard = { deck_options: [{ level: { min: 0, max: 5 } }] };

async function build(investigator: Card, cards: Card[], fields: Partial<RandomDeck> = {}) {
  const random = seeded(fields.investigatorCode ? 7 : 3);
  // `fields` comes last, so a test can replace the pool or add a pause.
  const deck = { investigatorCode: investigator.code, investigator, meta: {}, pool: poolOf(cards), random, ...fields };
  const [slots, complete] = await randomDeck(deck);
  // Repeats each card once per copy, as the validation expects. Codes that don't come from
  // `cards`, like those of an investigator's side, are left out and so aren't judged.
  const chosen = cards.flatMap((card) => Array<Card>(slots[card.code] ?? 0).fill(card));
  return { slots, complete, chosen, problem: new DeckValidation(investigator, slots).getProblem(chosen) };
}

describe('a random deck', () => {
  test('is legal, though cards that take no place may come on top', async () => {
    // Permanent cards take no place in the deck, so picking them leaves the 30 places to be filled
    // all the same. The rogue cards are there to be refused.
    const permanents = ofClass('neutral', 20, { type_code: 'asset', permanent: true });
    const { complete, problem, chosen } = await build(makeInvestigator('01001'), [
      ...neutral,
      ...permanents,
      ...ofClass('rogue', 20),
    ]);
    expect([complete, problem]).toEqual([true, undefined]);
    expect(chosen.length).toBeGreaterThan(30);
  });

  test('follows cards that change its size', async () => {
    const investigator = makeInvestigator('01001');
    const versatile = makeCard('06167', { permanent: true, deck_limit: 1 });
    // In a pool this small the permanent card is likely to be drawn, and the seed makes the
    // outcome repeatable. The size is then judged with that card in the deck.
    const { slots, problem } = await build(investigator, [versatile, ...neutral.slice(0, 18)]);
    expect([slots['06167'], problem]).toEqual([1, undefined]);
  });

  test('is incomplete when the pool runs out', async () => {
    // Two cards with two copies each give only four, and these are returned although the deck is
    // unfinished.
    const { complete, slots } = await build(makeInvestigator('01001'), neutral.slice(0, 2));
    expect([complete, slots]).toEqual([false, { neutral0: 2, neutral1: 2 }]);
  });

  test('takes as many copies as the user owns', async () => {
    // With the collection respected, a `quantity` of 1 allows one copy, although the deck limit
    // would allow two.
    const core = ofClass('neutral', 3, { pack_code: 'core', quantity: 1 });
    const { slots } = await build(makeInvestigator('01001'), core, { pool: poolOf(core, { ignoreCollection: false }) });
    expect(Object.values(slots)).toEqual([1, 1, 1]);
  });

  test("gets some of the cards that come with the investigator's side", async () => {
    const { slots } = await build(makeInvestigator('90024'), neutral);
    // These codes aren't in the pool: they are added from the list of side cards once the deck is
    // full.
    expect(Object.keys(slots).filter((code) => code.startsWith('9002'))).toHaveLength(3);
  });

  test('holds seven cards of three classes for Lola', async () => {
    // Four cards with two copies each give eight per class, just enough for a quota of seven.
    const cards = [...CORE_FACTION_CODES.flatMap((faction) => ofClass(faction, 4)), ...neutral];
    const { complete, chosen } = await build(makeInvestigator('03006', anyCard), cards);
    const counts = CORE_FACTION_CODES.map((code) => chosen.filter(({ faction_code }) => faction_code === code).length);
    expect(complete).toBe(true);
    expect(counts.filter((count) => count >= 7).length).toBeGreaterThanOrEqual(3);
  });

  test('holds eleven Insight events for Joe', async () => {
    // Six cards with two copies each give twelve, one more than needed, so the picks have to turn
    // to them before the places run out.
    const insight = ofClass('seeker', 6, { real_traits: 'Insight.' });
    const { complete, chosen } = await build(makeInvestigator('05002', anyCard), [...neutral, ...insight]);
    expect(complete).toBe(true);
    expect(chosen.filter(({ real_traits }) => real_traits).length).toBeGreaterThanOrEqual(11);
  });

  test('holds cards of rare traits for the insane investigator', async () => {
    const options = [{ tag: ['the_insane'] }, { faction: ['neutral'], level: { min: 0, max: 5 } }];
    const rare = ofClass('rogue', 2, { real_traits: 'Odd.' });
    // Fourteen neutral cards give at most 28 copies, so a deck of 30 has to take some of the rare
    // ones.
    const { complete } = await build(makeInvestigator('zci_00001', { deck_options: options }), [
      ...neutral.slice(0, 14),
      ...rare,
    ]);
    expect(complete).toBe(true);
  });

  test('lets others work between its cards', async () => {
    let pauses = 0;
    const pause = async () => {
      pauses += 1;
    };
    await build(makeInvestigator('01001'), neutral, { pause });
    // One pause for each card picked, and the deck has 30.
    expect(pauses).toBe(30);
  });
});

test('a draft hand holds different cards that fit', () => {
  // The slots are frozen because cards are tried out by writing to them: without a copy of its
  // own, `getDraftCards` would throw here.
  const draft = (cards: Card[], slots: Record<string, number>) =>
    getDraftCards({
      investigator: makeInvestigator('01001'),
      meta: {},
      slots: Object.freeze(slots) as Record<string, number>,
      ignoreDeckLimitSlots: {},
      handSize: 3,
      pool: poolOf(cards),
      deckCards: {},
      listSeparator: ', ',
      random: seeded(5),
    }).map(({ code }) => code);
  expect(new Set(draft(neutral, {})).size).toBe(3);
  // `neutral0` is at its limit and rogue cards are refused, so the hand stays one short of three.
  // It is sorted because the order is random.
  expect(draft([...neutral.slice(0, 3), ...ofClass('rogue', 5)], { neutral0: 2 }).sort()).toEqual([
    'neutral1',
    'neutral2',
  ]);
});
