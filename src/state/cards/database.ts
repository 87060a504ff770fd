import { useSyncExternalStore } from 'react';
import type { DatabaseFile } from '@/carddb/connection';
import { Database } from '@/carddb/database';
import { deleteDatabase, openEngine } from '@/carddb/engine';
import type { PlayerCardState } from '@/carddb/playerCards';
import { getLangPreference } from '../store/settingsSelectors';
import { store } from '../store/store';

const NAME = 'kelmora4';
const file: DatabaseFile = {
  open: () => openEngine(NAME),
  delete: () => deleteDatabase(NAME),
};

let database: Database | undefined;

/** The one card database. The stored schema version decides whether its data is kept, so the store must be restored. */
export function cardDatabase(): Database {
  database ??= new Database(file, store.getState().cards.schemaVersion, () => {
    const state = store.getState();
    store.dispatch({
      type: 'CARD_REQUEST_FETCH',
      cardLang: getLangPreference(state),
      choiceLang: state.settings.lang,
    });
  });
  return database;
}

const subscribe = (listener: () => void) => cardDatabase().playerCards.onChange(listener);
const snapshot = () => cardDatabase().playerCards.state;
const NONE: PlayerCardState = { playerCards: new Map(), tabooSets: [] };

/** All basic weaknesses by taboo list, and the taboo lists; empty until they are read. */
export const usePlayerCardState = (): PlayerCardState => useSyncExternalStore(subscribe, snapshot, snapshot) ?? NONE;
