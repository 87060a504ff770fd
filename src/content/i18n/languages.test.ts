import { getSystemLanguage, languageValues, localizedName } from './languages';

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
    colon: ' : ',
    usePingFang: false,
    vodarozErDomain: 'https://fr.decks.example',
  });
  expect(values('zh')).toMatchObject({ listSeperator: '、', colon: ': ', usePingFang: true });
  expect(values('zh', 'ios', '12.4').usePingFang).toBe(false);
  expect(values('zh', 'web').usePingFang).toBe(false);
  expect(values('pt')).toMatchObject({ useCardTraits: true, vodarozErDomain: 'https://decks.example' });
  expect([localizedName('ru'), localizedName('xx'), localizedName('constructor')]).toEqual([
    'Русский',
    'Unknown',
    'Unknown',
  ]);
});
