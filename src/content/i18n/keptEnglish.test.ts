import { loadAll } from '@/content/guides/load';
import { loadTranslations } from './languages';
import { textsIn } from './translated';

/** People of the stories, whose names are the same everywhere. */
const NAMES = [
  'Avery Claypool',
  'Danforth',
  'Dr. Amy Kensler',
  'Dr. Mala Sinha',
  'Eliyah Ashevak',
  'Gideon Mizrah',
  'Isamara Ordoñez',
  'James Fredericks',
  'Judith Park',
  'Leah Atwood',
  'River Hawthorne',
  'Roald Ellsworth',
  'Simeon Atwood',
  'Takada Hiroko',
  'Theo Peters',
  'William Dyer',
  'William Hemlock',
];

/** English words that a language has too, and titles that have never been published in it. */
const OWN_WORDS: Record<string, RegExp> = {
  de: /^Mulligans$/,
  fr: /^Interlude /,
  it: /^Scenario /,
  pt: /^Return to /,
};

const guideTexts = async (lang: string) =>
  textsIn(
    [...(await loadAll(lang)).allCampaigns.values()].map((script) => script()),
    'narration',
  );
const english = await guideTexts('en');
/** A log's entries have a file of their own in each language, and many are names. */
const logTexts = [...(await loadAll('en')).allLogEntries.values()].flatMap((log) =>
  log().sections.flatMap(({ entries }) => entries.map(({ text }) => text)),
);

test.each(['de', 'es', 'fr', 'it', 'ko', 'pl', 'pt', 'ru', 'zh'])(
  '%s leaves nothing but names in English',
  async (lang) => {
    const catalog = await loadTranslations(lang);
    const empty = Object.values(catalog).flatMap((texts) =>
      Object.entries(texts).flatMap(([text, translation]) => ([translation].flat().every(Boolean) ? [] : text)),
    );
    const inGuides = [...(await guideTexts(lang))].filter(
      (text) => english.has(text) && /[a-z]{2}/.test(text.replace(/\[\w+\]|#\w+#/g, '')),
    );
    const chosen = (text: string) => catalog['']?.[text] === text || OWN_WORDS[lang]?.test(text);
    const kept = [...empty, ...inGuides.filter((text) => !logTexts.includes(text) && !chosen(text))];
    expect(kept.filter((text) => !NAMES.includes(text))).toEqual([]);
  },
);
