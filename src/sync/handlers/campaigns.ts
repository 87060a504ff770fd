import type { Reference } from '@apollo/client';
import { GetCampaignDocument, GetCampaignGuideDocument, type UploadNewCampaignMutation } from '@/backend/api.generated';
import { investigatorFields } from '@/model/campaignFields';
import { valuesOf } from '@/model/fields';
import type { StoredCache } from '../storedCache';
import { investigatorDataKey, latestDecksOf, removeDecks } from './decks';
import {
  campaignKey,
  changeList,
  excluding,
  type Fields,
  field,
  including,
  listOf,
  patch,
  put,
  refTo,
  same,
  userKey,
} from './rows';

/** What the writes to a campaign's investigators, and its coming and going, do to the cache. */

interface OfInvestigator {
  campaign_id: number;
  investigator: string;
}

interface ListedCampaign {
  __typename: 'user_campaigns';
  campaign: Reference | null;
}

/** `id` comes with the answer; until then the row has one that is made up. */
export function handleAddCampaignInvestigator(cache: StoredCache, of: OfInvestigator, { id }: Fields): void {
  if (rowsOf(cache, of).length) return;
  const { campaign_id, investigator } = of;
  const key = { __typename: 'campaign_investigator', id: id ?? `${campaign_id}-${investigator}` };
  changeList(
    cache,
    refTo(cache, campaignKey(campaign_id)),
    'investigators',
    including(put(cache, key, { investigator })),
  );
}

export function handleRemoveCampaignInvestigator(cache: StoredCache, of: OfInvestigator): void {
  changeList(cache, refTo(cache, campaignKey(of.campaign_id)), 'investigators', excluding(rowsOf(cache, of)));
}

const rowsOf = (cache: StoredCache, { campaign_id, investigator }: OfInvestigator) =>
  listOf<Reference>(cache, refTo(cache, campaignKey(campaign_id)), 'investigators').filter(
    (row) => field(cache, row, 'investigator') === investigator,
  );

const NO_DATA = valuesOf(investigatorFields, {});

/** Trauma, experience or everything. A first write makes the whole row: a part would make the campaign unreadable. */
export function handleUpdateInvestigatorData(cache: StoredCache, of: OfInvestigator, fields: Fields): void {
  const { campaign_id, investigator } = of;
  const key = fields.id
    ? { __typename: 'investigator_data', id: fields.id }
    : investigatorDataKey(cache, campaign_id, investigator);
  // A list of decks brings the row with its trauma alone.
  const lacking = Object.entries({ ...NO_DATA, campaign_id, investigator }).filter(
    ([name]) => field(cache, refTo(cache, key), name) === undefined,
  );
  const row = put(cache, key, { ...Object.fromEntries(lacking), ...fields });
  changeList(cache, refTo(cache, campaignKey(campaign_id)), 'investigator_data', including(row));
  for (const deck of latestDecksOf(cache, campaign_id)) {
    if (field(cache, deck, 'investigator') === investigator) patch(cache, deck, { investigator_data: row });
  }
}

type UploadedCampaign = NonNullable<UploadNewCampaignMutation['update_campaign_by_pk']>;

/** The campaign can be opened and is listed without another question; a half of a linked one is not listed. */
export function handleUploadNewCampaign(cache: StoredCache, campaign: UploadedCampaign): void {
  const variables = { campaign_id: campaign.id };
  const guides = campaign.campaign_guide ? [campaign.campaign_guide] : [];
  const __typename = 'query_root';
  cache.writeQuery({ query: GetCampaignDocument, variables, data: { __typename, campaign_by_pk: campaign } });
  cache.writeQuery({ query: GetCampaignGuideDocument, variables, data: { __typename, campaign_guide: guides } });
  if (campaign.linked_campaign) return;
  const row = refTo(cache, campaignKey(campaign.id));
  changeList<ListedCampaign>(cache, refTo(cache, userKey(cache.userId)), 'campaigns', (list) => [
    ...list.filter((entry) => !same(entry.campaign, row)),
    { __typename: 'user_campaigns', campaign: row },
  ]);
}

/** The campaign was deleted, or the user is no longer in it. Its row stays, so that open screens notice. */
export function deleteCampaignFromCache(cache: StoredCache, campaignId: number): void {
  const row = refTo(cache, campaignKey(campaignId));
  changeList<ListedCampaign>(cache, refTo(cache, userKey(cache.userId)), 'campaigns', (list) =>
    list.filter((entry) => !same(entry.campaign, row)),
  );
  const halves = ['link_a_campaign', 'link_b_campaign'].map((name) => field<Reference | null>(cache, row, name));
  for (const campaign of [row, ...halves]) {
    const id = field<number>(cache, campaign, 'id');
    if (id === undefined) continue;
    patch(cache, campaign, { deleted: true });
    removeDecks(cache, id, () => true);
  }
}
