/*
 * Drives `useCardWindow` through changes of index, taboo list and card data, with `getCards`
 * replaced by a spy. Counting its calls shows which codes are remembered as asked for, and
 * answering out of order shows which reads still count.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Card } from '@/model/card';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { makeCard, makePack } from '../../../test/cards';
import { createAppStore } from '../store/createStore';
import { useCardWindow } from './cardWindow';
import { cardDatabase } from './database';

const { store } = createAppStore(memoryKeyValue());
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

test('a card that does not exist is asked for once, one that could not be read again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const getCards = vi.spyOn(cardDatabase(), 'getCards').mockRejectedValueOnce(new Error('busy'));
  getCards.mockResolvedValue([makeCard('a')]);
  // Kept outside the callback because the effect depends on the array's identity.
  const codes = ['a', 'missing'];
  const initial: never[] = [];
  const { result, rerender } = renderHook(({ index }) => useCardWindow(codes, index, initial, 0), {
    wrapper,
    initialProps: { index: 0 },
  });
  await act(async () => {});
  expect(result.current).toEqual({});
  // A failure alone starts no new read; the move to index 1 does. That one finds only `a`, but
  // `missing` stays known, so the next two moves ask for nothing: two calls in all.
  for (const index of [1, 0, 1]) {
    rerender({ index });
    await act(async () => {});
  }
  expect(Object.keys(result.current)).toEqual(['a']);
  expect(getCards).toHaveBeenCalledTimes(2);
});

test('another taboo list and new card data replace the cards, the former ones staying until then', async () => {
  const codes = ['a'];
  const initial = [makeCard('a', { name: 'printed' })];
  const answers: ((cards: Card[]) => void)[] = [];
  vi.spyOn(cardDatabase(), 'getCards').mockImplementation(() => new Promise((answer) => answers.push(answer)));
  const { result, rerender } = renderHook(({ taboo }) => useCardWindow(codes, 0, initial, taboo), {
    wrapper,
    initialProps: { taboo: 0 },
  });
  const answer = (place: number, name: string) => act(async () => answers[place]?.([makeCard('a', { name })]));
  const shown = () => result.current.a?.name;
  // The initial card is already known, so nothing is read yet.
  expect(answers).toHaveLength(0);

  rerender({ taboo: 5 });
  rerender({ taboo: 6 });
  expect(shown()).toBe('printed');
  // Each taboo list starts a new `known` set. The answer for list 5 belongs to a set that was
  // replaced, so it is dropped although it comes last.
  await answer(1, 'list 6');
  await answer(0, 'list 5');
  expect(shown()).toBe('list 6');

  // Newly stored packs count as new card data, which starts the third read under the same taboo
  // list.
  act(
    () =>
      void store.dispatch({ type: 'PACKS_AVAILABLE', packs: [makePack('core', 1)], lang: 'de', timestamp: new Date() }),
  );
  await answer(2, 'Liste 6');
  expect(shown()).toBe('Liste 6');
});
