import { createNavigationContainerRef, type NavigationState, type PartialState } from '@react-navigation/native';
import { type ComponentType, useSyncExternalStore } from 'react';
import type { RootLayout, ScreenOptions, ShellEvents } from './options';
import type { ComponentId, ScreenName } from './screens';

/**
 * What the navigation library's state doesn't hold. Its routes carry only ids; properties with functions and live
 * objects, and options that change at run time, lie here.
 */
export interface OpenScreen {
  name: ScreenName;
  /** Missing while its code is on the way. */
  component?: ComponentType<{ componentId: ComponentId }>;
  props: object;
  options: ScreenOptions;
  /** The first screen of its stack has no back button. */
  first: boolean;
}

export interface Root {
  /** Another key makes the library forget all it held. */
  key: number;
  layout: RootLayout;
  /** Tab, or 'root' for a single stack, to the id of its first screen. */
  firstScreens: ReadonlyMap<ComponentId, ComponentId>;
}

/** The parameters of our routes: a screen's id, or the first id of a modal's stack. */
export type StackRoutes = { screen: { id: ComponentId } };
export type RootRoutes = { root: undefined; modal: { first: ComponentId } };
type AnyState = NavigationState | PartialState<NavigationState>;
const idOf = (params: unknown) => (params as { id?: ComponentId } | undefined)?.id;
export const firstOf = (params: unknown) => (params as { first?: ComponentId } | undefined)?.first;

export const navigation = createNavigationContainerRef<RootRoutes>();

const screens = new Map<ComponentId, OpenScreen>();
let defaults: ScreenOptions = {};
let root: Root | undefined;
let overlays: readonly ComponentId[] = [];
let count = 0;

const listeners = new Set<() => void>();
function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
const changed = () => {
  for (const listener of [...listeners]) listener();
};
const useValue = <T>(read: () => T) => useSyncExternalStore(subscribe, read, read);

export const useOpenScreen = (id: ComponentId) => useValue(() => screens.get(id));
export const useHidesTabs = (id: ComponentId | undefined) =>
  useValue(() => openScreen(id)?.options.bottomTabs?.visible === false);
export const useDefaultOptions = () => useValue(() => defaults);
export const useRoot = () => useValue(() => root);
export const useOverlays = () => useValue(() => overlays);

export const openScreen = (id: ComponentId | undefined) => (id === undefined ? undefined : screens.get(id));
export const currentOverlays = () => overlays;

/** Call it in the same turn as the dispatch that uses the id, so that no clean-up runs in between. */
export function addScreen(screen: OpenScreen): ComponentId {
  count++;
  const id = `screen${count}`;
  screens.set(id, screen);
  return id;
}

export function changeScreen(id: ComponentId, change: Partial<OpenScreen>): void {
  const screen = screens.get(id);
  if (!screen) return;
  screens.set(id, { ...screen, ...change });
  changed();
}

export function setDefaults(options: ScreenOptions): void {
  defaults = options;
  changed();
}

export function showOverlays(ids: readonly ComponentId[]): void {
  for (const id of overlays) if (!ids.includes(id)) screens.delete(id);
  overlays = ids;
  changed();
}

/** Gives the id of each stack's first screen. */
export function replaceRoot(
  layout: RootLayout,
  first: readonly (readonly [ComponentId, OpenScreen])[],
): Root['firstScreens'] {
  screens.clear();
  overlays = [];
  const firstScreens = new Map(first.map(([id, screen]) => [id, addScreen(screen)]));
  root = { key: (root?.key ?? 0) + 1, layout, firstScreens };
  lastTab = layout.kind === 'tabs' ? layout.selected : undefined;
  changed();
  return firstScreens;
}

/** The stacks from the root down to the one that holds the screen (or belongs to the tab) `id`. */
export function pathTo(id: ComponentId, state?: AnyState): AnyState[] | undefined {
  for (const route of state?.routes ?? []) {
    if (state && idOf(route.params) === id) return [state];
    if (state && route.state && route.name === id) return [state, route.state];
    const below = pathTo(id, route.state);
    if (state && below) return [state, ...below];
  }
  return undefined;
}

export function topScreen(state: AnyState | undefined): ComponentId | undefined {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  if (route?.state) return topScreen(route.state);
  // a stack that is only about to be drawn has no state
  return idOf(route?.params) ?? firstOf(route?.params) ?? root?.firstScreens.get(route?.name ?? '');
}

/** Without subscribing to it; as good as true where nothing navigates. */
export const isInFront = (id: ComponentId) => !navigation.isReady() || topScreen(navigation.getRootState()) === id;

/** Whether a tab shows its first screen, with nothing over it: its user is between two things. */
export function isTabInFront(): boolean {
  const front = navigation.isReady() ? topScreen(navigation.getRootState()) : undefined;
  return [...(root?.firstScreens.values() ?? [])].some((id) => id === front);
}

function idsIn(state: AnyState | undefined): (ComponentId | undefined)[] {
  return (state?.routes ?? []).flatMap(({ params, state: below }) => [idOf(params), firstOf(params), ...idsIn(below)]);
}

type Handlers = { [E in keyof ShellEvents]: Set<(event: ShellEvents[E]) => void> };
const handlers: Handlers = {
  buttonPressed: new Set(),
  appeared: new Set(),
  disappeared: new Set(),
  tabSelected: new Set(),
};

export function on<E extends keyof ShellEvents>(event: E, handler: (event: ShellEvents[E]) => void): () => void {
  handlers[event].add(handler);
  return () => {
    handlers[event].delete(handler);
  };
}

export function emit<E extends keyof ShellEvents>(event: E, value: ShellEvents[E]): void {
  for (const handler of [...handlers[event]]) handler(value);
}

let lastTab: ComponentId | undefined;

/** Runs after each change of the library's state: tells of a new tab and forgets the screens that are gone. */
export function followNavigation(): void {
  if (!navigation.isReady()) return;
  const state = navigation.getRootState();
  const tabs = root?.layout.kind === 'tabs' ? state?.routes[0]?.state : undefined;
  const index = tabs?.index ?? 0;
  const tab = tabs?.routes[index]?.name;
  if (tab !== undefined && tab !== lastTab) {
    lastTab = tab;
    emit('tabSelected', { index, tab });
  }
  const live = new Set([...overlays, ...(root?.firstScreens.values() ?? []), ...idsIn(state)]);
  for (const id of screens.keys()) if (!live.has(id)) screens.delete(id);
}
