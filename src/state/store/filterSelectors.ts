/*
 * Reads one entry of the filters slice at a time, by filter set id or card screen, and hands out
 * the stored object itself, so its identity changes only when the entry is replaced.
 */
import type { CardFilterData, FilterState } from '@/model/filters';
import { DEFAULT_MYTHOS_SORT, DEFAULT_SORT, type SortType } from '@/model/sort';
import type { AppState } from './rootReducer';

/** Nothing until the user changes a filter of the set: then the defaults count. */
export const getFilterState = ({ filters }: AppState, id: string): FilterState | undefined => filters.all[id];
export const getDefaultFilterState = ({ filters }: AppState, id: string): FilterState | undefined =>
  filters.defaults[id];
export const getCardFilterData = ({ filters }: AppState, id: string): CardFilterData | undefined =>
  filters.cardData[id];
export const getMythosMode = ({ filters }: AppState, id: string): boolean => !!filters.mythos[id];

/**
 * Each mode keeps its own sorts per screen. Only an absent entry falls back to the default; a
 * stored empty list is returned as it is.
 */
export const getCardSort = ({ filters }: AppState, cardScreen: string, mythosMode: boolean): SortType[] =>
  mythosMode ? (filters.gMythosSorts[cardScreen] ?? DEFAULT_MYTHOS_SORT) : (filters.gSorts[cardScreen] ?? DEFAULT_SORT);
