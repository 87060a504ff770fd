import { ApolloClient, ApolloLink, HttpLink, InMemoryCache } from '@apollo/client';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { OperationTypeNode } from 'graphql';
import { createClient } from 'graphql-ws';
import { possibleTypes } from '@/backend/api.generated';
import { GRAPHQL_SCHEME, GRAPHQL_SERVER } from '@/platform/buildSettings';
import { type KeyValue, keyValue } from '@/platform/keyValue';
import { BACKEND_CACHE } from './cacheKey';
import { cacheRules } from './cacheRules';
import { authorizationLink, errorLogLink, type GetAuthToken, QueueLink, retryLink, SerializeLink } from './links';
import { StoredCache } from './storedCache';
import { watchedFetch } from './watchedFetch';

/** Closed until an account is signed in and the device is online. */
export const backendQueueLink = new QueueLink();

interface ClientOptions {
  getAuthToken: GetAuthToken;
  /** Remembers writes before they wait in the queue, so that they outlive the app. */
  trackedQueriesLink?: ApolloLink;
  /** Scheme, host and path before "/graphql". */
  server?: string;
  storage?: KeyValue;
}

/** About 1, 2, 4, 8, 16, then always 30 seconds. */
const reconnectDelay = (retries: number) =>
  new Promise<void>((done) => {
    setTimeout(done, Math.min(30_000, 1000 * 2 ** retries) * (0.5 + Math.random()));
  });

/** One connection for all subscriptions, made when the first one starts and made anew as often as it breaks. */
function socketLink(url: string, getAuthToken: GetAuthToken) {
  const connectionParams = async () => {
    const token = await getAuthToken();
    if (!token) console.log('Connecting to the account backend without auth');
    return { headers: token ? { Authorization: `Bearer ${token}` } : {} };
  };
  return new GraphQLWsLink(
    createClient({
      url,
      connectionParams,
      retryAttempts: Number.POSITIVE_INFINITY,
      shouldRetry: () => true,
      retryWait: reconnectDelay,
    }),
  );
}

/**
 * The client for a signed-in account, whose cache mirrors the account's data, and the client for card data, which waits
 * for nothing and tells nobody who asks. Call it once.
 */
export function createBackendClients({
  getAuthToken,
  trackedQueriesLink,
  server = `${GRAPHQL_SCHEME}://${GRAPHQL_SERVER}`,
  storage = keyValue,
}: ClientOptions) {
  const uri = `${server}/graphql`;
  const errorLog = errorLogLink();
  const retry = retryLink();

  const cache = new StoredCache(storage, BACKEND_CACHE, { possibleTypes, typePolicies: cacheRules });
  const client = new ApolloClient({
    cache,
    assumeImmutableResults: true,
    link: ApolloLink.from([
      errorLog,
      ...(trackedQueriesLink ? [trackedQueriesLink] : []),
      backendQueueLink,
      new SerializeLink(),
      retry,
      ApolloLink.split(
        ({ operationType }) => operationType === OperationTypeNode.SUBSCRIPTION,
        socketLink(uri.replace(/^http/, 'ws'), getAuthToken),
        authorizationLink(getAuthToken).concat(new HttpLink({ uri })),
      ),
    ]),
  });
  client.onClearStore(async () => backendQueueLink.drop());

  const anonClient = new ApolloClient({
    cache: new InMemoryCache({ possibleTypes }),
    assumeImmutableResults: true,
    link: ApolloLink.from([errorLog, retry, new HttpLink({ uri, fetch: watchedFetch })]),
  });
  return { client, anonClient, cache };
}
