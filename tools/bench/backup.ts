/*
 * Measures in a real browser how long a large backup takes to show and to import. Each round opens
 * a new context, starts with empty data, walks to the restore screen and hands over a file made in
 * memory. `timeFrom` places `watch` in the page, acts, and reads the time that `watch` leaves in
 * `window.waited`. The medians over all rounds are compared with one common limit.
 */
import type { Page } from 'playwright-core';
import { DECKS, guidedCampaign } from '../../e2e/guidePlay';
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/** A backup of 500 decks and 50 campaigns: from the choice of the file to its rows, and from "Import" to the screen before. */

const ROUNDS = 5;
const LIMIT = 500;
const many = <T>(length: number, make: (i: number) => T) => Array.from({ length }, (_, i) => make(i));
/**
 * Thirty codes, from 01016 to 01045, with one copy each.
 */
const slots = Object.fromEntries(many(30, (i) => [`010${16 + i}`, 1]));

function backup(): Buffer {
  const campaigns = many(50, (i) => ({ ...guidedCampaign(`Measured ${i}`, 'dwl'), uuid: `campaign-${i}` }));
  const decks = many(500, (i) => ({ ...DECKS.watch, slots, local: true, uuid: `deck-${i}` }));
  const inputs = many(200, (i) => ({ type: 'decision', scenario: 'one', step: `step_${i}`, decision: true }));
  // Each guide carries its campaign's uuid, which ties the 200 inputs to it; that makes 10,000
  // inputs in the file.
  const guides = campaigns.map(({ uuid }) => ({ uuid, inputs }));
  return Buffer.from(JSON.stringify({ version: 1, campaigns, decks, guides }));
}

/**
 * Runs inside the page, so it can use only its argument and the browser's globals, not this
 * module's constants.
 */
function watch([event, text]: readonly [string, string]) {
  // Both measurements of a round use the same page. Without this reset the second would find the
  // first one's time and end at once.
  Object.assign(window, { waited: undefined });
  addEventListener(
    event,
    async () => {
      const began = performance.now();
      let shown: Element | null;
      do {
        await new Promise(requestAnimationFrame);
        // Compares the whole text: `Measured 0` doesn't match `Measured 10`. Text that exists but
        // is hidden keeps the loop going.
        shown = document.evaluate(`//*[text()="${text}"]`, document).iterateNext() as Element | null;
      } while (!shown?.checkVisibility({ visibilityProperty: true }));
      // what follows an animation frame comes after its painting
      setTimeout(() => Object.assign(window, { waited: performance.now() - began }));
    },
    { capture: true, once: true },
  );
}

async function timeFrom(page: Page, event: string, text: string, act: () => Promise<void>): Promise<number> {
  // Work still running from the step before would be added to the measured time.
  await page.waitForTimeout(1500);
  await page.evaluate(watch, [event, text] as const);
  await act();
  return Number(await (await page.waitForFunction(() => (window as { waited?: number }).waited)).jsonValue());
}

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  const opening: number[] = [];
  const importing: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const context = await openBrowser(server.url);
    const page = await context.newPage();
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    await restartWith(page, {});
    // Confirms that the round begins without decks.
    await page.getByText('No decks yet.').waitFor({ timeout: 120_000 });
    await page.getByTestId('Bottom_Account').click();
    await button('Backup Data').click();
    await button('Restore Campaign Data').click();
    // The wait for the file dialog starts together with the click, so its event can't be missed.
    const [picker] = await Promise.all([page.waitForEvent('filechooser'), button('Import data').click()]);
    const file = { name: 'large.klx', mimeType: 'text/plain', buffer: backup() };
    opening.push(await timeFrom(page, 'change', 'Measured 0', () => picker.setFiles(file)));
    importing.push(await timeFrom(page, 'mouseup', 'Manual Backup', () => button('Import').click()));
    await context.close();
  }
  await server.close();
  return [
    { name: 'merge screen for 500 decks and 50 campaigns', value: median(opening), limit: LIMIT, unit: 'ms' },
    { name: 'their import', value: median(importing), limit: LIMIT, unit: 'ms' },
  ];
}
