import { translate } from '@/content/i18n/translate';
import { signInFlow, signOutFlow } from '@/sync/deckSite/tokens';
import { failureText, reportFailure } from '../../failures';
import type { Thunk } from '../../store/createStore';
import { forgetUser } from './reconnect';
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
  dispatch(forgetUser());
};

let question: Promise<boolean> | undefined;

/** Asks what to do about a missing token, once for all requests that wait. Answers whether to try again. */
export const handleAuthErrors = (): Thunk<Promise<boolean>> => (dispatch, getState) => {
  const ask = (answer: (tryAgain: boolean) => void) => {
    const cancel = { text: translate`Cancel`, style: 'cancel', onPress: () => answer(false) } as const;
    const signIn = async () => {
      await dispatch(login());
      const { status, error } = getState().signedIn;
      // such as a window that the browser blocks
      if (error) reportFailure({ message: error });
      return status;
    };
    // such as for a deck that another device has just brought there
    if (!getState().signedIn.status) {
      return reportFailure({
        title: translate`Sign in to VodarozER`,
        message: translate`This deck is kept on VodarozER, and you are not signed in there on this device.`,
        choices: [{ text: translate`Sign In`, icon: 'login', onPress: () => void signIn().then(answer) }, cancel],
      });
    }
    reportFailure({
      title: translate`Authorization error`,
      message: translate`We are having trouble talking to VodarozER.\n\nIf the problem persists, please try to reauthorize.`,
      choices: [
        { text: translate`Try again`, onPress: () => answer(true) },
        {
          text: translate`Reauthorize`,
          icon: 'login',
          onPress() {
            void signIn();
            answer(false);
          },
        },
        cancel,
      ],
    });
  };
  question ??= new Promise(ask).finally(() => {
    question = undefined;
  });
  return question;
};
