/*
 * Generates a script for each scenario in one table of names, so that it can be played on its own.
 * Setup asks for a difficulty, which fills the empty bag with borrowed campaign tokens, and then
 * sends the players to their printed guide. The resolutions lead to no steps, and the shared
 * scenario holds the steps that all of them name.
 */
import type { CampaignScript, GuideScenario } from '../types';
import {
  BORROWED_BAGS_TEXT,
  difficultyChoice,
  difficultyLevels,
  noLogTexts,
  notesAndHidden,
  printedResolutions,
  readSetup,
  sharedScenario,
} from './parts';
import { bagSubject, logSubjects } from './trackers/actions';
import { hub } from './trackers/hub';

/**
 * There is no counterpart for the time after a resolution, as nothing follows one here.
 */
const during = hub([bagSubject(false), ...logSubjects(notesAndHidden, noLogTexts('side'))]);

/**
 * The keys are the scenario ids, and both the campaign's list and the scenarios are made from
 * them. A name can change freely, a key can't: `in_the_labyrinths_of_lunacy` shows that the two
 * need not match.
 */
const NAMES = {
  against_the_wendigo: 'Against the Wendigo',
  all_or_nothing: 'All or Nothing',
  anything_once: 'Anything Once',
  bad_blood: 'Bad Blood',
  blob_that_ate_everything: 'The Blob That Ate Everything',
  blob_that_ate_everything_else: 'The Blob That Ate Everything Else',
  by_the_book: 'By the Book',
  carnevale_of_horrors: 'Carnevale of Horrors',
  consternation_on_the_constellation: 'Consternation on the Constellation',
  curse_of_the_rougarou: 'Curse of the Rougarou',
  in_the_labyrinths_of_lunacy: 'The Labyrinths of Lunacy',
  jennys_choice: "Jenny's Choice",
  laid_to_rest: 'Laid to Rest',
  legions_of_fire: 'Legions of Fire',
  machinations_through_time: 'Machinations Through Time',
  meddling_of_meowlathotep: 'The Meddling of Meowlathotep',
  murder_at_the_excelsior_hotel: 'Murder at the Excelsior Hotel',
  mysterious_benefits: 'Mysterious Benefits',
  read_or_die: 'Read or Die',
  red_tide_rising: 'Red Tide Rising',
  relics_of_the_past: 'Relics of the Past',
  something_big: 'Something Big',
  the_black_stone: 'The Black Stone',
  the_colour_out_of_space: 'The Colour Out of Space',
  the_eternal_slumber: 'The Eternal Slumber',
  the_fall_of_the_house_of_usher: 'The Fall of the House of Usher',
  the_nights_usurper: "The Night's Usurper",
  the_symphony_of_erich_zann: 'The Symphony of Erich Zann',
  too_noble: 'Too Noble',
  unscrupulous_investments: 'Unscrupulous Investments',
  war_of_the_outer_gods: 'War of the Outer Gods',
};

/** Played on its own, a scenario begins with an empty chaos bag. */
const standalone = ([id, name]: [string, string]): GuideScenario => ({
  id,
  scenario_name: name,
  full_name: name,
  header: '',
  side_scenario_type: 'standalone',
  setup: ['$choose_difficulty', '$read_setup', '$play_scenario'],
  resolutions: printedResolutions([]),
});

/**
 * Each `cultist` becomes `cultist` and `tablet`, so the standard bag grows from 15 tokens to 16;
 * the copies leave `difficultyLevels` as it is. `text` must follow the spread, or the default
 * question would win.
 */
export const side: CampaignScript = {
  campaign: {
    id: 'side',
    name: 'Side Scenarios',
    campaign_type: 'standalone',
    position: 0,
    version: 1,
    campaign_log: notesAndHidden,
    scenarios: Object.keys(NAMES),
    setup: [],
  },
  scenarios: [
    ...Object.entries(NAMES).map(standalone),
    sharedScenario([
      during.question,
      ...during.steps,
      readSetup,
      {
        ...difficultyChoice(
          '$choose_difficulty',
          difficultyLevels.map((level) => ({
            ...level,
            tokens: level.tokens.flatMap((token) => (token === 'cultist' ? ['cultist', 'tablet'] : [token])),
          })),
        ),
        text: BORROWED_BAGS_TEXT,
      },
    ]),
  ],
};
