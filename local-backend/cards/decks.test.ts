/*
 * Runs the app's own card query on the built tables, imports the answer with the app's importer
 * and judges decks with its validation. A gap in the sample cards therefore shows up here as an
 * illegal or incomplete deck. The imported `cards` and the `investigators` among them are shared
 * by all tests.
 */
import { GetCardsDocument, type GetCardsQuery } from '../../src/backend/api.generated';
import { type ImportContext, importCard } from '../../src/carddb/importCard';
import { randomDeck } from '../../src/deck/random';
import { starterDecks } from '../../src/deck/starterDecks';
import { DeckValidation } from '../../src/deck/validation';
import type { Card } from '../../src/model/card';
import { Engine } from '../graphql/engine';
import { cardTables } from './build';

const engine = new Engine(cardTables());
const answer = engine.run({ document: GetCardsDocument, variables: { locale: 'en' }, origin: 'http://localhost' });
const served = (answer.data as unknown as GetCardsQuery).all_card;
const context: ImportContext = {
  lang: 'en',
  encounterSets: new Map(),
  packs: new Map(),
  cardTypeNames: new Map(),
  subTypeNames: new Map(),
  factionNames: new Map(),
  typeOrder: [],
  factionOrder: [],
};
/**
 * Keeps rows without a list and those of list 0, the printed form, so that a taboo row cannot
 * replace the card under the same code.
 */
const cards = Object.fromEntries(
  served.filter((card) => !card.taboo_set_id).map((card) => [card.code, importCard(card, context) as Card]),
);
const investigators = Object.values(cards).filter((card) => card.type_code === 'investigator');

test.each(Object.entries(starterDecks.cards))('the starter deck of %s is legal', (code, slots = {}) => {
  const investigator = cards[code] as Card;
  // Validation gets one entry per copy, so a count of 2 puts the card in twice.
  const copies = Object.entries(slots).flatMap(([card, count]) => Array<Card>(count ?? 0).fill(cards[card] as Card));
  expect(new DeckValidation(investigator, slots, starterDecks.meta[code]).getProblem(copies)).toBeUndefined();
});

test.each(investigators.map((card) => [card.code, card] as const))('%s may take the own cards', (_, investigator) => {
  const own = investigator.deck_requirements?.card.flatMap(({ code }) => (code && cards[code]) || []) ?? [];
  // Without this, an investigator whose own cards are not found would pass the check below with an
  // empty list.
  expect(own.length).toBeGreaterThan(0);
  const validation = new DeckValidation(investigator, {}, {});
  expect(own.filter((card) => !validation.canIncludeCard(card)).map(({ code }) => code)).toEqual([]);
});

test.each(investigators.map((card) => [card.code, card] as const))(
  'there are cards for a deck of %s',
  async (code, investigator) => {
    const codes = Object.values(cards)
      .filter(
        (card) =>
          !card.xp && !card.has_restrictions && !card.encounter_code && !card.duplicate_of_code && card.deck_limit,
      )
      .map((card) => card.code);
    // A fixed seed for each investigator makes a failure repeatable. The first value is 16807 /
    // 2147483647, about 0.0000078; the seed never becomes 0, and the products stay small enough
    // for exact whole numbers.
    let seed = 1;
    const random = () => {
      seed = (seed * 16807) % 2147483647;
      return seed / 2147483647;
    };
    const [, isComplete] = await randomDeck({
      investigatorCode: code,
      investigator,
      meta: {},
      pool: { codes, cards, inCollection: {}, ignoreCollection: true },
      random,
    });
    expect(isComplete).toBe(true);
  },
);
