// @ts-expect-error the package offers it neither types nor an entry
import { AccessHandlePoolVFS as PackageFiles } from 'expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS';
// @ts-expect-error as above
import { MemoryVFS } from 'expo-sqlite/web/wa-sqlite/MemoryVFS';
// @ts-expect-error as above
import startPackageSqlite from 'expo-sqlite/web/wa-sqlite/wa-sqlite';
import { storageRefused } from './storageRefused';

/**
 * SQLite in browsers and its files. metro.config.js puts both in place of those that expo-sqlite brings, whose files
 * leave the database unusable when the page closes or the disk is full at the wrong moment.
 */

interface Files {
  isReady(): Promise<boolean>;
  close(): Promise<void>;
  getCapacity(): number;
  addCapacity(count: number): Promise<number>;
  jWrite(...args: unknown[]): number;
}
const Base: new (name: string, module: object) => Files = PackageFiles;

/** Room for the database, its journal and what SQLite needs for a moment. */
const CAPACITY = 6;
/** Milliseconds. A page that was closed or reloaded lets go of its files a moment after its lock. */
const PATIENCE = 10_000;
/** What browsers say of a file that is open elsewhere; the second is Safari's engine. */
const HELD = ['NoModificationAllowedError', 'InvalidStateError'];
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
}

async function openFiles(module: object): Promise<object> {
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

let files: object | undefined;

/**
 * The worker keeps SQLite once this has answered, and wouldn't look for its files again. So they come first: when they
 * can't be had, the next use begins anew.
 */
export default async function startSqlite(options: object): Promise<object> {
  const module: object = await startPackageSqlite(options);
  files = await openFiles(module);
  return module;
}

export const AccessHandlePoolVFS = { create: async () => files };
