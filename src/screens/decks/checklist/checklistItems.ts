import type { CardSectionHeaderData } from '@/components/cardList/sectionHeader';
import { translate } from '@/content/i18n/translate';
import type { Card, CardsMap, PartialCard } from '@/model/card';

/** What the checklist of a deck shows: its cards in their sections, then the cards that are bonded to them. */
export type ChecklistItem =
  | { type: 'header'; id: string; header: CardSectionHeaderData }
  /** `id`: its place among all cards of the list. */
  | { type: 'card'; id: string; card: Card };

export function checklistItems(
  rows: readonly PartialCard[],
  cards: CardsMap,
  bonded: readonly Card[],
): ChecklistItem[] {
  const items: ChecklistItem[] = [{ type: 'header', id: 'deck', header: { superTitle: translate`In Deck` } }];
  let place = 0;
  const add = (card: Card) => items.push({ type: 'card', id: `${place++}`, card });
  let section: string | undefined;
  for (const { code, headerId, headerTitle } of rows) {
    const card = cards[code];
    if (!card) continue;
    if (headerId !== section) items.push({ type: 'header', id: headerId, header: { subTitle: headerTitle } });
    section = headerId;
    add(card);
  }
  if (bonded.length) items.push({ type: 'header', id: 'bonded', header: { superTitle: translate`Bonded` } });
  bonded.forEach(add);
  return items;
}
