/*
 * Plays short campaigns step by step and checks how much experience the investigator `ann` is owed
 * at the end. The loop turns the steps of a row into results, deck versions and marks on the
 * results, and the last debt is compared with the row's number. Results are replaced by new
 * arrays, while `data` is changed in place.
 */
import { expect, test } from 'vitest';
import type { ScenarioResult, TraumaAndCardData } from './campaign';
import type { Deck } from './deck';
import { debtTo, owedTo, settled, WITHOUT_DECK } from './scenarioResults';

/**
 * The day must have one digit for the date to keep its form; the longest row has seven steps.
 */
const version = (day: number, before?: Deck) => {
  const previousDeckId = before && { uuid: before.uuid ?? '', local: true };
  return { uuid: `v${day}`, local: true, date_creation: `2026-01-0${day}`, previousDeckId } as Deck;
};

/** Numbers are results with that much experience. */
type Step = number | 'interlude' | 'old result' | 'upgrade' | 'upgrade elsewhere' | 'delete' | 'deck' | 'without deck';

test.each<[string, Step[], number]>([
  ['a scenario', ['deck', 3], 3],
  ['one whose experience is in the deck', ['deck', 3, 'upgrade'], 0],
  ['two in one evening', ['deck', 2, 3], 5],
  ['a scenario before an interlude', ['deck', 3, 'interlude'], 3],
  ['one that another device’s upgrade came before', ['deck', 4, 'upgrade elsewhere'], 4],
  ['one whose upgrade was deleted', ['deck', 2, 'upgrade', 3, 'upgrade', 'delete'], 3],
  ['two whose upgrades were deleted', ['deck', 2, 'upgrade', 3, 'upgrade', 'delete', 'delete'], 5],
  ['what the deck before it hasn’t got', ['deck', 2, 'upgrade', 3, 'deck'], 3],
  ['what was saved without a deck', [4, 'without deck', 2, 'without deck', 'deck'], 6],
  ['what nobody saved without a deck', [4, 'without deck', 2, 'deck'], 6],
  ['the last result of an earlier release', ['deck', 'old result', 'old result'], 1],
  ['the last result from before its investigator came', ['old result', 'old result', 'deck', 'upgrade elsewhere'], 1],
])('a deck is owed %s', (_, steps, expected) => {
  let results: ScenarioResult[] = [];
  let versions: Deck[] = [];
  const data: TraumaAndCardData = {};
  // A function, because `results` is assigned anew: each call sees the results of that moment.
  const campaign = () => ({ guided: false, scenarioResults: results, getInvestigatorData: () => data });
  const add = (result: Partial<ScenarioResult>) => {
    const scenarioCode = `${results.length}`;
    results = [...results, { scenario: 'A', scenarioCode, resolution: 'R1', ...result }];
  };
  steps.forEach((step, day) => {
    const deck = versions.at(-1);
    // Taken before the step changes anything, so an upgrade settles what the deck before it was
    // owed.
    const debt = debtTo(campaign(), 'ann', deck);
    if (typeof step === 'number') add({ xp: step, upgrades: owedTo(['ann']) });
    if (step === 'interlude') add({ xp: 0, upgrades: owedTo(['ann']) });
    if (step === 'old result') add({ xp: 1 });
    if (step === 'deck') versions = [version(day + 1)];
    // The marks stay: after deck, 2, upgrade, 3, upgrade, delete, the second result still bears
    // 2026-01-05, but v3 is the newest version again, so 3 is owed.
    if (step === 'delete') versions.pop();
    // Both kinds of upgrade add a version. This comes before the settling, which takes the new
    // version's date.
    if (step.toString().startsWith('upgrade')) versions.push(version(day + 1, deck));
    if (step === 'upgrade') results = settled(debt, 'ann', versions.at(-1)?.date_creation ?? '')(results);
    if (step === 'without deck') {
      data.availableXp = (data.availableXp ?? 0) + debt.xp;
      results = settled(debt, 'ann', WITHOUT_DECK)(results);
    }
  });
  expect(debtTo(campaign(), 'ann', versions.at(-1)).xp).toBe(expected);
});
