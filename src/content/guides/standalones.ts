/*
 * Lists the whole campaigns and single scenarios that are offered on their own, as ids without any
 * texts. The helper turns a campaign id and its scenario ids into entries, which are spread into
 * one flat array. The ids under 'side' must equal that campaign's own scenario list, order
 * included, or shippedContent.test.ts fails.
 */
import type { StandaloneItem } from './types';

/**
 * One entry for each scenario id, all with the same campaign: 'tfa' with two ids gives two
 * entries. The declared return type keeps `type` the literal 'scenario' instead of widening it to
 * string.
 */
const scenarios = (campaignId: string, ...ids: string[]): StandaloneItem[] =>
  ids.map((scenarioId) => ({ type: 'scenario', campaignId, scenarioId }));

/** What can be played on its own, for every language; entries without content are left out when it is shown. */
export const standalones: StandaloneItem[] = [
  { type: 'campaign', campaignId: 'fof' },
  { type: 'campaign', campaignId: 'gob' },
  ...scenarios('core', 'kelmora'),
  ...scenarios('ptc', 'the_last_king', 'the_pallid_mask', 'the_unspeakable_oath'),
  ...scenarios(
    'side',
    'against_the_wendigo',
    'all_or_nothing',
    'anything_once',
    'bad_blood',
    'blob_that_ate_everything',
    'blob_that_ate_everything_else',
    'by_the_book',
    'carnevale_of_horrors',
    'consternation_on_the_constellation',
    'curse_of_the_rougarou',
    'in_the_labyrinths_of_lunacy',
    'jennys_choice',
    'laid_to_rest',
    'legions_of_fire',
    'machinations_through_time',
    'meddling_of_meowlathotep',
    'murder_at_the_excelsior_hotel',
    'mysterious_benefits',
    'read_or_die',
    'red_tide_rising',
    'relics_of_the_past',
    'something_big',
    'the_black_stone',
    'the_colour_out_of_space',
    'the_eternal_slumber',
    'the_fall_of_the_house_of_usher',
    'the_nights_usurper',
    'the_symphony_of_erich_zann',
    'too_noble',
    'unscrupulous_investments',
    'war_of_the_outer_gods',
  ),
  ...scenarios('tdea', 'the_search_for_kadath'),
  ...scenarios('tfa', 'the_depths_of_yoth', 'threads_of_fate'),
];
