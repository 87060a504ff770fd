import { CommonActions, StackActions, TabActions } from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import { afterPaint } from '@/platform/afterPaint';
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
import {
  changesOptions,
  mergeScreenOptions,
  type Registry,
  type RootLayout,
  type ScreenOptions,
  type ShellEvents,
} from './options';
import type { ComponentId, ScreenName, ScreenProps } from './screens';

/** Properties may be left out where the screen needs none. */
type Opening<N extends ScreenName> =
  Record<never, never> extends ScreenProps[N]
    ? [props?: ScreenProps[N], options?: ScreenOptions]
    : [props: ScreenProps[N], options?: ScreenOptions];
type Untyped = [props?: object, options?: ScreenOptions];

/**
 * Opens and closes screens by name. A screen's code is loaded when it is first opened, so it may show a moment after
 * the call; calls on screens that have been closed meanwhile do nothing.
 */
interface Shell {
  /** Puts a screen on the stack that holds `from`, which is a screen's id or a tab's. */
  push<N extends ScreenName>(from: ComponentId, name: N, ...opening: Opening<N>): void;
  /** Takes the top screen off the stack that holds `id`. */
  pop(id: ComponentId): void;
  popToRoot(id: ComponentId): void;
  selectTab(tab: ComponentId): void;
  /** Opens a new stack over everything. */
  showModal<N extends ScreenName>(name: N, ...opening: Opening<N>): void;
  /** Closes the modal that holds `id`, wherever it lies. */
  dismissModal(id: ComponentId): void;
  dismissAllModals(): void;
  showOverlay<N extends ScreenName>(name: N, ...opening: Opening<N>): void;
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
type ScreenWrapper = ComponentType<{ name: ScreenName; children: ReactNode }>;

type Loaded = NonNullable<OpenScreen['component']> & { options?: ScreenOptions | ((props: object) => ScreenOptions) };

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
  const loaded = registry[name]() as Promise<Loaded>;
  loading.set(name, loaded);
  // Lost on the way, as after a new release of the website: the next try asks again.
  loaded.catch(() => loading.delete(name));
  return loaded;
}

/** Milliseconds between the screens whose code is fetched ahead: whatever the user does goes first. */
const PAUSE = 150;
/** Milliseconds of loading after which the next pause is due. */
const FRAME = 16;

/** Fetches the code of all screens, one after the other; fails with the first that can't be had. */
export async function loadScreensAhead(): Promise<void> {
  let rested = Number.NEGATIVE_INFINITY;
  for (const name of Object.keys(registry ?? {}) as ScreenName[]) {
    // Most come with the code of an earlier one and take no time: a pause for each would tick on for many seconds.
    if (performance.now() - rested > FRAME) {
      await new Promise((rest) => setTimeout(rest, PAUSE));
      rested = performance.now();
    }
    await loadComponent(name);
  }
}

async function load(screen: OpenScreen): Promise<OpenScreen> {
  const { name, props, options } = screen;
  try {
    const component = await loadComponent(name);
    const own = typeof component.options === 'function' ? component.options(props) : component.options;
    return { ...screen, component, options: mergeScreenOptions(own, options) };
  } catch (error) {
    console.warn(`The screen ${name} could not be loaded`, error);
    return { ...screen, component: LoadFailed as Loaded, props: { retry: (id: ComponentId) => fill(id, screen) } };
  }
}

/** Gives an open screen its content once that has come. */
async function fill(id: ComponentId, screen: OpenScreen, loading = load(screen)): Promise<void> {
  const { component, props, options } = await loading;
  changeScreen(id, { component, props, options: mergeScreenOptions(options, openScreen(id)?.options) });
}

/** What takes longer than this opens empty, so that a tap always has an answer. */
const PATIENCE = 300;

/** Opens a screen with its content, or without when that is slow to come. */
async function present(screen: OpenScreen, show: (screen: OpenScreen) => ComponentId | undefined): Promise<void> {
  const loading = load(screen);
  const ready = await Promise.race([loading, new Promise<void>((late) => setTimeout(late, PATIENCE))]);
  const id = show(ready ?? screen);
  if (id !== undefined && !ready) await fill(id, screen, loading);
}

/** What is about to open, so that a double tap doesn't open it twice. */
const opening = new Set<string>();

async function presentOnce(place: string, screen: OpenScreen, show: (id: ComponentId) => void): Promise<void> {
  const key = `${place} ${screen.name}`;
  if (opening.has(key)) return;
  opening.add(key);
  await present(screen, (ready) => {
    opening.delete(key);
    const id = addScreen(ready);
    show(id);
    return id;
  });
}

const rootState = () => (navigation.isReady() ? navigation.getRootState() : undefined);
const stackOf = (id: ComponentId) => pathTo(id, rootState())?.at(-1);

let newestRoot: RootLayout | undefined;

async function setRoot(layout: RootLayout): Promise<void> {
  newestRoot = layout;
  const first: [ComponentId, OpenScreen][] =
    layout.kind === 'tabs'
      ? layout.tabs.map(({ id, name, options = {} }) => [id, { name, props: {}, options, first: true }])
      : [['root', { name: layout.name, props: layout.props, options: layout.options ?? {}, first: true }]];
  const [place, shown] = first.find(([id]) => layout.kind === 'tabs' && id === layout.selected) ?? first[0] ?? [];
  if (!place || !shown) throw new Error('There are no tabs');
  await present(shown, (ready) => {
    if (newestRoot !== layout) return undefined;
    const ids = replaceRoot(
      layout,
      first.map(([id, screen]) => [id, screen === shown ? ready : screen]),
    );
    const chosen = new Promise<void>((done) => {
      const stop = on('tabSelected', () => {
        stop();
        done();
      });
    });
    const fillOthers = async () => {
      if (layout.kind === 'tabs') await Promise.race([layout.othersAfter, chosen]);
      await new Promise<void>(afterPaint); // what it waited for is drawn first
      for (const [tab, screen] of first) {
        const id = ids.get(tab);
        if (id && screen !== shown) void fill(id, screen);
      }
    };
    afterPaint(() => void fillOthers());
    return ids.get(place);
  });
}

export const shell: Shell = {
  push(from, name, ...rest) {
    const [props = {}, options = {}] = rest as Untyped;
    void presentOnce(from, { name, props, options, first: false }, (id) => {
      const target = stackOf(from)?.key;
      if (target) navigation.dispatch({ ...StackActions.push('screen', { id }), target });
    });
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
    const [props = {}, options = {}] = rest as Untyped;
    void presentOnce('modal', { name, props, options, first: true }, (first) =>
      navigation.dispatch(StackActions.push('modal', { first })),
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
    const [props = {}, options = {}] = rest as Untyped;
    void load({ name, props, options, first: true }).then((screen) =>
      showOverlays([...currentOverlays(), addScreen(screen)]),
    );
  },
  dismissOverlay: (id) => showOverlays(currentOverlays().filter((overlay) => overlay !== id)),

  mergeOptions(id, options) {
    const screen = openScreen(id);
    // screens tell their title again when they appear, and each change draws the bars anew
    if (screen && changesOptions(screen.options, options))
      changeScreen(id, { options: mergeScreenOptions(screen.options, options) });
  },
  setDefaultOptions: setDefaults,
  setRoot,
  on,
  onBack,
};
