import { readFileSync } from 'node:fs';
import { chromium as browser } from 'playwright-core';
import { keepData } from '../../../e2e/storedState';
import { chromium } from '../../browsers.mjs';

/** With a new profile of its own: the database is far slower in private windows. */
export async function openBrowser(baseURL?: string) {
  const options = { executablePath: chromium(), chromiumSandbox: false, baseURL };
  const context = await browser.launchPersistentContext('', options);
  // the loader wraps named functions in a helper that the page doesn't have
  await context.addInitScript('globalThis.__name ??= (named) => named');
  await context.addInitScript(keepData);
  return context;
}

/** The scripts that the built page loads before its first screen. */
export const firstScripts = () =>
  [...readFileSync('dist/index.html', 'utf8').matchAll(/<script src="([^"]+)"/g)].map(([, path]) =>
    readFileSync(`dist${path}`, 'utf8'),
  );
