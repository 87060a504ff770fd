/*
 * Runs filters and deck options against a real in-memory database filled through the normal sync,
 * and compares the codes that come back. The cards are stored once and the tests just read them,
 * so their order does not matter. Each card carries the few values that set it apart, and a case
 * names the cards that should remain. Two further tests look at the built condition itself, to
 * catch choices that are ignored and ranges whose values get mixed up.
 */
import type { DeckOption } from '@/model/card';
import { defaultFilterState, type FilterState } from '@/model/filters';
import { servedCard, servedCards } from '../../test/servedCards';
import { memoryFile } from '../../test/sqlite';
import { Database } from './database';
import { deckOptionQuery } from './deckOptionQuery';
import { filterToQuery } from './filterQuery';
import { prepareCards } from './prepareCards';
import type { Sql } from './sql';
import { syncCards } from './syncCards';

/**
 * Spread into both enemies after their code, so the rat and the boss differ just in health, traits
 * and text.
 */
const enemy = { type_code: 'enemy', encounter_code: 'rats', deck_limit: 0, faction_code: 'mythos' };
/**
 * Adding a card here can change the expected codes of many cases below. Cards without xp, such as
 * the reprints, show that a missing level is not taken for level 0. The last four form two pairs
 * of a card and its duplicate in another pack.
 */
const CARDS = [
  servedCard({
    code: 'gun',
    real_slot: 'Hand',
    real_traits: 'Item. Weapon.',
    xp: 2,
    cost: 3,
    skill_combat: 2,
    health: 1,
  }),
  servedCard({
    code: 'ally',
    real_slot: 'Ally',
    faction_code: 'seeker',
    faction2_code: 'rogue',
    xp: 0,
    cost: 4,
    is_unique: true,
  }),
  servedCard({
    code: 'trick',
    type_code: 'event',
    faction_code: 'rogue',
    xp: 0,
    real_text: 'Fast. <b>Parley.</b>',
    skill_agility: 1,
  }),
  servedCard({ code: 'scar', permanent: true, xp: 3, exceptional: true, real_text: 'Permanent. Exceptional.' }),
  servedCard({ code: 'kit', xp: 0, customization_options: [{ xp: 2 }], real_slot: 'Hand x2' }),
  servedCard({ code: 'rat', ...enemy, health: 5, real_traits: 'Creature.', real_text: 'Hunter.' }),
  servedCard({ code: 'boss', ...enemy, health: 6, health_per_investigator: true, real_traits: 'Creature. Elite.' }),
  servedCard({
    code: 'cellar',
    type_code: 'location',
    encounter_code: 'rats',
    deck_limit: 0,
    clues: 2,
    shroud: 0,
    victory: 1,
  }),
  servedCard({ code: 'reprinted', pack_code: 'old' }),
  servedCard({ code: 'copy', pack_code: 'core', duplicate_of_code: 'reprinted' }),
  servedCard({ code: 'other', pack_code: 'older' }),
  servedCard({ code: 'othercopy', pack_code: 'rcore', duplicate_of_code: 'other' }),
];

let db: Database;
beforeAll(async () => {
  db = new Database(memoryFile);
  const answer = servedCards(CARDS);
  // The stub answers from the same served cards for the card and cache requests and gives no
  // rules, so no network is needed while import and reprint handling still run.
  await syncCards(
    db,
    { cards: (lang) => prepareCards(answer, lang), cardsCache: async () => answer, rules: async () => [] },
    'en',
    undefined,
    () => {},
  );
});
/**
 * Sorted, so that the expectations do not depend on the order in which the database lists the
 * cards.
 */
const codes = async (condition: Sql | undefined) => (await db.getCards(condition, 0)).map(({ code }) => code).sort();

test('a filter set without choices asks for nothing', () => {
  expect(filterToQuery(defaultFilterState, false)).toBeUndefined();
});

// The choices are laid over the default state, so what a case leaves out keeps its default. The
// slot case finds the gun but not the kit, whose slot is "Hand x2". With both unique flags set,
// unique wins. In the last case "other" is found because its duplicate lies in rcore.
test.each<[string, Partial<FilterState>, string[]]>([
  ['classes, also as a second one', { factions: ['rogue'] }, ['ally', 'trick']],
  ['levels from 0', { levelEnabled: true, level: [0, 0] }, ['ally', 'kit', 'trick']],
  ['higher levels, with customizable cards', { levelEnabled: true, level: [1, 5] }, ['gun', 'kit', 'scar']],
  ['slots', { slots: ['hand'] }, ['gun']],
  ['traits in any case', { traits: ['WEAPON'] }, ['gun']],
  ['odd costs', { costEnabled: true, costOdd: true }, ['gun']],
  [
    'two icons of any skill',
    { skillEnabled: true, skillIcons: { ...defaultFilterState.skillIcons, doubleIcons: true } },
    ['gun'],
  ],
  ['actions that nobody knows', { actions: ['dance', 'parley'] }, ['trick']],
  ['unique cards', { unique: true, nonUnique: true }, ['ally']],
  ['exceptional cards', { exceptional: true }, ['scar']],
  ['other cards, also without a text', { nonExceptional: true, levelEnabled: true, level: [1, 5] }, ['gun', 'kit']],
  ['enemies by health for each investigator', { enemyHealthEnabled: true, enemyHealthPerInvestigator: true }, ['boss']],
  ['enemies by fixed health', { enemyHealthEnabled: true }, ['rat']],
  ['enemies that are not elite', { enemyNonElite: true }, ['rat']],
  ['any enemy, with both of a pair', { enemyElite: true, enemyNonElite: true }, ['boss', 'rat']],
  ['locations', { cluesEnabled: true, locationVictoryEnabled: true }, ['cellar']],
  ['packs, also as reprints', { packCodes: ['old'] }, ['reprinted']],
  ['exact packs of reprints', { packCodes: ['rcore'] }, ['other', 'othercopy']],
])('finds %s', async (_, choices, expected) => {
  expect(await codes(filterToQuery({ ...defaultFilterState, ...choices }, false))).toEqual(expected);
});

// Guards against a new filter that is added to the state but forgotten in the query. A field that
// is left unread on purpose has to be added to the expected list.
test('every choice changes the question, but for three that nothing reads', () => {
  const all = Object.keys(defaultFilterState) as (keyof FilterState)[];
  const { skillIcons, skillModifiers } = defaultFilterState;
  // Ranges are read only while their switch is on, so the switches start on. One skill is chosen
  // below for the same reason: without it, turning the icon or modifier switch off would change
  // nothing.
  const enabled = Object.fromEntries(all.filter((name) => name.endsWith('Enabled')).map((name) => [name, true]));
  const before: FilterState = {
    ...defaultFilterState,
    ...enabled,
    skillIcons: { ...skillIcons, agility: true },
    skillModifiers: { ...skillModifiers, agility: true },
  };
  // Serialised, so that both the SQL text and the bound values count as a difference.
  const asked = (changes: object) => JSON.stringify(filterToQuery({ ...before, ...changes }, false));
  /** Each kind of value, chosen differently. */
  const other = (name: keyof FilterState) => {
    const value = before[name];
    if (typeof value === 'boolean') return !value;
    if (typeof value === 'number') return value + 1;
    // An empty list gets "fight" because the action filter drops words it does not know; a range
    // becomes [1, 1].
    if (Array.isArray(value)) return value.length ? [1, 1] : ['fight'];
    return { ...value, willpower: true };
  };
  // Changes one field at a time against the same starting state, so a field cannot hide behind
  // another.
  const unread = all.filter((name) => asked({ [name]: other(name) }) === asked({}));
  expect(unread).toEqual(['xpLevels', 'packNames', 'cycleNames']);
});

// Asset and enemy health both read the health column. The four limits must all reach the values of
// the query, without one range replacing the other.
test('two ranges over one column keep their own values', async () => {
  const both = { assetHealthEnabled: true, assetHealth: [1, 2], enemyHealthEnabled: true, enemyHealth: [5, 6] };
  const query = filterToQuery({ ...defaultFilterState, ...both } as FilterState, false);
  expect(query?.values).toEqual(expect.arrayContaining([1, 2, 5, 6]));
});

/**
 * The texts are written as regular expression sources, with the dot and the slash escaped, while
 * the card text holds the plain "<b>Parley.</b>". The guns allow levels 0 to 5 in general but just
 * 0 as a base level, which tells a new deck from an upgrade.
 */
const CHOICE: DeckOption = {
  option_select: [
    { id: 'talks', real_name: '', text: ['<b>Parley\\.<\\/b>'] },
    { id: 'allies', real_name: '', slot: ['ally'] },
    { id: 'guns', real_name: '', trait: ['Weapon'], level: { min: 0, max: 5 }, base_level: { min: 0, max: 0 } },
  ],
};

// Without an upgrade the base level counts: 0 to 0 leaves out the gun at level 2 and the scar at
// 3. For an upgrade to levels 3 to 5 the scar fits by its level and the kit because it is
// customizable. A chosen class that the option does not offer falls back to the first one, seeker,
// which has no event here, so the list is empty.
test.each<[string, DeckOption, Parameters<typeof deckOptionQuery>[1], string[]]>([
  [
    'class and level',
    { faction: ['guardian'], level: { min: 0, max: 2 }, type_code: ['asset'], slot: ['hand'] },
    {},
    ['gun'],
  ],
  ['levels of a new deck', { level: { min: 0, max: 5 }, base_level: { min: 0, max: 0 } }, {}, ['ally', 'kit', 'trick']],
  [
    'levels of an upgrade',
    { level: { min: 3, max: 5 }, base_level: { min: 0, max: 0 } },
    { isUpgrade: true },
    ['kit', 'scar'],
  ],
  [
    'a chosen class',
    { faction_select: ['seeker', 'rogue'], type_code: ['event'] },
    { meta: { faction_selected: 'rogue' } },
    ['trick'],
  ],
  [
    'a class that is chosen under another name',
    { id: 'second', faction_select: ['seeker', 'rogue'], type_code: ['event'] },
    { meta: { second: 'rogue', faction_selected: 'seeker' } },
    ['trick'],
  ],
  [
    'the first class, for a deck whose choice is not on offer',
    { faction_select: ['seeker', 'rogue'], type_code: ['event'] },
    { meta: { faction_selected: 'mystic' } },
    [],
  ],
  ['all that can be chosen, without a deck', CHOICE, {}, ['ally', 'trick']],
  ['levels of an upgrade within a choice', CHOICE, { meta: { option_selected: 'guns' }, isUpgrade: true }, ['gun']],
  ['actions in the text', { text: ['<b>Parley\\.<\\/b>'] }, {}, ['trick']],
])('lists the cards of a deck option by %s', async (_, option, options, expected) => {
  expect(await codes(deckOptionQuery(option, options))).toEqual(expected);
});

// In SQL the negation of a comparison with NULL is NULL again, which would drop the cards that
// have no traits. Counting the rest, 11 of 12, proves that they stay.
test('an option that forbids cards leaves all others, also those without the value', async () => {
  const rest = await codes(deckOptionQuery({ not: true, trait: ['Weapon'] }));
  expect(rest).toHaveLength(CARDS.length - 1);
  expect(rest).not.toContain('gun');
});
