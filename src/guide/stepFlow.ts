/*
 * Replays a scenario from its step ids and the recorded answers, giving the steps passed so far
 * and the campaign log they lead to. The walk keeps a queue of pending ids: a passed step can put
 * new ids ahead of it, and any effects it brings become an extra effects step right behind it.
 * Only effects steps change the log, and they do so by building a new one on top of the old, so
 * that each listed step keeps the log it started from. Nothing is kept between calls; progress
 * comes from the answers alone.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { BranchStep } from '@/content/guides/stepTypes';
import type { GuideResolution } from '@/content/guides/types';
import { SIDE_SCENARIO } from '@/model/campaign';
import { answerEntries } from './answerOrder';
import type { CampaignGuide } from './campaignGuide';
import { GuidedCampaignLog } from './campaignLog';
import type { CampaignStateHelper } from './campaignState';
import type { ConditionResult } from './conditionResult';
import { conditionResult } from './conditions';
import { answeredGroups } from './effectAnswers';
import type { EffectsWithInput } from './effectGroups';
import { expandInput } from './inputs';
import { recordedApart } from './menus';
import { splitRepetition } from './scenarioId';
import type { ScenarioStateHelper } from './scenarioState';
import {
  confirmationKey,
  DUMMY_END_SCENARIO_STEP_ID,
  EMBARK_RETURN_STEP_ID,
  EMBARK_STEP_ID,
  INTER_SCENARIO_CHANGES_STEP_ID,
  PROCEED_ALT_STEP_ID,
  PROCEED_STEP_ID,
  repeated,
} from './stepIds';
import {
  type EffectsStep,
  type EngineStep,
  forInput,
  outcomeGroups,
  processListChoices,
  type Question,
  type StepOutcome,
} from './steps';

/** One step that the players see. */
export interface ScenarioStep {
  readonly step: EngineStep;
  /** The campaign as it stands here, before the step's own effects. */
  readonly campaignLog: GuidedCampaignLog;
  /**
   * Ids pending behind this step. On an effects step they already include the ids that the step
   * before it brought.
   */
  readonly remainingStepIds: readonly string[];
}

/** What the walk needs of its scenario. */
export interface ScenarioSteps {
  /** Encoded. */
  readonly id: string;
  readonly campaignGuide: CampaignGuide;
  scenarioType(): string;
  resolution(id: string): GuideResolution | undefined;
  /** Friends with a newer release may have recorded what this one doesn't know. */
  canRecord(id: string): boolean;
  /**
   * Called when the step's turn comes, not ahead of time, so that it gets the log with all earlier
   * effects in it.
   */
  step(id: string, campaignState: CampaignStateHelper, campaignLog: GuidedCampaignLog): EngineStep;
}

export interface Walk {
  steps: ScenarioStep[];
  /** The last step ends the scenario; else it waits for an answer. */
  finished: boolean;
  /**
   * Includes the effects of the last step if their answers are all there; otherwise it is the log
   * from before them.
   */
  latestCampaignLog: GuidedCampaignLog;
}

/** More than any scenario at a table needs: a script whose branch never stops repeating must not stop the app. */
const MOST_STEPS = 10_000;

/**
 * Makes the id of an effects step and also recognises the ones that end a scenario, so both uses
 * must stay in agreement.
 */
const EFFECTS_SUFFIX = '_effects';

/** Passes a scenario's steps over the recorded answers, up to the first question that has none. */
export function walkSteps(
  scenario: ScenarioSteps,
  stepIds: readonly string[],
  answers: ScenarioStateHelper,
  startLog: GuidedCampaignLog,
): Walk {
  const { campaignGuide, id: scenarioId } = scenario;
  const { campaignState } = answers;

  // Leaves `log` as it is and hands it to the new log as its predecessor. Steps already listed
  // still point to the old one.
  const logAfter = (log: GuidedCampaignLog, groups: readonly EffectsWithInput[]) =>
    new GuidedCampaignLog(groups, campaignGuide, campaignState, log.campaignData.standalone, log, scenarioId);

  const proceed = (ids: readonly string[], campaignLog: GuidedCampaignLog): ScenarioStep | undefined => {
    const [id, ...remainingStepIds] = ids;
    if (id === undefined) return undefined;
    return { step: scenario.step(id, campaignState, campaignLog), campaignLog, remainingStepIds };
  };

  const follow = (current: ScenarioStep, outcome: StepOutcome): ScenarioStep | undefined => {
    // The new ids go first, so a branch is played out before the script goes on: an outcome of [a,
    // b] with [c] pending gives [a, b, c].
    const ids = [...(outcome.stepIds ?? []), ...current.remainingStepIds];
    const step = effectsStep(current.step, outcome);
    // The effects step takes the current log because passing the step itself has changed nothing
    // yet. The next id is looked up only when there are no effects to show; otherwise the ids wait
    // behind them.
    return step ? { step, campaignLog: current.campaignLog, remainingStepIds: ids } : proceed(ids, current.campaignLog);
  };

  const steps: ScenarioStep[] = [];
  let latestCampaignLog = startLog;
  // The empty list adds no effects, but the first step gets a log that carries this scenario's id.
  // Without any step ids the loop is skipped and `startLog` itself is returned.
  let current = proceed(stepIds, logAfter(startLog, []));
  while (current) {
    // Checked before the push, so a walk may list 10,000 steps and fails on the next one.
    if (steps.length >= MOST_STEPS) throw new Error(`Too many steps in scenario: ${scenarioId}`);
    steps.push(current);
    latestCampaignLog = current.campaignLog;
    const { step, remainingStepIds } = current;

    if (step.type === 'effects') {
      const groups = answeredGroups(step, answers);
      const before = latestCampaignLog;
      if (groups) latestCampaignLog = logAfter(latestCampaignLog, groups);
      // When an answer is missing, `groups` is undefined and so is the log passed here, which
      // keeps a waiting `$proceed` from counting as the end.
      if (endsScenario(current, groups && latestCampaignLog)) {
        return { steps, finished: true, latestCampaignLog };
      }
      // Compares with the log before this step, so the queue is cut only at the moment of the
      // loss. If it looked at the result alone, each later effects step would put the same closing
      // ids back in the queue.
      const rest = isLostSince(before, latestCampaignLog)
        ? stepsAfterLoss(remainingStepIds, latestCampaignLog)
        : remainingStepIds;
      // Missing `groups` make `current` undefined, which stops the walk at this step with its
      // effects still unanswered.
      current = groups && proceed(rest, latestCampaignLog);
    } else {
      if (endsScenario(current, latestCampaignLog)) return { steps, finished: true, latestCampaignLog };
      const question = { id: step.id, answers, log: latestCampaignLog };
      const outcome = stepOutcome(step, scenario, question);
      // Covers pending ids and those already walked, the current step included. Without this, the
      // ids put ahead of a question would be put there again each time the question comes round.
      const isPassed = (id: string) => remainingStepIds.includes(id) || steps.some((passed) => passed.step.id === id);
      const apart = recordedApart(question, !outcome).filter((id) => scenario.canRecord(id) && !isPassed(id));
      // The question was already pushed. It comes off here and is queued again behind the ids put
      // ahead of it, so it is listed once and is built anew with the log that those steps leave.
      if (apart.length) steps.pop();
      current = apart.length
        ? proceed([...apart, step.id, ...remainingStepIds], latestCampaignLog)
        : outcome && follow(current, outcome);
    }
  }
  // Reached when an answer is missing, and also when the ids run out without a step that ends the
  // scenario.
  return { steps, finished: false, latestCampaignLog };
}

const isLostSince = (before: GuidedCampaignLog, now: GuidedCampaignLog): boolean =>
  now.campaignData.result === 'lose' && before.campaignData.result !== 'lose';

/** A resolution is read to its end, decks included; otherwise the story breaks off where the campaign is lost. */
const stepsAfterLoss = (remaining: readonly string[], log: GuidedCampaignLog): readonly string[] =>
  log.scenarioResolution(log.scenarioId ?? '') ? remaining : [INTER_SCENARIO_CHANGES_STEP_ID, PROCEED_STEP_ID];

/** `log` is the log after the step, missing while its effects wait for an answer. */
function endsScenario({ step, remainingStepIds }: ScenarioStep, log: GuidedCampaignLog | undefined): boolean {
  // These two end the scenario whatever is still pending, and without a look at `log`.
  if (step.id === `${PROCEED_ALT_STEP_ID}${EFFECTS_SUFFIX}` || step.id === DUMMY_END_SCENARIO_STEP_ID) return true;
  // The id is that of the effects step, so `$proceed` has to bring at least one effect to end the
  // scenario this way. With ids still pending, the walk simply goes on to them.
  return step.id === `${PROCEED_STEP_ID}${EFFECTS_SUFFIX}` && !remainingStepIds.length && !!log;
}

/** The step that shows and applies what another one brought; none when that is nothing. */
function effectsStep(step: EngineStep, outcome: StepOutcome): EffectsStep | undefined {
  const { groups = [], bulletType, hiddenResult, syntheticId } = outcome;
  // Groups with empty effect lists count as nothing. As soon as one group has an effect, all of
  // them are kept, the empty ones too.
  if (!groups.some(({ effects }) => effects.length)) return undefined;
  return {
    id: `${step.id}${EFFECTS_SUFFIX}`,
    type: 'effects',
    effectsWithInput: groups,
    stepText: !!step.text || hiddenResult,
    bullet_type: ('bullet_type' in step && step.bullet_type) || bulletType,
    border_only: 'border_only' in step ? step.border_only : undefined,
    syntheticId,
  };
}

/** What passing a step brings; nothing while it waits for an answer. */
function stepOutcome(
  step: Exclude<EngineStep, EffectsStep>,
  scenario: ScenarioSteps,
  question: Question,
): StepOutcome | undefined {
  switch (step.type) {
    case 'input':
      return expandInput(step, question);
    case 'branch':
      return branchOutcome(step, question);
    case 'resolution': {
      const resolution = scenario.resolution(step.resolution);
      if (!resolution) throw new Error(`Unknown resolution: ${step.resolution}`);
      // A generated resolution step brings only its own effects, and the steps of the resolution
      // are left out.
      return { stepIds: step.generated ? [] : resolution.steps, groups: [{ effects: step.effects ?? [] }] };
    }
    case 'border': {
      // A missing confirmation does not hold up the walk: it counts as a no until it is recorded,
      // and then the extra steps follow the border's own.
      const confirmed = question.answers.decision(confirmationKey(step.id));
      return { stepIds: [...step.steps, ...((confirmed && step.confirmation_steps) || [])] };
    }
    case 'encounter_sets':
      return { groups: [{ effects: step.effects ?? [] }] };
    case 'internal':
      return { groups: internalEffects(step.id, scenario, question) };
    case 'table':
    case 'story':
    case 'location_connectors':
    case 'rule_reminder':
    case 'location_setup':
    case 'xp_count':
    case 'travel_cost':
      // An empty outcome passes the step. Returning undefined instead would make the walk wait
      // here for good.
      return {};
    default:
      return { stepIds: step.steps, groups: [{ effects: step.effects ?? [] }] };
  }
}

// ---- Branches

/** The numbers that a result hands to the effects of its option. */
function getNumberInput(result: Exclude<ConditionResult, { type: 'investigator' }>): number[] | undefined {
  if (result.type === 'number') return [result.number];
  return result.type === 'binary' ? result.numberInput : undefined;
}

function branchOutcome({ id, condition, loop }: BranchStep, { log }: Question): StepOutcome | undefined {
  const result = conditionResult(condition, log);
  // A condition without a result yet leaves the branch unanswered, and the walk stops at it.
  if (!result) return undefined;
  const { baseId, repetition } = splitRepetition(id);
  // With base id "ask" and no repetition the next pass is "ask#1"; from repetition 1 it is
  // "ask#2".
  const again = repeated(baseId, (repetition ?? 0) + 1);
  // On the first pass the repetition has no number yet; recorded answers hold the ids that this makes.
  const inThisPass = (ids: string[]) => ids.map((stepId) => repeated(stepId, repetition));

  if (result.type === 'investigator') {
    const { effectsWithInput, stepIds } = processListChoices(result.investigatorChoices, result.options);
    if (!loop) return { stepIds, groups: effectsWithInput };
    // A pass in which nobody took a choice ends the loop, since the branch is then not queued
    // again.
    const selected = effectsWithInput.length || stepIds.length;
    return { stepIds: [...inThisPass(stepIds), ...(selected ? [again] : [])], groups: effectsWithInput };
  }

  const { option } = result;
  const steps = option?.steps ?? [];
  // A loop goes on as long as an option is found. A `repeatable` option only gets its steps
  // numbered for this pass; it does not queue the branch again by itself.
  return {
    stepIds: [...(loop || option?.repeatable ? inThisPass(steps) : steps), ...(loop && option ? [again] : [])],
    groups: outcomeGroups(option, {
      input: result.type === 'binary' ? result.input : undefined,
      numberInput: getNumberInput(result),
    }),
  };
}

// ---- Effects that the engine makes from other records

function internalEffects(id: string, { campaignGuide }: ScenarioSteps, { answers, log }: Question): EffectsWithInput[] {
  switch (id) {
    case EMBARK_STEP_ID:
    case EMBARK_RETURN_STEP_ID:
      return travelEffects(answers, campaignGuide.campaignMap()?.fast_code, id === EMBARK_RETURN_STEP_ID);
    case INTER_SCENARIO_CHANGES_STEP_ID:
      return interScenarioEffects(answers, log);
    default:
      return [];
  }
}

function travelEffects(answers: ScenarioStateHelper, fastCode: string | undefined, mayReturn: boolean) {
  const travel = answers.embarkData();
  // Without a recorded journey only the `embark` setting is applied, with no location and no time
  // added.
  if (!travel) return [{ effects: [{ type: 'campaign_data', setting: 'embark' } as const] }];
  const effects: GuideEffect[] = [
    { type: 'campaign_log_count', section: 'time', operation: 'add_input' },
    { type: 'campaign_data', setting: 'embark', location: travel.destination, may_return: mayReturn },
  ];
  if (travel.nextScenario !== SIDE_SCENARIO) {
    effects.push({ type: 'campaign_data', setting: 'next_scenario', scenario: travel.nextScenario });
  }
  // The travel time goes in as the group's number input, for the `add_input` count above.
  const groups: EffectsWithInput[] = [{ numberInput: [travel.time], effects }];
  if (travel.fast && fastCode) {
    // Put in front, so the card is removed before the time and the new location are applied.
    groups.unshift({ effects: [{ type: 'remove_card', card: fastCode, hidden: true }] });
  }
  return groups;
}

/** The trauma and the notes that the players changed after the scenario. */
function interScenarioEffects(answers: ScenarioStateHelper, log: GuidedCampaignLog): EffectsWithInput[] {
  const trauma = answerEntries(answers.interScenarioInvestigatorData() ?? {}).flatMap(([code, recorded]) => {
    if (!recorded) return [];
    // The effect carries the difference from the trauma in the log, while `killed` and `insane`
    // are passed on as recorded.
    const { physical, mental } = log.traumaDelta(recorded, log.traumaAndCardData(code));
    const { killed, insane } = recorded;
    const change = { type: 'trauma', investigator: '$input_value', hidden: true } as const;
    return forInput([code], { ...change, physical, mental, killed, insane });
  });
  // Each note carries its position in the list, so two notes with the same text still differ by
  // `index`.
  const notes = (answers.interScenarioCampaignLogEntries() ?? []).map((text, index) =>
    forInput([text], {
      type: 'freeform_campaign_log',
      section: 'campaign_notes',
      scenario_id: answers.scenarioId,
      index,
    }),
  );
  return [...trauma, ...notes];
}
