import equal from 'fast-deep-equal';
import type { GuideRule } from '@/content/guides/types';
import type { GuideInput, TarotReading } from '@/model/campaign';
import type { CampaignGuide, ScenarioLookup } from './campaignGuide';
import { GuidedCampaignLog } from './campaignLog';
import type { CampaignStateHelper } from './campaignState';
import { ScenarioGuide } from './scenarioGuide';
import { CAMPAIGN_SETUP_ID, type ParsedScenarioId } from './scenarioId';
import { ScenarioStateHelper } from './scenarioState';
import type { ScenarioStep } from './stepFlow';

/** A guided campaign, computed from its script and the recorded answers. */
export interface ProcessedCampaign {
  scenarios: ProcessedScenario[];
  /** After the last scenario of the list. */
  campaignLog: GuidedCampaignLog;
  /** The log that the setup started from, and the tarot reading: what later results may be built on. */
  firstLog: GuidedCampaignLog;
  tarotReading?: TarotReading;
}

export interface ProcessedScenario {
  /** Of the scenarios not started, only the first is "playable"; the ones after it are "locked". */
  type: 'playable' | 'placeholder' | 'skipped' | 'started' | 'completed' | 'locked';
  id: ParsedScenarioId;
  /** Where on the campaign map it is played. */
  location?: string;
  scenarioGuide: ScenarioGuide;
  latestCampaignLog: GuidedCampaignLog;
  canUndo: boolean;
  /** One answer is left: undoing it returns the scenario to not started. */
  closeOnUndo: boolean;
  steps: ScenarioStep[];
  /** What a started scenario was computed from. */
  inputs?: GuideInput[];
  rules?: GuideRule[];
}

interface Processing {
  campaignGuide: CampaignGuide;
  campaignState: CampaignStateHelper;
  standalone: boolean;
  previous?: ProcessedCampaign;
  lang: string;
}

function sameCards(a: CampaignStateHelper['investigators'], b: CampaignStateHelper['investigators']): boolean {
  const codes = Object.keys(a);
  return codes.length === Object.keys(b).length && codes.every((code) => a[code] === b[code]);
}

/**
 * The log of a campaign in which nothing happened yet. Scenarios are computed anew unless they start from the same log
 * as before, so the previous one is kept for as long as everything that isn't an answer is the same.
 */
function firstLogOf({ campaignGuide, campaignState, standalone, previous }: Processing): GuidedCampaignLog {
  const first = new GuidedCampaignLog([], campaignGuide, campaignState, standalone);
  const known = previous?.firstLog;
  const isSame =
    known?.campaignGuide === campaignGuide &&
    known.campaignData.standalone === standalone &&
    known.guideVersion === first.guideVersion &&
    known.linked === first.linked &&
    sameCards(known.investigatorCards, first.investigatorCards) &&
    equal(previous?.tarotReading, campaignState.tarotReading);
  return isSame ? known : first;
}

function notStarted(
  { scenario, id }: ScenarioLookup,
  scenarioGuide: ScenarioGuide,
  campaignState: CampaignStateHelper,
): ProcessedScenario {
  const startLog = scenarioGuide.scenarioStartCampaignLog;
  const lost = startLog.campaignData.result === 'lose' && scenario.type !== 'epilogue';
  const entry = { id, scenarioGuide, latestCampaignLog: startLog, canUndo: false, closeOnUndo: false, steps: [] };
  if (lost || startLog.scenarioStatus(id.encodedScenarioId) === 'skipped') return { ...entry, type: 'skipped' };
  const { main_scenario_id } = scenario;
  return {
    ...entry,
    type: scenario.type === 'placeholder' ? 'placeholder' : 'playable',
    location: main_scenario_id && campaignState.sideScenarioEmbarkData(main_scenario_id)?.destination,
  };
}

function processScenario(
  lookup: ScenarioLookup,
  startLog: GuidedCampaignLog,
  { campaignGuide, campaignState, standalone, previous, lang }: Processing,
): ProcessedScenario {
  const { id, scenario, side } = lookup;
  const { encodedScenarioId } = id;
  const scenarioGuide = new ScenarioGuide(encodedScenarioId, scenario, side, campaignGuide, startLog, standalone);
  if (!campaignState.startedScenario(encodedScenarioId)) return notStarted(lookup, scenarioGuide, campaignState);

  const inputs = [...campaignState.scenarioEntries(id), ...campaignState.linkedEntries()];
  // This scenario names the one that follows when it ends.
  const sideScenario = campaignState.sideScenario(encodedScenarioId);
  if (sideScenario) inputs.push(sideScenario);
  const known = previous?.scenarios.find((entry) => entry.id.encodedScenarioId === encodedScenarioId);
  if (known?.scenarioGuide.scenarioStartCampaignLog === startLog && equal(known.inputs, inputs)) {
    return { ...known, canUndo: true };
  }

  const { steps, finished, latestCampaignLog } = scenarioGuide.setupSteps(
    new ScenarioStateHelper(encodedScenarioId, campaignState),
  );
  return {
    type: finished ? 'completed' : 'started',
    id,
    location: campaignState.sideScenarioEmbarkData(scenario.main_scenario_id ?? encodedScenarioId)?.destination,
    scenarioGuide,
    latestCampaignLog,
    canUndo: true,
    closeOnUndo: campaignState.closeOnUndo(encodedScenarioId),
    steps,
    inputs,
    rules: campaignGuide.withCampaignRules(lang, scenario.rules),
  };
}

/** Only the first scenario that isn't started may be started, and only the last one played may be undone. */
function withOneTurn(scenarios: ProcessedScenario[]): ProcessedScenario[] {
  const playing = scenarios.findIndex(({ type }) => type === 'playable' || type === 'started');
  const undoable = scenarios.findLastIndex(({ canUndo }) => canUndo);
  return scenarios.map((entry, position) => ({
    ...entry,
    type: entry.type === 'playable' && position > playing ? 'locked' : entry.type,
    canUndo: position === undoable,
  }));
}

/** Like `processAllScenarios`, but throws what goes wrong. */
export function processCampaign(
  campaignGuide: CampaignGuide,
  campaignState: CampaignStateHelper,
  standaloneScenarioId: string | undefined,
  previous: ProcessedCampaign | undefined,
  lang: string,
): ProcessedCampaign {
  const processing = { campaignGuide, campaignState, standalone: !!standaloneScenarioId, previous, lang };
  const firstLog = firstLogOf(processing);
  const scenarios = new Map<string, ProcessedScenario>();
  let campaignLog = firstLog;

  // Follows the scenarios up to one that isn't over. A script may jump back to one played before.
  const processChain = (first: ScenarioLookup) => {
    let next: ScenarioLookup | undefined = first;
    while (next && !scenarios.has(next.id.encodedScenarioId)) {
      const entry = processScenario(next, campaignLog, processing);
      scenarios.set(next.id.encodedScenarioId, entry);
      campaignLog = entry.latestCampaignLog;
      if (entry.type === 'playable' || entry.type === 'started') return;
      const passedOver = entry.type === 'completed' ? undefined : next.id.encodedScenarioId;
      next = campaignGuide.nextScenario(campaignState, campaignLog, true, passedOver);
    }
  };

  processChain(campaignGuide.findScenario(standaloneScenarioId ?? CAMPAIGN_SETUP_ID));
  const { scenarios: order = campaignGuide.campaign.campaign.scenarios } = campaignLog.campaignData;
  for (const id of order) {
    if (!scenarios.has(id)) processChain(campaignGuide.findScenario(id));
  }
  const { tarotReading } = campaignState;
  return { scenarios: withOneTurn([...scenarios.values()]), campaignLog, firstLog, tarotReading };
}

/**
 * Replays a campaign: the result, or what to tell the players when the script and their answers don't fit. Scenarios of
 * `previous` whose answers are the same aren't computed again.
 */
export function processAllScenarios(
  ...args: Parameters<typeof processCampaign>
): [campaign: ProcessedCampaign, error: undefined] | [campaign: undefined, error: string] {
  try {
    return [processCampaign(...args), undefined];
  } catch (error) {
    return [undefined, error instanceof Error ? error.message : `${error}`];
  }
}
