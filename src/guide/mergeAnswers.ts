import type { GuideInput, Trauma } from '@/model/campaign';
import { ifBothChanged, lastWins, listOf, type Merge, mapOf, recordOf } from '@/model/merging';
import { splitRepetition } from './scenarioId';
import { ASIDE_STEP_IDS, CAMPAIGN_LOG_STEP_ID, PLAY_SCENARIO_STEP_ID, PlayingScenarioBranch } from './stepIds';

/**
 * A question has one answer, and the first one given counts. But some answers are a record that every player keeps for
 * themselves, such as the trauma between two scenarios: there, what friends have entered apart goes together.
 */

const trauma = recordOf<Trauma>({ physical: lastWins, mental: lastWins, killed: lastWins, insane: lastWins });
/** Where nothing was recorded, a change starts from what the guide had computed. */
const recordedTrauma = ifBothChanged<Trauma>((from, mine, newest) => (newest ? trauma(from, mine, newest) : mine));

const betweenScenarios = recordOf<{ investigatorData: Record<string, Trauma>; campaignLogEntries: string[] }>({
  investigatorData: mapOf(recordedTrauma),
  campaignLogEntries: listOf(),
});

const byInvestigator = recordOf<{ choices: Record<string, string[]> }>({ choices: mapOf(lastWins) });

const lines = (text?: string) => text?.split('\n');
const notes = recordOf<{ text: string }>({
  text: (from, mine, newest) => listOf<string>()(lines(from), lines(mine), lines(newest))?.join('\n'),
});

/** What ends the scenario goes before what happens in it, and that before a record, which needs no choice to be found. */
const weight = (choice: number) => (choice === PlayingScenarioBranch.RESOLUTION ? 2 : choice < 0 ? 0 : 1);
const hub = recordOf<{ choice: number }>({
  choice: (_, mine = 0, newest = mine) => (weight(newest) > weight(mine) ? newest : mine),
});

/** For what an answer holds beside its type, scenario and step; nothing for one that stands alone. */
export function answerMerge({ type, step }: Pick<GuideInput, 'type' | 'step'>): Merge<object> | undefined {
  if (type === 'inter_scenario') return betweenScenarios as Merge<object>;
  const { baseId } = splitRepetition(step ?? '');
  if (type === 'choice' && baseId === PLAY_SCENARIO_STEP_ID) return hub as Merge<object>;
  if (type === 'text' && baseId === CAMPAIGN_LOG_STEP_ID) return notes as Merge<object>;
  return type === 'string_choices' && ASIDE_STEP_IDS.includes(baseId) ? (byInvestigator as Merge<object>) : undefined;
}
