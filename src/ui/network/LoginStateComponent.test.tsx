/*
 * Runs a small screen inside `withLoginState`, on a new in-memory store and with the sign-in flow
 * mocked, and checks what the screen shows while a sign-in runs, fails and succeeds.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '@/state/store/createStore';
import { withLoginState } from './LoginStateComponent';

/**
 * `vi.mock` is hoisted above the imports, so the mock it refers to has to be hoisted too.
 */
const signIn = vi.hoisted(() => vi.fn<() => Promise<void>>());
vi.mock('@/sync/deckSite/tokens', () => ({ signInFlow: signIn, getAccessToken: async () => null }));
const press = async (text: string) => {
  fireEvent.click(screen.getByText(text));
  // Lets dynamic imports that the press started settle, inside `act`, so that their state updates
  // are rendered before the test goes on.
  await act(() => vi.dynamicImportSettled());
};

afterEach(cleanup);

function show(noWrapper?: boolean) {
  const Screen = withLoginState(
    ({ login, signedIn, signInError }) => (
      <Text onPress={login}>{signedIn ? 'Welcome' : (signInError ?? 'Sign in')}</Text>
    ),
    { noWrapper },
  );
  render(
    <Provider store={createAppStore(memoryKeyValue()).store}>
      <Screen />
    </Provider>,
  );
}
const waits = () => screen.queryByRole('progressbar') !== null;

test('a screen hears how the sign-in goes, which a double tap starts once', async () => {
  // Settles the promise of the latest call; the retry after the failure replaces both functions.
  let end = { done: () => {}, fail: (_: Error) => {} };
  signIn.mockImplementation(
    () =>
      new Promise<void>((done, fail) => {
        end = { done, fail };
      }),
  );
  show();
  // Not awaited, so the second tap comes while the first is still under way.
  fireEvent.click(screen.getByText('Sign in'));
  await press('Sign in');
  expect([signIn.mock.calls.length, waits()]).toEqual([1, true]);
  await act(async () => end.fail(new Error('Offline')));
  expect(waits()).toBe(false);
  await press('Offline');
  await act(async () => end.done());
  expect(screen.getByText('Welcome')).toBeTruthy();
});

test('a screen may show the waiting itself', async () => {
  // Never settles, so the sign-in is still running at the check.
  signIn.mockReturnValue(new Promise(() => {}));
  show(true);
  await press('Sign in');
  expect(waits()).toBe(false);
});
