import type { ScenarioStateHelper } from '@/guide/scenarioState';
import { BinaryPrompt } from './BinaryPrompt';
import { useAnswers } from './useAnswers';

const questionId = (stepId: string) => `${stepId}_use_app`;

/** Whether the app draws the step's answer; nothing until the players have said so. An answer shows in any case. */
export const drawsByChance = (answers: ScenarioStateHelper, stepId: string): boolean | undefined =>
  answers.decision(questionId(stepId)) ?? (answers.stringChoices(stepId) && false);

/** Asks before a question whether the app or the players will pick. */
export function ByChanceQuestion({ id, text }: { id: string; text: string }) {
  const answers = useAnswers();
  const passedOver = answers.decision(questionId(id)) === undefined && answers.stringChoices(id);
  return passedOver ? null : <BinaryPrompt id={questionId(id)} bulletType="small" text={text} />;
}
