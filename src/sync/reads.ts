import type { DocumentNode, TypedDocumentNode } from '@apollo/client';
import equal from 'fast-deep-equal';
import * as api from '@/backend/api.generated';
import type { AccountClient } from './clients';
import { deckNews } from './deckNews';
import type { WaitingWrite } from './outbox';
import { RecentAnswers } from './recentAnswers';
import type { StoredCache } from './storedCache';

/** The questions that an account can ask, each with the subscription that keeps its answer up to date. */
const QUERIES = {
  getMyCampaigns: { query: api.GetMyCampaignsDocument },
  getMyDecks: { query: api.GetMyDecksDocument },
  getCampaign: { query: api.GetCampaignDocument, live: api.CampaignDocument },
  getCampaignGuide: { query: api.GetCampaignGuideDocument, live: api.CampaignGuideDocument },
  getChaosBagResults: { query: api.GetChaosBagResultsDocument, live: api.ChaosBagResultsDocument },
  getCampaignAccess: { query: api.GetCampaignAccessDocument, live: api.CampaignAccessDocument },
  getLatestDeck: { query: api.GetLatestDeckDocument },
  getLatestLocalDeck: { query: api.GetLatestLocalDeckDocument },
  getLatestVodarozErDeck: { query: api.GetLatestVodarozErDeckDocument },
  getDeckHistory: { query: api.GetDeckHistoryDocument },
  getProfile: { query: api.GetProfileDocument },
  getDeleteInformation: { query: api.GetDeleteInformationDocument },
  getSettings: { query: api.GetSettingsDocument },
  getPacks: { query: api.GetPacksDocument },
};

export type QueryName = keyof typeof QUERIES;
type Types<N extends QueryName> =
  (typeof QUERIES)[N]['query'] extends TypedDocumentNode<infer Data, infer Variables> ? [Data, Variables] : never;
export type QueryData<N extends QueryName> = Types<N>[0];
export type QueryVariables<N extends QueryName> = Types<N>[1];
export type Answer = { [N in QueryName]: { name: N; data: QueryData<N>; variables: QueryVariables<N> } }[QueryName];

interface ReadsOptions {
  cache: StoredCache;
  client: AccountClient;
  /** Runs the change of the cache. */
  confirm(update: () => void, urgent: boolean): void;
  /** Called within that change, after the answer was written. */
  onAnswer(answer: Answer): void;
  onLoading(): void;
}

/** A question that somebody wants answered. */
interface Demand {
  name: QueryName;
  variables: object;
  count: number;
  loading: boolean;
  failures: number;
  unsubscribe?: () => void;
  /** Its news has come without a break since the last whole answer. */
  live?: boolean;
  retry?: ReturnType<typeof setTimeout>;
}

const documentsOf = (name: QueryName) => QUERIES[name] as { query: DocumentNode; live?: DocumentNode };
const keyOf = (name: QueryName, variables: unknown) => `${name} ${JSON.stringify(variables)}`;

/** About 1, 2, 4, 8, 16, then always 30 seconds. */
const retryDelay = (failures: number) => Math.min(30_000, 1000 * 2 ** failures) * (0.5 + Math.random());
const REPAIR_DELAY = 2000;
const QUICK_TRIES = 3;
const LULL = 500;

/**
 * Fills the cache with what screens want, and keeps it so. Answers to questions, answers to writes and pushed news
 * take different ways, so an older state can come after a newer one: whatever crossed something is asked for again.
 */
export class Reads {
  private readonly demands = new Map<string, Demand>();
  private readonly recentAnswers = new RecentAnswers();
  private writes = 0;
  private pushes = 0;
  private repair: ReturnType<typeof setTimeout> | undefined;
  private isOpen = false;

  constructor(private readonly options: ReadsOptions) {}

  /** What the cache holds, if that is the whole answer. */
  read<N extends QueryName>(name: N, variables: QueryVariables<N>): QueryData<N> | undefined {
    const options = { query: documentsOf(name).query, variables: variables as object, optimistic: true };
    return (this.options.cache.readQuery(options) ?? undefined) as QueryData<N> | undefined;
  }

  /** Asks the backend now; rejects when it can't be reached. */
  async fetch<N extends QueryName>(name: N, variables: QueryVariables<N>): Promise<QueryData<N>> {
    const { cache, client } = this.options;
    for (let tries = 1; ; tries += 1) {
      const { writes, pushes } = this;
      const news = name === 'getMyDecks' && (await deckNews(cache, client, variables as QueryVariables<'getMyDecks'>));
      const data = news ? undefined : await client.request(documentsOf(name).query, variables as object);
      // Own writes come to an end; those of friends may not.
      if (writes === this.writes && (pushes === this.pushes || tries >= QUICK_TRIES)) {
        this.take(name, variables as object, news || this.answered(name, variables as object, data), true);
        if (pushes !== this.pushes) this.repairSoon();
        return (data ?? this.read(name, variables)) as QueryData<N>;
      }
      // During a replay every answer would be outdated.
      for (let seen = writes; tries > 1 && seen !== this.writes; ) {
        seen = this.writes;
        await new Promise((done) => setTimeout(done, LULL));
      }
    }
  }

  /** The backend's own rows, without the waiting writes: as it last told them, if `isCached` will do, or as they are now. */
  async newest<N extends QueryName>(name: N, variables: QueryVariables<N>, isCached: boolean): Promise<QueryData<N>> {
    const { cache, client } = this.options;
    const { query } = documentsOf(name);
    const cached = isCached && cache.readQuery({ query, variables: variables as object, optimistic: false });
    return (cached || (await client.request(query, variables as object))) as QueryData<N>;
  }

  /** Whether the cache has the answer but for what is on its way. */
  isLive<N extends QueryName>(name: N, variables: QueryVariables<N>): boolean {
    return !this.repair && !!this.demands.get(keyOf(name, variables))?.live;
  }

  /** Asks as soon as it can, and follows the answer where there is a subscription, until the returned function is called. */
  demand<N extends QueryName>(name: N, variables: QueryVariables<N>): () => void {
    const key = keyOf(name, variables);
    const demand = this.demands.get(key) ?? {
      name,
      variables: variables as object,
      count: 0,
      loading: false,
      failures: 0,
    };
    this.demands.set(key, demand);
    demand.count += 1;
    this.serve(demand);
    return () => {
      demand.count -= 1;
      if (demand.count > 0) return;
      this.demands.delete(key);
      this.stop(demand);
    };
  }

  isLoading<N extends QueryName>(name: N, variables: QueryVariables<N>): boolean {
    return this.demands.get(keyOf(name, variables))?.loading ?? false;
  }

  setOpen(isOpen: boolean): void {
    if (isOpen === this.isOpen) return;
    this.isOpen = isOpen;
    this.endRepair();
    for (const demand of this.demands.values()) {
      this.stop(demand);
      demand.failures = 0;
      this.serve(demand);
    }
  }

  /** Call it as a write goes out, and what it returns when the answer is in the cache. */
  writing(): (applied?: WaitingWrite) => void {
    const { pushes } = this;
    return (applied) => {
      if (applied) this.recentAnswers.note(applied);
      this.writes += 1;
      if (pushes !== this.pushes) this.repairSoon();
    };
  }

  private answered(name: QueryName, variables: object, data: unknown) {
    return () => {
      this.options.cache.writeQuery({ query: documentsOf(name).query, variables, data });
      return data;
    };
  }

  /** `write` changes the cache and returns the whole answer. */
  private take(name: QueryName, variables: object, write: () => unknown, urgent: boolean) {
    const { confirm, onAnswer } = this.options;
    confirm(() => onAnswer({ name, data: write(), variables } as Answer), urgent);
  }

  private serve(demand: Demand) {
    if (!this.isOpen || demand.unsubscribe) return;
    const { name, variables } = demand;
    const { live } = documentsOf(name);
    // A subscription begins with the whole answer; where sockets don't get through, the question still does.
    if (!live || demand.failures || !this.read(name, variables as never)) void this.ask(demand);
    if (!live) return;
    let isFirst = true;
    const onData = (data: unknown) => {
      demand.failures = 0;
      this.pushes += 1;
      const isWritten = name === 'getCampaign' || name === 'getCampaignGuide';
      if (isWritten && this.recentAnswers.contradict(data as QueryData<typeof name>)) return this.repairSoon();
      if (name === 'getChaosBagResults' && this.isOldBag(data as QueryData<typeof name>)) return this.repairSoon();
      this.take(name, variables, this.answered(name, variables, data), isFirst);
      isFirst = false;
      demand.live = true;
    };
    demand.unsubscribe = this.options.client.subscribe(live, variables, onData, () => this.serveLater(demand));
  }

  /** The count of a bag's draws only grows. With the same count, the bag may be as it was before something else. */
  private isOldBag({ chaos_bag_result_by_pk: told }: QueryData<'getChaosBagResults'>): boolean {
    const { query } = QUERIES.getChaosBagResults;
    const variables = { campaign_id: told?.id ?? 0 };
    const known = this.options.cache.readQuery({ query, variables, optimistic: false })?.chaos_bag_result_by_pk;
    if (!told || !known || told.totalDrawn > known.totalDrawn) return false;
    return told.totalDrawn < known.totalDrawn || (this.recentAnswers.changedBag(told.id) && !equal(told, known));
  }

  private async ask(demand: Demand) {
    if (demand.loading) return;
    this.setLoading(demand, true);
    try {
      await this.fetch(demand.name, demand.variables as never);
    } catch {
      // The client has logged it, and the screens go on with what the cache holds.
      this.serveLater(demand);
    }
    this.setLoading(demand, false);
  }

  private serveLater(demand: Demand) {
    this.stop(demand);
    if (!this.isOpen || !demand.count) return;
    demand.retry = setTimeout(() => this.serve(demand), retryDelay(demand.failures));
    demand.failures += 1;
  }

  private stop(demand: Demand) {
    clearTimeout(demand.retry);
    demand.unsubscribe?.();
    demand.unsubscribe = undefined;
    demand.live = false;
  }

  private setLoading(demand: Demand, loading: boolean) {
    demand.loading = loading;
    this.options.onLoading();
  }

  /** A subscription won't send again what it has sent, even if an older answer has replaced that in the cache. */
  private repairSoon() {
    this.endRepair();
    if (!this.isOpen) return;
    const repair = setTimeout(async () => {
      const followed = [...this.demands.values()].filter(({ unsubscribe }) => unsubscribe);
      await Promise.all(
        followed.map((demand) =>
          this.fetch(demand.name, demand.variables as never).catch(() => this.serveLater(demand)),
        ),
      );
      if (this.repair === repair) this.repair = undefined;
    }, REPAIR_DELAY);
    this.repair = repair;
  }

  private endRepair() {
    clearTimeout(this.repair);
    this.repair = undefined;
  }
}
