/*
 * Drives the guide's prompts as a player would and checks both what the screen offers and what
 * gets recorded. The ask helper puts a first question, whose answer is kept under the id q; more
 * questions can follow through next, and the campaign log is prepared through effects and own. The
 * tests then press controls by their label and read the answers back. Timers are faked, so time is
 * let pass explicitly. A submit text in parentheses goes with an answer that can't be sent as it
 * stands.
 */
import { fireEvent, screen, within } from '@testing-library/react';
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { GuideChoice, StepInput } from '@/content/guides/inputTypes';
import type { LatestDeckModel } from '@/model/views';
import { shell } from '@/ui/navigation/shell';
import { ANN, ask, BOB, CID, control, count, isOff, pass, press, submitText } from '../../../../test/guide/asking';
import { GuideGame, INVESTIGATORS, smallGuide } from '../../../../test/guide/game';

// The factory imports its module itself, because vi.mock is hoisted above the imports of the file
// and can't rely on one of them.
vi.mock('@/carddb/engine', async () => (await import('../../../../test/sqlite')).engineModule);
beforeAll(() => void vi.useFakeTimers());

const choice = (id: string, more?: Partial<GuideChoice>): GuideChoice => ({ id, text: id, ...more });
/**
 * Asks the log for an entry that none of these tests writes, so a choice with this condition can't
 * be taken.
 */
const FAILS = {
  condition: { type: 'campaign_log', section: 'campaign_notes', id: 'absent', options: [{ boolCondition: true }] },
} satisfies Partial<GuideChoice>;
const named = (name: string) => new RegExp(`^${name}`);
/**
 * Adds to a count in the supplies section for the investigator whose effects are run, whose code
 * takes the place of $input_value.
 */
const holds = (value: number, id = 'rope'): GuideEffect => ({
  type: 'campaign_log_investigator_count',
  section: 'supplies',
  id,
  investigator: '$input_value',
  operation: 'add',
  value,
});

describe('one of several choices', () => {
  // a is hidden and b fails its condition, which the prompt treats differently: a still takes up a
  // number when the answer is recorded, b does not.
  const choices = [choice('a', { hidden: true }), choice('b', FAILS), choice('c'), choice('d')];

  test.each([false, true])(
    'is recorded by its place among those whose condition holds (all shown: %s)',
    async (all) => {
      const { answers } = await ask({ type: 'choose_one', choices, show_hidden_choices: all });
      expect(screen.getAllByRole('radio').map((row) => [row.textContent, isOff(row)])).toEqual([
        ...(all ? [['b', true]] : []),
        ['c', false],
        ['d', false],
      ]);
      await press('d', 'radio');
      await press('Continue');
      // The hidden a counts as 0, b is skipped and c is 1, so d is 2 whether or not b was on
      // screen.
      expect(answers().choice('q')).toBe(2);
      expect(screen.queryByText('c')).toBeNull();
      expect(screen.queryByRole('button')).toBeNull();
    },
  );

  test.each([
    ['c', 'Continue'],
    ['b', '(Continue)'],
  ])('with the default %s the button is %s', async (default_choice, text) => {
    await ask({ type: 'choose_one', choices, default_choice, show_hidden_choices: true });
    expect(submitText()).toBe(text);
  });

  test('the guide goes on where none can be taken', async () => {
    // If the guide took the hidden choice after all, its effect would show up as experience, so a
    // total of 0 proves that none was applied.
    const earn: GuideEffect = { type: 'earn_xp', investigator: 'all', bonus: 1 };
    const { game, log } = await ask({
      type: 'choose_one',
      choices: [choice('a', { hidden: true, effects: [earn] }), choice('b', FAILS)],
    });
    await press('Continue');
    expect([game.scenario('a').type, log().totalXp('01001')]).toEqual(['completed', 0]);
  });

  test('yes or no is recorded by the first press, and has no undo', async () => {
    // A lone choice is asked as yes or no and stored as a decision, not as a place in a list, and
    // it needs no Continue.
    const { answers } = await ask({ type: 'choose_one', choices: [choice('Really?')] });
    expect(screen.queryByRole('button', { name: 'Undo' })).toBeNull();
    await press('No');
    expect(answers().decision('q')).toBe(false);
  });
});

describe('a question about a card', () => {
  const input: StepInput = {
    type: 'investigator_choice',
    investigator: 'all',
    in_deck: '01000',
    choices: [{ id: 'x' }],
  };
  // Fills in just the slots of the card in question. An investigator left out of held has no deck
  // at all, which is another case than a deck with 0 copies.
  const decks = (held: Record<string, number>) => () =>
    Object.fromEntries(
      Object.entries(held).map(([code, count]) => [
        code,
        { deck: { slots: { '01000': count } } } as unknown as LatestDeckModel,
      ]),
    );

  test('is put to those whose deck holds it', async () => {
    const { answers } = await ask(input, { decks: decks({ '01001': 1, '01002': 0 }) });
    expect(screen.getAllByRole('checkbox')).toHaveLength(1);
    await press('Continue');
    expect(answers().stringChoices('q')).toEqual({ '01001': ['x'] });
  });

  test('is passed over where no deck does, and an undo takes back the answer before it', async () => {
    // Nobody can answer the second question, so undo must not stop there: a single one reopens the
    // counter q.
    const { game } = await ask({ type: 'counter' }, { next: [input], decks: decks({ '01001': 0 }) });
    await press('Continue');
    expect(game.scenario('a').type).toBe('completed');
    game.at('a').undo();
    expect(game.scenario('a').steps.at(-1)?.step.id).toBe('q');
  });
});

// useUndo ignores a press that comes less than 500 ms after the last undo: at 300 the second press
// is dropped, at 600 it takes back another answer.
test.each([
  [300, 1],
  [600, 2],
])('two presses of undo %i ms apart take back %i', async (apart, taken) => {
  const counter = { type: 'counter', text: 'Clues' } as const;
  const { game } = await ask(counter, { next: [counter, counter] });
  await count('Clues', 2);
  await press('Continue');
  await press('Continue');
  const before = game.answers.inputs.length;
  fireEvent.click(control('Undo'));
  await pass(apart);
  await press('Undo');
  expect(before - game.answers.inputs.length).toBe(taken);
  // the question that is open again still holds what was entered
  expect(control('Clues', 'spinbutton').getAttribute('aria-valuenow')).toBe(taken === 2 ? '2' : '0');
});

test.each([
  ['checklist', 'checkbox'],
  ['choose_one', 'radio'],
] as const)('a %s shows what later scenarios tell only on demand', async (type, role) => {
  // The log has scenario a begun and nothing of later, so b counts as a spoiler, while c has no
  // toldIn and shows in any case.
  const begun: GuideEffect = { type: 'scenario_data', setting: 'scenario_status', status: 'started' };
  const choices = [choice('a', { toldIn: ['a'] }), choice('b', { toldIn: ['later'] }), choice('c')];
  const { answers } = await ask({ type, choices }, { effects: [begun] });
  const rows = () => screen.getAllByRole(role).map((row) => row.textContent?.at(-1));
  expect(rows()).toEqual(['a', 'c']);
  await press('Show all (spoilers)');
  expect(rows()).toEqual(['a', 'b', 'c']);
  await press('b', role);
  await press('Continue');
  if (type === 'checklist') expect(answers().stringChoices('q')).toEqual({ b: ['checked'] });
  else expect(answers().choice('q')).toBe(1);
  expect(screen.getByText('b')).toBeTruthy();
});

describe('check lists', () => {
  test('the minimum is at most what is offered', async () => {
    const choices = [choice('a'), choice('x', FAILS), choice('[skull]')];
    // x can't be taken, which leaves two choices, so the minimum of 3 drops to 2: one check is too
    // few, two are enough.
    const { answers } = await ask({ type: 'checklist', choices, min: 3, max: 4 });
    await press('a', 'checkbox');
    expect(submitText()).toBe('(Not enough)');
    await press('skull', 'checkbox');
    await press('Continue');
    expect(answers().stringChoices('q')).toEqual({ a: ['checked'], '[skull]': ['checked'] });
  });

  test('the app draws different choices, each again on a further press', async () => {
    // With two choices and one to draw, a further press has to bring up the other one, so the
    // answer can be predicted without fixing the random source.
    const { answers } = await ask({ type: 'checklist', choices: [choice('a'), choice('b')], random: true, max: 1 });
    await press('Yes');
    expect(submitText()).toBe('(Select more)');
    await press('Tap to draw');
    const first = screen.getByText(/^[ab]$/).textContent;
    await press(/^[ab]$/);
    await press('Continue');
    expect(answers().stringChoices('q')).toEqual({ [first === 'a' ? 'b' : 'a']: ['checked'] });
  });

  const withLead: StepInput = { type: 'scenario_investigators', lead_investigator_effects: [] };
  const lead = () => screen.getByRole('radio', { checked: true }).getAttribute('aria-label');

  test('the lead moves on only when they leave, or on a press', async () => {
    const { answers } = await ask(withLead);
    expect(lead()).toContain(CID);
    await press(named(CID), 'checkbox');
    // Checking CID again doesn't bring the lead back: it passed to ANN when CID was unchecked, and
    // stays there.
    await press(named(CID), 'checkbox');
    expect(lead()).toContain(ANN);
    await press(`Lead Investigator: ${BOB}`, 'radio');
    await press(named(ANN), 'checkbox');
    await press('Continue');
    expect(answers().stringChoices('q')).toEqual({ '01002': ['chosen'], '60101': ['chosen'] });
    expect(answers().stringChoices('$lead_investigator')).toEqual({ '01002': ['lead'] });
  });

  test('a scenario needs an investigator, also in a campaign that has none', async () => {
    await ask(withLead, { options: { investigators: [] } });
    expect([!!screen.getByText('None'), submitText()]).toEqual([true, '(Not enough)']);
  });
});

describe('choices of investigators', () => {
  test('one after the other, each under an id of their own', async () => {
    const choices = [
      { id: 'a', text: 'Left' },
      { id: 'b', text: 'Right' },
    ];
    // The first question keeps the plain id q and the third becomes q#2, so the number counts from
    // 0 in the order of asking, here with CID first and BOB last.
    const { answers } = await ask({ type: 'investigator_choice', special_mode: 'sequential', choices });
    await press('Continue');
    await press('Continue');
    expect(within(screen.getByTestId('open-question')).getByText(BOB)).toBeTruthy();
    await press('Right', 'radio');
    await press('Continue');
    expect(['q', 'q#2'].map(answers().stringChoices)).toEqual([{ '60101': ['a'] }, { '01002': ['b'] }]);
  });

  test('whoever is offered nothing holds nobody up', async () => {
    const seekers = { type: 'investigator', investigator_data: 'faction', options: [{ condition: 'seeker' }] } as const;
    const choices = ['a', 'b'].map((id) => ({
      id,
      text: id,
      condition: { ...seekers, options: [...seekers.options] },
    }));
    const { answers } = await ask({ type: 'investigator_choice', special_mode: 'detailed', choices });
    await press('Continue');
    // Just 01002 meets the condition; the others have no choice to make and must not keep the
    // answer from being sent. The first choice offered stands unless it is changed.
    expect(answers().stringChoices('q')).toEqual({ '01002': ['a'] });
  });

  test('with nobody to choose the guide goes on', async () => {
    const { answers } = await ask({
      type: 'investigator_choice',
      investigator: 'any',
      condition: { type: 'has_card', card: 'nobody', investigator: 'each', options: [{ boolCondition: true }] },
      choices: [{ id: 'a', text: 'Who?' }],
    });
    await press('Continue');
    // An empty record is not a missing one: a prompt that finds no answer under its id stays open.
    expect(answers().stringChoices('q')).toEqual({});
  });
});

describe('counters', () => {
  test('a long-lived one records each press, and undo takes one back', async () => {
    const { answers } = await ask({ type: 'counter', text: 'Doom', long_lived: true });
    await count('Doom', 2);
    // Presses are kept under q#live while the counter is open; Continue writes the final count
    // under q.
    expect(answers().count('q#live')).toBe(2);
    await press('Undo');
    await press('Continue');
    expect(answers().count('q')).toBe(1);
  });

  test('an investigator can give back no more than they hold', async () => {
    const { answers } = await ask(
      { type: 'investigator_counter', investigator_count_min: 'supplies' },
      { own: { '01001': [holds(1, '$count')] } },
    );
    await count(ANN, -1);
    // The one that ANN holds lets her count go down to -1, and the others hold none, so no row has
    // a minus button left.
    expect(screen.queryByRole('button', { name: '−' })).toBeNull();
    await press('Continue');
    expect(answers().numberChoices('q')).toEqual({ '01001': [-1], '01002': [0], '60101': [0] });
  });
});

describe('supplies', () => {
  const useRope: StepInput = { type: 'use_supplies', investigator: 'all', section: 'supplies', id: 'rope' };

  test('are bought within the points, and a single one is held once', async () => {
    // One player means the first entry of points, 5. Rope is already held and can't be bought
    // again; food at 2 apiece fits twice and leaves 1, so a third copy is refused.
    const supplies = [
      { id: 'rope', name: 'Rope', cost: 1 },
      { id: 'food', name: 'Food', cost: 2, multiple: true },
    ];
    const { answers } = await ask(
      { type: 'supplies', section: 'supplies', supplies, points: [5] },
      { own: { '01001': [holds(1)] }, options: { investigators: INVESTIGATORS.slice(0, 1) } },
    );
    expect(isOff(control('Rope', 'switch'))).toBe(true);
    await count('Food', 3);
    await press('Continue');
    expect(answers().supplies('q')).toEqual({ '01001': { food: 2 } });
  });

  test('the group uses what it has, and names those who go without', async () => {
    // Three players share one rope: the group has to use that one, then name the two who go
    // without. Three names are too many, and two complete the step.
    const { game, answers } = await ask(useRope, { own: { '01001': [holds(1)] } });
    expect(submitText()).toBe('(Not enough)');
    await count(ANN, 1);
    await press('Continue');
    for (const name of [ANN, BOB, CID]) await press(named(name), 'checkbox');
    expect(submitText()).toBe('(Too many)');
    await press(named(ANN), 'checkbox');
    await press('Continue');
    expect(answers().stringChoices('q')).toEqual({ '01002': ['bad_thing'], '60101': ['bad_thing'] });
    expect(game.scenario('a').type).toBe('completed');
  });

  test('with enough for all nobody is named, and the eliminated use nothing', async () => {
    const dies: GuideEffect = { type: 'trauma', investigator: '$input_value', killed: true };
    const { game } = await ask(useRope, {
      own: { '01001': [holds(2)], '01002': [holds(1)], '60101': [holds(1), dies] },
    });
    // CID is killed, so their rope can't be used and their counter has no buttons. The two of ANN
    // and the one of BOB leave nobody short.
    expect(within(control(CID, 'spinbutton')).queryByRole('button')).toBeNull();
    await count(ANN, 2);
    await count(BOB, 1);
    await press('Continue');
    expect(game.scenario('a').type).toBe('completed');
  });
});

test('partners go along with one investigator each, and come back hurt', async () => {
  const condition = { section: 'crew', partner: 'any', status: ['alive' as const], options: [{ boolCondition: true }] };
  const resolute: GuideEffect = {
    type: 'partner_status',
    partner: '$fixed_partner',
    fixed_partner: '08001',
    status: 'resolute',
    operation: 'add',
  };
  const { answers, log } = await ask(
    { type: 'investigator_choice_partner', condition },
    { effects: [resolute], next: [{ type: 'partner_trauma', section: 'crew' }] },
  );
  // Opens the investigator's row, then picks a partner. The radio role keeps a partner apart from
  // an investigator whose label starts the same way.
  const take = async (investigator: string, partner: string) => {
    await press(named(investigator));
    await press(named(partner), 'radio');
  };
  await take(ANN, 'Ann');
  await take(BOB, 'Ann');
  // A partner can't go with two investigators, so the answer is held back until one of them lets
  // go.
  expect(submitText()).toBe('(Fix duplicates)');
  await take(BOB, 'None');
  await press('Continue');
  expect(answers().stringChoices('q')).toEqual({ '01001': ['08001'] });
  await count('Damage', 6);
  await press('Continue');
  // Six points of damage are asked for but 5 reach the log, so the count stops at a limit for this
  // partner.
  expect(log().traumaAndCardData('08001').physical).toBe(5);
});

describe('the hub', () => {
  test('records a branch by its place among all, and comes back', async () => {
    // Unlike in the single choice above, a branch whose condition fails still takes up a number,
    // so Fight is 1 although it is the one branch on screen.
    const { answers } = await ask({ type: 'play_scenario', branches: [choice('Hide', FAILS), choice('Fight')] });
    expect(screen.queryByText('Hide')).toBeNull();
    await press('Fight');
    expect(answers().choice('q')).toBe(1);
    expect(control(/^Scenario Ended/)).toBeTruthy();
  });

  test('leads from "Other." to a note in the players’ words', async () => {
    const { log } = await ask({ type: 'play_scenario', campaign_log: [choice('gone', FAILS), choice('seen')] });
    await press('Edit campaign log');
    await press('Other.', 'radio');
    await press('Continue');
    const field = screen.getByRole('textbox');
    // Enter in an empty field must not record a note; once there is text, the same key submits it.
    fireEvent.keyDown(field, { key: 'Enter' });
    expect(submitText()).toBe('(Continue)');
    fireEvent.change(field, { target: { value: 'we ran' } });
    fireEvent.keyDown(field, { key: 'Enter' });
    expect(log().sections.campaign_notes?.entries).toMatchObject([{ text: 'we ran' }]);
  });
});

test('a linked campaign sends its message once, and waits for the other', async () => {
  const pop = vi.spyOn(shell, 'pop').mockImplementation(() => {});
  const { game } = await ask(
    { type: 'send_campaign_link', id: 'post', decision: 'a' },
    {
      linked: new GuideGame({ guide: smallGuide }),
      next: [{ type: 'receive_campaign_link', id: 'post', choices: [] }],
    },
  );
  // The match also covers the length of the list, so a message sent twice would fail here.
  expect(game.answers.inputs.filter(({ type }) => type === 'campaign_link')).toMatchObject([{ decision: 'a' }]);
  await press('Close');
  expect(pop).toHaveBeenCalledWith('screen');
});

describe('another player answers', () => {
  const choices = [choice('a'), choice('b')];
  const isTold = () => !!screen.queryByText(/^Another player has answered/);

  // The notice is due when a draft is lost, as with b checked and a recorded. A draft equal to the
  // answer, or no draft, loses nothing.
  test.each([
    [true, 'b', { a: ['checked'] }],
    [false, 'b', { b: ['checked'] }],
    [false, undefined, { a: ['checked'] }],
  ])('it is told (%s) that %s, which was checked but not sent, is dropped for %j', async (told, checked, answer) => {
    const { answers } = await ask({ type: 'checklist', choices });
    if (checked) await press(checked, 'checkbox');
    answers().setStringChoices('q', answer);
    await pass(100);
    expect(isTold()).toBe(told);
  });

  test('a line that was sent may stand among those of others', async () => {
    const { answers } = await ask({ type: 'text_box' });
    fireEvent.change(screen.getByRole('textbox'), { target: { value: 'We met' } });
    await press('Continue');
    const told = [];
    // The first text still holds the line that was sent, so nothing is told; the second has lost
    // it, and the notice appears.
    for (const text of ['They left\nWe met', 'They left']) {
      answers().setText('q', text);
      await pass(100);
      told.push(isTold());
    }
    expect(told).toEqual([false, true]);
  });
});
