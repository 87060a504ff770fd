/*
 * Checks the browser's SHA-1 against fixed digests; "é" takes two bytes in UTF-8.
 */
import { sha1 } from './crypto.web';

test('a digest is made of the text in UTF-8', async () => {
  expect(await sha1('abc')).toBe('a9993e364706816aba3e25717850c26c9cd0d89d');
  expect(await sha1('é')).toBe('bf15be717ac1b080b4f1c456692825891ff5073d');
});
