import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteExecuteAsyncResult } from 'expo-sqlite';
import type { Engine, Row } from './connection';
import type { Bind } from './sql';

/** Phones and browsers alike. In a browser only one page can have the file open. */
export async function openEngine(name: string): Promise<Engine> {
  const db = await openDatabaseAsync(name);
  // The page size counts for a new file only; large pages make private browser windows several times faster.
  try {
    await db.execAsync('PRAGMA page_size = 32768; PRAGMA cache_size = -65536; PRAGMA foreign_keys = ON');
  } catch (error) {
    await db.closeAsync().catch(() => {}); // the first error says more
    throw error;
  }
  // Its answer goes out before a statement is closed; the next one waits for that.
  let closed: Promise<unknown> = Promise.resolve();
  // `runAsync` and `getAllAsync` lose the reason of a failure in browsers.
  async function use<T>(
    text: string,
    values: readonly Bind[],
    read: (result: SQLiteExecuteAsyncResult<Row>) => T | Promise<T>,
  ): Promise<T> {
    await closed;
    const statement = await db.prepareAsync(text);
    try {
      return await read(await statement.executeAsync<Row>([...values]));
    } finally {
      closed = statement.finalizeAsync().catch(() => {}); // repeats the statement's own error
    }
  }
  const exec = async (text: string) => {
    await closed;
    await db.execAsync(text);
  };
  return {
    exec,
    all: (text, values) => use(text, values, (result) => result.getAllAsync()),
    // one message to the browser's worker in place of three
    run: (text, values) => (values.length ? use(text, values, () => {}) : exec(text)),
    close: async () => {
      await closed;
      await db.closeAsync();
    },
  };
}

/** A journal that is left behind goes with the next opening. */
export async function deleteDatabase(name: string): Promise<void> {
  await deleteDatabaseAsync(name).catch((error: unknown) => {
    // phones refuse to delete what isn't there
    if (!/not found/i.test(String(error))) throw error;
  });
}
