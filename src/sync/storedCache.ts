import { InMemoryCache, type NormalizedCache, type NormalizedCacheObject } from '@apollo/client';
import { possibleTypes } from '@/backend/api.generated';
import type { KeyValue } from '@/platform/keyValue';
import { cacheRules } from './cacheRules';

const PREFIX = 'backendCache/';
const DELAY = 1000;
const WAITING = 'waiting';

const prefixOf = (userId: string) => `${PREFIX}${encodeURIComponent(userId)}/`;

/** Removes the stored answers of every account but the given one, and hands back those that stay. */
export async function purgeStoredCaches(storage: KeyValue, keptUserId?: string): Promise<Map<string, string>> {
  const entries = await storage.readAll(PREFIX);
  const others = [...entries.keys()].filter((key) => keptUserId === undefined || !key.startsWith(prefixOf(keptUserId)));
  if (others.length) await storage.write(new Map(others.map((key) => [key, null])));
  for (const key of others) entries.delete(key);
  return entries;
}

/**
 * What the backend has told one account, with the effects of its waiting writes on top. Only the former is kept on
 * the device, row by row: each answer is stored before the next write goes out, which must stay cheap.
 */
export class StoredCache extends InMemoryCache {
  private stored: NormalizedCacheObject | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private lastWrite: Promise<void> = Promise.resolve();
  private changing = false;

  constructor(
    private readonly storage: KeyValue,
    readonly userId: string,
    private readonly onChange: () => void,
  ) {
    super({ possibleTypes, typePolicies: cacheRules });
  }

  /** The rows as screens see them; within `confirm` or `overlay`, the layer that is being written. */
  get rows(): NormalizedCache {
    // The public calls go through a selection, which costs more than a handler's whole work and can't add a field.
    return (this as unknown as { optimisticData: NormalizedCache }).optimisticData;
  }

  /** Whether it has taken in something whose storing hasn't begun. */
  get isAhead(): boolean {
    return this.timer !== undefined;
  }

  /** Takes over the stored copy. One that can't be read is dropped: the backend still has everything. */
  async load(): Promise<void> {
    const start = prefixOf(this.userId).length;
    try {
      const entries = [...(await purgeStoredCaches(this.storage, this.userId))];
      this.stored = Object.fromEntries(entries.map(([key]) => [key.slice(start), {}]));
      this.restore(Object.fromEntries(entries.map(([key, text]) => [key.slice(start), JSON.parse(text)])));
      this.stored = this.confirmedRows();
      this.gc();
    } catch (error) {
      console.error('The stored answers of the account backend can not be read', error);
      this.stored ??= {};
    }
  }

  /** Shows one more waiting write. */
  overlay(show: () => void): void {
    this.change(() => this.recordOptimisticTransaction(show, WAITING));
  }

  /** Takes in what the backend said. With `showWaiting`, the waiting writes are laid over it anew in the same step. */
  confirm(update: () => void, showWaiting?: () => void): void {
    this.change(() => {
      this.batch({ update, optimistic: false });
      if (!showWaiting) return;
      this.removeOptimistic(WAITING);
      this.recordOptimisticTransaction(showWaiting, WAITING);
    });
    this.timer ??= setTimeout(() => void this.flush(), DELAY);
  }

  /** Writes the changed rows at once. Rows that fail go with the next write. */
  flush(): Promise<void> {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.lastWrite = this.lastWrite
      .then(() => this.storeChanges())
      .catch((error: unknown) => console.error('The answers of the account backend can not be stored', error));
    return this.lastWrite;
  }

  /** Nothing is stored from now on. */
  close(): void {
    clearTimeout(this.timer);
    this.stored = undefined;
  }

  protected override broadcastWatches(options?: Parameters<InMemoryCache['broadcastWatches']>[0]) {
    super.broadcastWatches(options);
    if (!this.changing) this.onChange();
  }

  private change(steps: () => void) {
    this.changing = true;
    try {
      steps();
    } finally {
      this.changing = false;
    }
    this.onChange();
  }

  private confirmedRows(): NormalizedCacheObject {
    const rows = this.extract();
    // It would keep every row that was ever written from being collected at the next start.
    delete rows.__META;
    return rows;
  }

  private async storeChanges() {
    const before = this.stored;
    if (!before) return;
    const now = this.confirmedRows();
    const prefix = prefixOf(this.userId);
    const changes = new Map<string, string | null>();
    for (const id in now) if (now[id] !== before[id]) changes.set(prefix + id, JSON.stringify(now[id]));
    for (const id in before) if (!now[id]) changes.set(prefix + id, null);
    if (changes.size) await this.storage.write(changes);
    if (this.stored) this.stored = now;
  }
}
