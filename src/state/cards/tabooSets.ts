import { useMemo } from 'react';
import type { TabooSet } from '@/model/card';
import { getTabooSetId } from '../store/settingsSelectors';
import { useAppSelector } from '../store/store';
import { usePlayerCardState } from './database';

/** The taboo list in force, 0 for none. A given one, such as a deck's, goes before the settings, also when it is 0. */
export const useTabooSetId = (given?: number | null): number =>
  useAppSelector((state) => getTabooSetId(state, given)) ?? 0;

/** The newest list that the app knows of, whichever one the user plays with. */
export const useLatestTabooSetId = (): number | undefined =>
  useAppSelector(({ settings }) => settings.currentTabooSetId);

/** Nothing until the lists are read. */
export const useTabooSet = (id: number): TabooSet | undefined =>
  usePlayerCardState().tabooSets.find((tabooSet) => tabooSet.id === id);

/** All lists, the newest first; none until they are read. */
export function useTabooSets(): TabooSet[] {
  const { tabooSets } = usePlayerCardState();
  return useMemo(() => [...tabooSets].sort((a, b) => b.id - a.id), [tabooSets]);
}
