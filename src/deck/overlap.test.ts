/*
 * Checks `findOverlap` with a table of cases, each flattened to lines of text such as "1: a 1, b
 * 2", so that holders, cards, counts and order are compared at once.
 */
import { expect, test } from 'vitest';
import type { Slots } from '@/model/deck';
import { cardsMap, makeCard, makeInvestigator } from '../../test/cards';
import { findOverlap } from './overlap';

const cards = cardsMap(['a', 'b', '01000'].map((code) => makeCard(code)));

test.each<[string, Slots | undefined, Slots[], string[]]>([
  ['all decks together', undefined, [{ a: 2 }, { a: 2, b: 4 }, { a: 2 }], ['all: a 2']],
  ['just enough', undefined, [{ a: 2 }, { a: 2 }], []],
  ['the random weakness and unknown cards', undefined, [{ '01000': 5, x: 5 }], []],
  ['a deck, under each other holder', { a: 2, b: 3 }, [{ b: 2 }, { a: 3, b: 1 }], ['1: a 1, b 2', '0: b 2']],
  ['a deck that alone holds too many', { a: 5 }, [{ b: 1 }], []],
  ['cards that only the others hold', { a: 1, b: 0 }, [{ b: 3 }, { b: 3 }], []],
])('with four copies owned: %s', (_, own, decks, expected) => {
  const members = decks.map((slots, i) => ({ investigator: makeInvestigator(`${i}`), slots }));
  // With `a` at 2 + 3 and `b` at 3 + 2 + 1 against four owned, one and two copies are missing.
  // Member 1 comes first because `a` is placed first and only that member holds it.
  const sections = findOverlap(own, members, cards, () => 4).map(({ investigator, conflicts }) => {
    const listed = conflicts.map(({ card, count }) => `${card.code} ${count}`);
    return `${investigator?.code ?? 'all'}: ${listed.join(', ')}`;
  });
  expect(sections).toEqual(expected);
});
