import type { PackedInserts } from './engineWorker';
import type { Insert } from './schema';

/** Bytes. Each message wakes the page and the database's worker, which costs more than a few more statements in it. */
const PACK = 256 * 1024;
/** UTF-8 takes up to three for a character. */
const LONGEST = 3;

/** Statements as bytes: they go from one worker to another without a copy, and SQLite reads them as they are. */
export function* packInserts(inserts: Iterable<Insert>): Generator<PackedInserts> {
  const encoder = new TextEncoder();
  let space = new Uint8Array(2 * PACK);
  let used = 0;
  let rows = 0;
  const pack = () => {
    const packed = space.slice(0, used + 1);
    packed[used] = 0;
    return { packed, rows };
  };
  for (const insert of inserts) {
    const text = `${insert.text};`;
    const needed = used + LONGEST * text.length + 1;
    if (needed > space.length) {
      const larger = new Uint8Array(needed);
      larger.set(space.subarray(0, used));
      space = larger;
    }
    used += encoder.encodeInto(text, space.subarray(used)).written;
    rows += insert.rows;
    if (used < PACK) continue;
    yield pack();
    used = 0;
    rows = 0;
  }
  if (used) yield pack();
}
