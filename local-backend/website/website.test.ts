/*
 * Signs in to a real backend over HTTP, saves a deck, restarts the backend on the same folder and
 * port, and checks that the old token still loads the deck. The code, the token and the deck's id
 * each feed the next request, so the order of the steps matters.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { start } from '../server';

const redirect_uri = 'dozovozorare://auth/redirect';
/**
 * The redirect must stay unfollowed: `fetch` can't open the app's own scheme, and the test reads
 * the code from the `location` header.
 */
const authorize = (url: string, back: string) =>
  fetch(`${url}/oauth/v2/auth?${new URLSearchParams({ response_type: 'code', state: 's', redirect_uri: back })}`, {
    redirect: 'manual',
  });
const post = async (url: string, form: Record<string, string>) =>
  (await fetch(url, { method: 'POST', body: new URLSearchParams(form) })).json();

test('decks and sign-ins outlive a restart, and no code goes to a stranger', async ({ onTestFinished }) => {
  const dataDir = mkdtempSync(join(tmpdir(), 'website-'));
  let backend = await start({ dataDir });
  // `backend` is read only when the test ends, so this closes the restarted server, and the folder
  // goes after its user.
  onTestFinished(async () => {
    await backend.close();
    rmSync(dataDir, { recursive: true });
  });
  const { url, port } = backend;
  expect((await authorize(url, 'http://example.com/auth/redirect.html')).status).toBe(400);
  const back = new URL((await authorize(url, redirect_uri)).headers.get('location') ?? '');
  const code = back.searchParams.get('code') ?? '';
  const { access_token } = await post(`${url}/oauth/v2/token`, {
    grant_type: 'authorization_code',
    code,
    redirect_uri,
  });
  const { msg: id } = await post(`${url}/api/oauth2/deck/new?access_token=${access_token}`, {
    investigator: '01001',
    name: 'Kept',
  });

  // The first server has to let go of the port before the second can take it.
  await backend.close();
  backend = await start({ dataDir, port });
  // by another name, or the connection to the closed server is used again
  const load = (token: string) => fetch(`http://localhost:${port}/api/oauth2/deck/load/${id}?access_token=${token}`);
  expect(await (await load(access_token)).json()).toMatchObject({ name: 'Kept' });
  // Shows that the load above passed because its token was kept, not because any token will do.
  expect((await load('other')).status).toBe(401);
});
