import { openDatabaseAsync, type SQLiteExecuteAsyncResult } from 'expo-sqlite';
import type { Engine, Row } from './connection';
import type { Bind } from './sql';

/** Phones and browsers alike. In a browser only one page can have the file open. */
export async function openEngine(name: string): Promise<Engine> {
  const db = await openDatabaseAsync(name);
  // The page size counts for a new file only; large pages make private browser windows several times faster.
  await db.execAsync('PRAGMA page_size = 32768; PRAGMA cache_size = -65536; PRAGMA foreign_keys = ON');
  // `runAsync` and `getAllAsync` lose the reason of a failure in browsers.
  async function use<T>(
    text: string,
    values: readonly Bind[],
    read: (result: SQLiteExecuteAsyncResult<Row>) => T | Promise<T>,
  ): Promise<T> {
    const statement = await db.prepareAsync(text);
    try {
      return await read(await statement.executeAsync<Row>([...values]));
    } finally {
      await statement.finalizeAsync().catch(() => {}); // repeats the statement's own error
    }
  }
  return {
    exec: (text) => db.execAsync(text),
    all: (text, values) => use(text, values, (result) => result.getAllAsync()),
    run: (text, values) => use(text, values, (result) => result.changes),
  };
}
