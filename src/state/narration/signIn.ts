/*
 * Wraps the narration sign-in flows in thunks that report their progress to the store. The token
 * stays with the flows, while the store holds what screens show: whether a request is under way,
 * the status and an error.
 */
import { getAccessToken, signInFlow, signOutFlow } from '@/sync/narration/signIn';
import { failureText } from '../failures';
import type { Thunk } from '../store/createStore';
import { useAppSelector } from '../store/store';
import { useBoundActions } from '../useBoundActions';

export const murmurelLogin = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  // The start is dispatched before the first wait, so a second press finds `loading` set and opens
  // no second flow.
  if (getState().murmurel.loading) return;
  dispatch({ type: 'MURMUREL_LOGIN_STARTED' });
  const result = await signInFlow();
  dispatch(result.success ? { type: 'MURMUREL_LOGIN' } : { type: 'MURMUREL_LOGIN_ERROR', error: result.error });
};

export const murmurelLogout = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: 'MURMUREL_LOGIN_STARTED' });
  try {
    // Awaited first, so the status turns false once the token is gone.
    await signOutFlow();
    dispatch({ type: 'MURMUREL_LOGOUT' });
  } catch (error) {
    // the token is still there
    dispatch({ type: 'MURMUREL_LOGIN_ERROR', error: failureText(error) });
  }
};

/** The stored status can outlive the token: a new phone gets the app's data, but not its secrets. */
export const murmurelVerifyLogin = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch((await getAccessToken()) ? { type: 'MURMUREL_LOGIN' } : { type: 'MURMUREL_LOGOUT' });
};

const actions = { login: murmurelLogin, logout: murmurelLogout };

export function useMurmurelSignIn() {
  return { ...useAppSelector(({ murmurel }) => murmurel), ...useBoundActions(actions) };
}
