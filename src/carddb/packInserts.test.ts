/*
 * Checks that `packInserts` keeps the statements in order, ends each pack with a zero byte and
 * counts its rows.
 */
import { packInserts } from './packInserts';

const insert = (text: string) => ({ text, rows: 2 });

// Each long text passes the size limit by itself: the first takes 400,000 bytes where 16,384 are
// enough.
test.each([
  ['short ones go together', ['INSERT 1', 'INSERT “ё”'], 1],
  ['long ones go by themselves', ['ё'.repeat(200_000), 'a'.repeat(300_000), '–'.repeat(400_000)], 3],
  ['none', [], 0],
])('packs statements in their order: %s', (_, texts, count) => {
  const packs = [...packInserts(texts.map(insert))];
  expect(packs).toHaveLength(count);
  expect(packs.map(({ packed }) => new TextDecoder().decode(packed)).join('')).toBe(
    packs.length === 1 ? `${texts.join(';')};\0` : texts.map((text) => `${text};\0`).join(''),
  );
  expect(packs.reduce((sum, { rows }) => sum + rows, 0)).toBe(2 * texts.length);
});
