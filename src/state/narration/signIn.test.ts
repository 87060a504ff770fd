/*
 * Runs the sign-in thunks on a real store against a local backend, with `fetch` sending the
 * narration site's requests there. Each test signs in through `signIn`, then compares the store's
 * status with the token that the sign-in flow keeps outside the store.
 */
import { NARRATION_SITE } from '@/platform/buildSettings';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { getAccessToken, signOutFlow } from '@/sync/narration/signIn';
import { type LocalBackend, start } from '../../../local-backend/server';
import { createAppStore } from '../store/createStore';
import { murmurelLogin, murmurelLogout, murmurelVerifyLogin } from './signIn';

vi.mock('@/platform/appHidden', () => ({ onAppHidden: () => {} }));

/**
 * Taken before any stub is in place, or the stub would call itself.
 */
const realFetch = fetch;
let backend: LocalBackend;
beforeAll(async () => {
  backend = await start();
});
afterAll(() => backend.close());
afterEach(() => vi.unstubAllGlobals());

/**
 * A token outlives the store of the test that made it, so it is removed first. `tokenAnswer`
 * replaces the reply to the token request alone.
 */
async function signIn(tokenAnswer?: () => Response) {
  await signOutFlow();
  vi.stubGlobal('fetch', async (url: string, options?: RequestInit) =>
    tokenAnswer && url.endsWith('/api/token')
      ? tokenAnswer()
      : realFetch(url.replace(NARRATION_SITE, backend.url), options),
  );
  const { store } = createAppStore(memoryKeyValue());
  await store.dispatch(murmurelLogin());
  return store;
}

// The token is read anew for every request, so after the sign-out the header says "Bearer null"
// and the backend answers 401.
test("a patron's token opens the recordings, and is gone after the sign-out", async () => {
  const store = await signIn();
  const listen = async () => {
    const headers = { Authorization: `Bearer ${await getAccessToken()}` };
    return (await fetch(`${NARRATION_SITE}/api/scene/x.y/listen`, { headers })).status;
  };
  expect([store.getState().murmurel.status, await listen()]).toEqual([true, 200]);
  await store.dispatch(murmurelLogout());
  expect([store.getState().murmurel.status, await listen()]).toEqual([false, 401]);
});

// Removing the token directly leaves the store's status true until it is verified.
test('a status without its token is given up', async () => {
  const store = await signIn();
  await signOutFlow();
  await store.dispatch(murmurelVerifyLogin());
  expect(store.getState().murmurel.status).toBe(false);
});

// A token in the reply isn't enough: the refusal carries one, yet its status 401 decides.
test.each([
  ['no patron', () => Response.json({ token: 't', is_patron: false }), expect.stringContaining('Wexwold patron')],
  ['a refusal', () => Response.json({ token: 't', is_patron: true }, { status: 401 }), null],
  ['no token', () => Response.json({ is_patron: true }), null],
  ['no JSON', () => new Response('<html>'), null],
])('%s stores nothing', async (_, answer, error) => {
  const store = await signIn(answer);
  expect(store.getState().murmurel).toEqual({ loading: false, status: false, error });
  expect(await getAccessToken()).toBeNull();
});
