import equal from 'fast-deep-equal';
import type { CycleScenario } from '@/content/catalogue/scenarios';
import type { ScenarioResult } from '@/model/campaign';
import type { Card, Pack } from '@/model/card';
import { completedScenario, scenarioFromCard } from '@/model/catalogue';

/** Which results can be recorded, and how one is corrected. */

export const canBeSaved = ({ scenario, interlude, resolution }: ScenarioResult): boolean =>
  !!scenario && (!!interlude || !!resolution);

const withoutUpgrades = ({ upgrades: _, ...result }: Partial<ScenarioResult> = {}) => result;

/** Friends may have moved it while it was edited, or upgraded their decks: nothing of theirs is overwritten. */
export const replaceResult =
  (index: number, old: ScenarioResult, result: ScenarioResult) =>
  (results: readonly ScenarioResult[]): ScenarioResult[] => {
    const isIt = (one?: ScenarioResult) => equal(withoutUpgrades(one), withoutUpgrades(old));
    const place = isIt(results[index]) ? index : results.findIndex(isIt);
    if (place < 0) return [...results, result];
    return results.map((one, i) => (i === place ? { ...one, ...withoutUpgrades(result) } : one));
  };

interface ScenarioSources {
  catalogue: readonly CycleScenario[];
  scenarioCards: readonly Card[];
  /** Their scenario cards stand in for a cycle that the catalogue doesn't list. */
  cyclePacks: readonly Pack[];
  standalonePacks: readonly Pack[];
}

/** The cycle's scenarios without a result, then the standalone ones. */
export function offeredScenarios(sources: ScenarioSources, results: readonly ScenarioResult[]): CycleScenario[] {
  const inOrder = [...sources.scenarioCards].sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
  const ofPacks = (packs: readonly Pack[]) =>
    inOrder
      .filter(({ pack_code }) => packs.some(({ code }) => code === pack_code))
      .flatMap((card) => scenarioFromCard(card) ?? []);
  const cycle = sources.catalogue.length ? sources.catalogue : ofPacks(sources.cyclePacks);
  const completed = completedScenario(results, cycle);
  const standalones = ofPacks(sources.standalonePacks).filter(
    ({ code }) => !results.some(({ scenarioCode }) => scenarioCode === code),
  );
  // a scenario may have a card for each side or part, or be played again later: the first of a name is the next one
  return [...cycle.filter((scenario) => !completed(scenario)), ...standalones].filter(
    (one, i, all) => all.findIndex(({ name }) => name === one.name) === i,
  );
}
