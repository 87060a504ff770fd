/*
 * Renders a component that shows what `useDbData` returns, with the database's change listener and
 * the query both replaced, so that the test decides when data changes and in which order answers
 * arrive.
 */
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '../store/createStore';
import { cardDatabase } from './database';
import { useDbData } from './useDbData';

function Reader({ query }: { query: () => Promise<string> }) {
  return <p>{useDbData(query)}</p>;
}

test('reads again after changes, but not during a download; a late answer to an older run is dropped', async () => {
  const { store } = createAppStore(memoryKeyValue());
  let changed = () => {};
  vi.spyOn(cardDatabase().connection, 'onChange').mockImplementation((listener) => {
    changed = listener;
    return () => {};
  });
  const answers: ((text: string) => void)[] = [];
  const query = vi.fn(() => new Promise<string>((answer) => answers.push(answer)));
  render(
    <Provider store={store}>
      <Reader query={query} />
    </Provider>,
  );
  const shown = () => screen.getByRole('paragraph').textContent;

  // Starts a second run while the first is unanswered. From then on the first is no longer wanted,
  // so its later answer must not replace `second`.
  act(changed);
  await act(async () => answers[1]?.('second'));
  await act(async () => answers[0]?.('first'));
  expect(shown()).toBe('second');

  act(() => store.dispatch({ type: 'CARD_FETCH_START' }));
  act(changed);
  expect(query).toHaveBeenCalledTimes(2);
  // The end of the download, even a failed one, lets the hook read again, and this third run
  // covers the change that came meanwhile.
  act(() => store.dispatch({ type: 'CARD_FETCH_ERROR', error: 'no network' }));
  await act(async () => answers[2]?.('third'));
  expect([shown(), query.mock.calls.length]).toEqual(['third', 3]);
});
