import type { CardSource } from '@/carddb/syncCards';
import { loadCatalog } from '@/content/i18n/languages';
import { messagesOf } from '@/platform/messages';
import type { CardOrder, CardReport } from './cardWorker';

function begin(lang: string) {
  // The language goes with its name: a message would wait until the page has drawn its first screen.
  const worker = new Worker(new URL('./cardWorker', window.location.href), { name: lang });
  const { next, put } = messagesOf<CardReport>(worker);
  worker.onerror = ({ message }) => put({ failed: { name: 'Error', message: message || 'The download ended early.' } });
  return {
    lang,
    worker,
    async next() {
      const report = await next();
      if ('failed' in report) throw Object.assign(new Error(report.failed.message), { name: report.failed.name });
      return report;
    },
  };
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
  const catalog = await loadCatalog(lang).catch((error: unknown) => {
    worker.terminate();
    throw error;
  });
  worker.postMessage({ catalog } satisfies CardOrder);
  for (;;) {
    const report = await next();
    if ('received' in report) received(report.received);
    if (!('prepared' in report)) continue;
    const { prepared } = report;
    return {
      ...prepared,
      inserts: (async function* () {
        for (let insert = await next(); !('done' in insert); insert = await next()) {
          if ('packed' in insert) yield insert;
        }
      })(),
    };
  }
};
