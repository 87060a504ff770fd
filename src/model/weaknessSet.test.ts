/*
 * Checks how a random basic weakness is filtered, drawn and put in a deck, on small hand-made
 * cards and without shared state between tests. The first two tests follow one path: a set and
 * filters narrow the cards, then a draw picks among the copies left. The last two cover the steps
 * on either side of it, swapping a placeholder in a deck and clearing the pool of cards that can't
 * be dealt.
 */
import { expect, test } from 'vitest';
import { makeCard, makeInvestigator } from '../../test/cards';
import type { Card } from './card';
import { drawWeakness, matchingWeaknesses, realWeaknesses, updateSlots, type WeaknessFilters } from './weaknessSet';

/**
 * Both text checks pass at once with these values, so even a card without text stays in the pool.
 */
const ANY = { multiplayer: true, standalone: false };
const setWith = (assignedCards = {}) => ({ packCodes: ['tst'], assignedCards });
const guardian = makeInvestigator('g', { faction_code: 'guardian' });

// The last three rows pin the faction rule: it must fill a whole line of the text, though not the
// first. With "Or not." behind it the pattern finds nothing, and the card is open to a guardian.
test.each<[Partial<Card>, Partial<WeaknessFilters>, boolean]>([
  [{ pack_code: 'other' }, {}, false],
  [{ quantity: undefined }, {}, false],
  [{ real_traits: 'Injury.' }, { traits: ['Madness', 'Injury'], realTraits: true }, true],
  [{ real_traits: 'Madness?.' }, { traits: ['Madness'], realTraits: true }, false],
  [{ real_traits: 'Injury.', traits_normalized: '#wunde#' }, { traits: ['Wunde'] }, true],
  [{ real_text: 'Multiplayer only.' }, {}, true],
  [{ real_text: 'Multiplayer only.' }, { multiplayer: false }, false],
  [{ real_text: 'Campaign Mode only.' }, { multiplayer: false }, true],
  [{ real_text: 'Campaign Mode only.' }, { standalone: true }, false],
  [{ real_text: 'Peril.\n[seeker] investigator only.' }, {}, false],
  [{ real_text: '[guardian] investigator only.' }, {}, true],
  [{ real_text: '[seeker] investigator only. Or not.' }, {}, true],
])('a guardian, the weakness %j and the filters %j', (fields, filters, matches) => {
  const cards = { w: makeCard('w', fields) };
  expect(matchingWeaknesses(guardian, setWith(), cards, { ...ANY, ...filters }).length).toBe(Number(matches));
});

test('every copy that is left has the same chance', () => {
  const cards = { a: makeCard('a', { quantity: 2 }), b: makeCard('b', { quantity: 1 }) };
  const drawn = (assigned: object) =>
    [0, 0.34, 0.66, 0.67]
      .map((chance) => drawWeakness(undefined, setWith(assigned), cards, ANY, () => chance)?.code ?? '-')
      .join('');
  // With one a dealt, two copies remain and the border moves to 0.5. A dash means that nothing was
  // left to draw.
  expect([{}, { a: 1 }, { a: 2 }, { a: 2, b: 1 }].map(drawn)).toEqual(['aaab', 'aabb', 'bbbb', '----']);
});

// The last placeholder loses its key instead of staying at 0. Without a placeholder, replacing
// just adds the weakness.
test.each([
  [{ '01000': 2 }, true, { '01000': 1, w: 1 }],
  [{ '01000': 1 }, true, { w: 1 }],
  [{ '01000': 1 }, false, { '01000': 1, w: 1 }],
  [{ w: 1 }, true, { w: 2 }],
])('a weakness joins %j, replacing: %s', (slots, replace, after) => {
  expect(updateSlots(slots, 'w', replace)).toEqual(after);
});

// Sorting keeps the result independent of the order of the record's keys.
test('placeholders are never dealt, fan-made weaknesses only when they are wanted', () => {
  const codes = ['01000', 'zci_00004', '01096', 'zaw_00003'];
  const cards = Object.fromEntries(codes.map((code) => [code, makeCard(code)]));
  const real = (fanMade: boolean) => Object.keys(realWeaknesses(cards, fanMade)).sort();
  expect([real(true), real(false)]).toEqual([['01096', 'zaw_00003'], ['01096']]);
});
