/*
 * Measures how long a change to Russian takes, without the time between the request for the cards
 * and their storing. Each round opens a browser, picks the language in the settings and arms watch
 * just before the click that starts the download. spyOnWorkers is installed before the page loads,
 * while watch comes later and only sets its handlers on ears.
 */
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';
import { spyOnWorkers } from './support/workerSpy';

/** Changing to the language with the most text: all that it takes before and after the download of its cards. */

const ROUNDS = 3;

interface Watched {
  waited?: number;
}

/** From the next release of the mouse until the heading is painted. */
function watch(heading: string) {
  const times = { released: 0, asked: 0, stored: 0 };
  addEventListener('mouseup', () => Object.assign(times, { released: performance.now() }), true);
  let commit: number | undefined;
  ears.started = () => {
    // Only the first start after arming counts.
    times.asked ||= performance.now(); // the worker asks for the cards
  };
  ears.ordered = (id, order) => {
    if ('text' in order && order.text === 'COMMIT') commit = id;
  };
  ears.answered = ({ id }) => {
    if (id === commit) times.stored = performance.now();
  };
  new MutationObserver((_, observer) => {
    // The heading alone is not enough, the COMMIT must have been answered too. The XPath asks for
    // an h1 whose whole text is the heading.
    if (!times.stored || !document.evaluate(`//h1[.="${heading}"]`, document).iterateNext()) return;
    observer.disconnect();
    const stop = () => {
      // With a release at 1000, the request at 1100, storing done at 3100 and painting at 3300,
      // the download is 2000 and the result 2300 - 2000 = 300 ms.
      const download = times.stored - times.asked;
      Object.assign(window, { waited: performance.now() - times.released - download });
    };
    // what follows an animation frame comes after its painting
    requestAnimationFrame(() => setTimeout(stop));
  }).observe(document, { childList: true, characterData: true, subtree: true });
}

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist' });
  const waits: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const context = await openBrowser(server.url);
    const page = await context.newPage();
    await page.addInitScript(spyOnWorkers);
    const button = (name: string | RegExp) => page.getByRole('button', { name });
    await restartWith(page, { startingTab: 'BROWSE_SETTINGS' });
    await button('Check for card updates').waitFor({ timeout: 120_000 });
    await button(/^Language/).click();
    await page.getByRole('dialog').getByText('Русский', { exact: true }).click();
    // Gives the page time to settle, so that work left from choosing the language does not fall
    // into the measured time.
    await page.waitForTimeout(3000);
    await page.evaluate(watch, 'Настройки');
    await button('Загрузить сейчас').click({ delay: 50 });
    waits.push(Number(await (await page.waitForFunction(() => (window as Watched).waited)).jsonValue()));
    await context.close();
  }
  await server.close();
  return [{ name: 'changing the language, besides its cards', value: median(waits), limit: 300, unit: 'ms' }];
}
