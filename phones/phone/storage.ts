import Sqlite, { type Database } from 'better-sqlite3';

/** What a phone keeps while the app isn't running. */
export class Storage {
  readonly databases = new Map<string, Database>();
  /** Address to text; a folder's address ends in a slash and holds nothing. */
  readonly files = new Map<string, string | null>();
  readonly secrets = new Map<string, string>();

  openDatabase(path: string): Database {
    if (path === ':memory:') return new Sqlite(path);
    const open = this.databases.get(path) ?? new Sqlite(':memory:');
    this.databases.set(path, open);
    return open;
  }
}
