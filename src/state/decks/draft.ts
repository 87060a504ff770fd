import { useMemo } from 'react';
import type { Collection } from '@/model/collection';
import type { DeckId } from '@/model/deck';
import { getDraftPacks } from '../store/packSelectors';
import { useAppDispatch, useAppSelector } from '../store/store';

/** Drafting of a deck, kept between visits: the hand on offer and how many cards a hand has. */

const USUAL_SIZE = 3;

interface Draft {
  size: number;
  /** Codes; absent until a hand is drawn, and after a change of what may be drawn. */
  hand?: readonly string[];
  setSize: (size: number) => void;
  setHand: (hand: string[] | undefined) => void;
}

export function useDraft(id: DeckId, mode?: 'extra'): Draft {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(({ decks }) => (mode ? decks.extraDraft : decks.draft)?.[id.uuid]);
  const setters = useMemo(
    () => ({
      setSize: (size: number) => void dispatch({ type: 'SET_CURRENT_DRAFT_SIZE', id, mode, size }),
      setHand: (current: string[] | undefined) => void dispatch({ type: 'SET_CURRENT_DRAFT', id, mode, current }),
    }),
    [dispatch, id, mode],
  );
  return { size: stored?.size ?? USUAL_SIZE, hand: stored?.current, ...setters };
}

/** The packs to draft from, and whether all others count too. */
export const useDraftPacks = (): [packs: Collection, ignoreCollection: boolean] => useAppSelector(getDraftPacks);
