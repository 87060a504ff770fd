import Sqlite from 'better-sqlite3';
import type { DatabaseFile, Engine, Row } from '@/carddb/connection';

/** A real SQLite in memory, behind the interface of the app's engine. */
export async function openTestEngine(): Promise<Engine> {
  const db = new Sqlite(':memory:');
  return {
    exec: async (text) => void db.exec(text),
    all: async (text, values) => db.prepare(text).all(...values) as Row[],
    run: async (text, values) => void db.prepare(text).run(...values),
    close: async () => void db.close(),
  };
}

/** Each opening begins with an empty one. */
export const memoryFile: DatabaseFile = { open: openTestEngine, delete: async () => {} };

/** In place of the app's module `carddb/engine`. */
export const engineModule = { openEngine: memoryFile.open, deleteDatabase: memoryFile.delete };
