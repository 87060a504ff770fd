import { useMemo } from 'react';
import type { Pack } from '@/model/card';
import {
  getAllPacks,
  getAllRealPacks,
  getAllStandalonePacks,
  getDraftPool,
  getPack,
  getPackSpoilers,
  getPacksInCollection,
  getShownSpoilers,
  makeAllCyclePacksSelector,
} from '../store/packSelectors';
import { useAppDispatch, useAppSelector } from '../store/store';
import { type PackChange, packChanges } from './packActions';

/** The packs, and what the user said about them. Marks are kept by pack code. */

type PackMarks = Readonly<Record<string, true>>;

/** In order; empty until packs were downloaded. */
export const useAllRealPacks = (): readonly Pack[] => useAppSelector(getAllRealPacks);
/** With the packs that reprint whole cycles. */
export const useAllPacks = (): readonly Pack[] => useAppSelector(getAllPacks);

const getCyclePacks = makeAllCyclePacksSelector();
/** All packs of the cycle that a pack belongs to. */
export const useCyclePacks = (packCode: string | undefined): readonly Pack[] =>
  useAppSelector((state) => getCyclePacks(state, getPack(state, packCode)));
export const useStandalonePacks = (): readonly Pack[] => useAppSelector(getAllStandalonePacks);

/** The packs that the user owns. */
export const usePacksInCollection = (): PackMarks => useAppSelector(getPacksInCollection);
/** The packs whose spoilers the user wants to see. */
export const usePackSpoilers = (): PackMarks => useAppSelector(getShownSpoilers);
/** What the user marked for that. */
export const usePackSpoilerMarks = (): PackMarks => useAppSelector(getPackSpoilers);
/** The packs to draft from where that isn't the collection. */
export const useDraftPool = (): PackMarks => useAppSelector(getDraftPool);

/** The changes, ready to be handed to a list of packs. */
export function usePackChanges(): Record<keyof typeof packChanges, PackChange<void>> {
  const dispatch = useAppDispatch();
  return useMemo(() => {
    const ready = Object.entries(packChanges).map(([name, change]) => [
      name,
      (code: string, value: boolean) => dispatch(change(code, value)),
    ]);
    return Object.fromEntries(ready);
  }, [dispatch]);
}
