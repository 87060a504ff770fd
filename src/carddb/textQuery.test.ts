/*
 * Fills one database with five German cards and checks which codes `textQuery` finds for a term
 * and a set of options. Each row of the table lays its options over `PLAIN`, which turns every
 * extra place off, so a row shows what a single switch adds. The query runs against the real
 * tables, and only the codes of the answer are compared.
 */
import { databaseWith } from '../../test/cardDatabase';
import { servedCard } from '../../test/servedCards';
import type { Database } from './database';
import { type TextSearch, textQuery } from './textQuery';

const german = (name: string, text?: string) => [{ locale: 'de', name, text }] as never;
/**
 * Stored as a card of its own and as the other side of `attic`, so "keller" finds `cellar` alone,
 * and `attic` too once `searchBack` is on.
 */
const BACK = servedCard({
  code: 'cellar',
  real_name: 'Cellar',
  real_text: 'Dig.',
  translations: german('Keller', 'Grabe.'),
});
const CARDS = [
  servedCard({ code: 'blade', real_name: 'Machete', position: 20, translations: german('Machete', 'Kampf.') }),
  servedCard({
    code: 'club',
    real_name: '25 Clubs, 100% "Oak"',
    real_text: 'Dig in.',
    position: 7,
    translations: german('25 Keulen', 'Grabe tief.'),
  }),
  servedCard({ code: 'dog', real_name: 'Guard Dog', position: 25, translations: german('Wachhund', 'Beißt.') }),
  servedCard({ code: 'attic', real_name: 'Attic', position: 30, linked_card: BACK, translations: german('Dachboden') }),
  BACK,
];

const PLAIN = { lang: 'de', searchText: false, searchFlavor: false, searchBack: false, searchEnglish: false };
let db: Database;
beforeAll(async () => {
  db = await databaseWith(CARDS, { lang: 'de' });
});

// Expected codes stand in alphabetical order, because only the found ones are sorted. "025 " is
// trimmed and read as 25, the position of `dog`, but no name contains "025".
test.each<[term: string, found: string, options?: Partial<TextSearch>]>([
  ['keul', 'club'],
  ['25', 'club dog'],
  ['025 ', 'dog'],
  ['000', ''],
  ['machete ', 'blade'],
  [' machete', 'blade'],
  ['%', ''],
  ['_', ''],
  ['oak', ''],
  ['100% "oa', 'club', { searchEnglish: true }],
  ['100% "oa', '', { searchEnglish: true, lang: 'en' }],
  ['grabe', ''],
  ['grabe', 'cellar club', { searchText: true }],
  ['grabe', 'attic cellar club', { searchText: true, searchBack: true }],
  ['keller', 'cellar'],
  ['keller', 'attic cellar', { searchBack: true }],
  ['cellar', 'attic cellar', { searchBack: true, searchEnglish: true }],
])('"%s" finds "%s" with %o', async (term, found, options) => {
  const cards = await db.getCards(textQuery({ ...PLAIN, ...options, term }), 0);
  expect(cards.map(({ code }) => code).sort()).toEqual(found.split(' ').filter(Boolean));
});

test('without a term there is no condition', () => {
  expect(textQuery({ ...PLAIN, term: ' ' })).toBeUndefined();
});
