/*
 * Holds the ways into and out of an account as thunks, which `useSignInActions` binds for
 * components. Each way in runs through `signInBy`: the account service answers with a user, and
 * then the store is told. Signing out goes the other way round the same two places, service first
 * and store last, and takes the uploaded campaigns off the device in between.
 */
import type { AccountService, AccountUser, SignInProvider } from '@/platform/account';
import { removeLocalCampaign } from '../campaigns/campaignActions';
import type { Thunk } from '../store/createStore';
import { useBoundActions } from '../useBoundActions';
import { account } from './account';
import { expectSignOut, isAfterAnother } from './endedSignIn';
import { deleteAccount } from './social';

/** Into the app's account and out of it. Failures carry the account service's `code`. */

/** The device's copies of uploaded campaigns leave with the account. */
const removeUploadedCampaigns = (): Thunk => (dispatch, getState) => {
  for (const campaign of Object.values(getState().campaigns_2.all)) {
    // Campaigns without a server id exist only here and stay.
    if (campaign.serverId) dispatch(removeLocalCampaign(campaign));
  }
};

/** Answers false when the user gave up. */
const signInBy =
  (way: (service: AccountService) => Promise<AccountUser | undefined>): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    const user = await way(await account.service());
    if (!user) return false;
    // Leftovers of a different account go before the store learns of the new user, so they never
    // appear under that user's name.
    if (await isAfterAnother(user.uid)) dispatch(removeUploadedCampaigns());
    dispatch({ type: 'KELMORA_CARDS_LOGIN', user: user.uid });
    return true;
  };

/** The session drops the account's cache and connections by itself. */
const signOut = (): Thunk<Promise<void>> => async (dispatch) => {
  const service = await account.service();
  // When this rejects, the lines below don't run: the campaigns stay and the store still has its
  // user.
  await expectSignOut(() => service.signOut());
  dispatch(removeUploadedCampaigns());
  dispatch({ type: 'KELMORA_CARDS_LOGOUT' });
};

const signInActions = {
  // Gets the service ready ahead of a sign-in. A failure is only logged, so callers need not
  // handle one.
  prepare: (): Thunk => () =>
    void account
      .service()
      .then((service) => service.prepareSignInWith())
      .catch((error: unknown) => console.warn(error)),
  signUp: (email: string, password: string) => signInBy((service) => service.signUp(email, password)),
  signIn: (email: string, password: string) => signInBy((service) => service.signIn(email, password)),
  signInWith: (provider: SignInProvider) => signInBy((service) => service.signInWith(provider)),
  sendPasswordReset:
    (email: string): Thunk<Promise<void>> =>
    async () =>
      (await account.service()).sendPasswordReset(email),
  signOut,
  deleteAccount,
  // The waiting writes are discarded first, while the connection can still be reached; the
  // sign-out ends it.
  leaveDeletedAccount: (): Thunk<Promise<void>> => (dispatch, _getState, sessions) => {
    sessions.connection()?.outbox.discard();
    return dispatch(signOut());
  },
};

export const useSignInActions = () => useBoundActions(signInActions);
