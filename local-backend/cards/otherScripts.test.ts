/*
 * Loads the sample cards through the backend's engine into the app's card database, then sorts and
 * searches them by Russian, Korean and Chinese names. Each language gets its own database, holding
 * the cards that have a translation. There, sorted must match the full list of titles, and finds
 * maps a term to the codes expected for it, with an empty list for no hit.
 */
import { GetCardsDocument, type GetCardsQuery } from '../../src/backend/api.generated';
import { textQuery } from '../../src/carddb/textQuery';
import { databaseWith } from '../../test/cardDatabase';
import { Engine } from '../graphql/engine';
import { cardTables } from './build';

const engine = new Engine(cardTables());

/** The sample cards that have a name in the language, as a device stores them. */
function databaseIn(lang: string) {
  const answer = engine.run({ document: GetCardsDocument, variables: { locale: lang }, origin: 'http://localhost' });
  const cards = (answer.data as unknown as GetCardsQuery).all_card.filter(({ translations }) => translations.length);
  return databaseWith(cards, { lang });
}

test.each([
  {
    lang: 'ru',
    sorted: ['Бочонок с порохом', 'Сигнальный пистолет', 'Тяжёлый замах'],
    // other capitals, "е" for "ё", quotation marks
    finds: { СИГНАЛЬНЫЙ: ['01016'], тяжелый: ['01025'], '«Тяжёлый»': ['01025'], ох: ['01024'], фонарь: [] },
  },
  {
    lang: 'ko',
    sorted: ['묵직한 일격', '신호 권총', '화약통'],
    // a syllable that is still being typed finds the finished one
    finds: { 권총: ['01016'], '신호 권': ['01016'], 화야: ['01024'], 등불: [] },
  },
  {
    lang: 'zh',
    sorted: ['信號槍', '火藥桶', '重擊'],
    finds: { 槍: ['01016'], 火藥: ['01024'], 燈: [] },
  },
])('cards are searched and sorted by their names in $lang', async ({ lang, sorted, finds }) => {
  const db = await databaseIn(lang);
  for (const ignoreQuotes of [true, false]) {
    // No name here contains quotation marks, so both settings must give the same order.
    const rows = await db.getPartialCards(ignoreQuotes, undefined, 0, ['title']);
    expect(rows.map(({ renderName }) => renderName)).toEqual(sorted);
  }

  expect((await db.getCards(undefined, 0)).filter(({ text, traits }) => !text || !traits)).toEqual([]);

  // The term "powder" below is English and must find 01024 in each language, which is what
  // searchEnglish is on for.
  const names = { lang, searchText: false, searchFlavor: false, searchBack: false, searchEnglish: true };
  for (const [term, codes] of Object.entries({ ...finds, powder: ['01024'] })) {
    const cards = await db.getCards(textQuery({ ...names, term }), 0);
    expect(
      cards.map(({ code }) => code),
      term,
    ).toEqual(codes);
  }
});
