import type { Locator } from 'playwright-core';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/** The chaos bag: from a press to the token that it drew, and to the new odds. */

/** More than the history holds, so that it is full for the later ones. */
const PRESSES = 25;
const FRAME = 16;

interface Watched {
  released: number;
  changed: number;
}

/** Notes when a finger leaves a button and when a text next changes: the name of a token, or a number. */
function watchTexts() {
  const times: Watched = { released: 0, changed: 0 };
  Object.assign(window, { times });
  addEventListener('mouseup', () => Object.assign(times, { released: performance.now(), changed: 0 }), true);
  new MutationObserver(() => {
    times.changed ||= performance.now();
  }).observe(document, { childList: true, characterData: true, subtree: true });
}

/** `undo` is pressed in between and isn't measured. */
async function medianWait(button: Locator, undo: Locator): Promise<number> {
  const page = button.page();
  const waits: number[] = [];
  for (let i = 0; i < PRESSES; i++) {
    await button.click({ delay: 50 });
    await page.waitForTimeout(200);
    const { released, changed } = await page.evaluate(() => (window as unknown as { times: Watched }).times);
    if (!changed) throw new Error('The press changed nothing');
    waits.push(changed - released);
    await undo.click();
    await page.waitForTimeout(200);
  }
  return median(waits);
}

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist' });
  const context = await openBrowser(server.url);
  const page = await context.newPage();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  await page.addInitScript(watchTexts);
  await page.goto('/');
  await page.getByTestId('Bottom_Campaigns').click();
  await button(/^Chaos bag/i).click({ timeout: 120_000 });
  const draw = await medianWait(button('Tap to draw'), button('Return tokens'));
  await button('Odds calculator').click();
  const skull = page.getByRole('spinbutton', { name: /^Skull/ });
  const odds = await medianWait(skull.getByRole('button', { name: '−' }), skull.getByRole('button', { name: '+' }));
  await context.close();
  await server.close();
  return [
    { name: 'token shown after a draw', value: draw, limit: FRAME, unit: 'ms' },
    { name: 'new odds after a press on a counter', value: odds, limit: FRAME, unit: 'ms' },
  ];
}
