import { getPackSpoilers, getPacksInCollection } from './store/packSelectors';
import { useAppSelector } from './store/store';

/** The packs that the user owns, by code. */
export const usePacksInCollection = (): Readonly<Record<string, true>> => useAppSelector(getPacksInCollection);
/** The packs whose spoilers the user wants to see, by code. */
export const usePackSpoilers = (): Readonly<Record<string, true>> => useAppSelector(getPackSpoilers);
