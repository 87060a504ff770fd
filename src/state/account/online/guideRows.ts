import type { GuideAchievement, GuideInput } from '@/model/campaign';

/** A step has one row: a second answer to it has the same id. */
export function guideInputToInsert(input: GuideInput, campaign_id: number) {
  const { type, scenario, step, ...payload } = input;
  const id = `${campaign_id}(${type},${scenario ?? ''},${step ?? ''})`;
  return { id, type, campaign_id, scenario: scenario || null, step: step || null, payload };
}

/** The device keeps every answer to a step and reads the last, so that is the one to keep, in its own place. */
export function guideInputsToInsert(inputs: GuideInput[], campaign_id: number) {
  const rows = inputs.map((input, inserted_idx) => ({ ...guideInputToInsert(input, campaign_id), inserted_idx }));
  const last = new Map(rows.map((row) => [row.id, row]));
  return rows.filter((row) => last.get(row.id) === row);
}

export const guideAchievementToInsert = ({ id, type, value }: GuideAchievement, campaign_id: number) => ({
  campaign_id,
  id,
  type,
  bool_value: type === 'binary' ? value : null,
  value: type === 'count' ? value : null,
});
