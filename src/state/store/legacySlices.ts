/*
 * Builds three slices that share one rule: each starts out empty, and a `STATE_MIGRATION` of
 * version 1 puts it back to its initial state, whatever it held.
 */
import type { ChaosBagResults } from '@/model/chaosBag';
import type { LegacyCampaign, LegacyDeck, LegacyGuide } from '@/model/legacy';
import { type Handlers, sliceReducer } from './sliceReducer';

/** What state of layout version 0 kept by numeric ids. Only the migration reads it, and empties it. */

interface LegacyCampaignsState {
  all: Record<string, LegacyCampaign>;
  chaosBagResults: Record<string, ChaosBagResults>;
}
interface LegacyDecksState {
  all: Record<string, LegacyDeck>;
  myDecks: number[];
  replacedLocalIds: Record<string, number>;
  dateUpdated: number | null;
  refreshing: boolean;
  error: string | null;
  lastModified?: string;
}
interface LegacyGuidesState {
  all: Record<string, LegacyGuide>;
}

const legacySlice = <S>(initial: S) => {
  // Another version returns the same state object, so nothing counts as changed. The reset hands
  // out `initial` itself and not a copy, so that object must never be mutated.
  const handlers: Handlers<S> = { STATE_MIGRATION: (state, { version }) => (version === 1 ? initial : state) };
  return sliceReducer(initial, handlers);
};

export const legacyCampaigns = legacySlice<LegacyCampaignsState>({ all: {}, chaosBagResults: {} });
export const legacyDecks = legacySlice<LegacyDecksState>({
  all: {},
  myDecks: [],
  replacedLocalIds: {},
  dateUpdated: null,
  refreshing: false,
  error: null,
});
export const legacyGuides = legacySlice<LegacyGuidesState>({ all: {} });
