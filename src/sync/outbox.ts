import { CombinedGraphQLErrors } from '@apollo/client';
import equal from 'fast-deep-equal';
import type { TrackedQuery } from '@/model/actions';
import { isRecord } from '@/model/reading';
import type { AccountClient } from './clients';
import type { DrawnBefore } from './drawMerging';
import type { Fields } from './handlers/rows';
import { isRefusal } from './links';
import type { Change, Newest, Overtaken } from './merging';
import {
  type MutationName,
  type MutationVariables,
  optimisticUpdates,
  type TrackedMutation,
} from './optimisticUpdates';
import type { StoredCache } from './storedCache';

/** Where waiting writes outlive the app, those of all accounts in the order in which they were made. */
export interface WriteRecords {
  all(): TrackedQuery[];
  /** Both resolve when the device has the change. A record with the id of another takes its place. */
  add(record: TrackedQuery): Promise<void>;
  remove(id: string): Promise<void>;
}

interface OutboxOptions {
  cache: StoredCache;
  client: AccountClient;
  records: WriteRecords;
  newId(): string;
  /** As the backend last told the rows, and as they are now. */
  cached: Newest;
  newest: Newest;
  /** Whether the two differ by no more than what is on its way. */
  isLive(campaignId: number): boolean;
  /** Whether the backend answers at all. */
  isReached(): Promise<boolean>;
  /** Digests are asynchronous, and a write must take its place at once: a deck gets its hash when it is sent. */
  hashDeck(content: unknown): Promise<string>;
  /** The backend will never take this write, and its effect is gone from the screens. */
  onRefused(write: WaitingWrite): void;
  /** A write has waited for minutes although the device is online. Told once, until all have gone through. */
  onDelayed(): void;
  /** The write was overtaken, and must be taken back with all that follows from it. */
  onOvertaken(write: WaitingWrite, by: Overtaken['overtakenBy']): void;
  /** Called as a write goes out; what it returns is called when its answer is in the cache. */
  onSend(): (applied?: WaitingWrite) => void;
}

export type WaitingWrite = { [N in MutationName]: { name: N; variables: MutationVariables<N> } }[MutationName];

interface Write {
  id: string;
  name: MutationName;
  variables: Fields;
  optimisticResponse: Fields;
  /** The values that the change started from; nothing for a write that replaces whatever is there. */
  from?: Fields;
  /** An attempt got no answer, or is still waiting for it: the row may hold the change. */
  isSent?: boolean;
  /** An answer or news has shown the change since, so its own answer no longer matters. */
  hasArrived?: boolean;
  /** Both as in `Change`, of the current attempt. */
  known?: Fields;
  lostAnswer?: Fields;
  isBehind?: boolean;
  /** How often the backend has said no. */
  refusals: number;
  stored: Promise<void>;
}

/** After the first attempt without an answer. Each pause is twice as long as the one before. */
const PAUSE = 300;
const LONGEST_PAUSE = 5000;
/** A refusal may be the backend's bad moment. */
const PATIENCE = 4;
/** For a write to wait while the device is online. */
const LONG = 3 * 60_000;
/** One attempt and the pause after it take longer only while the device sleeps. */
const LONGEST_TRY = 40_000;
/** Laying more waiting writes than this over the cache anew for every answer would make a long replay crawl. */
const FEW = 8;
const CATCH_UP = 2000;

const mutationOf = ({ name }: Pick<Write, 'name'>) => optimisticUpdates[name] as unknown as TrackedMutation<Fields>;

const isChange = (write: Write): write is Write & Change => write.from !== undefined;

/**
 * The writes of one account on their way. Each shows at once, is stored before it is sent, and holds back the later
 * ones of its key until the backend has answered it, however long that takes.
 */
export class Outbox {
  private readonly writes = new Set<Write>();
  private readonly lines = new Map<string, Write[]>();
  private readonly sleepers = new Set<() => void>();
  private readonly watchers = new Set<() => void>();
  private catchUp: ReturnType<typeof setTimeout> | undefined;
  private isOpen = false;
  private isEnded = false;
  private isDelayed = false;
  /** How many writes in a row were taken only without their condition. */
  private unconditional = 0;

  constructor(private readonly options: OutboxOptions) {}

  /** Takes up what earlier runs left. The writes of other accounts stay stored until those sign in. */
  replay(): void {
    for (const record of this.options.records.all()) {
      const write = this.readRecord(record);
      if (write) this.enqueue(write);
    }
    this.confirm(() => {}, true);
  }

  /**
   * Resolves when the write is stored. With `from`, the values that it started from, only its change is written: what
   * others have entered meanwhile stays.
   */
  write<N extends MutationName>(
    name: N,
    given: MutationVariables<N>,
    optimisticResponse: Fields = {},
    from?: Partial<MutationVariables<N>> | DrawnBefore,
  ): Promise<void> {
    const { cache, newId } = this.options;
    // Through its text, so that it shows now what it will show after a restart.
    const { variables, ...context } = JSON.parse(JSON.stringify({ variables: given, optimisticResponse, from }));
    const write: Write = { id: newId(), name, variables, ...context, refusals: 0, stored: Promise.resolve() };
    const stored = this.store(write);
    write.stored = stored;
    this.enqueue(write);
    cache.overlay(() => this.show(write));
    // After a restart it shows only on top of its rows, which may have come a moment ago.
    if (cache.isAhead) void cache.flush();
    return stored;
  }

  waiting(): WaitingWrite[] {
    return [...this.writes].map(({ name, variables }) => ({ name, variables }) as WaitingWrite);
  }

  /** Drops waiting writes that have no place any more, and their effect on the screens. One that is sent may arrive. */
  takeBack(isMeant: (write: WaitingWrite, isSent: boolean) => boolean): void {
    const meant = [...this.writes].filter((each) => isMeant(each as unknown as WaitingWrite, !!each.isSent));
    if (!meant.length) return;
    for (const write of meant) {
      this.writes.delete(write);
      void this.options.records.remove(write.id);
    }
    this.confirm(() => {}, true);
    for (const tell of [...this.watchers]) tell();
  }

  /** Whether the writes, or those to some campaigns, were all answered within the time. */
  drained(within: number, campaignIds?: number[]): Promise<boolean> {
    const counts = ({ variables }: Write) => campaignIds?.includes(variables.campaign_id as number) ?? true;
    const busy = () => {
      for (const write of this.writes) if (counts(write)) return true;
      return false;
    };
    return new Promise((resolve) => {
      const finish = () => {
        clearTimeout(timer);
        this.watchers.delete(check);
        resolve(!busy());
      };
      const check = () => {
        if (!busy() || !this.isOpen) finish();
      };
      const timer = setTimeout(finish, within);
      this.watchers.add(check);
      check();
    });
  }

  /** Takes news of the backend into the cache, under the waiting writes. Unless `urgent`, they may hide it a moment. */
  confirm(update: () => void, urgent: boolean): void {
    if (this.isEnded) return;
    if (!urgent && this.writes.size > FEW) {
      this.options.cache.confirm(update);
      this.catchUp ??= setTimeout(() => this.confirm(() => {}, true), CATCH_UP);
      return;
    }
    clearTimeout(this.catchUp);
    this.catchUp = undefined;
    const { cache } = this.options;
    cache.confirm(update, () => {
      for (const write of this.writes) {
        if (write.isSent && isChange(write)) write.hasArrived ||= mutationOf(write).merging?.isCached?.(cache, write);
      }
      // What has arrived shows as the backend has it.
      for (const write of this.writes) if (!write.hasArrived) this.show(write);
    });
  }

  /** Nothing is sent while it is closed, as it is at first. */
  setOpen(isOpen: boolean): void {
    this.isOpen = isOpen && !this.isEnded;
    for (const tell of [...this.sleepers, ...this.watchers]) tell();
  }

  /** The records stay for the account's next sign-in. */
  end(): void {
    this.isEnded = true;
    clearTimeout(this.catchUp);
    this.setOpen(false);
  }

  /** For an account that is gone: nobody will ever send its writes. */
  discard(): void {
    this.end();
    for (const { id } of this.writes) void this.options.records.remove(id);
  }

  private store({ id, name, variables, optimisticResponse, from, isSent }: Write): Promise<void> {
    const { cache, records } = this.options;
    const contextJSON = JSON.stringify({ userId: cache.userId, optimisticResponse, from, isSent });
    return records.add({ id, name, variablesJSON: JSON.stringify(variables), contextJSON });
  }

  private readRecord({ id, name, variablesJSON, contextJSON }: TrackedQuery): Write | undefined {
    try {
      const { userId = this.options.cache.userId, optimisticResponse = {}, ...sent } = JSON.parse(contextJSON);
      // Whether a write without `from` went out isn't stored.
      const { from, isSent = !from } = sent;
      if (userId !== this.options.cache.userId) return undefined;
      const variables: unknown = JSON.parse(variablesJSON);
      if (Object.hasOwn(optimisticUpdates, name) && isRecord(variables)) {
        const context = { optimisticResponse, from, isSent, refusals: 0, stored: Promise.resolve() };
        return { id, name: name as MutationName, variables, ...context };
      }
    } catch (error) {
      console.error('A waiting write can not be read', error);
    }
    console.log(`Something weird here, we cannot handle tracked query: ${name}`);
    return undefined;
  }

  private show(write: Write) {
    const { cache } = this.options;
    const { merging, update } = mutationOf(write);
    const merged = isChange(write) && merging?.inCache?.(cache, write);
    update?.(cache, merged || write.variables, write.optimisticResponse);
  }

  private enqueue(write: Write) {
    this.writes.add(write);
    const key = mutationOf(write).serializationKey(write.variables);
    const line = this.lines.get(key);
    if (line) line.push(write);
    else void this.run(key, [write]);
  }

  private async run(key: string, line: Write[]) {
    this.lines.set(key, line);
    for (let write = line.shift(); write && !this.isEnded; write = line.shift()) {
      await write.stored;
      let pause = PAUSE;
      let waited = 0;
      while (!this.isEnded && this.writes.has(write)) {
        const begun = Date.now();
        if (write.hasArrived || (this.isOpen && (await this.send(write)))) {
          await this.remove(write);
          break;
        }
        await this.sleep(pause);
        pause = Math.min(2 * pause, LONGEST_PAUSE);
        waited = this.isOpen ? waited + Math.min(Date.now() - begun, LONGEST_TRY) : 0;
        if (waited > LONG) this.tellDelayed();
      }
    }
    this.lines.delete(key);
  }

  /**
   * In this order, and before the next write of the key: whenever the app is stopped, the next start shows this write,
   * and repeats none that a later one has followed.
   */
  private async remove(write: Write) {
    const { cache, records } = this.options;
    this.writes.delete(write);
    await cache.flush();
    await records.remove(write.id);
    if (!this.writes.size) this.isDelayed = false;
    for (const tell of [...this.watchers]) tell();
  }

  private tellDelayed() {
    if (!this.isDelayed) this.options.onDelayed();
    this.isDelayed = true;
  }

  /** Until the line opens, or for a while when it is open. */
  private sleep(pause: number): Promise<void> {
    return new Promise((resolve) => {
      const wake = () => {
        clearTimeout(timer);
        this.sleepers.delete(wake);
        resolve();
      };
      const timer = this.isOpen ? setTimeout(wake, pause) : undefined;
      this.sleepers.add(wake);
      if (this.isEnded) wake();
    });
  }

  /** Maybe the backend takes no conditions: the last attempt does without, and after a few such writes all do. */
  private takesCondition({ refusals }: Write): boolean {
    return refusals < PATIENCE - 1 && this.unconditional < PATIENCE;
  }

  /** Lays the change over the newest values. A sum mustn't be sent twice, so it is stored first. */
  private async rebase(write: Write & Change): Promise<void> {
    const { cached, newest, isLive, onOvertaken } = this.options;
    const { merging } = mutationOf(write);
    const { variables, from, isSent } = write;
    // Without a condition, only the newest values keep what others have written.
    const isBehind = write.isBehind || !this.takesCondition(write);
    const before = { variables, from, isSent, isBehind };
    // On a condition, values that are a little old only cost another attempt.
    const isKnown = merging?.replacement && !isSent && !isBehind && isLive(Number(variables.campaign_id));
    const change = await merging?.rebase(before, isKnown ? cached : newest);
    if (!change || this.isEnded || !this.writes.has(write)) return;
    if ('overtakenBy' in change) return onOvertaken(write as unknown as WaitingWrite, change.overtakenBy);
    const { known, lostAnswer, ...merged } = change;
    // The row still holds what the backend didn't take for it.
    if (write.isBehind && known && equal(known, write.known)) write.refusals += 1;
    const isStored = equal({ ...before, ...merged }, before);
    Object.assign(write, merged, { known, lostAnswer });
    if (!lostAnswer && !isStored) await this.store(write);
  }

  /** Nothing comes back when the row held something else than was known. */
  private async request(write: Write, variables: Fields): Promise<Record<string, Fields | null> | undefined> {
    const { client } = this.options;
    const { mutation, answer, merging } = mutationOf(write);
    const { known, lostAnswer } = write;
    if (lostAnswer) return { [`${answer}`]: lostAnswer };
    const replacement = known && merging?.replacement?.(variables);
    if (replacement && this.takesCondition(write)) {
      const given = { ...replacement.variables, known } as never;
      const [row] = (await client.request(replacement.mutation, given, true)).written?.returning ?? [];
      if (row) this.unconditional = 0;
      return row && { [`${answer}`]: row };
    }
    const data = (await client.request(mutation, variables, true)) as Record<string, Fields>;
    if (replacement) this.unconditional += 1;
    return data;
  }

  /** Whether the backend said no for good. */
  private async isRefused(write: Write, error: unknown): Promise<boolean> {
    if (!isRefusal(error)) return false;
    write.refusals += 1;
    if (write.refusals < PATIENCE) return false;
    if (CombinedGraphQLErrors.is(error) || (await this.options.isReached())) return true;
    // What stands before the backend refuses everything, as while that is restarted.
    write.refusals = 0;
    return false;
  }

  /**
   * Whether an attempt without an answer has arrived is plain only until others write, who may enter the same: it hasn't
   * while the row holds what it was to replace. One that takes its time may still arrive.
   */
  private async lookFor(write: Write & Change): Promise<void> {
    if (!write.known || !this.isOpen) return;
    const { variables, from, isSent } = write;
    const merged = mutationOf(write).merging?.rebase({ variables, from, isSent }, this.options.newest);
    const found = await merged?.catch(() => undefined);
    if (!found || !('known' in found) || !equal(found.known, write.known)) return;
    if (this.isEnded || !this.writes.has(write)) return;
    Object.assign(write, { isSent: false, hasArrived: false });
    await this.store(write);
  }

  /** Whether the backend has decided on the write. */
  private async send(write: Write): Promise<boolean> {
    const { cache, hashDeck, onRefused, onSend } = this.options;
    const { answer, update } = mutationOf(write);
    let onAnswer = onSend();
    let { variables } = write;
    let row: Fields | null = null;
    /** Another device has moved or deleted the deck: the cache must not tell that this version has arrived. */
    let isLost = false;
    try {
      const { isSent, from } = write;
      if (isChange(write)) await this.rebase(write);
      else write.isSent = true;
      if (this.isEnded) return false;
      if (!this.writes.has(write)) return true;
      // A row that was there before is as old as the question for it.
      if (!write.lostAnswer) onAnswer = onSend();
      ({ variables } = write);
      if (variables.content_hash === '') variables = { ...variables, content_hash: await hashDeck(variables.content) };
      const data = await this.request(write, variables);
      if (!data) {
        // Only an earlier attempt from the same values can still have brought the change.
        const mayBeThere = isSent && equal(from, write.from);
        Object.assign(write, { isSent: mayBeThere, hasArrived: mayBeThere && write.hasArrived, isBehind: true });
        return this.send(write);
      }
      row = answer ? (data[answer] ?? null) : {};
      isLost = data.update_campaign_deck?.affected_rows === 0;
    } catch (error) {
      if (!(await this.isRefused(write, error))) {
        if (isChange(write) && (error as Error).name !== 'TimeoutError') await this.lookFor(write);
        // Only an answer tells that the backend didn't take the condition.
        write.known = undefined;
        return false;
      }
    }
    if (this.isEnded) return false;
    this.writes.delete(write);
    this.confirm(() => row && !isLost && update?.(cache, variables, row), !row);
    onAnswer(row ? ({ name: write.name, variables } as WaitingWrite) : undefined);
    if (!row) onRefused({ name: write.name, variables } as WaitingWrite);
    const late = row && isChange(write) && mutationOf(write).merging?.late?.(write, row);
    if (late) await this.write(late.write, late.variables as never, {}, late.from);
    return true;
  }
}
