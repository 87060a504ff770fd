import type { Card, CardsMap } from '@/model/card';
import type { Slots } from '@/model/deck';
import { type Customizations, customizationXp } from './customizations';

/** What cards are worth in experience. */

/** The value of one copy. */
export function computeXp(card: Card | undefined): number {
  if (!card) return 0;
  return ((card.xp ?? 0) + (card.extra_xp ?? 0)) * (card.exceptional ? 2 : 1);
}

/** Copies of a myriad card are paid once for each of its levels. */
export const myriadKey = (card: Card): string => `${card.real_name}|${card.xp ?? 0}`;

/** The value of a whole deck, customizations included. */
export function calculateTotalXp(
  cards: CardsMap,
  slots: Slots,
  ignoreDeckLimitSlots: Slots,
  customizations: Customizations,
): number {
  const paid = new Set<string>();
  let total = 0;
  for (const [code, count] of Object.entries(slots)) {
    if (count <= 0) continue;
    const card = cards[code];
    const customized = customizationXp(customizations[code]);
    if (!card?.myriad) {
      total += computeXp(card) * (count - (ignoreDeckLimitSlots[code] ?? 0)) + customized;
    } else if (!paid.has(myriadKey(card))) {
      paid.add(myriadKey(card));
      total += computeXp(card) + customized;
    }
  }
  return total;
}
