import { useCallback, useEffect, useMemo } from 'react';
import { calculateDefaultDbFilterState } from '@/carddb/filterDefaults';
import { filterToQuery } from '@/carddb/filterQuery';
import type { Sql } from '@/carddb/sql';
import type { ActionOf } from '@/model/actions';
import type { FilterState } from '@/model/filters';
import type { SortType } from '@/model/sort';
import { useLanguage } from '../settings/LanguageContext';
import type { Thunk } from '../store/createStore';
import { getCardSort, getMythosMode } from '../store/filterSelectors';
import { useAppDispatch, useAppSelector } from '../store/store';
import { useSame } from '../useSame';
import { cardDatabase } from './database';
import { readAgain } from './readAgain';

/** What a card list keeps besides the user's choices (filterSet.ts): what it can be filtered by, its mode, its sorts. */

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

/** Between player cards and encounter cards. */
const toggleMythosMode = (id: string, value: boolean): ActionOf<'TOGGLE_MYTHOS'> => ({
  type: 'TOGGLE_MYTHOS',
  id,
  value,
});

const updateCardSorts = (sorts: SortType[], cardScreen: string, mythosMode: boolean): ActionOf<'UPDATE_CARD_SORT'> => ({
  type: 'UPDATE_CARD_SORT',
  sorts,
  cardScreen,
  mythosMode,
});

/** Keeps what the list can be filtered by up to date. */
export function useDbFilterSet(id: string, query: Sql, tabooSetId: number): void {
  const dispatch = useAppDispatch();
  const same = useSame(query);
  useEffect(() => {
    dispatch(addDbFilterSet(id, same, tabooSetId)).catch((error: unknown) =>
      console.error('The filters of a card list could not be prepared', error),
    );
  }, [dispatch, id, same, tabooSetId]);
}

/** Forgets the filters of a list when its screen closes, unless `keep` is set. */
export function useFilterSetRemoval(id: string, keep = false): void {
  const dispatch = useAppDispatch();
  useEffect(() => (keep ? undefined : () => dispatch(removeFilterSet(id))), [dispatch, id, keep]);
}

/** Whether the list shows encounter cards. */
export function useMythosMode(id: string): [mythosMode: boolean, setMythosMode: (value: boolean) => void] {
  const dispatch = useAppDispatch();
  const mode = useAppSelector((state) => getMythosMode(state, id));
  return [mode, useCallback((value) => void dispatch(toggleMythosMode(id, value)), [dispatch, id])];
}

/** Each kind of screen keeps its sorts, apart for player cards and encounter cards. */
export function useCardSort(
  cardScreen: string,
  mythosMode: boolean,
): [sorts: SortType[], setSorts: (sorts: SortType[]) => void] {
  const dispatch = useAppDispatch();
  const sorts = useAppSelector((state) => getCardSort(state, cardScreen, mythosMode));
  const setSorts = useCallback(
    (next: SortType[]) => void dispatch(updateCardSorts(next, cardScreen, mythosMode)),
    [dispatch, cardScreen, mythosMode],
  );
  return [sorts, setSorts];
}

/** The condition of all that the user has chosen; nothing when it leaves every card in. */
export function useFilterQuery(filters: FilterState | undefined): Sql | undefined {
  const { useCardTraits } = useLanguage();
  return useMemo(() => filters && filterToQuery(filters, useCardTraits), [filters, useCardTraits]);
}
