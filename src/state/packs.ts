import type { ActionOf } from '@/model/actions';
import type { Pack } from '@/model/card';
import type { Thunk } from './store/createStore';
import {
  getAllPacks,
  getAllRealPacks,
  getDraftPacks,
  getPackSpoilers,
  getPacksInCollection,
} from './store/packSelectors';
import { useAppSelector } from './store/store';

/** The packs, and what the user said about them. Marks are kept by pack code. */

export type PackMarks = Readonly<Record<string, true>>;

/** In order; empty until packs were downloaded. */
export const useAllRealPacks = (): readonly Pack[] => useAppSelector(getAllRealPacks);
/** With the packs that reprint whole cycles. */
export const useAllPacks = (): readonly Pack[] => useAppSelector(getAllPacks);

/** The packs that the user owns. */
export const usePacksInCollection = (): PackMarks => useAppSelector(getPacksInCollection);
/** The packs whose spoilers the user wants to see. */
export const usePackSpoilers = (): PackMarks => useAppSelector(getPackSpoilers);
/** The packs to draft from. */
export const useDraftPacks = (): PackMarks => useAppSelector(getDraftPacks)[0];

const inCollection = (updates: Record<string, boolean>): ActionOf<'SYNC_IN_COLLECTION'> => ({
  type: 'SYNC_IN_COLLECTION',
  updates,
});
const spoilers = (updates: Record<string, boolean>): ActionOf<'SYNC_PACK_SPOILER'> => ({
  type: 'SYNC_PACK_SPOILER',
  updates,
});

export const setInCollection = (code: string, value: boolean) => inCollection({ [code]: value });
export const setPackSpoiler = (code: string, value: boolean) => spoilers({ [code]: value });

const changeCycle =
  (change: typeof inCollection | typeof spoilers, code: string, value: boolean): Thunk =>
  (dispatch, getState) => {
    const packs = getAllPacks(getState());
    const cycle = packs.find((pack) => pack.code === code)?.cycle_position;
    const changed = packs.filter((pack) => pack.cycle_position === cycle);
    if (changed.length) dispatch(change(Object.fromEntries(changed.map((pack) => [pack.code, value]))));
  };

/** All packs of the cycle that the pack belongs to. */
export const setCycleInCollection = (code: string, value: boolean) => changeCycle(inCollection, code, value);
export const setCyclePackSpoiler = (code: string, value: boolean) => changeCycle(spoilers, code, value);

/**
 * Until the user changes the draft pool, its marks are those of the collection. They become the pool's own first, or
 * the first change would clear all others.
 */
const changeDraft =
  (change: Omit<ActionOf<'SET_PACK_DRAFT'>, 'type'>): Thunk =>
  (dispatch, getState) => {
    if (!getState().packs.draft) {
      for (const code of Object.keys(getPacksInCollection(getState()))) {
        dispatch({ type: 'SET_PACK_DRAFT', code, value: true });
      }
    }
    dispatch({ type: 'SET_PACK_DRAFT', ...change });
  };

export const setPackDraft = (code: string, value: boolean) => changeDraft({ code, value });
export const setCycleDraft = (code: string, value: boolean) => changeDraft({ cycle_code: code, value });
