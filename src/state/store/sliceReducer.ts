import type { ActionOf, ActionType, StoreAction } from '@/model/actions';

/** What a slice does for each type of action that it handles. */
export type Handlers<S> = { [T in ActionType]?: (state: S, action: ActionOf<T>) => S };
type SliceReducer<S> = (state: S | undefined, action: StoreAction) => S;

/** A slice stays the same object for every action without a handler. */
export const sliceReducer =
  <S>(initial: S, handlers: Handlers<S>): SliceReducer<S> =>
  (state = initial, action) => {
    const handle = handlers[action.type] as ((state: S, action: StoreAction) => S) | undefined;
    return handle ? handle(state, action) : state;
  };

/** A copy of a map without some of its keys. */
export function without<T>(map: Record<string, T>, ...keys: string[]): Record<string, T> {
  // Several times faster than spreading a large map and deleting from it.
  const rest: Record<string, T> = {};
  for (const key in map) if (!keys.includes(key)) rest[key] = map[key] as T;
  return rest;
}

/** Backups and websites may write null for what isn't there; stored records leave it out, as their readers expect. */
export const withoutNulls = <T extends object>(record: T): T =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null)) as T;

/** A set kept as a map to true: true adds a key, false removes it. */
export function markKeys(marks: Record<string, true>, updates: Record<string, boolean>): Record<string, true> {
  const marked = { ...marks };
  for (const [key, on] of Object.entries(updates)) {
    if (on) marked[key] = true;
    else delete marked[key];
  }
  return marked;
}
