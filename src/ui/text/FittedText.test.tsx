import { act, render, screen } from '@testing-library/react';
import { FittedText } from './FittedText';

const TITLE = 'The Night of the Zealot';

test('a line that fits only in the face before its own shrinks when that has come', async () => {
  await act(async () => render(<FittedText style={{ fontSize: 30 }}>{TITLE}</FittedText>));
  const line = screen.getByText(TITLE);
  const size = () => Number.parseFloat(line.style.fontSize || '30');
  Object.defineProperties(line, { clientWidth: { value: 300 }, scrollWidth: { get: () => 12 * size() } });
  await act(async () => document.fonts.dispatchEvent(new Event('loadingdone')));
  expect(size()).toBeCloseTo(299 / 12);
});
