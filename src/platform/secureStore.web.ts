import { createStore, del, get, set } from 'idb-keyval';
import type { SecureStore } from './secureStore';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const secrets = createStore('app-secrets', 'secrets');
const keys = createStore('app-key', 'keys');

/** Made on first use. The browser keeps it, but no script can read it out. */
async function loadKey(): Promise<CryptoKey> {
  const stored = await get<CryptoKey>('key', keys);
  if (stored instanceof CryptoKey) return stored;
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  await set('key', key, keys);
  return key;
}

let loading: Promise<CryptoKey> | undefined;

/** One load for all callers: two that each made a key would lose what the first one sealed. */
function theKey(): Promise<CryptoKey> {
  loading ??= loadKey().catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

export const secureStore: SecureStore = {
  async get(name) {
    const sealed = await get<Sealed>(name, secrets);
    if (!sealed) return null;
    const key = await theKey();
    try {
      return new TextDecoder().decode(
        await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, key, sealed.data),
      );
    } catch (error) {
      console.warn(`The secret "${name}" can't be read`, error);
      return null;
    }
  },
  async set(name, secret) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await theKey(), new TextEncoder().encode(secret));
    await set(name, { iv, data } satisfies Sealed, secrets);
  },
  remove: (name) => del(name, secrets),
};
