import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';

/** Texts kept on the device under a key, of any size. */
export interface KeyValue {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** Every entry whose key starts with the prefix. */
  readAll(prefix: string): Promise<Map<string, string>>;
  /** Sets the texts and removes the keys with null: all of them or, when it fails, none. */
  write(changes: ReadonlyMap<string, string | null>): Promise<void>;
}

// A file of its own: neither a card download nor a rebuilt card database touches it.
let database: Promise<SQLiteDatabase> | undefined;
function open(): Promise<SQLiteDatabase> {
  database ??= openDatabaseAsync('entries.db').then(async (db) => {
    await db.execAsync(
      'PRAGMA journal_mode = WAL; CREATE TABLE IF NOT EXISTS entry (key TEXT PRIMARY KEY NOT NULL, text TEXT)',
    );
    return db;
  });
  database.catch(() => {
    database = undefined;
  });
  return database;
}

/** In the order of the calls: a newer text of an entry must not be overtaken by an older one. */
let lastWrite: Promise<void> = Promise.resolve();
async function writeNow(changes: ReadonlyMap<string, string | null>) {
  if (!changes.size) return;
  const db = await open();
  // One statement is all or nothing by itself; a transaction would take in what others write meanwhile.
  await db.runAsync(
    `INSERT INTO entry (key, text) VALUES ${Array(changes.size).fill('(?, ?)').join(', ')}
       ON CONFLICT (key) DO UPDATE SET text = excluded.text`,
    [...changes].flat(),
  );
  if ([...changes.values()].includes(null)) {
    await db.runAsync('DELETE FROM entry WHERE text IS NULL');
  }
}

export const keyValue: KeyValue = {
  async get(key) {
    const row = await (await open()).getFirstAsync<{ text: string | null }>(
      'SELECT text FROM entry WHERE key = ?',
      key,
    );
    return row?.text ?? null;
  },
  set: (key, text) => keyValue.write(new Map([[key, text]])),
  remove: (key) => keyValue.write(new Map([[key, null]])),
  async readAll(prefix) {
    const rows = await (await open()).getAllAsync<{ key: string; text: string }>(
      'SELECT key, text FROM entry WHERE key >= ? AND key < ? AND text IS NOT NULL',
      prefix,
      `${prefix}\uffff`,
    );
    return new Map(rows.map(({ key, text }) => [key, text]));
  },
  write(changes) {
    const written = lastWrite.then(() => writeNow(changes));
    lastWrite = written.catch(() => {});
    return written;
  },
};
