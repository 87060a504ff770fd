import { createStore, get, promisifyRequest } from 'idb-keyval';
import type { KeyValue } from './keyValue';

const store = createStore('app', 'state');

export const keyValue: KeyValue = {
  get: async (key) => (await get<string>(key, store)) ?? null,
  set: (key, text) => keyValue.write(new Map([[key, text]])),
  remove: (key) => keyValue.write(new Map([[key, null]])),
  readAll: (prefix) =>
    store('readonly', async (entries) => {
      const range = IDBKeyRange.bound(prefix, `${prefix}\uffff`);
      const keys = await promisifyRequest(entries.getAllKeys(range));
      // one by one: in Chromium several times faster than "getAll"
      return new Map(
        await Promise.all(
          keys.map(async (key) => [String(key), await promisifyRequest<string>(entries.get(key))] as const),
        ),
      );
    }),
  write: (changes) =>
    store('readwrite', (entries) => {
      for (const [key, text] of changes) {
        if (text === null) entries.delete(key);
        else entries.put(text, key);
      }
      // at once: otherwise a write begun while the page closes is lost
      entries.transaction.commit();
      return promisifyRequest(entries.transaction);
    }),
};
