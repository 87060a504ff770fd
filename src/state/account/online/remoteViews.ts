import type { DocumentNode, Reference, StoreObject, TypedDocumentNode } from '@apollo/client';
import equal from 'fast-deep-equal';
import * as api from '@/backend/api.generated';
import type { UploadedDeck } from '@/model/actions';
import type { CampaignId } from '@/model/campaign';
import type { ChaosBagResults } from '@/model/chaosBag';
import type { DeckId } from '@/model/deck';
import type { CampaignGuideStateModel, LatestDeckModel, MiniCampaignModel, SingleCampaignModel } from '@/model/views';
import {
  campaignKey,
  chaosBagKey,
  type DeckKey,
  deckKey,
  field,
  guideKey,
  type RowKey,
  refTo,
  userKey,
} from '@/sync/handlers/rows';
import type { StoredCache } from '@/sync/storedCache';
import {
  CampaignGuideStateRemote,
  fragmentToChaosBagResults,
  latestDeckRemote,
  listedCampaign,
  parseAllDeck,
  SingleCampaignRemote,
} from './remoteModels';

/** How the backend names a version of a deck within a campaign. */
const versionKey = (campaign_id: number, id: DeckId): DeckKey =>
  id.local ? { campaign_id, local_uuid: id.uuid } : { campaign_id, vodarozer_id: id.id };

/**
 * What the cache holds of one account, waiting writes included. Like selectors, these are cheap to ask again and give
 * the same object while nothing changed. Rows are read as far as they are there: a list of campaigns can bring news
 * of a friend's deck without its content, and the campaign must still open.
 */
export class RemoteViews {
  private readonly known = new Map<string, { source: unknown; view: unknown }>();
  private readonly identities = new Map<string, [DeckId, CampaignId]>();

  constructor(private readonly cache: StoredCache) {}

  /** Nothing unless it was opened before. */
  campaign(serverId: number): SingleCampaignModel | undefined {
    const row = this.row(api.FullCampaignFragmentDoc, 'FullCampaign', campaignKey(serverId));
    if (row?.linked_campaign === undefined) return undefined;
    return this.view(`campaign ${serverId}`, row, () => new SingleCampaignRemote(row));
  }

  guide(serverId: number): CampaignGuideStateModel | undefined {
    const row = this.row(api.FullCampaignGuideStateFragmentDoc, 'FullCampaignGuideState', guideKey(serverId));
    return row && this.view(`guide ${serverId}`, row, () => new CampaignGuideStateRemote(row));
  }

  /** What an answer holds, as the backend has it; null for none. Nothing while the guide isn't loaded. */
  answer(serverId: number, id: string): { payload: unknown } | undefined {
    const row = this.row(api.FullCampaignGuideStateFragmentDoc, 'FullCampaignGuideState', guideKey(serverId));
    return row && { payload: row.guide_inputs.find((input) => input.id === id)?.payload ?? null };
  }

  chaosBagResults(serverId: number): ChaosBagResults | undefined {
    const row = this.row(api.FullChaosBagResultFragmentDoc, 'FullChaosBagResult', chaosBagKey(serverId));
    return row && this.view(`bag ${serverId}`, row, () => fragmentToChaosBagResults(row));
  }

  campaigns(): MiniCampaignModel[] {
    const entries = this.ofUser(api.GetMyCampaignsDocument)?.users_by_pk?.campaigns;
    return this.view('campaigns', entries, () =>
      (entries ?? []).flatMap(({ campaign }) => (campaign && listedCampaign(campaign)) ?? []),
    );
  }

  /** The listed campaigns and their halves. */
  campaignRows(): api.MiniCampaignFragment[] {
    const entries = this.ofUser(api.GetMyCampaignsDocument)?.users_by_pk?.campaigns ?? [];
    return entries.flatMap(({ campaign }) =>
      [campaign, campaign?.link_a_campaign, campaign?.link_b_campaign].flatMap((row) => row ?? []),
    );
  }

  /** The latest version of each of the user's decks, once for each campaign that holds it. */
  myDecks(): LatestDeckModel[] {
    const entries = this.row(api.LatestDecksOfUserFragmentDoc, 'LatestDecksOfUser', userKey(this.cache.userId))?.decks;
    return this.view('decks', entries, () =>
      (entries ?? []).flatMap(({ deck }) => (deck && latestDeckRemote(deck)) ?? []),
    );
  }

  /**
   * By uuid of each of the user's versions: the campaigns that hold it; nothing until the backend has told them. It is
   * read past the selections and only for what never changes, so that saving one deck doesn't go through hundreds.
   */
  uploadedDecks(): Record<string, UploadedDeck> | undefined {
    const { cache } = this;
    const rows = field<Reference[]>(cache, refTo(cache, userKey(cache.userId)), 'all_decks');
    const index = () => {
      const uploaded: Record<string, UploadedDeck> = {};
      for (const row of rows ?? []) {
        const [deckId, campaignId] = this.identityOf(row);
        const { campaignId: others = [], rows: known = [] } = uploaded[deckId.uuid] ?? {};
        const id = field<number>(cache, row, 'id') ?? 0;
        // a waiting write has made up its row's id
        uploaded[deckId.uuid] = { deckId, campaignId: [...others, campaignId], rows: id > 0 ? [...known, id] : known };
      }
      return uploaded;
    };
    return rows && this.view('uploaded', rows, index);
  }

  /** The same with each version's hash and whole id. */
  allDecks(): Record<string, UploadedDeck> {
    return parseAllDeck(this.ofUser(api.GetMyDecksDocument)?.users_by_pk?.all_decks ?? []);
  }

  /** The campaigns that hold a version of one of the user's decks. */
  holdersOf(id: DeckId): number[] {
    const known = this.uploadedDecks()?.[id.uuid]?.campaignId.flatMap(({ serverId }) => serverId ?? []) ?? [];
    // What the user's other device has just added is only in its campaign.
    const isIt = (deck: api.MiniDeckFragment | null) =>
      deck?.owner_id === this.cache.userId && `${deck.local_uuid ?? deck.vodarozer_id}` === id.uuid;
    const fresh = this.campaignRows().filter(({ latest_decks }) => latest_decks.some(({ deck }) => isIt(deck)));
    return [...new Set([...known, ...fresh.map((campaign) => campaign.id)])];
  }

  campaignDeck(serverId: number, id: DeckId): LatestDeckModel | undefined {
    const row = this.row(api.LatestDeckFragmentDoc, 'LatestDeck', deckKey(versionKey(serverId, id)));
    return row && this.view(`deck ${serverId} ${id.uuid}`, row, () => latestDeckRemote(row));
  }

  /**
   * A version in whichever campaign holds it, if possible the one of its `serverId`: that may be missing, or one that
   * was made up for a waiting write. Friends' decks are searched for only with `anybody`.
   */
  deck(id: DeckId, anybody: boolean): LatestDeckModel | undefined {
    const own = this.uploadedDecks()?.[id.uuid]?.campaignId.flatMap(({ serverId }) => serverId ?? []);
    const campaigns = own ?? (anybody ? this.campaignRows().map((campaign) => campaign.id) : []);
    const found = campaigns.flatMap((serverId) => this.campaignDeck(serverId, id) ?? []);
    return found.find((deck) => deck.id.serverId === id.serverId) ?? found[0];
  }

  /** The cached versions of a deck in its campaign, the first one first. */
  versions(deck: LatestDeckModel): LatestDeckModel[] {
    const serverId = deck.campaign_id?.serverId ?? 0;
    const beyond = (link: 'previousDeckId' | 'nextDeckId') => {
      const found = [deck];
      for (let id = deck.deck[link]; id; id = found.at(-1)?.deck[link]) {
        const version = this.campaignDeck(serverId, id);
        if (!version || found.includes(version)) break;
        found.push(version);
      }
      return found.slice(1);
    };
    const versions = [...beyond('previousDeckId').reverse(), deck, ...beyond('nextDeckId')];
    return this.view(`versions ${serverId} ${deck.id.uuid}`, versions, () => versions);
  }

  private identityOf(row: Reference): [DeckId, CampaignId] {
    const known = this.identities.get(row.__ref);
    if (known) return known;
    const read = <T>(name: string) => field<T>(this.cache, row, name);
    const id = read<number | null>('vodarozer_id');
    const campaignId = field<string>(this.cache, read<Reference>('campaign'), 'uuid') ?? '';
    const identity: [DeckId, CampaignId] = [
      id ? { uuid: `${id}`, local: false, id } : { uuid: read('local_uuid') ?? '', local: true },
      { campaignId, serverId: read('campaign_id') },
    ];
    this.identities.set(row.__ref, identity);
    return identity;
  }

  private row<Row>(
    fragment: TypedDocumentNode<Row, Record<string, never>>,
    fragmentName: string,
    key: RowKey,
  ): Row | undefined {
    const id = this.cache.identify(key as StoreObject);
    if (!id || !this.cache.rows.has(id)) return undefined;
    const options = { id, fragment: fragment as DocumentNode, fragmentName };
    return (this.cache.readFragment({ ...options, optimistic: true, returnPartialData: true }) ?? undefined) as
      | Row
      | undefined;
  }

  private ofUser<Data>(query: TypedDocumentNode<Data, { userId: string }>): Data | undefined {
    const variables = { userId: this.cache.userId };
    return (this.cache.readQuery({ query, variables, optimistic: true, returnPartialData: true }) ?? undefined) as
      | Data
      | undefined;
  }

  /** The answer to a waiting write makes new rows with the same content, for which no screen need be drawn again. */
  private view<View>(key: string, source: unknown, make: () => View): View {
    const before = this.known.get(key);
    const view = before && equal(before.source, source) ? (before.view as View) : make();
    this.known.set(key, { source, view });
    return view;
  }
}
