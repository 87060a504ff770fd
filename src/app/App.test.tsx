/*
 * Starts the app class on the real shell and store and checks what it shows: safe mode or tabs,
 * the language, the page's colours and the effect of a second start. Card loading and fonts are
 * replaced and the screens left nearly empty, so titles and tabs are what the tests look for. The
 * store is shared, so settings carry over from one test to the next.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeModeView } from '@/screens/settings/SafeModeView';
import { startCards } from '@/state/cards/cards';
import { store } from '@/state/store/store';
import { ShellRoot } from '@/ui/navigation/ShellRoot';
import type { ScreenName } from '@/ui/navigation/screens';
import { shell, startShell } from '@/ui/navigation/shell';
import { App } from './App';
import { ScreenProviders } from './MyProvider';
import { registry } from './registry';

// Vitest lifts these calls above the imports, so the app class already gets the replacements when
// it loads.
vi.mock('@/state/cards/cards', () => ({ startCards: vi.fn(), downloadOver: async () => {} }));
vi.mock('@/ui/icons/fonts', () => ({ loadFonts: async () => {} }));

/** The safe mode's own screen, and an empty one for all others. */
const screens = new Proxy(registry, {
  get: (_, name: ScreenName) => async () => (name === 'Settings.SafeMode' ? SafeModeView : () => null),
});

const startApp = () => {
  // The shell comes first, since the app's constructor listens to it and later sets its root.
  startShell(screens, ScreenProviders);
  render(<ShellRoot />);
  new App();
};
const choose = (choiceLang: 'uk' | 'en') => act(() => store.dispatch({ type: 'SET_LANGUAGE_CHOICE', choiceLang }));
const language = () => document.documentElement.lang;
afterEach(cleanup);

// The first test: only the first start of the process asks about the last run.
test('the safe mode stays until the user leaves it, whatever the settings say', async () => {
  // Start and error lie 1 ms apart, far below the 20 minutes that count as an early crash.
  localStorage.setItem('run', JSON.stringify({ appStartTime: 1, appErrorTime: 2 }));
  startApp();
  const start = await screen.findByText('Start normally');
  choose('uk');
  // That nothing happens can't be awaited, so a wrong rebuild gets 100 ms to show itself. The same
  // element must then still be in the document.
  await new Promise((done) => setTimeout(done, 100));
  expect(start.isConnected).toBe(true);
  expect(startCards).not.toHaveBeenCalled();
  fireEvent.click(start);
  expect(await screen.findByText('Player Vuzid')).toBeTruthy();
  await waitFor(() => expect(startCards).toHaveBeenCalledOnce());
  expect(language()).toBe('uk');
});

test('another language builds all tabs anew, on the tab chosen last', async () => {
  // The test before left "uk" in the store; without this, the later choice would change nothing
  // and no rebuild would follow.
  choose('en');
  startApp();
  await screen.findByText('Player Vuzid');
  fireEvent.click(screen.getByTestId('Bottom_Campaigns'));
  shell.push('BROWSE_CAMPAIGNS', 'Settings', {}, { topBar: { title: 'On top' } });
  await screen.findByText('On top');
  choose('uk');
  await waitFor(() => expect(screen.queryByText('On top')).toBeNull());
  expect(store.getState().settings.startingTab).toBe('BROWSE_CAMPAIGNS');
  expect(language()).toBe('uk');
});

test('the page around the app takes the chosen theme, not that of the device', async () => {
  const page = () => [document.documentElement.style.colorScheme, document.body.style.backgroundColor];
  act(() => store.dispatch({ type: 'SET_THEME', theme: 'dark' }));
  startApp();
  // The first look waits for texts and fonts to load. A later theme change is applied within the
  // dispatch, so the check below needs no waiting.
  await waitFor(() => expect(page()).toEqual(['dark', 'rgb(36, 48, 60)']));
  act(() => store.dispatch({ type: 'SET_THEME', theme: 'light' }));
  expect(page()).toEqual(['light', 'rgb(255, 251, 242)']);
});

test('a second start in the same process takes the place of the first', async () => {
  startApp();
  new App();
  await screen.findByText('Player Vuzid');
  const dispatch = vi.spyOn(store, 'dispatch');
  fireEvent.click(screen.getByTestId('Bottom_Account'));
  // Thunks are dropped, which leaves the plain actions. Were the first start still listening, the
  // tab change would be in the list twice.
  const actions = () => dispatch.mock.calls.flat().filter((action) => typeof action !== 'function');
  await waitFor(() => expect(actions()).not.toEqual([]));
  expect(actions()).toEqual([{ type: 'CHANGE_TAB', tab: 'BROWSE_SETTINGS' }]);
});
