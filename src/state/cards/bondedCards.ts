import { useMemo } from 'react';
import { bondedFilter } from '@/carddb/filterQuery';
import type { Sql } from '@/carddb/sql';
import type { Card } from '@/model/card';
import type { SortType } from '@/model/sort';
import { type CardsResult, useCardsFromQuery } from './cardQueries';

/**
 * Cards that belong together by the keyword Bonded, which names the partner. English names decide, whatever language
 * the cards are in.
 */

const NONE: CardsResult = [[], true];

/** Without a query nothing of an earlier one may stay. */
function useBonded(query: Sql | undefined, sort?: readonly SortType[], tabooSetOverride?: number): CardsResult {
  const result = useCardsFromQuery({ query, sort, tabooSetOverride });
  return query ? result : NONE;
}

/** The cards that some of these are bonded to. Without any, the result stays loading. */
export function useBondedToCards(cards: readonly Card[], tabooSetOverride?: number): CardsResult {
  const query = useMemo(() => {
    const names = cards.flatMap(({ bonded_name }) => bonded_name ?? []);
    return names.length ? bondedFilter('real_name', names) : undefined;
  }, [cards]);
  return useBonded(query, undefined, tabooSetOverride);
}

/** The cards that are bonded to some of these. Without any, the result stays loading. */
export function useBondedFromCards(
  cards: readonly Card[],
  sort?: readonly SortType[],
  tabooSetOverride?: number,
): CardsResult {
  const query = useMemo(() => {
    // the mark that the download sets saves most cards the search
    const partners = cards.filter(({ bonded_name, bonded_from }) => bonded_from && !bonded_name);
    const names = partners.map(({ real_name }) => real_name);
    return names.length ? bondedFilter('bonded_name', names) : undefined;
  }, [cards]);
  return useBonded(query, sort, tabooSetOverride);
}
