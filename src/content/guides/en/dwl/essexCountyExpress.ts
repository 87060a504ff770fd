/*
 * Describes Scenario III as data: the order of setup, the steps it refers to by id, and the
 * endings. The difficulty decides which chaos token is added, from -2 on easy to -5 on expert.
 * Besides the ending itself, investigator_defeat deals with those who were defeated: they gain a
 * weakness and 1 bonus experience, and may lose story cards they held. What is recorded here
 * carries over, as investigators_delayed costs 1 doom in the setup of Blood on the Altar.
 */
import type { GuideScenario } from '../../types';
import { gainXp } from '../parts';
import { ENCOUNTER_DECK_TEXT, LOSE_NECRONOMICON_TEXT, loseCardSteps, narration, noteStep } from './parts';

/**
 * The helpers accept only the literal 'small'. Without "as const" the type would widen to string
 * and the calls below would not compile.
 */
const SMALL = { bullet_type: 'small' } as const;
/**
 * Shared by the rules entry and the reminder step, so that both show the same heading.
 */
const MOVING = 'Moving on the Train: “Left” and “Right”';

/**
 * Reaching no_resolution runs only resolution_2, which hands over to R2; the delay, the experience
 * and the deck upgrade are therefore listed there once. The calls of loseCardSteps create the
 * lose_ steps that investigator_defeat names. If a defeated investigator holds 02061,
 * lose_warren_rice records warren_rice_kidnapped and removes the card; if none does, neither
 * happens. Thus a defeat doesn't mean that all companions are kidnapped. The layout is one row of
 * seven cells, six Train Cars and then the Engine Car at the right end, which matches what
 * train_note says about left and right.
 */
export const essexCountyExpress: GuideScenario = {
  id: 'essex_county_express',
  scenario_name: 'The Essex County Express',
  header: 'Scenario III',
  full_name: 'Scenario III: The Essex County Express',
  chaos_bag_card: '02159',
  setup: [
    'prologue',
    '$check_tarot_reading',
    'gather_encounter_sets',
    'setup_locations',
    'location_layout',
    'reveal_location',
    'set_aside_cards',
    'add_chaos_token',
    'encounter_deck',
    'train_note',
    '$play_scenario',
  ],
  rules: [{ title: MOVING, steps: ['train_note'] }],
  steps: [
    {
      id: 'prologue',
      type: 'story',
      narration: narration('essex_county_express.intro', 'Intro'),
      text: 'The investigators set out for Dunwich by train.',
    },
    {
      id: 'gather_encounter_sets',
      title: 'Setup',
      type: 'encounter_sets',
      encounter_sets: ['essex_county_express', 'the_beyond', 'striking_fear', 'ancient_evils', 'pentagram'],
    },
    {
      id: 'setup_locations',
      text: 'Put one Engine Car into play, chosen at random. Choose six of the eight Train Cars at random, too, and put them into play in a row to its left. Remove the other Engine Cars and Train Cars from the game.',
    },
    {
      id: 'location_layout',
      type: 'location_setup',
      text: 'Location Placement',
      horizontal: 'normal',
      vertical: 'normal',
      locations: [[...Array.from({ length: 6 }, () => '02167_back'), '02177_back']],
    },
    {
      id: 'reveal_location',
      text: 'Reveal the leftmost Train Car. Each investigator begins play there.',
    },
    { id: 'set_aside_cards', text: 'Set the four copies of Across Space and Time aside.' },
    {
      id: 'add_chaos_token',
      type: 'branch',
      condition: {
        type: 'campaign_data',
        campaign_data: 'difficulty',
        options: [
          { condition: 'easy', effects: [{ type: 'add_chaos_token', tokens: ['-2'] }] },
          { condition: 'standard', effects: [{ type: 'add_chaos_token', tokens: ['-3'] }] },
          { condition: 'hard', effects: [{ type: 'add_chaos_token', tokens: ['-4'] }] },
          { condition: 'expert', effects: [{ type: 'add_chaos_token', tokens: ['-5'] }] },
        ],
      },
    },
    { id: 'encounter_deck', text: ENCOUNTER_DECK_TEXT },
    {
      id: 'train_note',
      type: 'rule_reminder',
      title: MOVING,
      text: 'Left and right are meant as you look at the row of locations: the Engine Car is at its right end.\nThe location to the left or right of yours is the one directly next to it on that side.',
    },
    noteStep('investigators_delayed'),
    {
      id: 'across_space_and_time',
      text: 'Each defeated investigator adds one copy of the weakness Across Space and Time to their deck, outside the deck size.',
      effects: [{ type: 'add_card', investigator: 'defeated', card: '02178' }],
    },
    {
      id: 'bonus_xp',
      text: 'Each defeated investigator earns 1 bonus experience.',
      effects: [{ type: 'earn_xp', investigator: 'defeated', bonus: 1 }],
    },
    ...loseCardSteps('necronomicon', '02140', 'necronomicon_stolen', LOSE_NECRONOMICON_TEXT, SMALL),
    ...loseCardSteps(
      'henry_armitage',
      '02040',
      'henry_armitage_kidnapped',
      'Remove Dr. Henry Armitage from the deck of that investigator.',
      SMALL,
    ),
    ...loseCardSteps(
      'francis_morgan',
      '02080',
      'francis_morgan_kidnapped',
      'Remove Dr. Francis Morgan from the deck of that investigator.',
      SMALL,
    ),
    ...loseCardSteps(
      'warren_rice',
      '02061',
      'warren_rice_kidnapped',
      'Remove Professor Warren Rice from the deck of that investigator.',
    ),
    { ...gainXp, id: 'earn_xp' },
    { id: 'resolution_2', type: 'resolution', resolution: 'R2' },
  ],
  resolutions: [
    {
      id: 'investigator_defeat',
      narration: narration('essex_county_express.investigator_defeat', 'Investigator Defeat'),
      title: 'Investigator Defeat',
      text: 'The defeated investigators wake up far from the train.',
      steps: [
        'across_space_and_time',
        'bonus_xp',
        'lose_necronomicon',
        'lose_henry_armitage',
        'lose_francis_morgan',
        'lose_warren_rice',
      ],
    },
    {
      id: 'no_resolution',
      title: 'No resolution was reached',
      description: 'Each investigator was defeated',
      investigator_status: ['eliminated', 'physical', 'mental'],
      steps: ['resolution_2'],
    },
    {
      id: 'R1',
      narration: narration('essex_county_express.resolution_1', 'Resolution 1'),
      investigator_status: ['alive', 'eliminated', 'physical', 'mental'],
      title: 'Resolution 1',
      text: 'The gate behind the train collapses.',
      steps: ['earn_xp', '$upgrade_decks'],
    },
    {
      id: 'R2',
      narration: narration('essex_county_express.resolution_2', 'Resolution 2'),
      investigator_status: ['alive', 'eliminated', 'physical', 'mental'],
      title: 'Resolution 2',
      text: 'The investigators walk on towards Dunwich.',
      steps: ['investigators_delayed', 'earn_xp', '$upgrade_decks'],
    },
  ],
};
