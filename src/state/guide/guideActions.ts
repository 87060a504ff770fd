import equal from 'fast-deep-equal';
import type { CampaignGuideActions } from '@/guide/campaignState';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import type { CampaignId, GuideInput, ScenarioResult, TraumaAndCardData } from '@/model/campaign';
import type { SingleCampaignModel } from '@/model/views';
import { newId } from '@/platform/crypto';
import {
  updateCampaignChaosBag,
  updateCampaignDifficulty,
  updateCampaignGuideVersion,
  updateCampaignInvestigatorData,
  updateCampaignScenarioResults,
} from '../campaigns/campaignActions';
import type { AppDispatch, Thunk } from '../store/createStore';

/** Records what was answered in a campaign's guide, and brings what follows from it into the campaign's record. */

/**
 * The version of the script is kept with the first answer: a later version may ask new questions, which a campaign
 * that is already under way must not meet.
 */
const setGuideInput =
  (campaignId: CampaignId, scriptVersion: number, input: GuideInput): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { guideVersion = -1 } = getState().campaigns_2.all[campaignId.campaignId] ?? {};
    if (guideVersion === -1) void dispatch(updateCampaignGuideVersion(campaignId, scriptVersion));
    dispatch({ type: 'GUIDE_SET_INPUT', campaignId, input, now: new Date() });
  };

/** What only screens can do: they choose decks and ask before something is lost. */
export type GuideScreenActions = Pick<
  CampaignGuideActions,
  'showChooseDeck' | 'removeDeck' | 'addInvestigator' | 'removeInvestigator' | 'confirmUndo'
>;

export function campaignGuideActions(
  dispatch: AppDispatch,
  campaignId: CampaignId,
  scriptVersion: number,
  screenActions: GuideScreenActions,
): CampaignGuideActions {
  const record = (input: GuideInput) => dispatch(setGuideInput(campaignId, scriptVersion, input));
  const achievement = (id: string, operation: 'set' | 'clear' | 'set_value', value?: number) =>
    dispatch({ type: 'GUIDE_UPDATE_ACHIEVEMENT', campaignId, id, operation, value, now: new Date() });
  return {
    ...screenActions,
    startScenario: (scenario, embarkData) => void record({ type: 'start_scenario', scenario, embarkData }),
    startSideScenario: (input) => void record(input),
    setCount: (step, count, scenario) => void record({ type: 'count', scenario, step, count }),
    setDecision: (step, decision, scenario) => void record({ type: 'decision', scenario, step, decision }),
    setSupplies: (step, supplies, scenario) => void record({ type: 'supplies', scenario, step, supplies }),
    setNumberChoices: (step, choices, deckId, deckEdits, scenario) =>
      record({ type: 'choice_list', scenario, step, choices, deckId, deckEdits }),
    setStringChoices: (step, choices, scenario) => void record({ type: 'string_choices', scenario, step, choices }),
    setChoice: (step, choice, scenario) => void record({ type: 'choice', scenario, step, choice }),
    setCampaignLink: (step, decision, scenario) => void record({ type: 'campaign_link', scenario, step, decision }),
    setText: (step, text, scenario) => void record({ type: 'text', scenario, step, text }),
    setInterScenarioData: (investigatorData, scenario, campaignLogEntries) =>
      void record({ type: 'inter_scenario', scenario, investigatorData, campaignLogEntries }),
    resetScenario: (scenarioId) => dispatch({ type: 'GUIDE_RESET_SCENARIO', campaignId, scenarioId, now: new Date() }),
    undo: (scenarioId) => dispatch({ type: 'GUIDE_UNDO_INPUT', campaignId, scenarioId, now: new Date() }),
    setBinaryAchievement: (id, value) => achievement(id, value ? 'set' : 'clear'),
    setCountAchievement: (id, value) => achievement(id, 'set_value', value),
    newScenarioId: newId,
  };
}

/** The part of an investigator's record that the guide computes, with nothing left out. */
const computedData = (data: TraumaAndCardData = {}): TraumaAndCardData => ({
  killed: !!data.killed,
  insane: !!data.insane,
  mental: data.mental ?? 0,
  physical: data.physical ?? 0,
  availableXp: data.availableXp ?? 0,
  addedCards: data.addedCards ?? [],
  removedCards: data.removedCards ?? [],
  storyAssets: data.storyAssets ?? [],
  ignoreStoryAssets: data.ignoreStoryAssets ?? [],
  cardCounts: data.cardCounts ?? {},
  specialXp: data.specialXp ?? {},
});

const scenarioResults = ({ scenarios, campaignLog }: ProcessedCampaign): ScenarioResult[] =>
  scenarios
    .filter(({ type }) => type === 'completed')
    .map(({ id, scenarioGuide }) => ({
      scenario: scenarioGuide.scenarioName(),
      scenarioCode: id.scenarioId,
      // Each replay has a resolution of its own.
      resolution: campaignLog.scenarioResolution(id.encodedScenarioId) ?? '',
      interlude: ['interlude', 'epilogue'].includes(scenarioGuide.scenarioType()),
    }));

/** Brings the campaign's record up to what its guide computed. Only differences are written, so it may run often. */
export const syncCampaignChanges =
  (campaign: SingleCampaignModel, processed: ProcessedCampaign): Thunk<Promise<void>> =>
  async (dispatch) => {
    const { id } = campaign;
    const { campaignLog } = processed;
    const { difficulty, investigatorData } = campaignLog.campaignData;
    const writes: Promise<void>[] = [];
    if (campaign.guideVersion === -1) {
      writes.push(dispatch(updateCampaignGuideVersion(id, campaignLog.campaignGuide.campaignVersion())));
    }
    if (campaign.difficulty !== difficulty) writes.push(dispatch(updateCampaignDifficulty(id, difficulty)));
    for (const code of new Set([...Object.keys(campaign.investigatorData), ...Object.keys(investigatorData)])) {
      const computed = computedData(investigatorData[code]);
      if (!equal(computedData(campaign.investigatorData[code]), computed)) {
        writes.push(dispatch(updateCampaignInvestigatorData(id, code, computed)));
      }
    }
    if (!equal(campaign.chaosBag, campaignLog.chaosBag)) {
      writes.push(dispatch(updateCampaignChaosBag(id, campaignLog.chaosBag)));
    }
    const results = scenarioResults(processed);
    if (!equal(campaign.scenarioResults, results)) writes.push(dispatch(updateCampaignScenarioResults(id, results)));
    await Promise.all(writes);
  };
