/*
 * Times two calculations on decks directly in Node, without a browser: parsing and validating an
 * upgraded deck, and building a random one. Both use the same made-up pool of 2,000 cards and an
 * investigator whose options fit its traits and texts. `medianTime` repeats each one and gives the
 * middle time, which is returned beside its limit.
 */
import { parseBasicDeck } from '@/deck/parse';
import { randomDeck } from '@/deck/random';
import type { Card } from '@/model/card';
import { CORE_FACTION_CODES } from '@/model/cardTerms';
import type { Deck } from '@/model/deck';
import { cardsMap, makeCard, makeInvestigator } from '../../test/cards';
import { median } from './support/median';

/** How long a player waits for a deck that changed, and for a random one. */

const TYPES = ['asset', 'event', 'skill'];
const TRAITS = ['Item. Tool.', 'Spell.', 'Insight.', 'Item. Weapon. Melee.', 'Ally.'];

/** About as many player cards as the game has, in all classes and levels. */
const pool = Array.from({ length: 2000 }, (_, i): Card => {
  // The remainders spread the properties without chance, so every run gets the same pool. Card
  // 10008 has `i` 8: a skill with the traits `Item. Weapon. Melee.`, no slot, 3 charges and 2
  // experience. Only every fourth card can cost experience.
  const faction = [...CORE_FACTION_CODES, 'neutral'][i % 6];
  return makeCard(`${10000 + i}`, {
    faction_code: faction,
    type_code: TYPES[i % 3],
    real_traits: TRAITS[i % 5],
    real_slot: i % 3 ? undefined : 'Hand',
    real_text: `Uses (${i % 5} charges). Heal ${i % 4} damage from an investigator at your location. `.repeat(3),
    xp: i % 4 ? 0 : i % 6,
  });
});

/**
 * The options call for different kinds of checks: traits, factions, levels, limits and a pattern
 * over the text. `Heal 2 damage` in the pool fits that pattern, and `Uses (2 charges)` has the
 * word that the option after it asks for.
 */
const investigator = makeInvestigator('01001', {
  deck_options: [
    { not: true, trait: ['Fortune'] },
    { faction: ['guardian', 'neutral'], level: { min: 0, max: 5 } },
    {
      text: ['[Hh]eals? (that much )?((\\d+|all) horror (and|or) )?(\\d+|all) damage'],
      level: { min: 0, max: 0 },
      limit: 3,
    },
    { trait: ['Tool', 'Spell'], uses: ['charges'], level: { min: 0, max: 2 }, limit: 5 },
    { faction: ['seeker'], level: { min: 0, max: 2 }, limit: 5 },
  ],
});

const cards = cardsMap([investigator, ...pool]);

/** The middle one of several runs, after some to warm up. */
async function medianTime(run: (i: number) => unknown, runs: number): Promise<number> {
  const times: number[] = [];
  // The first five runs are made but not counted: 51 runs mean 56 calls. Both callers ask for an
  // odd number, so there is one middle value.
  for (let i = 0; i < runs + 5; i++) {
    const start = performance.now();
    await run(i);
    times.push(performance.now() - start);
  }
  return median(times.slice(5));
}

export default async function benchDeck() {
  const deck = (from: number): Deck => ({
    name: 'Deck',
    investigator_code: '01001',
    slots: Object.fromEntries(pool.slice(from, from + 50).map(({ code }) => [code, 1])),
    date_creation: '',
    date_update: '',
  });
  // The current deck holds cards 10 to 59 of the pool and the previous one 0 to 49. They share 40
  // cards, so the comparison has ten removed and ten added ones to deal with.
  const [current, previous] = [deck(10), deck(0)];
  return [
    {
      name: 'Parse and validate an upgraded deck of 50 cards',
      value: await medianTime(() => parseBasicDeck(current, cards, ', ', previous), 51),
      limit: 5,
      unit: 'ms',
    },
    {
      name: 'Random deck of 30 cards out of 2,000',
      value: await medianTime(
        () =>
          randomDeck({
            investigatorCode: '01001',
            investigator,
            meta: {},
            pool: { codes: pool.map(({ code }) => code), cards, inCollection: {}, ignoreCollection: true },
            random: Math.random,
          }),
        15,
      ),
      limit: 300,
      unit: 'ms',
    },
  ];
}
