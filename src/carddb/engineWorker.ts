import { errorMessage } from '@/model/errorMessage';
import { startSqlite } from '@/platform/browserSqlite';
import { messagesOf } from '@/platform/messages';
import type { Bind } from './sql';

/** SQLite beside the page (`engine.web.ts`). Carries out one order after the other. */

export type EngineOrder =
  | { open: string }
  | { delete: string }
  | { close: true }
  /** One statement with values, or any number without. */
  | { text: string; values: readonly Bind[] }
  /** The inserts that follow, up to "all". */
  | { take: true };

/** Statements in UTF-8, with a NUL at their end. */
export interface PackedInserts {
  packed: Uint8Array<ArrayBuffer>;
  rows: number;
}

export type EngineMessage = { id: number; order: EngineOrder } | PackedInserts | 'all';

export interface EngineAnswer {
  id: number;
  error?: string;
  /** Of a statement that reads. */
  rows?: { names: string[]; values: Bind[][] };
  /** The order isn't carried out yet, but so many further rows are stored. */
  stored?: number;
}

const ROW = 100;

let starting: ReturnType<typeof startSqlite> | undefined;

/** When its files can't be had, the next order tries anew. */
function started() {
  starting ??= startSqlite();
  starting.catch(() => {
    starting = undefined;
  });
  return starting;
}

const answer = (message: EngineAnswer) => postMessage(message);
const { next } = messagesOf<EngineMessage>(globalThis);
let database = 0;

async function use(text: string, given: readonly Bind[]): Promise<EngineAnswer['rows']> {
  const { sqlite } = await started();
  let names: string[] = [];
  const values: Bind[][] = [];
  for await (const statement of sqlite.statements(database, text)) {
    sqlite.bind_collection(statement, given);
    while ((await sqlite.step(statement)) === ROW) values.push(sqlite.row(statement));
    names = sqlite.column_names(statement);
  }
  return names.length ? { names, values } : undefined;
}

/** What follows a failed insert is left out, since SQLite may have ended the transaction. */
async function take(stored: (rows: number) => void) {
  const { execute } = await started();
  let failure: unknown;
  for (let insert = await next(); insert !== 'all'; insert = await next()) {
    if (failure || !('packed' in insert)) continue;
    try {
      execute(database, insert.packed);
    } catch (error) {
      failure = error;
    }
    stored(insert.rows);
  }
  if (failure) throw failure;
}

async function carryOut(id: number, order: EngineOrder): Promise<EngineAnswer['rows']> {
  if ('text' in order) return use(order.text, order.values);
  if ('take' in order) return void (await take((stored) => answer({ id, stored })));
  const { sqlite, files } = await started();
  if ('open' in order) database = await sqlite.open_v2(order.open);
  else if ('close' in order) await sqlite.close(database);
  else {
    files.jDelete(order.delete, 0);
    // the next order opens them anew, and makes those again that the browser has dropped
    await files.close();
    starting = undefined;
  }
}

async function work() {
  // the first order comes when the page has time for it
  started().catch(() => {});
  for (;;) {
    const message = await next();
    if (message === 'all' || 'packed' in message) continue;
    const { id, order } = message;
    try {
      answer({ id, rows: await carryOut(id, order) });
    } catch (error) {
      answer({ id, error: errorMessage(error) });
    }
  }
}

void work();
