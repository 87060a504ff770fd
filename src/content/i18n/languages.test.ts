/*
 * Checks which language a device gets, which values follow from it, and what lookups answer once
 * it is active. The last two tables go through changeLocale, which swaps state shared by the whole
 * module, so a lookup has to wait until that call has finished.
 */
import { changeLocale, getSystemLanguage, getVodarozErDomain, languageValues, localizedName } from './languages';
import { installCatalog, pluralMessageId, translate, translatePlural } from './translate';

test.each([
  [['sv-SE', 'de-DE'], 'de'],
  [['sv'], 'en'],
  [['pt-BR', 'en'], 'pt'],
  [['zh-Hant-TW'], 'zh'],
  [[], 'en'],
])('a device set to %j shows the app in %s', (device, language) => {
  expect(getSystemLanguage(device)).toBe(language);
});

test('values that follow the language', () => {
  const values = (lang: string, platform = 'ios', osVersion = '17.2') =>
    languageValues(lang, { platform, osVersion }, 'https://decks.example');
  expect(values('fr')).toEqual({
    useCardTraits: false,
    listSeperator: ', ',
    colon: '\u00a0: ',
    usePingFang: false,
    vodarozErDomain: 'https://fr.decks.example',
  });
  // The ideographic comma and PingFang hang on "zh" alone, but the font also needs iOS 13 or
  // later: the default "17.2" is read as 17 and passes, "12.4" as 12 and fails.
  expect(values('zh')).toMatchObject({ listSeperator: '、', colon: ': ', usePingFang: true });
  expect(values('zh', 'ios', '12.4').usePingFang).toBe(false);
  expect(values('zh', 'web').usePingFang).toBe(false);
  expect(values('pt')).toMatchObject({ useCardTraits: true, vodarozErDomain: 'https://decks.example' });
  // Every plain object inherits "constructor", so a lookup without the own-key check would return
  // a function here.
  expect([localizedName('ru'), localizedName('xx'), localizedName('constructor')]).toEqual([
    'Русский',
    'Unknown',
    'Unknown',
  ]);
});

test('an address without a name has no sub-domain for a language', () => {
  // A host of digits and dots up to the port or the end gets no prefix; "localhost" has letters
  // and does.
  expect(getVodarozErDomain('ko', 'http://127.0.0.1:8340')).toBe('http://127.0.0.1:8340');
  expect(getVodarozErDomain('ko', 'http://localhost:8340')).toBe('http://ko.localhost:8340');
});

// The order matters: the module starts with "en" chosen, and choosing the current language again
// keeps the active catalog, here the German one. "uk" runs first, so "en" is a real change.
test.each(['uk', 'en', 'ja'])('texts without a translation show in English: %s', async (code) => {
  installCatalog({
    charset: 'utf-8',
    headers: { 'Plural-Forms': 'nplurals=1; plural=0;' },
    translations: { '': { Cancel: { msgid: 'Cancel', msgstr: ['Abbrechen'] } } },
  });
  expect(translate`Cancel`).toBe('Abbrechen');
  await changeLocale(code);
  expect(translate`Cancel`).toBe('Cancel');
  // 21 would take the singular form under the Ukrainian rule, but with no translated form found
  // the English test, count === 1, decides.
  const cards = (count: number) => translatePlural(pluralMessageId`${count} Card`, `${count} Vuzid`, count);
  expect([1, 5, 21].map(cards)).toEqual(['1 Card', '5 Vuzid', '21 Vuzid']);
});

// The lookups are wrapped in functions because the table is built before any catalog is loaded;
// called directly, they would all give English.
test.each([
  ['es', () => translate`Act ${2}`, 'Acto 2'],
  ['de', () => translate`Easy`, 'Einfach'],
  ['de', () => translate`Gideon Mizrah`, 'Gideon Mizrah'],
  ['ko', () => translate`Latest Deck: ${3} of ${10} XP`, '최신 덱: 경험치 10 중 3'],
  ['ko', () => translatePlural(pluralMessageId`${21} Card`, `${21} Vuzid`, 21), '카드 21장'],
])('the catalog of %s answers a lookup (%#)', async (code, lookUp, text) => {
  await changeLocale(code);
  expect(lookUp()).toBe(text);
});
