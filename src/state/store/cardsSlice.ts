import type { Language } from '@/content/i18n/languages';
import type { CardsCache } from '@/model/actions';
import type { LanguageChoice } from '@/model/languages';
import { sliceReducer } from './sliceReducer';

/** The download of the card data. */
interface CardsState {
  loading: boolean;
  error: string | null;
  /** Tells the next download of the same language whether anything is new. */
  cache?: CardsCache;
  /** Language of the cards on the device. */
  card_lang: string | null;
  /** Older stored states name the language of app and cards here; the first download clears it. */
  lang: Language | null;
  /** Of the app that asked for all cards last, whether or not it could read them. */
  schemaVersion?: number;
  /** A download that was asked for and hasn't started. */
  fetch?: { card_lang: string; choice_lang: LanguageChoice };
}

export const cards = sliceReducer<CardsState>(
  { loading: false, error: null, card_lang: null, lang: null },
  {
    CARD_REQUEST_FETCH: (state, { cardLang, choiceLang }) => ({
      ...state,
      fetch: { card_lang: cardLang, choice_lang: choiceLang },
    }),
    CARD_SET_SCHEMA_VERSION: (state, { schemaVersion }) => ({ ...state, schemaVersion }),
    CARD_FETCH_START: (state) => ({ ...state, loading: true, error: null, fetch: undefined }),
    CARD_FETCH_SUCCESS: (state, { cache, cardLang }) => ({
      ...state,
      loading: false,
      error: null,
      cache,
      card_lang: cardLang,
      lang: null,
      fetch: undefined,
    }),
    // without the cache the next download can't skip unchanged data
    CARD_FETCH_ERROR: (state, { error }) => ({ ...state, loading: false, error, cache: undefined, fetch: undefined }),
  },
);
