/*
 * Checks the way from a scenario's table entry or the text of its reference card to the value of
 * each symbol token. Parsing gives effects, and resolving them with the player's counts and
 * toggles gives values. Most rows state just the fields that matter, as `toMatchObject` lets
 * further ones pass; the length of an array must still agree.
 */
import { expect, test } from 'vitest';
import { loadAllChaosTokens, loadChaosTokens } from '@/content/tokens/load';
import { makeInvestigator } from '../../test/cards';
import { getChaosTokenValue } from './chaosBag';
import {
  elderSign,
  parseSpecialTokenValuesText,
  referenceCardCode,
  resolveTokenValues,
  type TokenAnswers,
} from './tokenValues';

const fixed = (token: string, modifier: number, more = {}) => ({ token, value: { modifier, ...more } });

// Of two lines for one token the last counts, hence -4 for the skull. A number reaches both tokens
// of "[cultist] or [tablet]", but "Reveal another" has to follow its token directly, so there the
// cultist is left out.
test.each<[string, object[]]>([
  ['[skull]: -2. Deal 1 damage: 2.', [{ ...fixed('skull', -2), text: '-2. Deal 1 damage: 2.' }]],
  ['[skull]: -X. X is your horror.', [{ token: 'skull', type: 'counter', counter: { prompt: 'X is your horror.' } }]],
  ['[tablet]: +X.', [fixed('tablet', 0)]],
  ['[elder_thing]: -10.', [fixed('elder_thing', -10)]],
  ['[skull] -3. If you fail, get -1 [combat].', [fixed('skull', -3)]],
  ['[cultist] or [tablet]: +1.', [fixed('cultist', 1), fixed('tablet', 1)]],
  ['[cultist] or [tablet]: Reveal another chaos token.', [fixed('tablet', 0, { reveal_another: 1 })]],
  ['[skull]: -1.<br/>[tablet]: -2.\n[skull]: -4.', [fixed('skull', -4), fixed('tablet', -2)]],
  ['Nothing happens.', []],
])('the card text %j', (cardText, effects) => {
  // The elder sign comes last even if the card says nothing of the other tokens.
  expect(parseSpecialTokenValuesText({ cardText })).toMatchObject([...effects, { token: 'elder_sign' }]);
});

test.each([
  ['[skull]：-2。', false, [fixed('skull', -2)]],
  ['[skull]：-X。X為線索數。', false, [{ token: 'skull', type: 'counter', counter: { prompt: 'X為線索數。' } }]],
  ['[cultist]: Enthülle einen weiteren Marker.', false, [fixed('cultist', 0, { reveal_another: 1 })]],
  ['[cultist]: Enthülle einen weiteren Marker.', true, [fixed('cultist', 0, { reveal_another: 1 })]],
  // the number of the other side
  ['[tablet]: Ein Rätsel.', true, []],
])('the translated text %j, hard %s', (cardText, hard, effects) => {
  // Stands in for the words that can't be read in the translation. On the hard side only the
  // cultist's "Reveal another" is taken from it; the tablet's -1 is not.
  const englishText = 'Easy / Standard\n[cultist]: Reveal another token.\n[tablet]: -1.';
  expect(parseSpecialTokenValuesText({ cardText, hard, englishText })).toMatchObject([
    ...effects,
    { token: 'elder_sign' },
  ]);
});

test('without card and table the player enters every value, never a positive one', () => {
  const modifiers = (counts: TokenAnswers) =>
    resolveTokenValues(parseSpecialTokenValuesText({}), counts, {}).map(({ value }) => value?.modifier);
  expect(modifiers({})).toEqual([-1, -1, -2, -3, 1]);
  // The count 12 is cut to 10 and -1 to 0. `toEqual` tells 0 from -0, so the modifier has to be a
  // plain 0.
  expect(modifiers({ skull: 0, cultist: -1, tablet: 12, elder_sign: 2 })).toEqual([0, 0, -10, -3, 2]);
});

test.each<[string, boolean, string, TokenAnswers, TokenAnswers, object | undefined]>([
  ['04043', true, 'skull', { skull: 2 }, {}, { modifier: -3 }],
  ['02331', true, 'elder_thing', { elder_thing: 3 }, {}, { modifier: -6 }],
  ['04043', true, 'tablet', {}, {}, { modifier: -3 }],
  // counts that were entered for another scenario
  ['04043', true, 'tablet', { tablet: 0 }, {}, { modifier: -3 }],
  ['04043', false, 'cultist', { cultist: 9 }, {}, { modifier: -5 }],
  ['03274', false, 'cultist', {}, { cultist: 1 }, { modifier: 'auto_fail' }],
  ['03274', false, 'cultist', {}, { cultist: 2 }, { modifier: 0, reveal_another: 1 }],
  ['05050', false, 'cultist', {}, {}, undefined],
])('scenario %s, hard %s: %s with %j and %j', (code, hard, token, counts, toggles, value) => {
  // The -7 on the card must not show up in any row, since an entry of the table goes before the
  // text.
  const effects = parseSpecialTokenValuesText({ entry: loadChaosTokens('en', code), hard, cardText: '[cultist]: -7.' });
  expect(getChaosTokenValue(token, resolveTokenValues(effects, counts, toggles))).toEqual(value);
});

test.each([
  ['04043', { value: { modifier: 0 } }],
  ['05050', { value: { modifier: 0 } }],
  ['02062', { condition: { default_value: { modifier: 0 } } }],
])('one investigator makes the skull of %s a 0', (code, effect) => {
  // Relies on the skull being the first token of the entry.
  const [skull] = parseSpecialTokenValuesText({
    entry: loadChaosTokens('en', code),
    investigator: makeInvestigator('02004'),
  });
  // Without card text the original effect reads "???".
  expect(skull).toMatchObject({ ...effect, text: '0: (original effect below)\n???' });
});

// A number counts only with a full stop right after it, so "+1 for each clue" gives 0. For 04004
// the code decides and the +2 is not read.
test.each([
  ['1', '[elder_sign] effect: +2. Draw 1 card.', { value: { modifier: 2 }, text: '+2. Draw 1 card.' }],
  ['1', '[elder_sign] effect: +1 for each clue.', { value: { modifier: 0 } }],
  ['04004', '[elder_sign] effect: +2.', { value: { modifier: 'auto_succeed' } }],
])('the elder sign of %s with %j', (code, text, effect) => {
  expect(elderSign(makeInvestigator(code, { text, real_text: text }))).toMatchObject(effect);
});

test('a reprinted investigator has the elder sign of the original', () => {
  const signs = ['01001', '01501'].map((code) => elderSign(makeInvestigator(code, { duplicate_of_code: '01001' })));
  expect(signs[1]).toEqual(signs[0]);
  // Two investigators who both fell back to a fixed 0 would be equal as well; this rules that out.
  expect(signs[1]).toMatchObject({ type: 'counter' });
});

// A known scenario goes before the card's code, and an unknown one falls back to it.
// `the_untamed_wilds` becomes `wilds` once its prefix is gone.
test.each([
  ['04043', 'the_witching_hour', '05050'],
  ['02331', 'unknown', '02331'],
  ['02331', 'torch', undefined],
  [undefined, referenceCardCode('return_to_the_untamed_wilds'), '04043'],
  [undefined, undefined, undefined],
])('the table for card %s and scenario %s', (code, scenario, found) => {
  expect(loadChaosTokens('en', code, scenario)?.code).toBe(found);
});

test('the table is in order, without repeats, and both sides of an entry name the same tokens', () => {
  const table = loadAllChaosTokens('en');
  const codes = table.map(({ code }) => code);
  // One comparison for both rules: the set drops repeats, and sorting it shows any code out of
  // place.
  expect(codes).toEqual([...new Set(codes)].sort());
  // A missing scenario counts as a value too, so at most one entry may lack it.
  expect(new Set(table.map(({ scenario }) => scenario)).size).toBe(table.length);
  for (const entry of table) {
    if (entry.standard) expect(entry.hard.map(({ token }) => token)).toEqual(entry.standard.map(({ token }) => token));
  }
});
