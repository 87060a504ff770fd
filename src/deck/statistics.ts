import type { Card, CardsMap } from '@/model/card';
import { realCost, skillCount } from '@/model/cardAccessors';
import type { PlayerFactionCode, Skill, SlotCode } from '@/model/cardTerms';
import type { DeckCardRow } from './cardRows';

/** The counts behind a deck's charts. */

type CountedRow = Pick<DeckCardRow, 'id' | 'quantity'>;

function sumOf(rows: readonly CountedRow[], cards: CardsMap, read: (card: Card) => number | boolean): number {
  return rows.reduce((sum, { id, quantity }) => {
    const card = cards[id];
    return card ? sum + quantity * Number(read(card)) : sum;
  }, 0);
}

/** Stands in the deck beside the others, and is no card that a player chose for its class. */
const NOT_COUNTED_CODE = '02014';

/** Copies of the faction among the cards of several classes, and among those of one. */
export function factionCount(
  rows: readonly CountedRow[],
  cards: CardsMap,
  faction: PlayerFactionCode,
): [multi: number, single: number] {
  const counts = (card: Card) => !card.permanent && !card.double_sided && card.code !== NOT_COUNTED_CODE;
  return [
    sumOf(
      rows,
      cards,
      (card) =>
        counts(card) &&
        !!card.faction2_code &&
        [card.faction_code, card.faction2_code, card.faction3_code].includes(faction),
    ),
    sumOf(rows, cards, (card) => counts(card) && !card.faction2_code && card.faction_code === faction),
  ];
}

const HIGHEST_COST = 10;

/** Copies at the costs "X" and "-", then 0 to 10. */
export function costHistogram(rows: readonly CountedRow[], cards: CardsMap): number[] {
  const costs = ['X', '-', ...Array.from({ length: HIGHEST_COST + 1 }, (_, cost) => `${cost}`)];
  const counts = costs.map(() => 0);
  for (const { id, quantity } of rows) {
    const card = cards[id];
    const place = card ? costs.indexOf(realCost(card) ?? '') : -1;
    if (place >= 0) counts[place] = (counts[place] ?? 0) + quantity;
  }
  return counts;
}

export function slotCount(rows: readonly CountedRow[], cards: CardsMap, slot: SlotCode): number {
  return sumOf(
    rows,
    cards,
    (card) => card.type_code === 'asset' && !!card.real_slots_normalized?.includes(`#${slot}#`),
  );
}

export function sumSkillIcons(rows: readonly CountedRow[], cards: CardsMap, skill: Skill): number {
  return sumOf(rows, cards, (card) => skillCount(card, skill));
}
