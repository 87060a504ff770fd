import type { RuleItem } from '@/content/rules/types';
import type { Rule } from '@/model/card';
import { searchNormalize } from '@/model/searchText';
import type { Access, Row } from './connection';
import { insertsOf, runInserts } from './schema';
import { type Bind, contains, or, Sql, sql } from './sql';

export type RuleRow = Row & { id: string; parentRuleId: string | null };

const COLUMNS = ['id', 'order', 'lang', 'title', 's_title', 'text', 'table', 'parentRuleId'];

/** Deeper entries are neither stored nor shown. */
const LEVELS = 3;

/** An entry's row and those of the entries in it: parents first, since children refer to them. */
function ruleRows(item: RuleItem, order: number, lang: string, level = 1, parent: string | null = null): Bind[][] {
  const table = item.table?.map(({ row }) => ({
    row: row.map(({ color, text }) => (color ? { color, text } : { text })),
  }));
  const own: Bind[] = [
    item.id,
    order,
    lang,
    item.title,
    searchNormalize(item.title, lang),
    item.text ?? null,
    table ? JSON.stringify(table) : null,
    parent,
  ];
  const inner = level < LEVELS ? (item.rules ?? []) : [];
  return [own, ...inner.flatMap((rule, i) => ruleRows(rule, order * 1000 + i, lang, level + 1, item.id))];
}

export const insertRules = (access: Access, items: readonly RuleItem[], lang: string): Promise<void> =>
  runInserts(
    access,
    insertsOf(
      'rule',
      COLUMNS,
      items.flatMap((item, order) => ruleRows(item, order, lang)),
    ),
  );

export function readRule(row: RuleRow, children: readonly RuleRow[], grandchildren: readonly RuleRow[] = []): Rule {
  const inner = children.filter(({ parentRuleId }) => parentRuleId === row.id);
  return {
    id: row.id,
    order: row.order === null ? undefined : Number(row.order),
    lang: String(row.lang),
    title: String(row.title),
    s_title: String(row.s_title),
    text: row.text === null ? undefined : String(row.text),
    table: row.table ? JSON.parse(String(row.table)) : undefined,
    rules: inner.length ? inner.map((child) => readRule(child, grandchildren)) : undefined,
  };
}

/** The entries that stand in the list by themselves. */
export const TOP_LEVEL_RULES = sql`r.parentRuleId IS NULL`;

/** Nothing is left of a term that is all punctuation, and every title holds nothing. */
function titleHas(alias: string, term: string, lang: string): Sql {
  const title = searchNormalize(term, lang);
  return title ? contains(new Sql(`${alias}.s_title`), title) : sql`FALSE`;
}

/** Rules that are named by what the user typed. */
export const rulesNamed = (term: string, lang: string): Sql => titleHas('r', term, lang);

/** Rules whose title or text, or that of a direct sub-rule, holds what the user typed. */
export function rulesWith(term: string, lang: string): Sql {
  const holds = (alias: string) => or(titleHas(alias, term, lang), contains(new Sql(`${alias}.text`), term));
  return or(holds('r'), sql`EXISTS (SELECT 1 FROM rule s WHERE s.parentRuleId = r.id AND ${holds('s')})`);
}
