import { type GuideInput, isSystemBasedInput } from '@/model/campaign';
import { splitRepetition } from './scenarioId';
import type { ScenarioStep } from './stepFlow';
import { AFTER_RESOLUTION_STEP_ID } from './stepIds';

/** After a step's id: another step, or its own next repetition. The codes of investigators, which have more digits, don't count. */
const OTHER_STEP = /^(?:[^_#]|#\d{1,4}(?!\d))/;

const tellsOwnSteps = ({ step }: ScenarioStep): boolean =>
  step.type === 'effects' &&
  step.effectsWithInput.some(({ effects }) => effects.some(({ type }) => type === 'story_step'));

/**
 * Whether these steps ask for an answer. Players who went on apart leave some to questions that come no more. The key of
 * an answer begins with the id of its step; where that leaves a doubt, it counts as asked.
 */
export function askedIn(steps: readonly ScenarioStep[]): (answer: GuideInput) => boolean {
  if (steps.some(tellsOwnSteps)) return () => true;
  const ids = steps.map(({ step }) => step.id);
  return (answer) => {
    const { step: key } = answer;
    // what a deck got with an answer has to be told before that goes
    if (!key || isSystemBasedInput(answer) || (answer.type === 'choice_list' && answer.deckId)) return true;
    return ids.some((id) => {
      const rest = key.slice(id.length);
      // the steps behind this menu are named after it
      const isBehind = splitRepetition(id).baseId === AFTER_RESOLUTION_STEP_ID && rest.startsWith('_');
      return key.startsWith(id) && !isBehind && !OTHER_STEP.test(rest);
    });
  };
}
