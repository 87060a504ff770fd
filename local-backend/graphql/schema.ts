/*
 * Builds the GraphQL schema as text from `tables` and `enums`, so a change to a table there
 * changes its types, filters and mutations together. `schemaText` collects type definitions in
 * `text` and root fields in `query` and `mutation` while it walks the tables, then writes the root
 * types last, since their fields are complete only then. Tables that are views, or have no key,
 * get types and a list query but no mutations.
 */
import { enums, type Relation, tables } from './tables';

/**
 * Empty for no fields, because GraphQL does not accept a type with empty braces.
 */
const block = (head: string, fields: string[]) => (fields.length ? `${head} {\n  ${fields.join('\n  ')}\n}\n` : '');
/**
 * Takes away the first "!" only, which is enough for the column types in `tables`: 'Int!' becomes
 * 'Int'.
 */
const nullable = (type: string) => type.replace('!', '');

const SCALARS = ['Int', 'String', 'Boolean', 'jsonb', 'timestamptz'];
const TESTS = ['_eq', '_neq', '_lte'];

/** Update operators that one kind of column takes, with the type of their argument. */
const OPERATORS: Record<string, [column: string, argument: string]> = {
  _inc: ['Int', 'Int'],
  _append: ['jsonb', 'jsonb'],
  _prepend: ['jsonb', 'jsonb'],
  _delete_key: ['jsonb', 'String'],
  _delete_elem: ['jsonb', 'Int'],
};

const choice = (table: string) => `(where: ${table}_bool_exp, order_by: [${table}_order_by!])`;

/**
 * A single relation is nullable, since there may be no matching row; a list is never null and
 * brings an `_aggregate` field with the same arguments.
 */
function relationFields([name, { table, many }]: [string, Relation]): string[] {
  if (!many) return [`${name}: ${table}`];
  return [`${name}${choice(table)}: [${table}!]!`, `${name}_aggregate${choice(table)}: ${table}_aggregate!`];
}

/** The schema's text, with one set of types and root fields for each table. */
export function schemaText(): string {
  const text = ['scalar jsonb\nscalar timestamptz\n'];
  const query: string[] = [];
  const mutation: string[] = [];

  for (const [name, values] of Object.entries(enums)) text.push(block(`enum ${name}`, values));
  // `order_by` and `cursor_ordering` fail the name test, so no comparison input is made for them.
  // A column type missing from both sources would leave its table's `_bool_exp` naming an
  // undefined input.
  for (const type of [...SCALARS, ...Object.keys(enums).filter((name) => name.endsWith('_enum'))]) {
    const tests = TESTS.map((test) => `${test}: ${type}`);
    text.push(block(`input ${type}_comparison_exp`, [...tests, `_in: [${type}!]`, '_is_null: Boolean']));
  }

  for (const [name, { columns, keys, relations, computed, view }] of Object.entries(tables)) {
    const related = Object.entries(relations);
    const names = Object.keys(columns);
    const optional = Object.entries(columns).map(([column, type]) => `${column}: ${nullable(type)}`);
    const own = Object.entries(columns).map(([column, type]) => `${column}: ${type}`);
    // A computed column that is stored as well, such as `imageurl` of `all_card`, is already in
    // `own`, and a second field of that name would make the type invalid. What is left are ones
    // like `id` of `campaign_investigator`.
    const further = Object.keys(computed).filter((column) => !columns[column]);
    text.push(
      block(`type ${name}`, [
        ...own,
        ...further.map((column) => `${column}: String!`),
        ...related.flatMap(relationFields),
      ]),
      block(`type ${name}_aggregate`, [`aggregate: ${name}_aggregate_fields`, `nodes: [${name}!]!`]),
      block(`type ${name}_aggregate_fields`, ['count: Int!']),
      block(`input ${name}_bool_exp`, [
        `_and: [${name}_bool_exp!]`,
        ...Object.entries(columns).map(([column, type]) => `${column}: ${nullable(type)}_comparison_exp`),
        ...related.map(([field, relation]) => `${field}: ${relation.table}_bool_exp`),
      ]),
      block(
        `input ${name}_order_by`,
        names.map((column) => `${column}: order_by`),
      ),
    );
    query.push(`${name}${choice(name)}: [${name}!]!`);
    const primary = Object.values(keys)[0];
    if (!primary || view) continue;

    const key = primary.map((column) => `${column}: ${columns[column]}`);
    query.push(`${name}_by_pk(${key.join(', ')}): ${name}`);
    const updates = [`_set: ${name}_set_input`];
    for (const [operator, [kind, argument]] of Object.entries(OPERATORS)) {
      const fitting = names.filter((column) => nullable(columns[column] ?? '') === kind);
      // An input without fields is invalid, so the operator is left out: `faq` has only String
      // columns and keeps just `_set`.
      if (!fitting.length) continue;
      text.push(
        block(
          `input ${name}${operator}_input`,
          fitting.map((column) => `${column}: ${argument}`),
        ),
      );
      updates.push(`${operator}: ${name}${operator}_input`);
    }
    // Views have no `_arr_rel_insert_input` type to refer to. For `campaign` this keeps `access`,
    // `investigators` and `investigator_data` and drops `latest_decks`.
    const nested = related.filter(([, relation]) => relation.many && !tables[relation.table]?.view);
    text.push(
      block(`input ${name}_set_input`, optional),
      block(`input ${name}_pk_columns_input`, key),
      block(`enum ${name}_constraint`, Object.keys(keys)),
      block(`enum ${name}_update_column`, names),
      block(`input ${name}_on_conflict`, [
        `constraint: ${name}_constraint!`,
        `update_columns: [${name}_update_column!]!`,
      ]),
      block(`input ${name}_insert_input`, [
        ...optional,
        ...nested.map(([field, relation]) => `${field}: ${relation.table}_arr_rel_insert_input`),
      ]),
      block(`input ${name}_arr_rel_insert_input`, [
        `data: [${name}_insert_input!]!`,
        `on_conflict: ${name}_on_conflict`,
      ]),
      block(`type ${name}_mutation_response`, ['affected_rows: Int!', `returning: [${name}!]!`]),
    );
    mutation.push(
      `insert_${name}(objects: [${name}_insert_input!]!, on_conflict: ${name}_on_conflict): ${name}_mutation_response`,
      `insert_${name}_one(object: ${name}_insert_input!, on_conflict: ${name}_on_conflict): ${name}`,
      `update_${name}(where: ${name}_bool_exp!, ${updates.join(', ')}): ${name}_mutation_response`,
      `update_${name}_by_pk(pk_columns: ${name}_pk_columns_input!, ${updates.join(', ')}): ${name}`,
      `delete_${name}(where: ${name}_bool_exp!): ${name}_mutation_response`,
    );
  }

  text.push(
    block('type query_root', query),
    block('type mutation_root', mutation),
    block('type subscription_root', query),
  );
  // The root types do not have GraphQL's default names, so they must be named here.
  text.push('schema {\n  query: query_root\n  mutation: mutation_root\n  subscription: subscription_root\n}\n');
  return text.join('\n');
}
