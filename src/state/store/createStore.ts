import { configureStore, type ThunkDispatch } from '@reduxjs/toolkit';
import type { StoreAction } from '@/model/actions';
import type { KeyValue } from '@/platform/keyValue';
import { persist } from './persist';
import { type AppState, rootReducer, withoutLostRecords } from './rootReducer';
import { warnOfUnsavedChanges } from './saveTrouble';
import { SessionSlot } from './sessionSlot';
import { STORED_SLICES } from './storedSlices';

export type AppDispatch = ThunkDispatch<AppState, SessionSlot, StoreAction>;
/** An asynchronous action: dispatching it calls it and returns what it returns. */
export type Thunk<R = void> = (dispatch: AppDispatch, getState: () => AppState, sessions: SessionSlot) => R;

const RESTORED = 'RESTORED';
interface Restored {
  type: typeof RESTORED;
  slices: { [K in keyof AppState]?: Partial<AppState[K]> };
  faulty: readonly string[];
}

const isDeck = (key: string) => key.startsWith('store/decks_2/all/');

/** A store with its persistence. Tests give it a key-value store in memory. */
export function createAppStore(keyValue: KeyValue) {
  const reducer = (state: AppState | undefined, action: StoreAction | Restored): AppState => {
    if (action.type !== RESTORED) return rootReducer(state, action);
    const before = state ?? rootReducer(undefined, { type: 'KELMORA_CARDS_LOGOUT' });
    // Settings without a version are older than versions, whatever a new state starts with.
    const { settings = before.settings } = action.slices;
    const slices = { ...action.slices, settings: { ...settings, version: settings.version } };
    const restored = Object.entries(slices).map(([name, stored]) => [
      name,
      { ...before[name as keyof AppState], ...stored },
    ]);
    const now: AppState = { ...before, ...Object.fromEntries(restored) };
    // What is missing here the deck website may have: it is asked for the whole list.
    if (action.faulty.some(isDeck)) now.decks = { ...now.decks, lastModified: undefined };
    return withoutLostRecords(now);
  };
  const sessions = new SessionSlot();
  const store = configureStore({
    reducer,
    // Dates live in the state, and checking a large state after each action takes longer than the action.
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false, thunk: { extraArgument: sessions } }),
    devTools: false,
  });
  const persistor = persist(store, STORED_SLICES, keyValue, {
    restore: (slices, faulty) => store.dispatch({ type: RESTORED, slices, faulty } as Restored),
    warn: warnOfUnsavedChanges,
  });
  return { store: store as typeof store & { dispatch: AppDispatch }, persistor, sessions };
}
