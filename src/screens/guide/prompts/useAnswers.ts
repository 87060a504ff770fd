import type { ScenarioStateHelper } from '@/guide/scenarioState';
import { failureText, reportFailure } from '@/state/failures';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';

/** The scenario's recorded answers. A prompt can be edited as long as it finds none under its id. */
export const useAnswers = () => useScenarioGuideValue().scenarioState;

/** Records an answer of numbers for a press that doesn't wait for it. */
export function useRecordNumbers(): (...answer: Parameters<ScenarioStateHelper['setNumberChoices']>) => void {
  const answers = useAnswers();
  return (...answer) => {
    answers.setNumberChoices(...answer).catch((error: unknown) => reportFailure({ message: failureText(error) }));
  };
}
