/*
 * Runs one scenario against the device, browser and memory stores, then checks how the browser
 * store uses what the page read ahead. The device form gets an in-memory SQLite behind the few
 * expo-sqlite calls it makes, and the browser form a fake IndexedDB. The second test fills
 * `early`, the map that the mocked head start hands to the browser store.
 */
import 'fake-indexeddb/auto';
import Sqlite from 'better-sqlite3';
import { expect, test, vi } from 'vitest';
import { memoryKeyValue } from './keyValue.memory';
import { keyValue as webKeyValue } from './keyValue.web';

vi.mock('expo-sqlite', () => ({
  openDatabaseAsync: async () => {
    const db = new Sqlite(':memory:');
    return {
      execAsync: async (text: string) => db.exec(text),
      runAsync: async (text: string, values: string[] = []) => db.prepare(text).run(values),
      getFirstAsync: async (text: string, value: string) => db.prepare(text).get(value) ?? null,
      getAllAsync: async (text: string, ...values: string[]) => db.prepare(text).all(values),
    };
  },
}));

/**
 * Hoisted because the mock's factory runs during the imports, before ordinary constants of this
 * file are set.
 */
const early = vi.hoisted(() => new Map<string, Promise<Map<string, string> | undefined>>());
vi.mock('./headStart', () => ({ headStart: { entries: early } }));

// the form for phones, which this runner wouldn't choose by itself
const { keyValue: deviceKeyValue } = await vi.importActual<typeof import('./keyValue')>('./keyValue.ts');

test.each([
  ['device', deviceKeyValue],
  ['browser', webKeyValue],
  ['memory', memoryKeyValue()],
])('%s: writes several entries at once and reads them by prefix', async (_, keyValue) => {
  await keyValue.set('deck/1', 'old');
  await keyValue.set('deck/2', 'gone');
  // Begins with "deck" but lacks the slash, so `readAll('deck/')` must leave it out.
  await keyValue.set('decks', 'other');
  await keyValue.write(
    new Map([
      ['deck/1', 'new'],
      ['deck/2', null],
      ['deck/ü', 'added'],
    ]),
  );
  expect(await keyValue.get('deck/2')).toBeNull();
  expect(await keyValue.readAll('deck/')).toEqual(
    new Map([
      ['deck/1', 'new'],
      ['deck/ü', 'added'],
    ]),
  );
  await keyValue.remove('decks');
  expect(await keyValue.readAll('decks')).toEqual(new Map());
});

test('browser: what the page read ahead counts once, and never after a write or when it could not be read', async () => {
  const [ahead, stored] = ['ahead', 'stored'].map((text) => new Map([['early/1', text]]));
  early.set('early/', Promise.resolve(ahead));
  // This write clears `early`, so the read below must find "stored" in the database instead of
  // "ahead".
  await webKeyValue.set('early/1', 'stored');
  expect(await webKeyValue.readAll('early/')).toEqual(stored);

  // `readAll` looks under the prefix and `get` under the full key, so each needs its own entry,
  // and the first read uses both up.
  early.set('early/', Promise.resolve(ahead)).set('early/1', Promise.resolve(ahead));
  const read = async () => [await webKeyValue.readAll('early/'), await webKeyValue.get('early/1')];
  expect(await read()).toEqual([ahead, 'ahead']);
  expect(await read()).toEqual([stored, 'stored']);

  // Undefined stands for a failed early read: both calls must then turn to the database.
  early.set('early/', Promise.resolve(undefined)).set('early/1', Promise.resolve(undefined));
  expect(await read()).toEqual([stored, 'stored']);
});
