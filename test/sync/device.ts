/*
 * Runs the app's real store and session on a simulated phone against the in-process backend, and
 * checks the writes it sends. Booting builds a new line, store and session over the disk map,
 * which survives a kill, so a second boot plays a restart. Store changes copy new tracked queries
 * into `issued`; outgoing requests are matched against that list, which adds outcomes to a write
 * or messages to `violations`. The getters reach through `app`, so `boot` must come first.
 */
import { createHash } from 'node:crypto';
import equal from 'fast-deep-equal';
import type { CampaignId } from '@/model/campaign';
import { newId } from '@/platform/crypto';
import type { KeyValue } from '@/platform/keyValue';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createSession } from '@/state/account/online/createSession';
import { campaignWriter } from '@/state/campaigns/useCampaignWriter';
import { getCampaigns, mergeCampaigns } from '@/state/store/campaignSelectors';
import { createAppStore } from '@/state/store/createStore';
import { getTrackedQueries } from '@/state/store/trackedQueriesSlice';
import type { Account } from '@/sync/account';
import type { Merging } from '@/sync/merging';
import { type MutationName, optimisticUpdates } from '@/sync/optimisticUpdates';
import type { Row } from '../../local-backend/graphql/tables';
import { type Backend, type Line, never, STALE_TOKEN, sleep } from './backend';

/** A write that a device has taken on, as seen from outside. */
export interface Issued {
  id: string;
  name: string;
  variables: Row;
  variablesJSON: string;
  contextJSON: string;
  /**
   * Whoever was signed in when the store first showed the write; a later change of user leaves it.
   */
  user: string;
  time: number;
  /** The app was killed while the disk was writing it. Only what the app issues by itself can meet that. */
  cutOff?: boolean;
  /** Before it was sent. */
  undone?: boolean;
  /** What the backend did with each attempt that reached it. */
  outcomes: ('applied' | 'refused')[];
  /** The backend had a true reason. */
  withoutAccess?: boolean;
  /** The connection that took it on, and the one that got an answer. */
  issuedTo: unknown;
  answeredTo?: unknown;
}

const DISK_TIME = 10;

const recordKey = ({ id }: Issued) => `store/trackedQueries/byId/${id}`;

/**
 * Blanks the hash on the sent side only. A row without that column stays as it is, since an added
 * key would make `equal` fail.
 */
const withoutHash = (row: Row) => ('content_hash' in row ? { ...row, content_hash: '' } : row);

/** A write goes out by its own name, or as the replacement of what is known. */
function looksLike({ name, variables }: Issued, operation: string, { known, ...sent }: Row): boolean {
  if (!known) return name === operation && equal(variables, withoutHash(sent));
  // The operation's name is not compared here. A write without a `replacement` yields undefined,
  // which equals no request.
  const { merging } = optimisticUpdates[name as MutationName] as { merging?: Merging<unknown> };
  return equal(merging?.replacement?.(variables).variables, { ...sent, values: withoutHash(sent.values as Row) });
}

/** A phone with the real store, session, links and cache. Its disk is a map that outlives the app. */
export class Device {
  readonly disk = new Map<string, string>();
  readonly issued: Issued[] = [];
  /** The writes in the order in which the backend ran them, repeats included. */
  readonly arrivals: Issued[] = [];
  readonly failures: string[] = [];
  readonly violations: string[] = [];
  /** The campaigns whose screens are open. */
  readonly open = new Set<number>();
  online = true;
  app!: ReturnType<typeof createAppStore>;
  private line!: Line;
  private token: string | undefined;
  private userChanged = () => {};
  private networkChanged = (_: boolean) => {};

  constructor(
    readonly name: string,
    public user: string | undefined,
    private readonly backend: Backend,
  ) {}

  get connection() {
    return this.app.sessions.connection();
  }

  get state() {
    return this.app.store.getState();
  }

  get dispatch() {
    return this.app.store.dispatch;
  }

  /** What the Campaigns tab lists. */
  campaigns() {
    return mergeCampaigns(
      getCampaigns(this.state),
      this.connection?.views.campaigns() ?? [],
      this.state.campaigns_2.all,
    );
  }

  writer(id: CampaignId) {
    return this.dispatch(campaignWriter(id));
  }

  /** Asks for what the screens of a campaign ask for. */
  openCampaign(campaign_id: number): void {
    const reads = this.connection?.reads;
    // Without a connection the campaign is not marked as open, so a later call can still ask.
    if (!reads || this.open.has(campaign_id)) return;
    this.open.add(campaign_id);
    for (const name of ['getCampaign', 'getCampaignGuide', 'getChaosBagResults'] as const)
      reads.demand(name, { campaign_id });
  }

  refreshLists(): void {
    const { reads, userId = '' } = this.connection ?? {};
    for (const name of ['getMyCampaigns', 'getMyDecks'] as const) reads?.demand(name, { userId })();
  }

  async boot(): Promise<void> {
    const line: Line = {
      alive: true,
      online: () => this.online,
      expireToken: () => {
        this.token = STALE_TOKEN;
      },
      onRequest: (name, variables, user) => this.watch(name, variables, user),
    };
    this.line = line;
    const storage = this.storageOf(line);
    const app = createAppStore(storage);
    // Set before the subscription, because `noteRecords` reads the state through it.
    this.app = app;
    app.store.subscribe(() => line.alive && this.noteRecords());
    await app.persistor.restored;
    app.sessions.provide(async () =>
      createSession({
        store: app.store,
        saveStore: app.persistor.flush,
        storage,
        account: this.accountOf(line),
        server: {
          uri: 'http://backend/v1/graphql',
          fetch: this.backend.fetchOf(line),
          WebSocket: this.backend.webSocketOf(line),
        },
        newId,
        sha1: async (text) => createHash('sha1').update(text).digest('hex'),
        reportFailure: ({ message }) => this.failures.push(message),
        // A late report about a former user must not sign out the present one.
        onAccountMissing: async (user) => {
          if (user === this.user) this.signIn(undefined);
        },
        onConnected: (listener) => {
          this.networkChanged = listener;
          listener(this.online);
        },
      }),
    );
    await app.sessions.load();
  }

  /** Disk and network hang for good; closing afterwards only ends its timers. */
  kill(): void {
    // Comes first, so that closing the sockets and finishing disk steps no longer reach the app.
    this.line.alive = false;
    // Cut off means first seen at most 20 ms ago and without a record on disk: a write noted at
    // 1000 is cut off by a kill at 1015, but not by one at 1025. `||=` keeps the verdict of an
    // earlier kill.
    for (const write of this.issued)
      write.cutOff ||= Date.now() - write.time <= 2 * DISK_TIME && !this.disk.has(recordKey(write));
    this.backend.cutSockets(this.line);
    this.connection?.close();
    this.open.clear();
  }

  /**
   * Call it after `boot`: without a line, `cutSockets` would cut those of every device. The flag
   * changes before the listener is told, so a reconnection it starts at once meets the new state.
   */
  setOnline(online: boolean): void {
    this.online = online;
    if (!online) this.backend.cutSockets(this.line);
    this.networkChanged(online);
  }

  signIn(user: string | undefined): void {
    if (user === this.user) return;
    this.user = user;
    this.token = undefined;
    this.open.clear();
    // Comes last, so that the listener finds the new user and no token of the old one.
    this.userChanged();
  }

  /**
   * Each step waits first and then looks whether the app still lives. A write pending at a kill
   * therefore never reaches the map, and its promise never settles, so the dead app's code does
   * not go on.
   */
  private storageOf(line: Line): KeyValue {
    const memory = memoryKeyValue(this.disk);
    const slow =
      <Args extends unknown[], Result>(step: (...args: Args) => Promise<Result>) =>
      async (...args: Args) => {
        await sleep(DISK_TIME);
        return line.alive ? step(...args) : never;
      };
    const { get, set, remove, readAll, write } = memory;
    return { get: slow(get), set: slow(set), remove: slow(remove), readAll: slow(readAll), write: slow(write) };
  }

  private accountOf(line: Line): Account {
    const { backend } = this;
    return {
      userId: () => this.user,
      subscribe: (listener) => {
        this.userChanged = listener;
        return () => {};
      },
      getToken: async (userId, renew) => {
        const issue = () => backend.services.tokens.issue(userId);
        // Only a renewal crosses the network and can fail there. Otherwise the held token is
        // handed out as it is, even a stale one, until the app asks to renew.
        const token = renew ? await backend.carry(line, 'token', issue) : (this.token ?? issue());
        // The user may have changed during the wait: if bob signs in while ann's renewal is under
        // way, her token must not be kept as his.
        if (userId !== this.user) return undefined;
        this.token = token;
        return token;
      },
      call: (name, args) => {
        const authorization = `Bearer ${backend.services.tokens.issue(this.user ?? '')}`;
        return backend.carry(line, name, () => backend.services.functions.call(name, args, authorization) as never);
      },
    };
  }

  private noteRecords() {
    for (const { id, name, variablesJSON, contextJSON } of getTrackedQueries(this.state)) {
      // Writes are known by id across boots, so one restored from disk keeps its first user, time
      // and outcomes. Those that leave the store stay in `issued`.
      const known = this.issued.find((write) => write.id === id);
      // A merged write is stored anew each time before it goes out.
      if (known && (known.contextJSON !== contextJSON || known.variablesJSON !== variablesJSON)) {
        Object.assign(known, { contextJSON, variablesJSON, variables: JSON.parse(variablesJSON) });
      }
      if (known) continue;
      this.issued.push({
        issuedTo: this.connection,
        id,
        name,
        contextJSON,
        variablesJSON,
        variables: JSON.parse(variablesJSON),
        user: this.user ?? '',
        time: Date.now(),
        outcomes: [],
      });
    }
  }

  /** A request carries no id: it is the oldest stored write that looks like it. */
  private watch(name: string, variables: Row, user: string) {
    const { connection } = this;
    const alike = this.issued.filter(
      (write) => this.state.trackedQueries.byId[write.id] && looksLike(write, name, variables),
    );
    // `issued` is in order of first sight, so the first match is the oldest. Matches of other
    // users remain in `alike` for the check below.
    const write = alike.find((each) => each.user === user);
    const uploading = Object.values(this.state.campaigns_2.all).some(({ unfinishedUpload }) => unfinishedUpload);
    const isWrite = Object.hasOwn(optimisticUpdates, name) || 'known' in variables;
    // An unmatched write is tolerated only while some campaign has an unfinished upload and no
    // other user has a write like it.
    if (!write && isWrite && (alike.length || !uploading)) {
      this.violations.push(`${name} went out as ${user}, who has no such write waiting`);
    }
    if (write && !this.disk.has(recordKey(write))) this.violations.push(`${name} went out unstored`);
    // A repeat is allowed after a lost answer, or over a new connection.
    if (write && write.answeredTo === connection) this.violations.push(`${name} was repeated after its answer`);
    return {
      name: write?.name ?? name,
      // Runs once the backend has handled the request, even if the answer is then lost: such a
      // write has an outcome but gets no `answeredTo` from that attempt.
      ran: (refused: boolean) => {
        if (!write) return;
        write.outcomes.push(refused ? 'refused' : 'applied');
        write.withoutAccess ||= !this.backend.isMember(user, variables.campaign_id);
        this.arrivals.push(write);
      },
      answered: () => {
        if (write) write.answeredTo = connection;
      },
    };
  }
}

/**
 * The user is part of the key, so equal serialization keys of two users stay apart.
 */
export const keyOf = ({ name, variables, user }: Issued): string =>
  `${user} ${optimisticUpdates[name as MutationName].serializationKey(variables as never)}`;
