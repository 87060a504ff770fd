/*
 * Runs the counter hooks under fake timers, so that the 200 ms of rest before a report can be
 * stepped through exactly. The single counter reports late and once for a burst, while the
 * counters by key report at each change.
 */
import { act, renderHook } from '@testing-library/react';
import { useCounter } from './useCounter';
import { useCounters } from './useCounters';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test('stops at its bounds, 0 included, and tells of the last change once the user rests or leaves', () => {
  const onChange = vi.fn();
  const { result, unmount } = renderHook(() => useCounter(1, { min: 0, max: 2 }, onChange));
  const press = (button: 1 | 2, times: number) =>
    act(() => {
      for (let i = 0; i < times; i++) result.current[button]();
    });
  press(1, 3);
  expect(result.current[0]).toBe(2);
  // One ms short of the report; the presses that follow start the wait anew, so another 199 ms
  // still report nothing.
  act(() => vi.advanceTimersByTime(199));
  press(2, 4);
  expect(result.current[0]).toBe(0);
  act(() => vi.advanceTimersByTime(199));
  expect(onChange).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  // The 0 has been reported by now. This change to 1 is still waiting when the hook unmounts,
  // which reports it at once.
  press(1, 1);
  unmount();
  expect(onChange.mock.calls).toEqual([[0], [1]]);
});

test('follows what another player stored, but not over a change of its own', () => {
  const onChange = vi.fn();
  const { result, rerender } = renderHook((stored) => useCounter(stored, { follow: true }, onChange), {
    initialProps: 1,
  });
  rerender(4);
  expect(result.current[0]).toBe(4);
  act(() => result.current[1]());
  // The 5 is still unreported, so the stored 9 is passed over and 5 goes out.
  rerender(9);
  act(() => vi.advanceTimersByTime(200));
  expect(onChange.mock.calls).toEqual([[5]]);
});

test('several counters change together', () => {
  const onChange = vi.fn();
  const checkConstraints = (key: string, { all = 0, ...others }) => ({ all: key === 'all' ? all : all + 1, ...others });
  const { result } = renderHook(() => useCounters({ dog: 1 }, { checkConstraints, onChange }));
  const [, { increment, decrement, sync }] = result.current;
  // All three calls run before a render, so each must build on the one before: dog goes to 2 and
  // stays there, cat stops at 0, and `all` counts 1, 2, 3.
  act(() => {
    increment('dog', 2);
    increment('dog', 2);
    decrement('cat');
  });
  expect(result.current[0]).toEqual({ dog: 2, cat: 0, all: 3 });
  act(() => sync({ cat: 5 }));
  expect(result.current[0]).toEqual({ cat: 5 });
  expect(onChange).toHaveBeenCalledTimes(3);
});
