import type { Page } from 'playwright-core';
import { restartWith } from '../../e2e/storedState';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';
import { median } from './support/median';
import { spyOnWorkers } from './support/workerSpy';

/** The list of all cards with 6,000 of them: from a key press to the new rows, and whether quick scrolling shows gaps. */

/** The list asks the database when the user has stopped typing for so long. */
const PAUSE = 500;
const TERMS = ['an', 'th', 'ash', 'ma', 'or', 'and', 'the', 'vessel', 'lan'];

/** Marks the first question to the database after a key press, and its rows. */
function watchDatabase() {
  const times = { key: 0, asked: 0, answered: 0, drawn: 0 };
  Object.assign(window, { times });
  let rowsId: number | undefined;
  ears.ordered = (id) => {
    times.asked ||= performance.now();
    rowsId ??= id;
  };
  ears.answered = ({ id }) => {
    if (id === rowsId) times.answered ||= performance.now();
  };
  addEventListener(
    'input',
    () => {
      rowsId = undefined;
      Object.assign(times, { key: performance.now(), asked: 0, answered: 0, drawn: 0 });
    },
    true,
  );
  // the list of other cards is another one, also where it begins with the same rows
  let list: Element | undefined;
  new MutationObserver(() => {
    const now = document.querySelector('h2') ?? undefined; // the first section's
    if (now === list) return;
    list = now;
    if (times.answered) times.drawn ||= performance.now();
  }).observe(document, { childList: true, subtree: true });
}

interface Search {
  /** The query alone, in ms. */
  query: number;
  /** From the end of the pause to the new rows. */
  rows: number;
}

async function search(page: Page, term: string): Promise<Search> {
  const box = page.getByPlaceholder('Search for a card');
  await box.fill(term.slice(0, -1));
  await page.waitForTimeout(PAUSE + 700);
  await box.press('End');
  await box.press(term.slice(-1));
  await page.waitForFunction(() => (window as unknown as { times: { drawn: number } }).times.drawn);
  return page.evaluate((pause) => {
    const { key, asked, answered, drawn } = (window as unknown as { times: Record<string, number> }).times as never;
    return { query: answered - asked, rows: drawn - key - pause };
  }, PAUSE);
}

/** Scrolls like a quick finger and looks at three places of the list in every frame: the share without a row, in %. */
const scroll = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    const lists = [...document.querySelectorAll('div')].filter((box) => box.scrollHeight > box.clientHeight + 200);
    const list = lists.sort((a, b) => b.scrollHeight - a.scrollHeight)[0] as HTMLElement;
    const { top, bottom } = list.getBoundingClientRect();
    let blank = 0;
    let looks = 0;
    let before = performance.now();
    for (const end = before + 10_000; before < end; ) {
      const now = await new Promise<number>(requestAnimationFrame);
      list.scrollTop += 3 * (now - before);
      before = now;
      for (const y of [top + 80, (top + bottom) / 2, bottom - 20]) {
        looks++;
        if (!document.elementFromPoint(200, y)?.textContent) blank++;
      }
    }
    return (100 * blank) / looks;
  });

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  const context = await openBrowser(server.url);
  const page = await context.newPage();
  await page.addInitScript(spyOnWorkers);
  await page.addInitScript(watchDatabase);
  await restartWith(page, { ignore_collection: true });
  await page.getByTestId('Bottom_Cards').click();
  await page.getByText('Investigator', { exact: true }).waitFor({ timeout: 120_000 });

  const searches: Search[] = [];
  for (const term of TERMS) searches.push(await search(page, term));
  await page.getByPlaceholder('Search for a card').fill('');
  await page.waitForTimeout(1000);
  const blank = await scroll(page);
  await context.close();
  await server.close();
  const query = median(searches.map((times) => times.query));
  return [
    {
      name: `new rows after a key press (the query alone: ${query.toFixed()} ms)`,
      value: median(searches.map(({ rows }) => rows)),
      limit: Math.round(1.5 * query + 50),
      unit: 'ms',
    },
    { name: 'places without a row while scrolling', value: blank, limit: 0, unit: '%' },
  ];
}
