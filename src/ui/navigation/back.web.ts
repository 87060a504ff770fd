import { navigation } from './openScreens';

/**
 * The browser's back button. One history entry above the page's own stands for "there is something to go back from";
 * after each use it is put there again while that holds. The library's own history support would bring closed
 * screens back on "forward", without their properties.
 */
const handlers: (() => boolean)[] = [];
const isOurs = (state: unknown) => typeof state === 'object' && state !== null && 'shell' in state;
let armed = typeof history !== 'undefined' && isOurs(history.state); // after a reload the entry is still there

function arm() {
  if (armed || !(handlers.length || (navigation.isReady() && navigation.canGoBack()))) return;
  armed = true;
  history.pushState({ shell: true }, '');
}

export function onBack(handler: () => boolean): () => void {
  handlers.push(handler);
  arm();
  return () => {
    const at = handlers.indexOf(handler);
    if (at >= 0) handlers.splice(at, 1);
  };
}

export function startBack(): () => void {
  const goneBack = ({ state }: PopStateEvent) => {
    armed = isOurs(state); // "forward" leads onto our own entry: nothing to do
    if (armed) return;
    if (!handlers.toReversed().some((handler) => handler())) {
      if (!navigation.canGoBack()) {
        history.back();
        return;
      }
      navigation.goBack();
    }
    setTimeout(arm);
  };
  window.addEventListener('popstate', goneBack);
  const stop = navigation.addListener('state', () => setTimeout(arm));
  return () => {
    window.removeEventListener('popstate', goneBack);
    stop();
  };
}
