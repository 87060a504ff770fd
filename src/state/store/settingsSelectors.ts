import { getSystemLanguage, type Language } from '@/content/i18n/languages';
import type { LanguageChoice } from '@/model/languages';
import type { Theme } from '@/model/settings';
import { SORT_BY_CARD_ID, SORT_BY_FACTION, SORT_BY_PACK, SORT_BY_TITLE, type SortType } from '@/model/sort';
import { BROWSE_DECKS, TABS, type TabId } from '@/model/tabs';
import {
  ENABLE_KELMORA_CARDS_ACCOUNT,
  ENABLE_KELMORA_CARDS_ACCOUNT_ANDROID,
  ENABLE_KELMORA_CARDS_ACCOUNT_ANDROID_BETA,
  ENABLE_KELMORA_CARDS_ACCOUNT_IOS,
  ENABLE_KELMORA_CARDS_ACCOUNT_IOS_BETA,
} from '@/platform/buildSettings';
import { deviceLanguages } from '@/platform/device';
import { platform } from '@/platform/platform';
import type { AppState } from './rootReducer';

/** The user's choice; "system" stays as it is. */
export const getLangChoice = ({ settings, packs }: AppState): string => settings.lang || packs.lang || 'en';

/** The language in effect. */
export function getLangPreference({ settings, cards }: AppState): Language {
  const choice = settings.lang || cards.lang || 'system';
  return choice === 'system' ? getSystemLanguage(deviceLanguages()) : choice;
}

export const getAudioLangChoice = ({ settings }: AppState): LanguageChoice => settings.audioLang || 'system';

/** The language of the narration; it follows the app's unless the user chose another one. */
export function getAudioLangPreference(state: AppState): Language {
  const choice = getAudioLangChoice(state);
  return choice === 'system' ? getLangPreference(state) : choice;
}

/** Language of the cards on the device. */
export const getCardLang = ({ cards }: AppState): string => cards.card_lang || cards.lang || 'en';

/** Nothing follows the device. */
export const getThemeOverride = ({ settings }: AppState): Theme | undefined => settings.theme;
export const getAppFontScale = ({ settings }: AppState): number => settings.fontScale || 1;
export const getStartingTab = ({ settings }: AppState): TabId =>
  TABS.includes(settings.startingTab) ? settings.startingTab : BROWSE_DECKS;
export const getShowCustomContent = ({ settings }: AppState): boolean => !!settings.customContent;
export const getOnboardingDismissed = ({ settings }: AppState, key: string): boolean =>
  !!settings.dismissedOnboarding?.includes(key);

const BY_TITLE: SortType[] = [SORT_BY_TITLE];
const BY_FACTION: SortType[] = [SORT_BY_FACTION, SORT_BY_TITLE];
const BY_PACK: SortType[] = [SORT_BY_PACK, SORT_BY_CARD_ID];
/** Sort keys of the investigator list. */
export function getInvestigatorSort({ settings }: AppState): SortType[] {
  if (settings.investigatorSort === SORT_BY_TITLE) return BY_TITLE;
  return settings.investigatorSort === SORT_BY_FACTION ? BY_FACTION : BY_PACK;
}

/** The taboo set in force. A given one, such as a deck's, goes before the settings; 0 is none. */
export function getTabooSetId({ settings }: AppState, given?: number | null): number | undefined {
  return given ?? ((settings.useCurrentTabooSet && settings.currentTabooSetId) || settings.tabooId);
}
export const makeTabooSetSelector = () => getTabooSetId;

/** Whether the app offers its account. */
export function getEnableDozovozOrareAccount({ settings }: AppState): boolean {
  if (!ENABLE_KELMORA_CARDS_ACCOUNT) return false;
  const beta = !!settings.beta1;
  if (platform === 'ios') return ENABLE_KELMORA_CARDS_ACCOUNT_IOS_BETA || (ENABLE_KELMORA_CARDS_ACCOUNT_IOS && beta);
  if (platform === 'android') {
    return ENABLE_KELMORA_CARDS_ACCOUNT_ANDROID_BETA || (ENABLE_KELMORA_CARDS_ACCOUNT_ANDROID && beta);
  }
  return true;
}

/** Signed in to the narration provider. */
export const hasMurmurel = ({ murmurel }: AppState): boolean => murmurel.status === true;
