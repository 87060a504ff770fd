/*
 * Puts the campaign together from its chapters, its log sections and the steps for setting it up.
 */
import type { CampaignScript } from '../../types';
import { chooseInvestigators, difficultyChoice, difficultyLevels, weaknessSteps } from '../parts';
import { dwlSections } from './parts';
import { chapters, during, sharedSteps } from './scenarios';

/**
 * Both scenario lists come from chapters, so the order of play and the definitions can't drift
 * apart; sharedSteps joins the definitions only and isn't a scenario to play. The version matters
 * to steps built with sinceVersion: the interludes switch at 3 and 4, so campaigns begun earlier
 * keep their old questions.
 */
export const dwl: CampaignScript = {
  campaign: {
    id: 'dwl',
    position: 1,
    version: 4,
    name: 'The Dunwich Legacy',
    tarot: [
      'extracurricular_activity',
      'the_house_always_wins',
      'the_miskatonic_museum',
      'essex_county_express',
      'blood_on_the_altar',
      'undimensioned_and_unseen',
      'where_doom_awaits',
      'lost_in_time_and_space',
    ],
    campaign_type: 'campaign',
    campaign_log: dwlSections,
    scenarios: chapters.map(({ id }) => id),
    setup: ['prologue', 'choose_investigators', 'difficulty_choice', 'maybe_draw_weakness'],
    steps: [
      ...weaknessSteps(4),
      {
        id: 'prologue',
        type: 'story',
        title: 'Their hand is at your throats, yet ye see Them not…',
        text: 'Read the introduction to this campaign in your printed campaign guide.',
      },
      chooseInvestigators,
      difficultyChoice('difficulty_choice', difficultyLevels),
    ],
    side_scenario_steps: [during.question],
    side_scenario_resolution: ['$after_side'],
  },
  scenarios: [...chapters, sharedSteps],
};
