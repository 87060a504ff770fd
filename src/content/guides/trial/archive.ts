/*
 * Describes the Archive scenario as plain data: setup asks the questions in `asked`, hands out
 * tools in `gain`, then reaches the scenario's own `$play_scenario` step. `steps` holds the
 * definitions, while the lists of ids in setup, branches and resolutions decide what runs and
 * when. That is why `skip` and `as_r1` can stand in the middle of `steps` and still wait for a
 * resolution to name them. The step `nothing` comes from the `core` scenario in campaign.ts.
 * Section and supply ids are bare strings that must agree with the campaign log there and with the
 * entries in contentSet.ts.
 */
import type { GuideScenario } from '../types';
import { choices, ids, NOTED, note, questions } from './parts';

/** Every kind of question. */

const partners = { section: 'crew', partner: 'any', status: ['alive' as const], options: [{ boolCondition: true }] };

/**
 * Setup takes its ids from this array, so the order here is the order of asking: `supplies` has to
 * stay ahead of the three questions that ask about tools or the map. Five points, for example, buy
 * one map and three tools (2 + 3 × 1), since only tools are marked `multiple`. The second
 * `investigator_choice` rebuilds the shared choices from id, text and effects, so any other field
 * on them is left behind. Both partner questions share `partners`, whose status needs `as const`
 * because the object has no declared type and the value would otherwise widen to string.
 */
const asked = questions('ask', [
  {
    type: 'choose_one',
    choices: [
      {
        id: 'x',
        text: 'Use the password',
        condition: {
          type: 'campaign_log',
          section: 'campaign_notes',
          id: 'absent',
          options: [{ boolCondition: true }],
        },
      },
      ...choices,
      { id: 'c', text: 'Climb in', hidden: true },
    ],
  },
  {
    type: 'choose_one',
    choices: [
      { id: 'yes', text: 'Do you sign the guest book?', effects: NOTED, pre_border_effects: NOTED, border: true },
    ],
  },
  { type: 'checklist', choices, min: 1, max: 2 },
  {
    type: 'choicelist',
    items: [
      { id: 'door', text: 'The door' },
      { id: 'gate', text: 'The gate' },
    ],
    choices,
  },
  {
    type: 'card_choice',
    query: [{ code: ['02040', '02061'] }],
    choices: [{ id: 'lost', text: 'Left behind', effects: [{ type: 'remove_card', card: '$input_value' }] }],
  },
  {
    type: 'card_choice',
    query: [{ source: 'deck' }],
    include_counts: true,
    choices: [
      {
        id: 'kept',
        text: 'Kept',
        effects: [{ type: 'campaign_log_cards', section: 'campaign_notes', id: 'kept', cards: '$input_value' }],
      },
    ],
  },
  { type: 'investigator_choice', choices, special_mode: 'sequential' },
  {
    type: 'investigator_choice',
    choices: [
      {
        id: 'finder',
        text: 'Search the shelves',
        condition: { type: 'investigator', investigator_data: 'faction', options: [{ condition: 'seeker' }] },
      },
      ...choices.map(({ id, text, effects: chosen }) => ({ id, text, effects: chosen })),
    ],
  },
  { type: 'counter', text: 'Clues', effects: [{ type: 'earn_xp', investigator: 'all' }] },
  {
    type: 'investigator_counter',
    text: 'Nightmares',
    max: 2,
    effects: [
      { type: 'add_weakness', investigator: '$input_value', count: '$input_value' },
      { type: 'remove_card', investigator: '$input_value', card: '01000', non_story: true },
    ],
  },
  {
    type: 'supplies',
    section: 'supplies',
    supplies: [
      { id: 'tools', name: 'Tools', description: 'For doors that stay shut.', cost: 1, multiple: true },
      { id: 'map', name: 'Map', description: 'Shows the way, mostly.', cost: 2 },
    ],
    points: [5, 4, 3, 2],
  },
  {
    type: 'use_supplies',
    investigator: 'all',
    section: 'supplies',
    id: 'tools',
    name: 'Tools',
    prompt: 'Each investigator needs tools for the cellar door.',
    choices: [{ boolCondition: false, effects: NOTED }],
  },
  {
    type: 'use_supplies',
    investigator: 'choice',
    section: 'supplies',
    id: 'map',
    name: 'Map',
    prompt: 'One investigator may give up a map.',
    max: 1,
    choices: [{ boolCondition: true, effects: NOTED }],
  },
  {
    type: 'investigator_choice_supplies',
    section: 'supplies',
    id: 'map',
    name: 'Map',
    prompt: 'Choose who leads the way.',
    positiveChoice: { steps: ['nothing'] },
    negativeChoice: { effects: NOTED },
  },
  {
    type: 'partner_choice',
    prompt: 'Choose who stays with the boat.',
    condition: partners,
    quantity: { type: 'constant', value: 1 },
    effects: [{ type: 'partner_status', status: 'mia', operation: 'add' }],
  },
  {
    type: 'investigator_choice_partner',
    prompt: 'Each investigator may take one of the crew along.',
    condition: partners,
  },
  { type: 'partner_trauma', section: 'crew' },
  {
    type: 'prologue_randomizer',
    prompt: 'Who kept watch by day, and who by night?',
    choices: [
      { id: '81108', text: 'Marta Oake' },
      { id: '81109', text: 'Piet Lowry' },
    ],
    options: [
      { condition: 'Day watch', prompt: 'Day watch', effects: NOTED },
      { condition: 'Night watch', prompt: 'Night watch' },
    ],
  },
  { type: 'text_box', effects: [{ type: 'freeform_campaign_log', section: 'campaign_notes' }] },
  { type: 'save_decks', trauma: true },
]);

/**
 * Without a resolution, `as_r1` first applies R1, and then `skip` writes a new scenario list and
 * marks `ending` as skipped. That list puts `archive` before `harbour`, the reverse of the order
 * in campaign.ts, and it must repeat every scenario that is to stay in it. The play step's
 * branches refer to `stuck_0` and `stuck_1`, so the prefix `stuck` and the order of those two
 * questions have to match: the first picks a location, the second reads the cards. Reading is
 * offered only when the campaign is not standalone, and `fight` alone may be chosen repeatedly.
 */
export const archive: GuideScenario = {
  id: 'archive',
  icon: 'the_city_of_archives',
  scenario_name: 'The Archive',
  full_name: 'Scenario II: The Archive',
  header: 'Scenario II',
  setup: [...ids(asked), 'gain', '$play_scenario'],
  steps: [
    ...asked,
    { id: 'as_r1', type: 'resolution', resolution: 'R1' },
    {
      id: 'skip',
      effects: [
        {
          type: 'campaign_data',
          setting: 'set_scenarios',
          scenarios: ['letters', 'archive', 'harbour', 'port', 'isle', 'ending'],
        },
        { type: 'campaign_data', setting: 'skip_scenario', scenario: 'ending' },
      ],
    },
    ...questions('stuck', [
      { type: 'random_location', cards: ['01111', '01112', '01113'], multiple: true },
      { type: 'tarot_reading' },
    ]),
    {
      id: 'gain',
      type: 'input',
      input: {
        type: 'investigator_choice',
        investigator: 'all',
        choices: [
          {
            id: 'gets',
            text: 'Take tools from the shed',
            effects: [
              { type: 'gain_supplies', investigator: '$input_value', section: 'supplies', supplies: [{ id: 'tools' }] },
            ],
          },
        ],
      },
    },
    {
      id: '$play_scenario',
      type: 'input',
      input: {
        type: 'play_scenario',
        branches: [
          { id: 'look', text: 'Look for a place', steps: ['stuck_0'] },
          {
            id: 'read',
            text: 'Read the cards',
            steps: ['stuck_1'],
            condition: { type: 'campaign_data', campaign_data: 'standalone', options: [{ boolCondition: false }] },
          },
          { id: 'fight', text: 'Fight', effects: NOTED, repeatable: true },
        ],
        campaign_log: [{ id: 'seen', text: 'It was seen', effects: [note('seen')] }],
      },
    },
  ],
  resolutions: [
    {
      id: 'no_resolution',
      title: 'No resolution was reached',
      text: 'You wait for the morning.',
      steps: ['as_r1', 'skip'],
    },
    { id: 'R1', title: 'Resolution 1', text: 'It is done, for now.', steps: ['$upgrade_decks'] },
  ],
};
