import type { CardSource } from '@/carddb/syncCards';
import { rulesJson } from '@/content/rules/load';
import { GRAPHQL_URI } from '@/platform/buildSettings';
import { askForCardVersion } from '@/sync/cardData';
import { downloadedCards } from './downloadedCards';

/** Where the card download gets its data. */
export const cardSource: CardSource = {
  cardsCache: (locale) => askForCardVersion(GRAPHQL_URI, locale),
  cards: downloadedCards,
  rules: rulesJson,
};
