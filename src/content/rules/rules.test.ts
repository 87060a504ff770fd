import { EDITIONS, rulesJson } from './load';
import type { RuleItem } from './types';

const withInner = (items: readonly RuleItem[]): RuleItem[] =>
  items.flatMap((item) => [item, ...withInner(item.rules ?? [])]);

test.each([...EDITIONS.keys()])(
  '%s: every id stands once, every link leads to an entry, and all markup is closed',
  async (lang) => {
    const items = withInner(await rulesJson(lang));
    const ids = new Set(items.map(({ id }) => id));
    expect(ids.size).toBe(items.length);

    for (const { id, text = '' } of items) {
      expect(id).toMatch(/^\w+$/);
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
        expect(text.split(opening).length, `${opening} in ${id}`).toBe(text.split(closing).length);
      }
      expect(text.split('**').length % 2, `** in ${id}`).toBe(1);
    }
  },
);

test('what an edition lacks stands there in English, at its place; a rule with another id there is no second one', async () => {
  const ids = (await rulesJson('de')).map(({ id }) => id);
  expect(ids.slice(0, 5)).toEqual(['Golden_Rule', 'Grim_Rule', 'The_Silver_Rule', 'A_An', 'Ability']);
  expect(ids).toContain('Trauma');
  expect(ids).not.toContain('The_Golden_Rules');
});

test('the Korean edition stands in the order of its titles, after its three opening entries', async () => {
  const titles = ((await EDITIONS.get('ko')?.())?.default ?? []).slice(3).map(({ title }) => title);
  expect(titles).toEqual([...titles].sort());
});
