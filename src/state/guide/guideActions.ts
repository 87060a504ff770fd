import equal from 'fast-deep-equal';
import type { CampaignGuide } from '@/guide/campaignGuide';
import type { CampaignGuideActions } from '@/guide/campaignState';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import type { GuideInput, ScenarioResult, TraumaAndCardData } from '@/model/campaign';
import { investigatorFields } from '@/model/campaignFields';
import { clearBag } from '@/model/chaosBagMoves';
import { getDeckId } from '@/model/deck';
import { valuesOf } from '@/model/fields';
import type { SingleCampaignModel } from '@/model/views';
import { newId } from '@/platform/crypto';
import type { CampaignWriter, InvestigatorData } from '../campaigns/writer';

/** Records what was answered in a campaign's guide, and brings what follows from it into the campaign's record. */

/** What only screens can do: they choose decks and ask before something is lost. */
export type GuideScreenActions = Pick<
  CampaignGuideActions,
  | 'showChooseDeck'
  | 'removeDeck'
  | 'addInvestigator'
  | 'removeInvestigator'
  | 'confirmUndo'
  | 'knowsItsShare'
  | 'takeBackUpgrade'
>;

export function campaignGuideActions(
  writer: CampaignWriter,
  campaignGuide: CampaignGuide,
  screenActions: GuideScreenActions,
): CampaignGuideActions {
  const record = (input: GuideInput, from?: GuideInput) =>
    writer.setInput(input, campaignGuide.campaignVersion(), from);
  return {
    ...screenActions,
    startScenario: (scenario, embarkData, tarot) => {
      const { type = 'scenario' } = campaignGuide.findScenario(scenario).scenario;
      if (type === 'scenario') void clearBag(writer, tarot);
      void record({ type: 'start_scenario', scenario, embarkData });
    },
    startSideScenario: (input) => {
      void clearBag(writer);
      void record(input);
    },
    setCount: (step, count, scenario) => void record({ type: 'count', scenario, step, count }),
    setDecision: (step, decision, scenario) => void record({ type: 'decision', scenario, step, decision }),
    setSupplies: (step, supplies, scenario) => void record({ type: 'supplies', scenario, step, supplies }),
    setNumberChoices: (step, choices, deck, scenario) =>
      record({ type: 'choice_list', scenario, step, choices, ...(deck && { deckId: getDeckId(deck) }) }),
    setStringChoices: (step, choices, scenario) => void record({ type: 'string_choices', scenario, step, choices }),
    setChoice: (step, choice, scenario) => void record({ type: 'choice', scenario, step, choice }),
    setCampaignLink: (step, decision, scenario) => void record({ type: 'campaign_link', scenario, step, decision }),
    setText: (step, text, scenario) => void record({ type: 'text', scenario, step, text }),
    setInterScenarioData: (investigatorData, scenario, campaignLogEntries, from) => {
      const of = { type: 'inter_scenario', scenario } as const;
      void record({ ...of, investigatorData, campaignLogEntries }, from && { ...of, ...from });
    },
    resetScenario: (scenarioId) => void writer.resetScenario(scenarioId),
    undo: (scenarioId) => void writer.undo(scenarioId),
    setBinaryAchievement: (id, value) => void writer.setBinaryAchievement(id, value),
    setCountAchievement: (id, value) => void writer.setCountAchievement(id, value),
    newScenarioId: newId,
  };
}

/** The part of an investigator's record that the guide computes, with nothing left out. */
function computedData(data: TraumaAndCardData = {}): InvestigatorData {
  const { spentXp, ...computed } = valuesOf(investigatorFields, data);
  return computed;
}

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
export async function syncCampaignChanges(
  writer: CampaignWriter,
  campaign: SingleCampaignModel,
  processed: ProcessedCampaign,
): Promise<void> {
  // Deleted, or no longer shared: the backend would refuse, and the user be told of changes that they never made.
  if (campaign.deleted) return;
  const { campaignLog } = processed;
  const { difficulty, investigatorData } = campaignLog.campaignData;
  const writes: Promise<void>[] = [];
  if (campaign.guideVersion === -1)
    writes.push(writer.set('guideVersion', campaignLog.campaignGuide.campaignVersion()));
  if (campaign.difficulty !== difficulty) writes.push(writer.set('difficulty', difficulty));
  for (const code of new Set([...Object.keys(campaign.investigatorData), ...Object.keys(investigatorData)])) {
    const computed = computedData(investigatorData[code]);
    if (!equal(computedData(campaign.investigatorData[code]), computed)) {
      writes.push(writer.setInvestigatorData(code, computed));
    }
  }
  if (!equal(campaign.chaosBag, campaignLog.chaosBag)) writes.push(writer.set('chaosBag', campaignLog.chaosBag));
  const results = scenarioResults(processed);
  // Friends may use another language, in which the names alone differ.
  const nameless = (list: ScenarioResult[]) => list.map(({ scenario, ...result }) => result);
  if (!equal(nameless(campaign.scenarioResults), nameless(results)))
    writes.push(writer.set('scenarioResults', results));
  await Promise.all(writes);
}
