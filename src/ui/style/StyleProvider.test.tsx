/*
 * Renders the real provider over a store in memory and looks at the style that a component inside
 * it receives. `Reader` copies each rendered context value into `style`, while the tests change
 * the settings through the store or the system's scheme through a captured listener. Timers are
 * fake, so delays pass only when a test advances them.
 */
import { act, render } from '@testing-library/react';
import { Appearance, type ColorSchemeName } from 'react-native';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { LanguageProvider } from '@/state/settings/LanguageProvider';
import { createAppStore } from '@/state/store/createStore';
import { type StyleContextType, useStyle } from './StyleContext';
import { StyleProvider } from './StyleProvider';

let style: StyleContextType;
function Reader() {
  style = useStyle();
  return null;
}

/**
 * Set once the rendered tree subscribes to `Appearance`, so `start` has to run before it is
 * called.
 */
let changeScheme: (colorScheme: ColorSchemeName) => void;

beforeEach(() => {
  vi.useFakeTimers();
  // The system begins dark, which differs from the default context; a dark style therefore shows
  // that the provider is at work.
  vi.spyOn(Appearance, 'getColorScheme').mockReturnValue('dark');
  vi.spyOn(Appearance, 'addChangeListener').mockImplementation((listener) => {
    changeScheme = (colorScheme) => act(() => listener({ colorScheme }));
    return { remove() {} } as ReturnType<typeof Appearance.addChangeListener>;
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function start() {
  const { store } = createAppStore(memoryKeyValue());
  render(
    <Provider store={store}>
      <LanguageProvider>
        <StyleProvider>
          <Reader />
        </StyleProvider>
      </LanguageProvider>
    </Provider>,
  );
  // Wrapped in `act`, so that `style` is up to date as soon as a dispatch returns.
  return (action: Parameters<typeof store.dispatch>[0]) => act(() => store.dispatch(action));
}

test('follows theme, text size and language of the settings', () => {
  const dispatch = start();
  expect(style.darkMode).toBe(true);
  dispatch({ type: 'SET_THEME', theme: 'light' });
  expect(style).toMatchObject({ darkMode: false, colors: { background: '#FFFBF2' } });
  dispatch({ type: 'SET_FONT_SCALE', fontScale: 1.25 });
  expect(style).toMatchObject({ fontScale: 1.25, typography: { text: { fontSize: 23 } } });
  dispatch({ type: 'SET_LANGUAGE_CHOICE', choiceLang: 'ru' });
  expect(style.gameFont).toBe('Teutonic RU');
  // Gives up the light override from above, and the dark scheme of the system shows again.
  dispatch({ type: 'SET_THEME', theme: 'system' });
  expect(style.darkMode).toBe(true);
});

test('takes only the last of several quick changes of the system', () => {
  start();
  changeScheme('light');
  act(() => vi.advanceTimersByTime(1500));
  changeScheme('dark');
  changeScheme('light');
  // 1500 ms after the first change the style is still the old one; at 2000 ms, 500 after the last
  // change, it is light.
  expect(style.darkMode).toBe(true);
  act(() => vi.advanceTimersByTime(500));
  expect(style.darkMode).toBe(false);
});
