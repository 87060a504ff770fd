/*
 * Turns the given cards into a name query, then merges the result with them by code: found cards
 * come first, and a given card follows only if its code wasn't found.
 */
import { useMemo } from 'react';
import { upgradeCardsByNameFilter } from '@/carddb/filterQuery';
import type { Card } from '@/model/card';
import { type CardsResult, useCardsFromQuery } from '../cards/cardQueries';

/** The versions with a level of the given cards, and the given cards themselves. */
export function useUpgradeCardsByName(cards: readonly Card[], tabooSetOverride?: number): CardsResult {
  // An `xp` of 0 still gives a name; only undefined gives none.
  const names = [...new Set(cards.flatMap(({ xp, real_name }) => (xp === undefined ? [] : real_name)))];
  const [found, loading] = useCardsFromQuery({
    query: names.length ? upgradeCardsByNameFilter(names) : undefined,
    tabooSetOverride,
  });
  return useMemo(() => {
    const known = new Set(found.map(({ code }) => code));
    // Without names there is no query to wait for, so `loading` doesn't count then.
    return [[...found, ...cards.filter(({ code }) => !known.has(code))], loading && names.length > 0];
  }, [cards, found, loading, names.length]);
}
