import type { Page } from 'playwright-core';

/** What a browser says that keeps the app's data; others make the app tell its user. A tab's first empty page has none. */
export const keepData = () => {
  if (navigator.storage) navigator.storage.persist = async () => true;
};

/** Starts the app anew as if these settings had been chosen before, and these decks and campaigns made, the guided ones with these answers. */
export async function restartWith(
  page: Page,
  settings: object,
  decks: Record<string, object> = {},
  campaigns: Record<string, object> = {},
  answers: Record<string, object[]> = {},
): Promise<void> {
  // a page of the same address that doesn't run the app, which would save over it
  await page.goto('/favicon.ico');
  await page.evaluate(
    async (entries) => {
      const opening = indexedDB.open('app');
      opening.onupgradeneeded = () => opening.result.createObjectStore('state');
      await new Promise((done) => opening.addEventListener('success', done));
      const change = opening.result.transaction('state', 'readwrite');
      for (const [key, value] of entries) change.objectStore('state').put(JSON.stringify(value), key);
      await new Promise((done) => change.addEventListener('complete', done));
      opening.result.close();
    },
    [
      ['store/settings', { version: 1, ...settings }] as const,
      ...Object.entries(decks).map(
        ([uuid, deck]) => [`store/decks_2/all/${uuid}`, { uuid, local: true, ...deck }] as const,
      ),
      ...Object.entries(campaigns).map(
        ([uuid, campaign]) => [`store/campaigns_2/all/${uuid}`, { uuid, ...campaign }] as const,
      ),
      ...Object.entries(answers).map(([uuid, inputs]) => [`store/guides_2/all/${uuid}`, { uuid, inputs }] as const),
    ],
  );
  await page.goto('/');
}

/** Starts the app anew once the device has what the screen shows. */
export async function restart(page: Page): Promise<void> {
  await page.evaluate(async () => {
    const opening = indexedDB.open('app');
    await new Promise((done) => opening.addEventListener('success', done));
    const afterRunningWrites = () =>
      new Promise((done) => opening.result.transaction('state', 'readwrite').addEventListener('complete', done));
    await afterRunningWrites();
    // The app rests after a write before it starts the next. Timers keep their order, however busy the machine is.
    await new Promise((done) => setTimeout(done, 100));
    await afterRunningWrites();
    opening.result.close();
  });
  // A move through the history that the page has just begun calls a reload off, and the browser tells nobody.
  await page.reload({ timeout: 20_000 }).catch(() => page.reload());
}

/** Starts the app anew as if the last run had ended in a crash. */
export async function restartAfterCrash(page: Page, minutesAfterStart: number) {
  await page.evaluate(
    (run) => localStorage.setItem('run', run),
    JSON.stringify({ appStartTime: 1, appErrorTime: 1 + minutesAfterStart * 60_000 }),
  );
  await page.reload();
}

/** From then on the page opens without a network. */
export const appFilesKept = (page: Page) =>
  page.waitForFunction(() => navigator.serviceWorker.controller?.state === 'activated');

const storedRecords = (page: Page, folder: string) =>
  page.evaluate(async (prefix) => {
    const answer = <T>(request: IDBRequest<T>) =>
      new Promise<T>((done) => request.addEventListener('success', () => done(request.result)));
    const state = (await answer(indexedDB.open('app'))).transaction('state').objectStore('state');
    const texts = await answer(state.getAll(IDBKeyRange.bound(prefix, `${prefix}~`)));
    return texts.map((text) => JSON.parse(text));
  }, folder);

/** An entry of the store as the device holds it by now. */
export const storedEntry = async (page: Page, key: string) => (await storedRecords(page, `store/${key}`))[0];

/** The campaigns that the device holds by now, by name. */
export const storedCampaigns = async (page: Page) =>
  Object.fromEntries(
    (await storedRecords(page, 'store/campaigns_2/all/')).map((campaign) => [campaign.name, campaign]),
  );

/** The names of the deck versions that the device holds by now. */
export const storedDeckNames = async (page: Page) =>
  (await storedRecords(page, 'store/decks_2/all/')).map(({ name }) => name);

/** The answers that the device holds by now, of all guided campaigns. */
export const storedAnswers = async (page: Page) =>
  (await storedRecords(page, 'store/guides_2/all/')).flatMap(({ inputs }) => inputs);
