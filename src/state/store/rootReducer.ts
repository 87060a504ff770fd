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
import type { Plan } from './persist';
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

/** Where each slice is stored; open deck edits last for one run of the app. */
export const STORED_SLICES = {
  packs: { entry: 'packs', skip: ['loading', 'error'] },
  cards: { entry: 'cards', skip: ['loading', 'error', 'fetch'] },
  guides: { entry: 'guides_2', records: ['all'] },
  campaigns_2: { entry: 'campaigns_2', records: ['all', 'chaosBagResults'] },
  signedIn: { entry: 'signedIn', skip: ['loading', 'error'] },
  settings: { entry: 'settings' },
  filters: { entry: 'filters', skip: ['all', 'defaults', 'mythos', 'cardData'] },
  murmurel: { entry: 'murmurel', skip: ['loading', 'error'] },
  trackedQueries: { entry: 'trackedQueries' },
  decks: { entry: 'decks_2', skip: ['refreshing', 'error'], records: ['all'] },
  // the entries "decks" and "guides" belong to the layout before this one
  legacyDecks: { entry: 'decks', skip: ['refreshing', 'error'] },
  legacyGuides: { entry: 'guides' },
  campaigns: { entry: 'campaigns' },
} as const satisfies Plan;
