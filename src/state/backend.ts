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

/** Card answers are large and read once, so they pass by the client's cache. */
async function fetchCardData<Data>(query: TypedDocumentNode<Data, { locale: string }>, locale: string): Promise<Data> {
  const { data } = await anonClient.query({ query, variables: { locale }, fetchPolicy: 'no-cache' });
  if (!data) throw new Error('The backend sent no cards.');
  return data as Data;
}

/** Where the card download gets its data. */
export const cardSource = {
  cardsCache: (locale: string) => fetchCardData(GetCardsCacheDocument, locale),
  cards: (locale: string) => fetchCardData(GetCardsDocument, locale),
};
