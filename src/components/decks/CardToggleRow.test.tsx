/*
 * Checks how the switches of a card row agree with a count owned by its parent: which ones are on,
 * and what `onChange` hears.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/state/store/store';
import { makeCard } from '../../../test/cards';
import { CardToggleRow } from './CardToggleRow';

const card = makeCard('c');
const onChange = vi.fn();
const row = (count: number, limit: number) => (
  <Provider store={store}>
    <CardToggleRow card={card} count={count} limit={limit} onChange={onChange} onPress={() => {}} />
  </Provider>
);
const switches = () => screen.getAllByRole('switch');
const shown = () => switches().map((one) => one.getAttribute('aria-checked') === 'true');
/**
 * `copy` counts from 0. Pending timers run inside `act`, so what they set is rendered before the
 * next check.
 */
const press = (copy: number) => {
  fireEvent.click(switches()[copy] as HTMLElement);
  act(() => void vi.runAllTimers());
};
beforeEach(() => {
  vi.useFakeTimers();
  onChange.mockClear();
});
afterEach(() => void vi.useRealTimers());

test('the switches follow a count that changes elsewhere, and stay where the user put them', () => {
  const { rerender } = render(row(2, 3));
  expect(onChange.mock.calls).toEqual([[card, 2]]);
  press(0);
  expect(onChange).toHaveBeenLastCalledWith(card, 1);
  rerender(row(1, 3));
  // One switch is on, which agrees with the new count, so the user's choice stays instead of
  // moving to the first switch.
  expect(shown()).toEqual([false, true, false]);
  rerender(row(1, 1));
  expect(shown()).toEqual([true]);
  press(0);
  expect(onChange).toHaveBeenLastCalledWith(card, 0);
});

test('showing more copies than there are switches changes nothing', () => {
  render(row(6, 6));
  expect(shown()).toEqual([true, true, true, true]);
  // The row has min(6, 4) = 4 switches, and reporting those would cut the count from 6 to 4.
  expect(onChange).not.toHaveBeenCalled();
});
