/*
 * Joins the slice reducers into the reducer of the whole state and derives the state's type from
 * them. An action passes through the slices first; after a restored backup, the result is also
 * cleared of references to missing records. That step needs several slices at once, so it can't be
 * done inside one of them.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import type { StoreAction } from '@/model/actions';
import { campaigns_2, withoutLostDecks } from './campaignsSlice';
import { cards } from './cardsSlice';
import { deckEdits } from './deckEditsSlice';
import { decks, withoutLostVersions } from './decksSlice';
import { filters } from './filtersSlice';
import { guides } from './guidesSlice';
import { legacyCampaigns, legacyDecks, legacyGuides } from './legacySlices';
import { packs } from './packsSlice';
import { settings } from './settingsSlice';
import { murmurel, signedIn } from './signInSlices';
import { trackedQueries } from './trackedQueriesSlice';

const slices = {
  packs,
  cards,
  legacyDecks,
  guides,
  campaigns_2,
  signedIn,
  settings,
  filters,
  deckEdits,
  murmurel,
  trackedQueries,
  decks,
  legacyGuides,
  campaigns: legacyCampaigns,
};

export type AppState = { [K in keyof typeof slices]: ReturnType<(typeof slices)[K]> };

const reduceSlices = combineReducers(slices) as unknown as Reducer<AppState, StoreAction>;

/** Stored and restored data may lack records; what named them must not take the sound ones along. */
export function withoutLostRecords(state: AppState): AppState {
  // Decks go first: campaigns are checked against the decks that remain, not against those that
  // came in.
  const decks = withoutLostVersions(state.decks);
  return { ...state, decks, campaigns_2: withoutLostDecks(state.campaigns_2, decks.all) };
}

export const rootReducer: Reducer<AppState, StoreAction> = (state, action) => {
  const next = reduceSlices(state, action);
  return action.type === 'RESTORE_COMPLEX_BACKUP' ? withoutLostRecords(next) : next;
};
