/*
 * Stores text files in the browser behind one interface with two forms, one in the origin's
 * private file system and one in IndexedDB. The first call picks the form, and later calls wait
 * for the same promise. Where files can be written, entries that the database still holds are
 * copied over before any call gets through. Reading or listing a missing path gives the same error
 * in both forms.
 */
import { clear, createStore, entries, promisifyRequest } from 'idb-keyval';
import type { FileFolders } from './fileFolders';

/**
 * Kept among the browser's files: they can still be read when its database, with everything that the app stores there,
 * can't. Private windows and older browsers don't let a page write files, and have a database for them.
 */

const store = createStore('app-files', 'files');
const missing = (path: string) => new Error(`There is no "${path}"`);

/** A file is kept under its path, a folder under its path and a slash. */
const inDatabase: FileFolders = {
  makeFolder: (path) =>
    store('readwrite', (files) => {
      // For "a/b" this puts "a/" and "a/b/". Putting a folder again changes nothing, as its files
      // have keys of their own.
      path.split('/').forEach((_, i, names) => void files.put('', `${names.slice(0, i + 1).join('/')}/`));
      // Waits for the whole transaction and not just for a request, so the promise resolves once
      // the entries are committed.
      return promisifyRequest(files.transaction);
    }),
  async list(path) {
    const folder = `${path}/`;
    const range = IDBKeyRange.bound(folder, `${folder}\uffff`);
    const paths = (await store('readonly', (files) => promisifyRequest(files.getAllKeys(range)))) as string[];
    // The folder's own key lies in the range, so an empty folder still gives one path; none at all
    // means that there is no such folder.
    if (!paths.length) throw missing(path);
    // For "a", the keys "a/", "a/b/", "a/b/c" and "a/x" become "", "b", "b/c" and "x"; the filter
    // keeps "b" and "x".
    return paths
      .map((own) => own.slice(folder.length).replace(/\/$/, ''))
      .filter((name) => name && !name.includes('/'))
      .map((name) => ({ name, path: folder + name }));
  },
  async read(path) {
    const text: string | undefined = await store('readonly', (files) => promisifyRequest(files.get(path)));
    // An empty file has the text "" and counts as found, so this must not test for a falsy value.
    if (text === undefined) throw missing(path);
    return text;
  },
  write: (path, text) =>
    store('readwrite', (files) => {
      files.put(text, path);
      return promisifyRequest(files.transaction);
    }),
  move: (from, to) =>
    store('readwrite', async (files) => {
      // Nothing but requests of this transaction may be awaited in here, or it would commit by
      // itself before the changes below.
      const text = await promisifyRequest(files.get(from));
      if (text === undefined) throw missing(from);
      // Deleting before putting keeps the text when both paths are the same.
      files.delete(from);
      files.put(text, to);
      await promisifyRequest(files.transaction);
    }),
  remove: (path) =>
    store('readwrite', (files) => {
      files.delete(path);
      return promisifyRequest(files.transaction);
    }),
};

function inFiles(root: FileSystemDirectoryHandle): FileFolders {
  // Goes down one name at a time, since a handle opens only its direct children. With `create`
  // missing levels are made; without it the first missing one rejects.
  async function folderAt(names: readonly string[], create = false) {
    let folder = root;
    for (const name of names) folder = await folder.getDirectoryHandle(name, { create });
    return folder;
  }
  /** The folder of a file, and its name there. */
  async function placeOf(path: string) {
    const names = path.split('/');
    // The name must be popped first: "a/b.txt" then leaves only "a" for folderAt to open.
    return { name: names.pop() ?? '', folder: await folderAt(names) };
  }
  // Turns the browser's NotFoundError into the error that the database form throws; other failures
  // pass unchanged.
  const found = <T>(path: string, handle: Promise<T>) =>
    handle.catch((error: unknown) => {
      throw error instanceof DOMException && error.name === 'NotFoundError' ? missing(path) : error;
    });

  const files: FileFolders = {
    makeFolder: async (path) => void (await folderAt(path.split('/'), true)),
    async list(path) {
      const folder = await found(path, folderAt(path.split('/')));
      const names: string[] = [];
      for await (const [name, handle] of folder.entries()) {
        // left by a page that closed while it wrote
        const isEmpty = handle.kind === 'file' && !(await (handle as FileSystemFileHandle).getFile()).size;
        if (!isEmpty) names.push(name);
      }
      // The browser promises no order for its entries, while the database gives its keys sorted.
      return names.sort().map((name) => ({ name, path: `${path}/${name}` }));
    },
    async read(path) {
      const { folder, name } = await found(path, placeOf(path));
      return (await (await found(path, folder.getFileHandle(name))).getFile()).text();
    },
    async write(path, text) {
      const { folder, name } = await placeOf(path);
      // the old text stays until the new one is whole
      const writable = await (await folder.getFileHandle(name, { create: true })).createWritable();
      await writable.write(text);
      await writable.close();
    },
    async move(from, to) {
      // The source goes only after the copy is complete, so a failure in between leaves two files
      // rather than none.
      await files.write(to, await files.read(from));
      await files.remove(from);
    },
    async remove(path) {
      const { folder, name } = await placeOf(path);
      await folder.removeEntry(name).catch((error: unknown) => {
        if (!(error instanceof DOMException && error.name === 'NotFoundError')) throw error;
      });
    },
  };
  return files;
}

/** Earlier versions had a database everywhere. */
async function takeOver(files: FileFolders) {
  const kept = await entries<string, string>(store);
  if (!kept.length) return;
  for (const [path, text] of kept) {
    // Both "backups/1.txt" and the folder's key "backups/" give "backups" here, so empty folders
    // are carried over too.
    await files.makeFolder(path.slice(0, path.lastIndexOf('/')));
    if (!path.endsWith('/')) await files.write(path, text);
  }
  // Reached only when everything has been copied; after a failure the entries are still there for
  // another try.
  await clear(store);
}

async function choose(): Promise<FileFolders> {
  // Where the browser lacks the class altogether, the empty object makes this false instead of
  // throwing.
  const canWrite = 'createWritable' in (globalThis.FileSystemFileHandle?.prototype ?? {});
  // A refused folder counts like missing support and leads to the database.
  const root = canWrite && (await navigator.storage.getDirectory().catch(() => undefined));
  if (!root) return inDatabase;
  const files = inFiles(await root.getDirectoryHandle('app-files', { create: true }));
  await takeOver(files).catch((error: unknown) => console.warn('Older files stay in the database', error));
  return files;
}

let chosen: Promise<FileFolders> | undefined;
function folders() {
  // Calls that come at the same time share one choice, so older files are not taken over twice at
  // once.
  chosen ??= choose();
  // A failed choice is forgotten and the next call tries anew. Those already waiting still get the
  // error, since they hold the original promise.
  chosen.catch(() => {
    chosen = undefined;
  });
  return chosen;
}

export const fileFolders: FileFolders = {
  makeFolder: async (path) => (await folders()).makeFolder(path),
  list: async (path) => (await folders()).list(path),
  read: async (path) => (await folders()).read(path),
  write: async (path, text) => (await folders()).write(path, text),
  move: async (from, to) => (await folders()).move(from, to),
  remove: async (path) => (await folders()).remove(path),
};
