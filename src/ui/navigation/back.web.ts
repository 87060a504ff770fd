import type { NavigationState, PartialState } from '@react-navigation/native';
import { navigation } from './openScreens';

/**
 * The browser's back button. There is a history entry for each thing that "back" closes, numbered from the page's own.
 * Browsers skip entries that a page added without a press since the last "back", and then leave the app: so each press
 * adds one at the most, and "back" adds none. The library's own history support would bring closed screens back on
 * "forward", without their properties.
 */
const handlers: (() => boolean)[] = [];

const entry = () => (history.state as { shell?: number } | null)?.shell ?? 0;
/** The entry that was shown last. */
let shown = 0;
let pressed = false;
let timer: ReturnType<typeof setTimeout> | undefined;
/** The page is reloaded or closed, which a move through its history would call off. */
let leaving = false;
/** Surplus entries are going, and no `popstate` has told so yet: one added meanwhile would count as gone back from. */
let moving = false;

/** Milliseconds after which entries of closed screens go. What opens before that takes them over. */
const REST = 500;
/** Milliseconds until what lay beneath a closed screen or dialog listens. */
const REDRAWN = 50;

type State = NavigationState | PartialState<NavigationState>;

/** How many screens can be closed. The tabs behind the shown one keep their entries. */
function closable(state: State | undefined): number {
  if (!state) return 0;
  const { type, routes } = state;
  const below = routes.map((route) => closable(route.state));
  return type === 'tab' ? Math.max(...below) : routes.length - 1 + below.reduce((sum, count) => sum + count, 0);
}

const wanted = () => handlers.length + (navigation.isReady() ? closable(navigation.getRootState()) : 0);

function follow() {
  clearTimeout(timer);
  if (leaving || moving) return;
  if (pressed && entry() < wanted()) {
    pressed = false;
    shown = entry() + 1;
    history.pushState({ shell: shown }, '');
  }
  if (entry() > wanted()) {
    timer = setTimeout(() => {
      const surplus = entry() - wanted();
      if (surplus <= 0) return;
      shown = entry() - surplus; // its `popstate` then closes nothing
      moving = true;
      history.go(-surplus);
    }, REST);
  }
}
const followLater = () => void setTimeout(follow);

export function onBack(handler: () => boolean): () => void {
  handlers.push(handler);
  followLater();
  return () => {
    const at = handlers.indexOf(handler);
    if (at >= 0) handlers.splice(at, 1);
    followLater();
  };
}

/** Whether there was anything to go back from. */
function closeOne(): boolean {
  if (handlers.toReversed().some((handler) => handler())) return true;
  if (!navigation.canGoBack()) return false;
  navigation.goBack();
  return true;
}

async function goneBack() {
  moving = false;
  let count = shown - entry();
  shown = entry();
  if (count <= 0) return followLater(); // "forward" finds nothing to open again
  pressed = false;
  if (!closeOne()) return history.go(-1 - shown);
  while (--count > 0) {
    await new Promise((done) => setTimeout(done, REDRAWN));
    closeOne();
  }
  followLater();
}

export function startBack(): () => void {
  shown = entry(); // after a reload there may be some
  const press = () => {
    pressed = true;
    if (leaving) moving = false; // leaving has called the move off
    leaving = false; // the user has stayed
    followLater();
  };
  const leave = () => {
    leaving = true;
    clearTimeout(timer);
  };
  window.addEventListener('beforeunload', leave);
  window.addEventListener('popstate', goneBack);
  window.addEventListener('click', press, true);
  window.addEventListener('keydown', press, true);
  const stop = navigation.addListener('state', followLater);
  return () => {
    window.removeEventListener('beforeunload', leave);
    window.removeEventListener('popstate', goneBack);
    window.removeEventListener('click', press, true);
    window.removeEventListener('keydown', press, true);
    stop();
  };
}
