/*
 * Builds the card tables once and checks them against what the app relies on: card codes that
 * resolve, unique ids, a matching card count, the rows for taboo lists, a spread of card kinds and
 * readable elder signs. The tests share `tables`, `cards` and `byCode` and only read them, so
 * their order does not matter. Three of the checks collect offenders in a list and expect it to be
 * empty, so that a failure names the codes or kinds concerned.
 */
import * as codes from '../../src/model/cardCodes';
import { elderSign } from '../../src/model/tokenValues';
import { makeInvestigator } from '../../test/cards';
import type { Row } from '../graphql/tables';
import { cardTables } from './build';

const tables = cardTables();
const cards = tables.all_card ?? [];
/**
 * Rows of one card under several taboo lists share a code, and the last one wins here. That is
 * enough for asking whether a code exists.
 */
const byCode = new Map(cards.map((card) => [card.code, card]));

test('every code that a card or a rule of the app names has a card', () => {
  const named = new Set<string>();
  const collect = (value: unknown): void => {
    if (typeof value === 'string') {
      for (const code of value.match(/\b(\d{5}[ab]?|zci_\d{5})\b/g) ?? []) named.add(code);
    } else if (value instanceof Set) {
      value.forEach(collect);
    } else if (value && typeof value === 'object') {
      // Keys count too, since a record may be keyed by card code.
      Object.keys(value).forEach(collect);
      Object.values(value).forEach(collect);
    }
  };
  collect({ ...codes });
  for (const card of cards) collect(card);
  for (const text of tables.all_card_text ?? []) collect({ ...text, id: null });
  // The picture of a back has a name of its own.
  const missing = [...named].filter((code) => !byCode.has(code) && !byCode.has(code.replace(/b$/, '')));
  expect(missing).toEqual([]);
});

test('ids are unique, and the count is what a device stores', () => {
  expect(new Set(cards.map((card) => card.id)).size).toBe(cards.length);
  // A linked card is the back of another one, so it is no front; each front with a back_link_id
  // adds one for it instead. The sum has to equal the plain number of rows that the tables report.
  const fronts = cards.filter((card) => !card.linked);
  const backs = fronts.filter((card) => card.back_link_id);
  expect(tables.all_card_updated).toContainEqual(
    expect.objectContaining({ locale: 'de', card_count: fronts.length + backs.length }),
  );
});

test('a card that a taboo list changes has one row for every active list and one without any', () => {
  const rows = (code: string) =>
    cards
      .filter((card) => card.code === code)
      .map(({ taboo_set_id, taboo_placeholder }: Row) => [taboo_set_id, taboo_placeholder]);
  // List 5 is active but leaves this card alone, hence the placeholder; list 6 changes it.
  expect(rows('01036')).toEqual([
    [0, undefined],
    [5, true],
    [6, undefined],
  ]);
  expect(rows('01037')).toEqual([[undefined, undefined]]);
});

test('the set covers the kinds of cards that the app treats differently', () => {
  const kinds: Record<string, (card: Row) => unknown> = {
    multiclass: (card) => card.faction3_code,
    myriad: (card) => card.myriad,
    exceptional: (card) => card.exceptional,
    exile: (card) => card.exile,
    permanent: (card) => card.permanent,
    preview: (card) => card.preview,
    fanMade: (card) => !card.official,
    duplicate: (card) => card.duplicate_of_code,
    alternateArt: (card) => card.alt_art_investigator,
    sideDeck: (card) => card.side_deck_options,
    spoiler: (card) => card.spoiler,
    hidden: (card) => card.hidden,
    sealing: (card) => (card.tags as string[] | undefined)?.includes('se'),
    withoutPicture: (card) => card.imageurl === null,
  };
  expect(Object.keys(kinds).filter((kind) => !cards.some((card) => kinds[kind]?.(card)))).toEqual([]);
  expect(cards.filter((card) => card.subtype_code === 'basicweakness' && card.official).length).toBeGreaterThan(12);
});

test('the odds can read the elder sign of every investigator who has one', () => {
  const read = (card?: Row) => {
    const text = String(card?.real_text);
    return elderSign(makeInvestigator(String(card?.code), { text, real_text: text }));
  };
  const signed = cards.filter(
    (card) => card.type_code === 'investigator' && /\[elder_sign\]/.test(`${card.real_text}`),
  );
  expect(signed.filter((card) => !read(card).text).map(({ code }) => code)).toEqual([]);
  expect(read(byCode.get('01003'))).toMatchObject({ value: { modifier: 2 } });
});
