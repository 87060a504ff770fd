/*
 * Runs each edition's loaded rules through the same integrity checks, then pins how gaps in an
 * edition are filled from an original and how the Korean titles are sorted. The integrity checks
 * flatten the nested entries first, so ids and links are compared across the whole tree, not level
 * by level. The merge test calls `completed` directly on small hand-made trees, while the Korean
 * test reads the edition's own module through `EDITIONS`, without `rulesJson`.
 */
import { completed, EDITIONS, rulesJson } from './load';
import type { RuleItem } from './types';

/**
 * Depth first, an entry before those nested in it; a missing `rules` counts as empty and ends the
 * descent.
 */
const withInner = (items: readonly RuleItem[]): RuleItem[] =>
  items.flatMap((item) => [item, ...withInner(item.rules ?? [])]);

test.each([...EDITIONS.keys()])(
  '%s: every id stands once, every link leads to an entry, and all markup is closed',
  async (lang) => {
    const items = withInner(await rulesJson(lang));
    const ids = new Set(items.map(({ id }) => id));
    // The set drops repeats, so an id used twice at any depth makes it smaller than the list.
    expect(ids.size).toBe(items.length);

    for (const { id, text = '' } of items) {
      expect(id).toMatch(/^\w+$/);
      // Captures what stands between `](` and the next `)`. A target such as `#The_Golden_Rules`
      // is looked up without its `#`; digits, alone or after `/card/`, are not looked up. An empty
      // target fails, as no id is empty.
      for (const [link, target = ''] of text.matchAll(/\]\(([^)]*)\)/g)) {
        // a bare number is the value after a symbol, as in "[intellect](3)"
        if (!/^(\/card\/)?\d+$/.test(target)) expect(ids, `${link} in ${id}`).toContain(target.replace(/^#/, ''));
      }
      for (const [opening, closing] of [
        ['<b>', '</b>'],
        ['<i>', '</i>'],
        ['[', ']'],
        ['(', ')'],
      ] as const) {
        // Splitting gives one piece more than there are marks, so equal lengths mean equal counts;
        // the order of the marks isn't compared.
        expect(text.split(opening).length, `${opening} in ${id}`).toBe(text.split(closing).length);
      }
      // An odd number of pieces means an even number of marks: `**a**` splits into three.
      expect(text.split('**').length % 2, `** in ${id}`).toBe(1);
    }
  },
);

test('what an edition lacks stands there in English, at its place; a rule with another id there is no second one', () => {
  const rule = (id: string, text = '', rules?: RuleItem[]): RuleItem => ({ id, title: id, text, rules });
  const original = [
    rule('The_Golden_Rules'),
    rule('Action', '', [rule('First_Action')]),
    rule('Trauma', '"[Golden](#The_Golden_Rules)"', [rule('Mythos_Phase'), rule('Enemy_Phase')]),
    rule('Weakness'),
  ];
  const edition = [rule('Golden_Rule'), rule('Own'), rule('Action'), rule('Weakness'), rule('Mythos_Phase')];
  // `Golden_Rule` stands for `The_Golden_Rules`, so the link in the added `Trauma` points to the
  // edition's own id. `Trauma` lands between its neighbours in the original, `Action` and
  // `Weakness`, and comes without `Mythos_Phase`, which the edition already has at the top level.
  expect(completed(edition, original)).toEqual([
    rule('Golden_Rule'),
    rule('Own'),
    rule('Action', '', [rule('First_Action')]),
    rule('Trauma', '"[Golden](#Golden_Rule)"', [rule('Enemy_Phase')]),
    rule('Weakness'),
    rule('Mythos_Phase'),
  ]);
});

test('the Korean edition stands in the order of its titles, after its three opening entries', async () => {
  const titles = ((await EDITIONS.get('ko')?.())?.default ?? []).slice(3).map(({ title }) => title);
  // `sort` works in place, so without the copy the titles would be compared with themselves. It
  // orders by code units, which for whole Hangul syllables is alphabetical order.
  expect(titles).toEqual([...titles].sort());
});
