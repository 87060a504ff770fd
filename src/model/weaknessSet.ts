import type { BaseTraumaAndCardData, WeaknessSet } from './campaign';
import type { Card, CardsMap } from './card';
import { custom, factionCode, isBasicWeakness } from './cardAccessors';
import { BASIC_WEAKNESS_CHOICE, RANDOM_BASIC_WEAKNESS } from './cardCodes';
import type { Slots } from './deck';

/** Dealing random basic weaknesses from a pool of packs. */

export type WeaknessCards = Readonly<Record<string, Card>>;

export interface WeaknessFilters {
  /** Any one of them is enough; none allows every weakness. */
  traits?: readonly string[];
  /** The traits are the English ones, not those of the card's language. */
  realTraits?: boolean;
  multiplayer: boolean;
  standalone: boolean;
}

/** Without the cards that only hold the place of a weakness, and without fan-made ones unless they are wanted. */
export const realWeaknesses = (cards: WeaknessCards, fanMade: boolean): WeaknessCards =>
  Object.fromEntries(
    Object.entries(cards).filter(
      ([code, card]) => code !== RANDOM_BASIC_WEAKNESS && code !== BASIC_WEAKNESS_CHOICE && (fanMade || !custom(card)),
    ),
  );

const copiesLeft = ({ assignedCards }: WeaknessSet, card: Card) =>
  (card.quantity ?? 0) - (assignedCards[card.code] ?? 0);

/** The cards of the pool that still have a copy left. */
export const availableWeaknesses = (set: WeaknessSet, cards: WeaknessCards): Card[] =>
  Object.values(cards).filter((card) => set.packCodes.includes(card.pack_code) && copiesLeft(set, card) > 0);

/** `normalized` is a card's traits in their searchable form. Every card has any of none. */
export const hasAnyTrait = (normalized: string | undefined, traits: readonly string[] = []): boolean =>
  !traits.length || traits.some((trait) => normalized?.includes(`#${trait.toLowerCase()}#`));

export function matchingWeaknesses(
  investigator: Card | undefined,
  set: WeaknessSet,
  cards: WeaknessCards,
  { traits, realTraits, multiplayer, standalone }: WeaknessFilters,
): Card[] {
  return availableWeaknesses(set, cards).filter((card) => {
    const text = card.real_text;
    const onlyFor = text?.match(/^\[(\w+)\] investigator only\.$/m)?.[1];
    return (
      hasAnyTrait(realTraits ? card.real_traits_normalized : card.traits_normalized, traits) &&
      (multiplayer || (!!text && !text.includes('Multiplayer only.'))) &&
      (!standalone || (!!text && !text.includes('Campaign Mode only.'))) &&
      (!onlyFor || !investigator || onlyFor === factionCode(investigator))
    );
  });
}

/** Every copy that is left has the same chance. The caller records the one that was dealt. */
export function drawWeakness(
  investigator: Card | undefined,
  set: WeaknessSet,
  cards: WeaknessCards,
  filters: WeaknessFilters,
  random: () => number,
): Card | undefined {
  const copies = matchingWeaknesses(investigator, set, cards, filters).flatMap((card) =>
    Array<Card>(copiesLeft(set, card)).fill(card),
  );
  return copies[copies.length > 1 ? Math.floor(random() * copies.length) : 0];
}

/** The set with one more copy dealt for each code. */
export function withAssigned(set: WeaknessSet, codes: readonly string[]): WeaknessSet {
  const assignedCards = { ...set.assignedCards };
  for (const code of codes) assignedCards[code] = (assignedCards[code] ?? 0) + 1;
  return { ...set, assignedCards };
}

interface Holder {
  deck?: Slots;
  /** A weakness that the story gave may not be in the deck yet. */
  data: BaseTraumaAndCardData;
}

/** The set with those copies dealt that investigators hold, and no others. */
export function withHeld(set: WeaknessSet, cards: CardsMap, holders: readonly Holder[]): WeaknessSet {
  const codes = holders.flatMap(({ deck, data: { storyAssets = [], cardCounts } }) => {
    const held = { ...deck };
    for (const code of storyAssets) held[code] = Math.max(held[code] ?? 0, cardCounts?.[code] || 1);
    return Object.entries(held).flatMap(([code, count]) => {
      const card = cards[code];
      return card && isBasicWeakness(card) ? Array<string>(Math.max(count, 0)).fill(code) : [];
    });
  });
  return withAssigned({ ...set, assignedCards: {} }, codes);
}

/** A deck's cards with a weakness more; `replace`: in the place of a random one, if the deck has any. */
export function updateSlots(slots: Slots, code: string, replace: boolean): Slots {
  const updated = { ...slots, [code]: (slots[code] ?? 0) + 1 };
  const placeholders = updated[RANDOM_BASIC_WEAKNESS] ?? 0;
  if (replace && placeholders > 1) updated[RANDOM_BASIC_WEAKNESS] = placeholders - 1;
  else if (replace) delete updated[RANDOM_BASIC_WEAKNESS];
  return updated;
}

/** The traits in texts such as "Madness. Pact.", each once and sorted. */
export const traitsIn = (texts: readonly (string | undefined)[]): string[] =>
  [...new Set(texts.flatMap((text) => text?.split('.').map((trait) => trait.trim()) ?? []))].filter(Boolean).sort();
