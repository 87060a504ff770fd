/*
 * Passes each call to the worker as a numbered order and settles the promise whose number comes
 * back in the answer. All calls share one worker, started at first use. Bulk inserts are the
 * exception: they follow a single order as a stream of messages without numbers, closed by "all".
 */
import type { Engine, Row } from './connection';
import type { EngineAnswer, EngineMessage, EngineOrder, PackedInserts } from './engineWorker';
import type { Bind } from './sql';

/** As on phones, but SQLite runs in a worker. Only one page can have the file open. */

interface Asker {
  done(rows: EngineAnswer['rows']): void;
  fail(error: Error): void;
  stored?(rows: number): void;
}

function startWorker() {
  const waiting = new Map<number, Asker>();
  let last = 0;
  const worker = new Worker(new URL('./engineWorker', window.location.href));
  const send = (message: EngineMessage, moved: Transferable[] = []) => worker.postMessage(message, moved);
  worker.onmessage = ({ data: { id, error, rows, stored } }: MessageEvent<EngineAnswer>) => {
    const asker = waiting.get(id);
    // Progress only, so the asker stays in the map for the final answer. Compared with undefined
    // because 0 rows is a valid report.
    if (stored !== undefined) return asker?.stored?.(stored);
    waiting.delete(id);
    if (error === undefined) asker?.done(rows);
    else asker?.fail(new Error(error));
  };
  // its script could not be loaded, and the next use begins anew
  worker.onerror = ({ message }) => {
    worker.terminate();
    running = undefined;
    // No answer can come from a terminated worker, so whoever still waits would hang without this.
    for (const { fail } of waiting.values()) fail(new Error(message || 'The database could not be started.'));
  };
  const order = (what: EngineOrder, stored?: Asker['stored']) =>
    new Promise<EngineAnswer['rows']>((done, fail) => {
      waiting.set(++last, { done, fail, stored });
      send({ id: last, order: what });
    });
  return { send, order };
}

let running: ReturnType<typeof startWorker> | undefined;
function worker() {
  running ??= startWorker();
  return running;
}

async function all(text: string, values: readonly Bind[]): Promise<Row[]> {
  // A statement without result columns answers with no rows at all, which becomes an empty list.
  const { names, values: rows } = (await worker().order({ text, values })) ?? { names: [], values: [] };
  return rows.map((row) => {
    const named: Row = {};
    for (let i = 0; i < names.length; i++) named[names[i] as string] = row[i] as Bind;
    return named;
  });
}

async function take(inserts: AsyncIterable<PackedInserts>, ran: (rows: number) => void) {
  const { order, send } = worker();
  // Has to go out before the first insert, as the worker skips inserts that no such order
  // precedes. Until "all" it also skips other orders, which would then never be answered.
  const taken = order({ take: true }, ran);
  taken.catch(() => {}); // told when all is sent
  try {
    // The buffer is moved, not copied, so `insert.packed` is empty for the sender afterwards.
    for await (const insert of inserts) send(insert, [insert.packed.buffer]);
  } finally {
    // Sent even when `inserts` throws, or the worker would go on waiting for more and carry out
    // nothing else.
    send('all');
    await taken;
  }
}

export async function openEngine(name: string): Promise<Engine> {
  await worker().order({ open: name });
  const run = async (text: string, values: readonly Bind[] = []) => void (await worker().order({ text, values }));
  return { exec: run, all, run, take, close: async () => void (await worker().order({ close: true })) };
}

/** A journal that is left behind goes with the next opening. */
export async function deleteDatabase(name: string): Promise<void> {
  await worker().order({ delete: name });
}
