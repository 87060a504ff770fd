/*
 * Renders one deck card as a search result row with its count and a switch. Count and tick are
 * read from the deck's edits by card code, and the switch writes back there, so the row keeps no
 * state of its own.
 */
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import type { Card } from '@/model/card';
import type { DeckId } from '@/model/deck';
import { useCardTicked, useDeckEditActions, useDeckSlotCount } from '@/state/decks/deckEdits';

interface ChecklistCardProps {
  deckId: DeckId;
  /** Handed back by `onPressId`. */
  id: string;
  card: Card;
  onPressId: (id: string, card: Card) => void;
}

/** A card of a deck with the switch that marks it as found. */
export function ChecklistCard({ deckId, card, ...row }: ChecklistCardProps) {
  const { code } = card;
  const { setDeckChecklistCard } = useDeckEditActions();
  const [count] = useDeckSlotCount(deckId, code);
  const value = useCardTicked(deckId, code);
  return (
    <CardSearchResult
      {...row}
      card={card}
      backgroundColor="transparent"
      control={{
        type: 'count_with_toggle',
        count,
        value,
        // The code identifies the tick, so one switch stands for all copies of the card.
        toggleValue: (ticked) => setDeckChecklistCard(deckId, code, ticked),
      }}
    />
  );
}
