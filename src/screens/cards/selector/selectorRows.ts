import type { Card } from '@/model/card';
import { searchMatchesText } from '@/model/searchText';

export type SelectorItem = { type: 'card'; card: Card } | { type: 'loading' | 'none' | 'button' | 'header' };

interface ListOptions {
  loading: boolean;
  /** By name and level; else the cards come as they are. */
  sorted: boolean;
  term: string;
  /** Of cards with the same name only the first is listed. */
  uniqueName: boolean;
}

const byName = (a: Card, b: Card) => a.renderName.localeCompare(b.renderName) || (a.xp ?? 0) - (b.xp ?? 0);

/** The cards of one list whose names match the search term. */
export function selectorRows(
  cards: readonly Card[],
  { loading, sorted, term, uniqueName }: ListOptions,
): SelectorItem[] {
  if (loading) return [{ type: 'loading' }];
  const seen = new Set<string>();
  const rows = (sorted ? [...cards].sort(byName) : cards).flatMap((card): SelectorItem[] => {
    const key = uniqueName ? card.name : card.code;
    if (seen.has(key) || !searchMatchesText(term, [card.name])) return [];
    seen.add(key);
    return [{ type: 'card', card }];
  });
  return rows.length ? rows : [{ type: 'none' }];
}
