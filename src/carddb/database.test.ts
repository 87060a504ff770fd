/*
 * Runs the card database on a test SQLite engine, from the backend's answer to what lists, decks
 * and rule searches get back. Most tests pass served cards through `withCards`, which prepares and
 * stores them, and then query the database that it returns. Each test builds its own database, so
 * none depends on rows or on an order of tests. The failure tests put a wrapper around the file,
 * the engine or the source, whose behaviour a local variable switches while the same database
 * stays in use.
 */
import { createHash } from 'node:crypto';
import type { GetCardsQuery } from '@/backend/api.generated';
import { rulesJson } from '@/content/rules/load';
import { makeInvestigator } from '../../test/cards';
import { servedCard, servedCards } from '../../test/servedCards';
import { memoryFile, openTestEngine } from '../../test/sqlite';
import type { DatabaseFile, Engine } from './connection';
import { Database } from './database';
import { deckCardsQuery } from './deckCardsQuery';
import { querySort } from './partialCards';
import { prepareCards } from './prepareCards';
import {
  BROWSE_CARDS_QUERY,
  MYTHOS_CARDS_QUERY,
  NO_DUPLICATES_QUERY,
  ON_YOUR_OWN_RESTRICTION,
  parallelsQuery,
} from './queries';
import { rulesNamed, rulesWith, TOP_LEVEL_RULES } from './rules';
import { type Insert, SCHEMA_VERSION } from './schema';
import { and, sql } from './sql';
import { type CardSource, syncCards, UnreadableCards } from './syncCards';

/**
 * Two rules are at the top level and `Forced` lies inside `Ability`, so the tests that count
 * top-level rules expect 2. The percent sign in the nested title is there for the search for `%`.
 */
const RULES = [
  { id: 'Golden', title: 'The Golden Rule', text: 'Cards win.' },
  { id: 'Ability', title: 'Ability', rules: [{ id: 'Forced', title: 'Forced — 100% sure', text: 'Must happen.' }] },
];

/**
 * Cards and cache are drawn from one and the same answer, so what a sync compares always fits what
 * it would download. The rules are the same for every language.
 */
const source = (answer: GetCardsQuery): CardSource => ({
  cards: (lang) => prepareCards(answer, lang),
  cardsCache: async () => answer as never,
  rules: async () => RULES,
});
const noProgress = () => {};

/**
 * The fourth argument of `syncCards` is what the device already holds. It is undefined here, so
 * the cards are always fetched. `result.cache` is what a later sync in the same test hands back in
 * that place.
 */
async function withCards(cards: Parameters<typeof servedCards>[0], given?: Partial<GetCardsQuery>) {
  const db = new Database(memoryFile);
  const result = await syncCards(db, source(servedCards(cards, given)), 'en', undefined, noProgress);
  return { db, result };
}
/**
 * Keeps the order of the cards. Tests that don't care about order sort the codes themselves.
 */
const codes = (cards: readonly { code: string }[]) => cards.map(({ code }) => code);

test('stores both sides of a card and reads them back as one', async () => {
  // The back is served twice, inside the front as `linked_card` and as a card of its own, yet it
  // must count and be stored once.
  const back = servedCard({ code: '01b', real_name: 'Cellar', type_code: 'location', encounter_code: 'rats' });
  const { db, result } = await withCards([
    servedCard({
      code: '01a',
      real_name: 'Attic',
      linked_card: back,
      deck_options: [{ faction: ['guardian'], level: { min: 0, max: 5 } }],
      tags: ['hh'],
    }),
    back,
  ]);
  expect(result.cache).toEqual({
    cardCount: 2,
    servedCount: 2,
    lastModified: 'monday',
    lastModifiedTranslation: 'tuesday',
  });
  // Sorted by title, Attic comes before Cellar, which is why the front can be taken as the first
  // element.
  const [card, ...others] = await db.getCards(undefined, undefined, ['title']);
  expect(codes(others)).toEqual(['01b']);
  expect(card).toMatchObject({ name: 'Attic', heals_horror: true, tags: ['hh'], mythos_card: true });
  expect(card?.deck_options?.[0]).toMatchObject({ faction: ['guardian'], level: { min: 0, max: 5 } });
  expect(card?.linked_card).toMatchObject({ name: 'Cellar', encounter_name: 'Rats', encounter_size: 2 });
  // The column `s_search_name` exists for sorting in SQL and must not reach the card objects.
  expect(card).not.toHaveProperty('s_search_name');
});

test('a list shows one version of each card: the taboo list’s, else the printed one', async () => {
  const { db } = await withCards([
    servedCard({ code: '01', real_name: 'Printed', taboo_set_id: 0, encounter_code: 'rats' }),
    servedCard({ code: '01', id: '01-5', real_name: 'Changed', taboo_set_id: 5, encounter_code: 'rats' }),
    servedCard({ code: '02', real_name: 'Untouched' }),
  ]);
  const namesWith = async (taboo?: number) =>
    (await db.getPartialCards(true, undefined, taboo)).map((r) => r.renderName);
  // Without a taboo list the printed version is shown, and never both versions of 01.
  expect(await namesWith()).toEqual(['Printed', 'Untouched']);
  expect(await namesWith(5)).toEqual(['Changed', 'Untouched']);
  // By title the order is Changed, Untouched. The 2 therefore belongs to the card with the
  // encounter set, and undefined to 02, which is given none.
  expect((await db.getCards(undefined, 5, ['title'])).map((card) => card.encounter_size)).toEqual([2, undefined]);
  // ids from outside may be anything
  expect(await namesWith('0 OR 1=1' as unknown as number)).toEqual(['Printed', 'Untouched']);
});

test('a taboo list that is no longer served shows the cards as printed', async () => {
  const { db } = await withCards([
    servedCard({ code: '01', real_name: 'Printed', taboo_set_id: 0 }),
    servedCard({ code: '01', id: '01-5', real_name: 'Changed', taboo_set_id: 5 }),
  ]);
  // No card was stored with list 4, so 01 must fall back to its printed row and not vanish or show
  // the version of list 5.
  expect((await db.getPartialCards(true, undefined, 4)).map((row) => row.renderName)).toEqual(['Printed']);
  expect(await db.playerCards.getPlayerCards(['01'], 4)).toMatchObject({ '01': { name: 'Printed' } });
  // screens look here first
  expect(db.playerCards.getExistingCards(4).get('01')?.name).toBe('Printed');
});

test('a forbidden card can be looked up, but no deck is offered it', async () => {
  const { db } = await withCards([
    servedCard({ code: '01', xp: 0, taboo_set_id: 0 }),
    servedCard({ code: '01', id: '01-5', xp: 0, taboo_set_id: 5, deck_limit: 0 }),
    servedCard({ code: '02', xp: 0 }),
  ]);
  const investigator = makeInvestigator('inv');
  const deck = { investigator, meta: {}, isUpgrade: false, hideSplash: false, versatile: true, onYourOwn: false };
  // Gives two lists of codes for a taboo list: first what browsing finds, then what the deck is
  // offered.
  const found = async (taboo: number) => [
    codes(await db.getCards(BROWSE_CARDS_QUERY, taboo)).sort(),
    codes(await db.getCards(deckCardsQuery(deck, undefined), taboo)).sort(),
  ];
  expect(await found(0)).toEqual([
    ['01', '02'],
    ['01', '02'],
  ]);
  // Under list 5 browsing still finds 01, but the deck is left with 02 only.
  expect(await found(5)).toEqual([['01', '02'], ['02']]);
});

test('the named conditions tell player cards, encounter cards and duplicates apart', async () => {
  const { db } = await withCards([
    servedCard({ code: 'player' }),
    servedCard({ code: 'enemy', type_code: 'enemy', encounter_code: 'rats', deck_limit: 0 }),
    servedCard({ code: 'reprint', duplicate_of_code: 'player', pack_code: 'other' }),
    servedCard({ code: '01000', subtype_code: 'basicweakness' }),
    servedCard({ code: 'friend', real_slot: 'Ally' }),
  ]);
  const found = async (query: typeof BROWSE_CARDS_QUERY) => codes(await db.getCards(query, 0)).sort();
  // The reprint is missing since its original stands for it. The basic weakness 01000 belongs to
  // both worlds, so it appears here and among the encounter cards below.
  expect(await found(BROWSE_CARDS_QUERY)).toEqual(['01000', 'friend', 'player']);
  expect(await found(MYTHOS_CARDS_QUERY)).toEqual(['01000', 'enemy']);
  expect(await found(NO_DUPLICATES_QUERY)).not.toContain('reprint');
  expect(await found(ON_YOUR_OWN_RESTRICTION)).not.toContain('friend');
  const [player] = await db
    .getCards(BROWSE_CARDS_QUERY, 0, ['id'])
    .then((all) => all.filter((card) => card.code === 'player'));
  // The original carries the pack codes of its reprints, so a list that hides duplicates can still
  // tell in which other packs the card is found.
  expect(player?.reprint_pack_codes).toEqual(['other']);
});

test('the first version beside an investigator is the same after each download, for a reprint too', async () => {
  const version = { alternate_of_code: '01001' };
  // 98001 is served before 90024 on purpose: the result must be ordered by code and not by the
  // order of the download.
  const { db } = await withCards([
    servedCard({ code: '98001', ...version }),
    servedCard({ code: '90024', ...version }),
    servedCard({ code: '01001' }),
    servedCard({ code: '01501', duplicate_of_code: '01001' }),
  ]);
  for (const code of ['01001', '01501']) {
    // Both versions name only 01001 as their original. For 01501 the query has to go through
    // `duplicate_of_code` to find them.
    expect(codes(await db.getCards(parallelsQuery(code), 0))).toEqual(['90024', '98001']);
  }
});

test('lists come in sections', async () => {
  const { db } = await withCards([
    servedCard({ code: 'a', real_slot: 'Hand', cost: 0, xp: 2 }),
    servedCard({ code: 'b', permanent: true }),
    servedCard({ code: 'c', faction_code: 'rogue', faction2_code: 'guardian', cost: -2, xp: 0 }),
  ]);
  // Joins code and section title of each row, so one comparison checks the order and the headings
  // together.
  const sections = async (...sorts: Parameters<typeof querySort>[1]) =>
    (await db.getPartialCards(true, undefined, 0, sorts)).map((row) => `${row.code} ${row.headerTitle}`);
  // After another key, a card without a slot adds nothing to the title: c is just "Asset". Where
  // the slot is the only key, as further down, the same card needs a heading and gets "None".
  expect(await sections('type', 'slot')).toEqual(['a Asset: Hand', 'b Asset: Permanent', 'c Asset']);
  // A missing level leaves out the brackets and sorts before level 2 within Guardian. Sorted by
  // level alone, the same card b comes last. The card of two factions follows those of one.
  expect(await sections('faction', 'xp')).toEqual(['b Guardian', 'a Guardian (2)', 'c Guardian / Rogue (0)']);
  // A cost of -2 is shown as X. It sorts between no cost and 0.
  expect(await sections('cost')).toEqual(['b Cost: None', 'c Cost: X', 'a Cost: 0']);
  expect(await sections()).toEqual(['a All Vuzid', 'b All Vuzid', 'c All Vuzid']);
  expect(await sections('xp')).toEqual(['c Level 0', 'a Level 2', 'b Level: None']);
  expect(await sections('slot')).toEqual(['a Hand', 'b Permanent', 'c None']);
  expect(await sections('faction', 'pack')).toEqual([
    'a Guardian - Core Set',
    'b Guardian - Core Set',
    'c Guardian / Rogue - Core Set',
  ]);
});

test('a card that can not be read is left out, and all others are stored', async () => {
  const warned = vi.spyOn(console, 'warn').mockReturnValue();
  // Each entry breaks one field by a missing value or a wrong type. In the last one the fault lies
  // only in the linked card, and still the whole front is left out.
  const odd = [
    { real_name: null },
    { tags: 'hh' },
    { customization_options: { text: 'no list' } },
    { deck_requirements: { random: [null] } },
    { type_code: null },
    { cost: { amount: 2 } },
    { linked_card: servedCard({ code: 'back', tags: 'hh' }) },
  ].map((given, i) => servedCard({ code: `odd${i}`, ...given } as never));
  // Eight of these ten entries can't be read, and the sync goes through all the same: the database
  // was empty, so there are no old cards to protect. An update is stricter, as a later test shows.
  const { db } = await withCards([servedCard({ code: 'first' }), ...odd, null as never, servedCard({ code: 'last' })]);
  expect(codes(await db.getCards(undefined, 0)).sort()).toEqual(['first', 'last']);
  // Only the first argument of each warning is compared, as a set, so order and repeats don't
  // matter. The undefined stands for the null entry, which has no code to name.
  expect(new Set(warned.mock.calls.map(([text]) => text))).toEqual(
    new Set([...codes(odd), undefined].map((code) => `The card ${code} is left out:`)),
  );
});

test('of two versions in one taboo list the first is stored', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Both versions share code and taboo list and differ in their `id`, so only one can be the card
  // under list 5. The order in which they are served decides.
  const versions = ['a', 'b'].map((id) => servedCard({ code: '01', id, real_name: id, taboo_set_id: 5 }));
  const { db } = await withCards([servedCard({ code: '01', taboo_set_id: 0 }), ...versions]);
  expect((await db.getCards(undefined, 5)).map(({ name }) => name)).toEqual(['a']);
});

test('a download that fails half-way keeps the old cards and rules', async () => {
  const { db } = await withCards([servedCard({ code: 'old' })]);
  const whole = source(servedCards([servedCard({ code: 'new' })]));
  const cut: CardSource = {
    ...whole,
    // Appends a statement that SQLite refuses as incomplete. It stands after all good inserts, so
    // the new card is already written when the failure comes, and the old one survives only if
    // everything is undone.
    async cards(...order) {
      const prepared = await whole.cards(...order);
      return { ...prepared, inserts: [...(prepared.inserts as Iterable<Insert>), { text: 'INSERT', rows: 1 }] };
    },
  };
  await expect(syncCards(db, cut, 'en', undefined, noProgress)).rejects.toThrow(/incomplete/);
  expect(codes(await db.getCards(undefined, 0))).toEqual(['old']);
  expect(await db.getRulesPaged(0, 100, TOP_LEVEL_RULES)).toHaveLength(2);
});

test('downloads nothing while the device holds the backend’s data', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const served = [servedCard({ code: '01' }), servedCard({ code: 'odd', tags: 'hh' })];
  // One of the two served cards can't be stored. That the device holds fewer cards than were
  // served must not count as a change, or every sync would download everything again.
  const { db, result } = await withCards(served);
  const later = source(servedCards(served));
  // Fails as soon as the cards are requested, so a sync that succeeds with it has downloaded none.
  const never = { ...later, cards: () => Promise.reject(new Error('asked for all cards')) };
  expect(await syncCards(db, never, 'en', result.cache, noProgress)).toMatchObject({ kept: true });
  // The cache fits, but it was made for English: another language has to fetch the cards.
  await expect(syncCards(db, never, 'de', result.cache, noProgress)).rejects.toThrow('asked for all cards');
  const newer = source(servedCards([...served, servedCard({ code: '02' })]));
  expect(await syncCards(db, newer, 'en', result.cache, noProgress)).toMatchObject({ kept: false });
});

test('cards of another version stay until others are there', async () => {
  let engine: Engine | undefined;
  // Hands out the same engine until the file is deleted. A new `Database` on it thus acts like a
  // restart of the app that finds its old data.
  const file: DatabaseFile = {
    async open() {
      engine ??= await openTestEngine();
      return engine;
    },
    async delete() {
      engine = undefined;
    },
  };
  const served = source(servedCards([servedCard({ code: '01' })]));
  const { cache } = await syncCards(new Database(file), served, 'en', undefined, noProgress);
  expect(await new Database(file).isOutdated()).toBe(false);

  // as an earlier version would have left them, with one column less and one more
  await engine?.exec('PRAGMA user_version = 0; ALTER TABLE card DROP COLUMN uses; ALTER TABLE card ADD COLUMN old');
  const db = new Database(file);
  // An outdated database is still readable, even with other columns than the present schema, so
  // the user has cards until the next sync.
  expect([await db.isOutdated(), codes(await db.getCards(undefined, 0))]).toEqual([true, ['01']]);
  // The cache matches what is served and would normally spare the download. The outdated schema
  // overrules it.
  expect(await syncCards(db, served, 'en', cache, noProgress)).toMatchObject({ kept: false });
  expect([await db.isOutdated(), codes(await db.getCards(undefined, 0))]).toEqual([false, ['01']]);
  // The extra column is gone, so the table was made anew and not just filled again.
  await expect(db.connection.all(sql`SELECT old FROM card`)).rejects.toThrow('old');

  expect(await new Database(file, { reset: true }).countRows()).toBe(0);
});

test('an update that can’t be read leaves the old cards, except for a few', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const cards = Array.from({ length: 40 }, (_, i) => servedCard({ code: `${i}` }));
  const { db, result } = await withCards(cards);
  // Serves the same 40 cards with the first `odd` of them unreadable. The changed `lastModified`
  // makes the sync see an update; with the true one it would keep the cards and test nothing.
  const updateWithOdd = (odd: number) =>
    syncCards(
      db,
      source(servedCards(cards.map((card, i) => (i < odd ? ({ ...card, tags: 'odd' } as never) : card)))),
      'en',
      { ...result.cache, lastModified: 'earlier' },
      noProgress,
    );
  await expect(updateWithOdd(40)).rejects.toThrow(UnreadableCards);
  await expect(updateWithOdd(20)).rejects.toThrow(UnreadableCards);
  // Two updates were refused, with 40 and with 20 unreadable cards, and neither has touched a row.
  expect(await db.countRows()).toBe(40);
  await updateWithOdd(3);
  // The three unreadable cards lose their old rows too: 40 - 3 = 37. The tests leave open where
  // between 3 and 20 of 40 the limit lies.
  expect(await db.countRows()).toBe(37);
});

test('who changes what is stored for the same answer raises the schema version', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Accented letters, ligatures, other scripts and quotes, so that a change in how texts are
  // converted for storage shows in the digest.
  const letters = 'ÀÇłŁøßæđёЁőñ «Ünïted»';
  const cards = [
    servedCard({ code: '01', real_name: letters, real_text: 'Uses (3 charges).', real_traits: 'Item. Tome.' }),
    servedCard({ code: '02', type_code: 'act', stage: 1, encounter_code: 'rats' }),
    servedCard({ code: 'odd', tags: 'hh' } as never),
  ];
  const { inserts } = await prepareCards(servedCards(cards), 'en');
  // Only the statements' texts are hashed. Changing the cards above or the defaults of
  // `servedCard` alters the digest as well.
  const text = [...(inserts as Iterable<Insert>)].map((insert) => insert.text).join('\n');
  const digest = createHash('sha256').update(text).digest('hex').slice(0, 8);
  // When the digest changes because cards are stored differently, raise `SCHEMA_VERSION` and enter
  // both values here. With a new digest alone, devices whose cache still matches would keep rows
  // in the old form.
  expect({ digest, SCHEMA_VERSION }).toEqual({ digest: 'c35d9e0d', SCHEMA_VERSION: 49 });
});

test('clearing the cards takes their FAQ along and keeps the rules', async () => {
  const { db } = await withCards([servedCard({ code: '01016' })]);
  await db.saveFaqEntry({ code: '01016', text: 'Yes.' });
  await db.clearCards();
  expect([await db.countRows(), await db.getFaqEntry('01016')]).toEqual([0, undefined]);
  expect(await db.getRulesPaged(0, 9, TOP_LEVEL_RULES)).toHaveLength(2);
});

test('opens the database anew after it could not be opened', async () => {
  let full = true;
  // `full` is read at each opening, so the same database fails first and succeeds later. This
  // works because the connection forgets an engine that failed to open instead of keeping the
  // rejected promise.
  const db = new Database(
    { ...memoryFile, open: () => (full ? Promise.reject(new Error('disk full')) : openTestEngine()) },
    undefined,
  );
  await expect(db.countRows()).rejects.toThrow('disk full');
  full = false;
  expect(await db.countRows()).toBe(0);
});

test.each([
  ['when it is opened', 'exec', 'Error code 26: file is not a database'],
  ['when it is read', 'all', 'database disk image is malformed'],
] as const)('a damaged file that shows %s is replaced by an empty one', async (_, step, message) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const onLoss = vi.fn();
  let damaged = true;
  const file: DatabaseFile = {
    async open() {
      const engine = await openTestEngine();
      // Replaces one method of the engine by one that fails with a text the connection takes for
      // damage. Any other text would just be passed on to the caller.
      return damaged ? { ...engine, [step]: () => Promise.reject(new Error(message)) } : engine;
    },
    async delete() {
      // Deleting is what repairs the file: the next opening gets an intact, empty engine.
      damaged = false;
    },
  };
  const db = new Database(file, { onLoss });
  // The caller notices nothing of the damage. The connection deletes the file, opens it again and
  // repeats the query, which then counts 0 rows.
  expect(await db.countRows()).toBe(0);
  expect(onLoss).toHaveBeenCalledOnce();
});

test('finds rules by their own texts and those of their sub-rules', async () => {
  const { db } = await withCards([]);
  const found = async (term: string) => (await db.getRulesPaged(0, 100, rulesWith(term, 'en'))).map(({ id }) => id);
  expect(await found('golden')).toEqual(['Golden']);
  // The words stand only in `Forced`. Its parent is found through them as well.
  expect(await found('must happen')).toEqual(['Ability', 'Forced']);
  // The sign must be taken literally: it finds "100% sure" and, through it, the parent. As a
  // wildcard of LIKE it would match the Golden rule too.
  expect(await found('%')).toEqual(['Ability', 'Forced']);
  // In SQL a question mark stands for a bound value. As a term it is a plain character that none
  // of the rules contains.
  expect(await found('?')).toEqual([]);
  const [, ability] = await db.getRulesPaged(0, 100, TOP_LEVEL_RULES);
  expect(ability?.rules).toMatchObject([{ id: 'Forced', order: 1000 }]);
});

test('rules that are named by the term come first, each group in its order', async () => {
  const db = new Database(memoryFile);
  await syncCards(db, { ...source(servedCards([])), rules: () => rulesJson('en') }, 'en', undefined, noProgress);
  const [term, lang] = ['evade', 'en'];
  const found = await db.getRulesPaged(0, 100, and(TOP_LEVEL_RULES, rulesWith(term, lang)), rulesNamed(term, lang));
  const named = found.filter(({ s_title }) => s_title.includes(term));
  // Makes sure that some rules are found by their text alone. Otherwise the check of the order
  // below would prove nothing.
  expect(named.length).toBeLessThan(found.length);
  // `filter` keeps the order of the results, so this holds only if the named rules stand together
  // at the very start.
  expect(found.slice(0, named.length)).toEqual(named);
  const others = found.slice(named.length).map(({ order = 0 }) => order);
  expect(others).toEqual([...others].sort((a, b) => a - b));
});

// The ids are the same in all languages, while the terms are in the language of the rules. The
// Italian one also has capitals and an accent, which the search must cope with.
test.each([
  ['it', 'Capacità Costante', ['Ability', 'Constant_Abilities']],
  ['ko', '행동 지정어', ['Ability']],
])('the rules in %s are searched in their own words: "%s"', async (lang, term, ids) => {
  const db = new Database(memoryFile);
  await syncCards(db, { ...source(servedCards([])), rules: () => rulesJson(lang) }, lang, undefined, noProgress);
  const found = await db.getRulesPaged(0, 100, and(TOP_LEVEL_RULES, rulesWith(term, lang)));
  expect(found.map(({ id }) => id)).toEqual(ids);
});

test('reads player cards once, and anew after a download or a failure', async () => {
  const engine = await openTestEngine();
  let queries = 0;
  let broken = false;
  // Counts the reads and can make them fail. Writes and the set-up through `exec` are not counted.
  const all: Engine['all'] = (text, values) => {
    queries += 1;
    return broken ? Promise.reject(new Error('busy')) : engine.all(text, values);
  };
  const db = new Database({ ...memoryFile, open: async () => ({ ...engine, all }) }, undefined);
  const cards = [
    servedCard({ code: '01', taboo_set_id: 0 }),
    servedCard({ code: '01', id: '01-5', xp: 3, taboo_set_id: 5 }),
    servedCard({ code: '02' }),
  ];
  await syncCards(db, source(servedCards(cards)), 'en', undefined, noProgress);

  broken = true;
  // The failed read must not be remembered as the answer, or the calls below would fail too.
  await expect(db.playerCards.getPlayerCards(['01'], 5)).rejects.toThrow('busy');
  broken = false;
  // The sync and the failed attempt may have read as well, so counting starts here.
  queries = 0;
  // The second call starts before the first has its answer. They must share one read, which the
  // count of 1 and the identical card object show.
  const [first, second] = await Promise.all([
    db.playerCards.getPlayerCards(['01', 'none'], 5),
    db.playerCards.getPlayerCards(['01', '02'], 5),
  ]);
  expect(first).toMatchObject({ '01': { xp: 3 } });
  // A code that no card has is simply absent from the answer and causes no error.
  expect(first).not.toHaveProperty('none');
  expect(second['02']).toBeDefined();
  expect(second['01']).toBe(first['01']);
  expect(queries).toBe(1);
  // no list changes 02, so it is known under every list
  await db.playerCards.getPlayerCards(['02'], 0);
  expect(queries).toBe(1);
  await db.playerCards.reload();
  // After a reload nothing of the old cards may be left in memory, since a download could have
  // changed them.
  expect(db.playerCards.getExistingCards(5).size).toBe(0);
});

test('orders by the sort keys, then by name and level', () => {
  // The three columns at the end are added whatever the keys are. They settle the order within a
  // section: permanent cards first, then by name, then cards of one name by level.
  expect(querySort(true, ['type', 'slot']).map(({ text }) => text)).toEqual([
    'c."sort_by_type"',
    'c."sort_by_slot"',
    'c."permanent" DESC',
    'c."s_search_name"',
    'c."xp"',
  ]);
});
