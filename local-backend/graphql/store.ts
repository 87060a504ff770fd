/*
 * Answers reads over a snapshot of rows: `rows` gives a table or a view made from others, `find`
 * looks rows up by column values, and `related` and `matches` build on such lookups. Indexes and
 * views are made on first use and cached by the identity of the list or state they came from. A
 * change must therefore put new objects in `state`; one made in place would leave stale results.
 */
import equal from 'fast-deep-equal';
import { type Find, type Relation, type Row, type Rows, tables } from './tables';

/** Rows by table. Neither rows nor lists are ever changed in place, so keeping a reference keeps that state. */
export type State = Readonly<Record<string, Rows>>;
export type Where = Readonly<Record<string, unknown>>;

const TESTS: Record<string, (value: unknown, wanted: unknown) => boolean> = {
  _eq: equal,
  _neq: (value, wanted) => !equal(value, wanted),
  _lte: (value, wanted) => (value as number) <= (wanted as number),
  _in: (value, wanted) => (wanted as unknown[]).includes(value),
};

/**
 * Without a value on either side every test but `_is_null` fails, even `_neq`; so does a test with
 * an unknown name.
 */
function passes(value: unknown, tests: Where): boolean {
  return Object.entries(tests).every(([name, wanted]) => {
    if (name === '_is_null') return (value == null) === wanted;
    return value != null && wanted != null && (TESTS[name]?.(value, wanted) ?? false);
  });
}

/** Compares by column after column; rows without a value come last. */
export function byColumns(order: readonly Record<string, string>[]) {
  const columns = order.flatMap((entry) => Object.entries(entry));
  return (a: Row, b: Row): number => {
    for (const [column, direction] of columns) {
      const left = a[column] as string | null | undefined;
      const right = b[column] as string | null | undefined;
      if (left === right || (left == null && right == null)) continue;
      // Decided before the direction is looked at, so that descending order too puts missing
      // values last.
      if (left == null) return 1;
      if (right == null) return -1;
      return left < right === direction.startsWith('asc') ? -1 : 1;
    }
    return 0;
  };
}

/** Reading side of the database: rows, views, indexes and relations. */
export class Store {
  /**
   * Kept by list, so a table whose list is unchanged keeps its indexes when `state` is replaced.
   */
  private indexes = new WeakMap<Rows, Map<string, Map<string, Row[]>>>();
  private views = new WeakMap<State, Record<string, Rows>>();

  constructor(public state: State) {}

  rows = (table: string): Rows => {
    const view = tables[table]?.view;
    if (!view) return this.state[table] ?? [];
    const made = this.views.get(this.state) ?? {};
    // Stored before `view` runs, so that a view that reads another view fills the same record.
    this.views.set(this.state, made);
    made[table] ??= view(this.rows);
    return made[table];
  };

  /** A missing value matches nothing, not even another missing one. */
  find: Find = (table, values) => {
    const columns = Object.keys(values);
    if (columns.some((column) => values[column] == null)) return [];
    const rows = this.rows(table);
    const indexes = this.indexes.get(rows) ?? new Map<string, Map<string, Row[]>>();
    this.indexes.set(rows, indexes);
    // Values are compared as text here, so 5 and '5' give the same key.
    const keyOf = (row: Row) => columns.map((column) => row[column]).join('\n');
    let index = indexes.get(columns.join());
    if (!index) {
      index = new Map();
      for (const row of rows) {
        const key = keyOf(row);
        const list = index.get(key);
        if (list) list.push(row);
        else index.set(key, [row]);
      }
      indexes.set(columns.join(), index);
    }
    return index.get(keyOf(values)) ?? [];
  };

  related(row: Row, { table, on, search }: Relation): Rows {
    if (search) return search(row, this.find);
    return this.find(table, Object.fromEntries(Object.entries(on).map(([own, other]) => [other, row[own]])));
  }
}

/** The rows behind a relation of a row. */
export type Follow = (table: string, row: Row, relation: string) => Rows;

export function matches(table: string, row: Row, where: Where, follow: Follow): boolean {
  return Object.entries(where).every(([name, test]) => {
    if (name === '_and') return (test as Where[]).every((part) => matches(table, row, part, follow));
    const relation = tables[table]?.relations[name];
    if (!relation) return passes(row[name], test as Where);
    // One matching row is enough; a relation without rows fails even an empty test.
    return follow(table, row, name).some((other) => matches(relation.table, other, test as Where, follow));
  });
}
