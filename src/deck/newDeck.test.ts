/*
 * Checks what a new deck starts with: its required cards, the first values of its choices and its
 * name. Most cases share a small card map and an investigator whose required cards have
 * alternates. The `slots` helper first builds the sets of required cards and then fills the deck
 * from those that are wanted.
 */
import { expect, test } from 'vitest';
import type { Card, CardsMap, DeckOption } from '@/model/card';
import { BASIC_WEAKNESS_CHOICE, MANDY_CODE, OCCULT_EVIDENCE_CODE, RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import type { DeckMeta, Slots } from '@/model/deck';
import { defaultDeckName, defaultMeta, newDeckCodes, requiredCardSets, requiredSlots } from './newDeck';

const weakness = { target: 'subtype', value: 'basicweakness' };
const sizes: DeckOption = { deck_size_select: ['30', '40'] };
const card = (code: string, more: Partial<Card> = {}) => ({ code, name: code, deck_limit: 1, ...more }) as Card;
const investigator = (code: string, required: Record<string, string[]>, more: Partial<Card> = {}) =>
  card(code, {
    deck_requirements: {
      card: Object.entries(required).map(([needed, alternates]) => ({ code: needed, alternates })),
      random: [weakness],
      choice: [],
    },
    deck_options: [sizes],
    ...more,
  });
/**
 * Without a `deck_limit`, ink comes in as many copies as its `quantity`, here 2.
 */
const cards: CardsMap = Object.fromEntries(
  [card('pen'), card('debt'), card('ink', { deck_limit: undefined, quantity: 2 }), card(OCCULT_EVIDENCE_CODE)].map(
    (each) => [each.code, each],
  ),
);
/**
 * The code gone has no card in the map, so it shows up among the codes to look for but in no set.
 */
const ann = investigator('ann', { pen: ['ink', 'gone'], debt: [] });

function slots(wanted: boolean[], who = ann, meta: DeckMeta = {}): Slots {
  // `wanted` goes by position: its first entry stands for the required cards, the later ones for
  // the sets of alternates.
  const sets = requiredCardSets(who, cards);
  return requiredSlots({ investigator: who, back: who, meta, cards, sets, wanted });
}

test('required cards come in sets of alternates', () => {
  expect(newDeckCodes(ann)).toEqual([RANDOM_BASIC_WEAKNESS, 'pen', 'ink', 'gone', 'debt']);
  // The longest list of alternates decides the number of sets. Pen has two, which makes three
  // sets, and the last stays empty as its only card is unknown.
  expect(requiredCardSets(ann, cards).map((set) => set.map(({ code }) => code))).toEqual([
    ['pen', 'debt'],
    ['ink'],
    [],
  ]);
});

test('the wanted sets go into the deck', () => {
  const random = { [RANDOM_BASIC_WEAKNESS]: 1 };
  expect(slots([true])).toEqual({ ...random, pen: 1, debt: 1 });
  expect(slots([true, true])).toEqual({ ...random, pen: 1, debt: 1, ink: 2 });
  // Pen and debt are put in first and taken out again with their unwanted set. The random weakness
  // is in no set and stays.
  expect(slots([false, true])).toEqual({ ...random, ink: 2 });
});

test('a weakness to choose belongs to every set', () => {
  const chooser = card('eve', {
    deck_requirements: { card: [], random: [], choice: [{ ...weakness, permanent: false }] },
  });
  expect(newDeckCodes(chooser)).toContain(BASIC_WEAKNESS_CHOICE);
  // The choice card isn't in the map, so its count comes from the one matching requirement and not
  // from a set.
  expect(slots([true], chooser)).toEqual({ [BASIC_WEAKNESS_CHOICE]: 1 });
});

test('the deck size decides about the cards that follow it, whatever sets are wanted', () => {
  const mandy = investigator(MANDY_CODE, { [OCCULT_EVIDENCE_CODE]: ['ink'] });
  const evidence = (wanted: boolean[], who = mandy) =>
    slots(wanted, who, { deck_size_selected: '40' })[OCCULT_EVIDENCE_CODE];
  // Size 40 asks for (40 - 20) / 10 = 2 copies, also when the sets are gone through one by one.
  // Without the first set the card is deleted, forced count or not.
  expect([evidence([true]), evidence([true, true]), evidence([false, true])]).toEqual([2, 2, undefined]);
  // When the options offer no sizes, the chosen size is passed over and the `deck_limit` of 1
  // applies.
  expect(evidence([true], { ...mandy, deck_options: [] })).toBe(1);
});

test('choices that are still to be made, or not offered any more, get their first value', () => {
  // Only a faction choice is kept under its option's own id: second becomes a key, kind doesn't.
  const options: DeckOption[] = [
    sizes,
    { faction_select: ['rogue', 'mystic'] },
    { id: 'second', faction_select: ['seeker'] },
    { id: 'kind', option_select: [{ id: 'blessed', real_name: 'Blessed' }] },
  ];
  // The result holds just what has to be filled in. Mystic is still offered and so left out, while
  // 50 isn't and gives way to 30.
  expect(defaultMeta(options, { faction_selected: 'mystic', deck_size_selected: '50' })).toEqual({
    deck_size_selected: '30',
    second: 'seeker',
    option_selected: 'blessed',
  });
});

test('a deck is named after its investigator', () => {
  expect(defaultDeckName(card('Ann', { faction_code: 'seeker' }))).toBe('Ann Investigates');
  expect(defaultDeckName(undefined)).toBe('New Deck');
});
