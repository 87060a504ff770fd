/*
 * Turns a record of action creators into functions that dispatch what they create. The result is
 * memoized on the record, so a caller that builds the record anew at each render gets new
 * functions each time.
 */
import { useMemo } from 'react';
import type { StoreAction } from '@/model/actions';
import type { Thunk } from './store/createStore';
import { useAppDispatch } from './store/store';

/**
 * Parameters of type never let creators with any parameter list fit.
 */
type ActionCreator = (...args: never[]) => Thunk<unknown> | StoreAction;

/** Actions as plain functions. */
type Bound<T> = {
  /**
   * Thunks are matched first, as their result R is handed to the caller; a plain action gives the
   * caller nothing.
   */
  [K in keyof T]: T[K] extends (...args: infer A) => Thunk<infer R>
    ? (...args: A) => R
    : T[K] extends (...args: infer A) => unknown
      ? (...args: A) => void
      : never;
};

/** The same functions as long as the record of actions is the same. */
export function useBoundActions<T extends Readonly<Record<string, ActionCreator>>>(actions: T): Bound<T> {
  const dispatch = useAppDispatch();
  return useMemo(() => {
    const bind =
      (create: ActionCreator) =>
      (...args: never[]) =>
        dispatch(create(...args) as Thunk<unknown>);
    return Object.fromEntries(Object.entries(actions).map(([name, create]) => [name, bind(create)])) as Bound<T>;
  }, [actions, dispatch]);
}
