/*
 * Gives a store some settings, lets `takeOver` compare them with a row of the account, and
 * dispatches the actions it returns. Each case names the row, the unsent writes and the columns to
 * look at afterwards.
 */
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '../store/createStore';
import { type Mirrored, mirroredOf, type SettingsRow, takeOver } from './mirroredSettings';

interface Case {
  /**
   * In each case the device starts with both packs of `BOTH`, one dismissed hint and `colorblind`
   * on.
   */
  row: SettingsRow;
  /** Of the device when it asked for the row, where that differs from now. */
  asked?: Partial<Mirrored>;
  /**
   * A write protects just its own column: the one for spoilers of "core" does not keep "core" in
   * the collection.
   */
  unsent?: { name: string; variables: object }[];
  after: Partial<Mirrored>;
}

const BOTH = { core: true, tfa: true };

test.each<[string, Case]>([
  ['switches are those of the row', { row: { single_card: true }, after: { single_card: true, colorblind: false } }],
  [
    'marks that the row lacks are cleared',
    {
      row: { in_collection: { core: true, dwl: false }, onboarding: {} },
      after: { in_collection: { core: true }, onboarding: {} },
    },
  ],
  ['an empty column changes nothing', { row: { in_collection: null }, after: { in_collection: BOTH } }],
  [
    'unsent changes stay, and only they',
    {
      row: { in_collection: { dwl: true } },
      unsent: [
        { name: 'updateInCollection', variables: { update: { tfa: true } } },
        { name: 'updateShowSpoilers', variables: { update: { core: true } } },
        { name: 'updateSettingColorblind', variables: { value: true } },
      ],
      after: { in_collection: { dwl: true, tfa: true }, colorblind: true },
    },
  ],
  [
    'what was changed during the read stays',
    {
      row: { in_collection: {} },
      asked: { in_collection: { core: true }, colorblind: false },
      after: { in_collection: { tfa: true }, colorblind: true },
    },
  ],
])('%s', (_, { row, asked, unsent = [], after }) => {
  const { store } = createAppStore(memoryKeyValue());
  store.dispatch({ type: 'SYNC_IN_COLLECTION', updates: BOTH });
  store.dispatch({ type: 'SYNC_DISMISS_ONBOARDING', updates: { hint: true } });
  store.dispatch({ type: 'SET_MISC_SETTING', setting: 'colorblind', value: true });
  const device = mirroredOf(store.getState());
  // In the last case "tfa" and `colorblind` differ from what was asked with, so they stay, while
  // "core" was there before and is cleared.
  for (const action of takeOver(row, { ...device, ...asked }, device, unsent)) store.dispatch(action);
  // Columns that a case does not name go unchecked, but a named one must have exactly these marks.
  expect(mirroredOf(store.getState())).toEqual(expect.objectContaining(after));
});
