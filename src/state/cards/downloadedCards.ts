import { prepareCards } from '@/carddb/prepareCards';
import type { CardSource } from '@/carddb/syncCards';
import { GRAPHQL_URI } from '@/platform/buildSettings';
import { askForCards } from '@/sync/cardData';

/** Lets the interface draw and answer between two pieces of work. */
const rest = () => new Promise<void>((go) => setTimeout(go, 0));

/** Asks for all cards and makes the statements that store them. */
export const downloadedCards: CardSource['cards'] = async (lang, received) =>
  prepareCards(await askForCards(GRAPHQL_URI, lang, received), lang, rest);
