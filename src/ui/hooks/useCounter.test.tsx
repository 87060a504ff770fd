import { act, renderHook } from '@testing-library/react';
import { useCounter } from './useCounter';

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
  act(() => vi.advanceTimersByTime(199));
  press(2, 4);
  expect(result.current[0]).toBe(0);
  act(() => vi.advanceTimersByTime(199));
  expect(onChange).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  press(1, 1);
  unmount();
  expect(onChange.mock.calls).toEqual([[0], [1]]);
});
