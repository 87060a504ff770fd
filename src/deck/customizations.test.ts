/*
 * Checks how the decisions in a deck's meta become choices for each card, and how those choices
 * alter the deck's cards. Most cases give `parseCustomizations` two versions, since what was paid
 * in the earlier one decides what is locked and what can still be edited.
 */
import type { CustomizationOption } from '@/model/card';
import { cardsMap, makeCard } from '../../test/cards';
import { getCards, parseCustomizations } from './customizations';

/**
 * The last two options differ on purpose in these tests: a price of 0 counts as unlocked with
 * nothing spent, a missing price doesn't.
 */
const card = makeCard('09001', {
  customization_options: [{ index: 0, xp: 3 }, { index: 1, xp: 2 }, { index: 2, xp: 0 }, { index: 3 }],
});
const cards = cardsMap([card, makeCard('plain')]);

test('decisions are read against those of the previous version', () => {
  const slots = { '09001': 1, plain: 2 };
  // Option 0 was paid in full before, so it is locked. Option 1 is new, with 1 of its 2 XP spent.
  const [current, previous] = parseCustomizations({ cus_09001: '0|3,1|1' }, slots, cards, { cus_09001: '0|3' }, slots);
  expect(Object.keys(current)).toEqual(['09001']);
  expect(current['09001']).toMatchObject([
    { xp_spent: 3, xp_locked: 3, editable: false, unlocked: true },
    { xp_spent: 1, xp_locked: 0, editable: true, unlocked: false },
    { xp_spent: 0, editable: true, unlocked: true },
    { xp_spent: 0, editable: true, unlocked: false },
  ]);
  // Option 1 is missing because it has a price and had no decision then.
  expect(previous['09001']?.map(({ option, xp_spent }) => [option.index, xp_spent])).toEqual([
    [0, 3],
    [2, 0],
    [3, 0],
  ]);
});

test('what was bought without a choice can be filled in later', () => {
  const options: CustomizationOption[] = [
    { index: 0, xp: 1, choice: 'choose_skill' },
    { index: 1, xp: 1, choice: 'choose_trait', quantity: 2 },
    { index: 2, xp: 1, choice: 'choose_trait' },
    { index: 3, xp: 1, choice: 'remove_slot' },
  ];
  // Both versions are equal and fully paid, so only an unfinished choice keeps an option editable.
  // Option 1 names one trait of two, while option 3 needs no stored choice.
  const meta = { cus_ink: '0|1,1|1|Tome,2|1|Tome,3|1' };
  const ink = cardsMap([makeCard('ink', { customization_options: options })]);
  const [current] = parseCustomizations(meta, { ink: 1 }, ink, meta, { ink: 1 });
  expect(current.ink?.map(({ editable }) => editable)).toEqual([true, true, false, false]);
});

test('only cards in the deck have customizations, and new ones no locked XP', () => {
  const meta = { cus_09001: '0|3' };
  // A count of 0 drops the card from both results, even though the earlier version had a copy.
  expect(parseCustomizations(meta, { '09001': 0 }, cards, meta, { '09001': 1 })).toEqual([{}, {}]);
  const [current] = parseCustomizations(meta, { '09001': 1 }, cards, meta, {});
  expect(current['09001']?.[0]).toMatchObject({ xp_spent: 3, xp_locked: 0, editable: true });
});

test('the cards of a deck are customized copies, without those outside the deck limit', () => {
  // Of the three copies one stands outside the limit. The only `plain` copy does too, and
  // `unknown` has no card.
  const slots = { '09001': 3, plain: 1, unknown: 1 };
  const [customizations] = parseCustomizations({ cus_09001: '0|3' }, slots, cards, undefined, undefined);
  const deck = getCards(cards, slots, { '09001': 1, plain: 1 }, ', ', customizations);
  expect(deck.map(({ code, xp }) => [code, xp])).toEqual([
    ['09001', 2],
    ['09001', 2],
  ]);
});
