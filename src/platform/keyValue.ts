import Storage from 'expo-sqlite/kv-store';

/** Texts kept on the device under a key, of any size. */
export interface KeyValue {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export const keyValue: KeyValue = {
  get: (key) => Storage.getItemAsync(key),
  set: (key, text) => Storage.setItemAsync(key, text),
  remove: async (key) => void (await Storage.removeItemAsync(key)),
};
