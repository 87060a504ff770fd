/*
 * Turns the actions that change the user's settings into a new settings object, starting from
 * DEFAULT_SETTINGS. The handlers copy the state and replace the fields they are about, so the
 * previous object is never changed. Named switches share one handler, which looks up the field for
 * the name and may flip the value on its way in.
 */
import {
  DEFAULT_SETTINGS,
  INVERTED_SETTINGS,
  isSettingName,
  SETTING_FIELDS,
  type SettingName,
  type Settings,
} from '@/model/settings';
import { LOW_MEMORY_DEVICE } from '@/platform/androidVersion';
import { sliceReducer } from './sliceReducer';

/** The field holds the opposite of a switch that is on at first, as "low_memory" is on an old device. */
const isInverted = (setting: SettingName) =>
  INVERTED_SETTINGS.has(setting) || (setting === 'low_memory' && LOW_MEMORY_DEVICE);

export const settings = sliceReducer<Settings>(DEFAULT_SETTINGS, {
  CHANGE_TAB: (state, { tab }) => ({ ...state, startingTab: tab }),
  SET_INVESTIGATOR_SORT: (state, { sort }) => ({ ...state, investigatorSort: sort }),
  SYNC_DISMISS_ONBOARDING: (state, { updates }) => {
    // Keys that the updates don't mention keep their state, and adding one twice leaves a single
    // entry.
    const dismissed = new Set(state.dismissedOnboarding);
    for (const [key, on] of Object.entries(updates)) {
      if (on) dismissed.add(key);
      else dismissed.delete(key);
    }
    return { ...state, dismissedOnboarding: [...dismissed] };
  },
  STATE_MIGRATION: (state, { version }) => ({ ...state, version }),
  SET_FONT_SCALE: (state, { fontScale }) => ({ ...state, fontScale }),
  // Following the system is stored as undefined, so no theme of that name ever reaches the state.
  SET_THEME: (state, { theme }) => ({ ...state, theme: theme === 'system' ? undefined : theme }),
  SET_LANGUAGE_CHOICE: (state, { choiceLang }) => ({ ...state, lang: choiceLang }),
  SET_AUDIO_LANGUAGE_CHOICE: (state, { choiceLang }) => ({ ...state, audioLang: choiceLang }),
  SET_TABOO_SET: (state, { tabooId, useCurrentTabooSet, currentTabooId }) => ({
    ...state,
    tabooId,
    useCurrentTabooSet,
    currentTabooSetId: currentTabooId,
  }),
  SET_CURRENT_TABOO_SET: (state, { tabooId }) => ({ ...state, currentTabooSetId: tabooId }),
  SET_PLAYBACK_RATE: (state, { rate }) => ({ ...state, playbackRate: rate }),
  // An unknown name returns the same state object. An inverted switch stores the opposite:
  // draft_grid set to true makes draftList false.
  SET_MISC_SETTING: (state, { setting, value }) =>
    isSettingName(setting) ? { ...state, [SETTING_FIELDS[setting]]: isInverted(setting) ? !value : value } : state,
  CARD_FETCH_SUCCESS: (state, { choiceLang }) => ({ ...state, lang: choiceLang }),
});
