import type { ProcessedCampaign, ProcessedScenario } from '@/guide/processCampaign';

/** Where a guided campaign stands. */

type Scenarios = Pick<ProcessedCampaign, 'scenarios'>;

export const lastScenario = ({ scenarios }: Scenarios, type: ProcessedScenario['type']) =>
  scenarios.findLast((scenario) => scenario.type === type);

/** Between two scenarios: the one that was played last, which trauma, notes and journeys are then recorded for. */
export const scenarioBeforeBreak = (campaign: Scenarios): ProcessedScenario | undefined =>
  lastScenario(campaign, 'started') ? undefined : lastScenario(campaign, 'completed');

/** Whose tokens the chaos bag shows; interludes have none. */
export function chaosBagScenario({ scenarios }: Scenarios): ProcessedScenario | undefined {
  const games = scenarios.filter(({ scenarioGuide }) => scenarioGuide.scenarioType() === 'scenario');
  return (
    games.findLast(({ type }) => type === 'started' || type === 'completed') ??
    games.find(({ type }) => type === 'playable')
  );
}
