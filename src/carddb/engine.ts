import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteExecuteAsyncResult } from 'expo-sqlite';
import type { Engine, Row } from './connection';
import type { Bind } from './sql';

export async function openEngine(name: string): Promise<Engine> {
  const db = await openDatabaseAsync(name);
  // Its answer goes out before a statement is closed; the next one waits for that.
  let closed: Promise<unknown> = Promise.resolve();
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
