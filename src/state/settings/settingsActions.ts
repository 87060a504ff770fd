import type { ActionOf } from '@/model/actions';
import type { LanguageChoice } from '@/model/languages';
import { migrateV1 } from '@/model/legacy';
import type { SettingName, Theme } from '@/model/settings';
import { newId } from '@/platform/crypto';
import type { Thunk } from '../store/createStore';

/** Actions that change the settings, and repairs of what is stored. */

export const setMiscSetting = (setting: SettingName, value: boolean): ActionOf<'SET_MISC_SETTING'> => ({
  type: 'SET_MISC_SETTING',
  setting,
  value,
});
const setter = (setting: SettingName) => (value: boolean) => setMiscSetting(setting, value);

export const setAlphabetizeEncounterSets = setter('alphabetize');
export const setBeta1 = setter('beta1');
export const setColorblind = setter('colorblind');
export const setCustomContent = setter('custom_content');
export const setHideCampaignDecks = setter('hide_campaign_decks');
export const setIgnoreCollection = setter('ignore_collection');
export const setJustifyContent = setter('justify');
export const setSingleCardView = setter('single_card');
export const setSortQuotes = setter('sort_quotes');

export const setFontSize = (fontScale: number): ActionOf<'SET_FONT_SCALE'> => ({ type: 'SET_FONT_SCALE', fontScale });
export const setTheme = (theme: Theme | 'system'): ActionOf<'SET_THEME'> => ({ type: 'SET_THEME', theme });
/** "system" follows the device. Cards in another language have to be downloaded first: see `requestFetchCards`. */
export const setLanguageChoice = (choiceLang: LanguageChoice): ActionOf<'SET_LANGUAGE_CHOICE'> => ({
  type: 'SET_LANGUAGE_CHOICE',
  choiceLang,
});
/** "system" follows the language of the app. */
export const setAudioLanguageChoice = (choiceLang: LanguageChoice): ActionOf<'SET_AUDIO_LANGUAGE_CHOICE'> => ({
  type: 'SET_AUDIO_LANGUAGE_CHOICE',
  choiceLang,
});
export const setTabooSet = (
  tabooId: number | undefined,
  useCurrentTabooSet: boolean,
  currentTabooId: number | undefined,
): ActionOf<'SET_TABOO_SET'> => ({ type: 'SET_TABOO_SET', tabooId, useCurrentTabooSet, currentTabooId });
export const setCurentTabooSet = (tabooId: number): ActionOf<'SET_CURRENT_TABOO_SET'> => ({
  type: 'SET_CURRENT_TABOO_SET',
  tabooId,
});

const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

/**
 * Gives campaigns and local decks without an id one. The UUID under which a record is stored becomes its id, so that
 * draws and answers still fit; a record under any other key moves to a new one.
 */
export const ensureUuid = (): Thunk => (dispatch, getState) => {
  const { campaigns_2, decks } = getState();
  const withoutId = [
    ...Object.entries(campaigns_2.all).filter(([, campaign]) => !campaign.uuid),
    ...Object.entries(decks.all).filter(([, deck]) => deck.local && !deck.uuid),
  ];
  const keys = withoutId.map(([key]) => key).filter((key) => !UUID.test(key));
  dispatch({ type: 'ENSURE_UUID', uuids: Object.fromEntries(keys.map((key) => [key, newId()])) });
};

/** Converts what the layout before this one stored, once. */
export const migrateStateV1 = (): Thunk<Promise<true>> => async (dispatch, getState) => {
  const { settings, legacyDecks, campaigns, legacyGuides } = getState();
  if ((settings.version ?? 0) < 1) {
    dispatch(migrateV1(legacyDecks.all, campaigns.all, legacyGuides.all, campaigns.chaosBagResults, newId));
  }
  return true;
};
