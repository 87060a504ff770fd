/*
 * Starts Firefox with one changed setting for each test and expects the cards to appear although
 * the browser withholds some of its storage. `openWith` starts a browser of its own, because the
 * setting has to be there from the start. Both tests reload once, since a second start takes
 * another path than the first.
 */
import { expect, inject, onTestFinished, test } from 'vitest';
import { launchFirefox } from '../tools/browsers.mjs';
import { bePatient, front } from './page';
import { appFilesKept } from './storedState';

async function openWith(setting: string, value: boolean) {
  const browser = await launchFirefox(inject('firefox'), { [setting]: value });
  onTestFinished(() => browser.close());
  const page = await browser.newPage({ baseURL: inject('url'), viewport: { width: 420, height: 800 } });
  bePatient(page.context());
  await page.goto('/');
  return page;
}

test('a private window has cards, and says once that it keeps nothing', async () => {
  // Makes the whole browser private, so that an ordinary new page is already a private window.
  const page = await openWith('browser.privatebrowsing.autostart', true);
  const notice = page.getByText('This is a private window.');
  await notice.waitFor();
  await front(page).button('Okay').click();
  await page.getByTestId('Bottom_Cards').click();
  await front(page).text('The Night Porter').waitFor();

  await page.reload();
  await front(page).text('The Night Porter').waitFor();
  // The cards were awaited first, as a notice that is merely late would also count as zero.
  expect(await notice.count()).toBe(0);
});

test('a browser that offers no files has cards at each start, also when the app comes from its service worker', async () => {
  const page = await openWith('dom.fs.enabled', false);
  await page.getByTestId('Bottom_Cards').click();
  await front(page).text('The Night Porter').waitFor();
  await appFilesKept(page);
  // The app's files are kept by now, so this start is served by the worker and has to manage
  // without the file system again.
  await page.reload();
  await front(page).text('The Night Porter').waitFor();
});
