import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Tokens and other secrets, kept encrypted. Names are made of letters, digits, ".", "-" and "_". */
export interface SecureStore {
  get(name: string): Promise<string | null>;
  set(name: string, secret: string): Promise<void>;
  remove(name: string): Promise<void>;
}

export const secureStore: SecureStore = {
  get: (name) => getItemAsync(name),
  set: (name, secret) => setItemAsync(name, secret),
  remove: (name) => deleteItemAsync(name),
};
