/*
 * Joins the parsed deck, its edits and its customizations into what card screens need to show
 * cards for a deck. Without a deck id `deck` is undefined, while the other values are still
 * returned.
 */
import { useMemo } from 'react';
import { useParsedDeck } from '@/components/decks/useParsedDeck';
import type { Customizations } from '@/deck/customizations';
import type { DeckId } from '@/model/deck';
import { useCardCustomizations } from '@/state/decks/deckEdits';
import type { ComponentId } from '@/ui/navigation/screens';
import type { DeckOfCard } from './customizations/DeckCustomizations';

/** The open deck that cards are shown for, and the choices that it made for them. */
export function useDeckOfCards(
  componentId: ComponentId,
  deckId: DeckId | undefined,
  initialCustomizations: Customizations | undefined,
) {
  const parsedDeckObj = useParsedDeck(deckId, componentId);
  const { parsedDeck, editable, deckEdits } = parsedDeckObj;
  // The choices passed in by the opener serve until the parsed deck brings its own.
  const [customizations, setChoice] = useCardCustomizations(
    deckId,
    parsedDeck?.customizations ?? initialCustomizations,
  );
  const loaded = !!parsedDeck;
  const mode = deckEdits?.mode;
  // Memoized so that the object stays the same between renders until one of its four values
  // changes.
  const deck = useMemo(
    (): DeckOfCard | undefined => deckId && { deckId, mode, editable, loaded },
    [deckId, mode, editable, loaded],
  );
  return { parsedDeckObj, deck, slots: deckEdits?.slots, customizations, setChoice };
}
