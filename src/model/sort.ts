/** The ways in which a card list can be sorted and grouped, most significant key first. */

export const SORT_BY_TYPE = 'type';
/**
 * The preferences store these strings, so a changed value would no longer match what was saved.
 */
export const SORT_BY_TYPE_SLOT = 'type_slot';
export const SORT_BY_CYCLE = 'cycle';
export const SORT_BY_FACTION = 'faction';
export const SORT_BY_FACTION_PACK = 'faction_pack';
export const SORT_BY_FACTION_XP = 'faction_xp';
export const SORT_BY_COST = 'cost';
export const SORT_BY_PACK = 'pack';
export const SORT_BY_TITLE = 'title';
export const SORT_BY_ENCOUNTER_SET = 'encounter_set';
export const SORT_BY_XP = 'xp';
export const SORT_BY_CARD_ID = 'id';
export const SORT_BY_SLOT = 'slot';

/**
 * `SortType` is derived from this list: a new constant is no valid sort until it is added here.
 */
export const SORT_TYPES = [
  SORT_BY_TYPE,
  SORT_BY_TYPE_SLOT,
  SORT_BY_CYCLE,
  SORT_BY_FACTION,
  SORT_BY_FACTION_PACK,
  SORT_BY_FACTION_XP,
  SORT_BY_COST,
  SORT_BY_PACK,
  SORT_BY_TITLE,
  SORT_BY_ENCOUNTER_SET,
  SORT_BY_XP,
  SORT_BY_CARD_ID,
  SORT_BY_SLOT,
] as const;
export type SortType = (typeof SORT_TYPES)[number];

/**
 * The default settings hold this very array, so sorting or pushing in place would change them too.
 */
export const DEFAULT_SORT: SortType[] = [SORT_BY_TYPE, SORT_BY_SLOT];
export const DEFAULT_MYTHOS_SORT: SortType[] = [SORT_BY_ENCOUNTER_SET];
