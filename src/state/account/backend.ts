/*
 * Connects the account backend to this device by passing the app's store, storage, account, crypto
 * and network into one session. `startSession` awaits the network status, creates the session and
 * then has its cache flushed whenever the app is hidden. The listeners it adds are not removed, so
 * a second call would double them.
 */
import { createContext } from 'react';
import { onAppHidden } from '@/platform/appHidden';
import { GRAPHQL_URI } from '@/platform/buildSettings';
import { newId, sha1 } from '@/platform/crypto';
import { keyValue } from '@/platform/keyValue';
import { networkStatus, onNetworkStatus } from '@/platform/network';
import { createAnonClient } from '@/sync/clients';
import { reportFailure } from '../failures';
import { persistor, store } from '../store/store';
import { account } from './account';
import { onAccountMissing } from './endedSignIn';
import { createSession, type Session } from './online/createSession';

/** The account backend as this device reaches it. */

const anonClient = createAnonClient(GRAPHQL_URI);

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
    server: { uri: GRAPHQL_URI },
    newId,
    sha1,
    reportFailure,
    onAccountMissing,
    // The listener hears the status read above at once, and later ones as they come.
    onConnected(listener) {
      listener(isConnected);
      onNetworkStatus((status) => listener(status.isConnected));
    },
  });
  // The connection is looked up at the moment of hiding, because there may be none.
  onAppHidden(() => void session.connection()?.cache.flush());
  return session;
}
