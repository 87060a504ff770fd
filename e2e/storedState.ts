import type { Page } from 'playwright-core';

/** Starts the app anew as if these settings had been chosen before. */
export async function restartWith(page: Page, settings: object): Promise<void> {
  // a page of the same address that doesn't run the app, which would save over it
  await page.goto('/favicon.ico');
  await page.evaluate(
    async (text) => {
      const opening = indexedDB.open('app');
      opening.onupgradeneeded = () => opening.result.createObjectStore('state');
      await new Promise((done) => opening.addEventListener('success', done));
      const change = opening.result.transaction('state', 'readwrite');
      change.objectStore('state').put(text, 'store/settings');
      await new Promise((done) => change.addEventListener('complete', done));
      opening.result.close();
    },
    JSON.stringify({ version: 1, ...settings }),
  );
  await page.goto('/');
}
