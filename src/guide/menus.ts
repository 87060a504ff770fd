import { splitRepetition } from './scenarioId';
import { AFTER_RESOLUTION_STEP_ID, ASIDE_STEP_IDS, PLAY_SCENARIO_STEP_ID, PlayingScenarioBranch } from './stepIds';
import type { Question } from './steps';

/**
 * The two questions that come back after each choice, under the next number, until one choice ends them: the hub of a
 * scenario, and what players record after its resolution. Scripts name the steps that these lead to alike.
 */

const ENDS: ReadonlyMap<string, number> = new Map([
  [PLAY_SCENARIO_STEP_ID, PlayingScenarioBranch.RESOLUTION],
  [AFTER_RESOLUTION_STEP_ID, 0],
]);

/** The choice that ends a menu; nothing for all other questions. */
export const endOfMenu = (step: string): number | undefined => ENDS.get(splitRepetition(step).baseId);

/** The menu that a step belongs to. */
export function menuOf(step: string): string | undefined {
  const { baseId } = splitRepetition(step);
  if (baseId.startsWith('$play_') || ASIDE_STEP_IDS.includes(baseId)) return PLAY_SCENARIO_STEP_ID;
  return baseId === AFTER_RESOLUTION_STEP_ID || baseId.startsWith('$after_') ? AFTER_RESOLUTION_STEP_ID : undefined;
}

/** Other answers of a step have more behind its number. */
const STEP = /^[^#]+#\d+$/;

/**
 * Players who were apart may have gone on differently from the same menu. One choice counts; what was recorded after the
 * others is still there, and so are the steps that hold it. They come before the menu's next question, and all that are
 * left before one that waits for its answer or ends the menu.
 */
export function recordedApart({ id, answers }: Question, isWaiting: boolean): string[] {
  const menu = menuOf(id);
  const end = endOfMenu(id);
  if (!menu || (end === undefined && !isWaiting)) return [];
  const isLast = isWaiting || answers.choice(id) === end;
  const numberOf = (step: string) => splitRepetition(step).repetition ?? 0;
  return answers.entries().flatMap(({ type, step }) => {
    if (type === 'choice' || !step || !STEP.test(step) || menuOf(step) !== menu) return [];
    return isLast || numberOf(step) <= numberOf(id) ? step : [];
  });
}
