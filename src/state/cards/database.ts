import { useSyncExternalStore } from 'react';
import { Database } from '@/carddb/database';
import type { PlayerCardState } from '@/carddb/playerCards';
import { store } from '../store/store';

let database: Database | undefined;

/** The one card database. The stored schema version decides whether its data is kept, so the store must be restored. */
export function cardDatabase(): Database {
  database ??= new Database(
    async () => (await import('@/carddb/engine')).openEngine('kelmora4'),
    store.getState().cards.schemaVersion,
  );
  return database;
}

const subscribe = (listener: () => void) => cardDatabase().playerCards.onChange(listener);
const snapshot = () => cardDatabase().playerCards.state;
const NONE: PlayerCardState = { playerCards: new Map(), tabooSets: [] };

/** All basic weaknesses by taboo list, and the taboo lists; empty until they are read. */
export const usePlayerCardState = (): PlayerCardState => useSyncExternalStore(subscribe, snapshot, snapshot) ?? NONE;
