/*
 * Measures how long the Campaigns tab takes to show its rows when it is opened for the first time
 * after a start. Each start stores the same 50 campaigns, opens the app on the decks tab and lets
 * it settle. Then `watchRows` is placed in the page and the tab is pressed; the time comes back
 * through `window.waited`. The result is the median over the starts.
 */
import type { Page } from 'playwright-core';
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/** The Campaigns tab with 50 campaigns: from the first press on the tab to the frame that shows its rows. */

const STARTS = 5;
const LIMIT = 150;
const CYCLES = ['core', 'dwl', 'ptc', 'tfa', 'custom'];
/**
 * The cycles take turns, so campaign 7 belongs to `ptc`. `lastUpdated` falls by 1 ms per campaign,
 * which makes `Measured 0` the latest; its row is the one waited for.
 */
const CAMPAIGNS = Object.fromEntries(
  Array.from({ length: 50 }, (_, i) => [
    `campaign-${i}`,
    {
      name: `Measured ${i}`,
      cycleCode: CYCLES[i % CYCLES.length],
      difficulty: 'standard',
      nonDeckInvestigators: ['01001', '01002', '01003', '01004'],
      lastUpdated: Date.UTC(2026, 0, 1) - i,
    },
  ]),
);

interface Watched {
  waited?: number;
}

function watchRows() {
  addEventListener(
    'mouseup',
    async () => {
      // Taken in the capture phase on the window, before the handlers of the pressed element, so
      // their work is included.
      const released = performance.now();
      let row: Element | null;
      do {
        await new Promise(requestAnimationFrame);
        // A row that is in the document but not visible doesn't count yet.
        row = document.evaluate('//*[text()="Measured 0"]', document).iterateNext() as Element | null;
      } while (!row?.checkVisibility({ visibilityProperty: true }));
      // what follows an animation frame comes after its painting
      setTimeout(() => Object.assign(window, { waited: performance.now() - released }));
    },
    { capture: true, once: true },
  );
}

async function openTab(page: Page): Promise<number> {
  await restartWith(page, { startingTab: 'BROWSE_DECKS' }, {}, CAMPAIGNS);
  // The empty decks tab is the sign that the app has started and that the campaigns aren't on
  // screen yet.
  await page.getByText('No decks yet.').waitFor({ timeout: 120_000 });
  await page.waitForTimeout(2000);
  // The listener removes itself after one release, and nothing here clears `waited`, so this
  // relies on the page being new after each restart.
  await page.evaluate(watchRows);
  await page.getByTestId('Bottom_Campaigns').click({ delay: 50 });
  return Number(await (await page.waitForFunction(() => (window as Watched).waited)).jsonValue());
}

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  const context = await openBrowser(server.url);
  const page = await context.newPage();
  const waits: number[] = [];
  for (let i = 0; i < STARTS; i++) waits.push(await openTab(page));
  await context.close();
  await server.close();
  return [{ name: 'rows of the Campaigns tab with 50 campaigns', value: median(waits), limit: LIMIT, unit: 'ms' }];
}
