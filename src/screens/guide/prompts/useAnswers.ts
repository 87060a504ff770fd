import type { ScenarioStateHelper } from '@/guide/scenarioState';
import { reportThrown } from '@/state/failures';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';

/** The scenario's recorded answers. A prompt can be edited as long as it finds none under its id. */
export const useAnswers = () => useScenarioGuideValue().scenarioState;

/** Records an answer of numbers for a press that doesn't wait for it. */
export function useRecordNumbers(): (...answer: Parameters<ScenarioStateHelper['setNumberChoices']>) => void {
  const answers = useAnswers();
  return (...answer) => void answers.setNumberChoices(...answer).catch(reportThrown);
}
