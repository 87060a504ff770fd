/*
 * Checks when the error view offers to take back the last answer, using a game whose script fails.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { campaignUpdateRequiredMessage } from '@/guide/campaignGuide';
import { GuideGame, guideOfSteps } from '../../../test/guide/game';
import { CampaignErrorView } from './CampaignErrorView';

/**
 * The guide's only step asks for a resolution that it doesn't define, so the failure comes once
 * scenario "a" has started.
 */
function brokenGame() {
  const game = new GuideGame({ guide: guideOfSteps({ a: [{ id: 'ending', type: 'resolution', resolution: 'R9' }] }) });
  for (const scenario of ['$campaign_setup', 'a']) game.record({ type: 'start_scenario', scenario });
  return game;
}

test('the answer that a script fails on can be taken back', () => {
  const game = brokenGame();
  expect(() => game.process()).toThrow('Unknown resolution');
  render(<CampaignErrorView message="Unknown resolution" answers={game.state()} />);
  fireEvent.click(screen.getByRole('button', { name: 'Undo last answer' }));
  // Undoing removed the start of the scenario, so it can be played again.
  expect(game.scenario('a').type).toBe('playable');
});

test("a newer app's answers are not offered for undoing", () => {
  render(<CampaignErrorView message={campaignUpdateRequiredMessage()} answers={brokenGame().state()} />);
  expect(screen.queryByRole('button')).toBeNull();
});
