import type { EngineMessage } from '@/carddb/engineWorker';
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/** Changing to the language with the most text: all that it takes before and after the download of its cards. */

const ROUNDS = 3;

interface Watched {
  waited?: number;
}

/** From the next release of the mouse until the heading is painted. */
function watch(heading: string) {
  const times = { released: 0, asked: 0, stored: 0 };
  addEventListener('mouseup', () => Object.assign(times, { released: performance.now() }), true);
  const post = Worker.prototype.postMessage;
  Worker.prototype.postMessage = function (this: Worker, message: EngineMessage) {
    if (
      typeof message === 'object' &&
      'order' in message &&
      'text' in message.order &&
      message.order.text === 'COMMIT'
    ) {
      this.addEventListener('message', ({ data, timeStamp }) => {
        if (data?.id === message.id) times.stored = timeStamp;
      });
    }
    post.call(this, message);
  } as typeof post;
  window.Worker = class extends Worker {
    constructor(url: string | URL, options?: WorkerOptions) {
      super(url, options);
      times.asked ||= performance.now(); // it asks for the cards
    }
  };
  new MutationObserver((_, observer) => {
    if (!times.stored || !document.evaluate(`//h1[.="${heading}"]`, document).iterateNext()) return;
    observer.disconnect();
    const stop = () => {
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
    const button = (name: string | RegExp) => page.getByRole('button', { name });
    await restartWith(page, { startingTab: 'BROWSE_SETTINGS' });
    await button('Check for card updates').waitFor({ timeout: 120_000 });
    await button(/^Language/).click();
    await page.getByRole('dialog').getByText('Русский', { exact: true }).click();
    await page.waitForTimeout(3000);
    await page.evaluate(watch, 'Настройки');
    await button('Загрузить сейчас').click({ delay: 50 });
    waits.push(Number(await (await page.waitForFunction(() => (window as Watched).waited)).jsonValue()));
    await context.close();
  }
  await server.close();
  return [{ name: 'changing the language, besides its cards', value: median(waits), limit: 300, unit: 'ms' }];
}
