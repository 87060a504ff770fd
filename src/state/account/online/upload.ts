import equal from 'fast-deep-equal';
import * as api from '@/backend/api.generated';
import type { FunctionArguments, FunctionResult } from '@/backend/functions';
import { translate } from '@/content/i18n/translate';
import type { Campaign, CampaignField, CampaignId, UnfinishedUpload } from '@/model/campaign';
import { campaignFields, investigatorFields } from '@/model/campaignFields';
import { NEW_CHAOS_BAG_RESULTS } from '@/model/chaosBag';
import { getDeckId } from '@/model/deck';
import { namesOf, valuesOf } from '@/model/fields';
import type { AccountClient } from '@/sync/clients';
import { handleUploadNewCampaign } from '@/sync/handlers/campaigns';
import type { Fields } from '@/sync/handlers/rows';
import { campaignColumns } from '@/sync/optimisticUpdates';
import type { Reads } from '@/sync/reads';
import type { StoredCache } from '@/sync/storedCache';
import type { AppState } from '../../store/rootReducer';
import type { DeckCopies } from './deckCopies';
import { guideAchievementToInsert, guideInputsToInsert } from './guideRows';
import { Refusal } from './refusal';
import type { RemoteViews } from './remoteViews';
import type { Surroundings } from './surroundings';

/** What an upload uses of its account's connection. */
interface Uplink extends Pick<Surroundings, 'store' | 'saveStore' | 'sha1'> {
  userId: string;
  client: AccountClient;
  cache: StoredCache;
  reads: Reads;
  views: RemoteViews;
  decks: DeckCopies;
  call(name: 'campaign-create', args: FunctionArguments<'campaign-create'>): Promise<FunctionResult<'campaign-create'>>;
  confirm(update: () => void): void;
  sendWaiting(serverIds: number[]): Promise<void>;
}

/**
 * Moves a campaign from the device to the backend. The device's copy stays in force until everything is there, and the
 * user may go on playing in it; an upload that fails can be repeated, and goes on with the same rows.
 */

export type UploadResult =
  | { type: 'single'; id: Required<CampaignId> }
  | { type: 'linked'; ids: Record<'campaignId' | 'campaignIdA' | 'campaignIdB', Required<CampaignId>> };

/** One record of the device and its row; a linked campaign has three. */
interface Part {
  campaignId: string;
  serverId: number;
}

/** Differing contents were sent, and which of them arrived isn't known. */
const SEVERAL = 'several';

function investigatorRows(campaign: Campaign, campaign_id: number): api.Investigator_Data_Insert_Input[] {
  const { guided, investigatorData = {}, adjustedInvestigatorData = {} } = campaign;
  return Object.keys({ ...investigatorData, ...adjustedInvestigatorData }).map((investigator) => {
    const { spentXp } = (guided ? adjustedInvestigatorData : investigatorData)[investigator] ?? {};
    const data = valuesOf(investigatorFields, { ...investigatorData[investigator], spentXp });
    return { campaign_id, investigator, ...data };
  });
}

type UploadedFields = Pick<api.UploadNewCampaignMutationVariables, CampaignField>;

/** Everything that the device has of one campaign, as the backend takes it. */
function contentsOf({ campaigns_2, guides }: AppState, { campaignId, serverId }: Part) {
  const campaign = campaigns_2.all[campaignId];
  if (!campaign) throw new Refusal(translate`Something went wrong`);
  const results = campaigns_2.chaosBagResults[campaignId] ?? NEW_CHAOS_BAG_RESULTS;
  const { inputs = [], achievements = [] } = (campaign.guided && guides.all[campaignId]) || {};
  const bag: Required<api.UploadChaosBagResultsMutationVariables> = {
    id: serverId,
    bless: results.blessTokens ?? 0,
    curse: results.curseTokens ?? 0,
    drawn: results.drawnTokens,
    sealed: results.sealedTokens,
    totalDrawn: results.totalDrawnTokens,
    tarot: results.tarot ?? null,
    difficulty: results.difficulty ?? null,
    history: results.history ?? [],
  };
  const { difficulty = null, ...others } = valuesOf(campaignFields, campaign);
  const together: Required<UploadedFields> = { ...others, difficulty };
  // those whose decks are out of reach too: the decks follow when their user signs in to the deck website again
  const signedOut = (campaign.signedOutDeckIds ?? []).flatMap((deck) => deck.investigator ?? []);
  const investigators = [...new Set([...(campaign.nonDeckInvestigators ?? []), ...signedOut])];
  const fields = {
    ...together,
    campaignId: serverId,
    cycleCode: campaign.cycleCode,
    standaloneId: campaign.standaloneId,
    inputs: guideInputsToInsert(inputs, serverId),
    replacesInputs: true,
    achievements: achievements.map((achievement) => guideAchievementToInsert(achievement, serverId)),
    investigator_data: investigatorRows(campaign, serverId),
    investigators: investigators.map((investigator) => ({ campaign_id: serverId, investigator })),
  } satisfies Required<api.UploadNewCampaignMutationVariables>;
  return { bag, fields, deckIds: campaign.deckIds ?? [] };
}
type Contents = ReturnType<typeof contentsOf>;

/** Each is sent again only if it has changed on the device since: others may have changed it on the backend. */
function piecesOf({ fields, bag, deckIds }: Contents): Record<string, unknown> {
  const { investigator_data, investigators, achievements, ...others } = fields;
  return {
    ...others,
    bag,
    ...Object.fromEntries([
      ...investigator_data.map((row) => [`data ${row.investigator}`, row]),
      ...investigators.map((row) => [`investigator ${row.investigator}`, row]),
      ...achievements.map((row) => [`achievement ${row.id}`, row]),
      ...deckIds.map((id) => [`deck ${id.uuid}`, id]),
    ]),
  };
}

/** What an earlier attempt has brought, and others may have changed since. */
interface Arrived {
  campaign: api.FullCampaignFragment;
  guide: api.FullCampaignGuideStateFragment | undefined;
  /** Whether the backend got this piece as the device still has it. */
  stays(piece: string): boolean;
  /** Whether the piece was sent and is gone from the device since. What others have added was never sent. */
  isGone(piece: string): boolean;
}

/** Removes what an earlier attempt left and the next one wouldn't replace. */
async function removeEarlierAttempt(connection: Uplink, { fields, deckIds }: Contents, { guide, isGone }: Arrived) {
  const { client, views, decks } = connection;
  const campaign_id = fields.campaignId;
  for (const { id, bool_value } of guide?.guide_achievements ?? []) {
    const isCleared = bool_value && isGone(`achievement ${id}`);
    if (isCleared) await client.request(api.SetBinaryAchievementDocument, { campaign_id, id, value: false });
  }
  const uploaded = views.campaign(campaign_id);
  for (const investigator of uploaded?.investigators ?? []) {
    if (!isGone(`investigator ${investigator}`)) continue;
    await client.request(api.RemoveCampaignInvestigatorDocument, { campaign_id, investigator });
  }
  const kept = new Set(deckIds.flatMap((id) => decks.versionsOf(id)).map((deck) => getDeckId(deck).uuid));
  for (const deck of uploaded?.latestDecks() ?? []) {
    const versions = views.versions(deck).map(({ id }) => id.uuid);
    const isOut = versions.some((uuid) => isGone(`deck ${uuid}`)) && !versions.some((uuid) => kept.has(uuid));
    if (isOut && deck.owner?.id === connection.userId) void decks.deleteDeck(deck.id, campaign_id, true);
  }
  // The answer to the upload lists the campaign's decks, and must not bring these back.
  await connection.sendWaiting([campaign_id]);
}

/** The campaign is sent as a whole, so what stays is sent as it is there now. */
function laidOver(fields: Contents['fields'], { campaign, stays }: Arrived): Contents['fields'] {
  const newest = namesOf(campaignFields)
    .filter(stays)
    .map((field) => [field, (campaign as Fields)[campaignColumns[field].column]]);
  return {
    ...fields,
    ...Object.fromEntries(newest),
    // sent again, they would count as younger than what others have answered since
    ...(stays('inputs') && { inputs: [], replacesInputs: false }),
    achievements: fields.achievements.filter(({ id }) => !stays(`achievement ${id}`)),
    investigators: fields.investigators.filter(({ investigator }) => !stays(`investigator ${investigator}`)),
    investigator_data: fields.investigator_data.filter(({ investigator }) => !stays(`data ${investigator}`)),
  };
}

async function digestsOf({ sha1 }: Uplink, contents: Contents): Promise<Record<string, string>> {
  const digests = Object.entries(piecesOf(contents)).map(async ([name, piece]) => [
    name,
    await sha1(JSON.stringify(piece ?? null)),
  ]);
  return Object.fromEntries(await Promise.all(digests));
}

async function uploadContents(connection: Uplink, part: Part, contents: Contents) {
  const { client, cache, reads, store } = connection;
  const campaign_id = part.serverId;
  const digests = await digestsOf(connection, contents);
  const { sent } = store.getState().campaigns_2.all[part.campaignId]?.unfinishedUpload ?? {};
  const campaignThere = (await reads.fetch('getCampaign', { campaign_id })).campaign_by_pk;
  const arrived: Arrived | undefined = campaignThere?.cycleCode
    ? {
        campaign: campaignThere,
        guide: (await reads.fetch('getCampaignGuide', { campaign_id })).campaign_guide[0],
        stays: (piece) => sent?.[piece] === digests[piece],
        isGone: (piece) => !!sent?.[piece] && !digests[piece],
      }
    : undefined;
  const bagThere = arrived?.stays('bag')
    ? (await reads.fetch('getChaosBagResults', { campaign_id })).chaos_bag_result_by_pk
    : undefined;
  // The user's other devices list it already, and what was played there must stay.
  if (arrived && equal(sent, digests)) return;

  const attempts = Object.keys({ ...sent, ...digests }).map((name) => {
    const isSame = !sent || sent[name] === digests[name];
    return [name, isSame ? digests[name] : SEVERAL];
  });
  await remember(connection, part, Object.fromEntries(attempts));
  if (arrived) await removeEarlierAttempt(connection, contents, arrived);
  const bag =
    bagThere ?? (await client.request(api.UploadChaosBagResultsDocument, contents.bag)).update_chaos_bag_result_by_pk;
  const fields = arrived ? laidOver(contents.fields, arrived) : contents.fields;
  const campaign = bag && (await client.request(api.UploadNewCampaignDocument, fields)).update_campaign_by_pk;
  if (!campaign) throw new Refusal(translate`Something went wrong`);
  connection.confirm(() => {
    const data = { __typename: 'query_root', chaos_bag_result_by_pk: bag } as const;
    cache.writeQuery({ query: api.GetChaosBagResultsDocument, variables: { campaign_id }, data });
    handleUploadNewCampaign(cache, campaign);
  });
  await remember(connection, part, digests);
}

function remember(
  { store, userId, saveStore }: Uplink,
  { campaignId, serverId }: Part,
  sent?: UnfinishedUpload['sent'],
) {
  const unfinishedUpload: UnfinishedUpload = { serverId, userId, sent };
  store.dispatch({ type: 'SET_CAMPAIGN_UPLOAD', id: { campaignId }, upload: { unfinishedUpload } });
  return saveStore();
}

/** A campaign's row, and those of its halves, as the backend's function names them. */
function partsOf({ uuid, linkUuid }: Campaign, ids: Partial<FunctionResult<'campaign-create'>>): Part[] {
  const halves = [
    { campaignId: linkUuid?.campaignIdA, serverId: ids.campaignIdA },
    { campaignId: linkUuid?.campaignIdB, serverId: ids.campaignIdB },
  ];
  const parts = [...(linkUuid ? halves : []), { campaignId: uuid, serverId: ids.campaignId }];
  if (parts.some(({ serverId }) => serverId === undefined)) throw new Refusal(translate`Something went wrong`);
  return parts as Part[];
}

/** The rows of an attempt that was broken off: the backend may make others for a second call, or refuse it. */
async function begunRows({ store, reads, userId }: Uplink, campaign: Campaign): Promise<Part[] | undefined> {
  const begun = (uuid?: string) => {
    const upload = uuid && store.getState().campaigns_2.all[uuid]?.unfinishedUpload;
    return upload && upload.userId === userId ? upload.serverId : undefined;
  };
  const { uuid, linkUuid } = campaign;
  const campaignId = begun(uuid);
  if (campaignId) {
    const row = (await reads.fetch('getCampaign', { campaign_id: campaignId })).campaign_by_pk;
    const ids = { campaignId, campaignIdA: begun(linkUuid?.campaignIdA), campaignIdB: begun(linkUuid?.campaignIdB) };
    if (row && !row.deleted && (!linkUuid || (ids.campaignIdA && ids.campaignIdB))) return partsOf(campaign, ids);
  }
  // The answer that named the rows may have been lost.
  const { users_by_pk } = await reads.fetch('getMyCampaigns', { userId });
  const rows = (users_by_pk?.campaigns ?? []).flatMap((listed) => listed.campaign ?? []);
  const row = rows.find((each) => each.uuid === uuid && each.owner_id === userId && !each.cycleCode);
  const [campaignIdA, campaignIdB] = [row?.link_a_campaign?.id, row?.link_b_campaign?.id];
  return row && partsOf(campaign, { campaignId: row.id, campaignIdA, campaignIdB });
}

async function createRows(connection: Uplink, campaign: Campaign): Promise<Part[]> {
  const { uuid, guided = false, linkUuid } = campaign;
  // Such as a copy out of an old backup, which would replace all that was played since.
  if (connection.views.campaigns().some((listed) => listed.uuid === uuid)) {
    throw new Refusal(translate`Your account already has this campaign. Open it from the list of campaigns.`);
  }
  const linked = linkUuid && { linked: linkUuid };
  return partsOf(campaign, await connection.call('campaign-create', { campaignId: uuid, guided, ...linked }));
}

export async function uploadCampaign(connection: Uplink, id: CampaignId): Promise<UploadResult> {
  const { store, reads, decks, views, userId } = connection;
  const stored = (uuid: string) => store.getState().campaigns_2.all[uuid];
  const record = stored(id.campaignId);
  const serverId = id.serverId ?? record?.serverId;
  if (serverId) return { type: 'single', id: { campaignId: id.campaignId, serverId } };
  if (!record) throw new Refusal(translate`Something went wrong`);

  await reads.fetch('getMyDecks', { userId });
  const rows = (await begunRows(connection, record)) ?? (await createRows(connection, record));
  const parts = rows.filter(({ campaignId }) => stored(campaignId));
  const fresh = parts.filter((part) => stored(part.campaignId)?.unfinishedUpload?.serverId !== part.serverId);
  await Promise.all(fresh.map((part) => remember(connection, part)));

  const uploaded = new Map<Part, Contents>();
  const isBehind = (part: Part) => !equal(uploaded.get(part), contentsOf(store.getState(), part));
  const lacksDeck = (part: Part) =>
    !!uploaded
      .get(part)
      ?.deckIds.some((deckId) =>
        decks.versionsOf(deckId).some((deck) => !views.holdersOf(getDeckId(deck)).includes(part.serverId)),
      );
  while (parts.some(isBehind)) {
    for (const part of parts.filter(isBehind)) {
      const contents = contentsOf(store.getState(), part);
      await uploadContents(connection, part, contents);
      uploaded.set(part, contents);
      await Promise.all(contents.deckIds.map((deckId) => decks.uploadCampaignDeck(part.serverId, deckId)));
    }
    await connection.sendWaiting(parts.map((part) => part.serverId));
    await connection.cache.flush();
  }
  if (parts.some(lacksDeck))
    throw new Refusal(translate`A deck of this campaign could not be uploaded. Please try again.`);

  // In the same step as the last look at the device's copy, so that no change falls between the two.
  for (const { campaignId, serverId } of parts) {
    store.dispatch({
      type: 'SET_CAMPAIGN_UPLOAD',
      id: { campaignId },
      upload: { serverId, unfinishedUpload: undefined },
    });
  }
  await connection.saveStore();
  const [campaignId, campaignIdB, campaignIdA] = [...rows].reverse() as [Part, Part?, Part?];
  return campaignIdA && campaignIdB
    ? { type: 'linked', ids: { campaignId, campaignIdA, campaignIdB } }
    : { type: 'single', id: campaignId };
}
