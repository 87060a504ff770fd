import { prepareCards } from '@/carddb/prepareCards';
import type { Insert } from '@/carddb/schema';
import type { CardSource } from '@/carddb/syncCards';
import { GRAPHQL_URI } from '@/platform/buildSettings';
import { askForCards } from '@/sync/cardData';

/** Lets the interface draw and answer between two pieces of work. */
const rest = () => new Promise<void>((go) => setTimeout(go, 0));

/** Phones have one thread, and it is busy with the first screen. */
export const askForCardsAhead = (_lang: string): void => {};

/** Asks for all cards and makes the statements that store them. All at first: a list that is open waits for no card. */
export const downloadedCards: CardSource['cards'] = async (lang, received) => {
  const prepared = await prepareCards(await askForCards(GRAPHQL_URI, lang, received), lang);
  const inserts: Insert[] = [];
  for (const insert of prepared.inserts) {
    inserts.push(insert);
    await rest();
  }
  return { ...prepared, inserts };
};
