/*
 * Covers how the app gets its card database and holds on to it: first starts that fail, downloads
 * that break off, a full disk, damaged files and a browser that may discard data. Most of the
 * tests open a browser context of their own, because each needs a known state of storage. Trouble
 * is made from outside, by network routes, patched browser functions or direct writes to the
 * files. A card's name on the Cards tab then shows that the database works, and an error text
 * there shows why it doesn't.
 */
import { chromium, type Page } from 'playwright-core';
import { expect, inject } from 'vitest';
import { chromium as chromiumPath } from '../tools/browsers.mjs';
import { bePatient, front, startDeck, test } from './page';
import { restart, restartWith } from './storedState';

const BACKEND = '**/v1/graphql';
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** A tab that was opened before says the same behind this one. */
const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true });

/**
 * The text may be a card or an error message, as both turn up on this tab.
 */
async function openCards(page: Page, text: string) {
  await page.getByTestId('Bottom_Cards').click();
  await shown(page, text).waitFor();
}

test('a first start without cards says why and can be tried again; later ones need no network', async ({ page }) => {
  // A new context has storage of its own, with nothing in it, which makes this a true first start.
  const context = await page
    .context()
    .browser()
    ?.newContext({ baseURL: inject('url') });
  const fresh = await context?.newPage();
  if (!context || !fresh) throw new Error('no browser');
  bePatient(context);

  // the start before this one ended while it made the files of the database
  await fresh.goto('/favicon.ico');
  // The icon has the same origin as the app, so its files can be reached without the app running.
  // One lone file in the folder stands for a start that was cut short.
  await fresh.evaluate(async () => {
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle('expo-sqlite', { create: true });
    await folder.getFileHandle('one', { create: true });
  });
  await context.route(BACKEND, (route) => route.abort());
  await fresh.goto('/');
  await shown(fresh, 'Failed to fetch').waitFor();

  // Playwright asks the newest matching route first, so this answer hides the abort set above.
  await context.route(BACKEND, (route) => route.fulfill({ json: { data: { all_card: [], cycle: [] } } }));
  await button(fresh, 'Try Again').click();
  await shown(fresh, 'The backend sent no cards.').waitFor();

  // Without a handler this removes both routes, and the next try reaches the real backend.
  await context.unroute(BACKEND);
  await button(fresh, 'Try Again').click();
  await openCards(fresh, 'The Night Porter');

  // With the backend out of reach again, the cards after the reload must come from the device.
  await context.route(BACKEND, (route) => route.abort());
  await fresh.reload();
  await openCards(fresh, 'The Night Porter');
});

/** At the head of the database's worker: one file can't be opened until the test says so. */
const KEEP_STUCK = `{
  const files = FileSystemFileHandle.prototype;
  const open = files.createSyncAccessHandle;
  let stuck = true;
  let first;
  new BroadcastChannel('files').onmessage = () => { stuck = false; };
  files.createSyncAccessHandle = function () {
    first ??= this.name;
    if (stuck && this.name === first) throw new Error('The first file is stuck');
    return open.call(this);
  };
}`;

test('a database that could not be opened is there at the next try', async ({ page }) => {
  // Service workers are blocked because requests that one answers may not pass through the route
  // below.
  const context = await page
    .context()
    .browser()
    ?.newContext({ baseURL: inject('url'), serviceWorkers: 'block' });
  const fresh = await context?.newPage();
  if (!context || !fresh) throw new Error('no browser');
  bePatient(context);
  await context.route('**/engineWorker-*.js', async (route) => {
    const response = await route.fetch();
    // Put in front, so that the changed function is in place before the worker's own code runs.
    // The file that is opened first then fails at each try, while the others open normally.
    await route.fulfill({ response, body: KEEP_STUCK + (await response.text()) });
  });
  await fresh.goto('/');
  await openCards(fresh, 'The first file is stuck');
  // The channel reaches the worker by its name. The flag lives in the running worker and a new one
  // would start stuck again, so the next try has to succeed in the same worker.
  await fresh.evaluate(() => new BroadcastChannel('files').postMessage('free'));
  await button(fresh, 'Try Again').click();
  await openCards(fresh, 'The Night Porter');
});

async function askForGerman(page: Page) {
  await page.getByTestId('Bottom_Account').click();
  await button(page, /^Language/).click();
  await page.getByRole('dialog').getByText('Deutsch', { exact: true }).click();
  // The button is already in German, although the cards of that language have yet to be
  // downloaded.
  await button(page, 'Jetzt herunterladen').click();
}

test('a download that breaks off leaves the old cards', async () => {
  // private windows, which the other tests use, have room without end
  const context = await chromium.launchPersistentContext('', { executablePath: chromiumPath() });
  bePatient(context);
  const page = await context.newPage();
  await page.goto(inject('url'));
  await openCards(page, 'The Night Porter');

  await page.evaluate(() => {
    // Kept to pass on the other messages. The message "all" is swallowed, and the title changes
    // instead as a sign that the test can wait for.
    const post = Worker.prototype.postMessage;
    // the cards are stored, and their transaction waits for its end
    Worker.prototype.postMessage = function (this: Worker, message: unknown, moved?: object) {
      if (message === 'all') document.title = 'half-way';
      else post.call(this, message, moved);
    } as typeof post;
  });
  await askForGerman(page);
  await page.waitForFunction(() => document.title === 'half-way');
  // Ends the worker with its transaction still open and also removes the patch, so the old cards
  // must be what is left.
  await page.reload();
  await openCards(page, 'The Night Porter');

  const devTools = await context.newCDPSession(page);
  const origin = inject('url');
  const { usage } = await devTools.send('Storage.getUsageAndQuota', { origin });
  // Leaves 100,000 bytes beyond what is in use, too little for a second set of cards beside the
  // old one.
  await devTools.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: usage + 100_000 });
  await askForGerman(page);
  await openCards(page, 'database or disk is full');
  // Without a size the call lifts the limit again.
  await devTools.send('Storage.overrideQuotaForOrigin', { origin });
  await button(page, 'Try Again').click();
  await openCards(page, 'The Night Porter');

  await askForGerman(page);
  await openCards(page, 'Die Nachtportierin');
  await context.close();
});

test('who may lose what they make to the browser is told so, once, and not over a new deck', async ({ page }) => {
  // Runs ahead of the app's own scripts at each load, so the refusal also holds after the restart.
  // The mark on the body tells that the app has asked.
  await page.addInitScript(() => {
    navigator.storage.persist = async () => {
      document.body.dataset.asked = 'yes';
      return false;
    };
  });
  const { button: control } = front(page);
  const notice = page.getByRole('dialog', { name: 'Keep what you make' });
  await restartWith(page, {});
  await page.getByTestId('Bottom_Decks').click();
  await startDeck(page);
  // The notice can be due only after the question, so a count of zero means something from here
  // on.
  await page.locator('body[data-asked]').waitFor();
  expect(await notice.count()).toBe(0);
  await control('Back').click();
  await notice.getByRole('button', { name: 'Okay' }).click();
  await restart(page);
  await openCards(page, 'The Night Porter');
  expect(await notice.count()).toBe(0);
});

/** Writes over the file of the cards, behind the place where its name stands. */
async function damageDatabase(from: number) {
  // Runs inside the page and can use nothing from this module except the number passed in.
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle('expo-sqlite');
  for await (const file of folder.values()) {
    const handle = file as FileSystemFileHandle;
    const { size } = await handle.getFile();
    // Passes over the small files, so that the damage falls on those large enough to hold the
    // cards.
    if (size < 500_000) continue;
    // Begins with a copy of the old contents, so the bytes ahead of the damage survive. The file
    // itself changes on close.
    const writable = await handle.createWritable({ keepExistingData: true });
    // With 32,768 the sevens begin at byte 36,864 and run to the old end, so the size stays the
    // same.
    await writable.write({ type: 'write', position: 4096 + from, data: new Uint8Array(size - 4096 - from).fill(7) });
    await writable.close();
  }
}

test.each([
  ['from its start', 0],
  ['behind its first page', 32_768],
])('a card database that is damaged %s is downloaded anew', async (_, from) => {
  const context = await chromium.launchPersistentContext('', { executablePath: chromiumPath() });
  bePatient(context);
  const page = await context.newPage();
  await page.goto(inject('url'));
  await openCards(page, 'The Night Porter');
  await page.goto(`${inject('url')}/favicon.ico`);
  // A file that the app still holds open can't be written to. The failure is turned into text, and
  // the poll tries again until the app has let go.
  await expect.poll(() => page.evaluate(damageDatabase, from).then(() => 'damaged', String)).toBe('damaged');
  await page.goto(inject('url'));
  await openCards(page, 'The Night Porter');
  await context.close();
});
