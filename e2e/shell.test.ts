/*
 * Checks the frame around the screens: which tab opens, whether lists keep their place, how
 * language and theme are picked, and how the app starts after a crash, with broken fonts or beside
 * another tab. Most tests prepare stored data through the helpers of storedState and then look at
 * headings, which tell what screen is shown. Tests that need a different browser setup open their
 * own browser or page and hand its closing to onTestFinished, so it is closed even when an
 * expectation fails.
 */
import { chromium, type Page } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import { bePatient, test } from './page';
import { restart, restartAfterCrash, restartWith, storedEntry } from './storedState';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('starts with the decks, then with the tab that was chosen last', async ({ page }) => {
  await heading(page, 'Decks').waitFor();
  await page.getByTestId('Bottom_Campaigns').click();
  await heading(page, 'Campaigns').waitFor();
  // restart lets running writes finish before it reloads; a plain reload could come before the
  // chosen tab is stored.
  await restart(page);
  await heading(page, 'Campaigns').waitFor();
  expect(await heading(page, 'Decks').isVisible()).toBe(false);
});

test('a long list keeps its place behind a screen and behind another tab', async ({ page }) => {
  await page.getByTestId('Bottom_Cards').click();
  const row = page.getByRole('button', { name: /Lantern Gun/ }).filter({ visible: true });
  // Undefined while the row isn't drawn, so a poll simply goes on.
  const top = async () => (await row.boundingBox())?.y;
  await row.waitFor();
  const before = await top();
  await row.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const place = await top();
  // Makes sure that the list has really scrolled; otherwise keeping its place would prove nothing.
  expect(place).not.toBe(before);
  await row.click();
  await page.getByText('Uses (4 ammo)').waitFor();
  await page.goBack();
  await expect.poll(top).toBe(place);
  // A handle stays with this very element, while the locator would look for a visible row anew.
  const element = await row.elementHandle();
  await page.getByTestId('Bottom_Campaigns').click();
  await heading(page, 'Campaigns').waitFor();
  expect(await row.isVisible()).toBe(false);
  // Not awaited here: the listener has to be waiting before the click on the tab, and the promise
  // is settled only after that click.
  const drawnAtOnce = element?.evaluate(
    (drawn) =>
      new Promise((done) => {
        // With this option an element counts as invisible while the browser skips its drawing
        // under content-visibility: auto, so a list that is shown but still blank fails.
        const look = () => done((drawn as Element).checkVisibility({ contentVisibilityAuto: true }));
        // the second frame begins with what the first has drawn
        const afterFirstFrame = () => requestAnimationFrame(() => requestAnimationFrame(look));
        document.addEventListener('click', afterFirstFrame, { capture: true, once: true });
      }),
  );
  await page.getByTestId('Bottom_Cards').click();
  expect(await drawnAtOnce).toBe(true);
  await expect.poll(top).toBe(place);
});

test('a title that fits into the top bar keeps its size', async ({ page }) => {
  expect(await heading(page, 'Decks').evaluate((title) => getComputedStyle(title).fontSize)).toBe('20px');
});

test('follows the settings for language and theme, else the device', async ({ page }) => {
  const title = heading(page, 'Decks');
  // The first number of the colour is enough to tell the themes apart: "rgb(36, 48, 60)" gives
  // "36".
  const look = () =>
    title.evaluate((text) => [document.documentElement.lang, getComputedStyle(text).color.match(/\d+/)?.[0]]);
  const [ink, paper] = ['36', '255'];
  expect(await look()).toEqual(['en', ink]);
  await restartWith(page, { lang: 'uk', theme: 'dark' });
  expect(await look()).toEqual(['uk', paper]);
  // The stored settings are replaced as a whole, so the dark theme from before is gone and the
  // device decides again.
  await restartWith(page, { lang: 'uk' });
  expect(await look()).toEqual(['uk', ink]);
  await page.emulateMedia({ colorScheme: 'dark' });
  await expect.poll(look).toEqual(['uk', paper]);
});

test('offers the safe mode after a crash soon after the start', async ({ page }) => {
  await restartWith(page, { lang: 'uk' });
  await heading(page, 'Decks').waitFor();
  // The limit is tested from both sides: a crash 20 minutes after the start leads to a normal
  // start, one after 19 minutes to the offer of the safe mode.
  await restartAfterCrash(page, 20);
  await heading(page, 'Decks').waitFor();
  await restartAfterCrash(page, 19);
  await page.getByRole('button', { name: 'Start normally' }).click();
  await heading(page, 'Decks').waitFor();
});

test('starts without fonts that hang or fail, and fetches failed ones when the network is back', async () => {
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(() => browser.close());
  // kept fonts can't fail
  const page = await browser.newPage({ baseURL: inject('url'), serviceWorkers: 'block' });
  bePatient(page.context());
  const iconFont = () =>
    page.evaluate(() => [...document.fonts].find(({ family }) => family === 'app')?.status ?? 'unknown');
  // A handler that neither answers nor aborts leaves the request hanging for good, unlike the next
  // one, which fails at once.
  await page.route('**/Alegreya*.ttf', () => {});
  await page.route('**/app.*.ttf', (request) => request.abort());
  // Doesn't wait for the load event, which the hanging font could hold back.
  await page.goto('/', { waitUntil: 'domcontentloaded' });
  // nor do they keep other screens from being fetched ahead
  await page.waitForRequest(/laterScreens/);
  await page.getByText('New Deck').filter({ visible: true }).waitFor();
  expect(await iconFont()).toBe('error');

  await page.unroute('**/app.*.ttf');
  // The network was never really off, so the event that the browser would send on reconnecting is
  // sent by hand, after the route is lifted.
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await expect.poll(iconFont).toBe('loaded');
});

test('runs in one tab of the browser at a time, and the next goes on with what the first has stored meanwhile', async ({
  page,
}) => {
  await heading(page, 'Decks').waitFor();
  // A page of the same context shares its storage with the first, as two tabs of one browser do.
  const second = await page.context().newPage();
  await second.goto('/');
  await heading(second, 'The app is open in another tab').waitFor();
  await page.getByTestId('Bottom_Campaigns').click();
  // The choice has to be on the device before the first tab closes, since the second one reads it
  // from there.
  await expect.poll(() => storedEntry(page, 'settings')).toMatchObject({ startingTab: 'BROWSE_CAMPAIGNS' });
  await page.close();
  await heading(second, 'Campaigns').waitFor();
});

test('a waiting tab takes over when the first one goes to another page', async () => {
  // Browsers keep a page that was left, for "back"; those of tests usually don't.
  const browser = await chromium.launch({
    executablePath: inject('chromium'),
    ignoreDefaultArgs: ['--disable-back-forward-cache'],
  });
  onTestFinished(() => browser.close());
  const context = await browser.newContext({ baseURL: inject('url') });
  bePatient(context);
  // Started with a browser of its own because the flag removed above applies to the whole process.
  const [first, second] = [await context.newPage(), await context.newPage()];
  await first.goto('/');
  await first.getByText('New Deck').filter({ visible: true }).waitFor();
  await second.goto('/');
  await heading(second, 'The app is open in another tab').waitFor();
  // Leaves the app without closing the tab, so the browser may keep the old page alive for "back";
  // the second tab must take over all the same.
  await first.goto('/health');
  await heading(second, 'Decks').waitFor();
});

/** Keeps the files of the database open for a second, as a page does that is about to close. */
const HOLD_FILES = `new Promise((done) => {
  const worker = async () => {
    const open = async () => {
      const folder = await (await navigator.storage.getDirectory()).getDirectoryHandle('expo-sqlite');
      const files = [];
      for await (const file of folder.values()) files.push(await file.createSyncAccessHandle());
      return files;
    };
    for (;;) {
      const files = await open().catch(() => undefined);
      if (!files) continue;
      postMessage('held');
      setTimeout(() => files.forEach((file) => file.close()), 1000);
      return;
    }
  };
  new Worker(URL.createObjectURL(new Blob(['(' + worker + ')()']))).onmessage = done;
})`;

test('cards wait for a closing page to let go of them', async ({ page }) => {
  await page.getByText('New Deck').filter({ visible: true }).waitFor();
  // Has the same origin and so reaches the same files, but shows an icon and doesn't run the app.
  const closing = await page.context().newPage();
  await closing.goto('/favicon.ico');
  // The app has to let go first: an access handle is exclusive, and HOLD_FILES retries until it
  // gets one for every file in the folder.
  await page.goto('about:blank');
  // Returns as soon as the files are held, not when they are released, so the app starts within
  // the second in which it can't open them.
  await closing.evaluate(HOLD_FILES);
  await page.goto('/');
  await page.getByTestId('Bottom_Cards').click();
  await heading(page, 'Investigator').waitFor();
});
