import equal from 'fast-deep-equal';

/**
 * Lays a player's change over what others have written meanwhile. Gets the value that the change started from, what
 * the player made of it, and the newest one; nothing for a value that isn't there. What `mayBeOlder` may have arrived
 * before, so that others have replaced it knowingly.
 */
export type Merge<T> = (
  from: T | undefined,
  mine: T | undefined,
  newest: T | undefined,
  mayBeOlder?: boolean,
) => T | undefined;

/** What only one side has changed is taken as it is. */
export const ifBothChanged =
  <T>(merge: Merge<T>): Merge<T> =>
  (from, mine, newest, mayBeOlder) => {
    if (equal(from, mine)) return newest;
    return equal(from, newest) ? mine : merge(from, mine, newest, mayBeOlder);
  };

/** For what can't be decided twice: mine comes too late. */
export const firstWins = <T>(from: T | undefined, mine: T | undefined, newest: T | undefined): T | undefined =>
  equal(from, newest) ? mine : newest;

/** For what only makes sense as a whole. */
export const lastWins = <T>(
  from: T | undefined,
  mine: T | undefined,
  newest: T | undefined,
  mayBeOlder?: boolean,
): T | undefined => {
  if (mayBeOlder) return firstWins(from, mine, newest);
  return equal(from, mine) ? newest : mine;
};

/** For what players earn: 2 and 3 at the same time are 5. What may have arrived before, and stands there, has. */
export const sum: Merge<number> = (from = 0, mine = 0, newest = 0, mayBeOlder = false) =>
  mayBeOlder && mine === newest ? newest : newest + mine - from;

/** Each key by itself. */
export const mapOf = <T>(merge: Merge<T>): Merge<Record<string, T>> =>
  ifBothChanged((from = {}, mine = {}, newest = {}, mayBeOlder) => {
    const merged = { ...newest };
    for (const key in { ...from, ...mine }) put(merged, key, merge(from[key], mine[key], newest[key], mayBeOlder));
    return merged;
  });

/** Field by field. Each needs a merge, so that none is forgotten when the record gets a new one. */
export const recordOf = <T extends object>(fields: { [K in keyof T]-?: Merge<Required<T>[K]> }): Merge<T> =>
  ifBothChanged((from, mine, newest, mayBeOlder) => {
    const merged = { ...newest } as T;
    for (const key in fields) put(merged, key, fields[key](from?.[key], mine?.[key], newest?.[key], mayBeOlder));
    return merged;
  });

/** Nothing takes the field out, so that equal records stay equal. */
export function put<T extends object, K extends keyof T>(record: T, key: K, value: T[K] | undefined) {
  if (value === undefined) delete (record as Partial<T>)[key];
  else record[key] = value;
}

/**
 * Entries that I added stay, those that I removed go, unless others have changed them. Entries of one name are the same
 * entry, on whose content `merge` decides; without names, a changed entry is a new one that takes the place of the old.
 */
export const listOf = <T>(nameOf: (entry: T) => string = JSON.stringify, merge: Merge<T> = lastWins): Merge<T[]> =>
  ifBothChanged((from = [], mine = [], newest = [], mayBeOlder) => {
    const [before, own, others] = [byName(from, nameOf), byName(mine, nameOf), byName(newest, nameOf)];
    const written = [...own.keys()].filter((name) => !equal(own.get(name), before.get(name)));
    const standsFor = (removed: string) => {
      const name = [...own.keys()][[...before.keys()].indexOf(removed)];
      return written.filter((each) => each === name);
    };

    const names = [...others].flatMap(([name, entry]) => {
      const removed = !own.has(name) && equal(entry, before.get(name));
      return removed ? standsFor(name) : [name];
    });
    return [...new Set([...names, ...written])].flatMap((name) => {
      if (own.has(name) && others.has(name))
        return merge(before.get(name), own.get(name), others.get(name), mayBeOlder) ?? [];
      return own.get(name) ?? others.get(name) ?? [];
    });
  });

/** The second of two entries with one name gets a name of its own. */
function byName<T>(entries: T[], nameOf: (entry: T) => string): Map<string, T> {
  const named = new Map<string, T>();
  for (const entry of entries) {
    let name = nameOf(entry);
    while (named.has(name)) name += '+';
    named.set(name, entry);
  }
  return named;
}
