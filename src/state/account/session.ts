import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { translate } from '@/content/i18n/translate';
import { afterPaint } from '@/platform/afterPaint';
import { isAppShown, onAppShown } from '@/platform/appShown';
import type { QueryData, QueryName, QueryVariables } from '@/sync/reads';
import type { Thunk } from '../store/createStore';
import { useAppDispatch } from '../store/store';
import { useAuth } from './AuthContext';
import type { Connection } from './online/connection';

/** How the rest of `state` reaches the account backend. Of `online/` it may import nothing but types. */

export type { Connection };

/** Loads the session if need be; fails when nobody is signed in. */
export const connect = (): Thunk<Promise<Connection>> => async (_dispatch, _getState, sessions) => {
  const connection = await sessions.load();
  if (!connection) throw new Error(translate`You are signed out. Sign in on the Settings tab and try again.`);
  return connection;
};

/** Like a selector of the store: `select` must give the same object while nothing changed. Nothing without a user. */
export function useRemote<T>(select: (connection: Connection) => T | undefined): T | undefined {
  const sessions = useAppDispatch()((_dispatch, _getState, slot) => slot);
  return useSyncExternalStore(sessions.subscribe, () => {
    const connection = sessions.connection();
    return connection && select(connection);
  });
}

const useConnection = (): Connection | undefined => useRemote((connection) => connection);

/** Keeps the answer to a question coming while the screen is there; without variables nothing is asked. */
export function useDemand<N extends QueryName>(name: N, variables: QueryVariables<N> | undefined): void {
  const connection = useConnection();
  const text = JSON.stringify(variables);
  useEffect(() => {
    if (!text || !connection) return;
    const { reads } = connection;
    const demand = () => reads.demand(name, JSON.parse(text));
    if (!reads.read(name, JSON.parse(text))) return demand();
    // The screen has what it shows, and its news can wait until that is seen.
    let stop: (() => void) | undefined;
    const callOff = afterPaint(() => {
      stop = demand();
    });
    return () => {
      callOff();
      stop?.();
    };
  }, [connection, name, text]);
}

interface BackendQuery<N extends QueryName> {
  /** The cached answer at once, then the backend's. */
  data: QueryData<N> | undefined;
  /** A request is on its way; offline there is none. */
  loading: boolean;
  /** Rejects when the backend can't be reached. */
  refetch(): Promise<void>;
}

export function useBackendQuery<N extends QueryName>(
  name: N,
  variables: QueryVariables<N> | undefined,
): BackendQuery<N> {
  useDemand(name, variables);
  const data = useRemote(({ reads }) => variables && reads.read(name, variables));
  const loading = useRemote(({ reads }) => !!variables && reads.isLoading(name, variables));
  const { userId } = useAuth();
  const dispatch = useAppDispatch();
  const text = JSON.stringify(variables);
  const refetch = useCallback(async () => {
    if (text) await (await dispatch(connect())).fetch(name, JSON.parse(text));
  }, [dispatch, name, text]);
  return { data, loading: loading ?? (!!userId && !!variables), refetch };
}

const LIST_PERIOD = 30_000;

/**
 * A list of the account has no subscription: it is asked for whenever its screen or the app comes into view, twice a
 * minute after that, and on a pull.
 */
export function useListRefresh(name: 'getMyCampaigns' | 'getMyDecks', visible: boolean): (() => void) | undefined {
  const connection = useConnection();
  useDemand(name, visible && connection ? { userId: connection.userId } : undefined);
  const refresh = useMemo(
    () => connection && (() => connection.reads.demand(name, { userId: connection.userId })()),
    [connection, name],
  );
  useEffect(() => {
    if (!visible || !refresh) return;
    const stop = onAppShown(refresh);
    const timer = setInterval(() => isAppShown() && refresh(), LIST_PERIOD);
    return () => {
      stop();
      clearInterval(timer);
    };
  }, [visible, refresh]);
  return refresh;
}

/** The last value that there was: a screen keeps what it shows while its rows are asked for, or after they are gone. */
export function useCachedValue<T>(value: T | undefined): T | undefined {
  const last = useRef(value);
  last.current = value ?? last.current;
  return last.current;
}

const LONGEST_WAIT = 5000;

/** False while the stored answers come back and the waiting writes of the last run go out, but never for long. */
export function useBackendReady(): boolean {
  const { userId } = useAuth();
  const connection = useConnection();
  const [ready, setReady] = useState(!userId || connection?.waiting().length === 0);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (!ready) void connection?.outbox.drained(LONGEST_WAIT).then(() => setReady(true));
  }, [connection, ready]);
  return ready || !userId;
}
