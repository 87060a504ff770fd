/*
 * Plays a tiny made-up campaign to check the records of its journeys: where each departs from,
 * which scenario it leads to and how much time it costs. `travellers` builds the game; its
 * `travel` plays on to the embark card, works out the journey and starts its scenario, so each
 * call builds on the ones before.
 */
import { GuideGame, guideOfSteps } from '../../../../test/guide/game';
import { playUntil } from '../../../../test/guide/player';
import { carouselItems, getActiveIndex } from './carouselItems';
import { journeyTo, withSideScenarioCost } from './travel';

const TRIP = { time: 3, fast: false, transit: false };
const INN = { id: 'inn', scenario: 'a' };

/** Each of its scenarios ends with a journey. */
function travellers() {
  const guide = guideOfSteps({ a: [], travelling: [] }, { scenarios: ['a'] });
  for (const scenario of guide.campaign.scenarios) scenario.setup = ['$embark'];
  const game = new GuideGame({ guide });
  const playToEmbark = () => playUntil(game, (campaign) => carouselItems(campaign).at(-1)?.type === 'embark');
  const travel = (trip = TRIP) => {
    playToEmbark();
    const journey = journeyTo(game.process(), INN, trip);
    if (!journey) throw new Error('No journey');
    // Until the next scenario has started the embark card stays last, and another `playToEmbark`
    // would have nothing to play.
    game.state().startScenario(journey.nextScenario, journey);
    return journey;
  };
  return { game, playToEmbark, travel };
}

test('each return to a place, and each pass through one, is a replay of its own', () => {
  const { game, playToEmbark, travel } = travellers();
  // No scenario is completed yet, so there is none to set out from.
  expect(journeyTo(game.process(), INN, TRIP)).toBeUndefined();
  const passing = { ...TRIP, transit: true };
  const journeys = [travel(), travel(passing), travel(passing), travel()];
  // The number counts earlier visits: after `a` comes `a#1`, and the two trips in transit don't
  // add to it, so the last is `a#2`.
  expect(journeys.map((one) => [one.departure, one.previousScenarioId, one.nextScenario])).toEqual([
    [undefined, 'a', 'a#1'],
    ['inn', 'a#1', 'travelling'],
    ['inn', 'travelling', 'travelling#1'],
    ['inn', 'travelling#1', 'a#2'],
  ]);
  playToEmbark();
  // Four journeys of 3 each.
  expect(game.process().campaignLog.count('time', '$count')).toBe(12);
  const items = carouselItems(game.process());
  expect(items[getActiveIndex(items)]?.type).toBe('embark');
});

test('a side scenario adds its cost to the time of the journey', () => {
  const { game, playToEmbark } = travellers();
  playToEmbark();
  const journey = journeyTo(game.process(), { id: 'inn', scenario: '$side_scenario' }, TRIP);
  expect(journey && withSideScenarioCost(journey, 2)).toMatchObject({ time: 5, nextScenario: '$side_scenario' });
});
