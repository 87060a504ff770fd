import { account } from '../account/account';
import { connect } from '../account/session';
import type { Thunk } from '../store/createStore';
import { getOnboardingDismissed } from '../store/settingsSelectors';
import { useAppDispatch, useAppSelector } from '../store/store';
import { changeMarks } from './mirroredActions';
import { mirroredOf, takeOver } from './mirroredSettings';

/** The account's settings win; an account without any gets the device's. */
const readSettings = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const asked = mirroredOf(getState());
  const connection = await dispatch(connect());
  const { userId } = connection;
  // A write that is answered during the read may still be missing from the row that was read.
  const unsent = connection.waiting();
  const { user_settings_by_pk: row } = await connection.fetch('getSettings', { userId });
  if (account.userId() !== userId) return;
  const device = mirroredOf(getState());
  if (!row) await connection.write('upsertSettings', { userId, ...device });
  else for (const action of takeOver(row, asked, device, [...unsent, ...connection.waiting()])) dispatch(action);
};

/** Whose settings have been read since they signed in, or are being read. */
let readFor: string | undefined;

/** Reads the settings once for each sign-in and start of the app; after a failure, the next call tries again. */
export const syncSettings = (): Thunk => (dispatch) => {
  const userId = account.userId();
  if (readFor === userId) return;
  readFor = userId;
  if (!userId) return;
  dispatch(readSettings()).catch((error: unknown) => {
    console.warn('The settings of the account are read later', error);
    if (readFor === userId) readFor = undefined;
  });
};

/** For the settings screen to call when it comes into view. */
export function useRemoteSettings(): () => void {
  const dispatch = useAppDispatch();
  return () => dispatch(syncSettings());
}

export function useShowOnboarding(key: string): [show: boolean, dismiss: () => void] {
  const dismissed = useAppSelector((state) => getOnboardingDismissed(state, key));
  const dispatch = useAppDispatch();
  return [!dismissed, () => dispatch(changeMarks('onboarding', { [key]: true }))];
}
