/*
 * Checks which of the two buttons can be pressed, and what text stands between them, for counts
 * inside and at their bounds. Both tables render the component itself and read the result from the
 * document.
 */
import { render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { PlusMinusButtons } from './PlusMinusButtons';

/**
 * A button that is off can stay in the document, so its attribute is read. The label has the real
 * minus sign, not a hyphen, and must match the component's character.
 */
const works = (label: string) => screen.queryByLabelText(label)?.getAttribute('aria-disabled') !== 'true';

test.each<[ComponentProps<typeof PlusMinusButtons>, minus: boolean, plus: boolean]>([
  [{ count: 3, max: 3 }, true, false],
  [{ count: 0, max: 0 }, false, false],
  [{ count: 0 }, false, true],
  [{}, false, false],
  [{ allowNegative: true }, true, false],
  [{ count: -1, min: -2 }, true, true],
  [{ count: -2, min: -2 }, false, true],
  [{ count: 1, disabled: true }, false, false],
  [{ count: 1, disablePlus: true }, true, false],
])('%j: which buttons work', (props, minus, plus) => {
  // Both handlers are given because a button without one is off whatever the count is.
  render(<PlusMinusButtons onIncrement={() => {}} onDecrement={() => {}} {...props} />);
  expect([works('−'), works('+')]).toEqual([minus, plus]);
});

test.each<[ComponentProps<typeof PlusMinusButtons>, text: string]>([
  [{ count: 0 }, ''],
  [{ count: 0, showZeroCount: true, allowNegative: true }, '+0'],
  [{ count: -2, allowNegative: true }, '-2'],
  [{ count: 2, max: 4, showMax: true, allowNegative: true }, '+2/4'],
  [{ count: 2, max: 4, showMax: true }, '2/4'],
  [{ count: 2, showMax: true }, '2'],
])('%j shows its count as "%s"', (props, text) => {
  const { container } = render(<PlusMinusButtons dialogStyle {...props} />);
  // The icons come out as characters of the private use area; without them only the count is left.
  expect(container.textContent?.replace(/[\ue000-\uf8ff]/g, '')).toBe(text);
});
