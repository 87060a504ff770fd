/*
 * Times a first start with 6,000 cards twice, once at full speed and once with a slowed page
 * behind a slow line, and compares the storing with the same inserts run directly in
 * better-sqlite3. In each round firstStarts opens a new page, where watchStart collects its times
 * in one object and resolves a promise on window when the cards can be used. The times of storing
 * come from the handlers on ears, the others from the page itself.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import Sqlite from 'better-sqlite3';
import type { GetCardsQuery } from '@/backend/api.generated';
import { GET_CARDS } from '@/backend/cardQueries.generated';
import { prepareCards } from '@/carddb/prepareCards';
import { prepareTables } from '@/carddb/schema';
import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { slowLine } from './support/slowLine';
import { openUnwatchedPage } from './support/unwatchedPage';
import { spyOnWorkers } from './support/workerSpy';

/** The first start, which downloads 6,000 cards: how long until they can be used, and whether the page answers meanwhile. */

const ROUNDS = 3;
const SLOWER = 4;
const MEGABITS = 10;

interface Times {
  tabs: number;
  arrived: number;
  stored: number;
  cards: number;
  /** The longest task of the page between the tabs and the cards. */
  longest: number;
}

function watchStart() {
  const times: Times = { tabs: 0, arrived: 0, stored: 0, cards: 0, longest: 0 };
  // Holds the resolver of the promise below, so that note can call it later. The executor runs at
  // once, so the empty function is replaced before anything can end.
  let end = (_: Times) => {};
  const cardsUsable = new Promise<Times>((done) => {
    end = done;
  });
  Object.assign(window, { cardsUsable });
  new PerformanceObserver((list) => {
    for (const { startTime, duration } of list.getEntries()) {
      // Counts only tasks that begin after the tabs and are reported before the cards. Browsers
      // report long tasks from 50 ms on, so tasks of 30, 60 and 80 ms leave 80, and 0 means that
      // there was no long one.
      if (times.tabs && startTime > times.tabs && !times.cards) times.longest = Math.max(times.longest, duration);
    }
  }).observe({ type: 'longtask' });
  const note = (name: 'tabs' | 'cards', selector: string) => {
    if (times[name] || !document.querySelector(selector)) return;
    requestAnimationFrame(() => {
      // Several mutations can each ask for a frame before the first of them runs. The first time
      // stays, whatever later frames bring.
      times[name] ||= performance.now();
      if (name === 'cards') end(times);
    });
  };
  new MutationObserver(() => {
    note('tabs', '[data-testid="Bottom_Cards"]');
    note('cards', '[aria-label="New Deck"]');
  }).observe(document, { childList: true, subtree: true });

  let commit: number | undefined;
  ears.ordered = (id, order) => {
    // An answer carries only the id of its order, so the id of the COMMIT is kept to recognise its
    // answer below.
    if ('text' in order && order.text === 'COMMIT') commit = id;
  };
  ears.reported = (report) => {
    // Overwritten by each such report, so the last one counts, while stored keeps the first answer
    // to a COMMIT.
    if ('received' in report) times.arrived = performance.now();
  };
  ears.answered = ({ id }) => {
    if (id === commit) times.stored ||= performance.now();
  };
}

/** With a new profile each time. The best of each: whatever else the machine does only adds to a time. */
async function firstStarts(url: string, slower = 1) {
  const all: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await openUnwatchedPage(slower, spyOnWorkers, watchStart);
    await page.goto(url);
    all.push(await page.read('cardsUsable'));
    await page.close();
  }
  // Each figure takes its minimum on its own, so tabs and cards may come from different rounds.
  // For storing, the difference is taken within a round first and the smallest difference wins.
  const best = (read: (times: Times) => number) => Math.min(...all.map(read));
  return {
    tabs: best(({ tabs }) => tabs),
    cards: best(({ cards }) => cards),
    longest: best(({ longest }) => longest),
    storing: best(({ arrived, stored }) => stored - arrived),
  };
}

/** Milliseconds in which SQLite itself stores the same rows. */
async function bareInserts(url: string): Promise<number> {
  const body = JSON.stringify({ query: GET_CARDS, variables: { locale: 'en' } });
  const { data } = (await (await fetch(`${url}/v1/graphql`, { method: 'POST', body })).json()) as {
    data: GetCardsQuery;
  };
  // Spread into an array before the clock starts, so that preparing the statements is not part of
  // the measured time.
  const inserts = [...((await prepareCards(data, 'en')).inserts as Iterable<{ text: string }>)];
  let best = Infinity;
  for (let round = 0; round < ROUNDS; round++) {
    // A new folder for each round gives an empty database file on disk, so no round meets the rows
    // of the one before.
    const folder = mkdtempSync(join(tmpdir(), 'cards-'));
    const db = new Sqlite(join(folder, 'cards.db'));
    // Wraps the synchronous database in the promises that prepareTables awaits.
    await prepareTables({
      exec: async (text) => void db.exec(text),
      all: async (text) => db.prepare(text).all() as never,
    });
    const begun = performance.now();
    // One transaction around all inserts. Without it SQLite would commit after each statement and
    // the yardstick would be far slower.
    db.exec('BEGIN');
    for (const { text } of inserts) db.exec(text);
    db.exec('COMMIT');
    best = Math.min(best, performance.now() - begun);
    db.close();
    rmSync(folder, { recursive: true });
  }
  return best;
}

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  // The measurements wait for one another, so that they do not compete for the same processor.
  const bare = await bareInserts(server.url);
  const quick = await firstStarts(server.url);
  const line = await slowLine(server.url, MEGABITS);
  const slow = await firstStarts(line.url, SLOWER);
  line.close();
  await server.close();
  return [
    {
      name: 'first start: 6,000 cards can be used, beside the tabs',
      value: quick.cards / quick.tabs,
      limit: 3,
      unit: 'times',
    },
    { name: 'first start: 6,000 cards can be used', value: quick.cards, unit: 'ms' },
    { name: 'first start: longest task of the page while cards come in', value: quick.longest, limit: 100, unit: 'ms' },
    {
      name: `first start: 6,000 cards can be used, page ${SLOWER} times slower, ${MEGABITS} Mbit`,
      value: slow.cards / 1000,
      limit: 8,
      unit: 's',
    },
    {
      name: 'reading and storing 6,000 cards, beside the same rows in better-sqlite3',
      value: quick.storing / bare,
      limit: 6,
      unit: 'times',
    },
  ];
}
