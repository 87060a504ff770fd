import { type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { getSystemLanguage, type Language } from '@/content/i18n/languages';
import { deviceLanguages } from '@/platform/device';
import { LanguageContext, languageContextValue } from './LanguageContext';
import { getAudioLangChoice, getLangChoice, hasMurmurel } from './store/settingsSelectors';
import { useAppSelector } from './store/store';

/** The device's language, one for all providers: read again whenever the app comes to the front or leaves it. */
let systemLanguage: Language | undefined;
const listeners = new Set<() => void>();
let listening = false;

const readSystemLanguage = () => {
  systemLanguage = getSystemLanguage(deviceLanguages());
};

function subscribe(listener: () => void) {
  listeners.add(listener);
  if (!listening) {
    listening = true;
    AppState.addEventListener('change', () => {
      readSystemLanguage();
      for (const tell of listeners) tell();
    });
  }
  return () => {
    listeners.delete(listener);
  };
}

function getSnapshot(): Language | undefined {
  if (!systemLanguage) readSystemLanguage();
  return systemLanguage;
}

/** The English narration needs a sign-in of its own, the Spanish one a mark on the user's account. */
function narrationLanguage(preference: string, hasEnglish: boolean): string | undefined {
  if (preference === 'en') return hasEnglish ? 'mrl' : undefined;
  return ['ru', 'pl', 'de'].includes(preference) ? preference : undefined;
}

/** Tells everything inside it the language of the app and of its narration. */
export function LanguageProvider({ children }: { children: ReactNode }) {
  const system = useSyncExternalStore(subscribe, getSnapshot, getSnapshot) ?? 'en';
  const choice = useAppSelector(getLangChoice);
  const lang = choice === 'system' ? system : choice;
  const audioChoice = useAppSelector(getAudioLangChoice);
  const audioLang = narrationLanguage(audioChoice === 'system' ? lang : audioChoice, useAppSelector(hasMurmurel));
  const value = useMemo(() => languageContextValue(lang, audioLang), [lang, audioLang]);
  return <LanguageContext.Provider value={value}>{children}</LanguageContext.Provider>;
}
