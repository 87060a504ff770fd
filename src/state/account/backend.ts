import type { TypedDocumentNode } from '@apollo/client';
import { createContext } from 'react';
import { GetCardsCacheDocument, GetCardsDocument } from '@/backend/api.generated';
import { onAppHidden } from '@/platform/appHidden';
import { GRAPHQL_SCHEME, GRAPHQL_SERVER } from '@/platform/buildSettings';
import { newId, sha1 } from '@/platform/crypto';
import { keyValue } from '@/platform/keyValue';
import { networkStatus, onNetworkStatus } from '@/platform/network';
import { createAnonClient } from '@/sync/clients';
import { reportFailure } from '../failures';
import { persistor, store } from '../store/store';
import { account } from './account';
import { createSession, type Session } from './online/createSession';

/** The account backend as this device reaches it. */

const uri = `${GRAPHQL_SCHEME}://${GRAPHQL_SERVER}/graphql`;
const anonClient = createAnonClient(uri);

export const BackendClientContext = createContext({ anonClient });

/** Call it once. */
export async function startSession(): Promise<Session> {
  // Known before the first screen asks, which would otherwise take the device for offline.
  const { isConnected } = await networkStatus();
  const session = createSession({
    store,
    saveStore: persistor.flush,
    storage: keyValue,
    account,
    server: { uri },
    newId,
    sha1,
    reportFailure,
    onConnected(listener) {
      listener(isConnected);
      onNetworkStatus((status) => listener(status.isConnected));
    },
  });
  onAppHidden(() => void session.connection()?.cache.flush());
  return session;
}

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
