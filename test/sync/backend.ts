import { makeServer } from 'graphql-ws';
import type { CampaignNotes, ScenarioResult } from '@/model/campaign';
import type { Row } from '../../local-backend/graphql/tables';
import { createServices, memoryDisk, type Services } from '../../local-backend/services';
import type { SeededRandom } from '../guide/random';

/** The local backend in this process, behind a network that can lose, delay and refuse. Timers must be fake. */

export const USERS = ['ann', 'bob', 'cy'];

export const sleep = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));
export const never = new Promise<never>(() => {});

type Fault = 'lost request' | 'lost answer' | 'unavailable' | 'expired token';
const FAULTS: Fault[] = ['lost request', 'lost request', 'lost answer', 'lost answer', 'unavailable', 'expired token'];

interface Written {
  returning: Row[];
}

/** One run of the app, as the network sees it. */
export interface Line {
  /** A killed app hears nothing more. */
  alive: boolean;
  online(): boolean;
  expireToken(): void;
  /** Called as a request leaves; what it returns is told what the backend did, and then that the answer arrived. */
  onRequest(
    name: string,
    variables: Row,
    user: string,
  ): { name: string; ran(refused: boolean): void; answered(): void };
}

export const notesIn = (notes: unknown): string[] =>
  ((notes as CampaignNotes | null)?.sections ?? []).flatMap((section) => section.notes);

/** The notes of a campaign's row, and the names of its results. */
export const entriesIn = ({ campaignNotes, scenarioResults }: Row = {}): string[] => [
  ...notesIn(campaignNotes),
  ...((scenarioResults ?? []) as ScenarioResult[]).map(({ scenario }) => scenario),
];

export class Backend {
  /** The share of requests that go wrong. */
  faultRate = 0;
  faults = FAULTS;
  /** Decides in place of chance. */
  faultFor: ((name: string) => Fault | undefined) | undefined;
  /** What stands before the backend, such as a proxy, answers so in its place. */
  statusFor: ((name: string) => number | undefined) | undefined;
  /** How much longer than answers the news of subscriptions takes. */
  newsLag = 0;
  private readonly disk = memoryDisk();
  services: Services;
  private readonly sockets = new Map<() => void, Line>();

  constructor(
    private readonly random: SeededRandom,
    private readonly isStrict: boolean,
  ) {
    this.services = this.start();
    for (const user of USERS) this.services.addUser(user, user);
  }

  rows(table: string, where: Row = {}): Row[] {
    const all = this.services.engine.state[table] ?? [];
    return all.filter((row) => Object.entries(where).every(([column, value]) => row[column] === value));
  }

  isMember(user: string, id: unknown): boolean {
    const [campaign] = this.rows('campaign', { id, deleted: false });
    const guest = this.rows('campaign_access', { campaign_id: id, user_id: user }).length > 0;
    return !!campaign && (campaign.owner_id === user || guest);
  }

  restart(): void {
    this.cutSockets();
    this.services = this.start();
  }

  private start() {
    return createServices({ disk: this.disk, isStrict: this.isStrict });
  }

  cutSockets(of?: Line): void {
    for (const [cut, line] of [...this.sockets]) if (!of || line === of) cut();
  }

  /** Takes a request there and its answer back. Rejects as `fetch` does. */
  async carry<T>(line: Line, name: string, run: () => T, aborted = () => false): Promise<T> {
    if (!line.alive) return never;
    const byChance = this.random.chance(this.faultRate)
      ? this.faults[this.random.between(0, this.faults.length - 1)]
      : undefined;
    const fault = this.faultFor?.(name) ?? byChance;
    if (fault === 'expired token') line.expireToken();
    await sleep(this.delay());
    const arrives = line.online() && !aborted() && fault !== 'lost request' && fault !== 'unavailable';
    const result = arrives ? run() : undefined;
    await sleep(this.delay());
    if (!line.alive) return never;
    if (!arrives || fault === 'lost answer' || !line.online()) throw new TypeError(fault ?? 'offline');
    return result as T;
  }

  fetchOf(line: Line): typeof fetch {
    const answer = async (init: RequestInit) => {
      const body = String(init.body);
      const { operationName, variables } = JSON.parse(body);
      const { authorization = '' } = init.headers as Record<string, string>;
      const user = this.services.tokens.userOf(isStale(authorization) ? undefined : authorization);
      let watcher = user === undefined ? undefined : line.onRequest(operationName, variables, user);
      const run = () => {
        const result = this.services.graphql(body, authorization);
        // Nothing was written, as if it had never been sent.
        if ('known' in variables && !(result.data?.written as Written | undefined)?.returning.length)
          watcher = undefined;
        watcher?.ran(!!result.errors || Object.values(result.data ?? {}).includes(null));
        // It may be a passing trouble.
        if (result.errors) watcher = undefined;
        return JSON.stringify(result);
      };
      const name = watcher?.name ?? operationName;
      const status = this.statusFor?.(name);
      if (status) return { status, headers: new Headers(), text: async () => 'No.' };
      const text = await this.carry(line, name, run, () => !!init.signal?.aborted);
      if (!init.signal?.aborted) watcher?.answered();
      // Not a real `Response`, which would wait for the real event loop.
      return { status: 200, headers: new Headers({ 'content-type': 'application/json' }), text: async () => text };
    };
    return ((_: unknown, init: RequestInit) => answer(init)) as unknown as typeof fetch;
  }

  webSocketOf(line: Line) {
    const backend = this;
    return class FakeSocket {
      static readonly CONNECTING = 0;
      static readonly OPEN = 1;
      static readonly CLOSING = 2;
      static readonly CLOSED = 3;
      readyState = 0;
      onopen?: () => void;
      onmessage?: (event: { data: string }) => void;
      onclose?: (event: { code: number; reason: string }) => void;
      private receive?: (data: string) => unknown;
      private endOnServer?: () => unknown;
      private readonly up = backend.inOrder();
      private readonly down = backend.inOrder(() => backend.newsLag);
      private readonly cut = () => this.close(1006);

      constructor() {
        backend.sockets.set(this.cut, line);
        this.up(() => this.open());
      }

      send(data: string) {
        this.up(() => this.readyState === 1 && this.receive?.(data));
      }

      close(code = 1000) {
        if (this.readyState === 3) return;
        this.readyState = 3;
        backend.sockets.delete(this.cut);
        this.endOnServer?.();
        this.down(() => line.alive && this.onclose?.({ code, reason: '' }));
      }

      private open() {
        if (this.readyState !== 0 || !line.alive || !line.online()) return this.cut();
        this.readyState = 1;
        const socket = {
          protocol: 'graphql-transport-ws',
          send: (data: string) => this.down(() => this.readyState === 1 && this.onmessage?.({ data })),
          close: (code?: number) => this.close(code),
          onMessage: (receive: (data: string) => unknown) => {
            this.receive = receive;
          },
        };
        this.endOnServer = makeServer(backend.services.socketOptions).opened(socket, undefined);
        this.onopen?.();
      }
    };
  }

  /** Delays steps, but never so that one overtakes another. */
  private inOrder(lag = () => 0) {
    let due = 0;
    return (step: () => unknown) => {
      due = Math.max(due + 1, Date.now() + this.delay() + lag());
      setTimeout(step, due - Date.now());
    };
  }

  private delay() {
    return Math.round(this.random.next() ** 2 * 400);
  }
}

/** Stands for a token that the backend no longer takes. */
export const STALE_TOKEN = 'stale.stale.stale';
const isStale = (authorization: string) => authorization.endsWith(STALE_TOKEN);
