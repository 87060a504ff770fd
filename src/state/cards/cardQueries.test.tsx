/*
 * Renders the look-up hooks with `getCards` mocked, so each read returns exactly the cards queued
 * for it. The hooks are looked at twice per step: right after rendering, while the read is
 * pending, and again once an empty async `act` has let it settle.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { makeCard } from '../../../test/cards';
import { createAppStore } from '../store/createStore';
import { useCardMap, useSingleCard } from './cardQueries';
import { cardDatabase } from './database';

const { store } = createAppStore(memoryKeyValue());
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

test('one card by its code: also the back of another, and never one that was asked for before', async () => {
  // The mocked answer holds card 1 and its back 1b; asked for 1b, the hook must choose the back,
  // though card 1 comes first.
  const back = makeCard('1b');
  const getCards = vi.spyOn(cardDatabase(), 'getCards');
  // the database finds a card by either side
  getCards.mockResolvedValueOnce([makeCard('1', { linked_card: back }), back]);
  const { result, rerender } = renderHook(({ code }) => useSingleCard(code, 'encounter', 0), {
    wrapper,
    initialProps: { code: '1b' },
  });
  expect(result.current).toEqual([undefined, true]);
  await act(async () => {});
  expect(result.current).toEqual([back, false]);

  getCards.mockResolvedValueOnce([]);
  rerender({ code: 'missing' });
  // The cards of the former query are still held here, but none has the code, and the hook must
  // report loading rather than a missing card.
  expect(result.current).toEqual([undefined, true]);
  await act(async () => {});
  expect(result.current).toEqual([undefined, false]);
});

test('cards by code are loading until the last one is there, also when some were read before', async () => {
  const [first, second] = [makeCard('1'), makeCard('2')];
  const getCards = vi.spyOn(cardDatabase(), 'getCards').mockResolvedValueOnce([first]);
  const { result, rerender } = renderHook(({ codes }) => useCardMap(codes, 'player', 0), {
    wrapper,
    initialProps: { codes: ['1'] },
  });
  await act(async () => {});
  expect(result.current).toEqual([{ 1: first }, false]);

  // Only card 2 is in this answer, so card 1 in the final map must come from the earlier read.
  getCards.mockResolvedValueOnce([second]);
  rerender({ codes: ['1', '2'] });
  expect(result.current).toEqual([{ 1: first }, true]);
  await act(async () => {});
  expect(result.current).toEqual([{ 1: first, 2: second }, false]);
});
