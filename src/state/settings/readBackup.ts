import { translate } from '@/content/i18n/translate';
import type { CampaignGuide } from '@/guide/campaignGuide';
import { isStart } from '@/guide/campaignState';
import { getCampaignGuide } from '@/guide/load';
import { type Campaign, type GuideInput, type GuideState, SIDE_SCENARIO } from '@/model/campaign';
import { type BackupData, backupDataFromJson } from '@/model/readBackup';
import { newId } from '@/platform/crypto';
import type { Thunk } from '../store/createStore';
import { ensureUuid } from './settingsActions';

/** Throws what to tell the user. */
export const readBackup =
  (text: string): Thunk<Promise<BackupData>> =>
  async (dispatch, getState) => {
    const data = backupDataFromJson(text, getState().decks.all, newId);
    if (!data) {
      throw new Error(translate`This file is damaged or is not a backup. Nothing was changed. Try another file.`);
    }
    dispatch(ensureUuid());
    return withoutUnknownScenarios(data);
  };

/**
 * One answer that leads to a scenario which the guide lacks would lock its whole campaign. Such a scenario is left out
 * with its answers, and counts as one record.
 */
export async function withoutUnknownScenarios(data: BackupData): Promise<BackupData> {
  const campaigns = new Map(data.campaigns.map((campaign) => [campaign.uuid, campaign]));
  const guides: GuideState[] = [];
  let { unusable } = data;
  for (const answers of data.guides) {
    const guide = answers.inputs.some(namesWhatFollows) && (await guideOf(campaigns.get(answers.uuid)));
    if (!guide) {
      guides.push(answers);
      continue;
    }
    const inputs = answers.inputs.map((input) => withKnownJourney(input, guide));
    const lost = inputs.filter((input) => leadsNowhere(input, guide));
    const isLost = (input: GuideInput) =>
      lost.some((start) => input === start || (start.scenario && input.scenario === start.scenario));
    guides.push({ ...answers, inputs: inputs.filter((input) => !isLost(input)) });
    unusable += lost.length;
  }
  return { ...data, guides, unusable };
}

const namesWhatFollows = (input: GuideInput) =>
  input.type === 'start_side_scenario' || (input.type === 'start_scenario' && !!input.embarkData);

/** Ids are the same in every language. A guide that can't be fetched now must not hold up a restore. */
const guideOf = async (campaign: Campaign | undefined) =>
  campaign?.cycleCode &&
  getCampaignGuide(campaign.cycleCode, 'en').catch((error: unknown) =>
    console.warn('The scenarios of a backup were not checked', error),
  );

/** A journey names its goal a second time, so a damaged one can be had from the start that holds it. */
function withKnownJourney(input: GuideInput, guide: CampaignGuide): GuideInput {
  if (!isStart(input) || !input.embarkData) return input;
  if (guide.hasScenario(input.embarkData.nextScenario)) return input;
  const nextScenario = input.type === 'start_scenario' ? (input.scenario ?? '') : SIDE_SCENARIO;
  return { ...input, embarkData: { ...input.embarkData, nextScenario } };
}

function leadsNowhere(input: GuideInput, guide: CampaignGuide): boolean {
  if (input.type === 'start_side_scenario') {
    return input.sideScenarioType === 'official' && !guide.findSideScenario(input.scenario ?? '');
  }
  return input.type === 'start_scenario' && !!input.embarkData && !guide.hasScenario(input.embarkData.nextScenario);
}
