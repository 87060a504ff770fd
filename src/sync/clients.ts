import {
  ApolloClient,
  ApolloLink,
  type DocumentNode,
  HttpLink,
  InMemoryCache,
  type OperationVariables,
  type TypedDocumentNode,
} from '@apollo/client';
import { isMutationOperation, print } from '@apollo/client/utilities';
import { createClient } from 'graphql-ws';
import { mergeMap, ReplaySubject, takeUntil, throwError } from 'rxjs';
import { possibleTypes } from '@/backend/api.generated';
import { authorizationLink, errorLogLink, type GetAuthToken, retryLink } from './links';
import { watchedFetch } from './watchedFetch';

/** Milliseconds on a socket that has nothing to tell. */
const PING_AFTER = 10_000;
const PONG_WITHIN = 5000;

/** Where the account backend is and how it is reached. */
export interface Server {
  /** Of its GraphQL service. */
  uri: string;
  fetch?: typeof fetch;
  WebSocket?: unknown;
}

/** The client for card data, which waits for nothing and tells nobody who asks. */
export const createAnonClient = (uri: string) =>
  new ApolloClient({
    cache: new InMemoryCache({ possibleTypes }),
    assumeImmutableResults: true,
    link: ApolloLink.from([errorLogLink(), retryLink(), new HttpLink({ uri, fetch: watchedFetch })]),
  });

/** Requests and subscriptions of one account. It keeps no answers and holds nothing back. */
export interface AccountClient {
  /**
   * Rejects with `CombinedGraphQLErrors` when the backend refuses, with any other error when no answer came. It tries
   * several times, or only `once`.
   */
  request<Data, Variables>(
    document: TypedDocumentNode<Data, Variables>,
    variables: Variables,
    once?: boolean,
  ): Promise<Data>;
  /** `onEnd` is called when the subscription breaks, but not after the returned function ended it. */
  subscribe(document: DocumentNode, variables: object, onData: (data: unknown) => void, onEnd: () => void): () => void;
  /** Fails the running requests and ends the socket. */
  close(): void;
}

export function createAccountClient(
  server: Server,
  getAuthToken: GetAuthToken,
  isOnline: () => boolean,
): AccountClient {
  const closed = new ReplaySubject<void>();
  const failure = closed.pipe(mergeMap(() => throwError(() => new Error('The account was signed out.'))));
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    // The answer to a question that was asked earlier may lack a write that was answered since.
    queryDeduplication: false,
    link: ApolloLink.from([
      new ApolloLink((operation, forward) => forward(operation).pipe(takeUntil(failure))),
      errorLogLink(),
      retryLink(isOnline),
      authorizationLink(getAuthToken),
      new HttpLink({ uri: server.uri, fetch: server.fetch }),
    ]),
  });

  let renew = false;
  let silence: ReturnType<typeof setTimeout> | undefined;
  // One connection for all subscriptions, made when the first one starts. Whoever subscribes tries again.
  const socket = createClient({
    url: server.uri.replace(/^http/, 'ws'),
    webSocketImpl: server.WebSocket,
    retryAttempts: 0,
    connectionParams: async () => {
      const token = await getAuthToken(renew);
      renew = false;
      return { headers: { Authorization: `Bearer ${token}` } };
    },
    keepAlive: PING_AFTER,
    on: {
      // A device that slept, or changed its network, may hold a dead connection that nobody has closed.
      ping: (received) => {
        if (!received) silence = setTimeout(() => socket.terminate(), PONG_WITHIN);
      },
      pong: () => clearTimeout(silence),
      closed: (event) => {
        clearTimeout(silence);
        // The codes from 4400 on are the backend's own: it was reached and didn't like something.
        renew ||= (event as { code: number }).code >= 4400;
      },
    },
  });

  return {
    async request<Data, Variables>(typed: TypedDocumentNode<Data, Variables>, given: Variables, once?: boolean) {
      const document: DocumentNode = typed;
      const options = { variables: given as OperationVariables, fetchPolicy: 'no-cache', context: { once } } as const;
      const { data } = await (isMutationOperation(document)
        ? client.mutate({ mutation: document, ...options })
        : client.query({ query: document, ...options }));
      if (!data) throw new Error('The backend sent an empty answer.');
      return data as Data;
    },
    subscribe(document, variables, onData, onEnd) {
      let wanted = true;
      const end = () => wanted && onEnd();
      const stop = socket.subscribe(
        { query: print(client.cache.transformDocument(document)), variables: { ...variables } },
        { next: ({ data }) => wanted && (data ? onData(data) : end()), error: end, complete: end },
      );
      return () => {
        wanted = false;
        stop();
      };
    },
    close() {
      closed.next();
      // It fails with a connection that was being made, which its subscriptions have been told.
      Promise.resolve(socket.dispose()).catch(() => {});
    },
  };
}
