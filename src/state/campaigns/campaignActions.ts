import type { Campaign, CampaignId, ScenarioResult, TraumaAndCardData } from '@/model/campaign';
import type { ChaosBag } from '@/model/chaosBag';
import type { CampaignDifficulty } from '@/model/cycles';
import type { Thunk } from '../store/createStore';

/** Changes of campaigns. */

const updateCampaign =
  (id: CampaignId, campaign: Partial<Campaign>): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: 'UPDATE_CAMPAIGN', id, campaign, now: new Date() });
  };

export const updateCampaignGuideVersion = (id: CampaignId, guideVersion: number) =>
  updateCampaign(id, { guideVersion });
export const updateCampaignDifficulty = (id: CampaignId, difficulty: CampaignDifficulty | undefined) =>
  updateCampaign(id, { difficulty });
export const updateCampaignChaosBag = (id: CampaignId, chaosBag: ChaosBag) => updateCampaign(id, { chaosBag });
export const updateCampaignScenarioResults = (id: CampaignId, scenarioResults: ScenarioResult[]) =>
  updateCampaign(id, { scenarioResults });

export const updateCampaignInvestigatorData =
  (id: CampaignId, investigator: string, trauma: TraumaAndCardData): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: 'UPDATE_CAMPAIGN_TRAUMA', id, investigator, trauma, now: new Date() });
  };
