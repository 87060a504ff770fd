import { useMemo } from 'react';
import type { CycleScenario } from '@/content/catalogue/scenarios';
import { campaignScenarios } from '@/model/catalogue';
import type { MiniCampaignModel } from '@/model/views';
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
