/*
 * Assembles the trial campaign: its log sections, opening questions, map, rules and achievements,
 * together with the scenario objects from the neighbouring modules. The opening runs from choosing
 * investigators through difficulty to weaknesses, and play then follows the id list in
 * `campaign.scenarios`. The outer `scenarios` array holds the definitions those ids point to, plus
 * `travelling` and `core`, which the id list leaves out. Section ids declared here are the ones
 * that conditions and effects in the other modules read and write, so renaming one means changing
 * them all.
 */
import type { CampaignScript } from '../types';
import { archive } from './archive';
import { harbour } from './harbour';
import { ending, isle, letters, port, travelling } from './journey';
import { map } from './map';

/**
 * Card codes mapped to names, turned into the partners of the `crew` section, each with the same
 * health and sanity. Because the keys look like integers, `Object.entries` returns them in
 * ascending order however they are written here. The harbour refers to '81101' directly as a fixed
 * partner, so that code has to remain.
 */
const CREW = { '81101': 'Ansel Roe', '81102': 'Bettina Quill', '81103': 'Corwin Salt' };

/**
 * `core` keeps the steps that belong to no single scenario: `nothing` is named by the archive and
 * the harbour, `tides` by the campaign rules, and the `side_` steps by the setup and resolution
 * lists for side scenarios. `side_onward` embarks only once `port` is completed; otherwise no
 * option matches. The difficulty choices need `as const` so that `value` stays 'easy' or 'hard'
 * rather than any string, and both add the same three tokens. The calendar entry `storm_day`
 * shares its id with the count that the harbour sets to 9 in the `hidden` section.
 */
export const trialCampaign: CampaignScript = {
  campaign: {
    id: 'trial',
    name: 'Trial campaign (invented)',
    version: 2,
    tarot: ['harbour', 'archive', 'port', 'isle'],
    campaign_log: [
      { id: 'campaign_notes', title: 'Campaign Notes' },
      { id: 'tally', title: 'Tally', type: 'count' },
      {
        id: 'time',
        title: 'Time',
        type: 'count',
        calendar: [
          { time: 2, symbol: 'α' },
          { time: 9, symbol: 'β' },
          { entry: 'storm_day', symbol: 'Ω' },
        ],
      },
      { id: 'belongings', title: 'What You Carry', type: 'header' },
      {
        id: 'keys',
        title: 'Keys',
        type: 'scarlet_keys',
        scarlet_keys: [
          { id: 'lamp', name: 'The Green Lamp' },
          { id: 'bell', name: 'The Drowned Bell' },
          { id: 'oar', name: 'The Last Oar' },
        ],
      },
      {
        id: 'tasks',
        title: 'Tasks',
        type: 'checklist',
        checklist: [
          { id: 'harbour_seen', name: 'See the harbour', description: 'At low tide.' },
          { id: 'isle_seen', name: 'Reach the isle', description: 'Before it sinks.' },
        ],
      },
      { id: 'supplies', title: 'Supplies', type: 'supplies' },
      { id: 'wounds', title: 'Wounds', type: 'investigator_count' },
      {
        id: 'crew',
        title: 'Crew',
        type: 'partner',
        partners: Object.entries(CREW).map(([code, name]) => ({
          code,
          name,
          health: 3,
          sanity: 3,
          resolute_health: 5,
        })),
      },
      { id: 'hidden', title: 'Hidden', hidden: true },
    ],
    scenarios: ['letters', 'harbour', 'archive', 'port', 'isle', 'ending'],
    scenario_setup: ['side_welcome'],
    side_scenario_resolution: ['side_goodbye', 'side_onward'],
    setup: ['choose_investigators', 'difficulty', 'weakness'],
    steps: [
      { id: 'choose_investigators', type: 'input', input: { type: 'scenario_investigators' } },
      {
        id: 'difficulty',
        text: 'Choose difficulty level:',
        type: 'input',
        input: {
          type: 'choose_one',
          choices: (['easy', 'hard'] as const).map((value) => ({
            id: value,
            text: value === 'easy' ? 'Easy' : 'Hard',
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
          choices: [
            {
              id: 'draws',
              text: 'Draw Random Basic Weakness',
              effects: [{ type: 'add_weakness', investigator: '$input_value' }],
            },
          ],
        },
      },
    ],
    map,
    cards: [{ code: '81107', name: 'The Harbour Master' }],
    rules: [{ title: 'Tides', steps: ['tides'] }],
    achievements: [
      { id: 'dry_feet', type: 'binary', title: 'Dry Feet', text: 'Leave the harbour before the tide turns.' },
      { id: 'bell_ringer', type: 'count', max: 10, title: 'Bell Ringer', text: 'Ring the drowned bell ten times.' },
      {
        id: 'well_travelled',
        type: 'list',
        title: 'Well Travelled',
        text: 'Spend a night at each of these places:',
        items: [
          { id: 'inn', text: 'The Halfway Inn' },
          { id: 'isle', text: 'Gull Isle' },
        ],
      },
    ],
  },
  scenarios: [
    letters,
    harbour,
    archive,
    port,
    isle,
    ending,
    travelling,
    {
      id: 'core',
      scenario_name: 'Shared',
      full_name: 'Shared',
      header: '',
      setup: [],
      steps: [
        { id: 'tides', type: 'rule_reminder', title: 'Tides', text: 'The tide turns whenever the agenda advances.' },
        { id: 'nothing', text: 'Nothing happens.' },
        { id: 'side_welcome', text: 'Welcome.' },
        { id: 'side_goodbye', effects: [{ type: 'earn_xp', investigator: 'all', bonus: 1 }] },
        {
          id: 'side_onward',
          type: 'branch',
          hidden: true,
          condition: {
            type: 'campaign_data',
            campaign_data: 'scenario_completed',
            scenario: 'port',
            options: [{ boolCondition: true, steps: ['$embark'] }],
          },
        },
      ],
    },
  ],
};
