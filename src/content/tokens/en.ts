/*
 * Lists the chaos token effects of scenarios in English, as plain data with no logic. An entry
 * ties a card code to a scenario, and where it spells out effects it has one set of tokens for
 * `standard` and one for `hard`. A token takes one of three forms: a fixed `value`, a `counter`
 * that asks for a number, or a `condition` with a default value and options that replace it.
 * `type` names the last two forms; a token without `type` has a `value`. Entries stand in
 * ascending order of their codes.
 */
import type { ChaosTokenTable } from './types';

/**
 * The two sets are written out in full, so a token that is alike in both, such as the cultist of
 * `02062` with -3, has to be changed twice. A set may lack a token: `02062` has no elder thing and
 * `05050` no cultist. Bounds can differ by set: the tablet of `04043` counts from 0 to 5 in
 * `standard`, but from 3 with no upper bound in `hard`. `scale` and `adjustment` stand only where
 * a counter needs them, so code reading a counter must cope with their absence, as with that of
 * `max`.
 */
const table: ChaosTokenTable = [
  { code: '01104', scenario: 'torch' },
  { code: '01120', scenario: 'kelmora' },
  { code: '01142', scenario: 'tentacles' },
  { code: '02041', scenario: 'extracurricular_activity' },
  {
    code: '02062',
    scenario: 'the_house_always_wins',
    standard: [
      {
        token: 'skull',
        type: 'condition',
        condition: {
          default_value: { modifier: -2 },
          options: [{ prompt: 'Spend 2 resources to treat this token as a 0', modified_value: { modifier: 0 } }],
        },
      },
      { token: 'cultist', value: { modifier: -3 } },
      { token: 'tablet', value: { modifier: -2 } },
    ],
    hard: [
      {
        token: 'skull',
        type: 'condition',
        condition: {
          default_value: { modifier: -3 },
          options: [{ prompt: 'Spend 3 resources to treat this token as a 0', modified_value: { modifier: 0 } }],
        },
      },
      { token: 'cultist', value: { modifier: -3 } },
      { token: 'tablet', value: { modifier: -2 } },
    ],
  },
  { code: '02118', scenario: 'the_miskatonic_museum' },
  { code: '02159', scenario: 'essex_county_express' },
  { code: '02195', scenario: 'blood_on_the_altar' },
  { code: '02236', scenario: 'undimensioned_and_unseen' },
  { code: '02274', scenario: 'where_doom_awaits' },
  {
    code: '02331',
    scenario: 'lost_in_time_and_space',
    standard: [
      {
        token: 'skull',
        type: 'counter',
        counter: { prompt: 'Number of [[Extradimensional]] locations in play', min: 0, max: 5 },
      },
      { token: 'cultist', value: { modifier: 0, reveal_another: 1 } },
      { token: 'tablet', value: { modifier: -3 } },
      { token: 'elder_thing', type: 'counter', counter: { prompt: 'Shroud value of your location', min: 0 } },
    ],
    hard: [
      {
        token: 'skull',
        type: 'counter',
        counter: { prompt: 'Number of [[Extradimensional]] locations in play', min: 0 },
      },
      { token: 'cultist', value: { modifier: 0, reveal_another: 1 } },
      { token: 'tablet', value: { modifier: -5 } },
      { token: 'elder_thing', type: 'counter', counter: { prompt: 'Shroud value of your location', min: 0, scale: 2 } },
    ],
  },
  { code: '03043', scenario: 'curtain_call' },
  { code: '03061', scenario: 'the_last_king' },
  { code: '03120', scenario: 'echoes_of_the_past' },
  { code: '03159', scenario: 'the_unspeakable_oath' },
  { code: '03200', scenario: 'a_phantom_of_truth' },
  { code: '03240', scenario: 'the_pallid_mask' },
  {
    code: '03274',
    scenario: 'black_stars_rise',
    standard: [
      { token: 'skull', type: 'counter', counter: { prompt: 'Highest amount of doom on an agenda in play', min: 0 } },
      {
        token: 'cultist',
        type: 'condition',
        condition: {
          default_value: { modifier: 0, reveal_another: 1 },
          options: [
            {
              prompt: 'During an attack or evasion attempt against an enemy with doom on it',
              modified_value: { modifier: 'auto_fail' },
            },
          ],
        },
      },
      { token: 'tablet', value: { modifier: 0, reveal_another: 1 } },
      { token: 'elder_thing', value: { modifier: -2 } },
    ],
    hard: [
      { token: 'skull', type: 'counter', counter: { prompt: 'Total amount of doom on agendas in play', min: 0 } },
      {
        token: 'cultist',
        type: 'condition',
        condition: {
          default_value: { modifier: 0, reveal_another: 1 },
          options: [
            {
              prompt: 'There is an enemy with 1 or more doom on it at your location',
              modified_value: { modifier: 'auto_fail' },
            },
          ],
        },
      },
      { token: 'tablet', value: { modifier: 0, reveal_another: 1 } },
      { token: 'elder_thing', value: { modifier: -3 } },
    ],
  },
  { code: '03316', scenario: 'dim_carcosa' },
  {
    code: '04043',
    scenario: 'wilds',
    standard: [
      { token: 'skull', type: 'counter', counter: { prompt: 'Vengeance points in the victory display', min: 0 } },
      { token: 'cultist', type: 'counter', counter: { prompt: 'Number of locations in play', min: 1, max: 5 } },
      {
        token: 'tablet',
        type: 'counter',
        counter: { prompt: 'Number of cards in the exploration deck', min: 0, max: 5 },
      },
      {
        token: 'elder_thing',
        type: 'condition',
        condition: {
          default_value: { modifier: -2 },
          options: [{ prompt: 'You are poisoned', modified_value: { modifier: 'auto_fail' } }],
        },
      },
    ],
    hard: [
      {
        token: 'skull',
        type: 'counter',
        counter: { prompt: 'Vengeance points in the victory display', min: 0, adjustment: 1 },
      },
      { token: 'cultist', type: 'counter', counter: { prompt: 'Number of locations in play', min: 1 } },
      { token: 'tablet', type: 'counter', counter: { prompt: 'Number of cards in the exploration deck', min: 3 } },
      {
        token: 'elder_thing',
        type: 'condition',
        condition: {
          default_value: { modifier: -3 },
          options: [{ prompt: 'You are poisoned', modified_value: { modifier: 'auto_fail' } }],
        },
      },
    ],
  },
  { code: '04054', scenario: 'eztli' },
  { code: '04113', scenario: 'threads_of_fate' },
  { code: '04161', scenario: 'boundary_beyond' },
  { code: '04205', scenario: 'heart_of_the_elders' },
  { code: '04237', scenario: 'city_of_archives' },
  { code: '04277', scenario: 'the_depths_of_yoth' },
  { code: '04314', scenario: 'shattered_aeons' },
  { code: '04344', scenario: 'turn_back_time' },
  { code: '05043', scenario: 'disappearance_at_the_twilight_estate' },
  {
    code: '05050',
    scenario: 'the_witching_hour',
    standard: [
      { token: 'skull', value: { modifier: -1 } },
      { token: 'tablet', value: { modifier: -1 } },
      { token: 'elder_thing', value: { modifier: -3 } },
    ],
    hard: [
      { token: 'skull', value: { modifier: -2 } },
      { token: 'tablet', value: { modifier: -2 } },
      { token: 'elder_thing', value: { modifier: -4 } },
    ],
  },
  { code: '05065', scenario: 'at_deaths_doorstep' },
  { code: '05120', scenario: 'the_secret_name' },
  { code: '05161', scenario: 'the_wages_of_sin' },
  {
    code: '05197',
    scenario: 'for_the_greater_good',
    standard: [
      {
        token: 'skull',
        type: 'counter',
        counter: { prompt: 'Highest number of doom on a [[Cultist]] enemy in play', min: 0 },
      },
      { token: 'cultist', value: { modifier: -2, reveal_another: 1 } },
      { token: 'tablet', value: { modifier: -3 } },
      { token: 'elder_thing', value: { modifier: -3 } },
    ],
    hard: [
      { token: 'skull', type: 'counter', counter: { prompt: 'Total doom among [[Cultist]] enemies in play', min: 0 } },
      { token: 'cultist', value: { modifier: -2, reveal_another: 1 } },
      { token: 'tablet', value: { modifier: -3 } },
      {
        token: 'elder_thing',
        type: 'condition',
        condition: {
          default_value: { modifier: -3 },
          options: [
            {
              prompt: 'No [[Cultist]] enemy in play has doom on it',
              modified_value: { modifier: -3, reveal_another: 1 },
            },
          ],
        },
      },
    ],
  },
  { code: '05238', scenario: 'union_and_disillusion' },
  { code: '05284', scenario: 'in_the_clutches_of_chaos' },
  { code: '05325', scenario: 'before_the_black_throne' },
];

/**
 * Importers share this one array, so sorting or editing it in place would show everywhere. Code
 * that reads it must expect `modifier` to be the word `auto_fail` as well as a number, and entries
 * with neither `standard` nor `hard`. An option's `modified_value` is written as a complete value:
 * in the hard set of `05197`, the elder thing's option repeats the default -3 and adds
 * `reveal_another`. Numbers inside a prompt are plain text, so they must be kept in step by hand:
 * the skull of `02062` asks for 2 resources in `standard` and 3 in `hard`, beside defaults of -2
 * and -3.
 */
export default table;
