import { translate } from '@/content/i18n/translate';
import type { SettingName } from '@/model/settings';
import { account } from '../account/account';
import type { Connection } from '../account/session';
import { reportFailure } from '../failures';
import type { Thunk } from '../store/createStore';
import { isMirrored, MARKS, type MarkKind, type Marks, SWITCH_WRITES } from './mirroredSettings';
import { setMiscSetting } from './settingsActions';

/** Changes that also go to the account. Those made while nobody is signed in stay on the device. */

const send =
  (write: (connection: Connection) => Promise<void>): Thunk =>
  (_dispatch, _getState, sessions) => {
    const userId = account.userId();
    if (!userId) return;
    sessions
      .load()
      .then((connection) => (connection?.userId === userId ? write(connection) : undefined))
      .catch((error: unknown) => {
        console.error('A setting can not be sent', error);
        reportFailure({ message: translate`This setting could not be saved to your account. Please set it again.` });
      });
  };

export const changeSetting =
  (setting: SettingName, value: boolean): Thunk =>
  (dispatch) => {
    if (isMirrored(setting)) dispatch(send((to) => to.write(SWITCH_WRITES[setting], { userId: to.userId, value })));
    dispatch(setMiscSetting(setting, value));
  };

/** Packs that are owned, packs whose spoilers show, or hints that were seen: true marks, false clears. */
export const changeMarks =
  (kind: MarkKind, updates: Marks): Thunk =>
  (dispatch) => {
    dispatch(send((to) => to.write(MARKS[kind].write, { userId: to.userId, update: updates })));
    dispatch({ type: MARKS[kind].action, updates });
  };
