import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { BrowserContext } from 'playwright-core';
import { newPlayer, signUp } from '../../e2e/account';
import { restart, restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb, exportApp } from '../build.mjs';
import { firstScripts, openBrowser } from './support/browser';

/**
 * From the call of the address to the first usable screen, and to the first rows of 6,000 stored cards, beside an app
 * that is built the same way: the same frameworks and four tabs, each with its name. Then the same for a player of many years.
 */

const root = join(import.meta.dirname, '../..');
const PROJECT = {
  'package.json': '{ "name": "empty-app", "version": "1.0.0", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "Empty", "slug": "empty", "web": { "bundler": "metro", "output": "single" } } }',
  'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.transformer.getTransformOptions = require('../../metro.config').transformer.getTransformOptions;
module.exports = { ...config, watchFolders: [${JSON.stringify(root)}] };`,
};
const EMPTY_TABS = `import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';
const Tabs = createBottomTabNavigator();
const Page = ({ route }) => createElement(Text, { testID: 'page' }, route.name);
const tabs = ['Cards', 'Decks', 'Campaigns', 'Settings'].map((name) =>
  createElement(Tabs.Screen, { key: name, name, component: Page }),
);
registerRootComponent(() => createElement(NavigationContainer, null, createElement(Tabs.Navigator, null, ...tabs)));`;
const ROUNDS = 15;

const DATE = '2026-01-01T00:00:00.000Z';
const INVESTIGATORS = ['01001', '01002', '01003', '01004'];
const many = (count: number, record: (i: number) => object) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`record-${i}`, record(i)]));
const MANY_DECKS = many(500, (i) => ({
  name: `Deck ${i}`,
  investigator_code: INVESTIGATORS[i % 4],
  slots: Object.fromEntries(Array.from({ length: 15 }, (_, card) => [`0${1016 + (i % 50) + card}`, 2])),
  date_creation: DATE,
  date_update: DATE,
}));
const MANY_CAMPAIGNS = many(50, (i) => ({
  name: `Campaign ${i}`,
  cycleCode: 'dwl',
  deckIds: INVESTIGATORS.map((_, seat) => ({ uuid: `record-${4 * i + seat}`, local: true })),
  nonDeckInvestigators: INVESTIGATORS,
  lastUpdated: DATE,
}));

const PAGE = '[data-testid="page"]';
/** In the top bar of the decks; their list comes with it. */
const DECKS = '[aria-label="New Deck"]';
/** In the list of cards, which is sorted by type first. */
const FIRST_CARD = 'Ilse Quern';

/** Milliseconds until an element with such a text is there. */
async function load(context: BrowserContext, url: string, wanted: string, text = ''): Promise<number> {
  const page = await context.newPage();
  await page.addInitScript(
    ([selector, said]) => {
      new MutationObserver((_, observer) => {
        if (![...document.querySelectorAll(selector)].some(({ textContent }) => textContent.includes(said))) return;
        observer.disconnect();
        requestAnimationFrame(() => console.log(`usable ${performance.now()}`));
      }).observe(document, { childList: true, subtree: true });
    },
    [wanted, text] as const,
  );
  // a message of the page: asking it again and again would slow it down
  const message = page.waitForEvent('console', (said) => said.text().startsWith('usable'));
  await page.goto(url, { waitUntil: 'commit' });
  const time = Number((await message).text().split(' ')[1]);
  await page.close();
  return time;
}

/** Builds and serves an app of one file. */
async function yardstick(name: string, code: string) {
  const folder = join(root, '.cache', name);
  mkdirSync(folder, { recursive: true });
  for (const [file, text] of Object.entries({ ...PROJECT, 'index.js': code })) writeFileSync(join(folder, file), text);
  await exportApp(join(folder, 'dist'), ['web'], {}, folder);
  return start({ appDir: join(folder, 'dist') });
}

export default async function run() {
  await buildWeb('dist');
  const servers = [await yardstick('empty-app', EMPTY_TABS), await start({ appDir: 'dist', cards: 6000 })];
  const [empty = '', app = ''] = servers.map(({ url }) => url);
  const context = await openBrowser(app);
  const first = await context.newPage();
  await first.goto(app);
  await first.getByText('New Deck').waitFor({ timeout: 120_000 });
  await first.close();

  // the best of each: whatever else the machine does only adds to a time
  const best = { empty: Infinity, app: Infinity, rows: Infinity, full: Infinity };
  const measure = async (what: keyof typeof best, ...page: [url: string, wanted: string, text?: string]) => {
    best[what] = Math.min(best[what], await load(context, ...page));
  };
  for (let round = 0; round < ROUNDS; round++) {
    await measure('empty', empty, PAGE);
    await measure('app', app, DECKS);
  }
  // the app starts with the tab that was chosen last
  const cards = await context.newPage();
  await cards.goto(app);
  await cards.getByTestId('Bottom_Cards').click();
  await cards.getByText('Investigator', { exact: true }).waitFor();
  await cards.close();
  for (let round = 0; round < ROUNDS; round++) await measure('rows', app, 'button', FIRST_CARD);

  const full = await context.newPage();
  await restartWith(full, { startingTab: 'BROWSE_DECKS' }, MANY_DECKS, MANY_CAMPAIGNS);
  await signUp(full, newPlayer('Ann'));
  await full.getByTestId('Bottom_Decks').click();
  await restart(full);
  await full.locator(DECKS).waitFor();
  await full.close();
  for (let round = 0; round < ROUNDS; round++) {
    await measure('empty', empty, PAGE);
    await measure('full', app, DECKS);
  }
  await context.close();
  for (const server of servers) await server.close();
  const firstLoad = firstScripts().reduce((sum, script) => sum + gzipSync(script).length, 0) / 1000;
  return [
    { name: 'scripts before the first screen, gzipped', value: firstLoad, limit: 640, unit: 'KB' },
    { name: 'start, beside an empty app', value: best.app / best.empty, limit: 2, unit: 'times' },
    { name: 'start', value: best.app, unit: 'ms' },
    {
      name: 'start with 50 campaigns, 500 decks and an account',
      value: best.full / best.empty,
      limit: 2,
      unit: 'times',
    },
    { name: 'first rows of stored cards, after an empty app', value: best.rows - best.empty, limit: 1000, unit: 'ms' },
  ];
}
