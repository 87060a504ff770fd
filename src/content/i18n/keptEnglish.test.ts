import { loadTranslations } from './languages';

/** People of the stories, whose names are the same everywhere. */
const NAMES = [
  'Gideon Mizrah',
  'Judith Park',
  'Leah Atwood',
  'Mother Rachel',
  'River Hawthorne',
  'Simeon Atwood',
  'Theo Peters',
  'William Hemlock',
];

test.each(['de', 'es', 'fr', 'it', 'ko', 'pl', 'pt', 'ru', 'zh'])(
  '%s leaves nothing but names in English',
  async (lang) => {
    const empty = Object.values(await loadTranslations(lang)).flatMap((texts) =>
      Object.entries(texts).flatMap(([text, translation]) => ([translation].flat().every(Boolean) ? [] : text)),
    );
    expect(empty.filter((text) => !NAMES.includes(text))).toEqual([]);
  },
);
