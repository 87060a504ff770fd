import { equalsFilter, NON_STORY_FILTER, traitFilter, UNIQUE_FILTER, VENGEANCE_FILTER } from '@/carddb/filterQuery';
import { and, not, or, type Sql } from '@/carddb/sql';
import type { CardQuery } from '@/content/guides/inputTypes';

/** What a question about cards may draw on. */
interface CardSources {
  /** The encounter sets that the scenario has gathered. */
  encounterSets: readonly string[];
  /** The cards in the decks of those who play it. */
  deckCodes: readonly string[];
}

/** The filters of one item, which all must hold. */
export function basicQuery(item: CardQuery): Sql {
  const excluded = equalsFilter(item.exclude_code ?? [], 'code', true);
  return and(
    traitFilter(item.traits ?? [], false),
    equalsFilter(item.types ?? [], 'type_code'),
    item.unique && UNIQUE_FILTER,
    item.vengeance && VENGEANCE_FILTER,
    item.non_story_only && NON_STORY_FILTER,
    excluded && not(excluded),
  );
}

function itemQuery(item: CardQuery, { encounterSets, deckCodes }: CardSources): Sql | undefined {
  if (item.code) return equalsFilter(item.code, 'code', true);
  const source =
    item.source === 'scenario'
      ? equalsFilter(encounterSets, 'encounter_code')
      : item.source && equalsFilter(deckCodes, 'code');
  return source && and(source, basicQuery(item));
}

/** The cards that any item finds, and those that the players added; nothing when there can be none. */
export function mainQuery(
  items: readonly CardQuery[],
  sources: CardSources,
  extra: readonly string[],
): Sql | undefined {
  const conditions = [...items.map((item) => itemQuery(item, sources)), equalsFilter(extra, 'code')];
  return conditions.some(Boolean) ? or(...conditions) : undefined;
}
