/*
 * Runs small lists of guide effects through `logAfter` and compares what the resulting campaign
 * log reports with fixed values. Builder functions make the effects, so that a case spells out
 * just the fields it is about. The cases sit in tables by subject, and a single `test.each` plays
 * them: it applies the effects in order, passes the log to the case's `read` function and compares
 * the answer with `result`. Checks that need more set-up have tests of their own, and a last table
 * holds effects that must throw.
 */
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { LatestDeckModel } from '@/model/views';
import { cardsMap, makeCard } from '../../test/cards';
import { logAfter } from '../../test/guide/game';
import type { GuidedCampaignLog } from './campaignLog';
import type { EffectsWithInput } from './effectGroups';

/**
 * The expected values rest on `B` being the lead investigator of the test game and on a third
 * investigator, 60101, playing along. Changing the game's set-up changes results all over these
 * tables.
 */
const A = '01001';
const B = '01002';
/**
 * Makes a group whose recorded answer is a list of codes. Effects in it reach those codes through
 * `$input_value`; the same effect outside such a group has nothing to read and throws, as the
 * table of failures shows.
 */
const input = (codes: string[], ...effects: GuideEffect[]): EffectsWithInput => ({ input: codes, effects });
/**
 * The same for a numeric answer, which `subtract_input`, `set_input`, `heal_input` and
 * `input_scale` draw on.
 */
const numbers = (numberInput: number[], ...effects: GuideEffect[]): EffectsWithInput => ({ numberInput, effects });

/**
 * `more` is spread last, so it can add fields such as `cross_out` as well as replace the defaults.
 */
const note = (id: string, more?: object): GuideEffect => ({
  type: 'campaign_log',
  section: 'campaign_notes',
  id,
  ...more,
});
/**
 * The id is 'x' unless `more` names another one, which lets one case fill two entries and read
 * them apart.
 */
const cards = (more: object): GuideEffect => ({
  type: 'campaign_log_cards',
  section: 'campaign_notes',
  id: 'x',
  ...more,
});
/**
 * The cast lets plain strings stand in for the narrower token type, so a misspelled token is not
 * caught by the compiler.
 */
const tokens = (type: 'add_chaos_token' | 'remove_chaos_token', ...list: string[]) =>
  ({ type, tokens: list }) as GuideEffect;
/**
 * Takes its investigator from the answer and therefore has to stand inside `input([...], ...)`.
 */
const addCard = (card: string, more?: object): GuideEffect => ({
  type: 'add_card',
  investigator: '$input_value',
  card,
  ...more,
});
/**
 * Without an `investigator` in `more` the removal reaches both `A` and `B`; the case about added
 * deck cards depends on that.
 */
const removeCard = (card: string, more?: object): GuideEffect => ({ type: 'remove_card', card, ...more });
const gainRope = (value: number): GuideEffect => ({
  type: 'campaign_log_investigator_count',
  section: 'supplies',
  id: 'rope',
  investigator: 'all',
  operation: 'add',
  value,
});
const xp = (more: object): GuideEffect => ({ type: 'earn_xp', investigator: 'all', ...more });
/**
 * Goes to the lead investigator, which is why the cases that use it read the record of `B`, not of
 * `A`.
 */
const trauma = (more: object): GuideEffect => ({ type: 'trauma', investigator: 'lead_investigator', ...more });
const data = (setting: string, more?: object) => ({ type: 'campaign_data', setting, ...more }) as GuideEffect;
/**
 * Gives the listed investigators a status in the current scenario. Nobody else's status is
 * touched, and the status alone puts no trauma or killed flag on their campaign record.
 */
const status = (investigator_status: string, ...codes: string[]) =>
  input(codes, {
    type: 'scenario_data',
    setting: 'investigator_status',
    investigator: '$input_value',
    investigator_status,
  } as GuideEffect);

/**
 * `read` turns the log into a plain value, so one table can hold questions of very different
 * kinds. `result` may contain matchers such as `expect.objectContaining` where the rest of a
 * record does not matter.
 */
type Case = [
  what: string,
  effects: (GuideEffect | EffectsWithInput)[],
  read: (log: GuidedCampaignLog) => unknown,
  result: unknown,
];

/**
 * Entries of a section: crossing out, removing and card lists. Removing 'x' takes both copies, so
 * of x, x, y one entry is left. Card codes and numbers are paired by position: codes 1, 2, 3 with
 * numbers 2, 0, 1 leave two of card 1 and one of card 3. A crossed-out section gives `undefined`
 * for its cards, not an empty list.
 */
const entries: Case[] = [
  [
    'a crossed-out note is not recorded',
    [note('x'), note('x', { cross_out: true })],
    (log) => log.check('campaign_notes', 'x'),
    false,
  ],
  [
    'crossing out can be taken back',
    [note('x'), note('x', { cross_out: true }), note('x', { cross_out: false })],
    (log) => log.check('campaign_notes', 'x'),
    true,
  ],
  [
    'a note recorded twice stands there twice, and goes at once',
    [note('x'), note('x'), note('y'), note('x', { remove: true })],
    (log) => log.count('campaign_notes', '$num_entries'),
    1,
  ],
  [
    'a crossed-out section reads as empty',
    [note('x'), { type: 'campaign_log', section: 'campaign_notes', cross_out: true }],
    (log) => [
      log.check('campaign_notes', 'x'),
      log.count('campaign_notes', '$num_entries'),
      log.allCards('campaign_notes'),
    ],
    [false, 0, undefined],
  ],
  [
    'cards with the number 0 are left out',
    [{ ...input(['1', '2', '3'], cards({ cards: '$input_value' })), numberInput: [2, 0, 1] }],
    (log) => [log.allCards('campaign_notes', 'x'), log.allCardCounts('campaign_notes', 'x')],
    [
      ['1', '3'],
      [2, 1],
    ],
  ],
  [
    'chosen partners share one entry',
    [input(['1', '2'], cards({ id: '$selected_partners', cards: '$input_value' }))],
    (log) => log.sections.campaign_notes?.entries.length,
    1,
  ],
  [
    'each selector names its own cards only',
    [
      status('killed', A),
      cards({ cards: '$all_investigators', codes: ['9'] }),
      cards({ id: 'y', cards: '$defeated_investigators', codes: ['9'] }),
    ],
    (log) => [log.allCards('campaign_notes', 'x')?.length, log.allCards('campaign_notes', 'y')?.includes('9')],
    [3, false],
  ],
  [
    'a note between scenarios has a place of its own',
    [input(['said'], { type: 'freeform_campaign_log', section: 'campaign_notes', scenario_id: 'one', index: 0 })],
    (log) => log.sections.campaign_notes?.entries[0]?.id,
    'one$0',
  ],
];

/**
 * Counters and counts by investigator. With `min: 0` a count of 1 less 3 stops at 0, while without
 * a minimum 0 less 2 goes down to -2. In the redirected case the count receives the answer 1 plus
 * the bonus 2, which is 3; the scale of 5 plays no part there, unlike in experience that is paid
 * out.
 */
const counts: Case[] = [
  [
    'a counter never ends below its minimum',
    [
      { type: 'campaign_log_count', section: 'tally', operation: 'add', value: 1 },
      numbers([3], { type: 'campaign_log_count', section: 'tally', operation: 'subtract_input', min: 0 }),
    ],
    (log) => log.count('tally', '$count'),
    0,
  ],
  [
    'an entry counts by itself',
    [numbers([4], { type: 'campaign_log_count', section: 'hidden', id: 'day', operation: 'set_input' })],
    (log) => [log.count('hidden', 'day'), log.calendarEntries('tally')],
    [
      4,
      [
        { time: 3, symbol: 'a' },
        { time: 4, symbol: 'b' },
      ],
    ],
  ],
  [
    "an investigator's count takes the answer's number away",
    [
      numbers([2], {
        type: 'campaign_log_investigator_count',
        section: 'wounds',
        id: '$count',
        investigator: 'all',
        operation: 'subtract_input',
      }),
    ],
    (log) => log.investigatorSections.wounds?.[A]?.entries,
    [{ type: 'count', id: '$count', count: -2 }],
  ],
  [
    'a lost supply can be bought again',
    [gainRope(2), { type: 'lose_supplies', investigator: 'all', section: 'supplies', supply: 'rope' }, gainRope(1)],
    (log) => log.investigatorSections.supplies?.[A]?.entries,
    [{ type: 'count', id: 'rope', count: 1 }],
  ],
  [
    'redirected experience goes to the count',
    [data('redirect_experience', { investigator_count: 'wounds' }), numbers([1], xp({ bonus: 2, input_scale: 5 }))],
    (log) => [log.totalXp(A), log.investigatorSections.wounds?.[A]?.entries[0]],
    [0, { type: 'count', id: '$count', count: 3 }],
  ],
];

/**
 * The chaos bag. Six '-1' tokens end as 5 and two '-8' as 1, while 'bless' does not enter this bag
 * at all. Removing a token that isn't there must not leave a 0 or a negative number behind, hence
 * the empty object. In the swap case '0' is put aside, '+1' goes into the new, empty bag, and the
 * second swap exchanges the two.
 */
const bag: Case[] = [
  [
    'a bag has room for so many of a token',
    [tokens('add_chaos_token', ...Array(6).fill('-1'), '-8', '-8', 'bless')],
    (log) => log.chaosBag,
    { '-1': 5, '-8': 1 },
  ],
  [
    'a token that runs out leaves the bag',
    [tokens('add_chaos_token', 'skull'), tokens('remove_chaos_token', 'skull', 'frost')],
    (log) => log.chaosBag,
    {},
  ],
  [
    'two swaps give the first bag back',
    [
      tokens('add_chaos_token', '0'),
      data('swap_chaos_bag', { initialize: true }),
      tokens('add_chaos_token', '+1'),
      data('swap_chaos_bag'),
    ],
    (log) => [log.chaosBag, log.swapChaosBag],
    [{ '0': 1 }, { '+1': 1 }],
  ],
];

/**
 * Trauma, experience and cards by investigator. A special kind holding 1 that loses 3 stops at 0,
 * and the other 2 come off the general total. A transfer moves the 4 that are held and ignores its
 * bonus of 9. Story assets that were lost stay in the slots as 0, so `{ '02040': 0 }` is expected
 * rather than `{}`. For deck cards `{}` shows that the added copy itself was taken back, not
 * balanced by a removal.
 */
const investigators: Case[] = [
  [
    'trauma never ends below none',
    [trauma({ physical: 1 }), trauma({ physical: -3 }), numbers([2], trauma({ heal_input: 'mental' }))],
    (log) => log.traumaAndCardData(B),
    expect.objectContaining({ physical: 0, mental: 0 }),
  ],
  [
    'a set trauma replaces what was added, 0 does not',
    [trauma({ physical: 1, set_physical: 3, mental: 1, set_mental: 0 })],
    (log) => log.traumaAndCardData(B),
    expect.objectContaining({ physical: 3, mental: 1 }),
  ],
  [
    'general experience pays what a special kind cannot',
    [xp({ special_xp: 'favours', bonus: 1 }), xp({ special_xp: 'favours', bonus: -3 })],
    (log) => [log.specialXp(A, 'favours'), log.totalXp(A)],
    [0, -2],
  ],
  [
    'a special kind moves over whole',
    [xp({ special_xp: 'favours', bonus: 4 }), xp({ transfer_special_xp: 'favours', bonus: 9 })],
    (log) => [log.specialXp(A, 'favours'), log.totalXp(A)],
    [0, 4],
  ],
  ['the answer counts by its scale', [numbers([3], xp({ input_scale: 2, bonus: 1 }))], (log) => log.totalXp(A), 7],
  [
    'an eliminated investigator earns nothing',
    [trauma({ killed: true }), xp({ bonus: 1 })],
    (log) => [log.totalXp(A), log.totalXp(B)],
    [1, 0],
  ],
  [
    'a removed story asset leaves no trace',
    [
      input([A], addCard('02040', { ignore_deck_limit: true }), {
        type: 'set_card_count',
        investigator: '$input_value',
        card: '02040',
        quantity: 3,
      }),
      removeCard('02040'),
      input([A], addCard('02040')),
    ],
    (log) => [log.storyAssets(A), log.ignoreStoryAssets(A), log.storyAssets(B)],
    [{ '02040': 1 }, { '02040': 0 }, { '02040': 0 }],
  ],
  [
    'a replaced story asset still ignores the deck limit',
    [
      input([A], addCard('1', { ignore_deck_limit: true })),
      input([A], { type: 'replace_card', investigator: '$input_value', old_card: '1', new_card: '2' }),
    ],
    (log) => [log.storyAssets(A), log.ignoreStoryAssets(A)],
    [
      { '1': 0, '2': 1 },
      { '1': 0, '2': 1 },
    ],
  ],
  [
    'added deck cards go before the deck loses its own',
    [
      input([A], addCard('5', { non_story: true })),
      removeCard('5', { non_story: true }),
      removeCard('5', { non_story: true, investigator: 'lead_investigator' }),
    ],
    (log) => [log.nonStoryCards(A), log.nonStoryCards(B)],
    [{}, { '5': -2 }],
  ],
  [
    'a count below 0 takes the asset away',
    [
      { type: 'set_card_count', investigator: 'all', card: '7', quantity: 1 },
      { type: 'set_card_count', investigator: 'all', card: '7', quantity: -5 },
    ],
    (log) => [log.storyAssets(A), log.hasCard(A, '7')],
    [{ '7': 0 }, false],
  ],
  [
    'copies are added to the one that is held already, or taken from it',
    [
      input([A, B], addCard('7')),
      input([A], { type: 'set_card_count', investigator: '$input_value', card: '7', quantity: 1 }),
      input([B], { type: 'set_card_count', investigator: '$input_value', card: '7', quantity: 0 }),
    ],
    (log) => [log.storyAssets(A), log.storyAssets(B)],
    [{ '7': 2 }, { '7': 1 }],
  ],
  [
    'decks were given all copies when they were saved',
    [{ type: 'set_card_count', investigator: 'all', card: '7', quantity: 3 }, { type: 'save_decks' }],
    (log) => log.storyAssetChanges(A),
    {},
  ],
  [
    'a save leaves the experience to the next upgrade',
    [xp({ bonus: 2 }), { type: 'save_decks' }],
    (log) => log.earnedXp(A),
    2,
  ],
  [
    'an upgrade takes everything',
    [xp({ bonus: 2 }), trauma({ mental: 1 }), { type: 'upgrade_decks', question: 'q' }],
    (log) => [log.earnedXp(A), log.traumaChanges(B)],
    [0, { physical: 0, mental: 0 }],
  ],
  [
    'only cards exiled since the last upgrade are exiled again',
    [
      removeCard('5', { non_story: true, exile: true }),
      { type: 'upgrade_decks', question: 'q' },
      removeCard('5', { non_story: true, exile: true }),
    ],
    (log) => log.exileCodes(A),
    ['5'],
  ],
];

/**
 * Order of scenarios, travel, keys, backups and difficulty. In the backup case the save happens
 * after 'x', so the first restore drops 'y' and 'z'. It also uses the backup up, so the second
 * restore changes nothing and 'w' stays.
 */
const campaign: Case[] = [
  [
    'of two scenarios in the queue the later one comes first',
    [data('next_scenario', { scenario: 'two' }), data('next_scenario', { scenario: 'three' })],
    (log) => log.campaignNextScenarioId(),
    'three',
  ],
  [
    'two replays asked for at once lead to the second',
    [data('replay_scenario', { scenario: 'one' }), data('replay_scenario', { scenario: 'one' })],
    (log) => log.campaignNextScenarioId(),
    'one#2',
  ],
  [
    'a continued scenario keeps its investigators',
    [status('killed', A), data('next_scenario', { scenario: 'two', prelude_continuation: true })],
    (log) => log.scenarioData.two,
    { investigatorStatus: {}, leadInvestigator: B, playingScenario: expect.any(Array) },
  ],
  [
    'a journey that may return frees the place it left',
    [data('embark', { location: 'rome' }), data('embark', { location: 'oslo', may_return: true }), data('embark')],
    (log) => log.campaignData.scarlet,
    expect.objectContaining({ visitedLocations: ['oslo'], location: 'oslo', embark: true }),
  ],
  [
    'a stolen key goes back to its bearer',
    [
      input([A], { type: 'scarlet_key', scarlet_key: 'k', bearer_type: 'investigator' }),
      input(['01500'], { type: 'scarlet_key', scarlet_key: 'k', bearer_type: 'steal' }),
      { type: 'scarlet_key', scarlet_key: 'k', bearer_type: 'return' },
    ],
    (log) => log.campaignData.scarlet.keyStatus.k,
    { investigator: A },
  ],
  [
    'a restored backup holds what was there at the save, once',
    [
      note('x'),
      { effects: [{ type: 'backup_state', operation: 'save' }, note('y')] },
      note('z'),
      { type: 'backup_state', operation: 'restore' },
      note('w'),
      { type: 'backup_state', operation: 'restore' },
    ],
    (log) => log.sections.campaign_notes?.entries.map(({ id }) => id),
    ['x', 'w'],
  ],
  [
    'an unknown difficulty changes nothing',
    [data('difficulty', { value: 'hard' }), data('difficulty', { value: 'silly' })],
    (log) => log.campaignData.difficulty,
    'hard',
  ],
];

// `%s` takes the first element of the tuple, so the description is the name of the test.
test.each([...entries, ...counts, ...bag, ...investigators, ...campaign])('%s', (_, effects, read, result) => {
  // `toEqual` treats a key that holds `undefined` like a missing one. The trauma case needs this,
  // because a change without a new elimination carries `killed: undefined` and `insane:
  // undefined`.
  expect(read(logAfter(...effects))).toEqual(result);
});

test('partners are eliminated by their own limits, resolute ones by higher ones', () => {
  // Both partners take the same 2 physical trauma, so a difference in the outcome can come only
  // from their limits.
  const hurt = input(['08001', '08002'], { type: 'trauma', investigator: '$input_value', physical: 2 });
  // The status is given to the first partner alone and is applied after the trauma. Elimination is
  // worked out when it is asked for, so the higher limit still counts for damage taken earlier.
  const resolute: GuideEffect = {
    type: 'partner_status',
    partner: '$fixed_partner',
    fixed_partner: '08001',
    status: 'resolute',
    operation: 'add',
  };
  const log = logAfter(hurt, resolute);
  const partners = log.campaignGuide.campaignLogPartners('crew');
  // The order of the answers is that of the partners in the guide's 'crew' section: the resolute
  // 08001 is still alive, 08002 is not.
  expect(partners.map((partner) => log.hasPartnerStatus('crew', partner, 'eliminated'))).toEqual([false, true]);
});

test('the lead investigator comes first, eliminated ones only when asked for', () => {
  // Insanity is a campaign record here, not a scenario status, and it is enough to drop the
  // investigator from the list without eliminated ones.
  const log = logAfter(input(['60101'], { type: 'trauma', investigator: '$input_value', insane: true }));
  expect([log.investigatorCodes(false), log.investigatorCodes(true)]).toEqual([
    [B, A],
    [B, A, '60101'],
  ]);
});

test('weaknesses in the deck and among the story assets are the same copies', () => {
  const weakness = makeCard('01096', { subtype_code: 'basicweakness' });
  // The story assets hold two copies while the deck below lists one of the same card. Adding them
  // up would give 3; the larger number, 2, is the right one.
  const log = logAfter(
    input([A], { type: 'set_card_count', investigator: '$input_value', card: '01096', quantity: 2 }),
  );
  // The cast is enough because just the deck's slots are read from this model.
  const deck = { deck: { slots: { '01096': 1 } } } as unknown as LatestDeckModel;
  // Nobody holds 01099, so its assignment must be gone from the result: what is held replaces the
  // old counts instead of adding to them.
  const set = { packCodes: ['core'], assignedCards: { '01099': 1 } };
  // 01097 comes in through the extra codes, with one copy, although no deck and no story asset has
  // it.
  expect(
    log.effectiveWeaknessSet(log.investigators(true), { [A]: deck }, set, cardsMap([weakness]), ['01097']),
  ).toEqual({ packCodes: ['core'], assignedCards: { '01096': 2, '01097': 1 } });
});

/**
 * Effects that lack the answer they need, or whose selector must be settled before it gets here.
 * They have to fail loudly, as skipping them would leave a log that looks right.
 */
const failures: [string, GuideEffect | EffectsWithInput][] = [
  ['should not happen: choice', xp({ investigator: 'choice' })],
  ['Input expected for "heal_input" type.', trauma({ heal_input: 'mental' })],
  [
    'input required for scenarioData effect',
    { type: 'gain_supplies', investigator: '$input_value', section: 's', supplies: [] },
  ],
  ['Cannot read unset $input_value: $input_value', cards({ id: '$input_value' })],
];

test.each(failures)('%s', (message, effect) => {
  // The log is built inside the arrow function because the effects run in its constructor; built
  // outside, the error would escape `expect`. A string passed to `toThrow` needs to be just part
  // of the message.
  expect(() => logAfter(effect)).toThrow(message);
});
