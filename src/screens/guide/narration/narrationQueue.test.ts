/*
 * Checks the queue against a small guide in which one story is a step and another is told by an
 * effect.
 */
import { GuideGame, guideOfSteps } from '../../../../test/guide/game';
import { getNarrationQueue } from './narrationQueue';

test('the queue holds the recordings in the audio language, also of stories that an effect tells', () => {
  const guide = guideOfSteps({
    a: [
      { id: 'intro', type: 'story', narration: { id: 'one', name: 'Intro', lang: ['de'] } },
      { id: 'tell', effects: [{ type: 'story_step', steps: ['_tale'] }] },
      { id: '_tale', type: 'story', narration: { id: 'two', name: 'Tale', lang: ['de', 'mrl'] } },
    ],
  });
  const game = new GuideGame({ guide });
  for (const scenario of ['$campaign_setup', 'a']) game.record({ type: 'start_scenario', scenario });
  // "Intro" exists only in `de`, so it is missing for `mrl`. The list of languages of "Tale" has
  // become the one that was asked for.
  expect(getNarrationQueue(game.scenario('a'), game.at('a'), 'mrl')).toEqual([
    { id: 'two', name: 'Tale', lang: 'mrl', campaignCode: 'small', campaignName: 'Small', scenarioName: 'a' },
  ]);
});
