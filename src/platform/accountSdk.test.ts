/** The real SDK against the local backend. */
import { deleteApp, getApp, getApps } from 'firebase/app';
import { GoogleAuthProvider, getAuth, signInWithCredential } from 'firebase/auth';
import { type LocalBackend, start } from '../../local-backend/server';
import { type AccountService, type AccountUser, getAppleRefreshToken, setAppleRefreshToken } from './account';
import { createAccountService } from './accountSdk';
import { standInAccountService } from './buildSettings';
import { memoryKeyValue } from './keyValue.memory';

const EMAIL = 'ann@example.com';
const PASSWORD = 'open sesame';

let backend: LocalBackend;
beforeEach(async () => {
  backend = await start();
});
afterEach(async () => {
  // Deleting the apps ends their connections before the server closes, and brings the count that
  // names the next device back to 0.
  await Promise.all(getApps().map(deleteApp));
  await backend.close();
});

/**
 * Each call needs an app name of its own, since Firebase keeps apps by name. The first device of a
 * test is therefore `device0`.
 */
const device = (secrets = new Map<string, string>()) =>
  createAccountService(standInAccountService(backend.url), memoryKeyValue(secrets), `device${getApps().length}`);
/**
 * Settles with the first report; later changes don't alter it.
 */
const userAtStart = (service: AccountService) => new Promise<AccountUser | undefined>((done) => service.onUser(done));

test('signs up, hears of its claims, calls functions, and keeps its tokens among the secrets until it signs out', async () => {
  const secrets = new Map<string, string>();
  const service = device(secrets);
  const { uid } = await service.signUp(EMAIL, PASSWORD);
  // The listener may first hear false, which is passed over until the backend has given the
  // claims.
  await new Promise((done) => service.onClaimsReady(uid, (ready) => ready && done(ready)));
  // The claims exist by now, but the token kept from signing up is older than they are. The call
  // below sends that same token and is refused.
  expect(await service.idToken(uid, false)).toMatchObject({ hasClaims: false });
  await expect(service.call('social-updateHandle', { handle: 'Ann' })).rejects.toMatchObject({
    code: 'functions/unauthenticated',
  });
  // Renewing also replaces the token that the SDK sends, which is why the same call now succeeds.
  expect(await service.idToken(uid, true)).toMatchObject({ hasClaims: true });
  // Another user's id yields nothing rather than the token of whoever is signed in.
  expect(await service.idToken('another', false)).toBeUndefined();
  expect(await service.call('social-updateHandle', { handle: 'Ann' })).toEqual({});
  expect(backend.engine.state.users).toMatchObject([{ id: uid, handle: 'Ann' }]);

  expect([...secrets.values()].join()).toContain('refreshToken');
  // This goes to the app's common secure store, not to the map above, so the last check looks at
  // both.
  await setAppleRefreshToken('a&b');
  await service.revokeAppleToken();
  // Revoking swallows its failures, so only the backend's list of requests shows that it was sent.
  expect(backend.switches.requests.at(-1)?.path).toBe('/apple-revokeToken');
  await service.signOut();
  // Signing out removes the SDK's entry but overwrites Apple's token with the empty text.
  expect([secrets.size, await getAppleRefreshToken()]).toEqual([0, '']);
});

// The capitals in the first row show that an address is taken regardless of case.
test.each<[string, (service: AccountService) => Promise<unknown>]>([
  ['email-already-in-use', (service) => service.signUp('ANN@example.com', PASSWORD)],
  ['invalid-email', (service) => service.signUp('bob', PASSWORD)],
  ['weak-password', (service) => service.signUp('bob@example.com', '12345')],
  ['user-not-found', (service) => service.signIn('bob@example.com', PASSWORD)],
  ['user-not-found', (service) => service.sendPasswordReset('bob@example.com')],
  ['wrong-password', (service) => service.signIn(EMAIL, 'close sesame')],
  [
    'user-disabled',
    (service) => {
      // This sign-in goes straight to the backend, just to learn the account's id.
      backend.accounts.disable(backend.accounts.signIn(EMAIL, PASSWORD).account.id);
      return service.signIn(EMAIL, PASSWORD);
    },
  ],
  ...['ann', 'bob'].map((name): [string, (service: AccountService) => Promise<unknown>] => [
    'invalid-credential',
    (service) => {
      // With this switch a wrong password (ann) and an unknown address (bob) fail alike, unlike in
      // the rows above. It lasts for one test, as each starts its own backend.
      backend.accounts.hidesAddresses = true;
      return service.signIn(`${name}@example.com`, 'close sesame');
    },
  ]),
])('fails with %s', async (code, attempt) => {
  // The account is made on the backend itself, so the device starts with nobody signed in.
  backend.accounts.signUp(EMAIL, PASSWORD);
  await expect(attempt(device())).rejects.toMatchObject({ code: `auth/${code}` });
});

test("the mail's link sets a new password once, and ends the sign-ins from before", async () => {
  const service = device();
  const { uid } = await service.signUp(EMAIL, PASSWORD);
  await service.sendPasswordReset(EMAIL);
  const choose = async (password: string) =>
    (await fetch(backend.mailbox.sent[0]?.link ?? '', { method: 'POST', body: new URLSearchParams({ password }) })).ok;
  // The order counts: a password that is refused leaves the link usable, and one that is accepted
  // uses it up.
  expect([await choose('short'), await choose('new password'), await choose('third one')]).toEqual([
    false,
    true,
    false,
  ]);
  // Renewal has to be forced, because the token at hand could still be returned without asking the
  // backend. The refusal also signs the user out, as the next check shows.
  await expect(service.idToken(uid, true)).rejects.toThrow();
  expect(await userAtStart(service)).toBeUndefined();
  expect(await service.signIn(EMAIL, 'new password')).toEqual({ uid });
});

test("a provider's token leads to the same account each time; a made-up one to none", async () => {
  // Called for its side effect: it creates `device0` with its auth tied to the local backend,
  // which `getAuth` then finds.
  device();
  const signIn = (token: string) =>
    signInWithCredential(getAuth(getApp('device0')), GoogleAuthProvider.credential(token));
  const token = backend.accounts.providerToken('google.com', 'g1', EMAIL);
  expect((await signIn(token)).user.uid).toBe((await signIn(token)).user.uid);
  // The first is a genuine token of the wrong provider, the second one that no provider issued.
  for (const other of [backend.accounts.providerToken('apple.com', 'g1', EMAIL), backend.tokens.issue('g1')]) {
    await expect(signIn(other)).rejects.toMatchObject({ code: 'auth/invalid-credential' });
  }
});
