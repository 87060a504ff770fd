/*
 * Checks token values and how a bag becomes a sorted token list once the tarot card and the sealed
 * tokens are applied.
 */
import { expect, test } from 'vitest';
import { type ChaosBag, type ChaosBagTarot, flattenChaosBag, getChaosTokenValue } from './chaosBag';

// Bless has a fixed value and skull takes the one passed in; elder_sign has neither, so it gives
// undefined like the unknown coin.
test.each([
  ['0', { modifier: 0 }],
  ['+1', { modifier: 1 }],
  ['bless', { modifier: 2, reveal_another: 1 }],
  ['skull', { modifier: -3 }],
  ['elder_sign', undefined],
  ['coin', undefined],
])('the value of %s', (token, expected) => {
  expect(getChaosTokenValue(token, [{ token: 'skull', value: { modifier: -3 } }])).toEqual(expected);
});

const SMALL: ChaosBag = { elder_sign: 1, skull: 2, '-1': 1, '0': 2, '+1': 1 };

// Judgement turns one skull into 0; inverted, it turns one of the highest number into a skull. A
// bag without such a token stays as it is.
test.each<[ChaosBag, ChaosBagTarot | undefined, string]>([
  [SMALL, undefined, '+1 0 0 -1 skull skull elder_sign'],
  [SMALL, 'judgement', '+1 0 0 0 -1 skull elder_sign'],
  [SMALL, 'judgement_inverted', '0 0 -1 skull skull skull elder_sign'],
  [{ '-2': 2, cultist: 1 }, 'judgement', '-2 -2 cultist'],
  [{ '-2': 2, cultist: 1 }, 'judgement_inverted', '-2 skull cultist'],
  [{ cultist: 2, auto_fail: 1 }, 'judgement_inverted', 'cultist cultist auto_fail'],
  [{ coin: 2 } as ChaosBag, 'judgement_inverted', ''],
])('the tokens of %j under %s', (bag, tarot, tokens) => {
  expect(flattenChaosBag(bag, tarot).join(' ')).toBe(tokens);
});

// The 3 of the results replaces the bag's 9, two seals leave one bless, and the tablet seal finds
// nothing to remove.
test('results bring their own bless tokens and take out what is sealed, as far as the bag has it', () => {
  const sealedTokens = (['bless', 'bless', 'tablet'] as const).map((icon) => ({ id: icon, icon }));
  expect(flattenChaosBag({ '0': 1, bless: 9 }, undefined, { blessTokens: 3, sealedTokens })).toEqual(['0', 'bless']);
});
