/*
 * Builds the smallest card, investigator, pack and card map that tests need. The given fields are
 * spread last, so they win over every default, also over the derived ones.
 */
import type { Card, CardsMap, Pack } from '@/model/card';

/** Cards for tests: a plain neutral event at level 0, of which a deck may hold two, and what the test says. */
export function makeCard(code: string, fields: Partial<Card> = {}): Card {
  const name = fields.real_name ?? `Card ${code}`;
  // "Item. Weapon." becomes "#item#,#weapon#"; without real_traits the normalized field stays
  // undefined.
  const traits = fields.real_traits?.match(/[^.\s][^.]*/g)?.map((trait) => `#${trait.toLowerCase()}#`);
  return {
    id: code,
    code,
    name,
    real_name: name,
    renderName: name,
    type_code: 'event',
    type_name: 'Event',
    pack_code: 'tst',
    faction_code: 'neutral',
    xp: 0,
    quantity: 2,
    deck_limit: 2,
    real_traits_normalized: traits?.join(','),
    mythos_card: !!fields.encounter_code,
    ...fields,
  };
}

/**
 * Its own defaults pass through makeCard as fields, so they replace the event's, and the test's
 * fields replace both.
 */
export function makeInvestigator(code: string, fields: Partial<Card> = {}): Card {
  return makeCard(code, {
    type_code: 'investigator',
    deck_requirements: { size: 30, card: [], random: [], choice: [] },
    deck_options: [{ faction: ['guardian', 'neutral'], level: { min: 0, max: 5 } }],
    ...fields,
  });
}

/**
 * Of two cards with the same code the later one stays.
 */
export const cardsMap = (cards: readonly Card[]): CardsMap =>
  Object.fromEntries(cards.map((card) => [card.code, card]));

export const makePack = (code: string, cycle_position: number, position = 1): Pack => ({
  id: code,
  code,
  name: code,
  cycle_position,
  position,
  known: 1,
  total: 1,
});
