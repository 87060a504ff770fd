import type { Reference, StoreObject } from '@apollo/client';
import equal from 'fast-deep-equal';
import type { StoredCache } from '../storedCache';

/**
 * How handlers name and change the rows of the cache. A handler runs for a waiting write, perhaps many times, and
 * again with its answer, and the backend's own news of the write may be there before: none may add a thing twice.
 */

export type Fields = Readonly<Record<string, unknown>>;

/** One of the two identities of a deck version is set. */
export interface DeckKey {
  campaign_id: number;
  local_uuid?: string | null;
  vodarozer_id?: number | null;
}

/** Rows are named by their key fields, which a row must also hold. */
export type RowKey = { __typename: string } & Fields;

export const campaignKey = (id: number): RowKey => ({ __typename: 'campaign', id });
export const guideKey = (id: number): RowKey => ({ __typename: 'campaign_guide', id });
export const chaosBagKey = (id: number): RowKey => ({ __typename: 'chaos_bag_result', id });
export const userKey = (id: string): RowKey => ({ __typename: 'users', id });
export const deckKey = ({ campaign_id, local_uuid, vodarozer_id }: DeckKey): RowKey => ({
  __typename: 'campaign_deck',
  campaign_id,
  vodarozer_id: vodarozer_id ?? null,
  local_uuid: local_uuid ?? null,
});

export const refTo = (cache: StoredCache, key: RowKey): Reference => ({
  __ref: cache.identify(key as StoreObject) ?? '',
});
export const same = (a: Reference | null | undefined, b: Reference): boolean => a?.__ref === b.__ref;
export const exists = (cache: StoredCache, { __ref }: Reference): boolean => cache.rows.has(__ref);

/** Nothing for a field that was never fetched. */
export const field = <T>(cache: StoredCache, row: Reference | null | undefined, name: string): T | undefined =>
  row && exists(cache, row) ? (cache.rows.get(row.__ref, name) as T) : undefined;

/** Values that are equal stay the same object, so that nothing is worked out again for them. */
function merge(cache: StoredCache, row: Reference, fields: Fields) {
  const changed = Object.entries(fields).filter(
    ([name, value]) => value !== undefined && !equal(field(cache, row, name), value),
  );
  if (changed.length) cache.rows.merge(row.__ref, Object.fromEntries(changed) as StoreObject);
}

/** Adds or changes a row. A new one needs every field that the lists which it joins select. */
export function put(cache: StoredCache, key: RowKey, fields: Fields): Reference {
  const row = refTo(cache, key);
  merge(cache, row, { ...fields, ...key });
  return row;
}

/** Changes a row, if it is cached. */
export function patch(cache: StoredCache, row: Reference | null | undefined, fields: Fields): void {
  if (row && exists(cache, row)) merge(cache, row, fields);
}

/** Changes a list of a row, if it is cached, whatever order it was asked for in. */
export function changeList<T>(cache: StoredCache, row: Reference, name: string, change: (list: T[]) => T[]): void {
  cache.modify({
    id: row.__ref,
    fields: {
      [name]: (stored: unknown) => {
        const changed = change(stored as T[]);
        return equal(changed, stored) ? stored : changed;
      },
    },
  });
}

/** A list of a row; empty when it isn't cached. */
export function listOf<T>(cache: StoredCache, row: Reference, name: string): T[] {
  let found: T[] = [];
  changeList<T>(cache, row, name, (list) => {
    found = list;
    return list;
  });
  return found;
}

export const including =
  (row: Reference) =>
  (list: Reference[]): Reference[] =>
    list.some((other) => same(other, row)) ? list : [...list, row];

export const excluding =
  (rows: Reference[]) =>
  (list: Reference[]): Reference[] => {
    const gone = new Set(rows.map(({ __ref }) => __ref));
    return list.filter(({ __ref }) => !gone.has(__ref));
  };
