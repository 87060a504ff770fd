/*
 * Puts the browser's folders and those for tests through the same steps, so that both keep one
 * contract: a missing folder or file is refused with its path in the message, and writes and moves
 * replace what is there. The first import supplies an IndexedDB for the web form to use.
 */
import 'fake-indexeddb/auto';
import { fileFolders as memory } from './fileFolders.memory';
import { fileFolders as web } from './fileFolders.web';

test.each([
  ['a browser', web],
  ['tests', memory],
])('folders in %s', async (_, folders) => {
  await expect(folders.list('backups')).rejects.toThrow('backups');
  await folders.makeFolder('backups');
  expect(await folders.list('backups')).toEqual([]);

  await folders.write('backups/1.txt', 'one');
  await folders.write('backups/1.txt', 'eins');
  await folders.write('backups/2.txt', 'zwei');
  // A folder whose name only begins the same must stay out of the list.
  await folders.write('backups2/3.txt', 'elsewhere');
  // Making a folder again must leave its files alone.
  await folders.makeFolder('backups');
  expect(await folders.list('backups')).toEqual([
    { name: '1.txt', path: 'backups/1.txt' },
    { name: '2.txt', path: 'backups/2.txt' },
  ]);

  await folders.move('backups/1.txt', 'backups/2.txt');
  expect(await folders.read('backups/2.txt')).toBe('eins');
  await expect(folders.read('backups/1.txt')).rejects.toThrow('1.txt');
  await expect(folders.move('backups/1.txt', 'backups/2.txt')).rejects.toThrow('1.txt');
  // The failed move has left its target as it was.
  expect(await folders.read('backups/2.txt')).toBe('eins');
});
