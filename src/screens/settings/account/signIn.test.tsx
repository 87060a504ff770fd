/*
 * Checks the email form, the sign-in actions and the user search without a real account service.
 * Most tests put a fake service with only the methods they need behind the shared account object,
 * and wrap what they render in a store kept in memory. The search test replaces the account's call
 * method instead.
 */
import { act, cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Campaign } from '@/model/campaign';
import type { AccountService } from '@/platform/account';
import { keyValue } from '@/platform/keyValue';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { account } from '@/state/account/account';
import { useSignInActions } from '@/state/account/signIn';
import { useSearchUsers } from '@/state/account/social';
import { createAppStore } from '@/state/store/createStore';
import { EmailSubmitForm } from './EmailSubmitForm';

// Without this a later test would find the fields of earlier forms as well, and would still see
// the spies, which sit on a shared object.
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
});

/**
 * The cast lets a test pass just a part of the service; calling a method that was left out would
 * throw. Each call makes a new store, so campaigns don't pass from one test to the next.
 */
function appWith(service: Partial<AccountService>) {
  vi.spyOn(account, 'service').mockResolvedValue(service as AccountService);
  const { store } = createAppStore(memoryKeyValue());
  return { store, wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider> };
}

/**
 * A plain object rather than an Error, which is enough because errorMessage reads only code and
 * message.
 */
const failure = (code: string) => Promise.reject({ code, message: 'as the service says' });
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
/**
 * The async act lets the mocked promises settle, so the lines after a press see the finished
 * state.
 */
const press = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));

test('a reset mail is told as sent only when it was, and only for its address', async () => {
  // Only the first request fails. Later calls fall back to the bare mock, which returns undefined
  // and so counts as a mail sent.
  const sendPasswordReset = vi.fn().mockImplementationOnce(() => failure('auth/too-many-requests'));
  const { wrapper } = appWith({ signIn: () => failure('auth/wrong-password'), sendPasswordReset });
  render(<EmailSubmitForm mode="login" setMode={vi.fn()} backPressed={vi.fn()} loginSucceeded={vi.fn()} />, {
    wrapper,
  });
  type('Email address', 'ann@example.com');
  type('Password', 'wrong');
  await press('Sign in');
  expect(screen.getByRole('alert').textContent).toBe('Invalid password.');

  // This failure replaces the password error with a general one. The button is still there for the
  // next press because requestReset adds the remedy by default.
  await press('Request password reset email');
  expect(screen.getByRole('alert').textContent).toBe('Unknown error: auth/too-many-requests\nas the service says');
  expect(screen.queryByText(/has been sent/)).toBeNull();
  await press('Request password reset email');
  expect(screen.queryByText(/has been sent to 'ann@example.com'/)).not.toBeNull();
  expect(screen.queryByRole('alert')).toBeNull();

  // The password is still filled in, so this sign-in fails the same way and offers the reset
  // again. Only the address differs from the one that got the mail.
  type('Email address', 'bob@example.com');
  await press('Sign in');
  expect(screen.queryByText(/has been sent/)).toBeNull();
});

test('a service that hides which addresses it knows leaves the way to a new password and to a new account', async () => {
  const sendPasswordReset = async () => {};
  const { wrapper } = appWith({ signIn: () => failure('auth/invalid-credential'), sendPasswordReset });
  const setMode = vi.fn();
  render(<EmailSubmitForm mode="login" setMode={setMode} backPressed={vi.fn()} loginSucceeded={vi.fn()} />, {
    wrapper,
  });
  type('Email address', 'ann@example.com');
  type('Password', 'wrong');
  await press('Sign in');
  await press('Request password reset email');
  expect(screen.getByText(/has been sent/)).toBeTruthy();
  // The mail removes just the reset from the offers, so this button has to be there still.
  await press('Create new account');
  expect(setMode).toHaveBeenCalledWith('create');
});

test('the form leaves the focus in the password field', async () => {
  vi.useFakeTimers();
  render(
    <EmailSubmitForm mode="login" setMode={vi.fn()} backPressed={vi.fn()} loginSucceeded={vi.fn()} />,
    appWith({}),
  );
  // The focus comes before any timer has run, as with a quick user. A focus of the email field
  // that still waits on a timer must then not take it back.
  act(() => screen.getByLabelText('Password').focus());
  act(() => vi.runAllTimers());
  // Restoring the mocks doesn't bring back the real timers. Doing it before the expectation keeps
  // a failure there from leaving the fake ones to later tests.
  vi.useRealTimers();
  expect(document.activeElement).toBe(screen.getByLabelText('Password'));
});

test('uploaded campaigns leave the device with a sign-out that succeeded, or when another user follows', async () => {
  const signOut = vi.fn().mockRejectedValueOnce(new Error('refused'));
  const { store, wrapper } = appWith({ signOut, signIn: async (uid) => ({ uid }) });
  // Those with a serverId count as uploaded, so 'a' and 'b' may leave the device, while 'c' has to
  // stay.
  const campaigns = [{ uuid: 'a', serverId: 1 }, { uuid: 'b', serverId: 2 }, { uuid: 'c' }] as Campaign[];
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns, decks: [], guides: [] });
  const { result } = renderHook(useSignInActions, { wrapper });
  // Keeps only keys of one letter, which are the three uuids above.
  const left = () => Object.keys(store.getState().campaigns_2.all).filter((uuid) => uuid.length === 1);
  await expect(result.current.signOut()).rejects.toThrow('refused');
  // A refused sign-out must not cost any campaigns.
  expect(left()).toEqual(['a', 'b', 'c']);
  await result.current.signOut();
  expect(left()).toEqual(['c']);

  // The sign-out took two campaigns away, so all three are put back for the next part.
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns, decks: [], guides: [] });
  // The order counts: ann returns to her own campaigns and keeps all three, which leaves 'a' and
  // 'b' for bob's sign-in to remove. The fake signIn gives its first argument back as the uid.
  for (const [user, stay] of [
    ['ann', ['a', 'b', 'c']],
    ['bob', ['c']],
  ] as const) {
    // Written before each sign-in, so both rounds start from ann whatever the earlier one did to
    // the key.
    await keyValue.set('account/ended', 'ann');
    await result.current.signIn(user, '');
    expect(left().sort()).toEqual(stay);
  }
});

test('only the newest search counts, and one without an answer ends with a text', async () => {
  // Keeps the resolver of the first search, so its answer can be held back until the second has
  // already failed.
  let answerFirst = (_: object) => {};
  vi.spyOn(account, 'call')
    .mockReturnValueOnce(new Promise((done) => (answerFirst = done)))
    .mockRejectedValueOnce(new Error('offline'));
  const { result } = renderHook(useSearchUsers);
  await act(async () => {
    result.current.search('a');
    result.current.search('an');
  });
  // The late answer for 'a' brings a user, yet the state must still be that of 'an'.
  await act(async () => answerFirst({ users: [{ id: 'ann' }] }));
  expect(result.current.searchResults).toEqual({
    term: 'an',
    loading: false,
    error: expect.stringContaining('reached'),
  });
});
