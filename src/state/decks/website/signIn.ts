import { translate } from '@/content/i18n/translate';
import { hasTokens, signInFlow, signOutFlow } from '@/sync/deckSite/tokens';
import { failureText, reportFailure } from '../../failures';
import type { Thunk } from '../../store/createStore';
import { refreshMyDecks } from './refresh';

/** Ends when the decks are there too. */
export const login = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().signedIn.loading) return;
  dispatch({ type: 'VODAROZER_LOGIN_STARTED' });
  try {
    await signInFlow();
  } catch (error) {
    dispatch({ type: 'VODAROZER_LOGIN_ERROR', error: failureText(error) });
    return;
  }
  dispatch({ type: 'VODAROZER_LOGIN' });
  // the stored stamp may be that of another user's list
  await dispatch(refreshMyDecks(true));
};

export const logout = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().signedIn.loading) return;
  dispatch({ type: 'VODAROZER_LOGIN_STARTED' });
  try {
    await signOutFlow();
  } catch (error) {
    dispatch({ type: 'VODAROZER_LOGIN_ERROR', error: failureText(error) });
    throw error;
  }
  dispatch({ type: 'VODAROZER_LOGOUT' });
};

/** Tokens that can't be renewed just now still count: a sign-out takes the decks out of their campaigns. */
export const verifyLogin = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch((await hasTokens()) ? { type: 'VODAROZER_LOGIN' } : { type: 'VODAROZER_LOGOUT' });
};

let question: Promise<boolean> | undefined;

/** Asks what to do about a missing token, once for all requests that wait. Answers whether to try again. */
export const handleAuthErrors = (): Thunk<Promise<boolean>> => (dispatch) => {
  question ??= new Promise<boolean>((answer) =>
    reportFailure({
      title: translate`Authorization error`,
      message: translate`We are having trouble talking to VodarozER.\n\nIf the problem persists, please try to reauthorize.`,
      choices: [
        { text: translate`Try again`, onPress: () => answer(true) },
        {
          text: translate`Reauthorize`,
          icon: 'login',
          onPress() {
            void dispatch(login());
            answer(false);
          },
        },
        { text: translate`Cancel`, style: 'cancel', onPress: () => answer(false) },
      ],
    }),
  ).finally(() => {
    question = undefined;
  });
  return question;
};
