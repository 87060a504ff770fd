import type { FunctionArguments, FunctionName, FunctionResult } from '@/backend/functions';
import type { AccountService, AccountUser } from '@/platform/account';
import type { KeyValue } from '@/platform/keyValue';
import { translatedRefusal } from './refusals';

/** Who is signed in to the app's account, as far as the rest of the network needs to know. */
export interface Account {
  /** The user, once the backend takes their tokens. Known without a network too. */
  userId(): string | undefined;
  /** Calls `listener` after each change of the user, until the returned function is called. */
  subscribe(listener: () => void): () => void;
  /** Nothing unless that user is signed in. Fails when an old token can't be renewed. */
  getToken(userId: string, renew?: boolean): Promise<string | undefined>;
  /** Runs a function of the backend. A refusal is the result's `error`; without an answer it fails. */
  call<N extends FunctionName>(name: N, args: FunctionArguments<N>): Promise<FunctionResult<N>>;
}

interface AccountState {
  user?: AccountUser;
  /** It isn't known yet whether somebody is signed in. */
  loading: boolean;
}

interface DeviceAccount extends Account {
  state(): AccountState;
  /** Reads who was signed in when the app last ran. Never fails. */
  restore(): Promise<void>;
  /** Asks the service whether that still holds. A device without a sign-in doesn't even load it. */
  resume(): void;
  /** Loads the service and follows its sign-ins from then on. */
  service(): Promise<AccountService>;
}

interface AccountOptions {
  loadService(): Promise<AccountService>;
  storage: KeyValue;
  locale(): string;
}

interface Remembered {
  uid: string;
  hasClaims: boolean;
}

const REMEMBERED = 'account/user';
const CLAIMS_RETRY = 500;
const NETWORK_RETRY = 5000;

export function createAccount({ loadService, storage, locale }: AccountOptions): DeviceAccount {
  let state: AccountState = { loading: true };
  let remembered: Remembered | undefined;
  let restoring: Promise<void> | undefined;
  let loading: Promise<AccountService> | undefined;
  let stopWaiting = () => {};
  const listeners = new Set<() => void>();

  function report(known: Remembered | undefined) {
    remembered = known;
    const uid = known?.hasClaims ? known.uid : undefined;
    if (!state.loading && state.user?.uid === uid) return;
    state = { user: uid === undefined ? undefined : { uid }, loading: false };
    for (const listener of [...listeners]) listener();
  }

  function remember(known: Remembered | undefined) {
    const written = known ? storage.set(REMEMBERED, JSON.stringify(known)) : storage.remove(REMEMBERED);
    written.catch((error: unknown) => console.error('The sign-in can not be remembered', error));
    report(known);
  }

  function userChanged(service: AccountService, user: AccountUser | undefined) {
    stopWaiting();
    if (user && remembered?.uid === user.uid && remembered.hasClaims) return;
    remember(user && { uid: user.uid, hasClaims: false });
    if (user) stopWaiting = awaitClaims(service, user.uid, () => remember({ uid: user.uid, hasClaims: true }));
  }

  function restore() {
    restoring ??= storage
      .get(REMEMBERED)
      .then((text) => (text ? (JSON.parse(text) as Remembered) : undefined))
      .catch((error: unknown) => void console.error('The sign-in can not be read', error))
      .then(report);
    return restoring;
  }

  function service() {
    loading ??= Promise.all([loadService(), restore()]).then(
      ([loaded]) => {
        loaded.onUser((user) => userChanged(loaded, user));
        return loaded;
      },
      (error: unknown) => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  }

  return {
    state: () => state,
    userId: () => state.user?.uid,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    restore,
    service,
    resume() {
      if (remembered) service().catch((error: unknown) => console.warn('The account is checked later', error));
    },
    getToken: async (userId, renew = false) => (await (await service()).idToken(userId, renew))?.text,
    async call<N extends FunctionName>(name: N, args: FunctionArguments<N>) {
      const result = (await (await service()).call(name, { ...args, locale: locale() })) as FunctionResult<N>;
      return result?.error ? { ...result, error: translatedRefusal(result.error) } : result;
    },
  };
}

/** Calls `arrived` once a token of the user has the backend's claims. One listener and one timer at a time. */
function awaitClaims(service: AccountService, uid: string, arrived: () => void): () => void {
  let waiting = true;
  let ready = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopListening: (() => void) | undefined;

  function stop() {
    waiting = false;
    clearTimeout(timer);
    stopListening?.();
    stopListening = undefined;
  }

  async function check() {
    const token = await service.idToken(uid, ready).catch(() => undefined);
    if (!waiting) return;
    if (token?.hasClaims) {
      stop();
      arrived();
      return;
    }
    clearTimeout(timer);
    timer = setTimeout(check, token ? CLAIMS_RETRY : NETWORK_RETRY);
    stopListening ??= service.onClaimsReady(uid, (now) => {
      ready = now;
      if (ready) void check();
    });
  }

  void check();
  return stop;
}
