import { isRecord, type Reader } from '@/model/reading';
import type { KeyValue } from '@/platform/keyValue';

/**
 * Keeps the slices of a store in the key-value store. Each slice has one entry; maps of records are kept record by
 * record, so that one answer or one deck is written without the others.
 */

/** How one slice is stored. */
export interface SlicePlan {
  /** Name of its entry. Stored data depends on it. */
  entry: string;
  /** Fields that last only while the app runs. */
  skip?: readonly string[];
  /** Fields that are maps of records, each with the reader of its records. */
  records?: Readonly<Record<string, Reader<object>>>;
  /** Reads the other fields. */
  read?: Reader<object>;
}
export type Plan = Readonly<Record<string, SlicePlan>>;

type Slice = Readonly<Record<string, unknown>>;
type Slices = Readonly<Record<string, Slice>>;

const PREFIX = 'store/';
/** After a write, so that a burst of changes makes few of them. */
const REST = 20;
const RETRY_DELAY = 5000;
const PATIENCE = 10_000;

const plainFields = ({ skip = [], records = {} }: SlicePlan, slice: Slice): Slice =>
  Object.fromEntries(
    Object.entries(slice).filter(([field]) => !skip.includes(field) && !Object.hasOwn(records, field)),
  );

/** Keys of the entries that differ between two states. */
function changedKeys(plan: Plan, before: Slices, after: Slices): string[] {
  const keys: string[] = [];
  for (const [name, slicePlan] of Object.entries(plan)) {
    const old = before[name] ?? {};
    const slice = after[name] ?? {};
    if (old === slice) continue;
    const key = `${PREFIX}${slicePlan.entry}`;
    const fields = Object.keys({ ...plainFields(slicePlan, old), ...plainFields(slicePlan, slice) });
    if (fields.some((field) => old[field] !== slice[field])) {
      keys.push(key);
    }
    for (const field of Object.keys(slicePlan.records ?? {})) {
      const oldRecords = (old[field] ?? {}) as Slice;
      const records = (slice[field] ?? {}) as Slice;
      if (oldRecords === records) continue;
      for (const id in records) if (oldRecords[id] !== records[id]) keys.push(`${key}/${field}/${id}`);
      for (const id in oldRecords) if (!Object.hasOwn(records, id)) keys.push(`${key}/${field}/${id}`);
    }
  }
  return keys;
}

const KEY = new RegExp(`^${PREFIX}([^/]*)(?:/([^/]*)/?(.*))?$`, 's');

function splitKey(plan: Plan, key: string) {
  const [, entry, field, id = ''] = KEY.exec(key) ?? [];
  for (const name in plan) if (plan[name]?.entry === entry) return { name, slicePlan: plan[name], field, id };
  return { field, id };
}

/** The text of an entry; null when there is nothing to keep. */
function entryText(plan: Plan, state: Slices, key: string): string | null {
  const { name = '', slicePlan, field, id } = splitKey(plan, key);
  const slice = state[name];
  if (!slice || !slicePlan) return null;
  const value = field === undefined ? plainFields(slicePlan, slice) : (slice[field] as Slice | undefined)?.[id];
  return JSON.stringify(value) ?? null;
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A default in place of a wrong value is no news; a missing answer or result is. */
const lostItems = (stored: Slice, read: Slice) =>
  Object.entries(read).some(([field, list]) => {
    const before = stored[field];
    return Array.isArray(list) && Array.isArray(before) && list.length < before.length;
  });

/** The stored fields of each slice, what is left of the entries that had faults, and which of them lost something. */
function readEntries(plan: Plan, entries: ReadonlyMap<string, string>) {
  const slices: Record<string, Record<string, unknown>> = {};
  const repaired = new Map<string, string | null>();
  const damaged: string[] = [];
  for (const [key, text] of entries) {
    const { name, slicePlan, field, id } = splitKey(plan, key);
    if (name === undefined || !slicePlan) continue;
    const read = field === undefined ? (slicePlan.read ?? ((value) => value)) : slicePlan.records?.[field];
    if (!read) continue;
    const stored = parse(text);
    const value = isRecord(stored) ? (read(stored) as Slice | undefined) : undefined;
    if (!value || value !== stored) {
      repaired.set(key, value ? JSON.stringify(value) : null);
      if (!value || lostItems(stored as Slice, value)) damaged.push(key);
    }
    if (!value) continue;
    slices[name] ??= {};
    const slice = slices[name];
    if (field === undefined) {
      Object.assign(slice, plainFields(slicePlan, value));
    } else {
      slice[field] ??= {};
      (slice[field] as Record<string, unknown>)[id] = value;
    }
  }
  return { slices, repaired, damaged };
}

interface Persistor {
  /**
   * Resolves when the state is as the user left it; nothing is saved before. Reading starts when this is first asked
   * for, so hold the lock of the only tab by then. Rejects when the device can't be read: ask again to try again.
   */
  readonly restored: Promise<void>;
  /** Writes what has changed as soon as no other write is running. Resolves after the try, also when it failed. */
  flush(): Promise<void>;
  /** Keys of entries that were lost at this start, whole or in part. They are kept under "damaged/". */
  readonly damaged: readonly string[];
}

interface PersistedStore {
  getState(): object;
  subscribe(listener: () => void): unknown;
}

interface Owner {
  /** Puts the stored fields of the slices over those in the store. `faulty`: keys of entries that had to be repaired. */
  restore(slices: Slices, faulty: readonly string[]): void;
  /** Called when saving begins to fail; what it returns is called when everything is saved again. */
  warn(): () => void;
}

/** A device that never answers must not end all saving. Should it come to the write later, the next one holds it too. */
function answered(writing: Promise<void>): Promise<void> {
  return new Promise((done, fail) => {
    const timer = setTimeout(() => fail(new Error('The storage does not answer')), PATIENCE);
    writing.then(done, fail).finally(() => clearTimeout(timer));
  });
}

/** One write runs at a time and holds all that differs from the last one that worked: the device only ever has a state that existed. */
export function persist(store: PersistedStore, plan: Plan, keyValue: KeyValue, { restore, warn }: Owner): Persistor {
  const state = () => store.getState() as Slices;
  let restored: Promise<void> | undefined;
  /** What the device holds. */
  let saved: Slices | undefined;
  /** Faulty entries as they were found and as they were repaired. They go with the first write, which may replace them. */
  let repairs: (readonly [string, string | null])[] = [];
  let running = Promise.resolve();
  let next: Promise<void> | undefined;
  let resting = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let endWarning: (() => void) | undefined;
  const damaged: string[] = [];

  async function read() {
    const entries = await keyValue.readAll(PREFIX);
    const found = readEntries(plan, entries);
    const faulty = [...found.repaired.keys()];
    const copies = faulty.map((key) => [`damaged/${Date.now()}/${key}`, entries.get(key) ?? ''] as const);
    repairs = [...copies, ...found.repaired];
    damaged.push(...found.damaged);
    if (damaged.length) console.error(`Stored data can't be read and was put aside: ${damaged.join(', ')}`);
    saved = found.slices;
    restore(found.slices, faulty);
    store.subscribe(() => {
      if (!resting) void flush();
    });
    rest();
  }

  /** Changes gather meanwhile. */
  function rest() {
    resting = true;
    timer = setTimeout(flush, REST);
  }

  /** Never within the running code: actions that are dispatched together are written together. */
  function flush(): Promise<void> {
    next ??= running.then(() => {
      next = undefined;
      return write();
    });
    running = next;
    return next;
  }

  async function write() {
    clearTimeout(timer);
    resting = false;
    if (!saved) return;
    const now = state();
    try {
      const changed = changedKeys(plan, saved, now).map((key) => [key, entryText(plan, now, key)] as const);
      const changes = new Map([...repairs, ...changed]);
      if (changes.size) {
        resting = true;
        await answered(keyValue.write(changes));
        rest();
      }
      saved = now;
      repairs = [];
      endWarning?.();
      endWarning = undefined;
    } catch (error) {
      console.error('Saving failed and will be tried again', error);
      endWarning ??= warn();
      // a new change doesn't wait for the next try
      resting = false;
      timer = setTimeout(flush, state() === now ? RETRY_DELAY : REST);
    }
  }

  return {
    get restored() {
      restored ??= read().catch((error) => {
        restored = undefined;
        throw error;
      });
      return restored;
    },
    flush,
    damaged,
  };
}
