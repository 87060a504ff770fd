/*
 * Lays two sets of changes to one starting deck over each other with `mergeDeck`. Each row gives
 * my change, the newest record's change and the expected outcome, naming only fields that differ
 * from `from`. Unless a row sets dates, my change counts as the later one.
 */
import type { Deck } from './deck';
import { mergeDeck } from './mergeDeck';

const from: Deck = {
  id: 1,
  name: 'Old',
  investigator_code: '01001',
  slots: { a: 2, b: 2, c: 1 },
  ignoreDeckLimitSlots: { b: 2 },
  meta: { extra_deck: 'x,y', faction_selected: 'seeker' },
  spentXp: 3,
  date_creation: '2026-01-01T00:00:00Z',
  date_update: '2026-01-01T00:00:00Z',
};

// Among the copies, "a" was cut by both and goes, "b" falls to 1 along with its share outside the
// limit, and "d", added once and twice, becomes 2. Experience is 5 + 4 - 3 = 6.
test.each<[string, Partial<Deck>, Partial<Deck>, Partial<Deck>]>([
  ['cards of both sides', { slots: { a: 2, b: 2, c: 1, d: 2 } }, { slots: { a: 2 } }, { slots: { a: 2, d: 2 } }],
  [
    'copies of one card',
    { slots: { a: 1, b: 2, c: 2, d: 1 } },
    { slots: { b: 1, c: 1, d: 2 } },
    { slots: { b: 1, c: 2, d: 2 }, ignoreDeckLimitSlots: { b: 1 } },
  ],
  ['a name and tags', { tags: 'solo' }, { name: 'New' }, { name: 'New', tags: 'solo' }],
  ['two names', { name: 'Later' }, { name: 'Earlier' }, { name: 'Later' }],
  [
    'two names that arrive the other way round',
    { name: 'Earlier', date_update: '2026-01-02T00:00:00Z' },
    { name: 'Later', date_update: '2026-01-03T00:00:00Z' },
    { name: 'Later', date_update: '2026-01-03T00:00:00Z' },
  ],
  [
    'choices and the extra deck',
    { meta: { extra_deck: 'x,y,z', faction_selected: 'rogue' } },
    { meta: { extra_deck: 'y,y', faction_selected: 'seeker', cus_1: '0|1' } },
    { meta: { extra_deck: 'y,y,z', faction_selected: 'rogue', cus_1: '0|1' } },
  ],
  [
    'an upgrade on either side',
    { nextDeckId: { uuid: '3', local: false, id: 3 } },
    { nextDeckId: { uuid: '2', local: false, id: 2 } },
    { nextDeckId: { uuid: '2', local: false, id: 2 } },
  ],
  [
    'what either side paid',
    { slots: { ...from.slots, d: 1 }, spentXp: 5 },
    { slots: { ...from.slots, e: 1 }, spentXp: 4 },
    { slots: { ...from.slots, d: 1, e: 1 }, spentXp: 6 },
  ],
])('%s come together, also when they are saved twice', (_, mine, newest, both) => {
  const merged = mergeDeck(from, { ...from, ...mine }, { ...from, ...newest });
  expect(merged).toMatchObject({ ...both, slots: both.slots ?? from.slots });
  // `toMatchObject` tolerates additional keys, so only the count shows that removed cards are
  // really gone.
  expect(Object.keys(merged.slots)).toHaveLength(Object.keys(both.slots ?? from.slots).length);
  // The repeated merge changes no cards of the newest record, so its spent experience is kept and
  // not added up again.
  expect(mergeDeck(from, { ...from, ...mine }, merged)).toStrictEqual(merged);
  expect(mergeDeck(from, { ...from, ...mine }, from)).toStrictEqual({ ...from, ...mine });
});
