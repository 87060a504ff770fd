/*
 * Drives the shell through its public calls and checks the text that ends up on the screen. Each
 * test starts with an empty store of loaded code and two tabs, the second one selected. One
 * component plays all screens: it writes its name, what it heard and whether it is in front into a
 * single text, and files its id under that name for later calls. The offline flag is shared, so a
 * test that raises it has to lower it again.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { useBackButton, useComponentVisible, useNavigationButtonPressed } from './hooks';
import type { Registry, RootLayout, ScreenOptions } from './options';
import { ShellRoot } from './ShellRoot';
import type { PropsOf } from './screens';
import { loadScreensAhead, shell, startShell } from './shell';

/** Stands for every screen of these tests; its text tells what it was given and what it heard. */
function Page({ componentId, ...props }: PropsOf<'Settings'> & { say?: string; stay?: boolean }) {
  const [heard, setHeard] = useState('');
  const visible = useComponentVisible(componentId);
  // Each press adds a space and the button's id, so one press of edit turns "deck" into "deck
  // edit" and a second would show as "deck edit edit".
  useNavigationButtonPressed(({ buttonId }) => setHeard((all) => `${all} ${buttonId}`), componentId);
  // True keeps the screen open, false lets the shell close it. The answer replaces what was heard,
  // without a space, hence "formasked".
  useBackButton(() => {
    if (props.stay) setHeard('asked');
    return !!props.stay;
  });
  // Written while drawing, so an id can be read only after the screen's text has been awaited.
  // Screens without `say` share the key "tab".
  ids[props.say ?? 'tab'] = componentId;
  return <Text>{`${props.say ?? 'tab'}${heard} ${visible ? 'in front' : 'covered'}`}</Text>;
}
const ids: Record<string, string> = {};

let offline = false;
/**
 * Any name yields the same page, but only Settings is listed as a key, so loading ahead fetches
 * just that one. The flag is read when a screen's code is asked for.
 */
const registry = new Proxy({ Settings: undefined } as unknown as Registry, {
  get: () => async () => {
    if (offline) throw new Error('no network');
    return Page;
  },
});

/**
 * The selected tab is not the first, so a click on "One" is a real change of tab.
 */
const tabs: RootLayout = {
  kind: 'tabs',
  selected: 'two',
  tabs: [
    { id: 'one', name: 'Browse.Vuzid', text: 'One', options: { topBar: { title: 'First tab' } } },
    { id: 'two', name: 'My.Decks', text: 'Two', options: { topBar: { title: 'Second tab' } } },
  ],
};
const titled = (title: string, topBar?: ScreenOptions['topBar']) => ({ topBar: { title, ...topBar } });
const push = (from: string, say: string, options: ScreenOptions = titled(`Title of ${say}`), stay = false) =>
  shell.push(from, 'Settings', { say, stay }, options);
/**
 * A closed screen can stay drawn until after the next paint, so its text has to be waited out.
 */
const gone = (text: RegExp) => waitFor(() => expect(screen.queryByText(text)).toBeNull());

beforeEach(async () => {
  // The new proxy is another object to startShell, which then forgets the code loaded by earlier
  // tests. With the same registry, a test that goes offline would still find its screen loaded.
  startShell(new Proxy(registry, {}), ({ children }) => children);
  render(<ShellRoot />);
  await act(() => shell.setRoot(tabs));
  await screen.findByText('Second tab');
});
afterEach(cleanup);

test('a stack grows and shrinks, with top bar, buttons and what its screens are told', async () => {
  push('two', 'deck', titled('A deck', { rightButtons: [{ id: 'edit', text: 'Edit' }] }));
  expect(await screen.findByText('deck in front')).toBeTruthy();
  fireEvent.click(screen.getByText('Edit'));
  fireEvent.click(screen.getByText('Edit')); // a double tap counts once
  expect(await screen.findByText('deck edit in front')).toBeTruthy();
  // Only the title is given, so the button set when the screen was pushed must survive the merge.
  act(() => shell.mergeOptions(ids.deck ?? '', { topBar: { title: 'Renamed' } }));
  expect(screen.getByText('Renamed')).toBeTruthy();
  expect(screen.getByText('Edit')).toBeTruthy();

  // What is opening is known by place and screen name, not by props, so the second call is dropped
  // although it says something else.
  push(ids.deck ?? '', 'charts');
  push(ids.deck ?? '', 'charts twice'); // a double tap opens one screen
  expect(await screen.findByText('charts in front')).toBeTruthy();
  expect(screen.queryByText('charts twice in front')).toBeNull();
  expect(await screen.findByText('deck edit covered')).toBeTruthy();
  act(() => shell.pop(ids.charts ?? ''));
  expect(await screen.findByText('deck edit in front')).toBeTruthy();
  act(() => shell.popToRoot('two'));
  await gone(/^deck/);
});

test('the second tap of a double tap presses nothing on a screen that the first one uncovered', async () => {
  const shield = () => screen.queryByTestId('double-tap-shield');
  expect(shield()).toBeNull();
  push('two', 'editor');
  await screen.findByText('editor in front');
  // Opening the editor brings a shield too. It has to be gone first, or the check after the pop
  // could be met by the old one.
  await waitFor(() => expect(shield()).toBeNull());
  act(() => shell.pop(ids.editor ?? ''));
  expect(shield()).toBeTruthy();
  await waitFor(() => expect(shield()).toBeNull());
});

test('modals lie over everything and close wherever they lie', async () => {
  for (const say of ['lower', 'upper']) {
    shell.showModal('Settings', { say }, titled(say));
    await screen.findByText(`${say} in front`);
  }
  push(ids.lower ?? '', 'within');
  // This opens in the lower modal's stack, beneath the upper one, so the pattern doesn't ask for
  // "in front".
  await screen.findByText(/^within/);
  act(() => shell.dismissModal(ids.lower ?? ''));
  await gone(/^(lower|within)/);
  expect(screen.getByText('upper in front')).toBeTruthy();
  act(() => shell.dismissAllModals());
  await gone(/^upper/);
});

test('tells of the chosen tab once, and leads back to its first screen on a second press', async () => {
  const chosen: unknown[] = [];
  const stop = shell.on('tabSelected', (event) => chosen.push(event));
  fireEvent.click(screen.getByText('One'));
  push('one', 'card');
  await screen.findByText('card in front');
  fireEvent.click(screen.getByText('One'));
  await gone(/^card/);
  // The second press finds the tab already shown: it empties the stack down to its first screen
  // and tells nothing.
  expect(chosen).toEqual([{ index: 0, tab: 'one' }]);
  stop();
});

test('the other tabs get their content when nothing else is waited for, or when one is chosen', async () => {
  const filled = () => screen.getAllByText(/^tab/).length;
  // This promise never settles, so only choosing a tab can let the others fill.
  await act(() => shell.setRoot({ ...tabs, othersAfter: new Promise(() => {}) }));
  await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(filled()).toBe(1);
  fireEvent.click(screen.getByText('One'));
  await waitFor(() => expect(filled()).toBe(2));
});

describe("the browser's back", () => {
  // browsers skip entries that come without one
  const press = () => fireEvent.click(document.body);

  test('asks the screen in front, then closes it', async () => {
    press();
    push('two', 'form', undefined, true);
    await screen.findByText('form in front');
    await act(async () => history.back());
    expect(await screen.findByText('formasked in front')).toBeTruthy();
    press();
    push('two', 'page');
    await screen.findByText('page in front');
    // The page doesn't ask to stay, so it closes, and the form beneath still holds what it heard.
    await act(async () => history.back());
    expect(await screen.findByText('formasked in front')).toBeTruthy();
  });

  test('closes as many screens as it went back entries, and adds none', async () => {
    for (const say of ['first', 'second', 'third']) {
      press();
      push('two', say);
      await screen.findByText(`${say} in front`);
    }
    // one more for the screen in front, which may have a question to ask
    await waitFor(() => expect(history.state).toEqual({ shell: 4 }));
    await act(async () => history.go(-2));
    expect(await screen.findByText('first in front')).toBeTruthy();
    // Two back from 4 is 2: one pushed screen and the one extra.
    expect(history.state).toEqual({ shell: 2 });
    act(() => shell.popToRoot('two'));
    await waitFor(() => expect(history.state).toEqual({ shell: 1 }));
  });

  test('leaves open what opens while the entries of closed screens are going', async () => {
    const open = async (say: string) => {
      press();
      push('two', say);
      await screen.findByText(`${say} in front`);
    };
    await open('first');
    await open('second');
    // Bound to the real function before the spy takes its place; the delayed call would otherwise
    // lose its `this`.
    const go = history.go.bind(history);
    const slow = vi.spyOn(history, 'go').mockImplementationOnce((by) => void setTimeout(go, 300, by));
    act(() => shell.popToRoot('two'));
    await waitFor(() => expect(slow).toHaveBeenCalled());
    for (const say of ['third', 'fourth', 'fifth']) await open(say);
    // Outlasts the 300 ms by which the step back was held up, so it lands after the new screens
    // have opened.
    await act(() => new Promise((done) => setTimeout(done, 400)));
    expect(screen.getByText('fifth in front')).toBeTruthy();
  });
});

test('a screen whose code can not be had offers another try', async () => {
  offline = true;
  push('two', 'late');
  const again = await screen.findByText('Try again');
  // The failed load was not kept, so the retry asks the registry again and must find it online.
  offline = false;
  fireEvent.click(again);
  expect(await screen.findByText('late in front')).toBeTruthy();
  expect(screen.getByText('Title of late')).toBeTruthy();
});

test('screens that were loaded ahead open without a network', async () => {
  await loadScreensAhead();
  // The push reuses the promise kept from loading ahead; asking the registry now would throw.
  offline = true;
  push('two', 'ahead');
  expect(await screen.findByText('ahead in front')).toBeTruthy();
  offline = false;
});
