/*
 * Checks the card accessors on cards from makeCard, where each case sets just the fields it needs
 * and relies on the default being an event without cost or traits.
 */
import { makeCard } from '../../test/cards';
import type { Card } from './card';
import { cardName, costString, factionCodes, killed, matchesOption, realCost, traumaString } from './cardAccessors';

// X is decided before the dash and the number: code 02010 gives X despite its cost of 3, while a
// permanent card with cost 2 gives a dash.
test.each<[string | undefined, Partial<Card>]>([
  ['0', { cost: 0 }],
  ['X', { cost: -2 }],
  ['X', { code: '02010', cost: 3 }],
  ['-', {}],
  ['-', { cost: 2, permanent: true }],
  [undefined, { type_code: 'skill', cost: 1 }],
])('cost %s', (cost, fields) => {
  const card = makeCard('a', fields);
  expect(realCost(card)).toBe(cost);
  expect(costString(card)).toBe(cost === undefined ? '' : `Cost: ${cost}`);
});

test('names and classes', () => {
  expect(cardName(makeCard('a', { name: 'Ada', subname: 'The Smith' }))).toBe('Ada <i>(The Smith)</i>');
  expect(factionCodes(makeCard('a', { faction_code: undefined, faction3_code: 'rogue' }))).toEqual([
    'neutral',
    'rogue',
  ]);
});

// Traits match as lower-case substrings, so "tool" is found in "item. tool.".
test('options are matched by type and trait', () => {
  const card = makeCard('a', { real_traits: 'Item. Tool.' });
  expect(matchesOption(card, { type_code: ['event'], trait: ['tool'] })).toBe(true);
  expect(matchesOption(card, { type_code: ['asset'] })).toBe(false);
  expect(matchesOption(makeCard('b'), { trait: ['tool'] })).toBe(false);
});

// Physical trauma of 7 spares health 8, but story asset 04244 sets health to 7, and 7 <= 7 kills.
test('trauma eliminates an investigator whose health it reaches', () => {
  const card = makeCard('a', { health: 8, sanity: 6 });
  const body = ['04244'];
  expect(killed(card, { physical: 7 })).toBe(false);
  expect(killed(card, { physical: 7, storyAssets: body })).toBe(true);
  expect(traumaString(card, ', ', { physical: 1, mental: 2 })).toBe('1 Physical, 2 Mental');
  expect(traumaString(card, ', ', { mental: 6 })).toBe('Insane');
  expect(traumaString(card, ', ', { killed: true })).toBe('Killed');
  expect(traumaString(card, ', ', undefined)).toBe('None');
});
