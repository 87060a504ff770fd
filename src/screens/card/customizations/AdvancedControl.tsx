/*
 * Picks the control that fits the type of a choice and hands it the choice, the permission to edit
 * and the callback. Each control gets only the extra context it uses: the card, the other choices,
 * or the screen and deck.
 */
import type { Card } from '@/model/card';
import type { CustomizationChoice } from '@/model/customizations';
import type { DeckId } from '@/model/deck';
import type { ComponentId } from '@/ui/navigation/screens';
import { ChooseCardAdvancedControl } from './ChooseCardAdvancedControl';
import { ChooseSkillAdvancedControl } from './ChooseSkillAdvancedControl';
import { ChooseTraitAdvancedControl } from './ChooseTraitAdvancedControl';
import { RemoveSlotAdvancedControl } from './RemoveSlotAdvancedControl';

interface AdvancedControlProps {
  componentId: ComponentId;
  deckId?: DeckId;
  /** Without its customizations. */
  card: Card;
  choice: CustomizationChoice;
  /** Of the whole card. */
  allChoices?: readonly CustomizationChoice[];
  editable: boolean;
  /**
   * Receives the whole choice with its new value, not the value alone.
   */
  setChoice: (choice: CustomizationChoice) => void;
}

/** Shows what was chosen for an unlocked option, and changes it. */
export function AdvancedControl({ componentId, deckId, card, allChoices, choice, ...control }: AdvancedControlProps) {
  // The type field narrows the union, so each control gets a choice of just its own kind. A new
  // kind of choice needs a case here to be shown.
  switch (choice.type) {
    case 'remove_slot':
      return <RemoveSlotAdvancedControl {...control} choice={choice} card={card} />;
    case 'choose_skill':
      return <ChooseSkillAdvancedControl {...control} choice={choice} allChoices={allChoices} />;
    case 'choose_trait':
      return <ChooseTraitAdvancedControl {...control} choice={choice} />;
    case 'choose_card':
      return <ChooseCardAdvancedControl {...control} choice={choice} componentId={componentId} deckId={deckId} />;
    // Other types have nothing further to choose, so they draw nothing.
    default:
      return null;
  }
}
