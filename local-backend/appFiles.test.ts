/*
 * Starts a backend on a small made-up export in a temporary folder and asks it over real HTTP. The
 * tests cover the fallback to the app, compression, caching, and paths that must end in 404.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type LocalBackend, start } from './server';

/**
 * The 32 hex digits make this a name that is cached for good.
 */
const script = 'assets/main.0123456789abcdef0123456789abcdef.js';
const base = mkdtempSync(join(tmpdir(), 'app-files-'));
const appDir = join(base, 'dist');
let backend: LocalBackend;

beforeAll(async () => {
  mkdirSync(join(appDir, 'assets'), { recursive: true });
  // Lies beside the served folder, as the target for the paths that try to leave it.
  writeFileSync(join(base, 'secret.txt'), 'secret');
  writeFileSync(join(appDir, 'index.html'), '<title>App</title>');
  // Long enough to be compressed, which starts at 1000 bytes.
  writeFileSync(join(appDir, script), 'x'.repeat(5000));
  backend = await start({ appDir });
});
afterAll(async () => {
  await backend.close();
  rmSync(base, { recursive: true });
});

/** Sends the path as it is; `fetch` would tidy it first. */
const plainGet = (path: string) =>
  new Promise<number | undefined>((done, fail) => {
    get({ port: backend.port, host: '127.0.0.1', path, agent: false }, (answer) => done(answer.resume().statusCode)).on(
      'error',
      fail,
    );
  });

test('opens the app at any of its addresses and keeps named-by-content files for good', async () => {
  const page = await fetch(`${backend.url}/decks/12`);
  expect([await page.text(), page.headers.get('cache-control')]).toEqual(['<title>App</title>', 'no-cache']);

  const file = await fetch(`${backend.url}/${script}`);
  // `fetch` has unpacked the body, so this is the original length.
  expect((await file.text()).length).toBe(5000);
  expect(file.headers.get('content-encoding')).toBe('gzip');
  expect(file.headers.get('cache-control')).toContain('immutable');

  // The tag came from `/decks/12` but holds for `/` as well, since both send `index.html`.
  const again = await fetch(`${backend.url}/`, { headers: { 'if-none-match': page.headers.get('etag') ?? '' } });
  expect(again.status).toBe(304);
});

// `%2f` becomes a slash only when decoded, `%00` becomes a null character, and `%zz` can't be
// decoded at all.
test.each(['/missing.js', '/../secret.txt', '/..%2fsecret.txt', '/%00.js', '/%zz.js'])(
  'answers 404 for %s',
  async (path) => {
    expect(await plainGet(path)).toBe(404);
  },
);
