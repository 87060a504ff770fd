import { useRef } from 'react';
import { useAppSelector } from '../store/store';

/**
 * Stands for the stored cards: another object once a download has replaced them, and what was read before is to be read
 * anew. A cleared database has nothing to read, so until its download it is the same.
 */
export function useCardData(): object {
  // these come with the cards
  const packs = useAppSelector((state) => state.packs.all);
  const latest = useRef(packs);
  if (packs.length) latest.current = packs;
  return latest.current;
}
