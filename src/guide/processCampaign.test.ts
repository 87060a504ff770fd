/*
 * Plays small made-up campaigns and checks what processing them yields: the order and type of
 * scenarios, the steps shown, and the log. A test writes scripts as lists of steps, has two
 * investigators chosen in a setup, starts scenarios, records answers under step ids and then reads
 * the result. Results are computed from the recorded answers when asked for, so a test can look,
 * answer and look again in one game. An answer has to go to the id its question has at that
 * moment, and numbered ids show how often a question came back. The table of questions runs its
 * cases through one shared body.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { GuideChoice, StepInput } from '@/content/guides/inputTypes';
import type { GuideStep } from '@/content/guides/stepTypes';
import { GuideGame, guideOfSteps } from '../../test/guide/game';
import { processAllScenarios } from './processCampaign';

const A = '01001';
const B = '01002';

/**
 * Leaves a mark in the log. Since entries keep the order in which they were recorded, the marks
 * tell which steps ran and in what order.
 */
const note = (id: string): GuideEffect => ({ type: 'campaign_log', section: 'campaign_notes', id });
const step = (id: string, ...effects: GuideEffect[]): GuideStep => ({ id, effects });
const ask = (id: string, input: StepInput): GuideStep => ({ id, type: 'input', input });
/**
 * Names the scenario that follows, whatever the list says. The step id is fixed, so one script
 * should hold no more than one of these.
 */
const jumpTo = (scenario: string) => step('jump', { type: 'campaign_data', setting: 'next_scenario', scenario });
const whoPlays = ask('who', { type: 'scenario_investigators' });

/** A campaign whose setup chose two investigators. Scenarios are started in the given order. */
function gameOf(scenarios: Record<string, GuideStep[]>, ...started: string[]) {
  const game = new GuideGame({ guide: guideOfSteps(scenarios, { setup: ['who'], steps: [whoPlays] }) });
  const state = game.state();
  // Processing begins with the setup, and a scenario that wasn't started ends the chain there. So
  // the setup is started and answered before the others.
  state.startScenario('$campaign_setup');
  game.at('$campaign_setup').setStringChoices('who', { [A]: ['chosen'], [B]: ['chosen'] });
  for (const id of started) state.startScenario(id);
  return game;
}
/**
 * One "id type" text for each scenario, in the order of processing and not of the script. The
 * first entry is the setup, which is cut off because it is the same in these tests.
 */
const overview = (game: GuideGame) =>
  game
    .process()
    .scenarios.map(({ id, type }) => `${id.encodedScenarioId} ${type}`)
    .slice(1);
const stepIds = (game: GuideGame, id = 'a') => game.scenario(id).steps.map((one) => one.step.id);
/**
 * The log is the one after the last processed scenario, so it holds the marks of the whole
 * campaign.
 */
const notes = (game: GuideGame) => game.process().campaignLog.sections.campaign_notes?.entries.map(({ id }) => id);

// ---- The order of scenarios

test('only the first scenario that was not started can be, and only the last one played be undone', () => {
  const game = gameOf({ a: [], b: [], c: [] }, 'a');
  expect(overview(game)).toEqual(['a completed', 'b playable', 'c locked']);
  // The setup is included here, so there are four entries for three scenarios. Both the setup and
  // "a" were started, but only the later one keeps its undo.
  expect(game.process().scenarios.map(({ canUndo }) => canUndo)).toEqual([false, true, false, false]);
});

test('a jump back in the list plays nothing twice', () => {
  // The chain runs a, c, b. After "b" the list would lead to "c" again, but that is already among
  // the results, so the chain stops there.
  const game = gameOf(
    { a: [jumpTo('c')], b: [step('x', note('b'))], c: [step('x', note('c')), jumpTo('b')] },
    'a',
    'b',
    'c',
  );
  expect(overview(game)).toEqual(['a completed', 'c completed', 'b completed']);
  expect(notes(game)).toEqual(['c', 'b']);
});

test('scenarios that send the campaign back and forth come to an end', () => {
  // "b" names "a", which has a result already, and this ends the chain. "c" is then picked up by
  // the pass over the scenario list that follows.
  const game = gameOf({ a: [jumpTo('b')], b: [jumpTo('a')], c: [] }, 'a', 'b');
  expect(overview(game)).toEqual(['a completed', 'b completed', 'c playable']);
});

test('a skipped scenario is passed over, and not announced', () => {
  const game = gameOf(
    { a: [step('x', { type: 'campaign_data', setting: 'skip_scenario', scenario: 'b' })], b: [], c: [] },
    'a',
  );
  expect(overview(game)).toEqual(['a completed', 'b skipped', 'c playable']);
  // The text is built when "a" ends, so it must look past "b" to the next scenario that can be
  // played.
  expect(game.scenario('a').steps.at(-2)?.step.text).toBe('Proceed to <b>Scenario c</b>.');
});

test('behind a skipped scenario the campaign goes on, not back to what the players had passed over', () => {
  const skip = step('x', { type: 'campaign_data', setting: 'skip_scenario', scenario: 'd' });
  const scenarios = { a: [jumpTo('c')], b: [], c: [skip], d: [], e: [], f: [] };
  const game = gameOf(scenarios, 'a', 'c');
  // The chain is a, c, d, e and stops at "e", which waits to be started. Going through the list
  // then adds "b" and "f", and both are locked because they stand after the playable one.
  expect(overview(game)).toEqual([
    ...['a completed', 'c completed', 'd skipped', 'e playable'],
    ...['b locked', 'f locked'],
  ]);
  // who was sent back by an earlier version keeps what they played, in that order
  const before = gameOf(scenarios, 'a', 'c', 'b');
  expect(overview(before).slice(2)).toEqual(['d skipped', 'b completed', 'e playable', 'f locked']);
});

test('a lost campaign is over', () => {
  const lose = step('x', { type: 'campaign_data', setting: 'result', value: 'lose' });
  const game = gameOf({ a: [lose, step('y', note('late'))], b: [] }, 'a');
  // No answer marks "b" as skipped: a scenario that wasn't started gets this type when its start
  // log holds a lost result, unless it is an epilogue.
  expect(overview(game)).toEqual(['a completed', 'b skipped']);
  expect(notes(game)).toEqual([]);
  expect(game.scenario('a').steps.find((one) => one.step.id === '$proceed')?.step.text).toBe('The campaign is lost.');
});

test('a resolution in which the campaign is lost is read to its end', () => {
  const lost: GuideEffect[] = [
    { type: 'scenario_data', setting: 'scenario_status', status: 'resolution', resolution: 'R1' },
    { type: 'campaign_data', setting: 'result', value: 'lose' },
  ];
  // The status "resolution" is set before the loss. That is the difference from the test above,
  // where the step after the loss no longer runs.
  const game = gameOf({ a: [step('x', ...lost), step('y', note('late'))], b: [] }, 'a');
  expect([notes(game), overview(game)]).toEqual([['late'], ['a completed', 'b skipped']]);
});

/** Plays a scenario of the players' own after "a". */
function playOurs(game: GuideGame) {
  // The new scenario hangs on "a" as the one played before it, and gets the id "custom-1" that the
  // answers below are recorded under.
  game.state().startCustomSideScenario(game.scenario('a').id, 'Ours', 1);
  const ours = game.at('custom-1');
  ours.setStringChoices('$choose_investigators', { [A]: ['chosen'] });
  ours.setStringChoices('$lead_investigator', { [A]: ['lead'] });
  // Position -2 ends the play question instead of taking a branch, which opens the questions about
  // status, experience and decks.
  ours.setChoice('$play_scenario', -2);
  ours.setStringChoices('$end_of_scenario_status', { [A]: ['physical'] });
  ours.setCount('$earn_xp', 3);
  ours.setDecision('$upgrade_decks', true);
}

test('a replay that is due waits until a side scenario is over', () => {
  const again = step('again', { type: 'campaign_data', setting: 'replay_scenario', scenario: 'a' });
  const game = gameOf({ a: [again], b: [] }, 'a');
  playOurs(game);
  // The replay has an id of its own, "a#1", so the result of the first play doesn't stop the chain
  // from reaching it.
  expect(overview(game)).toEqual(['a completed', 'custom-1 completed', 'a#1 playable', 'b locked']);
});

test('what changes after a scenario of the players own counts in the next one', () => {
  const game = gameOf({ a: [], b: [] }, 'a');
  playOurs(game);
  expect(overview(game)).toEqual(['a completed', 'custom-1 completed', 'b playable']);
  // Recorded between scenarios, under the one that was just played. It replaces the physical
  // trauma from the end of that scenario with 0, while the experience stays as it was.
  game.state().setInterScenarioInvestigatorData(A, { physical: 0, mental: 2 }, 'custom-1');
  const { campaignLog } = game.process();
  expect(campaignLog.traumaAndCardData(A)).toMatchObject({ physical: 0, mental: 2, availableXp: 2 });
});

// ---- Results computed before

test('a changed answer reaches the scenarios after it', () => {
  const game = gameOf({ a: [], b: [step('x', note('b'))] }, 'a', 'b');
  const before = game.process();
  // The new input makes "a" compute again and end in a new log. "b" no longer starts from the same
  // log as before, so it can't be reused although its own answers are unchanged.
  game.state().setInterScenarioInvestigatorData(A, { mental: 1 }, 'a');
  expect(game.scenario('b').latestCampaignLog.traumaAndCardData(A).mental).toBe(1);
  // The earlier result must stay as it was: logs share what didn't change, so a change in place
  // would show up here.
  expect(before.campaignLog.traumaAndCardData(A).mental).toBeUndefined();
});

test('scenarios whose answers are the same keep their steps', () => {
  const game = gameOf({ a: [], b: [ask('q', { type: 'counter' })] }, 'a', 'b');
  const { steps } = game.scenario('a');
  game.at('b').setCount('q', 1);
  // Compares identity, not content. The steps are the same array only if the entry for "a" was
  // taken over from the previous result.
  expect(game.scenario('a').steps).toBe(steps);
  expect(overview(game)).toEqual(['a completed', 'b completed']);
});

// ---- Steps

const loop: GuideStep = {
  id: 'b',
  type: 'branch',
  loop: true,
  condition: {
    type: 'campaign_log_count',
    section: 'tally',
    id: '$count',
    options: [0, 1].map((numCondition) => ({ numCondition, steps: ['_more'] })),
  },
};
/**
 * Moves the tally that the loop tests. With options for 0 and 1, the steps run at 0 and at 1, and
 * at 2 no option fits, which ends the loop.
 */
const more = step('_more', { type: 'campaign_log_count', section: 'tally', operation: 'add', value: 1 });

test('a loop comes round until nothing is selected, each time under an id of its own', () => {
  const ids = stepIds(gameOf({ a: [loop, more] }, 'a'));
  // The first round has no number, so its inner steps end in "#undefined". Recorded answers are
  // found by step id, so these ids must stay as they are.
  expect(ids.slice(0, 7)).toEqual([
    'b',
    '_more#undefined',
    '_more#undefined_effects',
    'b#1',
    '_more#1',
    '_more#1_effects',
    'b#2',
  ]);
});

test('a loop without an end is reported, not run', () => {
  // The default option fits each count that has no option of its own, so the loop never runs out
  // and the limit on steps has to stop it.
  const game = gameOf(
    { a: [{ ...loop, condition: { ...loop.condition, default_option: { steps: ['_more'] } } } as GuideStep, more] },
    'a',
  );
  expect(() => game.process()).toThrow('Too many steps in scenario: a');
});

test('what goes wrong is told instead of the campaign', () => {
  const game = gameOf({ a: [{ id: 'r', type: 'resolution', resolution: 'R9' }] }, 'a');
  // Called directly, because this function turns the thrown error into the second value of the
  // pair.
  const result = processAllScenarios(game.options.guide, game.state(), undefined, undefined, 'en');
  expect(result).toEqual([undefined, 'Unknown resolution: R9']);
});

test('a frame shows what its button brings once it was pressed', () => {
  const frame: GuideStep = {
    id: 'f',
    type: 'border',
    steps: ['_in'],
    confirmation_text: 'Go',
    confirmation_steps: ['_then'],
  };
  const game = gameOf({ a: [frame, { id: '_in' }, { id: '_then' }] }, 'a');
  expect(stepIds(game)).not.toContain('_then');
  // The button is recorded as a decision under an id derived from the frame's, not under the
  // frame's own id.
  game.at('a').setDecision('f_read_the_thing', true);
  expect(stepIds(game).slice(0, 3)).toEqual(['f', '_in', '_then']);
});

test('effects wait until the players said whom they concern', () => {
  const game = gameOf(
    { a: [step('x', { type: 'add_card', investigator: 'any', card: '02040' }, note('at once'))] },
    'a',
  );
  // The note concerns no investigator, yet it waits too: the effects of a step are held back
  // together until the question is answered.
  expect([stepIds(game).at(-1), notes(game)]).toEqual(['x_effects', []]);
  game.at('a').setStringChoices('x_effects_investigator', { [B]: ['chosen_investigator'] });
  const { campaignLog } = game.process();
  expect([campaignLog.hasCard(A, '02040'), campaignLog.hasCard(B, '02040'), notes(game)]).toEqual([
    false,
    true,
    ['at once'],
  ]);
});

// ---- Questions

type Answered = {
  what: string;
  input: StepInput;
  /**
   * May return a promise, which the test waits for before it processes the campaign.
   */
  answer: (a: ReturnType<GuideGame['at']>) => unknown;
  before?: GuideEffect[];
  notes?: string[];
  /**
   * By investigator code. Only the fields named here are compared, while the notes have to match
   * exactly.
   */
  data?: object;
};

const choice = (id: string) => ({ id, effects: [note(id)] });
/**
 * Its condition asks for a note "x", which no case with this choice records, so it isn't offered.
 */
const hidden: GuideChoice = {
  ...choice('hidden'),
  condition: { type: 'campaign_log', section: 'campaign_notes', id: 'x', options: [{ boolCondition: true }] },
};
const rope = { section: 'supplies', id: 'rope' };
const gain = (value: number): GuideEffect => ({
  type: 'campaign_log_investigator_count',
  ...rope,
  investigator: 'all',
  operation: 'set',
  value,
});

test.each<Answered>([
  {
    what: 'a position counts the offered choices only',
    input: { type: 'choose_one', choices: [choice('first'), hidden, choice('third')] },
    // Offered are "first" at 0 and "third" at 1, as "hidden" takes no position. Counting the
    // script's choices instead would make 1 the hidden one.
    answer: (a) => a.setChoice('q', 1),
    notes: ['third'],
  },
  {
    what: 'a single choice is a yes/no question, whatever its condition',
    input: { type: 'choose_one', choices: [hidden] },
    answer: (a) => a.setDecision('q', true),
    notes: ['hidden'],
  },
  {
    what: 'a hidden choice cannot be ticked',
    input: { type: 'checklist', choices: [hidden, choice('b')] },
    answer: (a) => a.setStringChoices('q', { hidden: ['checked'], b: ['checked'] }),
    notes: ['b'],
  },
  {
    what: 'a choice taken by two investigators applies once, to both',
    input: {
      type: 'investigator_choice',
      choices: [{ id: 'x', effects: [note('x'), { type: 'earn_xp', investigator: '$input_value', bonus: 1 }] }],
    },
    // The choice's effects run once with both investigators as the input value: one note, but
    // experience for each of them.
    answer: (a) => a.setStringChoices('q', { [A]: ['x'], [B]: ['x'] }),
    notes: ['x'],
    data: { [A]: { availableXp: 1 }, [B]: { availableXp: 1 } },
  },
  {
    what: 'counts of 0 and -1 change nothing, -2 does',
    input: {
      type: 'investigator_counter',
      effects: [{ type: 'earn_xp', investigator: '$input_value', input_scale: 1 }],
    },
    answer: (a) => a.setNumberChoices('q', { [A]: [-1], [B]: [-2] }),
    data: { [B]: { availableXp: -2 } },
  },
  {
    what: 'when supplies run short somebody goes without',
    before: [gain(1)],
    input: {
      type: 'use_supplies',
      investigator: 'all',
      ...rope,
      choices: [{ boolCondition: false, effects: [{ type: 'trauma', investigator: '$input_value', mental: 1 }] }],
    },
    answer: async (a) => {
      // One rope is spent, by A. The second question then concerns B, who went without, so the
      // amounts are recorded first.
      await a.setNumberChoices('q_used', { [A]: [1], [B]: [0] });
      a.setStringChoices('q', { [B]: ['bad_thing'] });
    },
    data: { [B]: { mental: 1 } },
  },
  {
    what: 'spending nothing takes the outcome for no',
    before: [gain(1)],
    input: {
      type: 'use_supplies',
      investigator: 'choice',
      ...rope,
      choices: [
        { boolCondition: true, effects: [note('yes')] },
        { boolCondition: false, effects: [note('no')] },
      ],
    },
    // Each has a rope, but the amounts add up to 0, and that selects the outcome for false.
    answer: (a) => a.setNumberChoices('q', { [A]: [0], [B]: [0] }),
    notes: ['no'],
  },
  {
    what: "a deck row brings experience, trauma, story cards and exiled cards to its investigator's record",
    before: [{ type: 'add_card', investigator: 'all', card: '02061' }],
    input: { type: 'upgrade_decks', story_cards: ['02040'] },
    answer: async (a) => {
      // The row has the investigator's code in its id and mixes kinds of keys: "xp" and trauma by
      // name, a story card behind "story#", and an exiled card by its bare code. A loses the 02061
      // that both were given, and B keeps it.
      await a.setNumberChoices(`q#${A}`, { xp: [2], physical: [1], 'story#02040': [2], '02061': [1] });
      a.setDecision('q', true);
    },
    data: {
      [A]: { availableXp: 2, physical: 1, storyAssets: ['02040'], cardCounts: { '02040': 2 } },
      [B]: { storyAssets: ['02061'] },
    },
  },
])('$what', async ({ input, answer, before = [], notes: recorded = [], data = {} }) => {
  const game = gameOf({ a: [step('before', ...before), ask('q', input)] }, 'a');
  // The question must hold the scenario open until it is answered. Otherwise the checks below
  // could pass without the answer counting.
  expect(game.scenario('a').type).toBe('started');
  await answer(game.at('a'));
  const { campaignLog } = game.process();
  expect(game.scenario('a').type).toBe('completed');
  expect(notes(game)).toEqual(recorded);
  expect(campaignLog.campaignData.investigatorData).toMatchObject(data);
});

test('investigators are asked one after the other', () => {
  const game = gameOf(
    { a: [ask('q', { type: 'investigator_choice', special_mode: 'sequential', choices: [choice('x')] })] },
    'a',
  );
  game.at('a').setStringChoices('q', { [A]: ['x'] });
  // The second investigator's question gets the next number, so each answer has its own id.
  expect(stepIds(game).at(-1)).toBe('q#1');
  game.at('a').setStringChoices('q#1', { [B]: ['x'] });
  expect(game.scenario('a').type).toBe('completed');
});

test('who plays is known once a lead is recorded; when that is nobody, the first one leads', () => {
  const lead: GuideEffect = { type: 'scenario_data', setting: 'lead_investigator', investigator: '$input_value' };
  const game = gameOf(
    {
      a: [
        ask('q', { type: 'scenario_investigators', lead_investigator_effects: [lead] }),
        step('x', { type: 'earn_xp', investigator: 'lead_investigator', bonus: 1 }),
      ],
    },
    'a',
  );
  // B is named before A in the answer, yet A leads in the end: the order of the answer doesn't
  // decide who is first.
  game.at('a').setStringChoices('q', { [B]: ['chosen'], [A]: ['chosen'] });
  expect(game.scenario('a').type).toBe('started');
  // An empty answer is still an answer, so the scenario goes on, which it didn't while nothing was
  // recorded.
  game.at('a').setStringChoices('$lead_investigator', {});
  expect(game.process().campaignLog.campaignData.investigatorData).toEqual({ [A]: { availableXp: 1 } });
});

test('the play question comes back after each branch, until the scenario has ended', () => {
  const play = ask('$play_scenario', {
    type: 'play_scenario',
    no_resolutions: true,
    branches: [{ id: 'fight', steps: ['_f'], repeatable: true }],
  });
  const game = gameOf({ a: [play, ask('_f', { type: 'counter' })] }, 'a');
  const answers = game.at('a');
  answers.setChoice('$play_scenario', 0);
  // The branch's steps carry the number of the round that comes next: choosing at "$play_scenario"
  // leads to "_f#1", and then "$play_scenario#1" is asked.
  answers.setCount('_f#1', 1);
  answers.setChoice('$play_scenario#1', 0);
  expect(stepIds(game).at(-1)).toBe('_f#2');
  answers.setCount('_f#2', 1);
  answers.setChoice('$play_scenario#2', -2);
  expect(game.scenario('a').type).toBe('completed');
});
