/*
 * Checks how served deck-building rules become stored records, and how their names and messages
 * are looked up. The parsing tests feed in raw shapes with nulls and wrong kinds, and the lookup
 * tests run once without a catalog and once with a small German one.
 */
import { installCatalog } from '@/content/i18n/translate';
import {
  localizeDeckOptionError,
  optionName,
  parseDeckOption,
  parseDeckOptions,
  parseDeckRequirement,
} from './deckOptions';

test('a requirement lists its codes and their alternates', () => {
  // The inner records repeat the required code as a key, so 01006 must come out with 90030 as its
  // only alternate.
  const served = {
    size: 30,
    card: { '01006': { '01006': '01006', '90030': '90030' }, '01007': { '01007': '01007' } },
    random: [{ target: 'subtype', value: 'basicweakness' }],
  };
  expect(parseDeckRequirement(served)).toEqual({
    size: 30,
    card: [
      { code: '01006', alternates: ['90030'] },
      { code: '01007', alternates: [] },
    ],
    random: [{ target: 'subtype', value: 'basicweakness' }],
    choice: [],
  });
});

test('an option keeps only what is set', () => {
  // List fields come out as empty arrays even when nothing was served for them.
  const lists = {
    faction: [],
    uses: [],
    tag: [],
    trait: [],
    text: [],
    slot: [],
    faction_select: [],
    deck_size_select: [],
  };
  // Both names are set to show that `name` wins. `not: false` disappears while `permanent: false`
  // stays, and `dynamic` isn't read at all.
  const served = {
    type: ['asset'],
    name: 'Deck Size',
    real_name: 'Other',
    not: false,
    permanent: false,
    restrictions: null,
    level: { min: 0, max: 2 },
    option_select: [{ id: 'blessed', name: 'Blessed', type: ['event'] }],
    dynamic: true,
  };
  // As it is stored and read back.
  expect(JSON.parse(JSON.stringify(parseDeckOption(served)))).toEqual({
    ...lists,
    type_code: ['asset'],
    real_name: 'Deck Size',
    permanent: false,
    level: { min: 0, max: 2 },
    option_select: [{ id: 'blessed', real_name: 'Blessed', type: ['event'] }],
  });
});

test('values of the wrong kind are left out of served options', () => {
  const served = [
    null,
    { trait: [null, 'Tome'], faction: 'rogue', level: [null], option_select: [7, { id: 'a', tag: [1] }] },
  ];
  // What should be left: a bare string isn't a list, 7 isn't a choice, and the 1 among the tags
  // goes while its list stays.
  const sound = { trait: ['Tome'], option_select: [{ id: 'a', tag: [] }] };
  expect(parseDeckOptions(served)).toEqual([parseDeckOption(sound)]);
});

test('names and messages outside the catalogs show as served', () => {
  expect(optionName({ real_name: 'Own Choice' })).toBe('Own Choice');
  expect(optionName({})).toBe('');
  expect(localizeDeckOptionError('Own rule')).toBe('Own rule');
  expect(localizeDeckOptionError('')).toBeUndefined();
});

test('names and messages that the catalogs know are translated', () => {
  const headers = { Language: 'de', 'Plural-Forms': 'nplurals=1; plural=0;' };
  const entry = (msgid: string, text: string) => ({ [msgid]: { msgid, msgstr: [text] } });
  const texts = { ...entry('Deck Size', 'Deckgröße'), ...entry('Limit 1 Covenant per deck.', 'Nur ein Pakt.') };
  installCatalog({ charset: 'utf-8', headers, translations: { '': texts } });
  expect(optionName({ real_name: 'Deck Size' })).toBe('Deckgröße');
  expect(localizeDeckOptionError('Limit 1 Covenant per deck.')).toBe('Nur ein Pakt.');
  // The installed catalog outlives the test, so without this later lookups would still answer in
  // German.
  installCatalog(undefined);
});
