/*
 * Checks how rows of cards become the list on the screen, first with cards read from a filled
 * database, then with small rows made by `row`. Where the order of items matters, buildSections
 * divides the rows, resolveItems puts the loaded cards in their places, and `say` turns the result
 * into short strings to compare. The last test passes states straight to feedStatus. OPTIONS is
 * shared by the tests, which spread it with their changes and leave it as it is.
 */
import type { Card, PartialCard } from '@/model/card';
import { SORT_BY_TYPE } from '@/model/sort';
import { databaseWith } from '../../../test/cardDatabase';
import { makeCard } from '../../../test/cards';
import { servedCard } from '../../../test/servedCards';
import { buildSections, type FeedItem, feedStatus, resolveItems, type SectionOptions } from './cardFeed';

/**
 * The collection is empty, yet cards of the pack `core` still count as owned, because `no_core`
 * isn't set.
 */
const OPTIONS: SectionOptions = {
  collection: {},
  ignoreCollection: false,
  spoilers: {},
  showSpoilerCards: false,
  expandedHeaders: new Set(),
};
const say = (items: readonly FeedItem[]) =>
  items.map((item) => {
    // A super title wins over a subtitle, so the deck's title and a plain section both come out as
    // "# ...".
    if (item.type === 'header') return `# ${item.header.superTitle ?? item.header.subTitle}`;
    if (item.type === 'card') return item.card.code;
    return item.type === 'button' ? `[${item.title}]` : item.type;
  });

describe('a list from the database', async () => {
  const db = await databaseWith([
    servedCard({ code: 'axe' }),
    servedCard({ code: 'bow', pack_code: 'dwl' }),
    servedCard({ code: 'cup', pack_code: 'tmm' }),
    servedCard({ code: 'dash', type_code: 'event', pack_code: 'dwl' }),
    servedCard({ code: 'rat', type_code: 'enemy', encounter_code: 'rats', spoiler: true }),
  ]);
  const rows = await db.getPartialCards(true, undefined, 0, [SORT_BY_TYPE]);
  // Each row gets its whole card here, so no loading row can turn up in the expected lists.
  const loaded = new Map((await db.getCardsByIds(rows.map(({ id }) => id))).map((card) => [card.id, card]));
  const list = (changes: Partial<SectionOptions>) => {
    const options = { ...OPTIONS, ...changes };
    return say(resolveItems(buildSections(rows, options), loaded, options).items);
  };

  // In the last case `no_core` takes axe out of the collection, while `dwlp` brings in bow, cup
  // and dash. The spoiler setting for `core` makes rat an ordinary card, but it is held back all
  // the same, since its pack isn't owned.
  test.each<[string, Partial<SectionOptions>, string[]]>([
    [
      'holds back what the user does not own or want to see',
      {},
      [
        '# Asset',
        'axe',
        '[Show 2 non-collection cards]',
        '# Event',
        '[Show 1 non-collection card]',
        '[Show 1 spoiler]',
      ],
    ],
    [
      'shows the cards of one header when asked',
      { expandedHeaders: new Set([rows[0]?.headerId ?? '']) },
      [
        '# Asset',
        'axe',
        'bow',
        'cup',
        '[Edit Collection]',
        '# Event',
        '[Show 1 non-collection card]',
        '[Show 1 spoiler]',
      ],
    ],
    [
      'shows spoilers below all others',
      { ignoreCollection: true, showSpoilerCards: true },
      ['# Asset', 'axe', 'bow', 'cup', '# Event', 'dash', '# Story', 'rat', '[Edit spoiler settings]'],
    ],
    [
      'knows reprints and the core set',
      { collection: { dwlp: true, no_core: true }, spoilers: { core: true } },
      [
        '# Asset',
        'bow',
        'cup',
        '[Show 1 non-collection card]',
        '# Event',
        'dash',
        '# Story',
        '[Show 1 non-collection card]',
      ],
    ],
  ])('%s', (_, changes, items) => expect(list(changes)).toEqual(items));
});

/**
 * The first letter of the id becomes the header, so a1 and a2 share a section and b1 opens the
 * next.
 */
const row = (id: string): PartialCard => ({
  id,
  code: id,
  renderName: id,
  headerId: id.charAt(0),
  headerTitle: id.charAt(0),
  pack_code: 'core',
});

// Missing neighbours under one header are one gap. With "a2 b1 b2" there are two, a1 and a3, so
// the list ends at the first, before a2. With "a1 a2 b1 b2" only a3 is missing, and the list goes
// on past its loading row.
test.each<[loaded: string, items: string[]]>([
  ['', ['# a', 'loading']],
  ['a1 a2', ['# a', 'a1', 'a2', 'loading']],
  ['a1 a2 a3 b1', ['# a', 'a1', 'a2', 'a3', '# b', 'b1', 'loading']],
  ['a1 a2 b1 b2', ['# a', 'a1', 'a2', 'loading', '# b', 'b1', 'b2']],
  ['a2 b1 b2', ['# a', 'loading']],
])('with "%s" loaded the list goes as far as it can', (loaded, items) => {
  const sections = buildSections(['a1', 'a2', 'a3', 'b1', 'b2'].map(row), OPTIONS);
  const cards = new Map(loaded.split(' ').map((id) => [id, makeCard(id)]));
  const options = { showSpoilerCards: false };
  expect(say(resolveItems(sections, cards, options).items)).toEqual(items);
  const failed = say(resolveItems(sections, cards, { ...options, failed: true }).items);
  // A failure changes only what stands in the gap, not where the list ends.
  expect(failed).toEqual(items.map((item) => (item === 'loading' ? '[Try again]' : item)));
});

test('a deck’s own cards come first, and what it may not take now is left out below them', () => {
  const cards = ['a1', 'a2', 'b1'];
  const deck = { title: 'In Deck', cards: [row('a2')] };
  const sections = buildSections(cards.map(row), { ...OPTIONS, deck });
  const loaded = new Map(cards.map((id) => [id, makeCard(id)]));
  // Forbids a2 and b1. The a2 among the deck's own cards stays, its second place is dropped, and
  // the header of b remains with nothing below it. `fullFeed` still holds them all, as it is built
  // before this check.
  const isForbidden = ({ code }: Card) => code !== 'a1';
  const { items } = resolveItems(sections, loaded, { showSpoilerCards: false, isForbidden });
  expect(say(items)).toEqual(['# In Deck', '# a', 'a2', '# All Eligible Vuzid', '# a', 'a1', '# b']);
  // a card that stands twice has two places for swiping
  expect(sections.fullFeed.map(({ headerId, id }) => `${headerId}.${id}`)).toEqual([
    'deck_a.a2',
    'a.a1',
    'a.a2',
    'b.b1',
  ]);
});

test('a row without a card leaves the list', () => {
  const sections = buildSections([row('a1'), row('a2')], OPTIONS);
  // `null` says that the row is known to have no card. A missing key would count as a gap and make
  // `missing` true.
  const cards = new Map([
    ['a1', null],
    ['a2', makeCard('a2')],
  ] as const);
  expect(resolveItems(sections, cards, { showSpoilerCards: false })).toMatchObject({ missing: false, hasCards: true });
});

test('what stands in the place of cards', () => {
  const nothing = { items: [], hasCards: false, missing: false, loading: false, searchTerm: undefined, failed: false };
  expect(feedStatus(nothing)).toBe('none');
  expect(feedStatus({ ...nothing, loading: true })).toBe('loading');
  expect(feedStatus({ ...nothing, loading: true, searchTerm: 'rat' })).toBe('searching');
  // Failure is looked at first, so it wins over loading.
  expect(feedStatus({ ...nothing, loading: true, failed: true })).toBe('failed');
  const button: FeedItem = { type: 'header', id: 'a', header: {} };
  // A header is enough to keep the list on the screen while `missing` is false, even during
  // loading.
  expect(feedStatus({ ...nothing, items: [button], loading: true })).toBeUndefined();
});
