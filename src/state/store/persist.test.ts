/*
 * Exercises saving and restoring of store slices, with a real Redux store over an in-memory
 * key-value store and time moved by hand. Dispatched changes reach the persistor through its
 * subscription or an explicit flush, and the tests then look at the stored texts or at the write
 * calls. Two stores over the same map of entries play an app before and after a restart. Changes
 * are saved only once `restored` has resolved, so tests await it before they expect a write.
 */
import { configureStore } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { recordOf, text } from '@/model/reading';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { persist } from './persist';

type Slices = Record<string, Record<string, unknown>>;
/**
 * Decks use both forms of storage: deck "a" goes to "store/decks_2/all/a", while `error` goes to
 * "store/decks_2" and `refreshing` nowhere. Settings have one entry for all their fields.
 */
const PLAN = {
  decks: { entry: 'decks_2', skip: ['refreshing'], records: { all: recordOf({ name: text }) } },
  settings: { entry: 'settings', read: recordOf({ lang: text }) },
};

function start(keyValue: ReturnType<typeof memoryKeyValue>) {
  const initial: Slices = { decks: { all: {}, error: null, refreshing: false }, settings: { lang: 'system' } };
  const store = configureStore({
    reducer: (state: Slices = initial, action: { type: string; slices?: Slices }) => {
      // Fields are merged one level deep. A given `all` replaces the whole map, so a deck left out
      // of it counts as deleted. Slices that aren't named keep their identity, by which the
      // persistor skips them.
      const changed = Object.entries(action.slices ?? {}).map(([name, fields]) => [
        name,
        { ...state[name], ...fields },
      ]);
      return { ...state, ...Object.fromEntries(changed) };
    },
  });
  const warn = vi.fn(() => () => {});
  const change = (slices: Slices) => void store.dispatch({ type: 'CHANGE', slices });
  return { store, change, warn, persistor: persist(store, PLAN, keyValue, { restore: change, warn }) };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a restart brings back what was saved a moment after the change', async () => {
  const entries = new Map<string, string>();
  const first = start(memoryKeyValue(entries));
  await first.persistor.restored;
  first.change({ decks: { all: { a: { name: 'A' }, b: { name: 'B' } }, refreshing: true }, settings: { lang: 'fr' } });
  await vi.advanceTimersByTimeAsync(200);
  // Deck "a" is already stored by now, so leaving it out has to remove its entry, or the restart
  // would bring it back.
  first.change({ decks: { all: { b: { name: 'B' } } } });
  await vi.advanceTimersByTimeAsync(200);

  const second = start(memoryKeyValue(entries));
  // Made before reading begins, so it is neither saved nor kept: restoring puts the stored "fr"
  // over it.
  second.change({ settings: { lang: 'de' } });
  await second.persistor.restored;
  expect(second.store.getState()).toEqual({
    decks: { all: { b: { name: 'B' } }, error: null, refreshing: false },
    settings: { lang: 'fr' },
  });
});

test('one changed record is written without the others', async () => {
  const keyValue = memoryKeyValue();
  const { change, persistor } = start(keyValue);
  await persistor.restored;
  // Both changes share this object because records are compared by identity; an equal copy would
  // be written again.
  const b = { name: 'B' };
  change({ decks: { all: { a: { name: 'A' }, b } } });
  await persistor.flush();
  const write = vi.spyOn(keyValue, 'write');
  change({ decks: { all: { a: { name: 'A2' }, b } } });
  await persistor.flush();
  expect(write.mock.calls).toEqual([[new Map([['store/decks_2/all/a', '{"name":"A2"}']])]]);
});

test('a damaged entry is put aside before anything can replace it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const entries = new Map([
    ['store/settings', '{"lang":"f'],
    ['store/decks_2/all/a', '{"name":"A"}'],
  ]);
  const { store, persistor } = start(memoryKeyValue(entries));
  await persistor.restored;
  expect(persistor.damaged).toEqual(['store/settings']);
  expect(store.getState().decks?.all).toEqual({ a: { name: 'A' } });
  // The first write carries the copy together with the new settings. Copies are keyed by the time
  // of reading, hence the search by prefix.
  await persistor.flush();
  expect([...entries].find(([key]) => key.startsWith('damaged/'))).toEqual([expect.any(String), '{"lang":"f']);
});

test('a field of the wrong kind is put aside, and the rest of its entry stays', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const entries = new Map([
    ['store/settings', '{"lang":5,"theme":"dark"}'],
    ['store/decks_2', '{"error":"old","refreshing":true}'],
  ]);
  const { store, persistor } = start(memoryKeyValue(entries));
  await persistor.restored;
  // The skipped field is dropped on reading too, so a stored `refreshing: true` can't come back.
  expect(store.getState()).toMatchObject({
    settings: { lang: 'system', theme: 'dark' },
    decks: { error: 'old', refreshing: false },
  });
  await persistor.flush();
  expect([...entries.values()]).toContain('{"lang":5,"theme":"dark"}');
});

test('what could not be written is written later, and new changes do not wait for it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const entries = new Map<string, string>();
  const keyValue = memoryKeyValue(entries);
  const { change, persistor } = start(keyValue);
  await persistor.restored;
  // Stores the initial state first, so that the failing write below holds the deck alone.
  await persistor.flush();
  const write = vi.spyOn(keyValue, 'write').mockRejectedValueOnce(new Error('disk full'));
  change({ decks: { all: { a: { name: 'A' } } } });
  await persistor.flush();
  expect(entries.has('store/decks_2/all/a')).toBe(false);
  // With no change since the failure, the next try comes after 5 seconds.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(entries.get('store/decks_2/all/a')).toBe('{"name":"A"}');

  write.mockRejectedValueOnce(new Error('disk full'));
  change({ settings: { lang: 'fr' } });
  await persistor.flush();
  change({ decks: { all: { a: { name: 'A2' } } } });
  // Far less than the 5 seconds of a retry: the new change starts a write itself, and that one
  // also holds the settings, which still differ from what was last saved.
  await vi.advanceTimersByTimeAsync(200);
  expect([entries.get('store/decks_2/all/a'), entries.get('store/settings')]).toEqual([
    '{"name":"A2"}',
    '{"lang":"fr"}',
  ]);
});

test('a write that is never answered does not end all saving', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const entries = new Map<string, string>();
  const keyValue = memoryKeyValue(entries);
  const { change, persistor, warn } = start(keyValue);
  await persistor.restored;
  await persistor.flush();
  vi.spyOn(keyValue, 'write').mockReturnValueOnce(new Promise(() => {}));
  change({ settings: { lang: 'fr' } });
  // The write starts after the 20 ms rest and is given up 10 seconds later. The retry follows 5
  // seconds after that, at about 15 seconds, within the 17 that pass in all.
  await vi.advanceTimersByTimeAsync(11_000);
  expect(warn).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(6000);
  expect(entries.get('store/settings')).toBe('{"lang":"fr"}');
});

test('nothing is saved when the device could not be read, and reading can be tried again', async () => {
  const entries = new Map([['store/settings', '{"lang":"fr"}']]);
  const keyValue = memoryKeyValue(entries);
  vi.spyOn(keyValue, 'readAll').mockRejectedValueOnce(new Error('busy'));
  const { store, change, persistor } = start(keyValue);
  await expect(persistor.restored).rejects.toThrow('busy');
  change({ settings: { lang: 'de' } });
  await persistor.flush();
  expect(entries.get('store/settings')).toBe('{"lang":"fr"}');
  // The getter forgets a failed reading, so asking again starts a new one.
  await persistor.restored;
  expect(store.getState().settings).toEqual({ lang: 'fr' });
});

/** Started and at rest, with writes that take 10 ms. */
async function startSlow(fails: (write: number) => boolean = () => false) {
  const entries = new Map<string, string>();
  const disk = memoryKeyValue(entries);
  // A copy, so that the slow `write` can replace this one and still call the original.
  const keyValue = { ...disk };
  const started = start(keyValue);
  await started.persistor.restored;
  // Lets the first write and the rest after it pass; the next change is then written without
  // delay.
  await vi.advanceTimersByTimeAsync(1000);
  const writes: string[][] = [];
  keyValue.write = async (changes) => {
    // `push` returns the new length, so the first write is number 1.
    const number = writes.push([...changes.keys()]);
    await new Promise((done) => setTimeout(done, 10));
    if (fails(number)) throw new Error('disk full');
    await disk.write(changes);
  };
  return { ...started, entries, writes };
}

test('a later change is never stored without an earlier one whose write failed', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { change, persistor, entries } = await startSlow((write) => write === 1);
  change({ decks: { all: { a: { name: 'A' } } } });
  void persistor.flush();
  await vi.advanceTimersByTimeAsync(5);
  // Comes while the first write is under way. That one fails at 10 ms, and the queued one compares
  // with the last saved state, so it holds both changes.
  change({ settings: { lang: 'fr' } });
  void persistor.flush();
  await vi.advanceTimersByTimeAsync(100);
  expect(Object.fromEntries(entries)).toMatchObject({
    'store/decks_2/all/a': '{"name":"A"}',
    'store/settings': '{"lang":"fr"}',
  });
});

test('changes made together are written together and at once; a burst makes few writes', async () => {
  const { change, entries, writes } = await startSlow();
  change({ decks: { all: { a: { name: 'A' } } } });
  change({ settings: { lang: 'fr' } });
  // Moves no time, only lets pending promises run.
  await vi.advanceTimersByTimeAsync(0);
  expect(writes).toEqual([['store/decks_2/all/a', 'store/settings']]);

  for (let i = 1; i <= 100; i++) {
    change({ settings: { lang: `${i}` } });
    await vi.advanceTimersByTimeAsync(1);
  }
  await vi.advanceTimersByTimeAsync(50);
  expect(entries.get('store/settings')).toBe('{"lang":"100"}');
  // A write takes 10 ms and rests 20, so the burst's writes start at about 0, 30, 60, 90 and 120
  // ms: five, and one before.
  expect(writes.length).toBeLessThan(7);
});
