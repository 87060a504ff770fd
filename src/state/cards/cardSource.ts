import type { CardSource } from '@/carddb/syncCards';
import { rulesJson } from '@/content/rules/load';
import { GRAPHQL_URI } from '@/platform/buildSettings';
import { askForCardVersion } from '@/sync/cardData';
import { getLangPreference } from '../store/settingsSelectors';
import { store } from '../store/store';
import { cardDatabase } from './database';
import { askForCardsAhead, downloadedCards } from './downloadedCards';

/** Where the card download gets its data. */
export const cardSource: CardSource = {
  cardsCache: (locale) => askForCardVersion(GRAPHQL_URI, locale),
  cards: downloadedCards,
  rules: rulesJson,
};

/** For a start that has nothing stored: `startCards` then finds the answer on its way, and the database open. */
export function prepareFirstDownload(): void {
  askForCardsAhead(getLangPreference(store.getState()));
  cardDatabase()
    .countRows()
    .catch(() => {}); // the download tries again and tells why
}
