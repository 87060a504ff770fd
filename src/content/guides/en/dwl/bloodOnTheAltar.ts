/*
 * Describes Scenario IV as plain data. The setup list gives the order of preparation by step id,
 * the steps array defines most of those ids, and each resolution lists the ids to run when the
 * scenario ends that way. Ids that start with a dollar sign have no definition in this array.
 * Notes from earlier scenarios steer the setup: a recorded investigators_delayed adds 1 doom, and
 * bone_to_pick brings in another encounter set. The resolutions in turn write the sacrificed
 * section, which the survivors interlude reads to decide whose survival can still be recorded.
 */
import type { GuideScenario } from '../../types';
import { VICTORY_TEXT } from '../parts';
import {
  ENCOUNTER_DECK_TEXT,
  LOSE_NECRONOMICON_TEXT,
  loseCardSteps,
  narration,
  noteStep,
  survivorSteps,
} from './parts';

/** Those whom the story can sacrifice, whether or not an investigator holds their card. */
const SACRIFICES = ['02080', '02061', '02040', '02217', '02218'];

/**
 * In no_resolution the order matters: sacrifice_all puts the leftover cards under the agenda deck,
 * record_sacrificed logs them, and only then can check_henry_armitage see whether 02040 is among
 * them. That ending also checks Armitage and upgrades decks itself because skip_survivors passes
 * over dwl_interlude2, which does both after R1 to R3. The card query excludes SACRIFICES from the
 * deck search since its second part lists them anyway, held or not. The layout draws seven
 * locations, Village Commons and six others, while only six enter play, hence its note. R2 leaves
 * out lose_necronomicon, so a defeated holder keeps the book there.
 */
export const bloodOnTheAltar: GuideScenario = {
  id: 'blood_on_the_altar',
  scenario_name: 'Blood on the Altar',
  header: 'Scenario IV',
  full_name: 'Scenario IV: Blood on the Altar',
  chaos_bag_card: '02195',
  setup: [
    'prologue',
    '$check_tarot_reading',
    'gather_encounter_sets',
    'setup_village_commons',
    'setup_locations',
    'location_layout',
    'gather_sacrifices',
    'set_aside_cards',
    'check_delayed',
    'encounter_deck',
    'check_bone_to_pick',
    'setup_hidden_cards',
    'hidden_chamber_note',
    '$play_scenario',
  ],
  rules: [{ title: 'The Hidden Chamber', steps: ['hidden_chamber_note'] }],
  steps: [
    {
      id: 'prologue',
      type: 'story',
      narration: narration('blood_on_the_altar.intro', 'Intro'),
      text: 'The investigators reach Dunwich, where villagers have gone missing.',
    },
    {
      id: 'gather_encounter_sets',
      title: 'Setup',
      type: 'encounter_sets',
      encounter_sets: ['blood_on_the_altar', 'dunwich', 'whippoorwills', 'nightgaunts', 'ancient_evils'],
    },
    {
      id: 'setup_village_commons',
      text: 'Put Village Commons into play. Each investigator begins play there.',
    },
    {
      id: 'setup_locations',
      text: 'There are two copies of each other location. Remove one copy of each from the game at random, then one of the six locations that remain. Put the other five into play.',
    },
    {
      id: 'location_layout',
      type: 'location_setup',
      text: 'Location Placement',
      note: '<i><b>Note:</b> one of these locations will <b>not</b> be in play.</i>',
      horizontal: 'half',
      vertical: 'normal',
      locations: [
        ['blank', '02210_back', 'blank', '02212_back', 'blank', 'blank'],
        ['02208_back', 'blank', '02201_back', 'blank', '02206_back', 'blank'],
        ['blank', '02204_back', 'blank', '02202_back', 'blank', 'blank'],
      ],
    },
    {
      id: 'gather_sacrifices',
      text: 'Take the cards of everybody who was kidnapped according to your Campaign Log, and those of Earl Sawyer and Zebulon Whateley. Shuffle them into a facedown pile: these are the potential sacrifices.',
    },
    {
      id: 'set_aside_cards',
      text: 'Set the four cards aside that your printed campaign guide names.',
    },
    {
      id: 'check_delayed',
      type: 'branch',
      condition: {
        type: 'campaign_log',
        section: 'campaign_notes',
        id: 'investigators_delayed',
        options: [{ boolCondition: true, steps: ['add_1_doom'] }],
      },
    },
    { id: 'add_1_doom', bullet_type: 'small', text: 'Add 1 doom to agenda 1a.' },
    { id: 'encounter_deck', text: ENCOUNTER_DECK_TEXT },
    {
      id: 'check_bone_to_pick',
      type: 'branch',
      condition: {
        type: 'campaign_log',
        section: 'campaign_notes',
        id: 'bone_to_pick',
        options: [{ boolCondition: true, steps: ['gather_naomis_crew'] }],
      },
    },
    {
      id: 'gather_naomis_crew',
      bullet_type: 'small',
      text: "A gang has followed the investigators. Shuffle the encounter set <i>Naomi's Crew</i> into the encounter deck.",
      type: 'encounter_sets',
      encounter_sets: ['naomis_crew'],
    },
    {
      id: 'setup_hidden_cards',
      text: 'Shuffle the two set-aside cards that your printed campaign guide names together with the top three cards of the encounter deck. Put one of them facedown under each location except Village Commons.',
    },
    {
      id: 'hidden_chamber_note',
      type: 'rule_reminder',
      title: 'The Hidden Chamber',
      text: 'The Hidden Chamber is a location with a single side, so it is revealed as soon as it enters play.\nYour printed campaign guide tells how it enters play and what it connects to.',
    },
    noteStep('ritual_completed'),
    noteStep('killed_silas_bishop'),
    noteStep('restored_silas_bishop'),
    noteStep('banished_silas_bishop'),
    { id: 'sacrifice_all', text: 'Put all potential sacrifices that are left under the agenda deck.' },
    {
      id: 'record_sacrificed',
      type: 'input',
      text: 'In your Campaign Log, under “Sacrificed to Yog-Sothoth”, record each unique card that is under the agenda deck.\nRemove these cards from all decks. They can’t be used again in this campaign.',
      input: {
        type: 'card_choice',
        query: [
          { traits: ['ally'], unique: true, source: 'deck', exclude_code: [...SACRIFICES, '51052'] },
          { code: SACRIFICES },
        ],
        choices: [
          {
            id: 'sacrificed',
            text: 'Sacrificed',
            effects: [
              { type: 'campaign_log_cards', section: 'sacrificed', id: '$input_value', text: '#name#' },
              { type: 'remove_card', card: '$input_value' },
            ],
          },
        ],
      },
    },
    ...loseCardSteps('necronomicon', '02140', 'necronomicon_stolen', LOSE_NECRONOMICON_TEXT),
    {
      id: 'earn_2_xp',
      type: 'input',
      text: VICTORY_TEXT,
      input: {
        type: 'counter',
        text: 'Victory display:',
        confirm_text: 'Each investigator earns 2 bonus experience for what they learned in Dunwich.',
        effects: [{ type: 'earn_xp', investigator: 'all', bonus: 2 }],
      },
    },
    {
      id: 'skip_survivors',
      hidden: true,
      effects: [{ type: 'campaign_data', setting: 'skip_scenario', scenario: 'dwl_interlude2' }],
    },
    ...survivorSteps('henry_armitage', '02040', 'henry_armitage_survived'),
  ],
  resolutions: [
    {
      id: 'no_resolution',
      narration: narration('blood_on_the_altar.no_resolution', 'No Resolution'),
      title: 'No resolution was reached',
      description: 'Each investigator resigned or was defeated',
      investigator_status: ['resigned', 'eliminated', 'physical', 'mental'],
      text: 'The village falls silent, and the missing are never found.',
      steps: [
        'ritual_completed',
        'sacrifice_all',
        'record_sacrificed',
        'check_henry_armitage',
        'lose_necronomicon',
        'earn_2_xp',
        '$upgrade_decks',
        'skip_survivors',
      ],
    },
    {
      id: 'R1',
      narration: narration('blood_on_the_altar.resolution_1', 'Resolution 1'),
      title: 'Resolution 1',
      text: 'The investigators slay the creature.',
      steps: ['killed_silas_bishop', 'record_sacrificed', 'lose_necronomicon', 'earn_2_xp'],
    },
    {
      id: 'R2',
      narration: narration('blood_on_the_altar.resolution_2', 'Resolution 2'),
      title: 'Resolution 2',
      text: 'An incantation from the Necronomicon restores Silas Bishop.',
      steps: ['restored_silas_bishop', 'record_sacrificed', 'earn_2_xp'],
    },
    {
      id: 'R3',
      narration: narration('blood_on_the_altar.resolution_3', 'Resolution 3'),
      title: 'Resolution 3',
      text: 'An excerpt found in the hidden chamber banishes Silas Bishop.',
      steps: ['banished_silas_bishop', 'record_sacrificed', 'lose_necronomicon', 'earn_2_xp'],
    },
  ],
};
