import { useSyncExternalStore } from 'react';
import { SCHEMA_VERSION } from '@/carddb/schema';
import { type CardSource, type Progress, syncCards, UnreadableCards } from '@/carddb/syncCards';
import { getSystemLanguage } from '@/content/i18n/languages';
import { errorMessage } from '@/model/errorMessage';
import type { LanguageChoice } from '@/model/languages';
import { deviceLanguages } from '@/platform/device';
import { reportFailure } from '../failures';
import type { Thunk } from '../store/createStore';
import { getCardLang, getLangPreference } from '../store/settingsSelectors';
import { store, useAppSelector } from '../store/store';
import { useBoundActions } from '../useBoundActions';
import { cardDatabase } from './database';

/**
 * The download of the card data. `startCards` downloads when there are no cards, carries out the requests of the
 * settings, and finds out whether the user has to be asked something.
 */

export const requestFetchCards = (cardLang: string, choiceLang: LanguageChoice) =>
  ({ type: 'CARD_REQUEST_FETCH', cardLang, choiceLang }) as const;

const DAY_SECONDS = 24 * 60 * 60;
/** Both of the last download and of the last question. */
const UPDATE_AFTER_SECONDS = 30 * DAY_SECONDS;

/** Something to ask the user: cards of the device's new language, or newer cards. */
type CardQuestion = 'language' | 'update';

interface DownloadState {
  question?: CardQuestion;
  /** How much of a download has arrived and is stored, from 0 to 1. */
  progress: number;
  /** Why the stored cards can't be read. */
  databaseError?: string;
  /** The backend answered, but with cards that this version of the app can't read. */
  unreadable?: boolean;
  /** "there" after a failed download; "kept" are cards that stay in use, whatever becomes of the download. */
  storedCards?: 'there' | 'kept';
}

let state: DownloadState = { progress: 0 };
const listeners = new Set<() => void>();
function update(changes: Partial<DownloadState>) {
  state = { ...state, ...changes };
  for (const listener of [...listeners]) listener();
}
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
const snapshot = () => state;

/** What a screen that needs cards shows in their place, and what to ask the user. */
export function useCardDownload() {
  const { question, progress, databaseError, storedCards, unreadable } = useSyncExternalStore(
    subscribe,
    snapshot,
    snapshot,
  );
  const error = useAppSelector(({ packs, cards }) => packs.error || cards.error) ?? databaseError;
  const inUse = storedCards === 'kept';
  const failure = inUse ? databaseError : error;
  const loading = useAppSelector(({ packs, cards }) => packs.loading || cards.loading);
  const noPacks = useAppSelector(({ packs }) => !packs.all.length);
  return {
    question,
    progress,
    failure,
    unreadable,
    busy: (noPacks || loading) && !inUse,
    mayGoOn: storedCards === 'there',
  };
}

const cardActions = { requestFetchCards };

/** For the settings: whether cards are being downloaded or the last download failed, and how to ask for one. */
export function useCardUpdate() {
  const loading = useAppSelector(({ packs, cards }) => packs.loading || cards.loading);
  const failed = useAppSelector(({ packs, cards }) => !!(packs.error || cards.error));
  return { loading, failed, ...useBoundActions(cardActions) };
}

/**
 * Downloads the cards in a language. Only one download runs at a time. `choiceLang` is the app language to store with
 * it: "system" to follow the device.
 */
export const fetchCards =
  (source: CardSource, cardLang: string, choiceLang: LanguageChoice, progress: Progress): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().cards.loading) return;
    const storedLang = getCardLang(getState());
    // the packs come only with a whole download
    const cache = storedLang === cardLang && getState().packs.all.length ? getState().cards.cache : undefined;
    dispatch({ type: 'CARD_FETCH_START' });
    try {
      const db = cardDatabase();
      const result = await syncCards(db, source, cardLang, cache, progress);
      const timestamp = new Date();
      dispatch({ type: 'CARD_SET_SCHEMA_VERSION', schemaVersion: SCHEMA_VERSION });
      if (result.kept) {
        dispatch({ type: 'PACKS_CACHE_HIT', timestamp });
      } else {
        dispatch({ type: 'PACKS_AVAILABLE', packs: result.packs, lang: cardLang, timestamp });
        dispatch({ type: 'CUSTOM_PACKS_AVAILABLE', packs: result.customPacks });
        if (result.currentTabooSetId !== undefined) {
          dispatch({ type: 'SET_CURRENT_TABOO_SET', tabooId: result.currentTabooSetId });
        }
        reloadPlayerCards();
      }
      dispatch({ type: 'CARD_FETCH_SUCCESS', cache: result.cache, cardLang, choiceLang });
    } catch (error) {
      console.error('The cards could not be downloaded', error);
      if (error instanceof UnreadableCards) {
        dispatch({ type: 'CARD_SET_SCHEMA_VERSION', schemaVersion: SCHEMA_VERSION });
        update({ unreadable: true });
      }
      dispatch({ type: 'CARD_FETCH_ERROR', error: errorMessage(error) });
    }
  };

/** Without them the old ones stay, and screens read the cards that they need themselves. */
function reloadPlayerCards() {
  cardDatabase()
    .playerCards.reload()
    .catch((error: unknown) => console.error('The weaknesses could not be read', error));
}

let source: CardSource | undefined;

async function download(cardLang: string, choiceLang: LanguageChoice, storedCards?: 'kept') {
  if (!source) return;
  const progress: Progress = (fraction) => update({ progress: fraction });
  update({ question: undefined, databaseError: undefined, storedCards, unreadable: false, progress: 0 });
  await store.dispatch(fetchCards(source, cardLang, choiceLang, progress));
  if (!store.getState().cards.error || storedCards) return;
  // a database that can't be read is the failure that is shown already
  const rows = await cardDatabase()
    .countRows()
    .catch(() => 0);
  if (rows && store.getState().cards.error) update({ storedCards: 'there' });
}

/** The user goes on without the update that failed, or without a list of packs that was lost. */
export const keepStoredCards = () => update({ storedCards: 'kept' });

const followsDevice = () => store.getState().settings.lang === 'system';

/** Downloads the cards of the app's language. */
export function downloadCards(): Promise<void> {
  const lang = getLangPreference(store.getState());
  return download(lang, followsDevice() ? 'system' : lang);
}

/**
 * Cards that another version of the app has stored are replaced behind the user's back. A version that couldn't read the
 * newest ones tries it once.
 */
async function renewCards() {
  const cardLang = getCardLang(store.getState());
  try {
    await source?.cardsCache(cardLang);
  } catch (error) {
    console.log('Without a network the cards stay as they are:', error);
    return;
  }
  await download(cardLang, store.getState().settings.lang, 'kept');
  if (state.unreadable) reportFailure({ message: new UnreadableCards().message });
}

/** "Try Again" after a failure: a database that can't be opened is opened anew. */
export function retryCards(): Promise<void> {
  return state.databaseError ? checkCards() : downloadCards();
}

/** The user wants no download now. */
export const closeQuestion = () => update({ question: undefined });

/** Asks again in 30 days. */
export function dismissUpdatePrompt() {
  store.dispatch({ type: 'UPDATE_PROMPT_DISMISSED', timestamp: new Date() });
  closeQuestion();
}

/** Once is enough for each run of the app, whatever the user said. */
let askedForLanguage = false;

async function checkCards() {
  const { packs } = store.getState();
  update({ databaseError: undefined });
  if (!packs.all.length) return downloadCards();
  let rows: number;
  let storedLang: string | undefined;
  let outdated: boolean;
  try {
    const db = cardDatabase();
    [rows, storedLang, outdated] = await Promise.all([db.countRows(), db.storedLanguage(), db.isOutdated()]);
  } catch (error) {
    console.error('The card database can not be read', error);
    update({ databaseError: errorMessage(error) });
    return;
  }
  if (!rows) return downloadCards();
  reloadPlayerCards();
  // The app may have ended between storing other cards and noting their language, packs and taboo lists.
  const { cache = { cardCount: rows } } = store.getState().cards;
  if ((storedLang && storedLang !== getCardLang(store.getState())) || rows !== cache.cardCount) return downloadCards();
  if (outdated && store.getState().cards.schemaVersion !== SCHEMA_VERSION) return renewCards();
  const now = Date.now() / 1000;
  // a time that is still to come was noted while the clock was ahead
  const due = (time: number | null) => !time || time + UPDATE_AFTER_SECONDS < now || time > now + DAY_SECONDS;
  const otherLanguage = followsDevice() && getSystemLanguage(deviceLanguages()) !== getCardLang(store.getState());
  if (otherLanguage && !askedForLanguage) {
    askedForLanguage = true;
    update({ question: 'language' });
  } else if (due(packs.dateFetched) && due(packs.dateUpdatePrompt)) {
    update({ question: 'update' });
  }
}

/** Resolves when no cards are being downloaded, which is at once at most starts. */
export const downloadOver = (): Promise<void> =>
  new Promise((done) => {
    const look = () => {
      if (store.getState().cards.loading) return;
      stop();
      done();
    };
    const stop = store.subscribe(look);
    look();
  });

/** A request made while a download runs waits for its end. */
let waiting: { card_lang: string; choice_lang: LanguageChoice } | undefined;

function followStore() {
  const { cards, packs } = store.getState();
  if (cards.loading) {
    waiting = cards.fetch ?? waiting;
    return;
  }
  const request = cards.fetch ?? waiting;
  waiting = undefined;
  if (request) void download(request.card_lang, request.choice_lang);
  else if (!packs.all.length && !cards.error && hadPacks) void downloadCards();
  hadPacks = packs.all.length > 0;
}
let hadPacks = false;

/** Call it when the store is restored, and again when the app speaks another language. */
export function startCards(from: CardSource): void {
  if (source) {
    if (!store.getState().cards.loading) void checkCards();
    return;
  }
  source = from;
  hadPacks = store.getState().packs.all.length > 0;
  store.subscribe(followStore);
  const request = store.getState().cards.fetch;
  if (request) void download(request.card_lang, request.choice_lang);
  else void checkCards();
}
