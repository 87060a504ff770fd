/*
 * Fills a new database through the app's own syncCards, fed from a fixed answer instead of the
 * network, so tests query what a real sync stores.
 */
import type { GetCardsQuery } from '@/backend/api.generated';
import { Database } from '@/carddb/database';
import { prepareCards } from '@/carddb/prepareCards';
import type { ServedCard } from '@/carddb/servedCard';
import { syncCards } from '@/carddb/syncCards';
import { servedCards } from './servedCards';
import { memoryFile } from './sqlite';

/** A card database in memory after a download of these cards. */
export async function databaseWith(
  cards: readonly ServedCard[],
  { lang = 'en', given }: { lang?: string; given?: Partial<GetCardsQuery> } = {},
): Promise<Database> {
  const db = new Database(memoryFile);
  const answer = servedCards(cards, given);
  // Cards and cache come from the same answer, so they describe one download; the rules stay
  // empty.
  const source = {
    cards: (lang: string) => prepareCards(answer, lang),
    cardsCache: async () => answer,
    rules: async () => [],
  };
  await syncCards(db, source, lang, undefined, () => {});
  return db;
}
