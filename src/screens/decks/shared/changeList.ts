import type { CardRowControl } from '@/components/cardList/controls/ControlComponent';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { Card, CardsMap } from '@/model/card';
import type { Slots } from '@/model/deck';

/** What a version of a deck changed, as its block shows it. */

export interface ChangeRow {
  /** Position in the whole block. */
  index: number;
  card: Card;
  control: CardRowControl;
}

interface ChangeList {
  /** Level 0 cards that may still be added for nothing. */
  freeCards: number;
  /** The cards that grant discounts. */
  discounts: ChangeRow[];
  groups: { title: string; rows: ChangeRow[] }[];
  hasChanges: boolean;
  /** Of all rows, in their order. */
  cards: Card[];
}

const byName = (a: Card, b: Card) => (a.name < b.name ? -1 : a.name > b.name ? 1 : (a.xp ?? 0) - (b.xp ?? 0));

/** Cards that the database doesn't have are left out. */
export function changeList({ changes }: Pick<ParsedDeck, 'changes'>, cards: CardsMap): ChangeList {
  if (!changes) return { freeCards: 0, discounts: [], groups: [], hasChanges: false, cards: [] };
  const listed: Card[] = [];
  const rows = (codes: readonly string[], controlOf: (code: string) => CardRowControl): ChangeRow[] =>
    codes
      .flatMap((code) => cards[code] ?? [])
      .sort(byName)
      .map((card) => ({ index: listed.push(card) - 1, card, control: controlOf(card.code) }));
  const group = (title: string, counts: Slots) => ({
    title,
    rows: rows(Object.keys(counts), (code) => ({ type: 'count', count: counts[code] ?? 0, deltaCountMode: true })),
  });

  const { specialDiscounts, upgraded, added, removed, customized, exiled } = changes;
  const discounts = new Map(specialDiscounts.cards.map(({ code, available, used }) => [code, { available, used }]));
  return {
    freeCards: specialDiscounts.totalFreeCards - specialDiscounts.usedFreeCards,
    discounts: rows([...discounts.keys()], (code) => ({
      type: 'discount',
      ...(discounts.get(code) ?? { available: 0, used: 0 }),
    })),
    groups: [
      group(translate`Upgraded`, upgraded),
      group(translate`Added`, added),
      group(translate`Removed`, removed),
      group(translate`Customization upgrades`, customized),
      group(translate`Exiled`, exiled),
    ].filter(({ rows }) => rows.length),
    hasChanges: [upgraded, added, removed, customized, exiled].some((counts) => Object.keys(counts).length),
    cards: listed,
  };
}
