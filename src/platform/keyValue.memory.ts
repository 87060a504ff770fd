/*
 * Keeps the entries in a Map behind the same asynchronous interface as the stored forms, with null
 * in `write` deleting a key.
 */
import type { KeyValue } from './keyValue';

/** For tests: nothing outlives the process. */
export function memoryKeyValue(entries = new Map<string, string>()): KeyValue {
  return {
    get: async (key) => entries.get(key) ?? null,
    set: async (key, text) => void entries.set(key, text),
    remove: async (key) => void entries.delete(key),
    readAll: async (prefix) => new Map([...entries].filter(([key]) => key.startsWith(prefix))),
    write: async (changes) => {
      for (const [key, text] of changes) {
        if (text === null) entries.delete(key);
        else entries.set(key, text);
      }
    },
  };
}

/**
 * Shared by all who import it; `memoryKeyValue()` gives a separate, empty one.
 */
export const keyValue = memoryKeyValue();
