import equal from 'fast-deep-equal';
import type { ProcessedScenario } from '@/guide/processCampaign';
import type { ScenarioStep } from '@/guide/stepFlow';
import type { GuideInput } from '@/model/campaign';

/** Which steps of a scenario can't look different after an answer or an undo, so that they aren't drawn again. */

type Scenario = Pick<ProcessedScenario, 'steps' | 'inputs' | 'canUndo' | 'scenarioGuide'>;

/** Those that only one of the lists has, and whatever follows them. */
function changedInputs(before: readonly GuideInput[], now: readonly GuideInput[]): GuideInput[] {
  let same = 0;
  while (same < before.length && equal(before[same], now[same])) same++;
  return [...before.slice(same), ...now.slice(same)];
}

/** The key of an answer begins with the id of the step that asked. Where none did, any step may read it. */
function askedAt(input: GuideInput, steps: readonly ScenarioStep[]): number {
  const key = ('step' in input && input.step) || '';
  let [position, longest] = [0, 0];
  steps.forEach(({ step: { id } }, at) => {
    if (id.length > longest && key.startsWith(id)) [position, longest] = [at, id.length];
  });
  return position;
}

/** How many steps, from the top, are as they were: a step follows only from the answers given above it. */
export function settledStepCount(before: Scenario, now: Scenario): number {
  const sameStart = before.scenarioGuide.scenarioStartCampaignLog === now.scenarioGuide.scenarioStartCampaignLog;
  if (!sameStart || before.canUndo !== now.canUndo) return 0;
  const changed = changedInputs(before.inputs ?? [], now.inputs ?? []);
  // The step that waits may read any answer.
  const waiting = Math.min(before.steps.length, now.steps.length) - 1;
  return Math.max(0, Math.min(waiting, ...changed.map((input) => askedAt(input, now.steps))));
}

/** These draw steps of their own, whose answers come later than they do. */
export const holdsSteps = ({ step }: ScenarioStep): boolean =>
  step.type === 'border' ||
  (step.type === 'effects' &&
    step.effectsWithInput.some(({ effects }) => effects.some(({ type }) => type === 'story_step')));
