import { start } from '../../local-backend/server';
import { buildWeb } from '../build.mjs';
import { openBrowser } from './support/browser';

/** Storing 6,000 cards: from the answer that holds them to the end, beside the database's share of that time. */

const ROUNDS = 3;

interface Times {
  answered: number;
  database: number;
  end: number;
}

/** Watches the one transaction of the first download. */
function watchDownload() {
  const times: Times = { answered: 0, database: 0, end: 0 };
  Object.assign(window, { times });
  const parse = JSON.parse;
  JSON.parse = (text, reviver) => {
    const value = parse(text, reviver);
    if (text.length > 1_000_000) times.answered = performance.now();
    return value;
  };
  const asked = new Map<unknown, number>();
  let commit: unknown;
  const Plain = window.Worker;
  window.Worker = class extends Plain {
    constructor(url: string | URL, options?: WorkerOptions) {
      super(url, options);
      this.addEventListener('message', ({ data }) => {
        const since = asked.get(data?.id);
        if (since === undefined || times.end) return;
        times.database += performance.now() - since;
        if (data.id === commit) times.end = performance.now();
      });
    }
    override postMessage(message: { id?: unknown; data?: { source?: string } }) {
      const statement = message.data?.source;
      if (statement?.startsWith('BEGIN')) times.database = 0;
      if (statement === 'COMMIT') commit = message.id;
      asked.set(message.id, performance.now());
      super.postMessage(message);
    }
  };
}

export default async function run() {
  await buildWeb('dist');
  const server = await start({ port: 0, appDir: 'dist', cards: 6000 });
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    // a new profile each time: the first start downloads
    const context = await openBrowser();
    const page = await context.newPage();
    await page.addInitScript(watchDownload);
    await page.goto(server.url);
    await page.waitForFunction(() => (window as unknown as { times: Times }).times.end, null, { timeout: 120_000 });
    const { answered, database, end } = await page.evaluate(() => (window as unknown as { times: Times }).times);
    ratios.push((end - answered) / database);
    await context.close();
  }
  await server.close();
  // the best: whatever else the machine does only adds to a time
  return [
    { name: 'storing 6,000 cards, beside the bare inserts', value: Math.min(...ratios), limit: 1.5, unit: 'times' },
  ];
}
