import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { DeckSiteSignInContext } from '@/state/account/deckSiteSignIn';
import { createAppStore } from '@/state/store/createStore';
import { withLoginState } from './LoginStateComponent';

afterEach(cleanup);

function show(signIn?: () => Promise<void>, noWrapper?: boolean) {
  const Screen = withLoginState(
    ({ login, signedIn, signInError }) => (
      <Text onPress={login}>
        {signedIn ? 'Welcome' : (signInError ?? (login ? 'Sign in' : 'Decks of this device'))}
      </Text>
    ),
    { noWrapper },
  );
  render(
    <Provider store={createAppStore(memoryKeyValue()).store}>
      <DeckSiteSignInContext value={signIn}>
        <Screen />
      </DeckSiteSignInContext>
    </Provider>,
  );
}
const waits = () => screen.queryByRole('progressbar') !== null;

test('a screen hears how the sign-in goes, which a double tap starts once', async () => {
  let end = { done: () => {}, fail: (_: Error) => {} };
  const signIn = vi.fn(
    () =>
      new Promise<void>((done, fail) => {
        end = { done, fail };
      }),
  );
  show(signIn);
  fireEvent.click(screen.getByText('Sign in'));
  fireEvent.click(screen.getByText('Sign in'));
  expect([signIn.mock.calls.length, waits()]).toEqual([1, true]);
  await act(async () => end.fail(new Error('Offline')));
  expect(waits()).toBe(false);
  fireEvent.click(screen.getByText('Offline'));
  await act(async () => end.done());
  expect(screen.getByText('Welcome')).toBeTruthy();
});

test('a screen may show the waiting itself, and knows when there is no sign-in', () => {
  show(() => new Promise(() => {}), true);
  fireEvent.click(screen.getByText('Sign in'));
  expect(waits()).toBe(false);
  cleanup();
  show();
  expect(screen.getByText('Decks of this device')).toBeTruthy();
});
