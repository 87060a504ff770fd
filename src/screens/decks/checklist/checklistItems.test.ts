/*
 * Checks the order and numbering of the checklist: sections first, bonded cards last, with one
 * count running through both.
 */
import type { PartialCard } from '@/model/card';
import { cardsMap, makeCard } from '../../../../test/cards';
import { checklistItems } from './checklistItems';

const row = (code: string, headerId: string): PartialCard => ({
  id: code,
  code,
  renderName: code,
  headerId,
  headerTitle: `Title ${headerId}`,
  pack_code: 'tst',
});

// The row "unknown" has no card, so it is skipped without using up a number, and "staff" gets 1
// rather than 2.
test('the bonded cards stand last and can be opened like the others', () => {
  const cards = cardsMap([makeCard('hook'), makeCard('staff'), makeCard('plan')]);
  const rows = [row('hook', 'asset'), row('unknown', 'asset'), row('staff', 'asset'), row('plan', 'event')];
  const items = checklistItems(rows, cards, [makeCard('dream')]);
  expect(
    items.map((item) =>
      item.type === 'card' ? `${item.id} ${item.card.code}` : (item.header.superTitle ?? item.header.subTitle),
    ),
  ).toEqual(['In Deck', 'Title asset', '0 hook', '1 staff', 'Title event', '2 plan', 'Bonded', '3 dream']);
});
