import { requestFetchCards } from '../cards/cards';
import { cardDatabase, RESET } from '../cards/database';
import { deckActions } from '../decks/deckActions';
import type { Thunk } from '../store/createStore';
import { getLangPreference } from '../store/settingsSelectors';
import { useBoundActions } from '../useBoundActions';
import { changeMarks } from './mirroredActions';

/** Tools against trouble. They throw away only what can be fetched again. */

/** Copies of what the deck website and the account backend hold. */
const clearCache = (): Thunk<Promise<void>> => async (dispatch, _getState, sessions) => {
  dispatch(deckActions.clearDecks());
  await sessions.connection()?.resetCache();
};

/** For the safe mode, which starts no download. */
const clearDecksAndCards = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch(deckActions.clearDecks());
  await cardDatabase().clearCards();
};

const clearCardCache = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  await cardDatabase().clearCards();
  dispatch(requestFetchCards(getLangPreference(getState()), getState().settings.lang));
};

/** The next start begins with a new file. */
const resetCardDatabase = () => ({ type: 'CARD_SET_SCHEMA_VERSION', schemaVersion: RESET }) as const;

const resetOnboarding = (): Thunk => (dispatch, getState) => {
  const dismissed = getState().settings.dismissedOnboarding ?? [];
  dispatch(changeMarks('onboarding', Object.fromEntries(dismissed.map((key) => [key, false]))));
};

const repairs = { clearCache, clearDecksAndCards, clearCardCache, resetCardDatabase, resetOnboarding };
export const useRepairs = () => useBoundActions(repairs);

export async function readSqliteVersion(): Promise<string> {
  const { major, minor, patch } = await cardDatabase().sqliteVersion();
  return `${major}.${minor}.${patch}`;
}
