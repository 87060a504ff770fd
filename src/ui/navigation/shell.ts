import { CommonActions, StackActions, TabActions } from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import { onBack } from './back';
import { LoadFailed } from './LoadFailed';
import {
  addScreen,
  changeScreen,
  currentOverlays,
  firstOf,
  navigation,
  type OpenScreen,
  on,
  openScreen,
  pathTo,
  replaceRoot,
  setDefaults,
  showOverlays,
} from './openScreens';
import { mergeScreenOptions, type Registry, type RootLayout, type ScreenOptions, type ShellEvents } from './options';
import type { BuiltScreen, ComponentId, ScreenName, ScreenProps } from './screens';

/** Properties may be left out where the screen needs none. */
type Opening<N extends BuiltScreen> =
  Record<never, never> extends ScreenProps[N]
    ? [props?: ScreenProps[N], options?: ScreenOptions]
    : [props: ScreenProps[N], options?: ScreenOptions];
type Untyped = [props?: object, options?: ScreenOptions];

/**
 * Opens and closes screens by name. A screen's code is loaded when it is first opened, so it may show a moment after
 * the call; calls on screens that have been closed meanwhile do nothing.
 */
export interface Shell {
  /** Puts a screen on the stack that holds `from`, which is a screen's id or a tab's. */
  push<N extends BuiltScreen>(from: ComponentId, name: N, ...opening: Opening<N>): void;
  /** Takes the top screen off the stack that holds `id`. */
  pop(id: ComponentId): void;
  popToRoot(id: ComponentId): void;
  selectTab(tab: ComponentId): void;
  /** Opens a new stack over everything. */
  showModal<N extends BuiltScreen>(name: N, ...opening: Opening<N>): void;
  /** Closes the modal that holds `id`, wherever it lies. */
  dismissModal(id: ComponentId): void;
  dismissAllModals(): void;
  showOverlay<N extends BuiltScreen>(name: N, ...opening: Opening<N>): void;
  dismissOverlay(id: ComponentId): void;
  /** Field by field in each group of options; lists are replaced. */
  mergeOptions(id: ComponentId, options: ScreenOptions): void;
  /** What every screen has that doesn't say otherwise; reaches those already shown at once. */
  setDefaultOptions(options: ScreenOptions): void;
  /** Replaces everything, modals and overlays too. */
  setRoot(layout: RootLayout): Promise<void>;
  on<E extends keyof ShellEvents>(event: E, handler: (event: ShellEvents[E]) => void): () => void;
  /**
   * Asks `handler` when the user goes back by the phone's button or the browser's; the one added last is asked first.
   * True means that it did what was to be done.
   */
  onBack(handler: () => boolean): () => void;
}

/** Drawn around every screen, overlay and top-bar component. */
export type ScreenWrapper = ComponentType<{ name: ScreenName; children: ReactNode }>;

type Loaded = OpenScreen['component'] & { options?: ScreenOptions | ((props: object) => ScreenOptions) };

let registry: Registry | undefined;
let wrapper: ScreenWrapper = ({ children }) => children;
const loading = new Map<ScreenName, Promise<Loaded>>();

/** Says what the names stand for; call it before anything is opened. */
export function startShell(screens: Registry, around: ScreenWrapper): void {
  if (registry !== screens) loading.clear();
  registry = screens;
  wrapper = around;
}

export const screenWrapper = () => wrapper;

export function loadComponent(name: ScreenName): Promise<Loaded> {
  const known = loading.get(name);
  if (known) return known;
  if (!registry) throw new Error('startShell comes first');
  const loaded = registry[name](name) as Promise<Loaded>;
  loading.set(name, loaded);
  // Lost on the way, as after a new release of the website: the next try asks again.
  loaded.catch(() => loading.delete(name));
  return loaded;
}

async function prepare(name: ScreenName, props: object, options?: ScreenOptions, first = false): Promise<OpenScreen> {
  try {
    const component = await loadComponent(name);
    const own = typeof component.options === 'function' ? component.options(props) : component.options;
    return { name, component, props, options: mergeScreenOptions(own, options), first };
  } catch (error) {
    console.warn(`The screen ${name} could not be loaded`, error);
    return { name, component: LoadFailed as OpenScreen['component'], props: { retry }, options: options ?? {}, first };
  }
  async function retry(id: ComponentId) {
    const { component, props: found, options: own } = await prepare(name, props, options, first);
    changeScreen(id, { component, props: found, options: mergeScreenOptions(own, openScreen(id)?.options) });
  }
}

const rootState = () => (navigation.isReady() ? navigation.getRootState() : undefined);
const stackOf = (id: ComponentId) => pathTo(id, rootState())?.at(-1);

/** What is on its way, so that a double tap doesn't open it twice. */
const opening = new Set<string>();

async function openOnce(key: string, prepared: () => Promise<OpenScreen>, show: (screen: OpenScreen) => void) {
  if (opening.has(key)) return;
  opening.add(key);
  const screen = await prepared();
  opening.delete(key);
  show(screen);
}

async function setRoot(layout: RootLayout): Promise<void> {
  const first =
    layout.kind === 'tabs'
      ? layout.tabs.map(({ id, name, options }) => ({ id, name, options, props: {} }))
      : [{ ...layout, id: 'root' }];
  newestRoot = layout;
  const ready = await Promise.all(
    first.map(async ({ id, name, props, options }) => [id, await prepare(name, props, options, true)] as const),
  );
  if (newestRoot === layout) replaceRoot(layout, ready);
}
let newestRoot: RootLayout | undefined;

export const shell: Shell = {
  push(from, name, ...rest) {
    const [props = {}, options] = rest as Untyped;
    void openOnce(
      `${from} ${name}`,
      () => prepare(name, props, options),
      (screen) => {
        const target = stackOf(from)?.key;
        if (target) navigation.dispatch({ ...StackActions.push('screen', { id: addScreen(screen) }), target });
      },
    );
  },
  pop(id) {
    const stack = stackOf(id);
    if (stack && stack.routes.length > 1) navigation.dispatch({ ...StackActions.pop(), target: stack.key });
  },
  popToRoot(id) {
    const stack = stackOf(id);
    if (stack) navigation.dispatch({ ...StackActions.popToTop(), target: stack.key });
  },
  selectTab: (tab) => navigation.dispatch(TabActions.jumpTo(tab)),

  showModal(name, ...rest) {
    const [props = {}, options] = rest as Untyped;
    void openOnce(
      `modal ${name}`,
      () => prepare(name, props, options, true),
      (screen) => navigation.dispatch(StackActions.push('modal', { first: addScreen(screen) })),
    );
  },
  dismissModal(id) {
    const base = rootState();
    const routes = base?.routes.filter(
      ({ name, params, state }) => name !== 'modal' || (firstOf(params) !== id && !pathTo(id, state)),
    );
    if (!base || !routes || routes.length === base.routes.length) return;
    const left = { ...base, routes, index: routes.length - 1 } as Parameters<typeof CommonActions.reset>[0];
    navigation.dispatch({ ...CommonActions.reset(left), target: base.key });
  },
  dismissAllModals() {
    const target = rootState()?.key;
    if (target) navigation.dispatch({ ...StackActions.popToTop(), target });
  },

  showOverlay(name, ...rest) {
    const [props = {}, options] = rest as Untyped;
    void prepare(name, props, options).then((screen) => showOverlays([...currentOverlays(), addScreen(screen)]));
  },
  dismissOverlay: (id) => showOverlays(currentOverlays().filter((overlay) => overlay !== id)),

  mergeOptions(id, options) {
    const screen = openScreen(id);
    if (screen) changeScreen(id, { options: mergeScreenOptions(screen.options, options) });
  },
  setDefaultOptions: setDefaults,
  setRoot,
  on,
  onBack,
};
