import { useCallback, useEffect, useRef, useState } from 'react';

export type Toggles = Readonly<Record<string, boolean | undefined>>;

export function useFlag(first: boolean): [flag: boolean, toggle: () => void, set: (flag: boolean) => void] {
  const [flag, set] = useState(first);
  const toggle = useCallback(() => set((on) => !on), []);
  return [flag, toggle, set];
}

type TogglesAndActions = [
  toggles: Toggles,
  toggle: (key: string) => void,
  set: (key: string, value: boolean) => void,
  /** Without a map: back to the first one. */
  clear: (toggles?: Toggles) => void,
  remove: (key: string) => void,
];

/** Flags by key. `onChange` also gets the first map; keep it the same function while it does the same. */
export function useToggles(first: Toggles | (() => Toggles), onChange?: (toggles: Toggles) => void): TogglesAndActions {
  const [toggles, change] = useState(first);
  const initial = useRef(first);
  useEffect(() => void onChange?.(toggles), [toggles, onChange]);
  return [
    toggles,
    useCallback((key) => change((old) => ({ ...old, [key]: !old[key] })), []),
    useCallback((key, value) => change((old) => ({ ...old, [key]: value })), []),
    useCallback((next) => change(next ?? initial.current), []),
    useCallback((key) => change(({ [key]: _, ...others }) => others), []),
  ];
}
