import { InMemoryCache, type InMemoryCacheConfig, type NormalizedCacheObject } from '@apollo/client';
import type { KeyValue } from '@/platform/keyValue';

const DELAY = 1000;

/** A cache that keeps a copy of itself on the device. Clearing it clears the copy. */
export class StoredCache extends InMemoryCache {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private lastWrite: Promise<void> = Promise.resolve();
  private isLoaded = false;

  constructor(
    private storage: KeyValue,
    private key: string,
    config: InMemoryCacheConfig,
  ) {
    super(config);
  }

  /** Takes over the stored copy. One that can't be read is dropped: the backend still has everything. */
  async load(): Promise<void> {
    if (this.isLoaded) return;
    try {
      const text = await this.storage.get(this.key);
      // What came in meanwhile is newer.
      if (text) this.restore({ ...(JSON.parse(text) as NormalizedCacheObject), ...this.extract() });
    } catch (error) {
      console.error('The stored answers of the account backend can not be read', error);
    }
    this.isLoaded = true;
  }

  /** Writes at once what is waiting to be written. */
  flush(): Promise<void> {
    if (this.timer === undefined) return this.lastWrite;
    this.cancel();
    return this.enqueue(() => this.storage.set(this.key, JSON.stringify(this.extract())));
  }

  override async reset(options?: Parameters<InMemoryCache['reset']>[0]): Promise<void> {
    await super.reset(options);
    this.cancel();
    await this.enqueue(() => this.storage.remove(this.key));
  }

  /** Called after every change. */
  protected override broadcastWatches(options?: Parameters<InMemoryCache['broadcastWatches']>[0]) {
    super.broadcastWatches(options);
    if (this.isLoaded) this.timer ??= setTimeout(() => void this.flush(), DELAY);
  }

  private cancel() {
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  private enqueue(step: () => Promise<void>): Promise<void> {
    this.lastWrite = this.lastWrite.then(step).catch((error: unknown) => {
      console.error('The answers of the account backend can not be stored', error);
    });
    return this.lastWrite;
  }
}
