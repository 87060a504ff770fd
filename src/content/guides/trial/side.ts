/*
 * Assembles a campaign script out of three side scenarios. One builder supplies the defaults and
 * each scenario passes only its differences; the campaign's id list is derived from the same
 * array, so the ids and their order agree.
 */
import type { CampaignScript, GuideScenario } from '../types';
import { playToOnlyResolution } from './parts';

/**
 * Fields in `more` replace the defaults whole, but `steps` is set after the spread, so the play
 * step stays first and a scenario's own steps follow it. The wager thus gets $play_scenario, then
 * $upgrade_decks, the id that the default R1 names.
 */
const scenario = (id: string, name: string, icon: string, more: Partial<GuideScenario>): GuideScenario => ({
  id,
  icon,
  scenario_name: name,
  full_name: name,
  header: '',
  side_scenario_type: 'side',
  xp_cost: 1,
  setup: ['$play_scenario'],
  resolutions: [{ id: 'R1', title: 'Resolution 1', text: 'You find your way back.', steps: ['$upgrade_decks'] }],
  ...more,
  steps: [playToOnlyResolution, ...(more.steps ?? [])],
});

const scenarios = [
  scenario('detour', 'Detour', 'horror_in_high_gear', {}),
  scenario('wager', 'The Wager', 'the_house_always_wins', {
    side_scenario_type: 'challenge',
    xp_cost: 2,
    // the loser of a wager may give up any card
    steps: [{ id: '$upgrade_decks', type: 'input', input: { type: 'upgrade_decks', exile: true } }],
    challenge: {
      investigator: '01001',
      xp_cost: 1,
      requirements: [{ text: 'The challenged investigator must take part.' }],
    },
  }),
  scenario('fog', 'A Night of Fog', 'chilling_cold', {
    xp_cost: 2,
    custom: { creator: 'a player', download_link: {} },
  }),
];

/** One side scenario of each kind: official, challenge and fan-made. */
export const trialSide: CampaignScript = {
  campaign: {
    id: 'side',
    name: 'Side Scenarios',
    version: 1,
    campaign_log: [],
    scenarios: scenarios.map(({ id }) => id),
    setup: [],
  },
  scenarios,
};
