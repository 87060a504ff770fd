/*
 * Runs the automatic backup against folders in memory, with the clock passed in, and compares the
 * names of the files that are left. The documents come from an untouched store, either as they are
 * or with one deck added, because a document without decks and campaigns is not written. Both
 * functions get a folder object over the same map, so that what one writes the other lists.
 */
import { expect, test, vi } from 'vitest';
import type { Deck } from '@/model/deck';
import { memoryFileFolders } from '@/platform/fileFolders.memory';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '../store/createStore';
import { loadBackupFiles, maybeSaveAutomaticBackup } from './backups';
import { backupDocument } from './newestRecords';

// files are named after the local day
process.env.TZ = 'UTC';

const { store } = createAppStore(memoryKeyValue());
const empty = () => store.dispatch(backupDocument());
const makeDocument = async () => ({ ...(await empty()), decks: [{ id: 1 } as Deck] });
const day = (number: number) => `2026-01-${`${number}`.padStart(2, '0')}.bkp`;
/**
 * The text "old" tells files that were there before from those that a run writes.
 */
const folderWith = (names: string[]) => new Map(names.map((name) => [`DozovozOrare/${name}`, 'old']));
const fifteen = Array.from({ length: 15 }, (_, index) => day(index + 1));

// The limit is counted before the write. With 16 dated files the slice starts at index 14 and
// removes two, so that 16 + 1 - 2 leaves 15.
test.each<[string, before: string[], now: string, after: string[]]>([
  ['the first one', [], '2026-01-20T12:00', [day(20)]],
  ['none while the newest is 48 hours old', [day(18)], '2026-01-20T00:00Z', [day(18)]],
  ['one a moment later', [day(18)], '2026-01-20T00:00:00.001Z', [day(18), day(20)]],
  [
    'one from a day when the clock was ahead holds off none',
    [day(18), '2031-01-01.bkp'],
    '2026-01-21T12:00',
    [day(18), day(21), '2031-01-01.bkp'],
  ],
  ['a name without a date counts as old', ['notes.bkp'], '2026-01-20T12:00', ['notes.bkp', day(20)]],
  ['the oldest goes when there are 15', fifteen, '2026-01-20T12:00', [...fifteen.slice(1), day(20)]],
  ['two go when there are 16', [...fifteen, day(16)], '2026-01-20T12:00', [...fifteen.slice(2), day(16), day(20)]],
])('automatic backup: %s', async (_, before, now, after) => {
  // The file with another ending must neither be listed nor count towards the limit.
  const files = folderWith([...before, 'other.txt']);
  await maybeSaveAutomaticBackup(makeDocument, new Date(now), memoryFileFolders(files));
  const names = (await loadBackupFiles(memoryFileFolders(files))).map(({ file }) => file.name);
  expect(names.sort()).toEqual([...after].sort());
  if (after.includes(day(20))) {
    expect(files.get(`DozovozOrare/${day(20)}`)).toBe('{"version":1,"campaigns":[],"decks":[{"id":1}],"guides":[]}');
  }
});

test('without decks and campaigns there is no backup', async () => {
  const files = folderWith(fifteen);
  await maybeSaveAutomaticBackup(empty, new Date('2026-01-20'), memoryFileFolders(files));
  // Making the folder leaves an entry of its own in the map. Apart from that nothing may have
  // changed, even with 15 files there.
  expect(files).toEqual(folderWith(fifteen).set('DozovozOrare/', ''));
});

test('a backup that fails costs none of the old ones', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const files = folderWith(fifteen);
  // The write rejects before the removal is reached, and the failure ends in the log instead of
  // rejecting the call.
  const folders = { ...memoryFileFolders(files), write: () => Promise.reject(new Error('disk full')) };
  await maybeSaveAutomaticBackup(makeDocument, new Date('2026-01-20'), folders);
  expect((await loadBackupFiles(folders)).length).toBe(15);
  expect(log).toHaveBeenCalled();
});
