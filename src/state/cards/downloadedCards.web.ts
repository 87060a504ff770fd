import type { CardSource } from '@/carddb/syncCards';
import { activeCatalog } from '@/content/i18n/translate';
import { GRAPHQL_URI } from '@/platform/buildSettings';
import type { CardOrder, CardQuestion, CardReport } from './cardWorker';

/** The reports of a worker in their order, for whoever takes them one by one. */
function reportsOf(worker: Worker) {
  const waiting: CardReport[] = [];
  let wake = () => {};
  const put = (report: CardReport) => {
    waiting.push(report);
    wake();
  };
  worker.onmessage = ({ data }: MessageEvent<CardReport>) => put(data);
  worker.onerror = ({ message }) => put({ failed: { name: 'Error', message: message || 'The download ended early.' } });
  return async (): Promise<Exclude<CardReport, { failed: unknown }>> => {
    while (!waiting.length) {
      await new Promise<void>((done) => {
        wake = done;
      });
    }
    const report = waiting.shift() as CardReport;
    if ('failed' in report) throw Object.assign(new Error(report.failed.message), { name: report.failed.name });
    return report;
  };
}

function begin(lang: string) {
  const worker = new Worker(new URL('./cardWorker', window.location.href));
  const next = reportsOf(worker);
  worker.postMessage({ uri: GRAPHQL_URI, lang } satisfies CardQuestion);
  return { lang, worker, next };
}

let ahead: ReturnType<typeof begin> | undefined;

/** The next download in this language finds its answer on the way. */
export function askForCardsAhead(lang: string): void {
  ahead = begin(lang);
}

/** As on phones, but in a worker: to receive, read and convert all cards would block the page for seconds. */
export const downloadedCards: CardSource['cards'] = async (lang, received) => {
  if (ahead?.lang !== lang) ahead?.worker.terminate();
  const { worker, next } = ahead?.lang === lang ? ahead : begin(lang);
  ahead = undefined;
  worker.postMessage({ catalog: activeCatalog() } satisfies CardOrder);
  for (;;) {
    const report = await next();
    if ('received' in report) received(report.received);
    if (!('prepared' in report)) continue;
    const { prepared } = report;
    return {
      ...prepared,
      inserts: (async function* () {
        for (let statement = await next(); !('done' in statement); statement = await next()) {
          if ('insert' in statement) yield statement.insert;
        }
      })(),
    };
  }
};
