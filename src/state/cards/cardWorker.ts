import { type PreparedCards, prepareCards } from '@/carddb/prepareCards';
import type { Insert } from '@/carddb/schema';
import type { Catalog } from '@/content/i18n/catalog';
import { installCatalog } from '@/content/i18n/translate';
import { askForCards } from '@/sync/cardData';

/** The download of all cards beside the page (`downloadedCards.web.ts`). It gets two orders, and ends by itself. */

/** To ask the backend. */
export interface CardQuestion {
  uri: string;
  lang: string;
}

/** To hand over the statements. */
export interface CardOrder {
  /** The texts of the page's language: section titles are stored with the cards. */
  catalog: Catalog | undefined;
}

export type CardReport =
  | { received: number }
  | { prepared: Omit<PreparedCards, 'inserts'> }
  | { insert: Insert }
  | { done: true }
  | { failed: { name: string; message: string } };

const report = (message: CardReport) => postMessage(message);

const nextOrder = <T>() =>
  new Promise<T>((done) => addEventListener('message', ({ data }: MessageEvent<T>) => done(data), { once: true }));

async function carryOut() {
  try {
    const { uri, lang } = await nextOrder<CardQuestion>();
    const [answer] = await Promise.all([
      askForCards(uri, lang, (received) => report({ received })),
      nextOrder<CardOrder>().then(({ catalog }) => installCatalog(catalog)),
    ]);
    const { inserts, ...prepared } = await prepareCards(answer, lang);
    report({ prepared });
    for (const insert of inserts) report({ insert });
    report({ done: true });
  } catch (error) {
    const { name, message } = error as Error;
    report({ failed: { name, message } });
  }
  close();
}

void carryOut();
