/*
 * Checks packSummary with all packs marked and with none.
 */
import type { Pack } from '@/model/card';
import { packSummary } from './packSummary';

test('counts each cycle once, and single packs apart; reprints of cycles count as neither', () => {
  // Positions 1 and 2 make two cycles, 50 is skipped, 70 is the single pack.
  const packs = [1, 2, 2, 50, 70].map((cycle_position, i) => ({ code: `p${i}`, cycle_position }) as Pack);
  const marks = Object.fromEntries(packs.map(({ code }) => [code, true as const]));
  expect(packSummary(packs, marks)).toBe('2 Cycles + 1 Pack');
  expect(packSummary(packs, {})).toBe('0 Cycles + 0 Packs');
});
