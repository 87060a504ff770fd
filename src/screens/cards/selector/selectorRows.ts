import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { searchMatchesText } from '@/model/searchText';

export type SelectorItem =
  { type: 'card'; card: Card; label: string } | { type: 'loading' | 'none' | 'button' | 'header' };

interface ListOptions {
  loading: boolean;
  /** By name and level; else the cards come as they are. */
  sorted: boolean;
  term: string;
  /** Of cards with the same name only the first is listed. */
  uniqueName: boolean;
}

const byName = (a: Card, b: Card) => a.renderName.localeCompare(b.renderName) || (a.xp ?? 0) - (b.xp ?? 0);

/** For screen readers, where the name alone would fit several switches. */
const fullName = ({ name, subname, xp, pack_name }: Card) =>
  [name, subname, xp !== undefined && translate`Level ${xp}`, pack_name].filter(Boolean).join(', ');

/** The cards of one list whose names match the search term. */
export function selectorRows(
  cards: readonly Card[],
  { loading, sorted, term, uniqueName }: ListOptions,
): SelectorItem[] {
  if (loading) return [{ type: 'loading' }];
  const seen = new Set<string>();
  const named = new Map<string, number>();
  const listed = (sorted ? [...cards].sort(byName) : cards).filter((card) => {
    const key = uniqueName ? card.name : card.code;
    if (seen.has(key) || !searchMatchesText(term, [card.name])) return false;
    seen.add(key);
    named.set(card.name, (named.get(card.name) ?? 0) + 1);
    return true;
  });
  if (!listed.length) return [{ type: 'none' }];
  return listed.map((card) => ({ type: 'card', card, label: named.get(card.name) === 1 ? card.name : fullName(card) }));
}
