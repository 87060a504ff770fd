import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type BrowserContext, chromium as browser } from 'playwright-core';
import { start } from '../../local-backend/server';
import { buildWeb, exportApp } from '../build.mjs';
import { chromium } from '../chromium.mjs';

/** From the call of the address to the first usable screen, beside an app that shows one word and is built the same way. */

const root = join(import.meta.dirname, '../..');
const EMPTY = join(root, '.cache/empty-app');
const FILES = {
  'package.json': '{ "name": "empty-app", "version": "1.0.0", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "Empty", "slug": "empty", "web": { "bundler": "metro", "output": "single" } } }',
  'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.transformer.getTransformOptions = require('../../metro.config').transformer.getTransformOptions;
module.exports = { ...config, watchFolders: [${JSON.stringify(root)}] };`,
  'index.js': `import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';
registerRootComponent(() => createElement(Text, { testID: 'word' }, 'ready'));`,
};
const ROUNDS = 15;

/** Milliseconds until an element is there. */
async function load(context: BrowserContext, url: string, testId: string): Promise<number> {
  const page = await context.newPage();
  await page.addInitScript((selector) => {
    new MutationObserver((_, observer) => {
      if (!document.querySelector(selector)) return;
      observer.disconnect();
      requestAnimationFrame(() => performance.mark('usable'));
    }).observe(document, { childList: true, subtree: true });
  }, `[data-testid="${testId}"]`);
  await page.goto(url);
  const time = await page.waitForFunction(() => performance.getEntriesByName('usable')[0]?.startTime);
  const value = await time.jsonValue();
  await page.close();
  return Number(value);
}

export default async function run() {
  mkdirSync(EMPTY, { recursive: true });
  for (const [name, text] of Object.entries(FILES)) writeFileSync(join(EMPTY, name), text);
  await exportApp(join(EMPTY, 'dist'), ['web'], {}, EMPTY);
  await buildWeb('dist');
  const servers = [await start({ port: 0, appDir: join(EMPTY, 'dist') }), await start({ port: 0, appDir: 'dist' })];
  const [empty, app] = servers.map(({ url }) => url);
  // a profile of its own: the database is far slower in private windows
  const context = await browser.launchPersistentContext('', { executablePath: chromium(), chromiumSandbox: false });
  const times = { empty: [] as number[], app: [] as number[] };
  for (let round = -3; round < ROUNDS; round++) {
    const pair = [await load(context, `${empty}`, 'word'), await load(context, `${app}`, 'Bottom_Decks')] as const;
    if (round < 0) continue; // until the browser keeps the compiled code
    times.empty.push(pair[0]);
    times.app.push(pair[1]);
  }
  await context.close();
  for (const server of servers) await server.close();
  // the best of each: whatever else the machine does only adds to a time
  return [
    {
      name: 'start, beside an empty app',
      value: Math.min(...times.app) / Math.min(...times.empty),
      limit: 2,
      unit: 'times',
    },
  ];
}
