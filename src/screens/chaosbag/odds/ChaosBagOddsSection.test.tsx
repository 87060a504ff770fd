/*
 * Renders the odds section and compares the height of its piles for different bags.
 */
import { render, within } from '@testing-library/react';
import type { ChaosBag } from '@/model/chaosBag';
import { ChaosBagOddsSection } from './ChaosBagOddsSection';

function pileHeight(bag: ChaosBag): number {
  const { container } = render(
    <ChaosBagOddsSection bag={bag} values={[]} test={{ skill: 3, difficulty: 3 }} showBands />,
  );
  return Number.parseFloat(within(container).getByLabelText('+1').parentElement?.style.height ?? '');
}

test('the piles make room for the tokens on them, not for those that reveal another', () => {
  // A single +1 gets the minimum height of four tokens, so five -1 tokens are enough to exceed it.
  const plain = pileHeight({ '+1': 1 });
  expect(pileHeight({ '+1': 1, '-1': 5 })).toBeGreaterThan(plain);
  expect(pileHeight({ '+1': 1, bless: 10, curse: 10, frost: 8 })).toBe(plain);
});
