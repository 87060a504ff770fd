/*
 * Checks which card counts a choice in a deck's meta forces, and that an extra deck is put in
 * order without touching the decks of other investigators.
 */
import type { Slots } from '@/model/deck';
import { ensureConsistentMeta, specialMetaSlots } from './meta';

// Size 40 gives (40 - 20) / 10 = 2 copies, while sizes below 30 force nothing. A count of 0 is
// still a forced count, unlike undefined.
test.each<[string, string, string, Slots | undefined]>([
  ['06002', 'deck_size_selected', '40', { '06008': 2 }],
  ['06002', 'deck_size_selected', '', undefined],
  ['06002', 'deck_size_selected', '10', undefined],
  ['01005', 'alternate_front', '90037', { '90038': 1 }],
  ['01005', 'alternate_front', '01005', { '90038': 0 }],
  ['02004', 'alternate_back', '90049', { '90052': 1 }],
  ['02004', 'deck_size_selected', '40', undefined],
])('investigator %s with %s "%s"', (code, key, value, slots) => {
  expect(specialMetaSlots(code, { key, value })).toEqual(slots);
});

test("Jim's extra deck always holds one Vengeful Shade", () => {
  const meta = { alternate_back: '90049', faction_selected: 'rogue' };
  expect(ensureConsistentMeta('02004', meta)).toEqual({ ...meta, extra_deck: '90053' });
  // The code given twice comes back once, because its count is set to 1 and not added to.
  expect(ensureConsistentMeta('02004', { ...meta, extra_deck: '90053,90052,90053' }).extra_deck).toBe('90052,90053');
  expect(ensureConsistentMeta('01001', meta)).toBe(meta);
});
