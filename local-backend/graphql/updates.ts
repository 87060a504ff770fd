import type { Row } from './tables';

/** The update operators of one root field. */
export interface Changes {
  _set?: Row;
  _inc?: Record<string, number>;
  _append?: Record<string, object>;
  _prepend?: Row;
  _delete_key?: Record<string, string>;
  _delete_elem?: Record<string, number>;
}

const list = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** The row after all operators; keys and elements that aren't there are ignored. */
export function update(row: Row, changes: Changes): Row {
  const changed: Record<string, unknown> = { ...row, ...changes._set };
  for (const [column, number] of Object.entries(changes._inc ?? {})) {
    changed[column] = (changed[column] as number) + number;
  }
  for (const [column, keys] of Object.entries(changes._append ?? {})) {
    changed[column] = { ...(changed[column] as object), ...keys };
  }
  for (const [column, element] of Object.entries(changes._prepend ?? {})) {
    changed[column] = [element, ...list(changed[column])];
  }
  for (const [column, key] of Object.entries(changes._delete_key ?? {})) {
    const { [key]: _, ...rest } = (changed[column] ?? {}) as Row;
    changed[column] = rest;
  }
  for (const [column, index] of Object.entries(changes._delete_elem ?? {})) {
    changed[column] = list(changed[column]).filter((_, at) => at !== index);
  }
  return changed;
}

/** JSON as a database keeps it: the keys of objects in an order of its own, shorter ones first. */
function databaseJson(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(databaseJson);
  if (typeof value !== 'object' || value === null) return value;
  const entries = Object.entries(value).sort(([a], [b]) => a.length - b.length || (a < b ? -1 : 1));
  return Object.fromEntries(entries.map(([key, item]) => [key, databaseJson(item)]));
}

export function withDatabaseJson(row: Row, columns: Record<string, string>): Row {
  return Object.fromEntries(
    Object.entries(row).map(([column, value]) => [
      column,
      columns[column]?.startsWith('jsonb') ? databaseJson(value) : value,
    ]),
  );
}
