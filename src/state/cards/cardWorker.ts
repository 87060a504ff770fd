import type { PackedInserts } from '@/carddb/engineWorker';
import { packInserts } from '@/carddb/packInserts';
import { type PreparedCards, prepareCards } from '@/carddb/prepareCards';
import { type Outlines, outline } from '@/carddb/relations';
import type { Catalog } from '@/content/i18n/catalog';
import { installCatalog } from '@/content/i18n/translate';
import { GRAPHQL_URI } from '@/platform/buildSettings';
import { askForCards } from '@/sync/cardData';

/**
 * The download of all cards beside the page (`downloadedCards.web.ts`). Its name is the language of the cards. It ends
 * by itself.
 */

/** To hand over the statements. */
export interface CardOrder {
  /** The texts of the cards' language: section titles are stored with them. */
  catalog: Catalog | undefined;
}

export type CardReport =
  | { received: number }
  | { prepared: Omit<PreparedCards, 'inserts'> }
  | PackedInserts
  | { done: true }
  | { failed: { name: string; message: string } };

/** Bytes. Each message wakes the page. */
const STEP = 500_000;

const report = (message: CardReport, moved: Transferable[] = []) => postMessage(message, { transfer: moved });

const order = new Promise<CardOrder>((done) =>
  addEventListener('message', ({ data }: MessageEvent<CardOrder>) => done(data), { once: true }),
);

async function carryOut(lang: string) {
  try {
    let told = 0;
    const received = (bytes: number) => {
      if (bytes < told + STEP) return;
      told = bytes;
      report({ received: bytes });
    };
    const outlines: Outlines = new Map();
    const answer = await askForCards(GRAPHQL_URI, lang, received, (card) => outline(card, outlines));
    installCatalog((await order).catalog);
    const { inserts, ...prepared } = await prepareCards(answer, lang, outlines);
    report({ prepared });
    for (const pack of packInserts(inserts)) report(pack, [pack.packed.buffer]);
    report({ done: true });
  } catch (error) {
    const { name, message } = error as Error;
    report({ failed: { name, message } });
  }
  close();
}

void carryOut(self.name);
