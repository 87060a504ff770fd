/*
 * Loads the cards of the latest deck and parses it together with its previous version. The result
 * is memoized, so parsing is repeated only when the decks, the cards, the loading state or the
 * list separator change.
 */
import { useMemo } from 'react';
import { type ParsedDeck, parseBasicDeck } from '@/deck/parse';
import type { LatestDeckModel } from '@/model/views';
import { useLatestDeckCards } from '@/state/cards/playerCards';
import { useLanguage } from '@/state/settings/LanguageContext';

/** A campaign's deck as it is stored; nothing until its cards are read. */
export function useParsedVersion(model: LatestDeckModel | undefined): ParsedDeck | undefined {
  const { listSeperator } = useLanguage();
  // The empty fallback lets the hooks below run without a model.
  const { deck, previousDeck } = model ?? {};
  const [cards, loading] = useLatestDeckCards(model);
  return useMemo(
    () => (cards && !loading ? parseBasicDeck(deck, cards, listSeperator, previousDeck) : undefined),
    [deck, previousDeck, cards, loading, listSeperator],
  );
}
