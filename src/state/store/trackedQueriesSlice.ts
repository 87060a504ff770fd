import { createSelector } from '@reduxjs/toolkit';
import type { TrackedQuery } from '@/model/actions';
import { sliceReducer, without } from './sliceReducer';

/** Changes sent to the account backend that weren't answered yet. */
interface TrackedQueriesState {
  byId: Record<string, TrackedQuery>;
  /** In the order in which they were sent. */
  ids: string[];
}

export const trackedQueries = sliceReducer<TrackedQueriesState>(
  { byId: {}, ids: [] },
  {
    TRACKED_QUERIES_ADD: ({ byId, ids }, { payload }) => ({
      byId: Object.assign(without(byId), { [payload.id]: payload }),
      // One that is stored again with other contents keeps its place.
      ids: byId[payload.id] ? ids : [...ids, payload.id],
    }),
    TRACKED_QUERIES_REMOVE: ({ byId, ids }, { payload }) => ({
      byId: without(byId, payload),
      ids: ids.filter((id) => id !== payload),
    }),
  },
);

/** In the order in which they were sent; last those that the order lacks, whose stored entry may have been damaged. */
export const getTrackedQueries = createSelector(
  [(state: { trackedQueries: TrackedQueriesState }) => state.trackedQueries],
  ({ byId, ids }) => [...new Set([...ids, ...Object.keys(byId)])].flatMap((id) => byId[id] ?? []),
);
