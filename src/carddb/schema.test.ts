/*
 * Has a test engine read back what `literal` writes, so quoting is judged by SQL itself.
 */
import { openTestEngine } from '../../test/sqlite';
import { literal } from './schema';

test.each([
  ["it's", "it's"],
  ["'); DROP TABLE card; --", "'); DROP TABLE card; --"],
  ['? ?1 :a @b $c /* \\ " \n 龍 🜏', '? ?1 :a @b $c /* \\ " \n 龍 🜏'],
  ["a\0b\0'", "ab'"],
  ['', ''],
  ['12', '12'],
  [-1.5e-9, -1.5e-9],
  [Number.NaN, null],
  [Number.POSITIVE_INFINITY, null],
  [null, null],
])('%j written into a statement is read as %j', async (value, read) => {
  const engine = await openTestEngine();
  // `after` proves that the literal ended in its place and swallowed nothing behind it.
  expect(await engine.all(`SELECT ${literal(value)} AS value, 1 AS after`, [])).toEqual([{ value: read, after: 1 }]);
});
