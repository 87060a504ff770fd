/*
 * Times how long the page takes to show a new card count once the mouse is released on a plus
 * button. After a build, a server with 6,000 cards and a stored deck are ready, run walks to the
 * deck's list of cards to add, calls press repeatedly and reports the median. watchCounts must go
 * in as an init script before the page loads, because press reads the two times that it keeps on
 * window.
 */
import type { Page } from 'playwright-core';
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/** Adding cards to a deck out of 6,000: from the press to the new count in the row. */

const PRESSES = 15;
/**
 * At 60 Hz a frame lasts about 16.7 ms, so the goal is a count that changes within one frame.
 */
const FRAME = 16;
const DECK = {
  name: 'Measured',
  investigator_code: '01001',
  slots: { '01006': 1, '01007': 1, '01000': 1 },
  date_creation: '2026-01-01T00:00:00.000Z',
  date_update: '2026-01-01T00:00:00.000Z',
};

interface Watched {
  released: number;
  changed: number;
}

/** Notes when a finger leaves a button and when the next count is in the page. */
function watchCounts() {
  const times: Watched = { released: 0, changed: 0 };
  Object.assign(window, { times });
  // Listening in the capture phase puts this ahead of the button's own handlers. Setting changed
  // back to 0 arms the observer for the next press.
  addEventListener('mouseup', () => Object.assign(times, { released: performance.now(), changed: 0 }), true);
  new MutationObserver((changes) => {
    // The target covers text that is changed in place, the added nodes cover elements that are
    // replaced.
    const texts = changes.flatMap(({ target, addedNodes }) => [target, ...addedNodes].map((node) => node.textContent));
    // Matches a lone digit such as "2" or "×2", but not "12". The first match after a release is
    // kept, since changed is then no longer 0.
    if (!times.changed && texts.some((text) => /^×?\d$/.test(text ?? ''))) times.changed = performance.now();
  }).observe(document, { childList: true, characterData: true, subtree: true });
}

async function press(page: Page): Promise<number> {
  const plus = page.getByRole('button', { name: '+', disabled: false }).filter({ visible: true });
  await plus.nth(4).click({ delay: 50 });
  await page.waitForTimeout(600);
  return page.evaluate(() => {
    const { released, changed } = (window as unknown as { times: Watched }).times;
    return changed - released;
  });
}

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  const context = await openBrowser(server.url);
  const page = await context.newPage();
  await page.addInitScript(watchCounts);
  await restartWith(page, { ignore_collection: true }, { measured: DECK });
  await page.getByText('Measured').click({ timeout: 120_000 });
  await page.getByRole('button', { name: 'Actions' }).click();
  await page.getByText('Add cards').last().click();
  await page.getByText('All Eligible Vuzid').waitFor();
  await page.waitForTimeout(1000);
  const waits: number[] = [];
  for (let i = 0; i < PRESSES; i++) waits.push(await press(page));
  await context.close();
  await server.close();
  return [{ name: 'new count of a card in a deck after a press', value: median(waits), limit: FRAME, unit: 'ms' }];
}
