import type { Card, CardsMap } from '@/model/card';
import type { Slots } from '@/model/deck';
import { DeckValidation } from './validation';

/** An option of that investigator admits them whatever their traits are. */
const admitted = (card: Card) =>
  card.tags?.includes('bw') ||
  !!card.encounter_code ||
  !!card.subtype_code ||
  !!card.restrictions_all_investigators?.length ||
  !card.faction_code ||
  ['neutral', 'survivor'].includes(card.faction_code) ||
  (card.xp ?? 0) > 2;

/**
 * For the investigator who may take cards with rare traits only: tells the cards whose traits are all in the deck
 * twice already.
 */
export function forbiddenByTraits(investigator: Card, slots: Slots, cards: CardsMap): (card: Card) => boolean {
  const deck = new DeckValidation(investigator, slots);
  const copies = Object.entries(slots).flatMap(([code, count]) => {
    const card = cards[code];
    return card ? Array<Card>(count).fill(card) : [];
  });
  const { traits } = deck.getInsaneData(copies);
  return (card) =>
    !slots[card.code] && !admitted(card) && deck.getTraits(card).every((trait) => (traits[trait] ?? 0) >= 2);
}
