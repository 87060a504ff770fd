/*
 * Runs `useRows` and `useCardFetcher` against a real store while spies stand in for the reads of
 * the card database. Fake timers skip the pauses between repeated reads. Promises that a test
 * settles itself, or never, fix the order of answers.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { sql } from '@/carddb/sql';
import type { PartialCard } from '@/model/card';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { makeCard } from '../../../test/cards';
import { createAppStore } from '../store/createStore';
import { useCardFetcher, useRows } from './cardRows';
import { cardDatabase } from './database';

const row = (id: string) => ({ id }) as PartialCard;
/**
 * Each call makes a new object, and `useRows` tells requests apart by identity, so a test keeps
 * the object it wants to pass again.
 */
const request = (name: string) => ({ query: sql`${name}`, sorts: [], tabooSetId: 0, ignoreQuotes: true });
const { store } = createAppStore(memoryKeyValue());
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
/**
 * Runs the promise callbacks too, so `wait(0)` is enough to let a settled read reach the state.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => vi.useRealTimers());

test('a failing list is read again, then says so and waits for the user; an old answer never replaces a new one', async () => {
  const read = vi.spyOn(cardDatabase(), 'getPartialCards').mockRejectedValue(new Error('disk'));
  const [first, second] = [request('first'), request('second')];
  const { result, rerender } = renderHook(useRows, { initialProps: first, wrapper });
  await wait(1000);
  expect(result.current).toMatchObject({ loading: true, failed: false });
  await wait(60_000);
  expect(result.current).toMatchObject({ loading: false, failed: true });

  // Collects the resolvers in the order of the reads: 0 belongs to the retry of the first request,
  // 1 to the second request, which is answered first.
  const answers: ((rows: PartialCard[]) => void)[] = [];
  read.mockImplementation(() => new Promise((answer) => answers.push(answer)));
  act(() => result.current.retry());
  rerender(second);
  answers[1]?.([row('new')]);
  answers[0]?.([row('old')]);
  await wait(0);
  expect(result.current).toMatchObject({ cards: [{ id: 'new' }], loading: false, failed: false });
});

test('a search that begins anew does not show what an earlier one has found', async () => {
  const read = vi.spyOn(cardDatabase(), 'getPartialCards').mockResolvedValue([row('old')]);
  const { result, rerender } = renderHook(({ asked }) => useRows(asked), {
    initialProps: { asked: request('first') as ReturnType<typeof request> | undefined },
    wrapper,
  });
  await wait(0);
  expect(result.current.cards).toHaveLength(1);
  rerender({ asked: undefined });
  // This read never ends, so what is shown can't come from it. Both requests have the same sorts,
  // so without the `undefined` between them the old row would stay while loading.
  read.mockReturnValue(new Promise(() => {}));
  rerender({ asked: request('second') });
  expect(result.current).toMatchObject({ cards: [], loading: true });
});

test('whole cards come in batches; those of a failed one are asked for again', async () => {
  const read = vi.spyOn(cardDatabase(), 'getCardsByIds');
  read.mockImplementation(async (ids) => ids.filter((id) => id !== '7').map((id) => makeCard(id)));
  // Made outside the hook's callback: a new array on each render would give a new `fetch` and
  // start further batches.
  const rows = Array.from({ length: 300 }, (_, index) => row(`${index}`));
  const { result } = renderHook(() => useCardFetcher(rows, false), { wrapper });
  await wait(0);
  // 30 and 100 are read at once. Card 7 counts among them, as `null`.
  expect(result.current.cards.size).toBe(130);
  expect(result.current.cards.get('7')).toBeNull();

  read.mockRejectedValue(new Error('disk'));
  act(() => result.current.fetchMore?.());
  await wait(60_000);
  expect(result.current.failed).toBe(true);
  read.mockImplementation(async (ids) => ids.map((id) => makeCard(id)));
  // The failed batch gave its ids back, so 170 are left: 130 to 229, then 230 to 299.
  for (let batch = 0; batch < 2; batch++) {
    act(() => result.current.fetchMore?.());
    await wait(0);
  }
  expect(result.current).toMatchObject({ failed: false, fetchMore: undefined });
  expect(result.current.cards.size).toBe(300);
});
