/*
 * Loads the lists of each language and pins their shape rather than their wording: how many cards
 * and experience changes a list has, and how single marks are expanded. Languages without lists
 * must give `undefined`.
 */
import { loadTaboos } from './load';

test.each(['es', 'de', 'ru', 'fr', 'it', 'zh', 'ko', 'pt', 'pl'])('the lists in %s', async (lang) => {
  const lists = (await loadTaboos(lang)) ?? [];
  // The very same array, not an equal one: the second call must not build the lists again.
  expect(await loadTaboos(lang)).toBe(lists);
  // Counts distinct codes, so a card entered twice in a list counts once.
  expect(lists.map(({ cards }) => new Set(cards.map(({ code }) => code)).size)).toEqual([13, 16, 27, 32, 51, 61]);
  expect(lists.map(({ cards }) => cards.filter(({ xp }) => xp).length)).toEqual([6, 9, 14, 11, 14, 10]);
  const last = (code: string) => lists.at(-1)?.cards.find((card) => card.code === code);
  expect(last('07268')).toMatchObject({ exceptional: false, deck_limit: 1 });
  expect(
    last('09022')
      ?.customization_text?.match(/□+/g)
      ?.map((boxes) => boxes.length),
  ).toEqual([1, 1, 1, 2, 1, 3, 3, 4]);
  // One opening line and five headings, each with its sentence on the same line.
  expect(last('03006')?.replacement_back_text?.split('\n')).toHaveLength(6);
});

test.each(['en', 'uk', 'vi', ''])('there are none in "%s"', async (lang) => {
  expect(await loadTaboos(lang)).toBeUndefined();
});
