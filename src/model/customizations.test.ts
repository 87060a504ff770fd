/*
 * Follows a customization from its printed options to the changed card. Options get their texts,
 * the encoded string is read into decisions and written back, a decision is decoded into a choice,
 * and the unlocked choices are applied to the card. The helper `customized` runs the last two
 * steps together, so the tests of the finished card depend on the decoding as well.
 */
import { cardsMap, makeCard } from '../../test/cards';
import type { Card, CustomizationOption } from './card';
import {
  customizationChoice,
  encodeCustomizationDecision,
  parseCustomizationDecision,
  parseCustomizationOptions,
  withCustomizations,
} from './customizations';

/**
 * Holds 'c1' but not 'c2', so that a choice can name a card that isn't known.
 */
const cards = cardsMap([makeCard('c1', { name: 'Lamp' })]);

/** The card with the given options, all unlocked by the given choices. */
function customized(
  options: Partial<CustomizationOption>[],
  choices: (string | undefined)[] = [],
  fields: Partial<Card> = {},
) {
  // An option's own fields come last and override the default `xp` and `index`. The two lines of
  // text make it visible where an edit lands.
  const card = makeCard('a', {
    text: 'One\nTwo',
    ...fields,
    customization_options: options.map((option, index) => ({ xp: 1, index, ...option })),
  });
  // Spends each option's full cost, which unlocks it. An undefined choice becomes an empty list
  // and so drops out.
  const unlocked = options.flatMap(({ xp = 1 }, i) => customizationChoice(card, i, xp, choices[i], cards) ?? []);
  return withCustomizations(card, ', ', unlocked);
}

test('options get their localized lines', () => {
  const texts = {
    customization_text: '□□ <b>Sharp.</b> Cuts.\n□ <b>鋭い。</b>切る\nPlain',
    customization_change: '\nCut it',
  };
  // Lines belong to options by their place. The boxes go, and the bold part becomes the title,
  // keeping a Latin full stop but losing the Japanese one. The empty first line of changes gives
  // no `text_edit`, and the fourth option has no line at all.
  expect(parseCustomizationOptions([{ xp: 2 }, { xp: 1 }, {}, {}], texts)).toMatchObject([
    { index: 0, xp: 2, title: 'Sharp.', text: 'Cuts.', text_edit: undefined },
    { index: 1, title: '鋭い', text: '切る', text_edit: 'Cut it' },
    { index: 2, title: undefined, text: 'Plain' },
    { index: 3, text: undefined },
  ]);
  expect(parseCustomizationOptions(undefined, texts)).toBeUndefined();
});

test.each<[string, ReturnType<typeof parseCustomizationDecision>]>([
  [
    '0|1,2|2|willpower',
    [
      { index: 0, spent_xp: 1 },
      { index: 2, spent_xp: 2, choice: 'willpower' },
    ],
  ],
  ['3', [{ index: 3, spent_xp: 0 }]],
  ['NaN|1,1|,2|NaN,|4,x|1,1|2x', []],
  ['', []],
])('decisions in "%s"', (encoded, decisions) => {
  // An entry reads index, XP and choice. A missing XP counts as 0, as in '3', but an empty or
  // malformed one, as in '1|' or '1|2x', drops the whole entry.
  expect(parseCustomizationDecision(encoded)).toEqual(decisions);
});

test('one decision is replaced, and empty ones go', () => {
  // The entries come out sorted by index, and the one set to 0 XP disappears. In the next case the
  // choice keeps an entry with 0 XP.
  expect(encodeCustomizationDecision('2|1,0|1,1|2', { index: 1, spent_xp: 0 })).toBe('0|1,2|1');
  expect(encodeCustomizationDecision('', { index: 0, spent_xp: 0, choice: '1' })).toBe('0|0|1');
});

test('choices are decoded by their kind', () => {
  const choose = (choice: CustomizationOption['choice'], encoded?: string) =>
    customizationChoice(makeCard('a', { customization_options: [{ index: 0, choice }] }), 0, 0, encoded, cards);
  // Traits are trimmed and the blank one between the two carets is dropped, while the encoded form
  // stays exactly as it was given.
  expect(choose('choose_trait', ' Tool ^^ Item')).toMatchObject({
    choice: ['Tool', 'Item'],
    encodedChoice: ' Tool ^^ Item',
  });
  // Both codes stay in the choice, but only the known card is looked up.
  expect(choose('choose_card', 'c1^c2')).toMatchObject({ choice: ['c1', 'c2'], cards: [cards.c1] });
  expect(choose('choose_skill', 'wild')).toMatchObject({ choice: undefined, encodedChoice: '' });
  expect(choose('remove_slot')).toMatchObject({ choice: 0, encodedChoice: '0' });
  expect(customizationChoice(makeCard('a'), 0, 1, undefined, cards)).toBeUndefined();
});

describe('the customized card', () => {
  test('stays the same while nothing was spent', () => {
    const card = makeCard('a', { customization_options: [{ index: 0, xp: 1 }] });
    // `toBe` asks for the very same object, so an unchanged card must not be copied.
    expect(withCustomizations(card, ', ', [])).toBe(card);
    expect(withCustomizations(card, ', ', undefined)).toBe(card);
  });

  test('has half the XP spent as its level', () => {
    // 3 XP halved is 1.5, which rounds up to 2.
    expect(customized([{ xp: 3 }]).xp).toBe(2);
    expect(customized([{ xp: 0 }], [], { xp: 0 }).xp).toBe(0);
  });

  test('adds and replaces values', () => {
    const options = [
      { health: 2, tags: ['hh'], real_slot: 'Arcane' },
      { health: 1, deck_limit: 3, real_traits: 'Relic.' },
    ];
    const card = customized(options, [], { type_code: 'asset', health: 1, tags: ['uc'], real_slot: 'Hand' });
    // Health adds up, 1 + 2 + 1 = 4, and tags are joined, while slot, deck limit and traits are
    // replaced. The new `real_slot` also ends up in `slot`.
    expect(card).toMatchObject({
      health: 4,
      tags: ['uc', 'hh'],
      real_slot: 'Arcane',
      slot: 'Arcane',
      deck_limit: 3,
      real_traits: 'Relic.',
    });
  });

  // Rows give the expected text, the options and the choices. An insert lands after the line at
  // its position, so -1 means before the first, and inserts at the same position keep the order of
  // the options. The trait '$& Item' must come out literally, though `String.replace` would expand
  // '$&' in a replacement string. A chosen card's name appears with an insert but not with an
  // append.
  test.each<[string, Partial<CustomizationOption>[], (string | undefined)[]]>([
    [
      'First\nOne\nA\nB\nTwo',
      [
        { text_change: 'insert', position: 0, text_edit: 'A' },
        { text_change: 'insert', position: 0, text_edit: 'B' },
        { text_change: 'insert', position: -1, text_edit: 'First' },
      ],
      [],
    ],
    [
      'New\nTwo\nLast',
      [
        { text_change: 'replace', text_edit: 'New' },
        { text_change: 'append', text_edit: 'Last' },
      ],
      [],
    ],
    [
      'One\nTwo\nGet <u>[[Tool]], [[$& Item]]</u>.',
      [{ choice: 'choose_trait', text_change: 'append', text_edit: 'Get _____.' }],
      ['Tool^$& Item'],
    ],
    [
      'One\nTwo\nUse [agility].',
      [{ choice: 'choose_skill', text_change: 'append', text_edit: 'Use _____.' }],
      ['agility'],
    ],
    [
      'One\nName: <u>Lamp</u>\nTwo',
      [{ choice: 'choose_card', text_change: 'insert', position: 0, text_edit: 'Name:' }],
      ['c1'],
    ],
    ['One\nTwo', [{ choice: 'choose_card', text_change: 'append', text_edit: 'Name:' }], ['c1']],
  ])('reads %j', (text, options, choices) => {
    expect(customized(options, choices).text).toBe(text);
  });

  test('loses the chosen slot', () => {
    // The choice '1' counts from 0, so the second slot goes, from the real and the localized list
    // alike.
    const card = customized([{ choice: 'remove_slot' }], ['1'], { real_slot: 'Hand. Arcane', slot: 'Main. Arcane' });
    expect([card.real_slot, card.slot]).toEqual(['Hand', 'Main']);
  });
});
