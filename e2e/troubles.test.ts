/*
 * Each test takes away one thing the app relies on, such as writes to the database, the card
 * update, the stored files or the opening of the database, and then follows the user's way back.
 * What `page.evaluate` replaces in a page lasts until the next load, while what `addInitScript`
 * replaces is replaced again at each load. The tests that reload with the fault still present
 * therefore need the second kind.
 */
import { json } from 'node:stream/consumers';
import { expect } from 'vitest';
import { button, newPlayer, signUp } from './account';
import { front, startDeck, test } from './page';
import { restart, restartWith } from './storedState';

test('a change that can not be saved is told, and saved when there is room again', async ({ page }) => {
  const setting = page.getByRole('switch', { name: 'Color blind friendly icons' });
  await page.getByTestId('Bottom_Account').click();
  await setting.waitFor();
  // A function can't be returned to the test by value, so it stays in the page behind a handle,
  // with the real `put` in its closure.
  const makeRoom = await page.evaluateHandle(() => {
    const { put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
    return () => {
      IDBObjectStore.prototype.put = put;
    };
  });
  // the label switches it too
  await page.getByText('Color blind friendly icons').click();
  const warning = page.getByText('Your changes are not saved yet');
  await warning.waitFor();
  await makeRoom.evaluate((restore) => restore());
  await warning.waitFor({ state: 'detached' });
  // Only a fresh start shows that the change reached the storage and not just the memory of the
  // page.
  await restart(page);
  await expect.poll(() => setting.isChecked()).toBe(true);
});

test('a failed update leaves a way on to the stored cards', async ({ page }) => {
  await restartWith(page, { startingTab: 'BROWSE_CARDS' });
  const card = page.getByText('The Night Porter').filter({ visible: true });
  await card.waitFor();
  // The status stays 200, since GraphQL tells of errors in the body: the app has to look there to
  // notice the failure.
  await page.route('**/v1/graphql', (route) => route.fulfill({ json: { errors: [{ message: 'Under repair' }] } }));
  await page.getByTestId('Bottom_Account').click();
  await page.getByText('Check for card updates').click();
  await page.getByTestId('Bottom_Cards').click();
  await page.getByRole('button', { name: 'Continue without the update' }).click();
  await card.waitFor();
});

test('cards whose files the browser drops come back by themselves', async ({ page }) => {
  await restartWith(page, { startingTab: 'BROWSE_CARDS' });
  await front(page).text('The Night Porter').waitFor();
  // as Chromium does it in a private window that rests for ten minutes
  const browser = await page.context().newCDPSession(page);
  const { origin } = new URL(page.url());
  // Clears the files alone, so the databases of the same origin still hold what they held.
  await browser.send('Storage.clearDataForOrigin', { origin, storageTypes: 'file_systems' });
  await page.getByTestId('Bottom_Decks').click();
  await startDeck(page);
});

test('when the stored data can be read at the second try, the user is still signed in', async ({ page }) => {
  await signUp(page, newPlayer('Ann'));
  await page.addInitScript(() => {
    const { open } = IDBFactory.prototype;
    IDBFactory.prototype.open = function (...given) {
      // The flag lives in `sessionStorage` because that outlasts a reload in the same tab, whereas
      // a variable in the page would be lost.
      if (!sessionStorage.getItem('readable')) throw new DOMException('busy', 'UnknownError');
      return open.apply(this, given);
    };
  });
  await restart(page);
  await page.getByText("Your stored data can't be read at the moment").waitFor();
  await page.evaluate(() => sessionStorage.setItem('readable', 'yes'));
  await button(page, 'Try again').click();
  await button(page, 'Sign out').waitFor();
});

test('when the stored data stays unreadable, the automatic backups can be saved', async ({ page }) => {
  const path = 'DozovozOrare/2026-01-02.bkp';
  // An address of the same origin that is no page of the app, so the old database can be filled
  // before the app first looks for it.
  await page.goto('/favicon.ico');
  // where earlier versions of the app kept them
  await page.evaluate(async (file) => {
    const opening = indexedDB.open('app-files');
    opening.onupgradeneeded = () => opening.result.createObjectStore('files');
    // The upgrade handler runs before `success`, so the store exists once this wait is over.
    await new Promise((done) => opening.addEventListener('success', done));
    const change = opening.result.transaction('files', 'readwrite');
    change.objectStore('files').put('{"version":1}', file);
    await new Promise((done) => change.addEventListener('complete', done));
    // A connection left open could block a later upgrade or deletion of this database.
    opening.result.close();
  }, path);
  await page.goto('/');
  // The copy has to be complete before the next step, after which no database can be opened to
  // read the old one.
  await expect.poll(() => page.evaluate(isAmongFiles, path)).toBe(true);

  await page.addInitScript(() => {
    IDBFactory.prototype.open = () => {
      throw new DOMException('damaged', 'UnknownError');
    };
  });
  await page.reload();
  await button(page, 'Try again').click();
  await page.getByText("Delete this site's data").waitFor();
  const save = button(page, 'Save the backup of 2026-01-02');
  // The wait begins before the click, or a quick download could be missed.
  const [download] = await Promise.all([page.waitForEvent('download'), save.click()]);
  expect(download.suggestedFilename()).toBe('2026-01-02.json');
  expect(await json(await download.createReadStream())).toEqual({ version: 1 });
});

/**
 * Runs inside the page, so it can use nothing from this module but its argument. For the path
 * above it opens the folders `app-files` and `DozovozOrare`, then the file `2026-01-02.bkp`.
 */
async function isAmongFiles(path: string) {
  const names = `app-files/${path}`.split('/');
  const file = names.pop() ?? '';
  try {
    let folder = await navigator.storage.getDirectory();
    for (const name of names) folder = await folder.getDirectoryHandle(name);
    // A new file exists, still empty, before its content is written, so existence alone would end
    // the wait too early.
    return (await (await folder.getFileHandle(file)).getFile()).size > 0;
  } catch {
    // A folder or file that isn't there yet throws, and false makes the poll ask again.
    return false;
  }
}
