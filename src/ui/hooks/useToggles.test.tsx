/*
 * `push` returns a number, which React would take for an effect's cleanup if the hook passed it
 * on. The first map is heard too.
 */
import { act, renderHook } from '@testing-library/react';
import { type Toggles, useToggles } from './useToggles';

test('the owner hears of each change, whatever its callback returns', () => {
  const heard: Toggles[] = [];
  const onChange = (toggles: Toggles) => heard.push(toggles);
  const { result } = renderHook(() => useToggles({}, onChange));
  act(() => result.current[1]('a'));
  expect(heard).toEqual([{}, { a: true }]);
});
