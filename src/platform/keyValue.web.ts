import { createStore, del, get, promisifyRequest } from 'idb-keyval';
import type { KeyValue } from './keyValue';

const store = createStore('app', 'state');

export const keyValue: KeyValue = {
  get: async (key) => (await get<string>(key, store)) ?? null,
  set: (key, text) =>
    store('readwrite', (entries) => {
      entries.put(text, key);
      // at once: otherwise a write begun while the page closes is lost
      entries.transaction.commit();
      return promisifyRequest(entries.transaction);
    }),
  remove: (key) => del(key, store),
};
