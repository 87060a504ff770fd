/*
 * Checks what the service worker keeps: enough to start without a network, the old files for a
 * page that is still open, and the address where someone's data lies. Each test gets its own copy
 * of the build and its own server from `ownServer`, so that it can close the one and rewrite the
 * other. `appFilesKept` has to be awaited before the network is cut or a release is made, and
 * `keptFiles` reads the browser's caches directly.
 */
import { cpSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, onTestFinished } from 'vitest';
import { start } from '../local-backend/server';
import { writeServiceWorker } from '../tools/offline/write.mjs';
import { front, offlineTest as test } from './page';
import { appFilesKept } from './storedState';

/**
 * Serves both as a folder on the disk and as a path in an address, hence the forward slashes.
 */
const SCRIPTS = '_expo/static/js/web';

/** A server of the test's own, whose files it can replace. */
async function ownServer() {
  // `release` renames and rewrites files, which must not touch the build that other tests are
  // served from.
  const folder = mkdtempSync(join(tmpdir(), 'app-'));
  cpSync(process.env.APP_DIR ?? 'dist', folder, { recursive: true });
  const server = await start({ appDir: folder });
  onTestFinished(async () => {
    await server.close();
    rmSync(folder, { recursive: true });
  });
  return { folder, server };
}

const keptFiles = (page: Page) =>
  page.evaluate(async () => {
    // Joins the paths from all caches of the page's origin, so files of two builds can appear side
    // by side.
    const all = await Promise.all((await caches.keys()).map(async (name) => (await caches.open(name)).keys()));
    return all.flat().map(({ url }) => new URL(url).pathname);
  });

test('opens without a network or a server, with its cards and with screens that it never showed', async ({ page }) => {
  const { server } = await ownServer();
  const { text } = front(page);
  await page.goto(server.url);
  await page.getByTestId('Bottom_Cards').click();
  await text('The Night Porter').waitFor();
  await appFilesKept(page);

  // The setting belongs to the context and so holds for the new page too. With the server closed
  // as well, only kept files can answer.
  await page.context().setOffline(true);
  await server.close();
  const again = await page.context().newPage();
  await page.close();
  await again.goto(server.url);
  await front(again).text('The Night Porter').waitFor();
  await again.getByTestId('Bottom_Campaigns').click();
  await front(again).buttons('New Campaign').first().click();
  await front(again).heading('New Campaign').waitFor();
  // Allowed are the two asset folders and "/" itself, which the `$` in the pattern stands for. Any
  // other kept path would be listed in the failure.
  expect((await keptFiles(again)).filter((path) => !/^\/(_expo\/|assets\/|$)/.test(path))).toEqual([]);
});

test('a new build comes with the next start, and an open page keeps the files of its own', async ({ page }) => {
  const { folder, server } = await ownServer();
  let script = readdirSync(join(folder, SCRIPTS)).find((name) => name.startsWith('lottie')) ?? '';
  // `no-store` passes by the browser's HTTP cache, so the answer comes from the service worker or
  // the server.
  const isThere = (name: string) =>
    page.evaluate(async (path) => (await fetch(path, { cache: 'no-store' })).ok, `/${SCRIPTS}/${name}`);
  /** Answers with the name of a file that only the build before it had. */
  const release = (version: number) => {
    // `script` follows the current name: `release(2)` returns the lottie file and leaves `part-`
    // with 32 twos, which `release(3)` renames in turn. The service worker is written last, when
    // the folder's files are final, and the body's id tells which build a page shows.
    const old = script;
    script = `part-${String(version).repeat(32)}.js`;
    renameSync(join(folder, SCRIPTS, old), join(folder, SCRIPTS, script));
    const html = readFileSync(join(folder, 'index.html'), 'utf8');
    writeFileSync(join(folder, 'index.html'), html.replace(/<body[^>]*>/, `<body id="build-${version}">`));
    writeServiceWorker(folder);
    return old;
  };
  const takeOver = () =>
    page.evaluate(async () => {
      // The listener must stand before the updates are asked for, or a quick change of workers
      // would be missed and the wait would never end.
      const changed = new Promise((done) => navigator.serviceWorker.addEventListener('controllerchange', done));
      const registration = await navigator.serviceWorker.ready;
      // the first may only join the app's own question, which was asked before the release
      await registration.update();
      await registration.update();
      await changed;
    });
  const shownBuild = () => page.evaluate(() => document.body.id);
  await page.goto(server.url);
  await appFilesKept(page);

  const ofFirst = release(2);
  await takeOver();
  // The server no longer has a file of this name, so a good answer can only come from what the
  // browser kept.
  expect(await isThere(ofFirst)).toBe(true);

  release(3);
  await page.reload();
  // A single reload must show the newest build, even though the worker in charge so far came with
  // build 2.
  expect(await shownBuild()).toBe('build-3');
  // not by asking for the file: a worker hands over only once it has been left alone
  await expect.poll(() => keptFiles(page), { timeout: 150_000, interval: 500 }).not.toContain(`/${SCRIPTS}/${ofFirst}`);

  await page.context().setOffline(true);
  await page.reload();
  await front(page).heading('Decks').waitFor();
  expect(await shownBuild()).toBe('build-3');
});

test('the address "localhost" leads to the printed one, and who began there stays with their data', async ({
  page,
}) => {
  const { server } = await ownServer();
  // To a browser these are two origins with separate storage and workers, though one server
  // answers both.
  const other = server.url.replace('127.0.0.1', 'localhost');
  await page.goto(other);
  expect(page.url()).toBe(`${server.url}/`);

  // This path isn't redirected, so it gives a page on the other origin from which a worker can be
  // registered. With that worker in place, the same address must no longer lead away.
  await page.goto(`${other}/favicon.ico`);
  await page.evaluate(() => void navigator.serviceWorker.register('/service-worker.js'));
  await appFilesKept(page);
  await page.goto(other);
  expect(page.url()).toBe(`${other}/`);
});
