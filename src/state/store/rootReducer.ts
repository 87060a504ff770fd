import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import type { StoreAction } from '@/model/actions';
import { campaigns_2 } from './campaignsSlice';
import { cards } from './cardsSlice';
import { deckEdits } from './deckEditsSlice';
import { decks } from './decksSlice';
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

export const rootReducer = combineReducers(slices) as unknown as Reducer<AppState, StoreAction>;
export type AppState = { [K in keyof typeof slices]: ReturnType<(typeof slices)[K]> };
