import { useScenarioGuideValue } from '@/state/guide/guideContexts';

/** The scenario's recorded answers. A prompt can be edited as long as it finds none under its id. */
export const useAnswers = () => useScenarioGuideValue().scenarioState;
