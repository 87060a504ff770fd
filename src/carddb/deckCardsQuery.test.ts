/*
 * Checks which codes `deckCardsQuery` and the two fixed story queries pick out of a small card
 * table. `CARDS` goes into one database that all the tests only read. Each row of the table
 * overrides a plain new deck for the same investigator, and the codes that come back are compared
 * without regard to order.
 */
import type { Card } from '@/model/card';
import { parseDeckOption } from '@/model/deckOptions';
import { defaultFilterState } from '@/model/filters';
import { databaseWith } from '../../test/cardDatabase';
import { makeInvestigator } from '../../test/cards';
import { servedCard } from '../../test/servedCards';
import { DECK_STORY_CARDS_QUERY, DECK_WEAKNESSES_QUERY, deckCardsQuery } from './deckCardsQuery';

const weakness = { type_code: 'treachery', faction_code: 'neutral' };
/**
 * Most cards differ in one point that a single condition turns on: `club2` and `book3` in level,
 * `spell` in its trait, `dog` and `guest` in the Ally slot. `shade` is neither guardian nor
 * seeker, so it gets in only through the side deck requirements or Versatile.
 */
const CARDS = [
  servedCard({ code: 'club', xp: 0 }),
  servedCard({ code: 'club2', xp: 2 }),
  servedCard({ code: 'book', xp: 0, faction_code: 'seeker' }),
  servedCard({ code: 'book3', xp: 3, faction_code: 'seeker' }),
  servedCard({ code: 'spell', xp: 0, faction_code: 'mystic', real_traits: 'Spell.' }),
  servedCard({ code: 'dog', xp: 0, real_slot: 'Ally' }),
  servedCard({ code: 'rogue', xp: 0, faction_code: 'rogue' }),
  servedCard({ code: 'guest', encounter_code: 'rats', faction_code: 'neutral', deck_limit: 1, real_slot: 'Ally' }),
  servedCard({ code: 'paranoia', ...weakness, subtype_code: 'basicweakness' }),
  servedCard({ code: 'oath', ...weakness, subtype_code: 'weakness' }),
  servedCard({ code: 'shade', xp: 0, faction_code: 'mystic', real_traits: 'Spirit.' }),
];

/** Guardian cards, no spells, and up to five seeker cards of level 0. */
const investigator: Card = makeInvestigator('roland', {
  deck_options: [
    { not: true, trait: ['Spell'] },
    { faction: ['guardian'], level: { min: 0, max: 5 }, base_level: { min: 0, max: 0 } },
    { faction: ['seeker'], level: { min: 0, max: 0 }, limit: 5 },
  ].map(parseDeckOption),
  side_deck_requirements: { size: 1, card: [{ code: 'shade', alternates: [] }], random: [], choice: [] },
  side_deck_options: [],
});

/**
 * `levelEnabled` has to be set as well, since `deckCardsQuery` ignores the range without it.
 */
const level = (min: number, max: number) => ({
  ...defaultFilterState,
  levelEnabled: true,
  level: [min, max] as [number, number],
});
const STORY = ['guest', 'oath', 'paranoia'];

describe('cards to add', async () => {
  const db = await databaseWith(CARDS);

  // With levels from 1 to 5, `filters.level[0]` is 1, so the Versatile part falls away and takes
  // `rogue` and `shade` with it. The seeker option, which covers level 0 alone, goes too, while
  // the guardian option overlaps the range and keeps even `club` at level 0. The extra deck sets
  // Versatile and On Your Own to show that neither counts: its query returns before both.
  test.each<[string, Partial<Parameters<typeof deckCardsQuery>[0]>, Parameters<typeof deckCardsQuery>[1], string[]]>([
    ['a new deck', {}, undefined, [...STORY, 'club', 'dog', 'book']],
    ['an upgraded deck', { isUpgrade: true }, undefined, [...STORY, 'club', 'club2', 'dog', 'book']],
    ['a side deck', { deckType: 'side' }, undefined, [...STORY, 'club', 'club2', 'dog', 'book']],
    ['no splash', { hideSplash: true }, undefined, [...STORY, 'club', 'dog']],
    ['Versatile', { versatile: true }, undefined, [...STORY, 'club', 'dog', 'book', 'rogue', 'shade']],
    ['Versatile, but levels from 1', { versatile: true }, level(1, 5), [...STORY, 'club', 'dog']],
    ['On Your Own', { onYourOwn: true }, undefined, ['oath', 'paranoia', 'club', 'book']],
    ['an extra deck', { deckType: 'extra', versatile: true, onYourOwn: true }, undefined, ['shade']],
  ])('for %s', async (_, deck, filters, expected) => {
    // `deck` is spread last so that a row's own values win over these defaults.
    const query = deckCardsQuery(
      { investigator, meta: {}, isUpgrade: false, hideSplash: false, versatile: false, onYourOwn: false, ...deck },
      filters,
    );
    expect((await db.getCards(query, 0)).map(({ code }) => code).sort()).toEqual(expected.sort());
  });

  test('story cards and weaknesses on their own', async () => {
    const codes = async (query: typeof DECK_STORY_CARDS_QUERY) => (await db.getCards(query, 0)).map(({ code }) => code);
    // `oath` is in both lists, being a weakness that is not basic and has no encounter code.
    // `paranoia` fails the first query by its subtype, `guest` the second by its encounter code.
    expect((await codes(DECK_STORY_CARDS_QUERY)).sort()).toEqual(['guest', 'oath']);
    expect((await codes(DECK_WEAKNESSES_QUERY)).sort()).toEqual(['oath', 'paranoia']);
  });
});
