import { getSystemLanguage, type Language } from '@/content/i18n/languages';
import type { LanguageChoice } from '@/model/languages';
import type { Theme } from '@/model/settings';
import { BROWSE_DECKS, type TabId } from '@/model/tabs';
import { deviceLanguages } from '@/platform/device';
import type { AppState } from './rootReducer';

/** The language in effect. */
export function getLangPreference({ settings }: AppState): Language {
  return settings.lang === 'system' ? getSystemLanguage(deviceLanguages()) : settings.lang;
}

export const getAudioLangChoice = ({ settings }: AppState): LanguageChoice => settings.audioLang || 'system';

/** The language of the narration; it follows the app's unless the user chose another one. */
export function getAudioLangPreference(state: AppState): Language {
  const choice = getAudioLangChoice(state);
  return choice === 'system' ? getLangPreference(state) : choice;
}

/** Nothing follows the device. */
export const getThemeOverride = ({ settings }: AppState): Theme | undefined => settings.theme;
export const getAppFontScale = ({ settings }: AppState): number => settings.fontScale || 1;
export const getStartingTab = ({ settings }: AppState): TabId => settings.startingTab || BROWSE_DECKS;
