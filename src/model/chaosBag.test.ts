import { expect, test } from 'vitest';
import { getChaosTokenValue } from './chaosBag';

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
