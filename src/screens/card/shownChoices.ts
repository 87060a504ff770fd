import type { Card } from '@/model/card';
import { type CustomizationChoice, customizationChoice } from '@/model/customizations';

/**
 * The choices that a customizable card is shown with. `count`: copies in the open deck, or nothing without one; then
 * there are only those that the opener knows. Options that cost nothing are always unlocked in a deck.
 */
export function shownChoices(
  card: Card | undefined,
  count: number | undefined,
  known: CustomizationChoice[] | undefined,
): CustomizationChoice[] | undefined {
  if (!card || count === undefined) return known;
  if (!count) return [];
  const options = card.customization_options ?? [];
  return (
    known ?? options.flatMap(({ xp }, index) => (xp === 0 && customizationChoice(card, index, 0, undefined, {})) || [])
  );
}
