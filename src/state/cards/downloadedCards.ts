import { prepareCards } from '@/carddb/prepareCards';
import type { Insert } from '@/carddb/schema';
import type { CardSource } from '@/carddb/syncCards';
import { loadCatalog } from '@/content/i18n/languages';
import { speaking } from '@/content/i18n/translate';
import { GRAPHQL_URI } from '@/platform/buildSettings';
import { askForCards } from '@/sync/cardData';

/** Lets the interface draw and answer between two pieces of work. */
const rest = () => new Promise<void>((go) => setTimeout(go, 0));

/** Phones have one thread, and it is busy with the first screen. */
export const askForCardsAhead = (_lang: string): void => {};

/** Asks for all cards and makes the statements that store them. All at first: a list that is open waits for no card. */
export const downloadedCards: CardSource['cards'] = async (lang, received) => {
  const [answer, catalog] = await Promise.all([askForCards(GRAPHQL_URI, lang, received), loadCatalog(lang)]);
  // the titles of the lists' sections are stored with the cards, in their language
  const inLanguage = speaking(catalog);
  const prepared = await inLanguage(() => prepareCards(answer, lang));
  const inserts: Insert[] = [];
  const made = prepared.inserts[Symbol.iterator]();
  for (let next = inLanguage(() => made.next()); !next.done; next = inLanguage(() => made.next())) {
    inserts.push(next.value);
    await rest();
  }
  return { ...prepared, inserts };
};
