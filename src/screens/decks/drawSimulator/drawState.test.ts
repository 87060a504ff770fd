/*
 * Checks the functions behind the draw simulator on a small deck with known numbers. The shuffles
 * are random, so expectations are written as counts, sets or slices of the deck at hand and not as
 * a fixed order.
 */
import type { Slots } from '@/model/deck';
import { cardsMap, makeCard } from '../../../../test/cards';
import { codeOf, draw, redraw, reshuffle, shuffledDeck, toggle } from './drawState';

const codes = Array.from({ length: 15 }, (_, i) => `zcu-${i}`);
const cards = cardsMap([...codes.map((code) => makeCard(code, { permanent: code === 'zcu-14' })), makeCard('02014')]);
/**
 * 14 codes with 2 copies make 28 keys. The permanent card, '02014' and the code without a card add
 * none.
 */
const slots: Slots = { ...Object.fromEntries(codes.map((code) => [code, 2])), '02014': 1, unknown: 1 };
const start = () => shuffledDeck(slots, cards, Math.random);

test('a deck has one key for each copy that can be drawn', () => {
  const { deck } = start();
  // Counted through a set, so copies that shared a key would make this number smaller.
  expect(new Set(deck).size).toBe(28);
  expect(new Set(deck.map(codeOf))).toEqual(new Set(codes.slice(0, 14)));
});

test('the newest cards come first', () => {
  const { deck } = start();
  // The second draw takes the keys at 5 and 6, and they are expected ahead of the first five.
  const drawn = draw(draw({ deck, drawn: [], selected: [] }, 5), 2);
  expect(drawn.drawn).toEqual([...deck.slice(5, 7), ...deck.slice(0, 5)]);
  expect(draw(drawn, Number.POSITIVE_INFINITY)).toMatchObject({ deck: [], drawn: { length: 28 } });
});

test('selected cards go back, and a redraw brings others for them', () => {
  const opening = draw(start(), 5);
  const [first = '', , third = ''] = opening.drawn;
  // Toggling 'other' twice takes it out again and leaves the order of the rest as it was.
  const selecting = toggle(toggle(toggle(toggle(opening, first), 'other'), third), 'other');
  expect(selecting.selected).toEqual([first, third]);

  // Two cards go back and two come out, so the deck stays at 28 - 5 = 23. The new ones are the
  // former top of the deck, so the returned cards can't be drawn again at once.
  const redrawn = redraw(selecting, Math.random);
  expect(redrawn).toMatchObject({ deck: { length: 23 }, drawn: { length: 5 }, selected: [] });
  expect(redrawn.drawn.slice(0, 2)).toEqual(opening.deck.slice(0, 2));
  expect(redrawn.deck).toEqual(expect.arrayContaining([first, third]));

  // Without replacements the deck grows to 23 + 2 = 25, and the cards that weren't selected keep
  // their order.
  const kept = opening.drawn.filter((key) => key !== first && key !== third);
  expect(reshuffle(selecting, Math.random)).toMatchObject({ deck: { length: 25 }, drawn: kept, selected: [] });
  // with an empty deck the cards only go back
  expect(redraw({ ...selecting, deck: [] }, Math.random)).toMatchObject({ deck: { length: 2 }, drawn: kept });
});
