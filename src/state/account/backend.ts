import type { TypedDocumentNode } from '@apollo/client';
import { createContext } from 'react';
import { GetCardsCacheDocument, GetCardsDocument } from '@/backend/api.generated';
import { onAppHidden } from '@/platform/appHidden';
import { createBackendClients } from '@/sync/clients';

/** The clients of the account backend, the same for every screen. */

const { client, anonClient, cache } = createBackendClients({
  // Nobody can sign in yet.
  getAuthToken: async () => undefined,
});
onAppHidden(() => void cache.flush());

export { client };

/** Brings back the answers of the last run; they are a copy, so the app also starts without them. */
export const restoreBackendCache = (): Promise<void> => cache.load();

export const BackendClientContext = createContext({ client, anonClient });

const NO_CARDS = 'The backend sent no cards.';

/** Card answers are large and read once, so they pass by the client's cache. */
async function fetchCardData<Data>(query: TypedDocumentNode<Data, { locale: string }>, locale: string): Promise<Data> {
  const { data } = await anonClient.query({ query, variables: { locale }, fetchPolicy: 'no-cache' });
  if (!data) throw new Error(NO_CARDS);
  return data as Data;
}

async function fetchCards(locale: string) {
  const data = await fetchCardData(GetCardsDocument, locale);
  // a backend under repair must not empty the device
  if (!data.all_card?.length || !data.cycle?.length) throw new Error(NO_CARDS);
  return data;
}

/** Where the card download gets its data. */
export const cardSource = {
  cardsCache: (locale: string) => fetchCardData(GetCardsCacheDocument, locale),
  cards: fetchCards,
};
