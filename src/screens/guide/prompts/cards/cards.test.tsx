/*
 * Runs the card prompts against a small card database, from the question on screen to the recorded
 * answer. `ask` puts up a question and gives access to its answers, and `selector` stands in for
 * the card selector screen by calling the callback it would have been given. The cards, decks and
 * base question are shared, and single tests vary the question.
 */
import { act, screen } from '@testing-library/react';
import type { CardChoiceInput } from '@/content/guides/inputTypes';
import type { LatestDeckModel } from '@/model/views';
import { cardDatabase } from '@/state/cards/database';
import type { ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { databaseWith } from '../../../../../test/cardDatabase';
import { ask, control, count, isOff, pass, press, submitText } from '../../../../../test/guide/asking';
import { servedCard } from '../../../../../test/servedCards';

/**
 * Unique unless told otherwise, since the shared question asks for unique allies.
 */
const ally = (code: string, is_unique = true) => servedCard({ code, real_traits: 'Ally.', is_unique });

beforeAll(async () => {
  const db = await databaseWith([
    ally('c1'),
    ally('c2'),
    ally('c3'),
    ally('c4', false),
    ally('c5'),
    servedCard({ code: 'c6' }),
  ]);
  // Sends the app's card reads to the test database.
  vi.spyOn(cardDatabase(), 'getCards').mockImplementation((...query) => db.getCards(...query));
  vi.useFakeTimers();
});

const slots = { c1: 1, c2: 1, c3: 1, c4: 1, c6: 1 };
/**
 * Only 01001 has a deck. "Choose additional" appears when someone in the scenario has none, and
 * the tests below rely on that button.
 */
const decks = () => ({ '01001': { deck: { slots } } as unknown as LatestDeckModel });
/**
 * From the deck only c3 passes: c1 and c2 are excluded, c4 isn't unique and c6 isn't given the
 * trait. The second item brings c1 back and finds c3 once more.
 */
const allies: CardChoiceInput = {
  type: 'card_choice',
  query: [{ source: 'deck', traits: ['Ally'], unique: true, exclude_code: ['c1', 'c2'] }, { code: ['c1', 'c3'] }],
  choices: [{ id: 'lost', text: 'Lost' }],
};

/** Opens the selector, and gives what reports its picks. */
async function selector() {
  const push = vi.spyOn(shell, 'push').mockImplementation(() => '');
  await press('Choose additional');
  // The third argument of `push` holds the screen's props, among them `onSelect`.
  const opened = push.mock.lastCall?.[2] as ScreenProps['Guide.CardSelector'];
  return async (...codes: string[]) => {
    act(() => opened.onSelect(codes, []));
    await pass(100);
  };
}

test('each card that an item finds is offered once, and one added by hand comes last and checked', async () => {
  const { answers } = await ask(allies, { decks });
  await (await selector())('c5');
  const rows = screen.getAllByRole('checkbox');
  // The last two characters of a row's text are the card's code.
  expect(rows.map((row) => [row.textContent?.slice(-2), row.getAttribute('aria-checked')])).toEqual([
    ['c1', 'false'],
    ['c3', 'false'],
    ['c5', 'true'],
  ]);
  await press('Continue');
  expect(answers().stringChoices('q')).toEqual({ c5: ['lost'] });
});

test('a card that was counted and then taken off the list is not recorded', async () => {
  const { answers } = await ask({ ...allies, include_counts: true }, { decks });
  const pick = await selector();
  await pick('c5');
  await count('Card c5', 1);
  await count('Card c3', 3);
  // Calling it without codes reports an empty selection, which takes c5 off the list again.
  await pick();
  await press('Continue');
  // c1 was left alone and is recorded as zero, c3 stops at 2 although 3 was asked for, and c5
  // leaves no trace.
  expect(answers().numberChoices('q')).toEqual({ c1: [0], c3: [2] });
});

test('with several choices each card starts on the first, although it is read later', async () => {
  // No decks are passed here, so the rows are those of the item that names its codes, c1 and c3.
  const { answers } = await ask({ ...allies, choices: [...allies.choices, { id: 'kept', text: 'Kept' }] });
  await press(/^Card c3/);
  await press('Kept', 'radio');
  await press('Continue');
  expect(answers().stringChoices('q')).toEqual({ c1: ['lost'], c3: ['kept'] });
});

test('a prologue character whose card is missing is dealt a card all the same', async () => {
  const { answers } = await ask({
    type: 'prologue_randomizer',
    random_only: true,
    choices: [{ id: 'c1' }, { id: 'gone', text: 'Marta' }],
    options: [{ condition: 'sun' }, { condition: 'moon' }],
  });
  await press(/^Card c1/);
  // With one of two characters dealt to, the button is still disabled.
  expect(submitText()).toBe('(Continue)');
  await press(/^Marta/);
  await press('Continue');
  // Sorted because the draw decides who gets which card; what matters is that both are dealt, once
  // each.
  expect(
    Object.values(answers().stringChoices('q') ?? {})
      .flat()
      .sort(),
  ).toEqual(['moon', 'sun']);
});

test('random locations are drawn once each, and going on returns to the question before', async () => {
  const { answers } = await ask(
    { type: 'choose_one', choices: [{ id: 'look', text: 'Look?' }] },
    { next: [{ type: 'random_location', cards: ['c1', 'c2'], multiple: true }] },
  );
  await press('Yes');
  await press('Draw location');
  await press('Draw location');
  expect(screen.getAllByText(/^Card c[12]$/)).toHaveLength(2);
  expect(isOff(control('Draw location'))).toBe(true);
  await press('Continue');
  // "Continue" has undone the "Yes" that led to the draw, so the first question is open again.
  expect(answers().decision('q')).toBeUndefined();
});
