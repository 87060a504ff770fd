import type { GuideInput, Trauma } from '@/model/campaign';
import { ifBothChanged, lastWins, listOf, type Merge, mapOf, recordOf } from '@/model/merging';
import { endOfMenu, menuOf } from './menus';
import { isDeckRowId } from './stepIds';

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

/** By investigator, or by entry. */
const byKey = recordOf<{ choices: Record<string, unknown[]> }>({ choices: mapOf(lastWins) });

/** A friend who only presses "Save" has set nothing, so the figures of whoever has count, also when they come later. */
const atDeck = recordOf<{ choices: Record<string, number[]> }>({
  choices: mapOf(ifBothChanged((_, mine, newest) => (newest?.some(Boolean) ? newest : mine))),
});

const lines = (text?: string) => text?.split('\n');
const notes = recordOf<{ text: string }>({
  text: (from, mine, newest) => listOf<string>()(lines(from), lines(mine), lines(newest))?.join('\n'),
});

/** What ends a menu goes before what it leads to, and that before a record that has no place in the script. */
const weight = (choice: number, end: number) => (choice === end ? 2 : choice < 0 ? 0 : 1);
const atMenu = (end: number) =>
  recordOf<{ choice: number }>({
    choice: (_, mine = 0, newest = mine) => (weight(newest, end) > weight(mine, end) ? newest : mine),
  });

/** For what an answer holds beside its type, scenario and step; nothing for one that stands alone. */
export function answerMerge({ type, step }: Pick<GuideInput, 'type' | 'step'>): Merge<object> | undefined {
  if (type === 'inter_scenario') return betweenScenarios as Merge<object>;
  if (type === 'choice_list' && step && isDeckRowId(step)) return atDeck as Merge<object>;
  if (!step || !menuOf(step)) return undefined;
  const end = endOfMenu(step);
  if (type === 'choice') return end === undefined ? undefined : (atMenu(end) as Merge<object>);
  if (type === 'text') return notes as Merge<object>;
  return type === 'string_choices' || type === 'choice_list' ? (byKey as Merge<object>) : undefined;
}
