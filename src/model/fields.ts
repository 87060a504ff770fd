import type { Merge } from './merging';
import type { Fields, Reader } from './reading';

/** All that the device and the account backend need to know of a field, so that neither keeps a list of its own. */
export interface Field<T> {
  /** From stored and foreign data. */
  read: Reader<T>;
  /** Stands in for a missing value. Shared, so that two views without a value hold the same object. */
  empty: T;
  /** Lays a change over what others have written meanwhile. */
  merge: Merge<T>;
}
export type FieldsOf<T> = { readonly [K in keyof T]-?: Field<T[K]> };

export const namesOf = <T extends object>(fields: FieldsOf<T>) => Object.keys(fields) as (keyof T & string)[];

export const readersOf = <T extends object>(fields: FieldsOf<T>) =>
  Object.fromEntries(namesOf(fields).map((name) => [name, fields[name].read])) as Fields<T>;

export const valueIn = <T extends object, K extends keyof T>(fields: FieldsOf<T>, record: Partial<T>, name: K): T[K] =>
  record[name] ?? fields[name].empty;

/** The fields of a record, with nothing left out. */
export const valuesOf = <T extends object>(fields: FieldsOf<T>, record: Partial<T>) =>
  Object.fromEntries(namesOf(fields).map((name) => [name, valueIn(fields, record, name)])) as T;

/**
 * The class of objects that have all these fields, to build others on. Only an interface can take its properties from
 * a type; this says once, for every class, that they are there.
 */
export const withFields = <T extends object>(fields: FieldsOf<T>) =>
  class {
    constructor(record: Partial<T>) {
      Object.assign(this, valuesOf(fields, record));
    }
  } as new (
    record: Partial<T>,
  ) => Readonly<T>;
