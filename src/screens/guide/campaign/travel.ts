import type { MapLocation } from '@/content/guides/mapTypes';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import type { EmbarkData } from '@/model/campaign';
import { scenarioBeforeBreak } from '../campaignProgress';

/** What is played at a place that they only pass through. */
const TRAVELLING = 'travelling';

/** The record of a journey to a place; nothing unless the campaign stands between two scenarios. */
export function journeyTo(
  campaign: ProcessedCampaign,
  location: Pick<MapLocation, 'id' | 'scenario'>,
  trip: Pick<EmbarkData, 'time' | 'fast' | 'transit'>,
): EmbarkData | undefined {
  const { scenarios, campaignLog } = campaign;
  const previous = scenarioBeforeBreak(campaign);
  if (!previous) return undefined;
  const base = trip.transit ? TRAVELLING : location.scenario;
  const visits = scenarios.filter(({ id }) => id.scenarioId === base).length;
  const departure = campaignLog.campaignData.scarlet.location;
  return {
    ...trip,
    ...(departure && { departure }),
    destination: location.id,
    previousScenarioId: previous.id.encodedScenarioId,
    nextScenario: campaignLog.scenarioStatus(base) === 'completed' ? `${base}#${visits}` : base,
  };
}

/** On a journey a side scenario is paid for in time. */
export const withSideScenarioCost = (journey: EmbarkData, cost: number): EmbarkData => ({
  ...journey,
  time: journey.time + cost,
  transit: false,
});
