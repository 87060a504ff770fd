import type { Card } from '@/model/card';
import { CORE_FACTION_CODES } from '@/model/cardTerms';
import type { DeckMeta } from '@/model/deck';
import type { FilterState } from '@/model/filters';
import { factionFilter } from './filterQuery';
import { negativeQueryForInvestigator, queryForInvestigator } from './investigatorQuery';
import { c, NOT_FORBIDDEN_QUERY, ON_YOUR_OWN_RESTRICTION, STORY_CARDS_QUERY } from './queries';
import { and, or, type Sql, sql } from './sql';

/** What can be added to the parts of a deck. */

export const DECK_STORY_CARDS_QUERY = and(
  STORY_CARDS_QUERY,
  sql`${c.subtype_code} IS NULL OR ${c.subtype_code} != 'basicweakness'`,
);
export const DECK_WEAKNESSES_QUERY = and(
  STORY_CARDS_QUERY,
  sql`${c.subtype_code} IS NOT NULL AND ${c.encounter_code} IS NULL`,
);

interface DeckToFill {
  /** The card whose back rules the deck. */
  investigator: Card;
  meta: DeckMeta;
  isUpgrade: boolean;
  deckType?: 'side' | 'extra';
  /** Leaves out what the investigator may take a limited number of. */
  hideSplash: boolean;
  /** Offers what the card Versatile allows. */
  versatile: boolean;
  onYourOwn: boolean;
}

/** The cards that the deck may take, as far as the table can tell, with those that the story gives. */
export function deckCardsQuery(deck: DeckToFill, filters: FilterState | undefined): Sql {
  const { investigator, meta, isUpgrade, deckType, hideSplash } = deck;
  const extraDeck = deckType === 'extra';
  const own = queryForInvestigator(investigator, {
    meta,
    filters,
    isUpgrade,
    hideSplash,
    extraDeck,
    side: deckType === 'side',
  });
  if (extraDeck) return own;

  const level0Shown = !filters?.levelEnabled || filters.level[0] === 0;
  const versatile =
    deck.versatile &&
    level0Shown &&
    and(
      negativeQueryForInvestigator(investigator, { meta, isUpgrade }),
      factionFilter(CORE_FACTION_CODES),
      NOT_FORBIDDEN_QUERY,
      sql`${c.xp} = 0`,
    );
  return and(or(STORY_CARDS_QUERY, own, versatile), deck.onYourOwn && ON_YOUR_OWN_RESTRICTION);
}
