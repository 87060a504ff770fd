/*
 * Checks the browser's secret store through its interface, then opens its two databases directly
 * to see what lies there.
 */
import 'fake-indexeddb/auto';
import { createStore, entries, set } from 'idb-keyval';
import { secureStore } from './secureStore.web';

test('secrets come back, but not to those who read the browser storage', async () => {
  expect(await secureStore.get('site')).toBeNull();
  // Started together before any key exists: both must be sealed with the same one to be readable
  // afterwards.
  await Promise.all([secureStore.set('site', 'Zażółć'), secureStore.set('other', 'second')]);
  expect([await secureStore.get('site'), await secureStore.get('other')]).toEqual(['Zażółć', 'second']);

  const stored = await entries<string, { data: ArrayBuffer }>(createStore('app-secrets', 'secrets'));
  expect(stored.map(([, { data }]) => Buffer.from(data).toString())).not.toContain('second');
  const [[, key] = []] = await entries<string, CryptoKey>(createStore('app-key', 'keys'));
  await expect(crypto.subtle.exportKey('raw', key as CryptoKey)).rejects.toThrow('not extractable');

  vi.spyOn(console, 'warn').mockReturnValue();
  // Keeps a real `iv` but swaps in 20 bytes that were never sealed; AES-GCM rejects them, so `get`
  // warns and returns null.
  await set('other', { ...stored[0]?.[1], data: new ArrayBuffer(20) }, createStore('app-secrets', 'secrets'));
  expect(await secureStore.get('other')).toBeNull();

  await secureStore.remove('site');
  expect(await secureStore.get('site')).toBeNull();
});
