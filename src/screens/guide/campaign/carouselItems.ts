import type { CampaignMap } from '@/content/guides/mapTypes';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { ProcessedScenario } from '@/guide/processCampaign';

/** What the row of scenario cards holds, and what its cards say. */

export type CarouselItem = { type: 'scenario'; scenario: ProcessedScenario } | { type: 'embark' };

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
  const scenarioName = [place, scenarioGuide.scenarioHeader()].filter(Boolean).join(': ');
  if (!id.replayAttempt || !scenarioName) return scenarioName;
  const attempt = id.replayAttempt + 1;
  return campaignMap
    ? translatePlural(pluralMessageId`${scenarioName}: Visit ${attempt}`, `${scenarioName}: Visit ${attempt}`, attempt)
    : translate`${scenarioName} (Attempt ${attempt})`;
}
