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

/** In place of a version: the user has reset the database. */
export const RESET = 1;

/** The one card database. The store knows whether the user has reset it, so it must be restored. */
export function cardDatabase(): Database {
  const onLoss = () => {
    const state = store.getState();
    store.dispatch({
      type: 'CARD_REQUEST_FETCH',
      cardLang: getLangPreference(state),
      choiceLang: state.settings.lang,
    });
  };
  database ??= new Database(file, { reset: store.getState().cards.schemaVersion === RESET, onLoss });
  return database;
}

const subscribe = (listener: () => void) => cardDatabase().playerCards.onChange(listener);
const snapshot = () => cardDatabase().playerCards.state;
const NONE: PlayerCardState = { playerCards: new Map(), tabooSets: [] };

/** All basic weaknesses by taboo list, and the taboo lists; empty until they are read. */
export const usePlayerCardState = (): PlayerCardState => useSyncExternalStore(subscribe, snapshot, snapshot) ?? NONE;
