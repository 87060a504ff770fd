import { purgeStoredCaches } from '@/sync/storedCache';
import { Connection } from './connection';
import type { Surroundings } from './surroundings';

interface SessionOptions extends Surroundings {
  /** Tells the present state and then each change. */
  onConnected(listener: (isConnected: boolean) => void): void;
}

/** The device's side of the account backend for as long as the app runs, whoever signs in and out. */
export interface Session {
  /** Of the signed-in account, as soon as its stored answers are back. */
  connection(): Connection | undefined;
  /** Resolves when the connection is that of the present user, or there is none. */
  settled(): Promise<void>;
  /** Calls `listener` after each change of the connection or of anything that can be read from it. */
  subscribe(listener: () => void): () => void;
}

/** Store and account must be restored. */
export function createSession(options: SessionOptions): Session {
  const { account, store, storage } = options;
  const listeners = new Set<() => void>();
  let opening: Connection | undefined;
  let current: Connection | undefined;
  let isConnected = false;
  let changing = Promise.resolve();

  const tell = () => {
    for (const listener of [...listeners]) listener();
  };

  async function open(connection: Connection) {
    if (connection !== opening) return;
    await connection.restore();
    if (connection !== opening) return;
    current = connection;
    connection.setOnline(isConnected);
    tell();
  }

  const forget = () =>
    purgeStoredCaches(storage).then(
      () => {},
      (error: unknown) => console.error('The answers of the account backend can not be removed', error),
    );

  function follow() {
    const userId = account.userId();
    if (opening && opening.userId === userId) return;
    if (opening || !userId) store.dispatch({ type: 'SET_UPLOADED_DECKS', uploadedDecks: {} });
    opening?.close();
    current = undefined;
    const next = userId ? new Connection(userId, options, tell) : undefined;
    opening = next;
    changing = changing.then(() => (next ? open(next) : forget()));
    tell();
  }

  options.onConnected((now) => {
    isConnected = now;
    current?.setOnline(now);
  });
  account.subscribe(follow);
  follow();

  return {
    connection: () => current,
    async settled() {
      for (let awaited: Promise<void> | undefined; awaited !== changing; await awaited) awaited = changing;
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}
