import { useMemo } from 'react';
import { SCENARIO_CARDS_QUERY } from '@/carddb/queries';
import type { CycleScenario } from '@/content/catalogue/scenarios';
import type { CampaignNotes, ScenarioResult } from '@/model/campaign';
import { campaignScenarios, ownScenarioName, scenarioFromCard, withOwnTitles } from '@/model/catalogue';
import { CUSTOM } from '@/model/cycles';
import type { MiniCampaignModel } from '@/model/views';
import { useCardsFromQuery } from '../cards/cardQueries';
import { useLanguage } from '../settings/LanguageContext';

/** The scenarios of a cycle in their order; the same list until the cycle or the language is another. */
export function useCycleScenarios(cycleCode: string | undefined): CycleScenario[] {
  const { lang } = useLanguage();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names follow the language
  return useMemo(() => (cycleCode ? campaignScenarios(cycleCode) : []), [cycleCode, lang]);
}

export function useCampaignScenarios(
  campaign: Pick<MiniCampaignModel, 'cycleCode'> | undefined,
): [scenarios: CycleScenario[], byCode: Record<string, CycleScenario>] {
  const scenarios = useCycleScenarios(campaign?.cycleCode);
  return useMemo(() => [scenarios, Object.fromEntries(scenarios.map((one) => [one.code, one]))], [scenarios]);
}

/** The log of a campaign that is kept by hand, with the cycle's headings in the language of the app. */
export function useOwnTitles(cycleCode: string | undefined, notes: CampaignNotes): CampaignNotes {
  const { lang } = useLanguage();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the headings follow the language
  return useMemo(() => withOwnTitles(cycleCode, notes), [cycleCode, notes, lang]);
}

export type NamedResult = Pick<MiniCampaignModel, 'cycleCode'> & { result: ScenarioResult };

const isSide = ({ cycleCode, result }: NamedResult) =>
  result.scenarioCode !== CUSTOM && !ownScenarioName(cycleCode, result);

/**
 * What results that were recorded by hand are called in the language of the app. Whoever recorded one may use another;
 * a scenario beside the cycle's own is named by its card.
 */
export function useScenarioNames(results: readonly NamedResult[]): (one: NamedResult) => string {
  const needsCards = useMemo(() => results.some(isSide), [results]);
  const [cards] = useCardsFromQuery({ query: needsCards ? SCENARIO_CARDS_QUERY : undefined });
  return useMemo(() => {
    const names = new Map<string, Set<string>>();
    for (const card of cards) {
      const { code, name } = scenarioFromCard(card) ?? {};
      if (code && name) names.set(code, (names.get(code) ?? new Set()).add(name));
    }
    return ({ cycleCode, result }) => {
      const [name, ...others] = names.get(result.scenarioCode) ?? [];
      // the parts of a scenario share its code
      return ownScenarioName(cycleCode, result) ?? (others.length ? undefined : name) ?? result.scenario;
    };
  }, [cards]);
}
