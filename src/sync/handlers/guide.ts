import type { Reference } from '@apollo/client';
import type { StoredCache } from '../storedCache';
import {
  changeList,
  excluding,
  type Fields,
  field,
  guideKey,
  including,
  listOf,
  put,
  type RowKey,
  refTo,
  same,
} from './rows';

/** What the writes to a guide's answers and achievements do to the cache. */

interface GuideRow {
  id: string;
  campaign_id: number;
}

const inputKey = (id: string, campaign_id: number): RowKey => ({ __typename: 'guide_input', id, campaign_id });

/** A second answer to a step keeps the place of the first, as it does on the backend. */
export function handleAddGuideInput(cache: StoredCache, input: GuideRow & Fields): void {
  const row = put(cache, inputKey(input.id, input.campaign_id), input);
  changeList(cache, refTo(cache, guideKey(input.campaign_id)), 'guide_inputs', including(row));
}

/** What the answer holds; nothing for one that isn't there. */
export function inputInCache(cache: StoredCache, { id, campaign_id }: GuideRow): unknown {
  const row = refTo(cache, inputKey(id, campaign_id));
  const answered = listOf<Reference>(cache, refTo(cache, guideKey(campaign_id)), 'guide_inputs');
  return answered.some((other) => same(other, row)) ? field(cache, row, 'payload') : undefined;
}

export function handleRemoveGuideInputs(cache: StoredCache, campaignId: number, ids: string[]): void {
  const rows = ids.map((id) => refTo(cache, inputKey(id, campaignId)));
  changeList(cache, refTo(cache, guideKey(campaignId)), 'guide_inputs', excluding(rows));
}

export function handleSetAchievement(cache: StoredCache, { id, campaign_id }: GuideRow, value: boolean | number): void {
  const fields =
    typeof value === 'boolean'
      ? { type: 'binary', value: 0, bool_value: value }
      : { type: 'count', value, bool_value: null };
  const row = put(cache, { __typename: 'guide_achievement', id, campaign_id }, fields);
  changeList(cache, refTo(cache, guideKey(campaign_id)), 'guide_achievements', including(row));
}
