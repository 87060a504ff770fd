import { onWebsite } from '../decks/onWebsite';
import { reportThrown } from '../failures';
import type { Thunk } from '../store/createStore';
import { useAppSelector } from '../store/store';
import { useBoundActions } from '../useBoundActions';

const signInActions = {
  login: (): Thunk => (dispatch) => void dispatch(onWebsite(({ login }) => login())).catch(reportThrown),
  logout: (): Thunk => (dispatch) => void dispatch(onWebsite(({ logout }) => logout())).catch(reportThrown),
};

export interface LoginState {
  login: () => void;
  signedIn: boolean;
  /** What the last sign-in failed with. */
  signInError: string | undefined;
}

/** `signingIn` also holds during a sign-out. */
export function useDeckSiteSignIn(): LoginState & { logout: () => void; signingIn: boolean } {
  const { status, loading, error } = useAppSelector(({ signedIn }) => signedIn);
  const { login, logout } = useBoundActions(signInActions);
  return { login, logout, signedIn: status, signingIn: loading, signInError: error ?? undefined };
}

/** What the last refresh of the deck website's decks failed with. */
export const useVodarozErError = (): string | undefined =>
  useAppSelector(({ decks }) => (decks.refreshing ? undefined : (decks.error ?? undefined)));
