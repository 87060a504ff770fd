// biome-ignore-all lint/suspicious/noTemplateCurlyInString: placeholders of a catalog look like this
import type { Catalog, CatalogEntry } from './catalog';
import { parsePluralRule } from './pluralRule';
import {
  installCatalog,
  pluralMessageId,
  translate,
  translateParts,
  translatePlural,
  translationContext,
} from './translate';

const SLAVIC = 'nplurals=3; plural=(n%10==1 && n%100!=11 ? 0 : n%10>=2 && n%10<=4 && (n%100<12 || n%100>14) ? 1 : 2);';

/**
 * Placeholder names in a msgid don't matter to callers, since readCatalog files each entry again
 * under a key with positions. No Language header is set, so the French spacing is never applied.
 */
function install(pluralForms: string, contexts: Record<string, Omit<CatalogEntry, 'msgctxt'>[]>) {
  const translations: Catalog['translations'] = {};
  for (const [context, entries] of Object.entries(contexts)) {
    translations[context] = Object.fromEntries(entries.map((entry) => [entry.msgid, entry]));
  }
  installCatalog({ charset: 'utf-8', headers: { 'Plural-Forms': pluralForms }, translations });
}

// The active catalog is module state, and the plural test below begins by expecting English with
// none installed.
afterEach(() => installCatalog(undefined));

test.each([
  ['nplurals=2; plural=(n != 1);', [1, 0, 1, 1, 1, 1, 1, 1]],
  ['nplurals = 2; plural = (n !== 1);', [1, 0, 1, 1, 1, 1, 1, 1]],
  ['nplurals = 2; plural = (n > 1);', [0, 0, 1, 1, 1, 1, 1, 1]],
  [SLAVIC, [2, 0, 1, 2, 2, 0, 1, 2]],
  ['nplurals=3; plural=(n==1 ? 0 : n%10>=2 && n%10<=4 && (n%100<12 || n%100>14) ? 1 : 2);', [2, 0, 1, 2, 2, 2, 1, 2]],
  ['nplurals=1; plural=0;', [0, 0, 0, 0, 0, 0, 0, 0]],
])('plural rule %s', (header, forms) => {
  // For the Slavic rule, 21 ends in 1 and gives 0, but 11 is excluded and gives 2. 22 gives 1,
  // while 112 gives 2 because 112 % 100 is 12. The Polish rule gives 0 to 1 alone, so 21 becomes
  // 2.
  expect([0, 1, 2, 5, 11, 21, 22, 112].map(parsePluralRule(header))).toEqual(forms);
});

test('a plural rule that is no rule is refused', () => {
  // The first and last don't match the header pattern and leave no tokens to read; "alert(n)"
  // fails at its first letter. The others lack ":" or ")", or leave a token over.
  for (const expression of ['n; alert(1)', 'alert(n)', 'n ? 1', '(n', 'n 1', '']) {
    expect(() => parsePluralRule(`nplurals=2; plural=${expression};`)).toThrow('Plural rule');
  }
});

test('values take the place that the translation gives them and are never read as text marks', () => {
  install('nplurals=1; plural=0;', {
    '': [
      { msgid: 'Spent ${ deck.xp } of ${ total }', msgstr: ['${total} 중 ${ deck.xp} 사용'] },
      { msgid: 'Chained - ', msgstr: ['연쇄 - '] },
    ],
  });
  // Both values would be altered by a string replacement or a second search for placeholders. The
  // translation is cut before values go in, so they are joined as they are.
  const [xp, total] = ['$&', '${ 0 }'];
  expect(translate`Spent ${xp} of ${total}`).toBe('${ 0 } 중 $& 사용');
  const icon = { icon: 'star' };
  // The icon comes back as the same kind of value, not as text, and the empty piece before the
  // first placeholder is dropped.
  expect(translateParts`Spent ${icon} of ${3}`).toEqual([3, ' 중 ', icon, ' 사용']);
  // The trailing blank is part of the key, so the text without it finds no entry and stays
  // English.
  expect([translate`Chained - `, translate`Chained -`]).toEqual(['연쇄 - ', 'Chained -']);
});

test('a context has its own texts and borrows none', () => {
  install('nplurals=1; plural=0;', {
    '': [
      { msgid: 'Cost', msgstr: ['Kosten'] },
      { msgid: 'Level', msgstr: ['Stufe'] },
    ],
    sort: [{ msgid: 'Cost', msgstr: ['nach Kosten'] }],
  });
  const sort = translationContext('sort');
  // "Level" exists only in the default context, so the sort context answers with the English text
  // instead of "Stufe".
  expect([translate`Cost`, sort.translate`Cost`, sort.translate`Level`]).toEqual(['Kosten', 'nach Kosten', 'Level']);
  expect(translationContext('constructor').translate`Cost`).toBe('Cost');
});

test('plurals follow the rule of the catalog, or English when a form is missing', () => {
  const cards = (count: number) => translatePlural(pluralMessageId`${count} Card`, `${count} Cards`, count);
  expect([0, 1, 2].map(cards)).toEqual(['0 Cards', '1 Card', '2 Cards']);

  // Only the singular msgid makes the key: "${ size } Card" and the caller's `${count} Card` both
  // become position 0 followed by " Card".
  const entry = { msgid: '${ size } Card', msgid_plural: '${ size } Cards' };
  install(SLAVIC, { '': [{ ...entry, msgstr: ['${ size } карта', '${ size } карты', '${ size } карт'] }] });
  expect([21, 22, 5].map(cards)).toEqual(['21 карта', '22 карты', '5 карт']);

  // One empty form discards the entire entry, so even 1, whose form is filled in the second case,
  // shows in English.
  for (const msgstr of [
    ['', ''],
    ['${ size } карта', ''],
  ]) {
    install(SLAVIC, { '': [{ ...entry, msgstr }] });
    expect([1, 2, 5, 21].map(cards)).toEqual(['1 Card', '2 Cards', '5 Cards', '21 Cards']);
  }
});

test('a paragraph indented in the code is found and shown without its indentation', () => {
  // Both calls of this function share one literals object and so one cached key, yet the catalog
  // is consulted anew each time. Blanks after a line break are removed before the key is made,
  // which lets it match the msgid below.
  const text = () => translate`Deck ${'A'} is gone.\n\n It can be restored.`;
  expect(text()).toBe('Deck A is gone.\n\nIt can be restored.');
  install('nplurals=1; plural=0;', {
    '': [{ msgid: 'Deck ${ name } is gone.\n\nIt can be restored.', msgstr: ['${ name }: weg.'] }],
  });
  expect(text()).toBe('A: weg.');
});
