import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { makeCard } from '../../../test/cards';
import { createAppStore } from '../store/createStore';
import { useCardWindow } from './cardWindow';
import { cardDatabase } from './database';

test('a card that does not exist is asked for once, one that could not be read again', async () => {
  const { store } = createAppStore(memoryKeyValue());
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  vi.spyOn(console, 'error').mockReturnValue();
  const getCards = vi.spyOn(cardDatabase(), 'getCards').mockRejectedValueOnce(new Error('busy'));
  getCards.mockResolvedValue([makeCard('a')]);
  const codes = ['a', 'missing'];
  const initial: never[] = [];
  const { result, rerender } = renderHook(({ index }) => useCardWindow(codes, index, initial, 0), {
    wrapper,
    initialProps: { index: 0 },
  });
  await act(async () => {});
  expect(result.current).toEqual({});
  for (const index of [1, 0, 1]) {
    rerender({ index });
    await act(async () => {});
  }
  expect(Object.keys(result.current)).toEqual(['a']);
  expect(getCards).toHaveBeenCalledTimes(2);
});
