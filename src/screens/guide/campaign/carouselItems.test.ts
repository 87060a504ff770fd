/*
 * Checks which card comes into view and how the header of a replay reads. The stubs hold just the
 * fields that the two functions read, hence the casts.
 */
import type { CampaignMap } from '@/content/guides/mapTypes';
import type { ProcessedScenario } from '@/guide/processCampaign';
import { type CarouselItem, getActiveIndex, scenarioHeaderLine } from './carouselItems';

// In the second row nothing lies ahead, so the completed card at 0 wins over the skipped ones
// after it.
test.each([
  ['completed completed playable locked', 2],
  ['completed skipped skipped', 0],
  ['completed embark', 1],
  ['completed placeholder embark', 1],
])('of %s card %i is in view', (types, index) => {
  const items = types
    .split(' ')
    .map((type) => (type === 'embark' ? { type } : { type: 'scenario', scenario: { type } }));
  expect(getActiveIndex(items as CarouselItem[])).toBe(index);
});

const MAP = { locations: [{ id: 'port', name: 'Port' }] } as CampaignMap;

test.each([
  ['Scenario II', undefined, undefined, 'Scenario II (Attempt 2)'],
  ['Scenario II', undefined, MAP, 'Scenario II: Visit 2'],
  ['Side', 'port', MAP, 'Port: Side: Visit 2'],
  ['', undefined, MAP, ''],
])('the replay of "%s" at %s', (header, location, map, line) => {
  // `replayAttempt` 1 is the second try, so the lines say 2.
  const scenario = { id: { replayAttempt: 1 }, location, scenarioGuide: { scenarioHeader: () => header } };
  expect(scenarioHeaderLine(scenario as ProcessedScenario, map)).toBe(line);
});
