import { createStore, get, promisifyRequest } from 'idb-keyval';
import { headStart } from './headStart';
import type { KeyValue } from './keyValue';

const store = createStore('app', 'state');

/** Good for one time, and only while nothing was written. */
function readEarly(prefix: string) {
  const entries = headStart?.entries.get(prefix);
  headStart?.entries.delete(prefix);
  return entries;
}

const readAll = (prefix: string) =>
  store('readonly', async (entries) => {
    const range = IDBKeyRange.bound(prefix, `${prefix}\uffff`);
    const keys = await promisifyRequest(entries.getAllKeys(range));
    // one by one: with large entries several times faster in Chromium than "getAll"
    return new Map(
      await Promise.all(
        keys.map(async (key) => [String(key), await promisifyRequest<string>(entries.get(key))] as const),
      ),
    );
  });

export const keyValue: KeyValue = {
  get: async (key) => {
    const early = readEarly(key);
    const entries = early && (await early);
    return (entries ? entries.get(key) : await get<string>(key, store)) ?? null;
  },
  set: (key, text) => keyValue.write(new Map([[key, text]])),
  remove: (key) => keyValue.write(new Map([[key, null]])),
  readAll: (prefix) => readEarly(prefix)?.then((entries) => entries ?? readAll(prefix)) ?? readAll(prefix),
  write(changes) {
    headStart?.entries.clear();
    return store('readwrite', (entries) => {
      for (const [key, text] of changes) {
        if (text === null) entries.delete(key);
        else entries.put(text, key);
      }
      // at once: otherwise a write begun while the page closes is lost
      entries.transaction.commit();
      return promisifyRequest(entries.transaction);
    });
  },
};
