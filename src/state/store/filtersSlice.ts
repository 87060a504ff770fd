import equal from 'fast-deep-equal';
import { type CardFilterData, defaultFilterState, type FilterState } from '@/model/filters';
import type { SortType } from '@/model/sort';
import { sliceReducer, without } from './sliceReducer';

/** Filters and sorts of the card lists. */
interface FiltersState {
  /** Filter set id to the filters as the user changed them; no entry while nothing was changed. */
  all: Record<string, FilterState>;
  defaults: Record<string, FilterState>;
  mythos: Record<string, boolean>;
  cardData: Record<string, CardFilterData>;
  /** Card screen to its sort keys. */
  gSorts: Record<string, SortType[]>;
  gMythosSorts: Record<string, SortType[]>;
}

const current = ({ all, defaults }: FiltersState, id: string): FilterState | undefined => all[id] ?? defaults[id];

const setFilter = (
  state: FiltersState,
  { id, key, value }: { id: string; key: keyof FilterState; value: unknown },
) => ({
  ...state,
  // a set that no list has added yet starts from the plain defaults, so that it never lacks a field
  all: { ...state.all, [id]: { ...(current(state, id) ?? defaultFilterState), [key]: value } },
});

/**
 * The filters after the list's cards have changed. A range that the user didn't touch stays as wide as the cards allow.
 * Without such a change the object stays the same, since lists read their cards anew when it changes.
 */
function follow(chosen: FilterState, before: FilterState, now: FilterState): FilterState {
  const keys = Object.keys(now) as (keyof FilterState)[];
  const untouched = keys.filter((key) => !equal(before[key], now[key]) && equal(chosen[key], before[key]));
  if (!untouched.length) return chosen;
  return { ...chosen, ...Object.fromEntries(untouched.map((key) => [key, now[key]])) };
}

export const filters = sliceReducer<FiltersState>(
  { all: {}, defaults: {}, mythos: {}, cardData: {}, gSorts: {}, gMythosSorts: {} },
  {
    ADD_FILTER_SET: (state, { id, filters, cardData }) => {
      const chosen = state.all[id];
      const before = state.defaults[id];
      return {
        ...state,
        // a set that is added anew starts from its defaults
        all: chosen && before ? { ...state.all, [id]: follow(chosen, before, filters) } : without(state.all, id),
        defaults: { ...state.defaults, [id]: filters },
        cardData: { ...state.cardData, [id]: cardData },
      };
    },
    REMOVE_FILTER_SET: (state, { id }) => ({
      ...state,
      all: without(state.all, id),
      defaults: without(state.defaults, id),
      mythos: without(state.mythos, id),
      cardData: without(state.cardData, id),
    }),
    TOGGLE_FILTER: setFilter,
    UPDATE_FILTER: setFilter,
    CLEAR_FILTER: (state, { id, clearTraits = [] }) => {
      const defaults = state.defaults[id];
      if (!defaults) return state;
      const reset = clearTraits.filter((key) => key in defaults).map((key) => [key, defaults[key]]);
      const filters = clearTraits.length
        ? { ...(current(state, id) ?? defaults), ...Object.fromEntries(reset) }
        : defaults;
      return { ...state, all: { ...state.all, [id]: filters } };
    },
    TOGGLE_MYTHOS: (state, { id, value }) => ({ ...state, mythos: { ...state.mythos, [id]: value } }),
    UPDATE_CARD_SORT: (state, { cardScreen, mythosMode, sorts }) => {
      const field = mythosMode ? 'gMythosSorts' : 'gSorts';
      return { ...state, [field]: { ...state[field], [cardScreen]: sorts } };
    },
  },
);
