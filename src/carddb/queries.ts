import { ACE_OF_RODS_CODE, BASIC_WEAKNESS_CHOICE, RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import type { CardColumns } from './schema';
import { and, columns, not, or, type Sql, sql } from './sql';

/** The card of a card query, and its other side. */
export const c = columns<CardColumns>('c');
export const linked = columns<CardColumns>('linked_card');

/**
 * One row for each card: the list's own version, or the card as printed. A list that no card knows, since the backend
 * serves it no more, counts as none. The number also comes from backups and other people's decks, so anything but a whole
 * number counts as no list.
 */
export function tabooSetQuery(tabooSetId: number | undefined): Sql {
  const id = Number.isSafeInteger(tabooSetId) ? (tabooSetId as number) : 0;
  const served = id ? sql`COALESCE((SELECT taboo_set_id FROM card WHERE taboo_set_id = ${id} LIMIT 1), 0)` : sql`${id}`;
  return sql`${c.taboo_set_id} IS NULL OR ${c.taboo_set_id} = ${served}`;
}

const visible = (...values: number[]) => sql`${c.browse_visible} IN (${values})`;

/** Every card that some list shows. */
export const BASIC_QUERY = sql`${c.browse_visible} != 0`;
export const NO_CUSTOM_CARDS_QUERY = sql`${c.browse_visible} < 16`;
/** Without the cards of the parody pack. */
export const NO_PAWLMORA_CARDS_QUERY = sql`${c.pack_code} != 'zpw'`;
export const NO_DUPLICATES_QUERY = sql`${c.browse_visible} < 8 OR (${c.browse_visible} > 16 AND ${c.browse_visible} < 24)`;
export const SCENARIO_CARDS_QUERY = sql`${c.type_code} = 'scenario'`;
export const BASIC_WEAKNESS_QUERY_WITH_RBW = sql`${c.type_code} != 'scenario' AND ${c.subtype_code} = 'basicweakness'
  AND ${c.duplicate_of_code} IS NULL`;
/** Without the cards that only hold the place of one. */
export const BASIC_WEAKNESS_QUERY = and(
  BASIC_WEAKNESS_QUERY_WITH_RBW,
  sql`${c.code} NOT IN (${[RANDOM_BASIC_WEAKNESS, BASIC_WEAKNESS_CHOICE]})`,
);
/** Cards that the story puts into a deck, and weaknesses that belong to no investigator. */
export const STORY_CARDS_QUERY = and(
  sql`${c.deck_limit} >= 1`,
  or(
    sql`${c.mythos_card} = 1`,
    sql`${c.subtype_code} IS NOT NULL AND ${c.has_restrictions} = 0`,
    sql`${c.code} IN (${[RANDOM_BASIC_WEAKNESS, ACE_OF_RODS_CODE]})`,
  ),
);
/** Without the cards that the taboo list forbids: lists show them, but no deck may take them. */
export const NOT_FORBIDDEN_QUERY = not(
  and(
    sql`COALESCE(${c.taboo_set_id}, 0) != 0`,
    sql`COALESCE(${c.deck_limit}, 0) = 0`,
    // never had a limit
    sql`${c.bonded_name} IS NULL`,
  ),
);
/** Encounter cards without duplicates. */
export const MYTHOS_CARDS_QUERY = visible(2, 3, 18, 19);
/** Cards for decks without duplicates and other artwork of investigators. */
export const BROWSE_CARDS_QUERY = visible(1, 3, 17, 19);
export const PLAYER_CARDS_QUERY = visible(1, 3, 4, 17, 19, 20);
export const BROWSE_CARDS_WITH_DUPLICATES_QUERY = visible(1, 3, 4, 5, 7, 9, 11, 12, 17, 19, 20, 21, 23, 25, 27, 28);
export const INVESTIGATOR_CARDS_QUERY = sql`${c.sort_by_type} = 0`;
/** The other versions of an investigator; a reprint has those of the original. */
export const parallelsQuery = (investigatorCode: string): Sql =>
  sql`${c.alternate_of_code} IN (SELECT COALESCE(duplicate_of_code, code) FROM card WHERE code = ${investigatorCode})`;
/** No cards that need the ally slot, but for those that can be freed of it. */
export const ON_YOUR_OWN_RESTRICTION = not(
  and(
    sql`${c.real_slots_normalized} IS NOT NULL`,
    sql`${c.real_slots_normalized} LIKE '%#ally#%'`,
    sql`${c.removable_slot} IS NULL OR ${c.removable_slot} = 0`,
  ),
);
