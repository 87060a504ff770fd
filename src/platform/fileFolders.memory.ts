/*
 * Keeps files and folders as entries of one Map, so a test can pass its own and look into it. A
 * folder is a key that ends with a slash and has an empty text. Listing and moving go through the
 * same read, which throws for a missing path.
 */
import type { FileFolders } from './fileFolders';

/** For tests: `files` holds texts by path; a folder ends with a slash. */
export function memoryFileFolders(files = new Map<string, string>()): FileFolders {
  const read = (path: string) => {
    const text = files.get(path);
    if (text === undefined) throw new Error(`There is no "${path}"`);
    return text;
  };
  return {
    makeFolder: async (path) => void files.set(`${path}/`, ''),
    async list(path) {
      // The slash keeps "backups2/3.txt" out of the list of "backups".
      const folder = `${path}/`;
      read(folder);
      return [...files.keys()]
        .filter((own) => own.startsWith(folder) && own !== folder)
        .map((own) => ({ name: own.slice(folder.length), path: own }));
    },
    read: async (path) => read(path),
    write: async (path, text) => void files.set(path, text),
    async move(from, to) {
      // Reading comes first, so a missing source throws before the target changes.
      files.set(to, read(from));
      files.delete(from);
    },
    remove: async (path) => void files.delete(path),
  };
}

export const fileFolders = memoryFileFolders();
