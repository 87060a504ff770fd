import type { CampaignScript } from '../../types';
import { chooseInvestigators, difficultyChoice, difficultyLevels, drawWeakness, saveDecks } from '../parts';
import { bloodOnTheAltar } from './bloodOnTheAltar';
import { essexCountyExpress } from './essexCountyExpress';
import { armitagesFate, epilogue, prologue, survivors } from './interludes';
import { dwlSections } from './parts';
import { plainScenarios, sharedSteps } from './scenarios';

export const dwl: CampaignScript = {
  campaign: {
    id: 'dwl',
    position: 1,
    version: 2,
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
    scenarios: [
      'dwl_prologue',
      'extracurricular_activity',
      'the_house_always_wins',
      'armitages_fate',
      'the_miskatonic_museum',
      'essex_county_express',
      'blood_on_the_altar',
      'dwl_interlude2',
      'undimensioned_and_unseen',
      'where_doom_awaits',
      'lost_in_time_and_space',
      'dwl_epilogue',
    ],
    setup: ['prologue', 'choose_investigators', 'difficulty_choice', 'maybe_draw_weakness'],
    steps: [
      {
        id: 'maybe_draw_weakness',
        type: 'branch',
        hidden: true,
        condition: {
          type: 'campaign_data',
          campaign_data: 'version',
          min_version: 2,
          options: [{ boolCondition: true, steps: ['draw_weakness'] }],
        },
      },
      drawWeakness,
      saveDecks,
      {
        id: 'prologue',
        type: 'story',
        title: 'Something stirs in the hills around Dunwich…',
        text: 'Read the introduction to this campaign in your printed campaign guide.',
      },
      chooseInvestigators,
      difficultyChoice('difficulty_choice', difficultyLevels),
    ],
  },
  scenarios: [
    armitagesFate,
    bloodOnTheAltar,
    prologue,
    epilogue,
    essexCountyExpress,
    ...plainScenarios,
    survivors,
    sharedSteps,
  ],
};
