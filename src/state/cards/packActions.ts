import type { ActionOf } from '@/model/actions';
import { changeMarks } from '../settings/mirroredActions';
import type { Thunk } from '../store/createStore';
import { getAllPacks, getDraftPool } from '../store/packSelectors';

/** Changes of what the user said about packs. */

type Mark = (updates: Record<string, boolean>) => Thunk;
const collection: Mark = (updates) => changeMarks('in_collection', updates);
const spoilers: Mark = (updates) => changeMarks('show_spoilers', updates);

export type PackChange<R> = (code: string, value: boolean) => R;

const changeOne =
  (mark: Mark): PackChange<Thunk> =>
  (code, value) =>
  (dispatch) =>
    void dispatch(mark({ [code]: value }));

/** All packs of the cycle that the pack belongs to. */
const changeCycle =
  (mark: Mark): PackChange<Thunk> =>
  (code, value) =>
  (dispatch, getState) => {
    const packs = getAllPacks(getState());
    const cycle = packs.find((pack) => pack.code === code)?.cycle_position;
    const changed = packs.filter((pack) => pack.cycle_position === cycle);
    if (changed.length) dispatch(mark(Object.fromEntries(changed.map((pack) => [pack.code, value]))));
  };

/**
 * Until the user changes the draft pool, its marks are those of the collection. They become the pool's own first, or
 * the first change would clear all others.
 */
const changeDraft =
  (change: Omit<ActionOf<'SET_PACK_DRAFT'>, 'type'>): Thunk =>
  (dispatch, getState) => {
    if (!getState().packs.draft) {
      for (const code of Object.keys(getDraftPool(getState()))) {
        dispatch({ type: 'SET_PACK_DRAFT', code, value: true });
      }
    }
    dispatch({ type: 'SET_PACK_DRAFT', ...change });
  };

export const packChanges = {
  setInCollection: changeOne(collection),
  setCycleInCollection: changeCycle(collection),
  setPackSpoiler: changeOne(spoilers),
  setCyclePackSpoiler: changeCycle(spoilers),
  setPackDraft: (code, value) => changeDraft({ code, value }),
  setCycleDraft: (code, value) => changeDraft({ cycle_code: code, value }),
} satisfies Record<string, PackChange<Thunk>>;
