import { translate } from '@/content/i18n/translate';
import type { UploadedDeck } from '@/model/actions';
import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import type { Outbox } from '@/sync/outbox';
import { getAllDecks, getChainIds, getDeck } from '../../store/deckSelectors';
import { previousVersions } from '../../store/decksSlice';
import type { RemoteViews } from './remoteViews';
import type { Surroundings } from './surroundings';

/** The text of which a version's hash is made. The store counts the scenarios, the deck website doesn't. */
export const hashedText = (deck: unknown): string => JSON.stringify({ ...(deck as Deck), scenarioCount: undefined });

/** The outbox puts the hash in as it sends the write. */
const contentOf = (deck: Deck) => ({ content: deck, content_hash: '' });

const lastChange = (versions: Deck[]) =>
  versions
    .map(({ date_update }) => date_update)
    .sort()
    .at(-1) ?? '';

/** One of this device that lost to another device's, in one of the deck's campaigns. */
type Upgrade = [campaign: number, uuid: string, by: DeckId];

/**
 * Keeps the copies of the user's decks in uploaded campaigns. Every write takes its place before the call returns, so
 * it is stored together with the change of the device's own deck. Campaigns are named by their `serverId`.
 */
export class DeckCopies {
  private lastTemporaryId = 0;

  constructor(
    private readonly userId: string,
    private readonly outbox: Outbox,
    private readonly views: RemoteViews,
    private readonly store: Surroundings['store'],
    private readonly newId: Surroundings['newId'],
  ) {}

  /** A version as the backend has it. */
  uploaded(id: DeckId): Deck | undefined {
    return this.views.deck(id, false)?.deck;
  }

  /**
   * A saved version, in every campaign that holds it. Answers whether there is one. With `from`, the record that the
   * change started from, what another device has changed stays.
   */
  saved(deck: Deck, from?: Deck): boolean {
    const id = getDeckId(deck);
    const holders = this.views.holdersOf(id);
    if (!holders.length) return false;
    // An earlier change that was never copied goes along.
    const copied = this.store.getState().decks.uncopiedFrom?.[id.uuid];
    for (const campaign of holders) void this.updateDeck(deck, campaign, copied ?? from);
    if (copied) this.noteCopied(deck);
    return true;
  }

  /** A new version, in every campaign that holds the one before it. */
  upgraded(deck: Deck, from?: Deck): void {
    const previous = deck.previousDeckId;
    if (!previous) return;
    for (const campaign of this.views.holdersOf(previous)) void this.createNextDeck(deck, campaign, previous, from);
  }

  /**
   * Another device has upgraded the same version first. This one's upgrade leaves the campaign and stays on the device
   * as a deck of its own; answers with its new name, but only once.
   */
  overtaken(campaign: number, uuid: string, by: DeckId): string | undefined {
    const apart = new Set([uuid]);
    for (const { variables } of this.outbox.waiting()) {
      if (!('previous_local_uuid' in variables) || variables.campaign_id !== campaign) continue;
      if (apart.has(variables.previous_local_uuid ?? '')) apart.add(variables.local_uuid ?? '');
    }
    this.outbox.takeBack(
      ({ variables }) =>
        'local_uuid' in variables && variables.campaign_id === campaign && apart.has(variables.local_uuid ?? ''),
    );
    const { all } = this.store.getState().decks;
    for (let next = all[uuid]?.nextDeckId; next && !apart.has(next.uuid); next = all[next.uuid]?.nextDeckId)
      apart.add(next.uuid);
    const previous = getDeck(all, all[uuid]?.previousDeckId);
    if (previous?.nextDeckId?.uuid !== uuid) return undefined;
    const id = { uuid, local: true };
    if (this.views.holdersOf(id).includes(campaign)) void this.deleteDeck(id, campaign, apart.size > 1);
    // set apart already, for another campaign
    if (!this.views.holdersOf(getDeckId(previous)).length) return undefined;
    const store = (deck: Deck) => this.store.dispatch({ type: 'UPDATE_DECK', id: getDeckId(deck), deck });
    store({ ...previous, nextDeckId: by });
    // with a version before it, from which its experience is counted
    const base: Deck = { ...previous, uuid: this.newId(), previousDeckId: undefined };
    const versions = [base, ...[...apart].flatMap((version) => all[version] ?? [])];
    const named = versions.map(({ name, ...deck }) => ({ ...deck, name: translate`${name} (second upgrade)` }));
    for (const deck of named) store(deck.uuid === uuid ? { ...deck, previousDeckId: getDeckId(base) } : deck);
    return named.at(-1)?.name;
  }

  /**
   * Two upgrades of one version that were sent at the same moment are both in the campaign, and the version before leads
   * to the one that came last. Answers with the other ones that this device has made, as `overtaken` takes them.
   */
  crossed(): Upgrade[] {
    const { all } = this.store.getState().decks;
    const isOwn = ({ uuid }: DeckId) => getDeck(all, all[uuid]?.previousDeckId)?.nextDeckId?.uuid === uuid;
    const decks = this.views.myDecks();
    const isTwice = (deck: LatestDeckModel) =>
      decks.some(
        (other) =>
          other !== deck &&
          other.investigator === deck.investigator &&
          other.campaign_id?.serverId === deck.campaign_id?.serverId,
      );
    const twice = decks.filter(isTwice);
    // hundreds of versions, so only if need be
    const uploaded = twice.length ? this.views.allDecks() : {};
    return twice.flatMap((latest) =>
      this.views.versions(latest).flatMap(({ id, deck }) => {
        const by = uploaded[deck.previousDeckId?.uuid ?? '']?.nextDeckId;
        const isCrossed = by?.local && by.uuid !== id.uuid && isOwn(id);
        return isCrossed ? [[latest.campaign_id?.serverId ?? 0, id.uuid, by]] : [];
      }),
    );
  }

  /**
   * Local decks that another device has brought to the deck website go on there, with what is unsaved here. A copy with
   * changes that never reached the backend stays as a deck of its own.
   */
  followUploads(before: Record<string, UploadedDeck>, now: Record<string, UploadedDeck>): void {
    const { replacedLocalIds } = this.store.getState().decks;
    const onWebsite = Object.values(now).filter(({ deckId }) => !deckId.local);
    for (const { deckId: localId, rows = [], campaignId } of Object.values(before)) {
      const { uuid, local } = localId;
      if (!local || now[uuid] || replacedLocalIds[uuid]) continue;
      const successor = onWebsite.find((deck) => deck.rows?.some((row) => rows.includes(row)));
      if (!successor) continue;
      const stored = getDeck(getAllDecks(this.store.getState()), localId);
      const copy = this.views.campaignDeck(campaignId[0]?.serverId ?? 0, localId)?.deck;
      const isWaiting = this.outbox.waiting().some(({ variables }) => Object(variables).local_uuid === uuid);
      if (isWaiting || (stored && copy && stored.date_update > copy.date_update)) continue;
      this.store.dispatch({ type: 'REPLACE_LOCAL_DECK', localId, id: successor.deckId });
    }
  }

  deleted(id: DeckId, allVersions: boolean): void {
    for (const campaign of this.views.holdersOf(id)) void this.deleteDeck(id, campaign, allVersions);
  }

  /**
   * Copies what was saved or upgraded while the deck's campaigns weren't known. Where another device has upgraded the
   * deck, changes go into its upgrade. Answers with the upgrades that came too late, as `overtaken` takes them.
   */
  catchUp(): Upgrade[] {
    const { all, uncopied = [], uncopiedFrom = {} } = this.store.getState().decks;
    const late: Upgrade[] = [];
    const depth = (deck: Deck) => previousVersions(all, deck).length;
    const versions = uncopied.flatMap((uuid) => all[uuid] ?? []).sort((a, b) => depth(a) - depth(b));
    for (const deck of versions) {
      const id = getDeckId(deck);
      const from = uncopiedFrom[id.uuid];
      const holders = this.views.holdersOf(id);
      // A new version follows the one before it. Without any holder, it may be in a campaign of another account.
      const known = holders.length ? id : deck.previousDeckId;
      if (!known) continue;
      for (const campaign of this.views.holdersOf(known)) {
        const copy = this.views.campaignDeck(campaign, known)?.deck;
        if (!copy) continue;
        this.noteCopied(deck);
        const by = copy.nextDeckId;
        if (by) {
          if (known !== id && by.uuid !== id.uuid) late.push([campaign, id.uuid, by]);
          if (known === id && from) void this.updateDeck({ ...deck, nextDeckId: undefined }, campaign, from);
          continue;
        }
        // The link comes with the next version, if that is copied.
        const latest = { ...deck, nextDeckId: undefined, scenarioCount: copy.scenarioCount ?? 0 };
        if (known !== id) {
          const next = { ...latest, scenarioCount: latest.scenarioCount + 1 };
          void this.updateDeck({ ...copy, nextDeckId: id }, campaign, copy);
          void this.createNextDeck(next, campaign, known, getDeck(all, known));
        } else if (from || copy.date_update <= deck.date_update) void this.updateDeck(latest, campaign, from);
      }
    }
    return late;
  }

  /** Brings all versions of a deck into a campaign, but for those that are there. */
  async uploadCampaignDeck(campaign: number, id: DeckId): Promise<void> {
    const writes = this.versionsOf(id).map((deck, place, versions) => {
      const previous = versions[place - 1];
      if (this.views.holdersOf(getDeckId(deck)).includes(campaign)) return undefined;
      // until the backend has told them, other campaigns may hold it too
      if (this.views.uploadedDecks()) this.noteCopied(deck);
      return previous ? this.createNextDeck(deck, campaign, getDeckId(previous)) : this.createBaseDeck(deck, campaign);
    });
    await Promise.all(writes);
  }

  /**
   * Before the user's local decks leave these campaigns, or all: versions that were made on another device, or on one
   * that is gone, may be nowhere else.
   */
  keepOnDevice(campaigns?: number[], investigator?: string): void {
    for (const latest of this.views.myDecks()) {
      const leaves = campaigns?.includes(latest.campaign_id?.serverId ?? 0) ?? true;
      if (leaves && (!investigator || investigator === latest.investigator)) this.keep(this.views.versions(latest));
    }
  }

  /**
   * Before a campaign of this device takes a deck that may be in uploaded campaigns only. A stored one is left alone:
   * its upgrade may still clash with another device's.
   */
  keepDeck(id: DeckId): void {
    if (getDeck(getAllDecks(this.store.getState()), id)) return;
    const latest = this.views.deck(id, this.views.holdersOf(id).length > 0);
    if (latest) this.keep(this.views.versions(latest));
  }

  keep(versions: LatestDeckModel[]): void {
    const { replacedLocalIds } = this.store.getState().decks;
    for (const { id, deck } of versions) {
      if (!id.local || replacedLocalIds[id.uuid]) continue;
      const stored = getDeck(getAllDecks(this.store.getState()), id);
      const newest = stored && stored.date_update > deck.date_update ? stored : deck;
      const nextDeckId = deck.nextDeckId ?? newest.nextDeckId;
      this.store.dispatch({ type: 'UPDATE_DECK', id: getDeckId(deck), deck: { ...newest, nextDeckId } });
    }
  }

  /** The user's versions that the backend had `before` and doesn't list any more, as far as they are still known. */
  lostSince(before: Record<string, UploadedDeck>): LatestDeckModel[] {
    const now = this.views.uploadedDecks() ?? {};
    const lost = Object.values(before).flatMap(({ deckId, campaignId }) => {
      const holders = now[deckId.uuid]?.campaignId.map(({ serverId }) => serverId) ?? [];
      const left = campaignId.flatMap(({ serverId = 0 }) => (holders.includes(serverId) ? [] : serverId));
      return left.flatMap((serverId) => this.views.campaignDeck(serverId, deckId) ?? []);
    });
    if (!lost.length) return [];
    // What the user deletes here leaves the list as well, and mustn't come back.
    const deleted = new Set(
      this.outbox
        .waiting()
        .flatMap(({ name, variables }) =>
          name === 'deleteLocalDeck' || name === 'deleteAllLocalDecks' ? variables.local_uuid : [],
        ),
    );
    const decks = lost.map((version) => this.views.versions(version));
    return [...new Set(decks.filter((versions) => !versions.some(({ id }) => deleted.has(id.uuid))).flat())];
  }

  /** As the device has them, unless another device has taken the deck further. */
  versionsOf(id: DeckId): Deck[] {
    const state = this.store.getState();
    const stored = getChainIds(state, id).flatMap((version) => getDeck(getAllDecks(state), version) ?? []);
    // An answer that crossed a deck's deletion leaves its row in the cache, though no campaign lists it.
    const uploaded = this.views.deck(id, !stored.length && this.views.holdersOf(id).length > 0);
    const remote = uploaded ? this.views.versions(uploaded).map(({ deck }) => deck) : [];
    return remote.length > stored.length || lastChange(remote) > lastChange(stored) ? remote : stored;
  }

  updateDeck(deck: Deck, campaign_id: number, from?: Deck): Promise<void> {
    const { uuid, local, id = 0, vodarozer_user } = getDeckId(deck);
    const start = from && { content: from };
    return local
      ? this.outbox.write('updateLocalDeck', { campaign_id, local_uuid: uuid, ...contentOf(deck) }, {}, start)
      : this.outbox.write('updateVodarozErDeck', { campaign_id, vodarozer_id: id, vodarozer_user, ...contentOf(deck) });
  }

  createBaseDeck(deck: Deck, campaign_id: number): Promise<void> {
    const { uuid, local, id, vodarozer_user } = getDeckId(deck);
    const identity = local
      ? ({ local_uuid: uuid, vodarozer_user: null, constraint: 'deck_local_uuid_campaign_id_key' } as const)
      : ({ vodarozer_id: id, vodarozer_user, constraint: 'deck_vodarozer_id_campaign_id_key' } as const);
    const row = { ...this.newRow(deck, campaign_id), ...identity };
    return this.outbox.write('insertNewDeck', row, this.temporaryId(), local ? {} : undefined);
  }

  createNextDeck(deck: Deck, campaign_id: number, previous: DeckId, from?: Deck): Promise<void> {
    const { uuid, local, id = 0, vodarozer_user } = getDeckId(deck);
    const row = this.newRow(deck, campaign_id);
    if (local) {
      const identity = { local_uuid: uuid, previous_local_uuid: previous.uuid };
      const start = from ? { content: from } : {};
      return this.outbox.write('insertNextLocalDeck', { ...row, ...identity }, this.temporaryId(), start);
    }
    if (previous.id === undefined) throw new Error("Can't mix remote and local decks");
    const identity = { vodarozer_id: id, vodarozer_user, previous_vodarozer_id: previous.id };
    return this.outbox.write('insertNextVodarozErDeck', { ...row, ...identity }, this.temporaryId());
  }

  deleteDeck({ uuid, local, id = 0 }: DeckId, campaign_id: number, allVersions: boolean): Promise<void> {
    return local
      ? this.outbox.write(allVersions ? 'deleteAllLocalDecks' : 'deleteLocalDeck', { campaign_id, local_uuid: uuid })
      : this.outbox.write(allVersions ? 'deleteAllVodarozErDecks' : 'deleteVodarozErDeck', {
          campaign_id,
          vodarozer_id: id,
        });
  }

  /** Brings the copies of the deck website's decks into line with its fresh list, which holds every version. */
  syncCampaignDecksFromVodarozER(decks: Deck[], hashes: ReadonlyMap<Deck, string>): void {
    const uploaded = this.views.allDecks();
    const listed = new Map(decks.map((deck) => [getDeckId(deck).uuid, deck]));
    for (const first of decks.filter(({ previousDeckId }) => !listed.has(previousDeckId?.uuid ?? ''))) {
      const campaigns = this.views.holdersOf(getDeckId(first));
      const chain = new Set([first]);
      for (const version of chain) {
        const copy = uploaded[getDeckId(version).uuid];
        const { previousDeckId, nextDeckId } = version;
        if (copy && copy.hash !== hashes.get(version)) this.saved(version);
        if (!copy && previousDeckId)
          for (const campaign of campaigns) void this.createNextDeck(version, campaign, previousDeckId);
        const next = nextDeckId && listed.get(nextDeckId.uuid);
        if (next && campaigns.length) chain.add(next);
      }
    }
    const user = decks[0]?.user_id;
    for (const [uuid, { deckId }] of Object.entries(uploaded)) {
      if (!deckId.local && deckId.vodarozer_user === user && !listed.has(uuid)) this.deleted(deckId, false);
    }
  }

  private noteCopied(deck: Deck) {
    this.store.dispatch({ type: 'SET_DECKS_UNCOPIED', uuids: [getDeckId(deck).uuid], uncopied: false });
  }

  private newRow(deck: Deck, campaign_id: number) {
    return { campaign_id, investigator: deck.investigator_code, userId: this.userId, ...contentOf(deck) };
  }

  private temporaryId() {
    this.lastTemporaryId -= 1;
    return { id: this.lastTemporaryId };
  }
}
