/*
 * Builds the Harbour scenario, which shows various kinds of step, changes the campaign and its
 * log, and then tests the result. Setup runs `otherSteps` first, then `effects`, then
 * `conditions`, so the checks see what the changes have left behind. `endConditions` wait for the
 * R1 resolution, because they ask how the scenario ended. Most yes-or-no checks share `yesNo`,
 * which records a note when true and goes to the step `nothing`, defined in campaign.ts, when
 * false.
 */
import type { GuideOperand } from '../conditionTypes';
import type { GuideStep } from '../stepTypes';
import type { GuideScenario } from '../types';
import { branches, effectSteps, ids, NOTED } from './parts';

/** Everything that reads and changes the campaign log. */

const yesNo = [
  { boolCondition: true, effects: NOTED },
  { boolCondition: false, steps: ['nothing'] },
];

/**
 * The skull tokens in the chaos bag, as an operand for the `math` conditions. The declared type
 * keeps `type` a literal, which a bare object constant would widen to string.
 */
const TOKENS: GuideOperand = { type: 'chaos_bag', token: 'skull' };
/**
 * The tally from the campaign log, the other shared operand. It is the dividend in the `divide`
 * check but the second operand in `equals` and `sum`, so swapping the two constants would change
 * only the division.
 */
const COUNT: GuideOperand = { type: 'campaign_log_count', section: 'tally' };

/**
 * Options are matched by value, and the kind of value depends on the condition: `boolCondition`
 * for yes or no, `numCondition` for a number, `condition` for a string. With two skulls in the bag
 * and a tally of 1, for example, `sum` gives 3 and records the note, while `equals` is false and
 * leads to `nothing`. The two checks with a `default_option` still have a step to run when no
 * number matches. In `multi`, `count: 2` equals the number of nested conditions, so adding one
 * there means deciding whether the count should follow.
 */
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
  { type: 'check_supplies', investigator: 'all', section: 'supplies', id: 'tools', name: 'Tools', options: yesNo },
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
 * Several entries work in pairs and must keep their order. Frost is added before it is removed,
 * card 81105 is added before 81106 replaces it, and the `favours` are earned before they are
 * transferred. The lighthouse and the `crime` dossier are opened and then closed again. The single
 * bonus point of experience stands between two `redirect_experience` entries, the first of which
 * names `wounds` as its target. Removing 02040 stands between saving and restoring the state, so
 * moving it out of that pair would leave the removal in force.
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
  { type: 'lose_supplies', investigator: 'all', section: 'supplies', supply: 'tools' },
  { type: 'add_card', investigator: 'choice', card: '02040' },
  { type: 'add_card', investigator: '$fixed_investigator', fixed_investigator: '01001', card: '81105' },
  { type: 'replace_card', old_card: '81105', new_card: '81106' },
  { type: 'set_card_count', investigator: 'lead_investigator', card: '81104', quantity: 2 },
  { type: 'trauma', investigator: 'lead_investigator', mental_or_physical: 1 },
  { type: 'trauma', investigator: 'all', set_physical: 1 },
  { type: 'earn_xp', investigator: 'all', bonus: 2, special_xp: 'favours' },
  { type: 'earn_xp', investigator: 'all', transfer_special_xp: 'favours' },
  { type: 'add_chaos_token', tokens: ['skull', 'frost'] },
  { type: 'remove_chaos_token', tokens: ['frost'] },
  { type: 'scarlet_key', scarlet_key: 'lamp', bearer_type: 'enemy', enemy_code: '81107' },
  { type: 'partner_status', partner: '$fixed_partner', fixed_partner: '81101', status: 'resolute', operation: 'add' },
  { type: 'scarlet_key', scarlet_key: 'bell', bearer_type: 'enemy', enemy_code: '81107' },
  { type: 'campaign_log', section: 'tasks', id: 'harbour_seen' },
  { type: 'campaign_log_count', section: 'hidden', id: 'storm_day', operation: 'set', value: 9 },
  { type: 'add_card', investigator: 'choice', card: '04244' },
  { type: 'campaign_data', setting: 'swap_chaos_bag', initialize: true },
  { type: 'campaign_data', setting: 'swap_chaos_bag' },
  { type: 'campaign_data', setting: 'unlock_location', value: 'lighthouse' },
  { type: 'campaign_data', setting: 'lock_location', value: 'lighthouse' },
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
 * Builds one row of two cells with sizes 1 and 2. The header and the body rows both come from
 * here, so their columns keep the same proportions.
 */
const tableRow = (tide: string, text: string) => ({
  cells: [
    { size: 1, text: tide },
    { size: 2, text },
  ],
});

/**
 * `count_down` loops for as long as the tally has a matching option, and `take_one` lowers it by
 * one each time. A tally of 3 goes to 2, 1 and 0, where no option matches and the loop ends; a
 * tally of 5 matches nothing from the start. Without the decrement the same option would match
 * again and the loop could not end. In `layout`, the entries of `location_names` use codes that
 * appear in the grid, and the annotations sit at rows 0 and 2, the top and bottom of its three
 * rows.
 */
const otherSteps: GuideStep[] = [
  {
    id: 'tale',
    type: 'story',
    title: 'Low Tide',
    text: 'The water has left the harbour, and it is not coming back. The boats lie on their sides like sleeping cattle.',
  },
  { id: 'sets', type: 'encounter_sets', encounter_sets: ['rats', 'ghouls'], effects: NOTED },
  {
    id: 'layout',
    type: 'location_setup',
    text: 'Suggested layout',
    locations: [
      ['player_back', '01113_RAIL_NE', 'pier'],
      ['01111', '01112_back', '01115_mini'],
      ['placeholder', '01114', 'atlach'],
    ],
    note: 'Put the locations into play as shown. <b>The cellar</b> is chosen at random.',
    location_names: [
      { code: 'pier', name: 'The Old Pier' },
      { code: '01114', random: true },
    ],
    annotations: [
      { x: 0, y: 0, text: 'Tide deck', position: 'top' },
      { x: 0, y: 2, text: 'Keep this space <i>free</i>.', position: 'bottom', style: 'description' },
    ],
    arrows: [{ x: 0.75, y: 1.25, color: 'blue' }],
  },
  {
    id: 'lines',
    type: 'location_connectors',
    location_connectors: ['blue_triangle'],
    text: 'Locations with this symbol:',
    subtext: 'They are connected to each other.',
  },
  { id: 'rule', type: 'rule_reminder', title: 'Silence', text: 'While the tide is out, whisper.' },
  { id: 'xp', type: 'xp_count', special_xp: 'supply_points' },
  {
    id: 'rows',
    type: 'table',
    header: tableRow('Tide', 'What happens'),
    rows: [tableRow('Low', 'The mud shows.'), tableRow('High', 'The stairs flood.')],
  },
  { id: 'cost', type: 'travel_cost' },
  { id: 'bearers', type: 'investigator_setup', sections: ['scarlet_keys'], effects: NOTED },
  {
    id: 'frame',
    type: 'border',
    title: 'A Sealed Letter',
    steps: ['envelope'],
    confirmation_text: 'Read it',
    confirmation_steps: ['letter'],
  },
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
 * Kept apart from `conditions` because they read the resolution and the investigators' status at
 * the end, which are not settled during setup. R1 lists their ids first, ahead of the deck
 * upgrade.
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
 * `take_one` is filtered out of setup because the loop calls it; listed there as well, it would
 * lower the tally once more by itself. It stays in `steps` so that its id can be found. `envelope`
 * and `letter` are likewise absent from setup, since the border step `frame` shows them, the
 * second after confirmation. `play_again` has an option only for a harbour not yet replayed: the
 * first R1 asks for a replay, and R1 after that replay matches nothing, so the scenario does not
 * repeat endlessly.
 */
export const harbour: GuideScenario = {
  id: 'harbour',
  icon: 'in_too_deep',
  scenario_name: 'The Harbour',
  full_name: 'Scenario I: The Harbour',
  header: 'Scenario I',
  chaos_bag_card: '01104',
  rules: [{ title: 'Silence', steps: ['rule'] }],
  setup: [
    ...ids(otherSteps).filter((id) => id !== 'take_one'),
    ...ids(effects),
    ...ids(conditions),
    '$check_tarot_reading',
    '$play_scenario',
  ],
  steps: [
    ...otherSteps,
    { id: 'envelope', type: 'story', text: 'It lies in the mud, and it is dry.', border_only: true },
    { id: 'letter', type: 'story', text: 'Do not wait for the water.', border_only: true },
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
    {
      id: 'investigator_defeat',
      title: 'Investigator Defeat',
      text: 'The mud keeps what it catches.',
      steps: ['nothing'],
    },
    {
      id: 'no_resolution',
      title: 'No resolution was reached',
      text: 'You wait for the morning.',
      steps: ['$upgrade_decks'],
      investigator_status: ['resigned', 'eliminated'],
    },
    {
      id: 'R1',
      title: 'Resolution 1',
      text: 'You fled.',
      steps: [...ids(endConditions), '$upgrade_decks', 'play_again'],
    },
  ],
};
