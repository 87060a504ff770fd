/*
 * Looks up the campaign and the scenarios of its cycle, works out which scenario comes next and
 * hands the result to OddsCalculatorComponent.
 */
import { completedScenario } from '@/model/catalogue';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useCycleScenarios } from '@/state/campaigns/scenarios';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { OddsCalculatorComponent } from './OddsCalculatorComponent';

/** The screen "OddsCalculator": the odds in the next scenario of a campaign that is kept by hand. */
export function OddsCalculatorView({ campaignId, investigatorIds }: PropsOf<'OddsCalculator'>) {
  const campaign = useCampaign(campaignId);
  // Stands before the loading check because hooks must run in the same order on each render, hence
  // the optional cycleCode.
  const scenarios = useCycleScenarios(campaign?.cycleCode);
  if (!campaign) return <LoadingSpinner />;
  const completed = completedScenario(campaign.scenarioResults, scenarios);
  // The scenario is the first in list order that is neither an interlude nor completed, and
  // undefined when none is left.
  return (
    <OddsCalculatorComponent
      campaign={campaign}
      chaosBag={campaign.chaosBag}
      investigatorIds={investigatorIds}
      difficulty={campaign.difficulty}
      scenario={scenarios.find((scenario) => !scenario.interlude && !completed(scenario))}
    />
  );
}
