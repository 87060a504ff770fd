import type { Slots } from '@/model/deck';

/** What a version of a deck changed against the one before it, and what that costs. */
export interface DeckChanges {
  added: Slots;
  /** Negative counts. */
  removed: Slots;
  /** Copies bought as upgrades, and as negative counts the copies that they replaced. */
  upgraded: Slots;
  /** Card code to the experience put into its customizations. */
  customized: Slots;
  exiled: Slots;
  /** May be below 0: an upgrade can be cheaper than the card it replaces. */
  spentXp: number;
  specialDiscounts: {
    /** Level 0 cards that this upgrade may add for nothing. */
    totalFreeCards: number;
    usedFreeCards: number;
    /** One entry for each card of the deck that grants discounts. */
    cards: Discount[];
  };
}

export interface Discount {
  code: string;
  available: number;
  used: number;
}
