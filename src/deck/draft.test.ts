/*
 * Checks what a draft hand offers for decks in different states, or which obstacle comes back
 * instead of a hand. Each row of the table is a main deck, some with ignored copies or an extra
 * deck, and goes through `drawHand` with the same investigator and the same pool of six cards.
 */
import type { Slots } from '@/model/deck';
import { cardsMap, makeCard, makeInvestigator } from '../../test/cards';
import { drawHand } from './draft';

const size = (count: number) => ({ size: count, card: [], random: [], choice: [] });
/**
 * The main deck holds 4 guardian or neutral cards with at least one neutral among them, the extra
 * deck 2 mystic cards.
 */
const investigator = makeInvestigator('90049', {
  deck_requirements: size(4),
  deck_options: [
    { faction: ['guardian'], level: { min: 0, max: 5 } },
    { faction: ['neutral'], level: { min: 0, max: 5 }, atleast: { min: 1, types: 1 } },
  ],
  side_deck_requirements: size(2),
  side_deck_options: [{ faction: ['mystic'], level: { min: 0, max: 5 } }],
});
/**
 * The index runs on across factions, so the codes are guardian0, guardian1, neutral2 and mystic3
 * to mystic5.
 */
const cards = ['guardian', 'guardian', 'neutral', 'mystic', 'mystic', 'mystic'].map((faction_code, i) =>
  makeCard(`${faction_code}${i}`, { faction_code }),
);

type Drawing = [
  name: string,
  slots: Slots,
  expected: string[] | string,
  options?: { ignored?: Slots; extra_deck?: string; mode?: 'extra' },
];
// Ignored copies leave the count: 2 + 1 + 1 fills the deck of 4, but with one guardian0 ignored
// only 3 count and a hand is drawn again.
test.each<Drawing>([
  ['what fits', { guardian0: 2 }, ['guardian1', 'neutral2']],
  ['a full deck', { guardian0: 2, guardian1: 1, neutral2: 1 }, 'full'],
  [
    'copies beside the deck',
    { guardian0: 2, guardian1: 1, neutral2: 1 },
    ['guardian1', 'neutral2'],
    { ignored: { guardian0: 1 } },
  ],
  ['no room for what is still missing', { guardian0: 2, guardian1: 2 }, 'full'],
  ['a card that the deck may not hold', { mystic3: 1 }, 'invalid'],
  ['the extra deck', { guardian0: 2 }, ['mystic4', 'mystic5'], { mode: 'extra', extra_deck: 'mystic3' }],
  ['a full extra deck', { guardian0: 2 }, 'full', { mode: 'extra', extra_deck: 'mystic3,mystic4' }],
])('a draft hand: %s', (_, slots, expected, { ignored = {}, extra_deck, mode } = {}) => {
  const all = cardsMap([investigator, ...cards]);
  const hand = drawHand({
    deck: {
      investigatorCode: investigator.code,
      meta: extra_deck ? { extra_deck } : {},
      slots,
      ignoreDeckLimitSlots: ignored,
      sideSlots: {},
      cards: all,
      listSeparator: ', ',
    },
    pool: { codes: cards.map(({ code }) => code), cards: all, inCollection: {}, ignoreCollection: true },
    handSize: 10,
    mode,
    // A constant source makes the draw repeatable, which the comparison below needs because it
    // checks the order of the codes too.
    random: () => 0,
  });
  expect(hand).toEqual(expected);
});
