/*
 * Checks what a new version of a deck costs in XP and how its changes are sorted into added,
 * removed, upgraded and customized. `changesOf` makes two decks from short literals and hands them
 * to `parseBasicDeck`, the later one first and the earlier one as its predecessor. The tests draw
 * on one map of cards, in which the levels of a card share a `real_name`. The last two tests build
 * their decks by hand, since they depend on stored fields or on which cards were loaded.
 */
import type { Card } from '@/model/card';
import type { Deck, DeckMeta, Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { cardsMap, makeCard, makeInvestigator } from '../../test/cards';
import type { DeckChanges } from './deckChanges';
import { codesToParse, freshEdits } from './edits';
import { parseBasicDeck } from './parse';

/**
 * The code joins name and level, as in `A2`. Overriding `real_name`, as `Ex`, `Taboo` and `Perm`
 * do, gives further versions of A under codes of their own.
 */
const level = (name: string, xp: number, fields: Partial<Card> = {}) =>
  makeCard(`${name}${xp}`, { real_name: name, xp, ...fields });
const spell = { real_traits: 'Spell.' };
const guardian = { faction_code: 'guardian' };

/**
 * The costing rules look for some of the numeric codes, such as 04109 and 08059, so these can't be
 * renamed freely. Investigators also serve as backs through `alternate_back`, and their options
 * decide which cards a version allows.
 */
const cards = cardsMap([
  makeInvestigator('01001', { deck_options: [{ level: { min: 0, max: 5 } }] }),
  makeInvestigator('90017', { deck_options: [{ level: { min: 0, max: 5 } }] }),
  makeInvestigator('neutral', { deck_options: [{ faction: ['neutral'] }] }),
  makeInvestigator('90049', { side_deck_options: [{}] }),
  level('A', 0),
  level('A', 2),
  level('A', 3),
  level('A', 4),
  level('Ex', 2, { real_name: 'A', exceptional: true }),
  level('Taboo', 2, { real_name: 'A', extra_xp: 1 }),
  level('B', 0),
  level('B', 2),
  level('C', 0),
  level('D', 0),
  level('Chained', 0, { extra_xp: 2 }),
  level('Spell', 0, spell),
  level('Spell', 3, spell),
  level('Myriad', 0, { myriad: true }),
  level('Myriad', 2, { myriad: true }),
  level('Perm', 2, { real_name: 'A', permanent: true }),
  level('Guard', 0, guardian),
  makeCard('story', { encounter_code: 'set', xp: undefined }),
  makeCard('sheet', { ...spell, customization_options: [{ index: 0, xp: 3 }] }),
  makeCard('02110', { xp: 1, permanent: true }),
  makeCard('60531', { permanent: true }),
  makeCard('04109', { permanent: true }),
  makeCard('08059', { permanent: true }),
  makeCard('06167', { permanent: true, xp: 2 }),
  makeCard('05040'),
]);

/**
 * `exiled` matters on the later version only, because the exile string is read from the new deck.
 * It holds one code for each copy lost since the version before.
 */
interface Version {
  slots: Slots;
  ignored?: Slots;
  meta?: DeckMeta;
  exiled?: string;
}

/**
 * Both versions get the same investigator. A test that needs another back sets it in `meta`.
 */
function changesOf(before: Version, after: Version, investigator_code = '01001'): DeckChanges | undefined {
  const deck = ({ slots, ignored, meta, exiled }: Version): Deck => ({
    name: 'Deck',
    investigator_code,
    slots,
    ignoreDeckLimitSlots: ignored,
    meta,
    exile_string: exiled,
    date_creation: '',
    date_update: '',
  });
  return parseBasicDeck(deck(after), cards, ', ', deck(before))?.changes;
}

// Each row holds a title, the XP, the slots before and after, and the exiled codes. An exceptional
// card costs double, so A0 to Ex2 is 2 × 2 = 4 and Ex2 to A3 is 3 - 4 = -1. Versatile costs 2 and
// lets in five of the six level 0 cards, which leaves 2 + 1 = 3. An exiled copy is added back
// before comparing: A2 bought again gives 1 + 1 - 1 = 1 new copy, for 2 XP less the 1 that Deja Vu
// takes off.
test.each<[string, number, Slots, Slots, string?]>([
  ['a level 0 card', 1, {}, { A0: 1 }],
  ['two levels up', 2, { A0: 2 }, { A0: 1, A2: 1 }],
  ['an exceptional card', 4, { A0: 1 }, { Ex2: 1 }],
  ['from plain to exceptional', 2, { A2: 1 }, { Ex2: 1 }],
  ['a card that a taboo list made dearer', 3, { A0: 1 }, { Taboo2: 1 }],
  ['from an exceptional card to a cheaper one', -1, { Ex2: 1 }, { A3: 1 }],
  ['three copies of a myriad card', 1, {}, { Myriad0: 3 }],
  ['three copies of a higher myriad card', 2, {}, { Myriad2: 3 }],
  ['a myriad card upgraded copy by copy', 6, { Myriad0: 3 }, { Myriad2: 3 }],
  ['a card without a level', 0, {}, { story: 1 }],
  ['a level 0 card in place of an exiled one', 0, { A0: 1 }, { B0: 1 }, 'A0'],
  ['a dearer level 0 card in place of an exiled one', 2, { A0: 1 }, { Chained0: 1 }, 'A0'],
  ['a level 0 card after a story card was exiled', 1, { story: 1 }, { B0: 1 }, 'story'],
  ['Versatile, which lets five level 0 cards in for nothing', 3, {}, { '06167': 1, A0: 2, B0: 2, C0: 2 }],
  ['a swap with Adaptable', 0, { '02110': 1, A0: 1, B0: 1 }, { '02110': 1, C0: 1, D0: 1 }],
  ['an exiled card bought back with Deja Vu', 1, { '60531': 1, A2: 1 }, { '60531': 1, A2: 1 }, 'A2'],
  ['a spell with Arcane Research', 2, { '04109': 1, Spell0: 1 }, { '04109': 1, Spell3: 1 }],
  ['a spell with an Arcane Research bought just now', 4, { Spell0: 1 }, { '04109': 1, Spell3: 1 }],
  ['a new card down the rabbit hole', 3, { '08059': 1 }, { '08059': 1, A2: 1 }],
  ['two upgrades down the rabbit hole', 2, { '08059': 1, A0: 1, B0: 1 }, { '08059': 1, A2: 1, B2: 1 }],
  ['a copy that stays, upgraded down the rabbit hole', 2, { '08059': 1, A0: 1 }, { '08059': 1, A0: 1, A2: 1 }],
  ['copies that stay at two levels', 4, { '08059': 1, A0: 1, A2: 1 }, { '08059': 1, A0: 1, A2: 1, A4: 1 }],
])('%s costs %i', (_, spentXp, before, after, exiled) => {
  // A deck without changes gives undefined here, which fails even the rows that expect 0.
  expect(changesOf({ slots: before }, { slots: after, exiled })?.spentXp).toBe(spentXp);
});

test('an upgrade is not a card added and one removed', () => {
  // A0 to A2 costs 2 and C0 costs 1. B0 leaves without giving XP back, and its place doesn't make
  // C0 free.
  const changes = changesOf({ slots: { A0: 2, B0: 1 } }, { slots: { A0: 1, A2: 1, C0: 1 } });
  expect(changes).toMatchObject({ upgraded: { A0: -1, A2: 1 }, removed: { B0: -1 }, added: { C0: 1 }, spentXp: 3 });
});

test('the discounts used are listed', () => {
  const before = { '04109': 1, '08059': 1, Spell0: 1, A0: 1 };
  // Spell0 to Spell3 costs 3 - 1 - 1 = 1 with both discounts, and A0 to A2 costs 2 - 1 = 1. With
  // both permanents in the deck the upgrade is costed in either order and the cheaper result is
  // kept.
  const both = changesOf({ slots: before }, { slots: { '04109': 1, '08059': 1, Spell3: 1, A2: 1 } });
  expect(both?.spentXp).toBe(2);
  expect(both?.specialDiscounts.cards).toEqual([
    { code: '04109', available: 1, used: 1 },
    { code: '08059', available: 2, used: 2 },
  ]);
  // The slots are the same before and after, so the exile string alone makes A2 a purchase. The
  // place it opened stays unused, as A2 isn't a level 0 card.
  const dejaVu = { '60531': 1, A2: 1 };
  expect(changesOf({ slots: dejaVu }, { slots: dejaVu, exiled: 'A2' })?.specialDiscounts).toEqual({
    totalFreeCards: 1,
    usedFreeCards: 0,
    cards: [{ code: '60531', available: 1, used: 1 }],
  });
});

test('cards that the new rules refuse leave their places to level 0 cards', () => {
  // The neutral back refuses both guardian copies of the earlier version. A0 takes one of their
  // places for nothing, which shows as -1 used against a total of 0.
  const changes = changesOf({ slots: { Guard0: 2 } }, { slots: { A0: 1 }, meta: { alternate_back: 'neutral' } });
  expect(changes).toMatchObject({ spentXp: 0, specialDiscounts: { totalFreeCards: 0, usedFreeCards: -1 } });
});

test('a permanent upgrade leaves its place to a level 0 card', () => {
  // A permanent takes no place in the deck size. Perm2 costs its 2 XP, and B0 fills the place of
  // A0 for nothing.
  const changes = changesOf({ slots: { A0: 1 } }, { slots: { Perm2: 1, B0: 1 } });
  expect(changes).toMatchObject({ spentXp: 2, specialDiscounts: { totalFreeCards: 1, usedFreeCards: 1 } });
});

test('customizations cost their boxes, less what spells get off', () => {
  // The boxes go from 1 to 3, which is 2 XP, and Arcane Research takes 1 off because the sheet is
  // a spell.
  const [before, after] = [{ cus_sheet: '0|1' }, { cus_sheet: '0|3' }];
  const slots = { sheet: 1, '04109': 1 };
  expect(changesOf({ slots, meta: before }, { slots, meta: after })).toMatchObject({
    customized: { sheet: 2 },
    spentXp: 1,
  });
});

test('copies outside the deck limit', () => {
  // Spell0 stays in the slots and only moves outside the limit, so Spell3 is listed as an upgrade
  // with no -1 beside it.
  const kept = changesOf(
    { slots: { Spell0: 1 } },
    { slots: { Spell0: 1, Spell3: 1 }, ignored: { Spell0: 1 } },
    '90017',
  );
  expect(kept).toMatchObject({ spentXp: 3, upgraded: { Spell3: 1 }, added: {} });
  // The copy that comes in is cancelled by the one outside the limit, 1 - 1 = 0, so no change is
  // left to pay for.
  const ace = changesOf({ slots: {} }, { slots: { '05040': 1 }, ignored: { '05040': 1 } });
  expect(ace).toMatchObject({ spentXp: 0, added: {} });
});

test('the extra deck is paid too', () => {
  // Extra decks are compared only if the earlier version had this back, so both versions carry it.
  const meta = { alternate_back: '90049' };
  const changes = changesOf({ slots: {}, meta }, { slots: {}, meta: { ...meta, extra_deck: 'A2' } });
  expect(changes).toMatchObject({ spentXp: 2, added: { A2: 1 } });
});

test('a change of backs is paid against the back before, with the cards that costing asks for', () => {
  const stored = { name: 'Deck', investigator_code: '01001', date_creation: '', date_update: '' };
  const previousDeck: Deck = { ...stored, slots: {}, meta: { alternate_back: '90049', extra_deck: 'B2' } };
  const deck: Deck = { ...stored, slots: { A2: 1 }, meta: previousDeck.meta, spentXp: 2 };
  const model = { investigator: '01001', deck, previousDeck } as LatestDeckModel;
  const edits = { ...freshEdits(deck, true), meta: {} };
  // Holds just the cards that `codesToParse` asks for. Without the earlier back among them there
  // would be no changes at all, although the edited deck no longer uses that back.
  const read = cardsMap(codesToParse(model, edits).flatMap((code) => cards[code] ?? []));
  expect(parseBasicDeck({ ...deck, meta: edits.meta }, read, ', ', previousDeck)?.changes).toMatchObject({
    spentXp: 2,
    removed: { B2: -1 },
  });
  expect(codesToParse(model)).toContain('B2');
});

test('a deck whose earlier version is gone keeps what it spent', () => {
  const deck = { name: 'Deck', investigator_code: '01001', date_creation: '', date_update: '' };
  // No earlier deck is passed, so nothing can be compared and the stored `spentXp` stands.
  const parsed = parseBasicDeck({ ...deck, slots: { A2: 1 }, xp: 6, spentXp: 2 }, cards, ', ');
  expect(parsed).toMatchObject({ changes: undefined, spentXp: 2 });
});
