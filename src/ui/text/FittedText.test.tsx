/*
 * Tests how the browser version shrinks text, with element measurements defined by hand. Each test
 * renders first, then installs the measurements and announces a loaded font, which makes the
 * component measure again.
 */
import { act, render, screen } from '@testing-library/react';
import { FittedText } from './FittedText';

const TITLE = 'The Night of the Zealot';

test('a line that fits only in the face before its own shrinks when that has come', async () => {
  await act(async () => render(<FittedText style={{ fontSize: 30 }}>{TITLE}</FittedText>));
  const line = screen.getByText(TITLE);
  const size = () => Number.parseFloat(line.style.fontSize || '30');
  // At size 30 the text is 360 wide and overflows 300. The first guess, 30 × 299 / 360, makes it
  // 299 wide and fits.
  Object.defineProperties(line, { clientWidth: { value: 300 }, scrollWidth: { get: () => 12 * size() } });
  await act(async () => document.fonts.dispatchEvent(new Event('loadingdone')));
  expect(size()).toBeCloseTo(299 / 12);
});

test('a text of two lines shrinks until it needs no third', async () => {
  await act(async () =>
    render(
      <FittedText numberOfLines={2} style={{ fontSize: 30 }}>
        {TITLE}
      </FittedText>,
    ),
  );
  const lines = screen.getByText(TITLE);
  const size = () => Number.parseFloat(lines.style.fontSize || '30');
  Object.defineProperties(lines, {
    clientWidth: { value: 300 },
    scrollWidth: { value: 299 },
    clientHeight: { value: 72 },
    scrollHeight: { get: () => (size() > 25 ? 108 : 72) },
  });
  // The width fits, so the scale starts at 1 and falls by 0.02, or 0.6 pixels, a step: 25.2 still
  // needs a third line, 24.6 doesn't.
  await act(async () => document.fonts.dispatchEvent(new Event('loadingdone')));
  expect(size()).toBeGreaterThan(24);
  expect(size()).toBeLessThanOrEqual(25);
});
