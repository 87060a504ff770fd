import { useMemo } from 'react';
import { bondedFilter, upgradeCardsByNameFilter } from '@/carddb/filterQuery';
import type { Card } from '@/model/card';
import type { SortType } from '@/model/sort';
import { type CardsResult, useCardsFromQuery } from './cardQueries';

/** Cards that belong to others by their English names: bonded cards, and other levels of a card. */

/** The cards that the given ones are bonded to. Without any, the result stays loading. */
export function useBondedToCards(cards: readonly Card[], tabooSetOverride?: number): CardsResult {
  const names = cards.flatMap(({ bonded_name }) => bonded_name ?? []);
  return useCardsFromQuery({ query: names.length ? bondedFilter('real_name', names) : undefined, tabooSetOverride });
}

/** The cards that are bonded to the given ones. Without any to ask about, the result stays loading. */
export function useBondedFromCards(
  cards: readonly Card[],
  sort?: readonly SortType[],
  tabooSetOverride?: number,
): CardsResult {
  const names = cards.flatMap(({ bonded_name, real_name }) => (bonded_name ? [] : real_name));
  const query = names.length ? bondedFilter('bonded_name', names) : undefined;
  return useCardsFromQuery({ query, sort, tabooSetOverride });
}

/** The given cards and the versions of them with a level, each once. */
export function useUpgradeCardsByName(cards: readonly Card[], tabooSetOverride?: number): CardsResult {
  const names = [...new Set(cards.flatMap(({ xp, real_name }) => (xp === undefined ? [] : real_name)))];
  const [found, loading] = useCardsFromQuery({
    query: names.length ? upgradeCardsByNameFilter(names) : undefined,
    tabooSetOverride,
  });
  return useMemo(() => {
    const all = new Map([...cards, ...found].reverse().map((card) => [card.code, card]));
    return [[...all.values()].reverse(), loading && names.length > 0];
  }, [cards, found, loading, names.length]);
}
