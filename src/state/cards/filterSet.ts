import { useMemo } from 'react';
import type { Sql } from '@/carddb/sql';
import type { ActionOf } from '@/model/actions';
import {
  type CardFilterData,
  DefaultCardFilterData,
  defaultFilterState,
  type FilterRange,
  type FilterState,
} from '@/model/filters';
import { getCardFilterData, getDefaultFilterState, getFilterState } from '../store/filterSelectors';
import { useAppDispatch, useAppSelector } from '../store/store';

/** What the user chose to filter a card list by, and how that is changed. Each list has its set under an id of its own. */

type KeysOf<T> = { [K in keyof FilterState]: FilterState[K] extends T ? K : never }[keyof FilterState];
/** Filters that are on or off. */
export type ToggleKey = KeysOf<boolean>;
/** Filters that are a list of chosen values. */
export type ListKey = KeysOf<string[]>;
export type RangeKey = KeysOf<FilterRange>;

export type OnToggleChange = (key: ToggleKey, value: boolean) => void;
export type OnFilterChange = <K extends keyof FilterState>(key: K, value: FilterState[K]) => void;

const toggleFilter = (id: string, key: ToggleKey, value: boolean) =>
  ({ type: 'TOGGLE_FILTER', id, key, value }) as ActionOf<'TOGGLE_FILTER'>;
const updateFilter = <K extends keyof FilterState>(id: string, key: K, value: FilterState[K]) =>
  ({ type: 'UPDATE_FILTER', id, key, value }) as ActionOf<'UPDATE_FILTER'>;
/** Back to the defaults: the named filters, or all without names. */
const clearFilters = (id: string, clearTraits?: (keyof FilterState)[]): ActionOf<'CLEAR_FILTER'> => ({
  type: 'CLEAR_FILTER',
  id,
  clearTraits,
});

/** What the cards of a list have in common, whatever the user filters by; some lists also look at the filters. */
export type BaseQuery = (filters: FilterState | undefined) => Sql | undefined;

interface FilterSet {
  /** Nothing until the user changes a filter. */
  current: FilterState | undefined;
  defaults: FilterState;
  cardData: CardFilterData;
}

/** What the user has chosen; nothing until something is changed. */
export const useFilterState = (id: string): FilterState | undefined =>
  useAppSelector((state) => getFilterState(state, id));
/** Nothing until the list has looked through its cards. */
export const useCardFilterData = (id: string): CardFilterData | undefined =>
  useAppSelector((state) => getCardFilterData(state, id));

/** For the filter screens. As long as the list hasn't looked through its cards, everything can be filtered by. */
export const useFilterSet = (id: string): FilterSet => ({
  current: useFilterState(id),
  defaults: useAppSelector((state) => getDefaultFilterState(state, id)) ?? defaultFilterState,
  cardData: useCardFilterData(id) ?? DefaultCardFilterData,
});

interface FilterChanges {
  onToggleChange: OnToggleChange;
  onFilterChange: OnFilterChange;
  clear: (clearTraits?: (keyof FilterState)[]) => void;
}

/** The same functions as long as the set is the same. */
export function useFilterChanges(id: string): FilterChanges {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      onToggleChange: (key, value) => dispatch(toggleFilter(id, key, value)),
      onFilterChange: (key, value) => dispatch(updateFilter(id, key, value)),
      clear: (clearTraits) => dispatch(clearFilters(id, clearTraits)),
    }),
    [dispatch, id],
  );
}
