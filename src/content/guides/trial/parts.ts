/*
 * Builds small guide steps, effects and choices for trial scripts. The list builders number steps
 * by position, from name_0 up, so inserting or moving an item changes the ids after it, and two
 * lists given the same name produce the same ids.
 */
import type { GuideCondition } from '../conditionTypes';
import type { GuideEffect } from '../effectTypes';
import type { StepInput } from '../inputTypes';
import type { GuideNarration, GuideStep } from '../stepTypes';

/** For a scenario whose only resolution is "R1": the choice among one would be asked as yes or no. */
export const playToOnlyResolution: GuideStep = {
  id: '$play_scenario',
  type: 'input',
  input: { type: 'play_scenario', single_resolution: 'R1' },
};

export const note = (id: string): GuideEffect => ({ type: 'campaign_log', section: 'campaign_notes', id });
/**
 * One shared array: choice "a" below holds this very object, so changing it in place would show
 * there too.
 */
export const NOTED: GuideEffect[] = [note('noted')];
export const branches = (name: string, conditions: GuideCondition[]): GuideStep[] =>
  conditions.map((condition, index) => ({ id: `${name}_${index}`, type: 'branch', condition }));
/**
 * Ids count from 0 but the shown text from 1: the first input under "q" is q_0 with "Question 1".
 */
export const questions = (name: string, inputs: StepInput[]): GuideStep[] =>
  inputs.map((input, index) => ({ id: `${name}_${index}`, type: 'input', text: `Question ${index + 1}`, input }));
/**
 * Effects are spread over steps of their own, so two effects give name_0 and name_1 with one
 * effect each.
 */
export const effectSteps = (name: string, effects: GuideEffect[]): GuideStep[] =>
  effects.map((effect, index) => ({ id: `${name}_${index}`, effects: [effect] }));
export const narration = (track: string, name: string): GuideNarration => ({
  id: `trial.${track}`,
  name,
  lang: ['mrl', 'de', 'es', 'ru', 'pl'],
});
export const ids = (steps: GuideStep[]) => steps.map(({ id }) => id);

export const choices = [
  { id: 'a', text: 'Knock', effects: NOTED },
  { id: 'b', text: 'Wait', steps: ['nothing'], repeatable: true },
];
