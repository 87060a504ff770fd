/*
 * Defines the scenarios that move the campaign along: an exchange of letters that chooses the next
 * destination, the port where the map opens, the isle, the epilogue and a short stop on the way.
 * The port unlocks the map during setup and embarks after its only resolution; `travelling`
 * embarks again after its question. Setup lists set the order, not the position in `steps`, which
 * is why `unlock` can be written last in the port and still run before `fare`.
 */
import type { GuideScenario } from '../types';
import { archive } from './archive';
import { harbour } from './harbour';
import { choices, narration, playToOnlyResolution } from './parts';

/** A choice that jumps, a message to the other campaign, a journey, an end. */

export const port: GuideScenario = {
  id: 'port',
  icon: 'devil_reef',
  scenario_name: 'The Port',
  full_name: 'Scenario III: The Port',
  header: 'Scenario III',
  setup: ['arrival', 'unlock', 'fare', '$play_scenario'],
  steps: [
    {
      id: 'arrival',
      type: 'story',
      narration: narration('port.intro', 'Intro'),
      text: 'The ferry lies at the quay, and nobody is aboard.',
    },
    { id: 'fare', type: 'travel_cost' },
    playToOnlyResolution,
    {
      id: 'unlock',
      effects: [
        { type: 'campaign_data', setting: 'unlock_map' },
        // from here on the map decides: a scenario left in the list would be offered before the journey
        { type: 'campaign_data', setting: 'set_scenarios', scenarios: ['letters', 'port'] },
        { type: 'campaign_data', setting: 'unlock_dossier', value: 'crime' },
        { type: 'add_card', investigator: 'lead_investigator', card: '81104' },
      ],
    },
  ],
  resolutions: [
    {
      id: 'R1',
      title: 'Resolution 1',
      narration: narration('port.resolution_1', 'Resolution 1'),
      text: 'It is done, for now.',
      steps: ['$upgrade_decks', '$embark'],
    },
  ],
};

/**
 * `send` and `receive` share the link id `post`, which ties the two halves of the exchange
 * together. The last question derives its choices from the scenario objects, so the harbour
 * becomes a choice with id `harbour`, text 'The Harbour' and an effect that makes it the next
 * scenario. The array is evaluated while the module loads, so `port` must be declared above this
 * constant.
 */
export const letters: GuideScenario = {
  id: 'letters',
  icon: 'threads_of_fate',
  scenario_name: 'Letters',
  full_name: 'Letters',
  header: '',
  type: 'interlude',
  setup: ['send', 'receive', 'where_to'],
  steps: [
    {
      id: 'send',
      type: 'input',
      input: { type: 'send_campaign_link', id: 'post', decision: 'a', prompt: 'You post your letter.' },
    },
    {
      id: 'receive',
      type: 'input',
      input: {
        type: 'receive_campaign_link',
        id: 'post',
        choices,
        flip_campaign: true,
        linked_prompt: 'Wait for the letter of the other campaign.',
        manual_prompt: 'What does the letter advise?',
      },
    },
    {
      id: 'where_to',
      text: 'Where do you go first?',
      type: 'input',
      input: {
        type: 'choose_one',
        choices: [harbour, archive, port].map(({ id: scenario, scenario_name }) => ({
          id: scenario,
          text: scenario_name,
          effects: [{ type: 'campaign_data', setting: 'next_scenario', scenario }],
        })),
      },
    },
  ],
};

/**
 * Setup goes straight to play, and `lose` and `home` run only when a resolution names them. Both
 * resolutions send the campaign to `ending`, but R2 records the result `lose` first.
 */
export const isle: GuideScenario = {
  id: 'isle',
  icon: 'a_light_in_the_fog',
  scenario_name: 'The Isle',
  full_name: 'Scenario IV: The Isle',
  header: 'Scenario IV',
  setup: ['$play_scenario'],
  steps: [
    { id: 'lose', effects: [{ type: 'campaign_data', setting: 'result', value: 'lose' }] },
    { id: 'home', effects: [{ type: 'campaign_data', setting: 'next_scenario', scenario: 'ending' }] },
  ],
  resolutions: [
    { id: 'R1', title: 'Resolution 1', text: 'It is done, for now.', steps: ['home', '$upgrade_decks'] },
    {
      id: 'R2',
      title: 'Resolution 2',
      text: 'The isle sinks, and you with it.',
      steps: ['lose', 'home', '$upgrade_decks'],
    },
  ],
};

/**
 * A single story step with no play step and no resolutions. Its id is the target of `home` on the
 * isle and of the skip in the archive.
 */
export const ending: GuideScenario = {
  id: 'ending',
  icon: 'rising_tide',
  scenario_name: 'Epilogue',
  full_name: 'Epilogue',
  header: '',
  type: 'epilogue',
  setup: ['farewell'],
  steps: [{ id: 'farewell', type: 'story', text: 'Home again.' }],
};

/** Played at a place that the travellers only pass through. */
export const travelling: GuideScenario = {
  id: 'travelling',
  icon: 'rising_tide',
  scenario_name: 'Under Way',
  full_name: 'Under Way',
  header: '',
  type: 'interlude',
  // without a question it would be over before the players had read what the journey cost
  setup: ['fare', 'ring', '$embark'],
  steps: [
    { id: 'fare', type: 'travel_cost' },
    {
      id: 'ring',
      type: 'input',
      input: {
        type: 'choose_one',
        choices: [
          {
            id: 'ring',
            text: 'Do you ring the bell as you pass?',
            effects: [{ type: 'campaign_log_count', section: 'tally', operation: 'add', value: 1 }],
          },
        ],
      },
    },
  ],
};
