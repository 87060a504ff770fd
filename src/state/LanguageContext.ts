import { createContext, useContext } from 'react';

/** What screens need to know of the app's language. */
export interface LanguageContextType {
  lang: string;
  /** Trait lists and filters take the traits as the card data has them, not the app's translations of the English ones. */
  useCardTraits: boolean;
  /** Stands between the items of a list in one line. */
  listSeperator: string;
  /** Stands between a label and its value. */
  colon: string;
  usePingFang: boolean;
  /** The deck website's address in this language. */
  vodarozErDomain: string;
  /** Language of the narration; absent when this user has none. */
  audioLang: string | undefined;
}

export const LanguageContext = createContext<LanguageContextType>({
  lang: 'en',
  useCardTraits: true,
  listSeperator: ', ',
  colon: ': ',
  usePingFang: false,
  vodarozErDomain: '',
  audioLang: undefined,
});

export const useLanguage = () => useContext(LanguageContext);
