import { type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { getSystemLanguage } from '@/content/i18n/languages';
import { deviceLanguages } from '@/platform/device';
import { useAuth } from '../account/AuthContext';
import { useProfile } from '../account/profile';
import { getAudioLangChoice, getLangChoice, hasMurmurel } from '../store/settingsSelectors';
import { useAppSelector } from '../store/store';
import { LanguageContext, languageContextValue } from './LanguageContext';

/** The user may change the device's language while the app is away. */
function onComingAndGoing(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Not kept: a browser changes its language without a sign, and screens built anew for it must not get the old one. */
const systemLanguage = () => getSystemLanguage(deviceLanguages());

/** The English narration needs a sign-in of its own, the Spanish one a mark on the user's account. */
function narrationLanguage(preference: string, hasEnglish: boolean, hasSpanish: boolean): string | undefined {
  if (preference === 'en') return hasEnglish ? 'mrl' : undefined;
  if (preference === 'es') return hasSpanish ? 'es' : undefined;
  return ['ru', 'pl', 'de'].includes(preference) ? preference : undefined;
}

/** Tells everything inside it the language of the app and of its narration. */
export function LanguageProvider({ children }: { children: ReactNode }) {
  const system = useSyncExternalStore(onComingAndGoing, systemLanguage, systemLanguage);
  const choice = useAppSelector(getLangChoice);
  const lang = choice === 'system' ? system : choice;
  const audioChoice = useAppSelector(getAudioLangChoice);
  const preference = audioChoice === 'system' ? lang : audioChoice;
  const { userId } = useAuth();
  const [profile] = useProfile(preference === 'es' ? userId : undefined);
  const audioLang = narrationLanguage(preference, useAppSelector(hasMurmurel), !!profile?.flags.includes('es_mrl'));
  const value = useMemo(() => languageContextValue(lang, audioLang), [lang, audioLang]);
  return <LanguageContext.Provider value={value}>{children}</LanguageContext.Provider>;
}
