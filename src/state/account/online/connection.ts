import { CombinedGraphQLErrors } from '@apollo/client';
import equal from 'fast-deep-equal';
import type { IdDeckFragment, InsertNextLocalDeckMutationVariables } from '@/backend/api.generated';
import type { FunctionArguments, FunctionName, FunctionResult } from '@/backend/functions';
import { translate } from '@/content/i18n/translate';
import type { CampaignId } from '@/model/campaign';
import { NEW_CHAOS_BAG_RESULTS } from '@/model/chaosBag';
import type { Deck, DeckId } from '@/model/deck';
import type { LatestDeckModel, MiniCampaignModel } from '@/model/views';
import { type AccountClient, createAccountClient } from '@/sync/clients';
import { deleteCampaignFromCache } from '@/sync/handlers/campaigns';
import { followUpgrades, uploadLocalDeck } from '@/sync/handlers/decks';
import { campaignKey, patch, refTo } from '@/sync/handlers/rows';
import type { Newest } from '@/sync/merging';
import { Outbox, type WriteRecords } from '@/sync/outbox';
import { type Answer, Reads } from '@/sync/reads';
import { StoredCache } from '@/sync/storedCache';
import type { CampaignWriter } from '../../campaigns/writer';
import { getTrackedQueries } from '../../store/trackedQueriesSlice';
import { backendWriter } from './backendWriter';
import { DeckCopies, hashedText } from './deckCopies';
import { Refusal, unreachable } from './refusal';
import { RemoteViews } from './remoteViews';
import type { Surroundings } from './surroundings';
import { type UploadResult, uploadCampaign } from './upload';

/** For what must not overtake the waiting writes, while the user looks on. */
const SEND_WITHIN = 30_000;

/**
 * Everything that one account has on the backend, from its sign-in to its sign-out. Clients, cache and waiting writes
 * are its own and end with it, so nothing can go out, or come in, under another account.
 */
export class Connection {
  readonly store: Surroundings['store'];
  readonly saveStore: Surroundings['saveStore'];
  readonly sha1: Surroundings['sha1'];
  readonly cache: StoredCache;
  readonly client: AccountClient;
  readonly outbox: Outbox;
  readonly reads: Reads;
  readonly views: RemoteViews;
  readonly decks: DeckCopies;
  private readonly uploads = new Map<string, Promise<UploadResult>>();
  private isOnline = false;
  private isClosed = false;
  private mirrored: object | undefined;
  /** The campaigns as last listed, by the id of each and of its halves. */
  private listed = new Map<number, MiniCampaignModel>();
  /** Those that went away elsewhere, of which the user was told. */
  private readonly missed = new Set<number>();

  constructor(
    readonly userId: string,
    private readonly device: Surroundings,
    onChange: () => void,
  ) {
    const { store, saveStore, storage, server, newId, sha1 } = device;
    this.store = store;
    this.saveStore = saveStore;
    this.sha1 = sha1;
    this.cache = new StoredCache(storage, userId, () => {
      this.mirrorUploadedDecks();
      onChange();
    });
    this.views = new RemoteViews(this.cache);
    this.client = createAccountClient(
      server,
      (renew) => this.token(renew),
      () => this.isOnline,
    );
    const { cache, client } = this;
    const records: WriteRecords = {
      all: () => getTrackedQueries(store.getState()),
      add(payload) {
        store.dispatch({ type: 'TRACKED_QUERIES_ADD', payload });
        return saveStore();
      },
      remove(payload) {
        store.dispatch({ type: 'TRACKED_QUERIES_REMOVE', payload });
        return saveStore();
      },
    };
    this.outbox = new Outbox({
      cache,
      client,
      records,
      newId,
      cached: this.newest(true),
      newest: this.newest(false),
      isLive: (campaign_id) => this.reads.isLive('getCampaign', { campaign_id }),
      onOvertaken: ({ variables }, by) => {
        const { campaign_id, local_uuid } = variables as InsertNextLocalDeckMutationVariables;
        this.tellOvertaken(campaign_id, local_uuid ?? '', by);
      },
      hashDeck: (deck) => this.hashDeck(deck),
      onSend: () => this.reads.writing(),
      isReached: () =>
        this.reads.newest('getProfile', { userId }, false).then(
          () => true,
          () => false,
        ),
      onDelayed: () =>
        device.reportFailure({
          title: translate`Changes are waiting`,
          message: translate`The server has not taken your latest changes for some minutes, although this device is online. They are safe on this device and will be sent as soon as possible, so you can go on.`,
        }),
      onRefused: ({ variables }) => void this.tellRefused((variables as { campaign_id?: number }).campaign_id),
    });
    this.reads = new Reads({
      cache,
      client,
      confirm: (update, urgent) => this.outbox.confirm(update, urgent),
      onAnswer: (answer) => this.follow(answer),
      onLoading: onChange,
    });
    this.decks = new DeckCopies(userId, this.outbox, this.views, store, newId);
  }

  /** Brings back the answers and the waiting writes of the last run. */
  async restore(): Promise<void> {
    await this.cache.load();
    if (this.isClosed) return this.cache.close();
    this.listed = this.campaignsById();
    this.outbox.replay();
    // Saving a deck needs both lists, whichever screen is open.
    this.reads.demand('getMyCampaigns', { userId: this.userId });
    this.reads.demand('getMyDecks', { userId: this.userId });
  }

  setOnline(isOnline: boolean): void {
    const wasOnline = this.isOnline;
    this.isOnline = isOnline && !this.isClosed;
    this.outbox.setOpen(this.isOnline);
    this.reads.setOpen(this.isOnline);
    if (this.isOnline && !wasOnline) this.resumeUploads();
  }

  close(): void {
    this.isClosed = true;
    this.outbox.end();
    this.setOnline(false);
    this.client.close();
    this.cache.close();
  }

  readonly write: Outbox['write'] = (...write) => this.outbox.write(...write);
  readonly waiting: Outbox['waiting'] = () => this.outbox.waiting();
  readonly fetch: Reads['fetch'] = (name, variables) => this.reads.fetch(name, variables);

  writer(campaignId: string, serverId: number): CampaignWriter {
    const { userId, outbox, views, decks } = this;
    return backendWriter(serverId, {
      userId,
      outbox,
      views,
      decks,
      deviceResults: () => this.store.getState().campaigns_2.chaosBagResults[campaignId] ?? NEW_CHAOS_BAG_RESULTS,
      onUploading: (investigator, uploading) =>
        this.store.dispatch({ type: 'SYNC_DECK', campaignId: { campaignId, serverId }, investigator, uploading }),
      onNotLoaded: () =>
        this.device.reportFailure({
          message: translate`This campaign has not been loaded yet, so the change was not saved. Go online and try again.`,
        }),
    });
  }

  /** A second call while it runs joins in. */
  uploadCampaign(id: CampaignId): Promise<UploadResult> {
    const running =
      this.uploads.get(id.campaignId) ??
      uploadCampaign(this, id)
        .catch((error: unknown) => {
          const hasMessage = error instanceof Refusal || CombinedGraphQLErrors.is(error);
          console.log('The upload failed', error);
          throw hasMessage ? error : unreachable();
        })
        .finally(() => this.uploads.delete(id.campaignId));
    this.uploads.set(id.campaignId, running);
    return running;
  }

  async deleteRemoteCampaign(campaignId: string, serverId: number): Promise<void> {
    await this.keepDecks(this.withHalves(serverId));
    await this.call('campaign-delete', { campaignId, serverId });
    this.forget(serverId);
  }

  async leaveCampaign(campaignId: string, serverId: number): Promise<void> {
    await this.keepDecks(this.withHalves(serverId));
    await this.call('campaign-editAccess', { campaignId, serverId, users: [this.userId], action: 'revoke' });
    this.forget(serverId);
  }

  /** A local deck has become a deck of the deck website, in every campaign that holds it. */
  async reportLocalDeckUpload(localDeckId: string, vodarozErId: number): Promise<void> {
    await this.sendWaiting(this.views.holdersOf({ uuid: localDeckId, local: true }));
    const { deckIds = [] } = await this.call('campaign-uploadLocalDeck', { localDeckId, vodarozErId });
    this.confirm(() => {
      for (const { campaignId } of deckIds) uploadLocalDeck(this.cache, campaignId, localDeckId, vodarozErId);
    });
  }

  /** After the deck website has listed all versions of the user's decks. Asks `listed` again when some may be new. */
  async syncCampaignDecksFromVodarozER(listed: () => Deck[]): Promise<void> {
    await this.fetch('getMyDecks', { userId: this.userId });
    const hashes = new Map<Deck, string>();
    for (let decks = listed(); decks.some((deck) => !hashes.has(deck)); decks = listed())
      await Promise.all(decks.map(async (deck) => hashes.set(deck, await this.hashDeck(deck))));
    if (!this.isClosed) this.decks.syncCampaignDecksFromVodarozER(listed(), hashes);
  }

  hashDeck(deck: unknown): Promise<string> {
    return this.sha1(hashedText(deck));
  }

  private newest(isCached: boolean): Newest {
    const campaign: Newest['campaign'] = async (campaign_id) =>
      (await this.reads.newest('getCampaign', { campaign_id }, isCached)).campaign_by_pk ?? undefined;
    return {
      campaign,
      guide: async (campaign_id) =>
        (await this.reads.newest('getCampaignGuide', { campaign_id }, isCached)).campaign_guide[0],
      chaosBag: async (campaign_id) =>
        (await this.reads.newest('getChaosBagResults', { campaign_id }, isCached)).chaos_bag_result_by_pk ?? undefined,
      decks: async (campaign_id, investigator, local_uuid) => {
        const latest = (await campaign(campaign_id))?.latest_decks.flatMap(({ deck }) => deck ?? []);
        if (latest?.some((deck) => deck.local_uuid === local_uuid)) return latest;
        return (await this.reads.newest('getDeckHistory', { campaign_id, investigator }, isCached)).campaign_deck;
      },
    };
  }

  /** Runs a function of the backend. Whatever it fails with can be shown to the user. */
  async call<N extends FunctionName>(name: N, args: FunctionArguments<N>): Promise<FunctionResult<N>> {
    // The account service would make the call in the name of whoever is signed in now.
    if (!this.isOnline) throw unreachable();
    const result = await this.device.account.call(name, args).catch((error: unknown) => {
      console.log(`The account backend did not carry out ${name}`, error);
      throw unreachable();
    });
    if (result.error) throw new Refusal(result.error);
    if (this.isClosed) throw unreachable();
    return result;
  }

  /** Resolves when the waiting writes to these campaigns are answered. */
  async sendWaiting(serverIds: number[]): Promise<void> {
    if (!(await this.outbox.drained(SEND_WITHIN, serverIds)) || this.isClosed) throw unreachable();
  }

  /**
   * Drops all answers and asks again. Only once the backend has answered: offline the user would be left without their
   * campaigns, and saved decks wouldn't find the campaigns that hold them.
   */
  async resetCache(): Promise<void> {
    if (!this.isOnline || !(await this.outbox.drained(SEND_WITHIN))) throw unreachable();
    await this.fetch('getMyDecks', { userId: this.userId }).catch(() => Promise.reject(unreachable()));
    if (this.isClosed) return;
    this.confirm(() => {
      for (const id of Object.keys(this.cache.extract())) this.cache.evict({ id });
    });
    this.reads.setOpen(false);
    this.reads.setOpen(this.isOnline);
  }

  /** Takes into the cache what was done past the outbox. */
  confirm(update: () => void): void {
    this.outbox.confirm(update, true);
    this.reads.writing()();
  }

  private async token(renew: boolean): Promise<string> {
    const token = this.isOnline ? await this.device.account.getToken(this.userId, renew) : undefined;
    if (!token || this.isClosed) throw new Error('The device is offline, or the account is signed out.');
    return token;
  }

  private tellOvertaken(campaign: number, uuid: string, by: DeckId) {
    const name = this.decks.overtaken(campaign, uuid, by);
    if (!name) return;
    this.device.reportFailure({
      title: name,
      message: translate`This deck was upgraded on two of your devices. The campaign goes on with the other device's upgrade; this one's is now a deck of its own: "${name}".`,
    });
  }

  /** The user has just parted with it here, and needs no notice. */
  private forget(serverId: number) {
    for (const id of this.withHalves(serverId)) this.listed.delete(id);
    this.confirm(() => deleteCampaignFromCache(this.cache, serverId));
  }

  private campaignsById() {
    const entries = this.views.campaigns().flatMap((campaign) => {
      const { campaignIdA, campaignIdB } = campaign.linked ?? {};
      return [campaign.id, campaignIdA, campaignIdB].flatMap((id) =>
        id?.serverId ? [[id.serverId, campaign] as const] : [],
      );
    });
    return new Map(entries);
  }

  /** What went away elsewhere takes along all that was entered here since, so its user is told. */
  private tellOfMissing() {
    const listed = this.campaignsById();
    const missing = [...this.listed].filter(([id]) => !listed.has(id));
    if (missing.length) this.drop(missing.map(([id]) => id));
    this.listed = listed;
    for (const id of listed.keys()) this.missed.delete(id);
    for (const [id] of missing) this.missed.add(id);
    for (const { name, owner_id } of new Set(missing.map(([, campaign]) => campaign))) {
      const message =
        owner_id === this.userId
          ? translate`"${name}" was deleted on another device, and what you have entered here since then went with it.`
          : translate`"${name}" was deleted by its owner, or you are no longer one of its players. What you have entered here since then went with it.`;
      this.device.reportFailure({ title: name, message });
    }
  }

  /** A campaign that is gone takes its waiting writes along, and one notice is enough. */
  private async tellRefused(campaign_id = 0) {
    await this.fetch('getMyCampaigns', { userId: this.userId }).catch(() => {});
    if (this.isClosed || this.missed.has(campaign_id)) return;
    const message = translate`The server refused one of your changes, so it was taken back.`;
    this.device.reportFailure({ title: this.views.campaign(campaign_id)?.name, message });
  }

  /** These campaigns are gone, or the user is no longer one of their players. */
  private drop(campaigns: number[]) {
    if (this.isClosed) return;
    this.decks.keepOnDevice(campaigns);
    this.outbox.confirm(() => {
      for (const id of campaigns) deleteCampaignFromCache(this.cache, id);
    }, true);
  }

  /** The list of decks may lack those of a campaign before the list of campaigns tells that it is gone. */
  private async keepLost(lost: LatestDeckModel[]) {
    // Better once too often than never again.
    const isKnown = await this.fetch('getMyCampaigns', { userId: this.userId }).catch(() => undefined);
    if (this.isClosed) return;
    const listed = isKnown ? this.views.campaignRows().map(({ id }) => id) : [];
    this.decks.keep(lost.filter(({ campaign_id }) => !listed.includes(campaign_id?.serverId ?? 0)));
  }

  /** Before the user's decks go with these campaigns, or with the whole account. */
  async keepDecks(campaigns?: number[]): Promise<void> {
    await this.fetch('getMyDecks', { userId: this.userId }).catch(() => Promise.reject(unreachable()));
    if (campaigns) await this.sendWaiting(campaigns);
    this.decks.keepOnDevice(campaigns);
    await this.saveStore();
  }

  /** The backend doesn't know the user any more. */
  private async leaveMissingAccount() {
    if (this.isClosed) return;
    this.decks.keepOnDevice();
    await this.saveStore();
    await this.device.onAccountMissing(this.userId);
    if (this.isClosed) this.outbox.discard();
  }

  private withHalves(serverId: number): number[] {
    const halves = this.views.campaigns().find(({ id }) => id.serverId === serverId)?.linked ?? {};
    return [serverId, ...Object.values<CampaignId>(halves).flatMap((half) => half.serverId ?? [])];
  }

  private resumeUploads() {
    for (const { uuid, unfinishedUpload, linkedCampaignUuid } of Object.values(this.store.getState().campaigns_2.all)) {
      if (unfinishedUpload?.userId !== this.userId || linkedCampaignUuid) continue;
      // Nobody has asked for it now, and its button still offers the upload.
      this.uploadCampaign({ campaignId: uuid }).catch(() => {});
    }
  }

  /** What an answer means beyond its own rows. */
  private follow({ name, data, variables }: Answer) {
    if ((name === 'getMyDecks' || name === 'getMyCampaigns') && !data.users_by_pk) {
      queueMicrotask(() => void this.leaveMissingAccount());
      return;
    }
    if (name === 'getCampaign' && (data.campaign_by_pk?.deleted ?? true)) {
      queueMicrotask(() => this.drop(this.withHalves(variables.campaign_id)));
    }
    if (name === 'getCampaign') {
      const uploaded = this.views.uploadedDecks();
      const isNew = ({ owner_id, vodarozer_id }: Pick<IdDeckFragment, 'owner_id' | 'vodarozer_id'>) =>
        owner_id === this.userId && vodarozer_id && uploaded && !uploaded[vodarozer_id];
      // maybe a local deck that another device has uploaded, and that this one has open
      if (data.campaign_by_pk?.latest_decks.some(({ deck }) => deck && isNew(deck)))
        queueMicrotask(() => this.reads.demand('getMyDecks', { userId: this.userId })());
    }
    if (name === 'getMyDecks') {
      followUpgrades(this.cache);
      queueMicrotask(() => void this.catchUpOnDecks());
    }
    if (name !== 'getMyCampaigns') return;
    for (const { campaign } of data.users_by_pk?.campaigns ?? []) {
      for (const row of [campaign, campaign?.link_a_campaign, campaign?.link_b_campaign]) {
        // The user may have been let in again.
        if (row) patch(this.cache, refTo(this.cache, campaignKey(row.id)), { deleted: false });
      }
    }
    queueMicrotask(() => {
      this.tellOfMissing();
      this.completeCampaigns();
    });
  }

  /** The list lacks the decks that are still on their way, such as those of the time before a sign-out. */
  private async catchUpOnDecks() {
    if (this.isClosed) return;
    const incomplete = this.waiting().some(({ name }) => name.startsWith('insert'));
    for (const upgrade of [...this.decks.catchUp(), ...this.decks.crossed()]) this.tellOvertaken(...upgrade);
    if (incomplete && (await this.outbox.drained(SEND_WITHIN)))
      this.reads.demand('getMyDecks', { userId: this.userId })();
  }

  /** The list tells of new decks and investigators only in part; a campaign that was opened must stay whole offline. */
  private completeCampaigns() {
    for (const { id: campaign_id } of this.views.campaignRows()) {
      if (!this.views.campaign(campaign_id) || this.reads.read('getCampaign', { campaign_id })) continue;
      // It is asked for again when it is opened.
      this.fetch('getCampaign', { campaign_id }).catch(() => {});
    }
  }

  /** Tells a deck that is saved before the session has been loaded that it must wait for it. */
  private mirrorUploadedDecks() {
    const uploadedDecks = this.isClosed ? undefined : this.views.uploadedDecks();
    if (!uploadedDecks || uploadedDecks === this.mirrored) return;
    this.mirrored = uploadedDecks;
    const { syncedDecks = {} } = this.store.getState().decks;
    if (equal(uploadedDecks, syncedDecks)) return;
    this.store.dispatch({ type: 'SET_UPLOADED_DECKS', uploadedDecks });
    this.decks.followUploads(syncedDecks, uploadedDecks);
    const lost = this.decks.lostSince(syncedDecks);
    if (lost.length) void this.keepLost(lost);
  }
}
