import { useMemo } from 'react';
import { calculateDefaultDbFilterState } from '@/carddb/filterDefaults';
import { filterToQuery } from '@/carddb/filterQuery';
import type { Sql } from '@/carddb/sql';
import type { ActionOf } from '@/model/actions';
import type { CardFilterData, FilterState } from '@/model/filters';
import type { SortType } from '@/model/sort';
import { cardDatabase } from './database';
import { useLanguage } from './LanguageContext';
import { readAgain } from './readAgain';
import type { Thunk } from './store/createStore';
import { getCardFilterData, getCardSort, getFilterState, getMythosMode } from './store/filterSelectors';
import { useAppSelector } from './store/store';

/** Filters, mode and sorts of the card lists. A list has its filter set under an id of its own. */

/** The newest computation of each set's defaults; an older one that ends later doesn't count. */
const newest = new Map<string, object>();

/** Finds out what the list's cards can be filtered by, and keeps what the user has chosen already. */
export const addDbFilterSet =
  (id: string, query: Sql | undefined, tabooSetId: number | undefined): Thunk<Promise<void>> =>
  async (dispatch) => {
    const run = {};
    newest.set(id, run);
    const answer = await readAgain(
      () => calculateDefaultDbFilterState(cardDatabase(), query, tabooSetId),
      () => newest.get(id) === run,
    );
    if (!answer) return;
    newest.delete(id);
    const [filters, cardData] = answer;
    dispatch({ type: 'ADD_FILTER_SET', id, filters, cardData });
  };

export const removeFilterSet =
  (id: string): Thunk<void> =>
  (dispatch) => {
    newest.delete(id);
    dispatch({ type: 'REMOVE_FILTER_SET', id });
  };

/** Back to the defaults: the named choices, or all of them. */
export const clearFilters = (id: string, clearTraits?: (keyof FilterState)[]): ActionOf<'CLEAR_FILTER'> => ({
  type: 'CLEAR_FILTER',
  id,
  clearTraits,
});

export const toggleFilter = (id: string, key: keyof FilterState, value: boolean): ActionOf<'TOGGLE_FILTER'> =>
  ({ type: 'TOGGLE_FILTER', id, key, value }) as ActionOf<'TOGGLE_FILTER'>;

export const updateFilter = <K extends keyof FilterState>(
  id: string,
  key: K,
  value: FilterState[K],
): ActionOf<'UPDATE_FILTER'> => ({ type: 'UPDATE_FILTER', id, key, value }) as ActionOf<'UPDATE_FILTER'>;

/** Between player cards and encounter cards. */
export const toggleMythosMode = (id: string, value: boolean): ActionOf<'TOGGLE_MYTHOS'> => ({
  type: 'TOGGLE_MYTHOS',
  id,
  value,
});

export const updateCardSorts = (
  sorts: SortType[],
  cardScreen: string,
  mythosMode: boolean,
): ActionOf<'UPDATE_CARD_SORT'> => ({ type: 'UPDATE_CARD_SORT', sorts, cardScreen, mythosMode });

/** What the user has chosen; nothing until something is changed. */
export const useFilterState = (id: string): FilterState | undefined =>
  useAppSelector((state) => getFilterState(state, id));
/** Nothing until the list's cards have been looked through. */
export const useCardFilterData = (id: string): CardFilterData | undefined =>
  useAppSelector((state) => getCardFilterData(state, id));
/** Whether the list shows encounter cards. */
export const useMythosMode = (id: string): boolean => useAppSelector((state) => getMythosMode(state, id));
export const useCardSort = (cardScreen: string, mythosMode: boolean): SortType[] =>
  useAppSelector((state) => getCardSort(state, cardScreen, mythosMode));

/** The condition of all that the user has chosen; nothing when it leaves every card in. */
export function useFilterQuery(filters: FilterState | undefined): Sql | undefined {
  const { useCardTraits } = useLanguage();
  return useMemo(() => filters && filterToQuery(filters, useCardTraits), [filters, useCardTraits]);
}
