/*
 * Checks the three questions around side scenarios: which are offered, what their cost lines say,
 * and when a campaign has room for one. The first two run on bare scenario objects. The last
 * builds a small guide with scenarios 'a' and 'b', plays it through the test player and asks the
 * real processing for its answer.
 */
import type { GuideScenario } from '@/content/guides/types';
import { parseScenarioId } from '@/guide/scenarioId';
import { GuideGame, guideOf } from '../../../../test/guide/game';
import { playUntil } from '../../../../test/guide/player';
import { costLines, offeredSideScenarios, scenarioBeforeSide } from './sideScenarioOffers';

/**
 * Builds the smallest scenario that can be played: its setup goes straight to '$proceed'. The
 * spread comes last, so a case can override any field, the setup included.
 */
const scenario = (id: string, more?: Partial<GuideScenario>): GuideScenario => ({
  id,
  scenario_name: id,
  full_name: id,
  header: '',
  setup: ['$proceed'],
  ...more,
});

// 'played#1' is parsed to the scenario id 'played', so an entry with a suffix still rules out its
// scenario. 'b' has no side_scenario_type and counts as a side scenario; 'a' is given after it and
// must come out first.
test('side scenarios are offered by name, but for standalones and those that the campaign holds', () => {
  const { side, challenge } = offeredSideScenarios(
    [
      scenario('b'),
      scenario('dare', { side_scenario_type: 'challenge' }),
      scenario('alone', { side_scenario_type: 'standalone' }),
      scenario('played'),
      scenario('a', { side_scenario_type: 'side' }),
    ],
    [{ id: parseScenarioId('played#1') }],
  );
  expect([side, challenge].map((list) => list.map(({ id }) => id))).toEqual([['a', 'b'], ['dare']]);
});

/**
 * This xp_cost lies inside challenge and is the extra on top of the scenario's own cost, so it
 * doesn't replace the 2 that the cost test sets.
 */
const DARE = {
  side_scenario_type: 'challenge',
  challenge: { xp_cost: 1, requirements: [] },
} satisfies Partial<GuideScenario>;
const FAN = { custom: { creator: 'Ann', download_link: {} } };
const X = { name: 'X' };

// Columns are the kind of scenario, whether time pays, the cards found, and the lines joined by '
// | '. The empty string stands for no lines at all, as for a challenge without a known card. With
// a base of 2 and an extra of 1, the investigator case charges X 3 and the others 2, and the
// discount case turns this round.
test.each([
  [{}, false, {}, 'Experience cost: 2'],
  [FAN, true, {}, 'Fan-made scenario by Ann | Time cost: 2'],
  [DARE, false, {}, ''],
  [DARE, false, { investigator: X }, 'X Challenge Scenario | Experience cost: 3 for X, 2 for each other investigator'],
  [DARE, true, { investigator: X }, 'X Challenge Scenario | Time cost: 2 | Additional experience cost for X: 1'],
  [
    { ...DARE, ...FAN },
    false,
    { discount: X },
    'X Fan-Made Challenge Scenario by Ann | Experience cost: 2 for decks that include X, 3 for each other player',
  ],
])('cost of %j, in time: %s, with %j', (kind, useTime, cards, lines) => {
  expect(costLines(scenario('a', { xp_cost: 2, ...kind }), useTime, cards).join(' | ')).toBe(lines);
});

const INTERLUDE = { type: 'interlude' } as const;
/**
 * Puts one step with the given effect ahead of '$proceed', so the effect is in the campaign log by
 * the time the scenario is completed.
 */
const ending = (effect: object) =>
  ({ setup: ['end', '$proceed'], steps: [{ id: 'end', effects: [effect] }] }) as Partial<GuideScenario>;

// The second column changes scenario 'a', which has been played, and the third changes 'b', which
// would come next. Each refusal differs from the first, accepted case in one respect, so a failure
// points at a single condition.
test.each<[string, Partial<GuideScenario>, Partial<GuideScenario>, boolean]>([
  ['between two scenarios', {}, {}, true],
  ['after nothing but interludes', INTERLUDE, {}, false],
  ['before an interlude', {}, INTERLUDE, false],
  ['before an interlude that allows it', {}, { ...INTERLUDE, allow_side_scenario: true }, true],
  ['before the epilogue', {}, { type: 'epilogue' }, false],
  ['before a replay', ending({ type: 'campaign_data', setting: 'replay_scenario', scenario: 'a' }), {}, false],
  ['after a loss', ending({ type: 'campaign_data', setting: 'result', value: 'lose' }), {}, false],
])('room for a side scenario %s', (_, played, next, offered) => {
  const guide = guideOf({
    campaign: {
      id: 'small',
      name: '',
      version: 1,
      campaign_log: [],
      scenarios: ['a', 'b'],
      setup: ['who'],
      steps: [{ id: 'who', type: 'input', input: { type: 'scenario_investigators' } }],
    },
    scenarios: [scenario('a', played), scenario('b', next)],
  });
  const game = new GuideGame({ guide });
  // Play stops once the second processed entry is completed, which leaves 'b' still ahead as the
  // next scenario.
  playUntil(game, ({ scenarios }) => scenarios[1]?.type === 'completed');
  // A refusal is undefined, and the optional chaining carries that through to the comparison.
  expect(scenarioBeforeSide(guide, game.state(), game.process())?.id.scenarioId).toBe(offered ? 'a' : undefined);
});
