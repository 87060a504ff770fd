// @ts-expect-error the package offers it neither types nor an entry
import { AccessHandlePoolVFS } from 'expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS';
// @ts-expect-error as above
import { MemoryVFS } from 'expo-sqlite/web/wa-sqlite/MemoryVFS';
// @ts-expect-error as above
import { Factory } from 'expo-sqlite/web/wa-sqlite/sqlite-api';
// @ts-expect-error as above
import startModule from 'expo-sqlite/web/wa-sqlite/wa-sqlite';
// @ts-expect-error as above
import binary from 'expo-sqlite/web/wa-sqlite/wa-sqlite.wasm';
import { storageRefused } from './storageRefused';

/** SQLite in a browser's worker, with files that stay usable when the page closes or the disk is full at any moment. */

interface Files {
  isReady(): Promise<boolean>;
  close(): Promise<void>;
  getCapacity(): number;
  addCapacity(count: number): Promise<number>;
  jWrite(...args: unknown[]): number;
  jFileSize(file: number, size: DataView): number;
  jDelete(name: string, syncDir: number): number;
}
const Base: new (name: string, module: object) => Files = AccessHandlePoolVFS;

/** Of the package's functions, those in use. */
interface Sqlite {
  vfs_register(files: Files, asDefault: boolean): void;
  open_v2(name: string): Promise<number>;
  close(database: number): Promise<number>;
  statements(database: number, text: string): AsyncIterable<number>;
  bind_collection(statement: number, values: readonly unknown[]): number;
  step(statement: number): Promise<number>;
  row(statement: number): (string | number | null)[];
  column_names(statement: number): string[];
}

/** Room for the database, its journal and what SQLite needs for a moment. */
const CAPACITY = 6;
/** Milliseconds. A page that was closed or reloaded lets go of its files a moment after its lock. */
const PATIENCE = 10_000;
/** What browsers say of a file that is open elsewhere; the second is Safari's engine. */
const HELD = ['NoModificationAllowedError', 'InvalidStateError'];
const SQLITE_CORRUPT = 11;
const SQLITE_FULL = 13;
const FOLDER = 'expo-sqlite';

class StoredFiles extends Base {
  /** The first start makes them all; what it didn't get to would be missing for good. */
  override async isReady(): Promise<boolean> {
    await super.isReady();
    await this.addCapacity(Math.max(0, CAPACITY - this.getCapacity()));
    return true;
  }

  /** An error thrown here tears SQLite out of its work, and it can't take back the transaction any more. */
  override jWrite(...args: unknown[]): number {
    try {
      return super.jWrite(...args);
    } catch (error) {
      console.error(error);
      return SQLITE_FULL;
    }
  }

  /**
   * Chromium drops the files of a private window that rests for ten minutes. Reading them goes on without an error, but
   * their size is below zero, and SQLite asks for it before each query.
   */
  override jFileSize(file: number, size: DataView): number {
    const code = super.jFileSize(file, size);
    const isGone = size.getBigInt64(0, true) < 0;
    return isGone ? SQLITE_CORRUPT : code;
  }
}

async function openFiles(module: object): Promise<Files> {
  // Private windows have cards too, for as long as they are open, and so does GNOME Web, which offers no files at all.
  if (!navigator.storage?.getDirectory || (await storageRefused())) return MemoryVFS.create(FOLDER, module);
  const end = Date.now() + PATIENCE;
  for (;;) {
    const files = new StoredFiles(FOLDER, module);
    try {
      await files.isReady();
      return files;
    } catch (error) {
      // The others may still be opening. Whatever stays open is closed to the next try.
      await new Promise((done) => setTimeout(done, 100));
      await files.close();
      const heldByOther = error instanceof DOMException && HELD.includes(error.name);
      if (!heldByOther || Date.now() > end) throw error;
    }
  }
}

/** Of what the package's functions are made of. */
interface Module {
  /** The memory of SQLite; another one after it has grown. */
  HEAPU8: Uint8Array;
  _sqlite3_malloc(size: number): number;
  _sqlite3_free(at: number): void;
  _sqlite3_exec(database: number, text: number, listener: 0, value: 0, message: 0): number;
  ccall(name: string, result: 'string', types: ['number'], values: [number]): string;
}

/** Runs statements in UTF-8 with a NUL at their end. To make bytes of all cards here would take as long as to store them. */
function execute(module: Module, database: number, text: Uint8Array) {
  const at = module._sqlite3_malloc(text.length);
  if (!at) throw new Error('There is not enough memory for the database.');
  module.HEAPU8.set(text, at);
  const code = module._sqlite3_exec(database, at, 0, 0, 0);
  module._sqlite3_free(at);
  if (code) throw new Error(`Error code ${code}: ${module.ccall('sqlite3_errmsg', 'string', ['number'], [database])}`);
}

export async function startSqlite() {
  const module: Module = await startModule({ locateFile: () => binary });
  const files = await openFiles(module);
  const sqlite: Sqlite = Factory(module);
  sqlite.vfs_register(files, true);
  return { sqlite, files, execute: (database: number, text: Uint8Array) => execute(module, database, text) };
}
