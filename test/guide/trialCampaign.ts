/*
 * Describes a whole campaign as plain data for the guide engine. Lists of conditions, effects and
 * questions are turned into numbered steps, and the same lists supply the setup orders, so a new
 * entry is played without being named a second time. Two large scenarios carry most of this: the
 * harbour writes to the campaign log and then reads it, while the archive asks questions. The
 * smaller ones add jumps, links, a journey and an end. Steps, log sections and cards refer to each
 * other by id alone, so renaming one means changing each place that uses it.
 */
import type { GuideCondition, GuideOperand } from '@/content/guides/conditionTypes';
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { StepInput } from '@/content/guides/inputTypes';
import type { GuideStep } from '@/content/guides/stepTypes';
import type { CampaignScript, GuideScenario } from '@/content/guides/types';

/**
 * A small campaign for tests, never shipped: every kind of step, question, effect and condition stands in it, in places
 * where any run of play may meet it.
 */

const note = (id: string): GuideEffect => ({ type: 'campaign_log', section: 'campaign_notes', id });
/**
 * Stands wherever an option just needs some effect. It is also what `check_0` looks for, and the
 * harbour's step `sets` carries it earlier in the setup, so that check has an entry to find. The
 * array is shared by many options and must not be changed in place.
 */
const NOTED: GuideEffect[] = [note('noted')];
/**
 * The two answers differ in form on purpose: true applies effects directly, false leads to a step.
 * That step, `nothing`, belongs to the scenario `core`, so a scenario using these options doesn't
 * have to define it.
 */
const yesNo = [
  { boolCondition: true, effects: NOTED },
  { boolCondition: false, steps: ['nothing'] },
];

/**
 * Both difficulties put a skull into the bag during the campaign's setup, and `change_13` adds
 * another. In the "divide" condition this operand is the divisor, so those skulls matter there.
 */
const TOKENS: GuideOperand = { type: 'chaos_bag', token: 'skull' };
/**
 * The harbour's `change_2` raises this by one and `take_one` lowers it. With two skulls and a
 * tally of 1, the "sum" condition comes to 3 and meets its option.
 */
const COUNT: GuideOperand = { type: 'campaign_log_count', section: 'tally' };

/**
 * Ids come from the position: the first condition of "check" is `check_0`. An entry put in the
 * middle renumbers those behind it, so add at the end where ids matter. Within a scenario each
 * list needs its own name, or ids would collide.
 */
const branches = (name: string, conditions: GuideCondition[]): GuideStep[] =>
  conditions.map((condition, index) => ({ id: `${name}_${index}`, type: 'branch', condition }));
/**
 * Numbers ids as `branches` does, and puts the same number into the text, so a question on the
 * screen can be traced to its step. The archive's branches name `stuck_0` and `stuck_1` outright,
 * so the order of that list must hold.
 */
const questions = (name: string, inputs: StepInput[]): GuideStep[] =>
  inputs.map((input, index) => ({ id: `${name}_${index}`, type: 'input', text: `Question ${index}`, input }));
/**
 * One step for each effect, so that effects are applied one after another in list order and a
 * failure points to a single one.
 */
const effectSteps = (name: string, effects: GuideEffect[]): GuideStep[] =>
  effects.map((effect, index) => ({ id: `${name}_${index}`, effects: [effect] }));
/**
 * Setup lists are made from the steps with this, which keeps the two from drifting apart.
 */
const ids = (steps: GuideStep[]) => steps.map(({ id }) => id);

// ---- The harbour: everything that reads and changes the campaign log

const conditions = branches('check', [
  { type: 'campaign_log', section: 'campaign_notes', id: 'noted', options: yesNo },
  { type: 'campaign_log_section_exists', section: 'campaign_notes', options: yesNo },
  { type: 'campaign_log_cards', section: 'campaign_notes', id: 'guests', options: yesNo },
  {
    type: 'campaign_log_cards_switch',
    section: 'campaign_notes',
    id: 'guests',
    options: [{ condition: '01001', effects: NOTED }],
  },
  {
    type: 'campaign_log_count',
    section: 'tally',
    id: '$count',
    options: [{ numCondition: 3, effects: NOTED }],
    default_option: { steps: ['nothing'] },
  },
  {
    type: 'campaign_log_investigator_count',
    investigator: 'all',
    section: 'wounds',
    options: [{ numCondition: 1, effects: NOTED }],
    default_option: { steps: ['nothing'] },
  },
  {
    type: 'investigator_campaign_log_cards',
    section: 'campaign_notes',
    id: 'guests',
    option: { boolCondition: true, effects: NOTED },
  },
  { type: 'check_supplies', investigator: 'all', section: 'supplies', id: 'rope', options: yesNo },
  { type: 'has_card', card: '02040', investigator: 'each', options: yesNo },
  { type: 'trauma', investigator: 'each', trauma: 'physical', options: yesNo },
  { type: 'trauma', investigator: 'lead_investigator', trauma: 'alive', options: yesNo },
  { type: 'partner_status', section: 'crew', partner: 'any', operation: 'any', status: ['alive'], options: yesNo },
  { type: 'campaign_data', campaign_data: 'difficulty', options: [{ condition: 'hard', effects: NOTED }] },
  { type: 'campaign_data', campaign_data: 'cycle', options: [{ condition: 'trial', effects: NOTED }] },
  { type: 'campaign_data', campaign_data: 'version', min_version: 2, options: yesNo },
  { type: 'campaign_data', campaign_data: 'chaos_bag', token: 'skull', options: [{ numCondition: 2, effects: NOTED }] },
  { type: 'campaign_data', campaign_data: 'investigator_status', status: 'not_eliminated', options: yesNo },
  { type: 'campaign_data', campaign_data: 'scenario_completed', scenario: 'archive', options: yesNo },
  { type: 'campaign_data', campaign_data: 'next_scenario', options: yesNo },
  { type: 'campaign_data', campaign_data: 'linked_campaign', options: yesNo },
  {
    type: 'campaign_data',
    campaign_data: 'investigator',
    investigator_data: 'trait',
    options: [{ condition: 'Detective', effects: NOTED }],
  },
  { type: 'scenario_data', scenario_data: 'player_count', options: [{ numCondition: 2, effects: NOTED }] },
  { type: 'location', location: 'port_town', status: 'visited', options: yesNo },
  { type: 'scarlet_key', scarlet_key: 'lamp', status: 'investigator', options: yesNo },
  { type: 'scarlet_key_count', status: 'enemy', options: [{ numCondition: 1, effects: NOTED }] },
  { type: 'math', operation: 'equals', opA: TOKENS, opB: COUNT, options: yesNo },
  { type: 'math', operation: 'sum', opA: TOKENS, opB: COUNT, options: [{ numCondition: 3, effects: NOTED }] },
  { type: 'math', operation: 'divide', opA: COUNT, opB: TOKENS, options: [{ numCondition: 0, effects: NOTED }] },
  {
    type: 'math',
    operation: 'compare',
    opA: { type: 'most_xp_earned' },
    opB: { type: 'constant', value: 4 },
    options: [{ numCondition: 1, effects: NOTED }],
  },
  {
    type: 'multi',
    count: 2,
    conditions: [
      { type: 'campaign_log', section: 'campaign_notes', id: 'noted', options: yesNo },
      { type: 'has_card', card: '02040', investigator: 'any', options: [{ boolCondition: true }] },
    ],
    options: yesNo,
  },
]);

/**
 * The order matters, as several entries need an earlier one. Card 02041 is given to 01001 before
 * it is replaced by 02042, and "frost" is added before it is removed. Experience is redirected,
 * then earned, then the redirection is called again without a target. The removal of card 02040
 * stands between saving and restoring a backup. "isle" and "crime" are each opened before they are
 * closed again.
 */
const effects = effectSteps('change', [
  { type: 'campaign_log', section: 'campaign_notes', id: 'gone', cross_out: true },
  { type: 'campaign_log_cards', section: 'campaign_notes', id: 'guests', cards: '$all_investigators' },
  { type: 'campaign_log_count', section: 'tally', operation: 'add', value: 1 },
  {
    type: 'campaign_log_investigator_count',
    section: 'wounds',
    investigator: 'all',
    id: '$count',
    operation: 'add',
    value: 1,
  },
  { type: 'lose_supplies', investigator: 'all', section: 'supplies', supply: 'rope' },
  { type: 'add_card', investigator: 'choice', card: '02040' },
  { type: 'add_card', investigator: '$fixed_investigator', fixed_investigator: '01001', card: '02041' },
  { type: 'replace_card', old_card: '02041', new_card: '02042' },
  { type: 'set_card_count', investigator: 'lead_investigator', card: '02043', quantity: 2 },
  { type: 'trauma', investigator: 'lead_investigator', mental_or_physical: 1 },
  { type: 'trauma', investigator: 'all', set_physical: 1 },
  { type: 'earn_xp', investigator: 'all', bonus: 2, special_xp: 'favours' },
  { type: 'earn_xp', investigator: 'all', transfer_special_xp: 'favours' },
  { type: 'add_chaos_token', tokens: ['skull', 'frost'] },
  { type: 'remove_chaos_token', tokens: ['frost'] },
  { type: 'scarlet_key', scarlet_key: 'lamp', bearer_type: 'enemy', enemy_code: '01500' },
  { type: 'partner_status', partner: '$fixed_partner', fixed_partner: '08001', status: 'resolute', operation: 'add' },
  { type: 'campaign_data', setting: 'swap_chaos_bag', initialize: true },
  { type: 'campaign_data', setting: 'swap_chaos_bag' },
  { type: 'campaign_data', setting: 'unlock_location', value: 'isle' },
  { type: 'campaign_data', setting: 'lock_location', value: 'isle' },
  { type: 'campaign_data', setting: 'unlock_dossier', value: 'crime' },
  { type: 'campaign_data', setting: 'hide_dossier', value: 'crime' },
  { type: 'campaign_data', setting: 'redirect_experience', investigator_count: 'wounds' },
  { type: 'earn_xp', investigator: 'all', bonus: 1 },
  { type: 'campaign_data', setting: 'redirect_experience' },
  { type: 'backup_state', operation: 'save' },
  { type: 'remove_card', card: '02040' },
  { type: 'backup_state', operation: 'restore' },
  { type: 'story_step', steps: ['nothing'] },
  { type: 'check_campaign_log_count', text: 'So many: #X#' },
  { type: 'check_campaign_log_cards', text: '#name#' },
]);

/**
 * `count_down` and `take_one` work as a pair: each round with a tally of 1 to 4 leads to
 * `take_one`, which subtracts one. A tally of 2 goes to 1 and then to 0, where no option matches.
 * A tally above 4 would match none from the start. `tale` is used twice, as a step of its own and
 * inside `frame`.
 */
const otherSteps: GuideStep[] = [
  { id: 'tale', type: 'story', title: 'A tale', text: 'Once upon a time.' },
  { id: 'sets', type: 'encounter_sets', encounter_sets: ['rats'], effects: NOTED },
  { id: 'layout', type: 'location_setup', text: 'Placement', locations: [['01111', 'blank']] },
  {
    id: 'lines',
    type: 'location_connectors',
    location_connectors: ['blue_triangle'],
    text: 'These',
    subtext: 'lead on.',
  },
  { id: 'rule', type: 'rule_reminder', title: 'A rule', text: 'Be quiet.' },
  { id: 'xp', type: 'xp_count', special_xp: 'supply_points' },
  { id: 'rows', type: 'table', header: { cells: [{ size: 1, text: 'One' }] } },
  { id: 'cost', type: 'travel_cost' },
  { id: 'bearers', type: 'investigator_setup', sections: ['scarlet_keys'], effects: NOTED },
  { id: 'frame', type: 'border', steps: ['tale'], confirmation_text: 'Read it', confirmation_steps: ['nothing'] },
  {
    id: 'count_down',
    type: 'branch',
    loop: true,
    condition: {
      type: 'campaign_log_count',
      section: 'tally',
      id: '$count',
      options: [1, 2, 3, 4].map((numCondition) => ({ numCondition, steps: ['take_one'] })),
    },
  },
  { id: 'take_one', effects: [{ type: 'campaign_log_count', section: 'tally', operation: 'add', value: -1, min: 0 }] },
];

/**
 * These ask how the scenario ended, so they are left out of the setup and stand among the steps of
 * resolution R1. The first one matches that very resolution. Reached by another resolution, they
 * are not asked.
 */
const endConditions = branches('end', [
  { type: 'scenario_data', scenario_data: 'resolution', options: [{ condition: 'R1', effects: NOTED }] },
  { type: 'scenario_data', scenario_data: 'has_resolution', options: yesNo },
  { type: 'scenario_data', scenario_data: 'investigator_status', investigator: 'resigned', options: yesNo },
  {
    type: 'scenario_data',
    scenario_data: 'fixed_investigator_status',
    fixed_investigator: '01001',
    status: 'defeated',
    options: yesNo,
  },
]);

/**
 * The setup runs effects before conditions, so that the conditions find something in the log.
 * `take_one` is filtered out because only the loop may lead to it. `play_again` comes last in R1:
 * the first time, the scenario hasn't been replayed, so the option for false asks for a replay;
 * after the replay no option matches. Without that condition, R1 would send the players back each
 * time.
 */
const harbour: GuideScenario = {
  id: 'harbour',
  scenario_name: 'The Harbour',
  full_name: 'Scenario I: The Harbour',
  header: 'Scenario I',
  setup: [
    ...ids(otherSteps).filter((id) => id !== 'take_one'),
    ...ids(effects),
    ...ids(conditions),
    '$check_tarot_reading',
    '$play_scenario',
  ],
  steps: [
    ...otherSteps,
    ...effects,
    ...conditions,
    {
      id: 'play_again',
      type: 'branch',
      condition: {
        type: 'campaign_data',
        campaign_data: 'scenario_replayed',
        scenario: 'harbour',
        options: [
          {
            boolCondition: false,
            effects: [{ type: 'campaign_data', setting: 'replay_scenario', scenario: 'harbour' }],
          },
        ],
      },
    },
    ...endConditions,
  ],
  resolutions: [
    { id: 'investigator_defeat', title: 'Defeat', steps: ['nothing'] },
    { id: 'no_resolution', title: 'None', steps: ['$upgrade_decks'], investigator_status: ['resigned', 'eliminated'] },
    {
      id: 'R1',
      title: 'Resolution 1',
      text: 'You fled.',
      steps: [...ids(endConditions), '$upgrade_decks', 'play_again'],
    },
  ],
};

// ---- The archive: every question

const choices = [
  { id: 'a', text: 'A', effects: NOTED },
  { id: 'b', text: 'B', steps: ['nothing'], repeatable: true },
];
/**
 * Shared by `ask_14` and `ask_15`. The first gives the chosen partner the status "mia" before the
 * second asks with the same condition. `as const` is needed because the object has no declared
 * type, and "alive" would otherwise widen to `string` and no longer fit the inputs.
 */
const partners = { section: 'crew', partner: 'any', status: ['alive' as const], options: [{ boolCondition: true }] };

/**
 * The order matters for supplies: `ask_10` hands out rope and map, and the three questions after
 * it use them. The choice `x` depends on the log entry "absent", which no effect here writes by
 * that id, so it covers a choice whose condition isn't met. `ask_4` offers card 02040, which the
 * harbour may have given to someone.
 */
const asked = questions('ask', [
  {
    type: 'choose_one',
    choices: [
      {
        id: 'x',
        condition: {
          type: 'campaign_log',
          section: 'campaign_notes',
          id: 'absent',
          options: [{ boolCondition: true }],
        },
      },
      ...choices,
      { id: 'c', hidden: true },
    ],
  },
  {
    type: 'choose_one',
    choices: [{ id: 'yes', text: 'Yes?', effects: NOTED, pre_border_effects: NOTED, border: true }],
  },
  { type: 'checklist', choices, min: 1, max: 2 },
  { type: 'choicelist', items: [{ id: 'door' }, { id: 'gate' }], choices },
  {
    type: 'card_choice',
    query: [{ code: ['02040', '02061'] }],
    choices: [{ id: 'lost', effects: [{ type: 'remove_card', card: '$input_value' }] }],
  },
  {
    type: 'card_choice',
    query: [{ source: 'deck' }],
    include_counts: true,
    choices: [
      {
        id: 'kept',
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
        condition: { type: 'investigator', investigator_data: 'faction', options: [{ condition: 'seeker' }] },
      },
      ...choices.map(({ id, effects: chosen }) => ({ id, effects: chosen })),
    ],
  },
  { type: 'counter', text: 'Clues', effects: [{ type: 'earn_xp', investigator: 'all' }] },
  {
    type: 'investigator_counter',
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
      { id: 'rope', name: 'Rope', cost: 1 },
      { id: 'map', name: 'Map', cost: 2 },
    ],
    points: [5, 4, 3, 2],
  },
  {
    type: 'use_supplies',
    investigator: 'all',
    section: 'supplies',
    id: 'rope',
    choices: [{ boolCondition: false, effects: NOTED }],
  },
  {
    type: 'use_supplies',
    investigator: 'choice',
    section: 'supplies',
    id: 'map',
    max: 1,
    choices: [{ boolCondition: true, effects: NOTED }],
  },
  {
    type: 'investigator_choice_supplies',
    section: 'supplies',
    id: 'map',
    positiveChoice: { steps: ['nothing'] },
    negativeChoice: { effects: NOTED },
  },
  {
    type: 'partner_choice',
    condition: partners,
    quantity: { type: 'constant', value: 1 },
    effects: [{ type: 'partner_status', status: 'mia', operation: 'add' }],
  },
  { type: 'investigator_choice_partner', condition: partners },
  { type: 'partner_trauma', section: 'crew' },
  {
    type: 'prologue_randomizer',
    choices: [{ id: '01120' }, { id: '01121' }],
    options: [{ condition: 'sun', effects: NOTED }, { condition: 'moon' }],
  },
  { type: 'text_box', effects: [{ type: 'freeform_campaign_log', section: 'campaign_notes' }] },
  { type: 'save_decks', trauma: true },
]);

/**
 * Defines its own `$play_scenario`, with branches that are the only way to `stuck_0` and
 * `stuck_1`. `gain` comes after the questions, so rope is handed out again once `ask_11` has had
 * its turn. Ending without a resolution leads through `as_r1` to the steps of R1, and then to
 * `skip`. That step sets a new order, with the archive before the harbour, the reverse of the
 * campaign's own list, and passes over the isle.
 */
const archive: GuideScenario = {
  id: 'archive',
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
        { type: 'campaign_data', setting: 'skip_scenario', scenario: 'isle' },
      ],
    },
    ...questions('stuck', [{ type: 'random_location', cards: ['01111'] }, { type: 'tarot_reading' }]),
    {
      id: 'gain',
      type: 'input',
      input: {
        type: 'investigator_choice',
        investigator: 'all',
        choices: [
          {
            id: 'gets',
            effects: [
              { type: 'gain_supplies', investigator: '$input_value', section: 'supplies', supplies: [{ id: 'rope' }] },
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
    { id: 'no_resolution', title: 'None', steps: ['as_r1', 'skip'] },
    { id: 'R1', title: 'Resolution 1', steps: ['$upgrade_decks'] },
  ],
};

// ---- Around them: a choice that jumps, a message to the other campaign, a journey, an end

const letters: GuideScenario = {
  id: 'letters',
  scenario_name: 'Letters',
  full_name: 'Letters',
  header: '',
  type: 'interlude',
  setup: ['send', 'receive', 'where_to'],
  steps: [
    { id: 'send', type: 'input', input: { type: 'send_campaign_link', id: 'post', decision: 'a' } },
    { id: 'receive', type: 'input', input: { type: 'receive_campaign_link', id: 'post', choices } },
    {
      id: 'where_to',
      type: 'input',
      input: {
        type: 'choose_one',
        choices: ['harbour', 'archive'].map((scenario) => ({
          id: scenario,
          effects: [{ type: 'campaign_data', setting: 'next_scenario', scenario }],
        })),
      },
    },
  ],
};

/**
 * The map is unlocked in the setup, before play, because R1 ends with `$embark` and the journey
 * needs the map. `$embark` stands after `$upgrade_decks`, so decks are dealt with before the
 * players set out. Unlike the archive, this scenario has no `$play_scenario` step of its own in
 * its list.
 */
const port: GuideScenario = {
  id: 'port',
  scenario_name: 'The Port',
  full_name: 'Scenario III: The Port',
  header: 'Scenario III',
  setup: ['unlock', '$play_scenario'],
  steps: [{ id: 'unlock', effects: [{ type: 'campaign_data', setting: 'unlock_map' }] }],
  resolutions: [{ id: 'R1', title: 'Resolution 1', steps: ['$upgrade_decks', '$embark'] }],
};

/**
 * `lose` is missing from the setup because only R2 may lead to it: the two resolutions differ in
 * nothing but that step, so one play covers a campaign with the result "lose" and another one
 * without it. The isle can be reached in the normal order and from the map, and the archive's
 * `skip` may leave it out.
 */
const isle: GuideScenario = {
  id: 'isle',
  scenario_name: 'The Isle',
  full_name: 'Scenario IV: The Isle',
  header: 'Scenario IV',
  setup: ['$play_scenario'],
  steps: [{ id: 'lose', effects: [{ type: 'campaign_data', setting: 'result', value: 'lose' }] }],
  resolutions: [
    { id: 'R1', title: 'Resolution 1', steps: ['$upgrade_decks'] },
    { id: 'R2', title: 'Resolution 2', steps: ['lose', '$upgrade_decks'] },
  ],
};

/**
 * Has neither a play step nor resolutions: a single story is all there is to it. It stands last in
 * the campaign's order and in the one that the archive sets, so a change to either list should
 * keep it there.
 */
const ending: GuideScenario = {
  id: 'ending',
  scenario_name: 'Epilogue',
  full_name: 'Epilogue',
  header: '',
  type: 'epilogue',
  setup: ['farewell'],
  steps: [{ id: 'farewell', type: 'story', text: 'Home again.' }],
};

/**
 * `scenario` takes a scenario's id or "$side_scenario", as the inn does. The place's id may differ
 * from it: "port_town" leads to the harbour, and `location` conditions ask for the place. All
 * places lie on the same point without connections, so the position tells nothing about them. `as
 * const` keeps the status from widening to `string`.
 */
const place = (id: string, scenario: string) => ({
  id,
  name: id,
  scenario,
  x: 0,
  y: 0,
  status: 'standard' as const,
  connections: [],
  details: { region: { name: 'The Sea' } },
});

/**
 * Several values here answer conditions and effects above. The id "trial" is the cycle asked for
 * in `check_13`, and version 2 just meets the `min_version` of `check_14`; version 1 would not.
 * "hard" is what `check_12` looks for, partner 08001 is the one made resolute in `change_16`, and
 * `fast_code` is the card set in `change_8`. `core` is absent from the campaign's list of
 * scenarios, since it only holds steps that others lead to. The setup asks who plays before each
 * investigator draws a weakness.
 */
export const trialCampaign: CampaignScript = {
  campaign: {
    id: 'trial',
    name: 'The Trial',
    version: 2,
    tarot: ['harbour'],
    campaign_log: [
      { id: 'campaign_notes', title: 'Campaign Notes' },
      { id: 'tally', title: 'Tally', type: 'count' },
      { id: 'time', title: 'Time', type: 'count' },
      { id: 'supplies', title: 'Supplies', type: 'supplies' },
      { id: 'wounds', title: 'Wounds', type: 'investigator_count' },
      {
        id: 'crew',
        title: 'Crew',
        type: 'partner',
        partners: ['08001', '08002', '08003'].map((code) => ({
          code,
          name: code,
          health: 3,
          sanity: 3,
          resolute_health: 5,
        })),
      },
      { id: 'hidden', title: 'Hidden', hidden: true },
    ],
    scenarios: ['letters', 'harbour', 'archive', 'port', 'isle', 'ending'],
    scenario_setup: ['side_welcome'],
    side_scenario_resolution: ['side_goodbye'],
    setup: ['choose_investigators', 'difficulty', 'weakness'],
    steps: [
      { id: 'choose_investigators', type: 'input', input: { type: 'scenario_investigators' } },
      {
        id: 'difficulty',
        type: 'input',
        input: {
          type: 'choose_one',
          choices: (['easy', 'hard'] as const).map((value) => ({
            id: value,
            effects: [
              { type: 'campaign_data', setting: 'difficulty', value },
              { type: 'add_chaos_token', tokens: ['0', '-1', 'skull'] },
            ],
          })),
        },
      },
      {
        id: 'weakness',
        type: 'input',
        input: {
          type: 'investigator_choice',
          investigator: 'all',
          choices: [{ id: 'draws', effects: [{ type: 'add_weakness', investigator: '$input_value' }] }],
        },
      },
    ],
    map: {
      width: 10,
      height: 10,
      fast_code: '02043',
      locations: [place('isle', 'isle'), place('port_town', 'harbour'), place('inn', '$side_scenario')],
    },
  },
  scenarios: [
    letters,
    harbour,
    archive,
    port,
    isle,
    ending,
    {
      id: 'core',
      scenario_name: 'Shared',
      full_name: 'Shared',
      header: '',
      setup: [],
      steps: [
        { id: 'nothing', text: 'Nothing happens.' },
        { id: 'side_welcome', text: 'Welcome.' },
        { id: 'side_goodbye', effects: [{ type: 'earn_xp', investigator: 'all', bonus: 1 }] },
      ],
    },
  ],
};

/** One official side scenario. */
export const trialSide: CampaignScript = {
  campaign: { id: 'side', name: 'Side', version: 1, campaign_log: [], scenarios: ['detour'], setup: [] },
  scenarios: [
    {
      id: 'detour',
      scenario_name: 'Detour',
      full_name: 'Detour',
      header: '',
      side_scenario_type: 'side',
      xp_cost: 1,
      setup: ['$play_scenario'],
      resolutions: [{ id: 'R1', title: 'Resolution 1', steps: ['$upgrade_decks'] }],
    },
  ],
};
