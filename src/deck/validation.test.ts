/*
 * Runs DeckValidation against invented investigators and cards and compares the answers with
 * expected values. Most tests go through a helper that turns slots into cards and asks getProblem
 * for its verdict; the deck size and single-card tables call the class directly. getProblem
 * returns the first problem it meets, in the order required cards, copies, cards without an
 * option, option limits and minimums, and then size. For that reason many tests use a small deck
 * and expect 'too_few_cards': that answer means the earlier checks passed.
 */
import type { Card, DeckOption } from '@/model/card';
import { cardsMap, makeCard, makeInvestigator } from '../../test/cards';
import { getCards } from './customizations';
import { DeckValidation, type ValidationFlags } from './validation';

/**
 * deckOptions() puts the Covenant option ahead of these two, so the limited seeker option is the
 * last of the list unless Versatile adds another. Being last decides what happens to a sixth
 * seeker card.
 */
const investigator = makeInvestigator('01001', {
  deck_options: [
    { faction: ['guardian', 'neutral'], level: { min: 0, max: 5 } },
    { faction: ['seeker'], level: { min: 0, max: 2 }, limit: 5, error: 'No more than 5 of these' },
  ],
});

/** Fifteen neutral events twice: a deck that most investigators may play. */
const filler = Array.from({ length: 15 }, (_, i) => makeCard(`f${i}`));
/**
 * With the default, 15 codes at 2 copies give 30 cards, exactly the default deck size.
 */
const fillerSlots = (cards = 15) => Object.fromEntries(filler.slice(0, cards).map(({ code }) => [code, 2]));

/**
 * The slots serve twice: the validation looks up special cards in them by code, and getCards
 * builds the copies to check from them. Each call makes a new validation, so no counts or cached
 * options carry over.
 */
function problemOf(
  cards: Card[],
  slots: Record<string, number>,
  owner = investigator,
  meta = {},
  flags?: ValidationFlags,
) {
  // The filler is in the map for every call, so slots may name f0 to f14 without passing those
  // cards.
  const all = cardsMap([...filler, ...cards]);
  return new DeckValidation(owner, slots, meta, flags).getProblem(getCards(all, slots, {}, ', ', {}));
}

describe('deck size', () => {
  // An option that does nothing but offer sizes is what makes baseDeckSize() read
  // deck_size_selected; without one the choice is ignored.
  const sizes: DeckOption[] = [{ deck_size_select: ['30', '40', '50'] }];
  // The first row is 30 + 2 × 5 + 15 − 5 = 50 and the second 30 + 10 + 5 = 45. A choice that does
  // not parse as a number falls back to the size of the requirements, and without requirements the
  // default of 30 applies before any choice is read.
  test.each<[string, number, Record<string, number>, Record<string, string>, Partial<Card>]>([
    ['special cards add up', 50, { '06167': 2, '08031': 1, '08046': 1 }, {}, {}],
    ['Underworld Market and Ancestral Knowledge', 45, { '09077': 1, '07303': 1 }, {}, {}],
    ['the chosen size', 40, {}, { deck_size_selected: '40' }, { deck_options: sizes }],
    ['a size that no option offers', 30, {}, { deck_size_selected: '40' }, {}],
    ['a choice that is no number', 30, {}, { deck_size_selected: '' }, { deck_options: sizes }],
    ['an option that adds to it', 35, {}, {}, { deck_options: [{ size: 5 }] }],
    ['no requirement', 30, {}, { deck_size_selected: '40' }, { deck_options: sizes, deck_requirements: undefined }],
  ])('%s', (_, size, slots, meta, fields) => {
    // getDeckSize() looks at slot codes alone, so the special cards need not exist as Card objects
    // here.
    expect(new DeckValidation({ ...investigator, ...fields }, slots, meta).getDeckSize()).toBe(size);
  });
});

describe('problems', () => {
  const seeker = (code: string, fields: Partial<Card> = {}) => makeCard(code, { faction_code: 'seeker', ...fields });

  test('a full deck of allowed cards is legal', () => {
    // Neither card counts towards the size: permanents are left out of the physical draw deck, and
    // cards without xp out of the draw deck. The 30 filler cards remain.
    const extras = [makeCard('perm', { permanent: true }), makeCard('weak', { xp: undefined })];
    expect(problemOf(extras, { ...fillerSlots(), perm: 1, weak: 1 })).toBeUndefined();
  });

  test('size', () => {
    // With no cards there are no copies to compare and no option has gone over its limit, so the
    // size check is the first to fail.
    expect(problemOf([], {})).toEqual({
      reason: 'too_few_cards',
      invalidCards: [],
      problems: ['Not enough cards (0 / 30).'],
    });
    expect(problemOf([makeCard('a')], { ...fillerSlots(), a: 1 })).toMatchObject({
      reason: 'too_many_cards',
      problems: ['Too many cards (31 / 30).'],
    });
  });

  test('a required card comes first and may be replaced', () => {
    // The requirement can be met in three ways: by the code itself, by a code in alternates, or by
    // a card whose own alternate_required_code names it.
    const requirement = { size: 30, random: [], choice: [], card: [{ code: 'sig', alternates: ['alt'] }] };
    const owner = { ...investigator, deck_requirements: requirement };
    const cards = [
      makeCard('sig', { xp: undefined }),
      makeCard('alt', { xp: undefined }),
      makeCard('new', { xp: undefined, alternate_required_code: 'sig' }),
    ];
    // Three copies of f0 also exceed its limit of 2 and the deck is far too small, yet the missing
    // card is what gets reported.
    expect(problemOf([], { f0: 3 }, owner)).toMatchObject({ reason: 'investigator', investigatorReason: 'required' });
    // The three cards have no xp, so adding one keeps the draw deck at 30.
    for (const { code } of cards) expect(problemOf(cards, { ...fillerSlots(), [code]: 1 }, owner)).toBeUndefined();
  });

  // Copies are grouped by real_name, so 2 of level 0 and 1 of level 2 make 3 against a limit of 2.
  // Underworld Support and an extra deck lower the limit to 1 for cards that have xp and no
  // investigator restriction. A missing deck_limit counts as 0, so a single copy is already too
  // many.
  test.each<[string, Card[], Record<string, number>, ValidationFlags?]>([
    [
      'all levels of a card together',
      [makeCard('a', { real_name: 'A' }), makeCard('a2', { real_name: 'A', xp: 2 })],
      { a: 2, a2: 1 },
    ],
    [
      'one of each with Underworld Support',
      [makeCard('08046', { permanent: true }), makeCard('a')],
      { '08046': 1, a: 2 },
    ],
    ['one of each in an extra deck', [makeCard('a')], { a: 2 }, { side_deck: true }],
    ['a card without a limit', [makeCard('a', { deck_limit: undefined })], { a: 1 }],
  ])('too many copies: %s', (_, cards, slots, flags) => {
    // With side_deck set, the validation reads side_deck_options instead of deck_options, so the
    // same options are supplied under both names.
    const owner = { ...investigator, side_deck_options: investigator.deck_options };
    expect(problemOf(cards, slots, owner, {}, flags)?.reason).toBe('too_many_copies');
  });

  test('copies that special limits allow', () => {
    // The two Mementos share a name and so form one group. Its limit is fixed at 2, and a myriad
    // card's at 3; a fixed limit is not lowered by the deck_limit of 1 on the cards.
    const cards = [
      makeCard('08114', { real_name: 'Precious Memento', deck_limit: 1 }),
      makeCard('08115', { real_name: 'Precious Memento', deck_limit: 1 }),
      makeCard('myr', { myriad: true, deck_limit: 1 }),
    ];
    expect(problemOf(cards, { '08114': 1, '08115': 1, myr: 3 })?.reason).toBe('too_few_cards');
  });

  test('a full option refuses the lowest levels', () => {
    const cards = [seeker('s0'), seeker('s1', { xp: 1 }), seeker('s2', { xp: 2 })];
    // The spread copies the array first, because reverse() works in place and would reorder the
    // options of the shared investigator. Now the limited seeker option is no longer last, so it
    // can pass cards on once it is full.
    const limited = makeInvestigator('x', { deck_options: [...(investigator.deck_options ?? [])].reverse() });
    const problem = problemOf(cards, { s0: 2, s1: 2, s2: 2 }, limited);
    // Cards are counted from the highest level down: two s2, two s1 and one s0 fill the 5 places.
    // The second s0 moves on to the guardian and neutral option, which does not match it, so a
    // single copy is listed.
    expect(problem).toMatchObject({ reason: 'invalid_cards', invalidCards: [cards[0]] });
  });

  test('the last option takes all and reports its own message', () => {
    const cards = [seeker('s0'), seeker('s1', { xp: 1 }), seeker('s2', { xp: 2 })];
    // The same six cards meet the seeker option in last place. It counts the sixth as well, so no
    // card is invalid, but 6 > 5 breaks the limit.
    expect(problemOf(cards, { s0: 2, s1: 2, s2: 2 })).toMatchObject({
      investigatorReason: 'limit',
      invalidCards: [],
      problems: ['No more than 5 of these'],
    });
  });

  test('a minimum spread of classes counts cards of several classes for each of them', () => {
    // At least 2 factions must each reach 3 copies. The option has no faction filter, so it takes
    // cards of both classes.
    const spread = makeInvestigator('x', {
      deck_options: [{ level: { min: 0, max: 5 }, atleast: { factions: 2, min: 3 }, error: 'Spread' }],
    });
    const cards = [seeker('s'), seeker('sr', { faction2_code: 'rogue' }), makeCard('r', { faction_code: 'rogue' })];
    // The dual-class card counts twice, giving seeker 2 + 1 = 3 but rogue only 1, so one faction
    // reaches the minimum instead of two.
    expect(problemOf(cards, { s: 2, sr: 1 }, spread)).toMatchObject({
      investigatorReason: 'atleast',
      problems: ['Spread'],
    });
    // Two more rogue cards bring rogue to 3 as well.
    expect(problemOf(cards, { s: 2, sr: 1, r: 2 }, spread)?.reason).toBe('too_few_cards');
  });
});

describe('cards that change the rules', () => {
  // Neither option of the shared investigator covers mystic, so these cards need another option to
  // get in.
  const mystic = (code: string) => makeCard(code, { faction_code: 'mystic' });

  test('Versatile allows as many other cards as there are copies of it', () => {
    const cards = [makeCard('06167', { permanent: true, deck_limit: 2 }), mystic('a'), mystic('b')];
    expect(problemOf(cards, { a: 1 })?.reason).toBe('invalid_cards');
    expect(problemOf(cards, { '06167': 1, a: 1 })?.reason).toBe('too_few_cards');
    // The Versatile option comes last with a limit of 1, so it counts both mystic cards and
    // reports 2 > 1 instead of leaving the second one invalid.
    expect(problemOf(cards, { '06167': 1, a: 1, b: 1 })?.problems).toEqual(['Too many off-class cards for Versatile']);
    expect(problemOf(cards, { '06167': 2, a: 1, b: 1 })?.reason).toBe('too_few_cards');
  });

  test('On Your Own forbids allies, but not those of the investigator', () => {
    const ally = makeCard('ally', { type_code: 'asset', real_slot: 'Ally' });
    // Restrictions are checked before the options, so a card of the investigator's own never
    // reaches the forbidding option that On Your Own puts at the front.
    const own = { ...ally, restrictions_all_investigators: ['01001'], restrictions_investigator: '01001' };
    const validation = new DeckValidation(investigator, { '53010': 1 });
    expect([validation.canIncludeCard(ally), validation.canIncludeCard(own)]).toEqual([false, true]);
  });

  test('Ancestral Knowledge asks for ten skills besides signatures', () => {
    const skills = ['a', 'b', 'c', 'd', 'e'].map((code) => makeCard(code, { type_code: 'skill' }));
    const own = makeCard('own', {
      type_code: 'skill',
      restrictions_all_investigators: ['01001'],
      restrictions_investigator: '01001',
    });
    const cards = [makeCard('07303', { permanent: true }), own, ...skills];
    // The skills a to e make 2 + 2 + 2 + 2 + 1 = 9. The signature is a skill too, but it is
    // accepted before any option counts it.
    const slots = { '07303': 1, own: 1, a: 2, b: 2, c: 2, d: 2, e: 1 };
    expect(problemOf(cards, slots)?.problems).toEqual([
      'Decks with Ancestral Knowledge must include at least 10 skills.',
    ]);
    // A second copy of e makes ten. The option only counts: ignore_match sends each skill on to
    // the neutral option, which is the one that admits it.
    expect(problemOf(cards, { ...slots, e: 2 })?.reason).toBe('too_few_cards');
  });

  test('a deck holds one Covenant', () => {
    const covenant = (code: string) => makeCard(code, { permanent: true, real_traits: 'Covenant.' });
    const cards = [covenant('a'), covenant('b')];
    expect(problemOf(cards, { a: 1 })?.reason).toBe('too_few_cards');
    // The Covenant option is not the last one, but it is dynamic and so keeps counting past its
    // limit; otherwise it would stop at 1 and the message would not appear.
    expect(problemOf(cards, { a: 1, b: 1 })?.problems).toEqual(['Limit 1 Covenant per deck.']);
    // The Covenant option is passed over because of ignore_match, and the neutral option that
    // holds the card has no limit.
    expect(new DeckValidation(investigator, {}).isCardLimited(covenant('a'))).toBe(false);
  });

  test('the insane investigator has as many places as weaknesses, for cards of rare traits', () => {
    const owner = makeInvestigator('zci_00001', {
      deck_options: [
        { tag: ['the_insane'], error: 'Insane' },
        { faction: ['neutral'], level: { min: 0, max: 5 } },
      ],
    });
    const cards = [
      makeCard('weak', { xp: undefined, subtype_code: 'weakness' }),
      makeCard('06018', { real_traits: 'Spell.' }),
      ...['a', 'b', 'c'].map((code) => makeCard(code, { faction_code: 'rogue', real_traits: 'Trick. Spell.' })),
      makeCard('odd', { faction_code: 'rogue', real_traits: 'Tool.' }),
    ];
    const slots = { weak: 1, '06018': 1, odd: 2 };
    const validation = new DeckValidation(owner, slots);
    // Called for its side effect: getProblem() sets insane_data, which the two checks below depend
    // on.
    validation.getProblem(getCards(cardsMap(cards), slots, {}, ', ', {}));
    // The weakness counts 1 and card 06018 brings the other 3 from BONDED_WEAKNESS_COUNTS. Traits
    // are counted per copy, so two copies of the Tool card give 2.
    expect(validation.insane_data).toEqual({ weaknessCount: 4, traits: { Spell: 1, Tool: 2 } });
    // Index 0 is the Covenant option. The cached list is rebuilt when weaknessCount changes, which
    // is how the new limit gets in.
    expect(validation.deckOptions()[1]?.limit).toBe(4);
    expect(problemOf(cards, slots, owner)?.reason).toBe('too_few_cards');
    // A trait is rare at 2 copies or fewer. The three added cards raise Trick to 3 and Spell to 4,
    // so they have no rare trait left and rogue fits no other option.
    expect(problemOf(cards, { ...slots, a: 2, b: 1 }, owner)?.reason).toBe('invalid_cards');
  });
});

describe('matching one card', () => {
  // In order: name, whether the card is allowed, the investigator's single option, the card's
  // fields, the deck's meta and the validation flags.
  type Case = [string, boolean, DeckOption, Partial<Card>, Record<string, string>?, ValidationFlags?];
  const upgrades = [{ index: 0, real_traits: 'Charm.', real_slot: 'Arcane', tags: ['hh'] }];
  // Without a choice in the meta, the first entry of a selection applies. Some rows use a
  // forbidding option to show that it is not consulted: the Yithian body is let in by its code
  // after the mythos check, and a signature is accepted before the options are read.
  test.each<Case>([
    ['a second class', true, { faction: ['rogue'] }, { faction_code: 'seeker', faction2_code: 'rogue' }],
    ['the first faction without a choice', false, { faction_select: ['rogue', 'seeker'] }, { faction_code: 'seeker' }],
    [
      'the chosen faction',
      true,
      { faction_select: ['rogue', 'seeker'] },
      { faction_code: 'seeker' },
      { faction_selected: 'seeker' },
    ],
    [
      'a choice under its own id',
      true,
      { id: 'second', faction_select: ['rogue', 'seeker'] },
      { faction_code: 'seeker' },
      { second: 'seeker' },
    ],
    [
      'every faction when all choices count',
      true,
      { faction_select: ['rogue', 'seeker'] },
      { faction_code: 'seeker' },
      {},
      { all_options: true },
    ],
    ['only deck sizes', false, { deck_size_select: ['40'] }, {}],
    ['a trait is a whole word', false, { trait: ['Tool'] }, { real_traits: 'Toolbox.' }],
    ['traits ignore case', true, { trait: ['tool'] }, { real_traits: 'Item. Tool.' }],
    ['a slot of several', true, { slot: ['arcane'] }, { real_slot: 'Hand. Arcane' }],
    ['uses', true, { uses: ['charges'] }, { real_text: 'Uses (3 charges).' }],
    ['tags before text', false, { tag: ['hd'], text: ['damage'] }, { real_text: 'damage' }],
    ['text', true, { text: ['[Hh]eals? \\d+ damage'] }, { real_text: 'Heal 2 damage.' }],
    ['text that is no pattern', false, { text: ['(damage'] }, { real_text: '(damage' }],
    ['no level counts as 0', true, { level: { min: 0, max: 0 } }, { xp: undefined }],
    ['a level too high', false, { level: { min: 0, max: 2 } }, { xp: 3 }],
    ['restricted cards only', false, { restrictions: true }, {}],
    ['permanent cards only', false, { permanent: true }, {}],
    ['forbidden cards', false, { not: true }, {}],
    ['counted elsewhere only', false, { ignore_match: true }, {}],
    ['upgrades that nobody has bought', false, { trait: ['Charm'] }, { customization_options: upgrades }],
    [
      'any upgrade',
      true,
      { trait: ['Charm'], slot: ['Arcane'], tag: ['hh'], level: { min: 0, max: 0 } },
      { xp: 3, customization_options: upgrades },
      {},
      { all_customizations: true },
    ],
    [
      'the first sub-option without a choice',
      false,
      {
        option_select: [
          { id: 'a', real_name: 'A', type: ['skill'] },
          { id: 'b', real_name: 'B', type: ['event'] },
        ],
      },
      {},
    ],
    [
      'the chosen sub-option',
      true,
      {
        option_select: [
          { id: 'a', real_name: 'A', type: ['skill'] },
          { id: 'b', real_name: 'B', type: ['event'] },
        ],
      },
      {},
      { option_selected: 'b' },
    ],
    ['investigators', false, {}, { type_code: 'investigator' }],
    ['encounter cards', false, {}, { faction_code: 'mythos' }],
    ['the body of a Yithian', true, { not: true, type_code: ['skill'] }, { code: '04244', faction_code: 'mythos' }],
    ["another investigator's card", false, {}, { restrictions_all_investigators: ['01002'] }],
    [
      'the card of the investigator behind an alternate',
      true,
      { not: true },
      { restrictions_all_investigators: ['01001'] },
    ],
  ])('%s: %s', (_, allowed, option, fields, meta, flags) => {
    // Nothing is counted here, so limits play no part and each row tests matching alone.
    const owner = makeInvestigator('90024', { alternate_of_code: '01001', deck_options: [option] });
    expect(new DeckValidation(owner, {}, meta, flags).canIncludeCard(makeCard('a', fields))).toBe(allowed);
    // Every row must give the same result when the investigator is a duplicate rather than an
    // alternate; the link to 01001 matters for the rows with restrictions.
    const reprint = makeInvestigator('90024', { duplicate_of_code: '01001', deck_options: [option] });
    expect(new DeckValidation(reprint, {}, meta, flags).canIncludeCard(makeCard('a', fields))).toBe(allowed);
  });
});
