import type { Card, CardsMap } from '@/model/card';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import type { Slots } from '@/model/deck';

/** The cards of which the decks of a campaign together need more copies than one collection has. */

interface OverlapMember {
  investigator: Card;
  slots: Slots;
}

export interface OverlapSection {
  /** The other holder of the cards, when they are those of one deck. */
  investigator?: Card;
  /** `count` is the copies that are missing. */
  conflicts: { card: Card; count: number }[];
}

/** With `own`, only the cards of that deck, listed under each member who holds them too. */
export function findOverlap(
  own: Slots | undefined,
  members: readonly OverlapMember[],
  cards: CardsMap,
  owned: (card: Card) => number,
): OverlapSection[] {
  const totals = new Map(Object.entries(own ?? {}).filter(([, count]) => count > 0));
  for (const { slots } of members) {
    for (const [code, count] of Object.entries(slots)) {
      if (!own || totals.has(code)) totals.set(code, (totals.get(code) ?? 0) + count);
    }
  }
  const conflicts = [...totals].flatMap(([code, total]) => {
    const card = cards[code];
    const count = card && code !== RANDOM_BASIC_WEAKNESS ? total - owned(card) : 0;
    return card && count > 0 ? [{ card, count }] : [];
  });
  if (!own) return conflicts.length ? [{ conflicts }] : [];

  const byHolder = new Map<string, OverlapSection>();
  for (const conflict of conflicts) {
    for (const { investigator } of members.filter(({ slots }) => slots[conflict.card.code])) {
      const section = byHolder.get(investigator.code) ?? { investigator, conflicts: [] };
      byHolder.set(investigator.code, section);
      if (!section.conflicts.includes(conflict)) section.conflicts.push(conflict);
    }
  }
  return [...byHolder.values()];
}
