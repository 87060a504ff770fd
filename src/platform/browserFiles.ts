// @ts-expect-error the package offers it neither types nor an entry
import { AccessHandlePoolVFS as PackageFiles } from 'expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS';

/**
 * The files of SQLite in browsers. metro.config.js puts them in place of those that expo-sqlite brings, which leave the
 * database unusable when the page closes or the disk is full at the wrong moment.
 */

interface Files {
  isReady(): Promise<boolean>;
  getCapacity(): number;
  addCapacity(count: number): Promise<number>;
  jWrite(...args: unknown[]): number;
}
const Base: new (name: string, module: object) => Files = PackageFiles;

/** Room for the database, its journal and what SQLite needs for a moment. */
const CAPACITY = 6;
const SQLITE_FULL = 13;

export class AccessHandlePoolVFS extends Base {
  static async create(name: string, module: object) {
    const files = new AccessHandlePoolVFS(name, module);
    await files.isReady();
    return files;
  }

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
