/*
 * Tests the customization controls through the rendered `DeckCustomizations`, and the text helpers
 * by calling them directly. `show` renders a card with two options, one of them already chosen,
 * and returns a mock that records what would be written. Writes come after a delay, so the tests
 * press first, then advance the fake clock, then look at the mock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { CustomizationOption } from '@/model/card';
import { customizationChoice } from '@/model/customizations';
import { store } from '@/state/store/store';
import { makeCard } from '../../../../test/cards';
import { cleanTrait } from './ChooseTraitAdvancedControl';
import { DeckCustomizations } from './DeckCustomizations';
import { optionText } from './optionText';
import { slotItems } from './RemoveSlotAdvancedControl';

// Must be in place before anything renders, so that the delay of the counter runs on the clock
// that the tests advance.
vi.useFakeTimers();

/**
 * The costs pick both forms of the boxes: 5 is above the limit of three and gives the "+" button,
 * 1 gives a checkbox.
 */
const OPTIONS: CustomizationOption[] = [
  { index: 0, xp: 5, title: 'Long road.', text: 'Does more.' },
  { index: 1, xp: 1, choice: 'choose_skill', title: 'Purpose.', text: 'Choose a skill: _____.' },
];
const card = makeCard('kit', { customization_options: OPTIONS });
/**
 * Fills the only box of the second option, so its checkbox starts out checked.
 */
const chosen = customizationChoice(card, 1, 1, 'combat', {});

function show(loaded = true) {
  const setChoice = vi.fn();
  const deck = { deckId: { uuid: 'd', local: true }, mode: 'edit' as const, editable: true, loaded };
  const choices = chosen && [chosen];
  const { unmount } = render(
    <Provider store={store}>
      <DeckCustomizations
        componentId="here"
        card={card}
        width={400}
        deck={deck}
        deckCount={1}
        choices={choices}
        setChoice={setChoice}
      />
    </Provider>,
  );
  return { setChoice, unmount };
}
/**
 * `act` lets React finish the update, so the next press sees the new count.
 */
const press = (element: HTMLElement) => act(() => void fireEvent.click(element));

test('a burst of presses is written once', () => {
  const { setChoice } = show();
  for (let i = 0; i < 3; i++) press(screen.getByRole('button', { name: '+' }));
  expect(setChoice).not.toHaveBeenCalled();
  act(() => void vi.advanceTimersByTime(200));
  expect(setChoice).toHaveBeenCalledTimes(1);
  // Three of five boxes are paid for, so the option is not unlocked yet.
  expect(setChoice.mock.calls[0]?.[1]).toMatchObject({ option: OPTIONS[0], xp_spent: 3, unlocked: false });
});

test('a box that goes off and on again keeps what was chosen', () => {
  const { setChoice, unmount } = show();
  // The count goes from 1 to 0 and back to 1, which equals what was spent. The unmount before the
  // check covers a write that would happen only on leaving.
  const box = screen.getByRole('checkbox', { name: '1 XP' });
  press(box);
  press(box);
  act(() => void vi.advanceTimersByTime(200));
  unmount();
  expect(setChoice).not.toHaveBeenCalled();
});

test('nothing can be changed before the choices of the deck are known', () => {
  // The deck is still in edit mode, so the lines are drawn, but `editable` turns false and the
  // boxes are left out.
  show(false);
  expect(screen.queryByRole('checkbox')).toBeNull();
  expect(screen.queryByRole('button', { name: '+' })).toBeNull();
});

// In the third case the text is cut at its colon and a colon is put back. In the fourth the only
// colon has a line break after it, so nothing is cut and the colon is just added at the end.
test.each([
  [{ xp: 3, text: 'More.' }, { xpSpent: 1, hasBoxes: false, showsChoice: false }, '☒☐☐ More.'],
  [{ xp: 3, title: 'Big.', text: 'More.' }, { xpSpent: 1, hasBoxes: true, showsChoice: false }, '<b>Big.</b> More.'],
  [
    { xp: 1, choice: 'choose_trait', text: 'Choose: ___.' },
    { xpSpent: 1, hasBoxes: true, showsChoice: true },
    'Choose:',
  ],
  [
    { xp: 1, choice: 'choose_trait', text: 'A: b\nChoose' },
    { xpSpent: 1, hasBoxes: true, showsChoice: true },
    'A: b\nChoose:',
  ],
] as const)('the text of %o', (option, progress, text) => {
  expect(optionText({ index: 0, ...option }, progress)).toBe(text);
});

// Commas, carets and bars are dropped and outer spaces trimmed, so a text made of such signs alone
// ends up empty.
test.each([
  ['Deep, One', 'Deep One'],
  [' Tome ', 'Tome'],
  ['^|,', ''],
])('the typed trait "%s"', (typed, trait) => expect(cleanTrait(typed)).toBe(trait));

test('slots keep their places in the slot text, of which some are empty', () => {
  expect(slotItems({ slot: 'Mano. . Arcano', real_slot: 'Hand. . Arcane' })).toEqual([
    { title: 'Mano', value: 0, english: 'Hand' },
    { title: 'Arcano', value: 2, english: 'Arcane' },
  ]);
});
