/*
 * Renders cards into a test DOM and checks the text, buttons and labels that come out; the codes
 * of an investigator's cards are checked without rendering. The rendered cases go through one
 * helper that wraps the card in a store shared by the whole run. Markers in brackets, such as
 * (front), stand in for card texts, so a pattern can pick them out in reading order.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Card } from '@/model/card';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '@/state/store/createStore';
import { makeCard, makeInvestigator } from '../../../test/cards';
import { CardDetailComponent } from './CardDetailComponent';
import { signatureCodes } from './signatureCodes';
import { TwoSidedCardComponent } from './TwoSidedCardComponent';

const { store } = createAppStore(memoryKeyValue());
/**
 * textContent joins neighbouring texts without a space, which is why a case below expects "Taboo
 * ListForbidden".
 */
const show = (card: ReactNode) => render(<Provider store={store}>{card}</Provider>).container.textContent ?? '';

/**
 * The fields come last, so a case can override any default here.
 */
const encounter = (type_code: string, fields: Partial<Card> = {}) =>
  makeCard('1', { type_code, text: '(front)', back_text: '(back)', encounter_code: 'rats', ...fields });
const player = (fields: Partial<Card>) => makeCard('1', { text: '(front)', back_text: '(back)', ...fields });
const other = makeCard('2', { text: '(other)', encounter_code: 'rats' });

/** The texts and buttons from top to bottom. */
const sidesOf = (card: Card, showBack = false) =>
  show(<TwoSidedCardComponent card={card} width={400} showBack={showBack} />).match(/\(\w+\)|Show back/g);

// The two lists are what shows at first and with showBack. A double-sided location puts its back
// on top and its front waits; an act keeps its front on top and its back waits. For a scenario
// backPart gives 'none', so its (back) comes out of the front side's block.
test.each<[string, Card, string[], string[]]>([
  ['of a deck', player({ double_sided: true }), ['(front)', '(back)'], ['(front)', '(back)']],
  ['with one side', player({}), ['(front)'], ['(front)']],
  ['act', encounter('act', { double_sided: true }), ['(front)', 'Show back'], ['(front)', '(back)']],
  ['location', encounter('location', { double_sided: true }), ['(back)', 'Show back'], ['(back)', '(front)']],
  [
    'enemy behind another card',
    encounter('enemy', { linked_card: other }),
    ['(other)', 'Show back'],
    ['(other)', '(front)'],
  ],
  [
    'enemy before a hidden card',
    encounter('enemy', { linked_card: { ...other, hidden: true } }),
    ['(front)', 'Show back'],
    ['(front)', '(other)'],
  ],
  ['scenario', encounter('scenario', { double_sided: true }), ['(front)', '(back)'], ['(front)', '(back)']],
  [
    'placeholder',
    { ...encounter('treachery', { hidden: true }), code: RANDOM_BASIC_WEAKNESS },
    ['(front)'],
    ['(front)'],
  ],
])('sides of a card: %s', (_, card, first, revealed) => {
  expect(sidesOf(card)).toEqual(first);
  // showBack only sets the initial state, so this needs a fresh render; each call reads its own
  // container.
  expect(sidesOf(card, true)).toEqual(revealed);
});

test('a press shows the side that waited', () => {
  sidesOf(encounter('location', { double_sided: true }));
  act(() => void fireEvent.click(screen.getByRole('button', { name: /Show back/ })));
  // sidesOf returns only the texts before the press, so the document is read again.
  expect(document.body.textContent).toContain('(front)');
  expect(screen.queryByRole('button', { name: /Show back/ })).toBeNull();
});

// Zero and negative values matter here: victory 0 is still printed, and shroud -2 reads X. Three
// copies from position 5 fill 5 to 5 + 3 - 1 = 7.
test.each<[Partial<Card>, string]>([
  [{ type_code: 'agenda' }, 'Doom: -'],
  [{ type_code: 'location', shroud: -2, clues: 0 }, 'Shroud: X. Clues: 0.'],
  [{ victory: 0 }, 'Victory: 0.'],
  [{ taboo_set_id: 6, extra_xp: 2 }, 'Chained - Additional XP: 2.'],
  [{ taboo_set_id: 6, extra_xp: -1 }, 'Unchained - XP Discount: -1.'],
  [{ taboo_set_id: 6, deck_limit: 0 }, 'Taboo ListForbidden'],
  [{ taboo_set_id: 6, deck_limit: 0, bonded_name: 'Bell', taboo_text_change: 'Rings twice.' }, 'Rings twice.'],
  [
    { encounter_code: 'rats', encounter_name: 'Rats', encounter_position: 5, encounter_size: 24, quantity: 3 },
    '5 - 7 / 24',
  ],
])('%o reads %s', (fields, text) => {
  expect(show(<TwoSidedCardComponent card={makeCard('1', fields)} width={400} />)).toContain(text);
});

test('symbols are read out', () => {
  show(<TwoSidedCardComponent card={makeCard('1', { type_code: 'asset', skill_combat: 1, sanity: -2 })} width={400} />);
  const labels = screen.getAllByRole('img').map((image) => image.getAttribute('aria-label'));
  // Other images may be present, in any order; a skill that the card lacks is read as 0.
  expect(labels).toEqual(
    expect.arrayContaining([
      'Test Icons: Willpower: 0,Intellect: 0,Combat: 1,Agility: 0,Wild: 0',
      'Health: none',
      'Sanity: *',
    ]),
  );
});

test('a card with an encounter card on its back is a spoiler', () => {
  const card = makeCard('1', { text: '(front)', linked_card: other, mythos_card: true, pack_name: 'Core' });
  const toggle = vi.fn();
  const text = show(<CardDetailComponent card={card} width={400} showSpoilers={false} toggleShowSpoilers={toggle} />);
  expect(text).toContain("possible spoilers for 'Core'");
  expect(text).not.toMatch(/\((front|other)\)/);
  // The mock leaves showSpoilers as it is, so only the call with the card's code is checked.
  act(() => void fireEvent.click(screen.getByRole('button', { name: /Show card/ })));
  expect(toggle).toHaveBeenCalledWith('1');
});

test('the cards of an investigator, each once', () => {
  const deck_requirements = {
    card: [
      { code: 'gun', alternates: ['old-gun'] },
      { code: 'debt', alternates: ['old-gun', 'old-debt'] },
    ],
    random: [],
    choice: [],
  };
  // "old-gun" is an alternate of both cards but is listed once. "90038" comes from the parallel
  // investigator and goes after the required codes, since toEqual compares order too.
  expect(signatureCodes(makeInvestigator('1', { deck_requirements }), makeInvestigator('90037'))).toEqual({
    parallel: ['90038'],
    required: ['gun', 'debt', '90038'],
    alternates: ['old-gun', 'old-debt'],
  });
});
