/*
 * Checks the rules of a spread against the real deck: how each reading lies, drawing without
 * repeats, when a destiny reading may be saved, and the way from a saved reading to the table and
 * back. Random numbers are constants here, so each result is fixed.
 */
import EMBLEMS from '@/content/tarotEmblems.json';
import { getTarotCards } from '@/model/tarot';
import {
  destinyProblem,
  differsFrom,
  drawSpread,
  readingOf,
  type Spread,
  spreadOf,
  withChange,
  withOneMore,
} from './spread';

const DECK = Object.values(getTarotCards());
/**
 * A gap is written as "^" too, so this suits only spreads without gaps.
 */
const lying = (spread: Spread) => spread.map((drawn) => (drawn?.inverted ? 'v' : '^')).join('');
const ids = (spread: Spread) => spread.map((drawn) => drawn?.card.id);

test.each([
  ['chaos', 'v', '^'],
  ['custom', 'v', '^'],
  ['balance', '^v', '^v'],
  ['choice', '^^^', '^^^'],
  ['observed', '^^^', '^^^'],
  ['damned', 'v', 'v'],
  ['destiny', '^^^^^', '^^^^^'],
] as const)('a %s reading lies %s or %s, face down', (type, ...ways) => {
  // 0.1 is below one half and inverts, 0.9 doesn't. Only chaos and custom ask for chance, so the
  // other types give the same string twice.
  const spreads = [0.1, 0.9].map((luck) => drawSpread(DECK, type, 5, () => luck));
  expect(spreads.map(lying)).toEqual(ways);
  expect(spreads.flat().some((drawn) => drawn?.flipped)).toBe(false);
});

test('drawing more takes each card once, and stops when the deck is empty', () => {
  let spread: Spread = [];
  // 25 has to be at least the size of the deck; rounds beyond that must hand back the spread
  // unchanged.
  for (let i = 0; i < 25; i++) spread = withOneMore(spread, DECK, () => 0.3);
  expect(ids(spread).sort()).toEqual(DECK.map(({ id }) => id).sort());
});

test.each([
  [false, 4, 'face_down'],
  [true, 3, { reversed: 3, required: 4 }],
  [true, 4, undefined],
  [true, 5, { reversed: 5, required: 4 }],
])('a destiny of seven, last card face up: %s, %i inverted', (flipped, inverted, problem) => {
  // With flipped false only the seventh card is face down. That is reported even though four
  // inverted cards would be right.
  const spread = DECK.slice(0, 7).map((card, i) => ({ card, flipped: flipped || i < 6, inverted: i < inverted }));
  expect(destinyProblem(spread)).toEqual(problem);
});

test('a scenario without a known card leaves a gap, and the later ones keep theirs', () => {
  // "new" has no saved card and "odd" has one that the deck doesn't know; both become gaps, and
  // "last" keeps the fourth place.
  const scenarios = ['one', 'new', 'odd', 'last'];
  const saved = { cards: { one: 'death', odd: 'the_dog', last: 'the_sun' }, inverted: { the_sun: true } };
  const spread = spreadOf(saved, scenarios, DECK);
  expect(ids(spread)).toEqual(['death', undefined, undefined, 'the_sun']);
  expect(differsFrom(saved, spread, scenarios)).toBe(false);

  const changed = withChange(spread, 'death', { inverted: true });
  expect(differsFrom(saved, changed, scenarios)).toBe(true);
  expect(readingOf(changed, scenarios)).toEqual({
    cards: { one: 'death', last: 'the_sun' },
    inverted: { death: true, the_sun: true },
  });
});

test('every card has an emblem of its own', () => {
  expect(new Set(EMBLEMS).size).toBe(DECK.length);
});
