/*
 * Lists the cards of one deck with a counter on each, starting from the selection that the opener
 * passed in. A change goes two ways: into the local counts that drive this list, and to the
 * opener's callback. Until the deck is found in the store, a loading row stands in for the list.
 */
import { LoadingCardSearchResult } from '@/components/cardList/LoadingCardSearchResult';
import { CardSelectorComponent } from '@/components/decks/CardSelectorComponent';
import type { Card } from '@/model/card';
import type { Slots } from '@/model/deck';
import { useDeck } from '@/state/decks/decks';
import { useSlots } from '@/ui/hooks/useSlots';
import type { PropsOf } from '@/ui/navigation/screens';
import { GuidePage } from '../../GuidePage';

const NO_SLOTS: Slots = {};

/** Any card of a deck can be exiled here. The opener hears of each change at once. */
export function SelectExileCardsView(props: PropsOf<'Guide.ExileSelector'>) {
  const { componentId, deckId, selection, onExileCountChange } = props;
  const deck = useDeck(deckId)?.deck;
  const [counts, change] = useSlots(selection);
  // The value is the new count of that card, not a difference, and both receivers get the same
  // number.
  const updateCount = (card: Card, value: number) => {
    change({ type: 'set-slot', code: card.code, value });
    onExileCountChange(card, value);
  };
  return (
    <GuidePage>
      {deck ? (
        <CardSelectorComponent slots={deck.slots ?? NO_SLOTS} {...{ componentId, counts, updateCount }} />
      ) : (
        <LoadingCardSearchResult />
      )}
    </GuidePage>
  );
}
