import type { PackedInserts } from './engineWorker';
import type { Insert } from './schema';

/** Bytes. Each message wakes the page and the database's worker, which costs more than a few more statements in it. */
const PACK = 256 * 1024;
/** The first ones are smaller, so that the database begins sooner. */
const FIRST_PACK = PACK / 16;
/** UTF-8 takes up to three for a character. */
const LONGEST = 3;

/** Statements as bytes: they go from one worker to another without a copy, and SQLite reads them as they are. */
export function* packInserts(inserts: Iterable<Insert>): Generator<PackedInserts> {
  const encoder = new TextEncoder();
  let space = new Uint8Array(1.5 * PACK);
  let used = 0;
  let rows = 0;
  let enough = FIRST_PACK;
  const pack = (): PackedInserts => {
    space[used] = 0;
    return { packed: space.subarray(0, used + 1), rows };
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
    if (used < enough) continue;
    yield pack();
    space = new Uint8Array(1.5 * PACK); // whoever took the pack has the old one
    used = 0;
    rows = 0;
    enough = Math.min(2 * enough, PACK);
  }
  if (used) yield pack();
}
