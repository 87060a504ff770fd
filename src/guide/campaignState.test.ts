/*
 * Checks how recorded answers are read back and which writes the campaign state lets through. The
 * tests record inputs in a `GuideGame`, take a state from it and assert on lookups, on calls to
 * the state's spied `actions`, or on the inputs that the game holds afterwards. A state is a
 * snapshot, so a write shows only in a state taken after it.
 */
import type { GuideInput, StartScenarioInput } from '@/model/campaign';
import { GuideGame, smallGuide } from '../../test/guide/game';

const deckId = { uuid: '1', local: true };
const edits = { xp: 1, userId: 'me', exileCounts: {}, ignoreStoryCounts: {}, storyCounts: {} };

function stateOf(...inputs: GuideInput[]) {
  const game = new GuideGame({ guide: smallGuide });
  for (const input of inputs) game.record(input);
  return game.state();
}
const count = (step: string, value: number, scenario?: string): GuideInput => ({
  type: 'count',
  step,
  scenario,
  count: value,
});

test('the last answer of a scenario is in force; null, none and the empty text are the same', () => {
  // The scenario is part of the key: `a` in `s` goes from 1 to 2, while the 3 without a scenario
  // is kept apart. The null of `b` gives the same key as the empty text, so its 4 is found with
  // `''` and not with `s`.
  const state = stateOf(count('a', 1, 's'), count('a', 2, 's'), count('a', 3), { ...count('b', 4), scenario: null });
  expect([state.count('a', 's'), state.count('a'), state.count('b', ''), state.count('b', 's')]).toEqual([
    2,
    3,
    4,
    undefined,
  ]);
});

const travel = (previousScenarioId: string, nextScenario: string): StartScenarioInput => ({
  type: 'start_scenario',
  scenario: nextScenario,
  embarkData: { destination: 'x', time: 1, previousScenarioId, nextScenario, fast: false, transit: false },
});

test('a travel belongs to the scenario that it left, too', () => {
  const start = travel('a', 'b');
  const state = stateOf(count('q', 1, 'a'), start);
  const ofScenario = (id: string) =>
    state.scenarioEntries({ encodedScenarioId: id, scenarioId: id }).map(({ type }) => type);
  expect([ofScenario('a'), ofScenario('b')]).toEqual([['count', 'start_scenario'], ['start_scenario']]);
  const { embarkData } = start;
  expect([state.scenarioEmbarkData('a'), state.scenarioArriveData('b')]).toEqual([embarkData, embarkData]);
});

test('of two journeys at the same moment one leads nowhere, and its place can be travelled to later', () => {
  // Both leave `a`, so the later travel, to `two`, counts. `one` has a start input as well, but
  // its `embarkData` isn't the object that `a` was left with.
  const state = stateOf(travel('a', 'one'), travel('a', 'two'));
  expect(['one', 'two'].map((scenario) => state.startedScenario(scenario))).toEqual([false, true]);
  const start = vi.spyOn(state.actions, 'startScenario').mockImplementation(() => {});
  // Refused, as `a` was already left for `two`. The next call passes: nobody has left `two` yet,
  // and the earlier start of `one` doesn't count as started.
  state.startScenario('three', travel('a', 'three').embarkData);
  state.startScenario('one', travel('two', 'one').embarkData);
  expect(start.mock.calls.map(([scenario]) => scenario)).toEqual(['one']);
});

test.each<[what: string, change: Partial<GuideInput>, title: string | undefined]>([
  ['a deck upgrade', { choices: { xp: [0] }, deckId } as Partial<GuideInput>, 'Undo deck upgrade?'],
  [
    'a deck save that its owner claimed',
    {
      choices: { xp: [0] },
      deckId,
      deckSaved: 'then',
      deckEdits: { ...edits, type: 'save', resolved: true },
    } as Partial<GuideInput>,
    'Undo deck change?',
  ],
  ["a deck save of a script's own step", { choices: {}, deckId } as Partial<GuideInput>, 'Undo deck change?'],
  ['an answer that changed no deck', { choices: { xp: [0] } } as Partial<GuideInput>, undefined],
])('undo of %s', async (_, change, title) => {
  // The `$lead_investigator` input is recorded last, yet the undo has to judge the choice list
  // before it.
  const state = stateOf(
    { type: 'choice_list', scenario: 's', step: 'own_step#01001', choices: {}, ...change } as GuideInput,
    { type: 'string_choices', scenario: 's', step: '$lead_investigator', choices: {} },
  );
  const confirmUndo = vi.spyOn(state.actions, 'confirmUndo').mockImplementation(() => {});
  const undo = vi.spyOn(state.actions, 'undo');
  state.undo('s');
  // The upgrade row asks only after awaiting `takeBackUpgrade`, one turn later; the other rows are
  // settled within `undo` itself.
  await Promise.resolve();
  expect([confirmUndo.mock.lastCall?.[0].title, undo.mock.calls.length]).toEqual([title, title ? 0 : 1]);
});

test('an upgrade that nobody changed since goes with its answer, and no question is asked', async () => {
  const row = { type: 'choice_list', scenario: 's', step: '$upgrade_decks#01001' } as const;
  const state = stateOf({ ...row, choices: { xp: [0] }, deckId, deckSaved: 'then' });
  const takeBack = vi.spyOn(state.actions, 'takeBackUpgrade').mockResolvedValue(true);
  const undo = vi.spyOn(state.actions, 'undo');
  state.undo('s');
  // The action follows the awaited `takeBackUpgrade`, so it hasn't run yet when `undo` returns. An
  // answer of true leads straight to it, past the question.
  await vi.waitFor(() => expect(undo).toHaveBeenCalledWith('s'));
  expect(takeBack).toHaveBeenCalledWith(deckId, 'then');
});

test('what the players wrote since a scenario ended is named before it goes', () => {
  const state = stateOf(
    { type: 'decision', scenario: 's', step: 'last', decision: true },
    {
      ...{ type: 'inter_scenario', scenario: 's', investigatorData: { '01001': { mental: 1 } } },
      campaignLogEntries: ['We met at noon'],
    },
  );
  const confirmUndo = vi.spyOn(state.actions, 'confirmUndo').mockImplementation(() => {});
  state.undo('s');
  // Without the `m` flag `$` is the end of the whole message, so the trauma line must come last,
  // directly below the quoted log entry.
  expect(confirmUndo.mock.lastCall?.[0].message).toMatch(/“We met at noon”\n.*: trauma$/);
});

test('between an investigator’s row and the end of its question, the log is behind the deck', () => {
  const row = { type: 'choice_list', scenario: 's', step: '$upgrade_decks#01001', choices: {} } as const;
  const end = { type: 'decision', scenario: 's', step: '$upgrade_decks', decision: true } as const;
  expect(stateOf(row).isDeckAnswerOpen('01001')).toBe(true);
  expect(stateOf(row).isDeckAnswerOpen('01002')).toBe(false);
  expect(stateOf(row, end).isDeckAnswerOpen('01001')).toBe(false);
});

test('one undo goes back to an answer that is seen, past those that friends left on another way', () => {
  const game = new GuideGame({ guide: smallGuide });
  for (const step of ['first', 'seen', 'way', 'way_on']) game.record(count(step, 1, 'one'));
  // Three rounds are undone: `way_on` and `way` fail the test and are passed over, then `seen`
  // meets it, ends the search and goes as well.
  game.state().undo('one', ({ step }) => !step?.startsWith('way'));
  expect(game.answers.inputs.map(({ step }) => step)).toEqual(['first']);
});

test('changes between scenarios keep what was changed for the others', () => {
  const game = new GuideGame({ guide: smallGuide });
  // Each call takes a new state, since the whole record is built from what the snapshot holds: the
  // second call hands on the trauma of `01001`, the third the note as well.
  game.state().setInterScenarioInvestigatorData('01001', { mental: 1 }, 's');
  game.state().setInterScenarioCampaignLogEntries(['note'], 's');
  game.state().setInterScenarioInvestigatorData('01002', { physical: 1 }, 's');
  expect(game.answers.inputs).toEqual([
    {
      type: 'inter_scenario',
      scenario: 's',
      investigatorData: { '01001': { mental: 1 }, '01002': { physical: 1 } },
      campaignLogEntries: ['note'],
    },
  ]);
});

test('a second press records no second start, before or after the first one shows', () => {
  const game = new GuideGame({ guide: smallGuide });
  const first = game.state();
  // The first two rounds press on one snapshot that never shows a start, so only the remembered
  // request can stop the second press. The last entry takes its snapshot when called, after both
  // starts were recorded, and there the recorded inputs stop it.
  for (const state of [() => first, () => first, () => game.state()]) {
    state().startScenario('one');
    state().startCustomSideScenario({ scenarioId: 'one', encodedScenarioId: 'one' }, 'Detour', 1);
  }
  expect(game.answers.inputs.map(({ type }) => type)).toEqual(['start_scenario', 'start_side_scenario']);
});
