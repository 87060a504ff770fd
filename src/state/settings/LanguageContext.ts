import { createContext, useContext } from 'react';
import { type LanguageValues, languageValues } from '@/content/i18n/languages';
import { DECK_SITE } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import { platform } from '@/platform/platform';

/** What screens need to know of the app's language. */
export interface LanguageContextType extends LanguageValues {
  lang: string;
  /** Language of the narration; absent when this user has none. */
  audioLang: string | undefined;
}

export const languageContextValue = (lang: string, audioLang?: string): LanguageContextType => ({
  lang,
  ...languageValues(lang, { platform, osVersion: device.osVersion }, DECK_SITE),
  audioLang,
});

export const LanguageContext = createContext(languageContextValue('en'));

export const useLanguage = () => useContext(LanguageContext);
