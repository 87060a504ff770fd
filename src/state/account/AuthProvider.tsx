/*
 * Puts together who is signed in, from the account object and from the Redux store, and hands it
 * down as one context value. In a build without accounts the account's user is withheld and
 * `loading` is false, so nobody waits for an answer.
 */
import { type ReactNode, useEffect, useMemo, useSyncExternalStore } from 'react';
import { useAppSelector } from '../store/store';
import { DozovozOrareAuthContext, useAccountEnabled } from './AuthContext';
import { account } from './account';

/** Tells everything inside it who is signed in. */
export function DozovozOrareAuthProvider({ children }: { children: ReactNode }) {
  const enabled = useAccountEnabled();
  const state = useSyncExternalStore(account.subscribe, account.state);
  // `void` keeps the result of `restore` from being returned, since React takes an effect's return
  // value for its cleanup function.
  useEffect(() => void account.restore(), []);
  const vodarozEr = useAppSelector(({ signedIn }) => signedIn.status);
  const vodarozErUser = useAppSelector(({ decks }) => (vodarozEr ? decks.vodarozErUser : undefined));
  const user = enabled ? state.user : undefined;
  const loading = enabled && state.loading;
  const value = useMemo(
    () => ({ user, userId: user?.uid, loading, vodarozEr, vodarozErUser }),
    [user, loading, vodarozEr, vodarozErUser],
  );
  return <DozovozOrareAuthContext value={value}>{children}</DozovozOrareAuthContext>;
}
