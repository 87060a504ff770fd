import type { BulletType, GuideEffect } from '@/content/guides/effectTypes';
import type { ChoiceBody } from '@/content/guides/inputTypes';
import type { GuideStep } from '@/content/guides/stepTypes';
import { answerEntries } from './answerOrder';
import type { GuidedCampaignLog } from './campaignLog';
import type { EffectInput, EffectsWithInput } from './effectGroups';
import type { ScenarioStateHelper } from './scenarioState';

/** Made by the engine right after a step that brings effects: it shows them and asks for what they need to know. */
export interface EffectsStep {
  /** The id of the step that brought the effects, and "_effects". */
  id: string;
  type: 'effects';
  effectsWithInput: EffectsWithInput[];
  /** The text of the step before tells what the effects do. */
  stepText?: boolean;
  bullet_type?: BulletType;
  border_only?: boolean;
  /** Each group asks under an id of its own. */
  syntheticId?: boolean;
  title?: undefined;
  text?: undefined;
}

/** A built-in step whose effects the engine makes from other records: travels and changes between scenarios. */
export interface InternalStep {
  id: string;
  type: 'internal';
  hidden?: boolean;
  title?: undefined;
  text?: undefined;
}

export type EngineStep = GuideStep | EffectsStep | InternalStep;

/** A question with the answers recorded for its scenario. */
export interface Question {
  /** The step's id with its repetition: the key of the answer. */
  id: string;
  answers: ScenarioStateHelper;
  log: GuidedCampaignLog;
}

/** What a step brings once it is passed. */
export interface StepOutcome {
  /** Come before the steps that were pending. */
  stepIds?: string[];
  groups?: EffectsWithInput[];
  /** For the lines of the effects, where the step has no bullet type of its own. */
  bulletType?: BulletType;
  /** The effects aren't told again, as if the step had a text. */
  hiddenResult?: boolean;
  syntheticId?: boolean;
}

type Outcome = Pick<ChoiceBody, 'steps' | 'effects' | 'pre_border_effects' | 'border' | 'border_color'>;

/** The effects of an option or a choice, those ahead of its border as a group of their own. */
export function outcomeGroups(outcome: Outcome | undefined, answers: EffectInput): EffectsWithInput[] {
  if (!outcome) return [];
  const { pre_border_effects, effects = [], border, border_color } = outcome;
  const framed = { ...answers, effects, border, border_color };
  return pre_border_effects ? [{ ...answers, effects: pre_border_effects }, framed] : [framed];
}

/** The outcome of a yes/no question, handed to whom it concerns. */
export const binaryBranch = (outcome: Outcome | undefined, input?: readonly string[]): StepOutcome => ({
  stepIds: outcome?.steps,
  groups: outcomeGroups(outcome, { input }),
});

/**
 * Answers that give each investigator, partner or card its choices: every choice that somebody took applies once, in the
 * order of the choices, to all who took it.
 */
export function processListChoices(
  answers: Record<string, string[]>,
  choices: readonly (Outcome & { id: string })[],
): { effectsWithInput: EffectsWithInput[]; stepIds: string[] } {
  const takers = new Map<Outcome, string[]>();
  for (const [code, ids] of answerEntries(answers)) {
    for (const id of ids) {
      const choice = choices.find((candidate) => candidate.id === id);
      if (choice) takers.set(choice, [...(takers.get(choice) ?? []), code]);
    }
  }
  const taken = choices.filter((choice) => takers.has(choice));
  return {
    effectsWithInput: taken.flatMap((choice) => outcomeGroups(choice, { input: takers.get(choice) })),
    stepIds: taken.flatMap((choice) => choice.steps ?? []),
  };
}

/** Effects for whoever the group's input names. */
export const forInput = (input: readonly string[], ...effects: GuideEffect[]): EffectsWithInput => ({ input, effects });
