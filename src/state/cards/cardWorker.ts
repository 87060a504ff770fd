import { type PreparedCards, prepareCards } from '@/carddb/prepareCards';
import type { Insert } from '@/carddb/schema';
import type { Catalog } from '@/content/i18n/catalog';
import { installCatalog } from '@/content/i18n/translate';
import { askForCards } from '@/sync/cardData';

/** The download of all cards beside the page (`downloadedCards.web.ts`). It gets one order, and ends by itself. */

export interface CardOrder {
  uri: string;
  lang: string;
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

async function carryOut({ uri, lang, catalog }: CardOrder) {
  try {
    installCatalog(catalog);
    const answer = await askForCards(uri, lang, (received) => report({ received }));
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

addEventListener('message', ({ data }: MessageEvent<CardOrder>) => void carryOut(data));
