/*
 * Runs `draftQuery` against a real table for two investigators with the same deck options, so that
 * only their codes and the taboo list can change the result.
 */
import { parseDeckOption } from '@/model/deckOptions';
import { databaseWith } from '../../test/cardDatabase';
import { makeInvestigator } from '../../test/cards';
import { servedCard } from '../../test/servedCards';
import { draftQuery } from './draftQuery';

/**
 * `chained` has two rows: free as printed, but with 3 taboo experience under list 5, where it must
 * drop out. `club2` costs experience, `reprint` duplicates `club`, and `book` is of a faction that
 * the options don't name.
 */
const CARDS = [
  servedCard({ code: 'club', xp: 0 }),
  servedCard({ code: 'club2', xp: 2 }),
  servedCard({ code: 'chained', taboo_set_id: 0, xp: 0 }),
  servedCard({ code: 'chained', id: 'chained-5', taboo_set_id: 5, xp: 0, taboo_xp: 3 }),
  servedCard({ code: 'reprint', xp: 0, duplicate_of_code: 'club' }),
  servedCard({ code: 'zfan', xp: 0, official: false }),
  servedCard({ code: 'book', xp: 0, faction_code: 'seeker' }),
];
const deck_options = [parseDeckOption({ faction: ['guardian'], level: { min: 0, max: 5 } })];

test('offers what costs no experience, and fan-made cards only to fan-made investigators', async () => {
  const db = await databaseWith(CARDS);
  const offered = async (code: string, tabooSetId = 0) => {
    const cards = await db.getCards(draftQuery(makeInvestigator(code, { deck_options }), {}), tabooSetId, ['title']);
    return cards.map((card) => card.code).sort();
  };
  expect(await offered('roland')).toEqual(['chained', 'club']);
  expect(await offered('roland', 5)).toEqual(['club']);
  expect(await offered('zann')).toEqual(['chained', 'club', 'zfan']);
});
