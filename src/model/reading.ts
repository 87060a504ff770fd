/**
 * Makes readers for data from outside: the device's storage, backups, websites. A reader gives the value back with its
 * faults repaired, or nothing when it is beyond repair. A sound value comes back as the same object, which costs no
 * copy and tells the caller that nothing was repaired.
 */
export type Reader<T> = (value: unknown) => T | undefined;

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Looked up in a map of records, these names find something that every object has. */
export const isReserved = (name: unknown): boolean =>
  typeof name === 'string' && (name in Object.prototype || name === 'prototype');

export const text: Reader<string> = (value) => (typeof value === 'string' ? value : undefined);
export const flag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);
export const number: Reader<number> = (value) => (Number.isFinite(value) ? (value as number) : undefined);
export const whole: Reader<number> = (value) => (Number.isInteger(value) ? (value as number) : undefined);

/** More than any deck, bag or player has. What lists each single one would hang or crash over an absurd number. */
const MOST = 999;
const bounded =
  (read: Reader<number>, least = -MOST): Reader<number> =>
  (value) => {
    const found = read(value);
    if (found === undefined || (found >= least && found <= MOST)) return found;
    return found < least ? least : MOST;
  };
export const amount = bounded(number);
/** Of things that come one by one, or a change of it. */
export const count = bounded(whole);
/** What lies in a deck or a bag. */
export const copies = bounded(whole, 0);

export const oneOf =
  <const T>(allowed: readonly T[]): Reader<T> =>
  (value) =>
    allowed.includes(value as T) ? (value as T) : undefined;

export const where =
  <T>(read: Reader<T>, holds: (value: T) => boolean): Reader<T> =>
  (value) => {
    const found = read(value);
    return found !== undefined && holds(found) ? found : undefined;
  };

/** The default stands in for what is missing or can't be read. */
export const or =
  <T>(read: Reader<T>, standIn: NoInfer<T>): Reader<T> =>
  (value) =>
    read(value) ?? standIn;

export const orNull =
  <T>(read: Reader<T>): Reader<T | null> =>
  (value) =>
    value === null ? null : read(value);

/** Items that can't be read are left out. */
export const listOf =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value) => {
    if (!Array.isArray(value)) return undefined;
    if (value.every((item) => item !== undefined && read(item) === item)) return value;
    return value.map((item) => read(item)).filter((item) => item !== undefined);
  };

export const texts = listOf(text);

/** Entries that can't be read are left out. Websites write an empty map as an empty list. */
export const mapOf =
  <T>(
    read: (value: unknown, key: string) => T | undefined,
    isKey?: (key: string) => boolean,
  ): Reader<Record<string, T>> =>
  (value) => {
    if (!isRecord(value)) return Array.isArray(value) && !value.length ? {} : undefined;
    let map = value;
    for (const key in value) {
      const stored = value[key];
      const sound = isKey && !isKey(key) ? undefined : read(stored, key);
      if (sound !== stored) map = withField(map, value, key, sound);
    }
    return map as Record<string, T>;
  };

/** Copies the record at the first field that differs. Not called for the others: a start reads thousands of them. */
function withField(record: Record<string, unknown>, original: object, key: string, value: unknown) {
  const copy = record === original ? { ...record } : record;
  if (value === undefined) delete copy[key];
  else copy[key] = value;
  return copy;
}

/** A reader for every field, so that none is forgotten when the record gets a new one. */
export type Fields<T> = { [K in keyof T]-?: Reader<T[K]> };

/**
 * Without one of the `needed` fields the record is beyond repair; any other that can't be read is left out. Fields
 * that this version of the app doesn't know stay as they are.
 */
export function recordOf<T extends object>(fields: Fields<T>, ...needed: NoInfer<keyof T & string>[]): Reader<T> {
  return (value) => {
    if (!isRecord(value)) return undefined;
    let record = value;
    for (const key in fields) {
      const stored = value[key];
      const sound = fields[key](stored);
      if (sound !== stored) record = withField(record, value, key, sound);
    }
    return needed.every((key) => record[key] !== undefined) ? (record as T) : undefined;
  };
}
