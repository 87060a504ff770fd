/*
 * Runs guide conditions against a campaign log and checks which option, or which choice, they
 * select. The helpers at the top build effects, `logAfter` turns them into a log, and
 * `conditionResult` or one of the input choice functions is then asked about it. Two tables hold
 * the plain cases: one for conditions that end in a single option, one for those that answer for
 * each investigator by code. The tests below them cover the holders handed on with a result and
 * the choices that players are offered.
 */
import type { CampaignLogCondition, GuideCondition } from '@/content/guides/conditionTypes';
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { InvestigatorGuideChoice } from '@/content/guides/inputTypes';
import { logAfter } from '../../test/guide/game';
import { conditionResult } from './conditions';
import type { EffectsWithInput } from './effectGroups';
import { calculateCardChoiceResult, chooseOneInputChoices, investigatorChoiceInputChoices } from './inputChoices';

const A = '01001';
const B = '01002';
/**
 * As an object key, `60101` is an integer index, which JavaScript lists before other keys. The
 * leading zero keeps A and B from being one, so C comes first wherever investigators are read from
 * an object by code, and the row about several matching investigators depends on that order.
 */
const C = '60101';

/**
 * Pairs effects with the codes that `$input_value` stands for in them, so that one effect can
 * apply to several investigators or cards.
 */
const input = (codes: string[], ...effects: GuideEffect[]): EffectsWithInput => ({ input: codes, effects });
const note = (id: string): GuideEffect => ({ type: 'campaign_log', section: 'campaign_notes', id });
const recordCards = (...codes: string[]) =>
  input(codes, { type: 'campaign_log_cards', section: 'campaign_notes', id: 'guests', cards: '$input_value' });
const give = (card: string, ...codes: string[]) =>
  input(codes, { type: 'add_card', investigator: '$input_value', card });
const gainRope = input([A], {
  type: 'gain_supplies',
  investigator: '$input_value',
  section: 'supplies',
  supplies: [{ id: 'rope' }],
});
const isStatus = (investigator_status: 'killed' | 'alive', ...codes: string[]) =>
  input(codes, {
    type: 'scenario_data',
    setting: 'investigator_status',
    investigator: '$input_value',
    investigator_status,
  });

// Options are told apart by their prompt.
const yes = { boolCondition: true, prompt: 'yes' };
const no = { boolCondition: false, prompt: 'no' };
const other = { prompt: 'other' };
const ofNumber = (numCondition: number) => ({ numCondition, prompt: `${numCondition}` });
const ofText = (condition: string) => ({ condition, prompt: condition });

/**
 * Has an option for yes only, so it selects nothing while `x` isn't recorded. Tests that need the
 * opposite replace `options`.
 */
const noted: CampaignLogCondition = { type: 'campaign_log', section: 'campaign_notes', id: 'x', options: [yes] };
const seven = { type: 'constant', value: 7 } as const;
const two = { type: 'constant', value: 2 } as const;
const zero = { type: 'constant', value: 0 } as const;

/**
 * `selected` is the prompt of the expected option, or undefined where none may apply. The effects
 * after it are applied to the log before the condition is asked.
 */
type Case = [
  what: string,
  condition: GuideCondition,
  selected: string | undefined,
  ...before: (GuideEffect | EffectsWithInput)[],
];

/**
 * 7 divided by 2 is 3.5 and must give 3, while the division by zero must pass over the option for
 * 0. With a bonus of -2 for everybody the most earned is -2; the option for 0 is there to catch a
 * maximum that starts at 0. For the stolen key both conditions have to select: the key still has a
 * bearer, but the count of keys held must be 0, as there is no option for 1.
 */
const single: Case[] = [
  ['a missing note selects the option for no', { ...noted, options: [no] }, 'no'],
  ['a recorded note selects nothing without an option for yes', { ...noted, options: [no] }, undefined, note('x')],
  [
    'of recorded cards any selects, in the order of the options',
    { type: 'campaign_log_cards_switch', section: 'campaign_notes', id: 'guests', options: [ofText(B), ofText(A)] },
    B,
    recordCards(A, B),
  ],
  [
    'a count without its option takes the default',
    { type: 'campaign_log_count', section: 'tally', id: '$count', options: [ofNumber(3)], default_option: other },
    'other',
  ],
  [
    'the difficulty is standard unless set',
    { type: 'campaign_data', campaign_data: 'difficulty', options: [ofText('standard')] },
    'standard',
  ],
  [
    'a new campaign plays the version of its script',
    { type: 'campaign_data', campaign_data: 'version', min_version: 2, options: [yes] },
    'yes',
  ],
  [
    'of several matching investigators the last one selects: codes of digits first',
    {
      type: 'campaign_data',
      campaign_data: 'investigator',
      investigator_data: 'faction',
      options: [ofText('mystic'), ofText('guardian')],
    },
    'guardian',
  ],
  [
    'a pending replay counts as a next scenario',
    { type: 'campaign_data', campaign_data: 'next_scenario', options: [yes, no] },
    'yes',
    { type: 'campaign_data', setting: 'replay_scenario', scenario: 'one' },
  ],
  [
    'who was killed was defeated, too',
    { type: 'scenario_data', scenario_data: 'investigator_status', investigator: 'defeated', options: [yes, no] },
    'yes',
    isStatus('alive', B, C),
    isStatus('killed', A),
    input([A], { type: 'trauma', investigator: '$input_value', killed: true }),
  ],
  ['division rounds down', { type: 'math', operation: 'divide', opA: seven, opB: two, options: [ofNumber(3)] }, '3'],
  [
    'a division by nothing takes the default',
    { type: 'math', operation: 'divide', opA: seven, opB: zero, options: [ofNumber(0)], default_option: other },
    'other',
  ],
  [
    'the most experience earned may be a loss',
    {
      type: 'math',
      operation: 'sum',
      opA: { type: 'most_xp_earned' },
      opB: zero,
      options: [ofNumber(-2), ofNumber(0)],
    },
    '-2',
    { type: 'earn_xp', investigator: 'all', bonus: -2 },
  ],
  [
    'a comparison selects by sign',
    { type: 'math', operation: 'compare', opA: two, opB: seven, options: [ofNumber(-1)] },
    '-1',
  ],
  [
    'a key taken by an enemy still has its bearer, but counts as taken',
    {
      type: 'multi',
      count: 2,
      conditions: [
        { type: 'scarlet_key', scarlet_key: 'k', status: 'investigator', options: [yes] },
        { type: 'scarlet_key_count', status: 'investigator', options: [ofNumber(0)] },
      ],
      options: [yes, no],
    },
    'yes',
    input([A], { type: 'scarlet_key', scarlet_key: 'k', bearer_type: 'investigator' }),
    input(['01500'], { type: 'scarlet_key', scarlet_key: 'k', bearer_type: 'steal' }),
  ],
  [
    'among several conditions a card counts only when somebody gets an option',
    {
      type: 'multi',
      count: 1,
      conditions: [{ type: 'has_card', card: '02040', investigator: 'each', options: [yes] }],
      options: [yes, no],
    },
    'no',
  ],
];

test.each(single)('%s', (_, condition, selected, ...before) => {
  expect(conditionResult(condition, logAfter(...before))).toEqual(
    expect.objectContaining({ option: selected && expect.objectContaining({ prompt: selected }) }),
  );
});

/**
 * The expected record maps codes to option ids, which are texts even for yes and no. In the first
 * row A holds the rope, and without an option for yes nothing is expected for A. In the third the
 * rope doesn't make A's count 1, so A takes the default like the others.
 */
const perInvestigator: [string, GuideCondition, Record<string, string[]>, ...(GuideEffect | EffectsWithInput)[]][] = [
  [
    'whoever holds the supply is not punished for lacking it',
    { type: 'check_supplies', investigator: 'all', section: 'supplies', id: 'rope', options: [no] },
    { [B]: ['false'], [C]: ['false'] },
    gainRope,
  ],
  [
    'each investigator is asked for the card',
    { type: 'has_card', card: '02040', investigator: 'each', options: [yes, no] },
    { [A]: ['true'], [B]: ['false'], [C]: ['false'] },
    give('02040', A),
  ],
  [
    'who has no option for the count gets the default',
    {
      type: 'campaign_log_investigator_count',
      investigator: 'all',
      section: 'supplies',
      options: [ofNumber(1)],
      default_option: other,
    },
    { [A]: ['default'], [B]: ['default'], [C]: ['default'] },
    gainRope,
  ],
  [
    'partners are asked for their own state',
    { type: 'partner_status', section: 'crew', partner: 'any', operation: 'any', status: ['mia'], options: [yes] },
    { '08002': ['true'] },
    input(['08002'], { type: 'partner_status', status: 'mia', operation: 'add' }),
  ],
];

test.each(perInvestigator)('%s', (_, condition, investigatorChoices, ...before) => {
  expect(conditionResult(condition, logAfter(...before))).toMatchObject({ investigatorChoices });
});

test('the holders of a card are handed on, eliminated ones included', () => {
  // Applied after the card was given, so A is a holder who was eliminated later and must still be
  // in `input`.
  const killed = input([A], { type: 'trauma', investigator: '$input_value', killed: true });
  const condition: GuideCondition = { type: 'has_card', card: '02040', investigator: 'any', options: [yes] };
  expect(conditionResult(condition, logAfter(give('02040', A, C), killed))).toMatchObject({ input: [A, C] });
});

test('a choice whose condition fails takes no position', () => {
  // `b` depends on the note, while `c` carries a `hidden` flag of its own, which doesn't take it
  // off the list.
  const choices = [{ id: 'a' }, { id: 'b', condition: { ...noted } }, { id: 'c', hidden: true }];
  const offered = (...before: GuideEffect[]) => chooseOneInputChoices(choices, logAfter(...before)).map(({ id }) => id);
  expect([offered(), offered(note('x'))]).toEqual([
    ['a', 'c'],
    ['a', 'b', 'c'],
  ]);
  // With the third argument true, the failing `b` stays in the list and is marked instead, so the
  // choices after it keep their positions. The mark is separate from `hidden`: `c` doesn't get it.
  expect(chooseOneInputChoices(choices, logAfter(), true).map((choice) => !!choice.conditionHidden)).toEqual([
    false,
    true,
    false,
  ]);
});

test('each investigator is offered the choices meant for them', () => {
  const choices: InvestigatorGuideChoice[] = [
    { id: 'holder', condition: { type: 'has_card', card: '02040', options: [yes] } },
    { id: 'all', condition: { ...noted } },
  ];
  // The log has the card but not note `x`, so the second choice fails and A is left with position
  // 0, the first choice.
  const options = investigatorChoiceInputChoices({ type: 'investigator_choice', choices }, logAfter(give('02040', A)));
  expect(options).toMatchObject({ type: 'personalized', perCode: { [A]: [0] } });
});

test('a question for the defeated is for nobody else', () => {
  const choices: InvestigatorGuideChoice[] = [{ id: 'a' }, { id: 'b', condition: { ...noted } }];
  // B is left without a status, which counts as defeated here. The note lets choice `b` through,
  // so B is offered both positions, 0 and 1.
  const log = logAfter(isStatus('alive', A, C), note('x'));
  const options = investigatorChoiceInputChoices(
    { type: 'investigator_choice', investigator: 'defeated', choices },
    log,
  );
  expect(options).toMatchObject({ type: 'personalized', perCode: { [B]: [0, 1] } });
  // `toMatchObject` accepts more keys than it names, so the absence of A needs a check of its own.
  expect(options).not.toHaveProperty(`perCode.${A}`);
});

test('a card choice can leave out the cards that the log names', () => {
  // `$input_value` becomes the code of the card in question. `02040` is in the log, which answers
  // yes and finds no option, so it is left out; `02061` isn't, which selects the option for no and
  // keeps it.
  const condition: CampaignLogCondition = { ...noted, id: '$input_value', options: [no] };
  const log = logAfter(recordCards('02040'));
  expect(['02040', '02061'].map((code) => calculateCardChoiceResult(condition, log, code))).toEqual([false, true]);
});
