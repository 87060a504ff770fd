import type { CampaignMap } from '@/content/guides/mapTypes';
import { appLanguage, colonOf } from '@/content/i18n/languages';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { ProcessedCampaign, ProcessedScenario } from '@/guide/processCampaign';

/** What the row of scenario cards holds, and what its cards say. */

export type CarouselItem = { type: 'scenario'; scenario: ProcessedScenario } | { type: 'embark' };

export function carouselItems({ scenarios, campaignLog }: ProcessedCampaign): CarouselItem[] {
  const items = scenarios.map((scenario): CarouselItem => ({ type: 'scenario', scenario }));
  const mustTravel = campaignLog.campaignData.scarlet.embark && !scenarios.some(({ type }) => type === 'started');
  return mustTravel ? [...items, { type: 'embark' }] : items;
}

/** The cards that offer a side scenario, where the campaign allows one: the one to play next, or the last of all. */
export function leadsToSideScenario(scenario: ProcessedScenario, all: readonly ProcessedScenario[], isActive: boolean) {
  if (scenario.type !== 'completed')
    return scenario.type === 'playable' || (scenario.type === 'placeholder' && isActive);
  const { result } = scenario.latestCampaignLog.campaignData;
  const mayGoOn = result ? result !== 'lose' : scenario.scenarioGuide.campaignGuide.openEnded();
  return mayGoOn && scenario === all.findLast(({ type }) => type !== 'skipped');
}

const AHEAD: readonly ProcessedScenario['type'][] = ['playable', 'started', 'placeholder'];

/** The card of what is to be done next; at the campaign's end, of what was done last. */
export function getActiveIndex(items: readonly CarouselItem[]): number {
  const next = items.findIndex((item) => item.type === 'embark' || AHEAD.includes(item.scenario.type));
  if (next >= 0) return next;
  const done = items.findLastIndex((item) => item.type === 'scenario' && item.scenario.type === 'completed');
  return done >= 0 ? done : items.length - 1;
}

/** Where it is played, its number, and which try this is. */
export function scenarioHeaderLine(
  { id, location, scenarioGuide }: ProcessedScenario,
  campaignMap: CampaignMap | undefined,
): string {
  const place = campaignMap?.locations.find((one) => one.id === location)?.name;
  const scenarioName = [place, scenarioGuide.scenarioHeader()].filter(Boolean).join(colonOf(appLanguage()));
  if (!id.replayAttempt || !scenarioName) return scenarioName;
  const attempt = id.replayAttempt + 1;
  return campaignMap
    ? translatePlural(pluralMessageId`${scenarioName}: Visit ${attempt}`, `${scenarioName}: Visit ${attempt}`, attempt)
    : translate`${scenarioName} (Attempt ${attempt})`;
}
