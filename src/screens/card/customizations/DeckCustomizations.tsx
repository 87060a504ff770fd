import type { Card } from '@/model/card';
import type { CustomizationChoice } from '@/model/customizations';
import type { DeckId, DeckMode } from '@/model/deck';
import { shownChoices } from '@/screens/card/shownChoices';
import type { ComponentId } from '@/ui/navigation/screens';
import { CardCustomizationOptions } from './CardCustomizationOptions';

export interface DeckOfCard {
  deckId: DeckId;
  mode?: DeckMode;
  editable: boolean;
  /** What the deck chose is known; before that nothing may overwrite it. */
  loaded: boolean;
}

interface DeckCustomizationsProps {
  componentId: ComponentId;
  /** Without its customizations. */
  card: Card;
  width: number;
  deck?: DeckOfCard;
  /** Copies in the deck. */
  deckCount: number;
  choices: CustomizationChoice[] | undefined;
  setChoice: (code: string, choice: CustomizationChoice) => void;
}

/** The customizations below a card, to change while the open deck holds it; nothing for other cards. */
export function DeckCustomizations({ card, deck, deckCount, choices, ...props }: DeckCustomizationsProps) {
  if (!card.customization_options) return null;
  const inDeck = deckCount > 0;
  return (
    <CardCustomizationOptions
      // the counters of its boxes start from what is known
      key={`${deck?.loaded} ${inDeck}`}
      {...props}
      card={card}
      deckId={deck?.deckId}
      mode={deck?.mode}
      editable={!!deck?.editable && deck.loaded && inDeck}
      choices={shownChoices(card, deck && deckCount, choices)}
    />
  );
}
