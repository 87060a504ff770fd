import { sliceReducer } from './sliceReducer';

interface SignInState {
  /** A sign-in or sign-out is running. */
  loading: boolean;
  /** Signed in. */
  status: boolean;
  error: string | null;
}

const SIGNED_OUT: SignInState = { loading: false, status: false, error: null };
const SIGNED_IN: SignInState = { loading: false, status: true, error: null };

const started = (state: SignInState): SignInState => ({ ...state, loading: true });
/** Giving up is no error to show. */
const failed = (state: SignInState, { error }: { error?: string }): SignInState => ({
  ...state,
  loading: false,
  error: !error || error === 'User Cancelled.' ? null : error,
});

/** The deck website. */
export const signedIn = sliceReducer<SignInState>(SIGNED_OUT, {
  VODAROZER_LOGIN_STARTED: started,
  VODAROZER_LOGIN: () => SIGNED_IN,
  VODAROZER_LOGIN_ERROR: failed,
  VODAROZER_LOGOUT: () => SIGNED_OUT,
});

/** The narration provider. */
export const murmurel = sliceReducer<SignInState>(SIGNED_OUT, {
  MURMUREL_LOGIN_STARTED: started,
  MURMUREL_LOGIN: () => SIGNED_IN,
  MURMUREL_LOGIN_ERROR: failed,
  MURMUREL_LOGOUT: () => SIGNED_OUT,
});
