/*
 * Tests that a tap is drawn before the owner hears of it, and that a radio can't be tapped off.
 * Fake timers hold back the delayed report until a test runs them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { KelmoraSwitch } from './KelmoraSwitch';

const tap = () => fireEvent.click(screen.getByRole('switch'));
const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test('shows quick taps at once and reports each afterwards', () => {
  const onValueChange = vi.fn();
  const { rerender } = render(<KelmoraSwitch value={false} onValueChange={onValueChange} />);
  tap();
  expect(isOn()).toBe(true);
  tap();
  expect(isOn()).toBe(false);
  expect(onValueChange).not.toHaveBeenCalled();
  act(() => vi.runAllTimers());
  expect(onValueChange.mock.calls).toEqual([[true], [false]]);
  // The last tap left the switch off, so an owner's value of true differs from what is shown and
  // wins.
  rerender(<KelmoraSwitch value onValueChange={onValueChange} />);
  expect(isOn()).toBe(true);
});

test('a radio that is on stays on', () => {
  const onValueChange = vi.fn();
  render(<KelmoraSwitch value type="radio" onValueChange={onValueChange} />);
  tap();
  act(() => vi.runAllTimers());
  expect(isOn()).toBe(true);
  expect(onValueChange).not.toHaveBeenCalled();
});
