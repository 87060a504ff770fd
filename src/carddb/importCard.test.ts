/*
 * Checks how a served card becomes a stored one: the derived columns, the fallback for partial
 * translations and the treatment of hidden cards. Each case changes a few fields of a plain card
 * and compares just the columns it is about. The search normalisation is tested first, because the
 * stored search texts rely on the same kind of folding.
 */
import { searchNormalize } from '@/model/searchText';
import { servedCard } from '../../test/servedCards';
import { factionHeaderOrder, typeHeaderOrder } from './headers';
import { type ImportContext, importCard } from './importCard';
import type { ServedCard } from './servedCard';

/**
 * The maps are mostly empty on purpose of the cases below: a type without a name then falls back
 * to its code.
 */
const context: ImportContext = {
  lang: 'fr',
  encounterSets: new Map(),
  packs: new Map(),
  cardTypeNames: new Map(),
  subTypeNames: new Map(),
  factionNames: new Map([
    ['guardian', 'Gardien'],
    ['rogue', 'Truand'],
  ]),
  typeOrder: typeHeaderOrder(),
  factionOrder: factionHeaderOrder(),
};
const imported = (given: Partial<ServedCard>) => importCard(servedCard({ code: '01', ...given }), context);
/**
 * The cast lets a test give a translation with fields missing, as the type would not allow.
 */
const translation = (given: object) => [given] as unknown as ServedCard['translations'];

test.each([
  ['¡Qué!', 'es', 'que'],
  ['Ёж', 'ru', 'еж'],
  ['"Rook" O’Dara', 'en', 'rook odara'],
  ['?!', 'en', ''],
])('searches for %s as %s text', (text, lang, expected) => {
  expect(searchNormalize(text, lang)).toBe(expected);
});

// Wild icons add to a skill: 2 + 1 = 3. Of the restrictions 05 and 03 the lower code is kept,
// although it is given second. Rogue with guardian lands on 7, the place of "Guardian / Rogue" in
// the order list.
test.each<[string, Partial<ServedCard>, object]>([
  ['uses', { real_text: 'Uses (3 charge).' }, { uses: 'charges' }],
  ['uses for each investigator', { real_text: 'Uses (2 [per_investigator] secrets).' }, { uses: 'secrets' }],
  ['uses before another bracket', { real_text: 'Uses (4 ammo). Reload (once).' }, { uses: 'ammo' }],
  ['wild icons', { skill_combat: 2, skill_wild: 1 }, { eskill_combat: 3 }],
  ['traits', { real_traits: 'Item. Weapon.' }, { real_traits_normalized: '#item#,#weapon#' }],
  ['a nickname', { real_name: '"Ash" Pike', type_code: 'investigator' }, { firstName: 'Ash' }],
  ['restrictions', { restrictions: { investigator: { '05': '05', '03': '03' } } }, { restrictions_investigator: '03' }],
  ['two classes', { faction_code: 'rogue', faction2_code: 'guardian' }, { sort_by_faction: 7 }],
  ['a fan-made card', { official: false }, { status: 'c', browse_visible: 17 }],
  ['a type without a name', { type_code: 'asset' }, { type_name: 'asset' }],
])('reads %s', (_, given, expected) => {
  expect(imported(given)).toMatchObject(expected);
});

// The name is needed for display, so the English one steps in. English flavor under a French text
// would mix languages, so it stays undefined and its search text is empty.
test('a translation that lacks the name keeps the English one, but no other text', () => {
  const card = imported({
    real_name: 'Lamp',
    real_flavor: 'It glows.',
    translations: translation({ text: 'Épuisez.' }),
  });
  expect(card).toMatchObject({ name: 'Lamp', text: 'Épuisez.', s_search_game: 'epuisez', s_search_flavor: '' });
  expect(card.flavor).toBeUndefined();
});

// The linked act supplies both the name and "Act 2", made of its type and stage, while the hidden
// card itself gets 0 for browsing.
test('a hidden card is listed under the name of its other side', () => {
  const linked = servedCard({ code: '01b', real_name: 'The Door', type_code: 'act', stage: 2 });
  expect(imported({ hidden: true, linked_card: linked })).toMatchObject({
    renderName: 'The Door',
    renderSubname: 'Act 2',
    browse_visible: 0,
  });
});
