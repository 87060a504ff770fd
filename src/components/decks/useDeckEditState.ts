import { useMemo } from 'react';
import { getPendingEdits, type PendingEdits } from '@/deck/edits';
import type { CardsMap } from '@/model/card';
import type { DeckMode } from '@/model/deck';
import type { ParsedDeckResults } from './useParsedDeck';

export interface DeckEditState extends Partial<PendingEdits> {
  hasPendingEdits: boolean;
  /** One code for each copy added since the deck was saved. */
  addedBasicWeaknesses: string[];
  /** A deck with unsaved changes is being edited, whatever its mode says. */
  mode: DeckMode;
}

/** One code for each copy. */
export const addedWeaknesses = ({ slotDeltas }: PendingEdits, cards: CardsMap): string[] =>
  Object.entries(slotDeltas.additions).flatMap(([code, count]) =>
    cards[code]?.subtype_code === 'basicweakness' ? Array<string>(count).fill(code) : [],
  );

/** What is unsaved in an open deck. */
export function useDeckEditState({ deckEdits, cards, mode }: ParsedDeckResults): DeckEditState {
  const pending = useMemo(() => deckEdits && getPendingEdits(deckEdits), [deckEdits]);
  const addedBasicWeaknesses = useMemo(
    () => (pending && cards ? addedWeaknesses(pending, cards) : []),
    [pending, cards],
  );
  const hasPendingEdits = !!pending?.hasPendingEdits;
  return {
    ...pending,
    hasPendingEdits,
    addedBasicWeaknesses,
    mode: hasPendingEdits && mode === 'view' ? 'edit' : mode,
  };
}
