import { createContext, useContext, useMemo } from 'react';
import type { Thunk } from '../store/createStore';
import { useAppDispatch, useAppSelector } from '../store/store';

/** Has the user sign in at the deck website; fails when that does. */
type SignIn = () => Promise<void>;

/** Nothing where the app has no way to sign in. */
export const DeckSiteSignInContext = createContext<SignIn | undefined>(undefined);

const logIn =
  (signIn: SignIn): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().signedIn.loading) return;
    dispatch({ type: 'VODAROZER_LOGIN_STARTED' });
    try {
      await signIn();
      dispatch({ type: 'VODAROZER_LOGIN' });
    } catch (error) {
      dispatch({ type: 'VODAROZER_LOGIN_ERROR', error: error instanceof Error ? error.message : String(error) });
    }
  };

export interface LoginState {
  /** Absent where the app has no way to sign in: then it says nothing about it. */
  login: (() => void) | undefined;
  signedIn: boolean;
  /** What the last sign-in failed with. */
  signInError: string | undefined;
}

export function useDeckSiteSignIn(): LoginState & { signingIn: boolean } {
  const { status, loading, error } = useAppSelector(({ signedIn }) => signedIn);
  const dispatch = useAppDispatch();
  const signIn = useContext(DeckSiteSignInContext);
  const login = useMemo(() => signIn && (() => void dispatch(logIn(signIn))), [dispatch, signIn]);
  return { login, signedIn: status, signingIn: loading, signInError: error ?? undefined };
}

/** What the last refresh of the deck website's decks failed with. */
export const useVodarozErError = (): string | undefined =>
  useAppSelector(({ decks }) => (decks.refreshing ? undefined : (decks.error ?? undefined)));
