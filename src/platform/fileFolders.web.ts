import { createStore, promisifyRequest } from 'idb-keyval';
import type { FileFolders } from './fileFolders';

/** A file is kept under its path, a folder under its path and a slash. */
const store = createStore('app-files', 'files');
const missing = (path: string) => new Error(`There is no "${path}"`);

export const fileFolders: FileFolders = {
  makeFolder: (path) =>
    store('readwrite', (files) => {
      path.split('/').forEach((_, i, names) => void files.put('', `${names.slice(0, i + 1).join('/')}/`));
      return promisifyRequest(files.transaction);
    }),
  async list(path) {
    const folder = `${path}/`;
    const range = IDBKeyRange.bound(folder, `${folder}\uffff`);
    const paths = (await store('readonly', (files) => promisifyRequest(files.getAllKeys(range)))) as string[];
    if (!paths.length) throw missing(path);
    return paths
      .map((own) => own.slice(folder.length).replace(/\/$/, ''))
      .filter((name) => name && !name.includes('/'))
      .map((name) => ({ name, path: folder + name }));
  },
  async read(path) {
    const text: string | undefined = await store('readonly', (files) => promisifyRequest(files.get(path)));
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
      const text = await promisifyRequest(files.get(from));
      if (text === undefined) throw missing(from);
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
