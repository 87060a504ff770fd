/*
 * Runs the queries of `queryForInvestigator` on a database of small cards and compares the codes
 * that come back. The database is filled once before the tests, which only read it. The codes made
 * from `TRAITS` spell the cards' traits, so the expected results can be read off the options.
 */
import type { DeckOption } from '@/model/card';
import { databaseWith } from '../../test/cardDatabase';
import { makeInvestigator } from '../../test/cards';
import { servedCard } from '../../test/servedCards';
import type { Database } from './database';
import { queryForInvestigator } from './investigatorQuery';

const TRAITS = ['a', 'b', 'c', 'd', 'ab', 'bd', 'cd', 'e'];
const CARDS = [
  ...TRAITS.map((code) => servedCard({ code, xp: 0, real_traits: [...code].map((trait) => `${trait}.`).join(' ') })),
  servedCard({ code: 'own', restrictions: { investigator: { roland: 'roland' } } }),
  servedCard({ code: 'd4', xp: 4, real_traits: 'D.' }),
];
let db: Database;
beforeAll(async () => {
  db = await databaseWith(CARDS);
});

const option = (trait: string, more: Partial<DeckOption> = {}): DeckOption => ({ trait: [trait], ...more });
const A = option('a');
const NOT_B = option('b', { not: true });
const NOT_C = option('c', { not: true });
/**
 * Level 4 is in range but base level 4 isn't, so this option finds `d4` only for an upgrade.
 */
const D = option('d', { level: { min: 0, max: 5 }, base_level: { min: 0, max: 0 } });
const SPLASH = option('e', { limit: 5, level: { min: 0, max: 0 } });

// In the second case `ab` stays because A fits it first, `bd` and `cd` fall to the forbidding
// options, and D then lets in `d`. With nothing but forbidding options, all that they don't forbid
// is allowed, even `d4`.
test.each<[DeckOption[], Parameters<typeof queryForInvestigator>[1], string]>([
  [[A, D], {}, 'a ab bd cd d'],
  // the first option that fits a card decides
  [[A, NOT_B, NOT_C, D], {}, 'a ab d'],
  [[NOT_B, NOT_C], {}, 'a d d4 e'],
  [[D], { isUpgrade: true }, 'bd cd d d4'],
  [[D, SPLASH], {}, 'bd cd d e'],
  [[D, SPLASH], { hideSplash: true }, 'bd cd d'],
  [[A, SPLASH], { filters: { levelEnabled: true, level: [1, 5] } }, 'a ab'],
  [[A, SPLASH], { filters: { levelEnabled: false, level: [1, 5] } }, 'a ab e'],
])('options %#', async (deck_options, options, found) => {
  const parallel = makeInvestigator('roland2', { alternate_of_code: 'roland', deck_options });
  const cards = await db.getCards(queryForInvestigator(parallel, options), 0);
  expect(cards.map(({ code }) => code).sort()).toEqual([...found.split(' '), 'own'].sort());
});

test('a reprinted investigator has the signature cards of the original', async () => {
  const reprint = makeInvestigator('roland3', { duplicate_of_code: 'roland', deck_options: [A] });
  const cards = await db.getCards(queryForInvestigator(reprint), 0);
  expect(cards.map(({ code }) => code)).toContain('own');
});

test('the extra deck takes its own cards', async () => {
  // `a` comes as a required card, `b` as its alternate and `e` by the option; `own` stays out,
  // since signature cards aren't looked up for the extra deck.
  const investigator = makeInvestigator('jim', {
    side_deck_options: [option('e')],
    side_deck_requirements: { size: 1, card: [{ code: 'a', alternates: ['b'] }], random: [], choice: [] },
  });
  const cards = await db.getCards(queryForInvestigator(investigator, { extraDeck: true }), 0);
  expect(cards.map(({ code }) => code).sort()).toEqual(['a', 'b', 'e']);
});
