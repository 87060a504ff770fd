/*
 * Finds out which effects of a step need an answer from the players and, once it is recorded,
 * rewrites them into effects on the named investigators. getSpecialEffectChoiceList decides under
 * which key an answer is kept; waitsForAnswer and answeredGroups both go through it, so asking and
 * applying agree as long as the group id comes from effectGroupId. answeredGroups takes the groups
 * in order, passes on the effects that ask nothing and expands the others. One missing answer
 * holds back the whole step.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import { answerEntries, answerKeys } from './answerOrder';
import type { EffectsWithInput } from './effectGroups';
import type { ScenarioStateHelper } from './scenarioState';
import { investigatorKey, traumaKey } from './stepIds';
import { type EffectsStep, forInput } from './steps';

/** Some effects need to know more before they apply: who takes a card, which weakness was drawn, which trauma. */

const FIXED_INVESTIGATOR = '$fixed_investigator';
/**
 * An effect may name no investigator at all; the undefined in the type lets it be looked up too,
 * and it is simply not found.
 */
const CHOSEN_INVESTIGATORS: ReadonlySet<string | undefined> = new Set(['choice', 'any', 'any_resigned']);

/** Where the players' answer is recorded, or "$fixed_investigator" for an effect that names its investigator itself. */
export function getSpecialEffectChoiceList(groupId: string, effect: GuideEffect): string | undefined {
  switch (effect.type) {
    case 'add_weakness':
      return `${groupId}_weakness`;
    case 'trauma':
      // Trauma that already says which kind it is asks nothing and goes on to the check for a
      // fixed investigator below.
      if (effect.mental_or_physical !== undefined) return traumaKey(groupId);
      break;
    case 'add_card':
      // A card for the lead investigator is a question only when it is optional, for then the lead
      // may decline it; otherwise it applies as a plain effect.
      if (effect.investigator === 'lead_investigator' && effect.optional) return investigatorKey(groupId);
      if (CHOSEN_INVESTIGATORS.has(effect.investigator)) return investigatorKey(groupId);
      break;
    case 'remove_card':
      if (CHOSEN_INVESTIGATORS.has(effect.investigator)) return investigatorKey(groupId);
      break;
    case 'earn_xp':
      break;
    default:
      return undefined;
  }
  return effect.investigator === FIXED_INVESTIGATOR ? FIXED_INVESTIGATOR : undefined;
}

export function waitsForAnswer(groupId: string, effect: GuideEffect, answers: ScenarioStateHelper): boolean {
  const list = getSpecialEffectChoiceList(groupId, effect);
  return !!list && list !== FIXED_INVESTIGATOR && !answers.stringChoices(list);
}

/** Under which id the effects of a group ask. */
export const effectGroupId = ({ id, syntheticId }: EffectsStep, position: number): string =>
  syntheticId ? `${id}_${position}` : id;

/** The effect as it applies to those that the answer names. */
function answeredEffect(
  effect: GuideEffect,
  choices: Record<string, string[]>,
  { numberInput }: EffectsWithInput,
): EffectsWithInput[] {
  switch (effect.type) {
    case 'add_weakness':
      return answerEntries(choices).map(([code, weaknesses]) =>
        forInput(
          [code],
          ...weaknesses.map(
            (card): GuideEffect => ({ type: 'add_card', investigator: '$input_value', non_story: true, card }),
          ),
        ),
      );
    case 'trauma': {
      // An amount of 0 still asks, since only undefined skips the question, and then counts as 1.
      const amount = effect.mental_or_physical || 1;
      return (['physical', 'mental'] as const).flatMap((kind) => {
        // Only the first value recorded for an investigator counts. With amount 2 and the answers
        // A: physical, B: mental, this gives 2 physical for A and then 2 mental for B; a kind that
        // nobody chose adds no entry.
        const codes = answerEntries(choices).flatMap(([code, [chosen]]) => (chosen === kind ? code : []));
        return codes.length ? forInput(codes, { type: 'trauma', investigator: '$input_value', [kind]: amount }) : [];
      });
    }
    case 'add_card':
    case 'remove_card':
      return [{ ...forInput(answerKeys(choices), { ...effect, investigator: '$input_value' }), numberInput }];
    default:
      return [];
  }
}

function fixedEffect(effect: GuideEffect, { numberInput }: EffectsWithInput): EffectsWithInput[] {
  switch (effect.type) {
    case 'add_card':
    case 'remove_card':
    case 'earn_xp':
    case 'trauma': {
      // Without a named investigator the input is empty, but the entry is still added.
      const input = effect.fixed_investigator ? [effect.fixed_investigator] : [];
      return [{ ...forInput(input, { ...effect, investigator: '$input_value' }), numberInput }];
    }
    default:
      return [];
  }
}

/** The groups as they apply, or nothing while an answer is missing. In each group the effects that ask come last. */
export function answeredGroups(step: EffectsStep, answers: ScenarioStateHelper): EffectsWithInput[] | undefined {
  const answered: EffectsWithInput[] = [];
  for (const [position, group] of step.effectsWithInput.entries()) {
    const listOf = (effect: GuideEffect) => getSpecialEffectChoiceList(effectGroupId(step, position), effect);
    const plain = group.effects.filter((effect) => !listOf(effect));
    if (plain.length) answered.push({ ...group, effects: plain });
    for (const effect of group.effects) {
      const list = listOf(effect);
      if (!list) continue;
      if (list === FIXED_INVESTIGATOR) {
        answered.push(...fixedEffect(effect, group));
        continue;
      }
      const choices = answers.stringChoices(list);
      // What was gathered so far is dropped, earlier groups included, so the caller gets either
      // all effects or none. An empty record is an answer, though, and doesn't stop here.
      if (!choices) return undefined;
      answered.push(...answeredEffect(effect, choices, group));
    }
  }
  return answered;
}
