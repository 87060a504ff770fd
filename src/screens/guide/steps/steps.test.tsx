/*
 * Draws guide steps through StepsComponent inside a real game state and reads the resulting page
 * text. Most tests go through show, which puts the steps behind a question of who plays, answers
 * it for 01001 and hands back the game and a reader of the text. A test then presses buttons or
 * records answers in the game and reads again. The last test instead plays a shipped campaign and
 * compares two drawings of the same steps.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { GuideStep } from '@/content/guides/stepTypes';
import type { LogEntrySet } from '@/content/guides/types';
import { TRIAL } from '@/model/cycles';
import { GameContexts } from '../../../../test/guide/GameContexts';
import { GuideGame, guideOf, guideOfSteps, shippedGuide } from '../../../../test/guide/game';
import { playOn, playUntil } from '../../../../test/guide/player';
import { SeededRandom } from '../../../../test/guide/random';
import { StepsComponent } from './StepsComponent';

// vi.mock is hoisted above the imports, so the factory has to load the replacement engine itself.
vi.mock('@/carddb/engine', async () => (await import('../../../../test/sqlite')).engineModule);

const PLACE = { componentId: 'screen', width: 390, switchCampaignScenario: () => {} };
/**
 * "rats" holds #X# twice because a count fills the first mark and leaves the second: 2 gives
 * "there are 2 of #X#". There is no entry "snow", which a test below relies on for its unknown
 * entry.
 */
const LOG: LogEntrySet = {
  campaignId: 'small',
  supplies: [],
  sections: [
    {
      section: 'campaign_notes',
      entries: [
        { id: 'rain', text: 'it rained.' },
        { id: 'rats', text: 'there are #X# of #X#' },
        { id: 'guest', text: '#name# stayed.' },
      ],
    },
  ],
};
/**
 * The guide's own cards. Log sentences take the name Ann from here, while the choosers and the
 * sentence about earning a card say "Card 01001".
 */
const CARDS = [
  { code: '99001', name: 'The Lamp' },
  { code: '01001', name: 'Ann' },
];

const draw = (game: GuideGame, scenarioId: string) =>
  render(
    <GameContexts game={game} scenarioId={scenarioId}>
      {({ steps }) => <StepsComponent {...PLACE} steps={steps} />}
    </GameContexts>,
  );

/** The steps in a scenario that 01001 plays alone. The card database is empty. */
async function show(...steps: GuideStep[]) {
  // Stands before the steps under test, since their effects need to know who takes part.
  const who: GuideStep = { id: 'who', type: 'input', input: { type: 'scenario_investigators' } };
  const game = new GuideGame({
    guide: guideOf(guideOfSteps({ a: [who, ...steps], b: [] }, { cards: CARDS }).campaign, LOG),
  });
  // The setup and then "a" are started before the answer is recorded, and the answer before
  // anything is drawn, so the page opens with the investigator already settled.
  for (const scenario of ['$campaign_setup', 'a']) game.record({ type: 'start_scenario', scenario });
  game.at('a').setStringChoices('who', { '01001': ['chosen'] });
  const { container } = draw(game, 'a');
  // Waits for the first step to appear, so that a test may read the text at once. The text is
  // returned as a function because it changes with each answer.
  await screen.findByText('Investigators');
  return { game, shown: () => container.textContent };
}

/**
 * The id matters: the key of an answer to such an effect begins with it, as in
 * "do_effects_investigator" below.
 */
const effects = (...list: GuideEffect[]): GuideStep => ({ id: 'do', effects: list });
const rain = { type: 'campaign_log', section: 'campaign_notes', id: 'rain' } as const;
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

test('a step of an unknown type, or one that fails, leaves the others', async () => {
  // Failures are expected here and would otherwise fill the test output. The hologram is a type
  // nobody draws, while the table is a known type that lacks its contents.
  const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { shown } = await show(
    { id: 'a', text: 'Before.' },
    { id: 'b', type: 'hologram' } as never,
    { id: 'c', type: 'table' } as never,
    { id: 'd', text: 'After.' },
  );
  // Asks for the notice at least once between the two texts; "After." proves that the failures did
  // not take the rest of the page with them.
  expect(shown()).toMatch(/Before\.This part of the guide can't be shown.*After\./);
  complaints.mockRestore();
});

test('who was just killed is offered no card', async () => {
  await show(
    { id: 'killed', effects: [{ type: 'trauma', investigator: 'all', killed: true }] },
    effects({ type: 'add_card', investigator: 'any', card: '99001' }),
  );
  // The heading has to be there first, or the missing radio buttons would prove nothing but a page
  // still loading.
  await screen.findByText('Choose Investigator');
  expect(screen.queryByRole('radio')).toBeNull();
});

// The option is for a false condition, so "Yes" means that the entry is missing. Crossing out an
// entry makes it count as missing again.
test.each<[string, GuideEffect[], string]>([
  ['not recorded', [], 'Yes'],
  ['recorded', [rain], 'No'],
  ['crossed out', [rain, { ...rain, cross_out: true }], 'Yes'],
])('a branch that asks whether an entry is missing: %s', async (_, before, mark) => {
  await show(effects(...before), {
    id: 'check',
    type: 'branch',
    condition: { ...rain, options: [{ boolCondition: false }] },
  });
  expect(screen.getByRole('img', { name: /^(Yes|No)$/ }).getAttribute('aria-label')).toBe(mark);
});

// Each row gives the steps and a part of the page text they must lead to. Card 99001 is named from
// the guide when earned, but its removal reports it missing, as the card database is empty.
test.each<[string, GuideStep[], string]>([
  [
    'a count in its entry',
    [
      effects({ type: 'campaign_log_count', section: 'campaign_notes', id: 'rats', operation: 'set', value: 2 }),
      { id: 'check', type: 'branch', condition: { type: 'campaign_log_count', section: 'campaign_notes', id: 'rats' } },
    ],
    'Check Campaign Log. Because there are 2 of #X#',
  ],
  ['an entry without a text', [effects({ ...rain, id: 'snow' })], 'Unknown campaign log campaign_notes.'],
  [
    'whom an entry records',
    [effects({ ...rain, type: 'campaign_log_cards', id: 'guest', cards: '$all_investigators' })],
    'record that Ann stayed.',
  ],
  ["a card of the guide's own", [effects({ type: 'add_card', investigator: 'all', card: '99001' })], 'earns The Lamp.'],
  ['its removal', [effects({ type: 'remove_card', investigator: 'all', card: '99001' })], 'Missing card #99001.'],
])('tells %s', async (_, steps, sentence) => {
  const { shown } = await show(...steps);
  // The sentence may come later than the first drawing, so it is polled for; act lets pending
  // React updates finish before each reading.
  await expect.poll(() => act(async () => shown())).toContain(sentence);
});

test('tells each of the cards that players mark for the log', async () => {
  // With "$input_value" the entries are not fixed in the guide but are the cards marked in the
  // answer.
  const record: GuideEffect = { type: 'campaign_log_cards', section: 'campaign_notes', id: '$input_value' };
  const choices = [{ id: 'x', text: 'Met', effects: [record] }];
  const { game, shown } = await show({ id: 'mark', type: 'input', input: { type: 'card_choice', query: [], choices } });
  // The Lamp is expected before Ann although it is written second: JavaScript lists integer-like
  // keys first, and "99001" is one, while "01001" with its leading zero is not.
  await act(async () => game.at('a').setStringChoices('mark', { '01001': ['x'], '99001': ['x'] }));
  await expect.poll(() => act(async () => shown())).toMatch(/record The Lamp\..*record Ann\./);
});

// In each row the effect has nobody to choose or nothing to show, which must not leave the player
// stuck.
test.each<[string, GuideEffect]>([
  ['nobody resigned', { type: 'add_card', investigator: 'any_resigned', card: '99001' }],
  ['the card is missing', { type: 'add_card', investigator: 'any', card: '00000' }],
  ['the effect is hidden', { type: 'remove_card', investigator: 'choice', card: '00000', hidden: true }],
  ['nobody is there to suffer', { type: 'trauma', investigator: 'resigned', mental_or_physical: 1 }],
])('the effects after a choice wait for it, and the player can go on when %s', async (_, effect) => {
  // The choice stands between two plain effects: the token above it shows at once, the log entry
  // below it after Continue.
  const { shown } = await show(effects({ type: 'add_chaos_token', tokens: ['-1'] }, effect, rain));
  await screen.findByTestId('open-question');
  expect(shown()).toContain('Add -1');
  expect(shown()).not.toContain('it rained');
  await press('Continue');
  expect(shown()).toMatch(/it rained.*Done/);
});

test('a friend was faster to choose who gets a card: whoever had chosen another is told', async () => {
  const { game, shown } = await show(effects({ type: 'add_card', investigator: 'any', card: '99001' }));
  const choose = (id: string, ...codes: string[]) =>
    act(async () => game.at('a').setStringChoices(id, Object.fromEntries(codes.map((code) => [code, ['chosen']]))));
  // Answers the first question anew with two investigators, so that there is a real choice between
  // them.
  await choose('who', '01001', '01002');
  fireEvent.click(await screen.findByRole('radio', { name: /Card 01002/ }));
  await press('Continue');
  // The player's own answer, 01002, must not bring up the notice.
  expect(shown()).not.toContain('Another player');
  // Recorded straight in the game, as an answer that arrives from elsewhere would be. It names
  // 01001, not the 01002 chosen here, and that difference is what the notice tells.
  await choose('do_effects_investigator', '01001');
  expect(shown()).toMatch(/Card 01001 earns The Lamp\.Another player has answered/);
});

test('a frame shows more once it is confirmed, until that is undone; an earlier scenario offers nothing', async () => {
  const { game, shown } = await show(
    { id: 'frame', type: 'border', steps: [], confirmation_text: 'Read on', confirmation_steps: ['_secret'] },
    { id: '_secret', title: 'Secret', text: 'The butler.', border_only: true },
  );
  await press('Read on');
  // Comparing the whole list of matches shows that the secret step is drawn once, inside the frame
  // and not again in its own place, and that the button is gone.
  expect(shown()?.match(/Secret|The butler|Read on/g)).toEqual(['Secret', 'The butler']);
  act(() => game.at('a').undo());
  expect(shown()?.match(/Secret|The butler|Read on/g)).toEqual(['Read on']);
  // Starting "b" turns "a" into an earlier scenario, whose open confirmation must no longer be
  // offered.
  act(() => game.record({ type: 'start_scenario', scenario: 'b' }));
  expect(shown()).not.toContain('Read on');
});

test('the steps that are not drawn again after an answer or an undo read as if they were', async () => {
  const game = new GuideGame({ guide: await shippedGuide(TRIAL) });
  // A fixed seed makes the same choices in each run, so a failure can be repeated.
  const random = new SeededRandom(3);
  // Processes the game afresh at each call, so it follows answers and undos; it is undefined while
  // no scenario is under way.
  const current = () => game.process().scenarios.find(({ type }) => type === 'started')?.id.encodedScenarioId;
  playUntil(game, () => current() === 'archive');
  render(
    <GameContexts game={game} scenarioId="archive">
      {({ steps }) =>
        // a list that is not the scenario's own is always drawn whole
        [steps, [...steps]].map((list) => (
          <article key={`${list === steps}`}>
            <StepsComponent {...PLACE} steps={list} />
          </article>
        ))
      }
    </GameContexts>,
  );
  // The first article gets the scenario's own list and may keep settled steps; the second gets a
  // copy and serves as the standard.
  const [kept, whole] = screen.getAllByRole('article');
  while (current() === 'archive') {
    await act(async () => void playOn(game, random, { undoes: 0.15 }));
    // Compared after each move, so a step wrongly kept shows up at the move that should have
    // changed it. Waiting allows for one of the two filling in later than the other.
    await waitFor(() => expect(kept?.textContent).toBe(whole?.textContent));
  }
});
