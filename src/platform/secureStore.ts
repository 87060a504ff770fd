import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Tokens and other secrets, kept encrypted. Names are made of letters, digits, ".", "-" and "_". */
export interface SecureStore {
  /** A secret that can't be decrypted any more counts as none, and the user signs in anew. */
  get(name: string): Promise<string | null>;
  set(name: string, secret: string): Promise<void>;
  remove(name: string): Promise<void>;
}

export const secureStore: SecureStore = {
  get: (name) =>
    getItemAsync(name).catch((error: unknown) => {
      console.warn(`The secret "${name}" can't be read`, error);
      return null;
    }),
  set: (name, secret) => setItemAsync(name, secret),
  remove: (name) => deleteItemAsync(name),
};
