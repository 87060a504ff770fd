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
  /** Fields that are maps of records. */
  records?: readonly string[];
}
export type Plan = Readonly<Record<string, SlicePlan>>;

type Slice = Readonly<Record<string, unknown>>;
type Slices = Readonly<Record<string, Slice>>;

const PREFIX = 'store/';
/** Changes that follow each other quickly are written together. */
const SAVE_DELAY = 100;
const RETRY_DELAY = 5000;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const plainFields = ({ skip = [], records = [] }: SlicePlan, slice: Slice): Slice =>
  Object.fromEntries(Object.entries(slice).filter(([field]) => !skip.includes(field) && !records.includes(field)));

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
    for (const field of slicePlan.records ?? []) {
      const oldRecords = (old[field] ?? {}) as Slice;
      const records = (slice[field] ?? {}) as Slice;
      if (oldRecords === records) continue;
      for (const id of Object.keys({ ...oldRecords, ...records })) {
        if (oldRecords[id] !== records[id]) keys.push(`${key}/${field}/${id}`);
      }
    }
  }
  return keys;
}

function splitKey(plan: Plan, key: string) {
  const [entry, field, ...id] = key.slice(PREFIX.length).split('/');
  const name = Object.keys(plan).find((slice) => plan[slice]?.entry === entry);
  return { name, slicePlan: name === undefined ? undefined : plan[name], field, id: id.join('/') };
}

/** The text of an entry; null when there is nothing to keep. */
function entryText(plan: Plan, state: Slices, key: string): string | null {
  const { name = '', slicePlan, field, id } = splitKey(plan, key);
  const slice = state[name];
  if (!slice || !slicePlan) return null;
  const value = field === undefined ? plainFields(slicePlan, slice) : (slice[field] as Slice | undefined)?.[id];
  return JSON.stringify(value) ?? null;
}

const kind = (value: unknown) => (value === null ? 'null' : Array.isArray(value) ? 'list' : typeof value);

/** The fields that are of the same kind as in a new state; where that has nothing yet, anything may stand. */
const soundFields = (stored: Slice, initial: Slice = {}): Slice =>
  Object.fromEntries(
    Object.entries(stored).filter(([field, value]) =>
      [kind(value), 'null', 'undefined'].includes(kind(initial[field])),
    ),
  );

/** The stored fields of each slice, and what is left of the entries that can't be read or only in part. */
function readEntries(plan: Plan, entries: ReadonlyMap<string, string>, initial: Slices) {
  const slices: Record<string, Record<string, unknown>> = {};
  const damaged = new Map<string, string | null>();
  for (const [key, text] of entries) {
    const { name, field, id } = splitKey(plan, key);
    if (name === undefined) continue;
    let value: unknown;
    try {
      value = JSON.parse(text);
    } catch {
      value = undefined;
    }
    if (!isRecord(value)) {
      damaged.set(key, null);
      continue;
    }
    slices[name] ??= {};
    const slice = slices[name];
    if (field === undefined) {
      const sound = soundFields(value, initial[name]);
      if (Object.keys(sound).length < Object.keys(value).length) damaged.set(key, JSON.stringify(sound));
      Object.assign(slice, sound);
    } else {
      slice[field] ??= {};
      (slice[field] as Record<string, unknown>)[id] = value;
    }
  }
  return { slices, damaged };
}

export interface Persistor {
  /**
   * Resolves when the state is as the user left it; nothing is saved before. Reading starts when this is first asked
   * for, so hold the lock of the only tab by then. Rejects when the device can't be read: ask again to try again.
   */
  readonly restored: Promise<void>;
  /** Writes at once what has changed. */
  flush(): Promise<void>;
  /** Keys of entries that couldn't be read at this start. They are kept under "damaged/". */
  readonly damaged: readonly string[];
}

interface PersistedStore {
  getState(): object;
  subscribe(listener: () => void): unknown;
}

/** `restore` puts the stored fields of the slices over those in the store. */
export function persist(
  store: PersistedStore,
  plan: Plan,
  keyValue: KeyValue,
  restore: (slices: Slices) => void,
): Persistor {
  const state = () => store.getState() as Slices;
  let restored: Promise<void> | undefined;
  let saved: Slices | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let due = Number.POSITIVE_INFINITY;
  const damaged: string[] = [];
  const failed = new Set<string>();

  async function read() {
    const entries = await keyValue.readAll(PREFIX);
    const found = readEntries(plan, entries, state());
    const keys = [...found.damaged.keys()];
    if (keys.length) {
      // moved away: the next change would write over them
      const copies = keys.map((key) => [`damaged/${Date.now()}/${key}`, entries.get(key) ?? ''] as const);
      await keyValue.write(new Map([...copies, ...found.damaged]));
      damaged.push(...keys);
      console.error(`Stored data can't be read and was put aside: ${keys.join(', ')}`);
    }
    saved = found.slices;
    restore(found.slices);
    store.subscribe(() => saveIn(SAVE_DELAY));
    saveIn(SAVE_DELAY);
  }

  /** At the latest: a new change doesn't wait until what failed is tried again. */
  function saveIn(delay: number) {
    const time = Date.now() + delay;
    if (time >= due) return;
    clearTimeout(timer);
    due = time;
    timer = setTimeout(flush, delay);
  }

  async function flush() {
    clearTimeout(timer);
    due = Number.POSITIVE_INFINITY;
    if (!saved) return;
    const now = state();
    const keys = new Set([...failed, ...changedKeys(plan, saved, now)]);
    saved = now;
    failed.clear();
    if (!keys.size) return;
    try {
      await keyValue.write(new Map([...keys].map((key) => [key, entryText(plan, now, key)])));
    } catch (error) {
      console.error('Saving failed and will be tried again', error);
      for (const key of keys) failed.add(key);
      saveIn(RETRY_DELAY);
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
