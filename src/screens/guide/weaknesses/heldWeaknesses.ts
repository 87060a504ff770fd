import type { BaseTraumaAndCardData, WeaknessSet } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { Deck } from '@/model/deck';

export interface HeldWeakness {
  card: Card;
  count: number;
}

/** Those in an investigator's deck; without a deck, those that the campaign gave them. */
export function heldWeaknesses(
  weaknesses: readonly Card[],
  deck: Pick<Deck, 'slots' | 'ignoreDeckLimitSlots'> | undefined,
  { addedCards = [], ignoreStoryAssets = [], storyAssets = [] }: BaseTraumaAndCardData,
): HeldWeakness[] {
  const given = [...addedCards, ...ignoreStoryAssets, ...storyAssets];
  const copies = (code: string) =>
    deck
      ? (deck.slots?.[code] ?? 0) + (deck.ignoreDeckLimitSlots?.[code] ?? 0)
      : given.filter((other) => other === code).length;
  return weaknesses.map((card) => ({ card, count: copies(card.code) })).filter(({ count }) => count > 0);
}

/** Changes only the one pack: another device may have changed others meanwhile. */
export function withPack(set: WeaknessSet, pack: string, included: boolean): WeaknessSet {
  const others = set.packCodes.filter((code) => code !== pack);
  return { ...set, packCodes: included ? [...others, pack] : others };
}
