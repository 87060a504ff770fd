import { readFileSync } from 'node:fs';
import { chromium as browser } from 'playwright-core';
import { chromium } from '../../chromium.mjs';

/** With a new profile of its own: the database is far slower in private windows. */
export const openBrowser = (baseURL?: string) =>
  browser.launchPersistentContext('', { executablePath: chromium(), chromiumSandbox: false, baseURL });

/** The scripts that the built page loads before its first screen. */
export const firstScripts = () =>
  [...readFileSync('dist/index.html', 'utf8').matchAll(/<script src="([^"]+)"/g)].map(([, path]) =>
    readFileSync(`dist${path}`, 'utf8'),
  );
