/*
 * Drives the settings screen and the narration language picker with clicks on visible text and
 * switches, then looks at the store or the screen. Each test opens its view on a new store kept in
 * memory, with the browser's language held at English. After a tap a fake clock is moved forward,
 * so that delayed work is done before the check.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { LanguageProvider } from '@/state/settings/LanguageProvider';
import { createAppStore } from '@/state/store/createStore';
import { NarrationLanguagePicker } from './NarrationLanguagePicker';
import { SettingsView } from './SettingsView';

beforeEach(() => void vi.useFakeTimers());
// Unmounting comes first, while the clock is still fake, so that the views clear their timers on
// the same clock that set them.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

function open(view = <SettingsView componentId="here" />) {
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue(['en']);
  const { store } = createAppStore(memoryKeyValue());
  render(
    <Provider store={store}>
      <LanguageProvider>{view}</LanguageProvider>
    </Provider>,
  );
  return store;
}

/**
 * When a text is on the screen more than once, the last match in document order is pressed; with
 * no match `getAllByText` throws and the test fails.
 */
const press = (text: string) => {
  fireEvent.click(screen.getAllByText(text).at(-1) as HTMLElement);
  act(() => void vi.advanceTimersByTime(1000));
};

// Choosing Spanish stores nothing yet: `lang` is still `system` while the question stands, and
// only the answer leads to a request in `cards.fetch`.
test('another language is asked about in its own words, and its cards are requested', () => {
  const store = open();
  press('Language');
  press('Español');
  expect(store.getState().settings.lang).toBe('system');
  press('Descargar ahora');
  expect(store.getState().cards.fetch).toEqual({ card_lang: 'es', choice_lang: 'es' });
});

test('the language in use is stored without a question', () => {
  const store = open();
  press('Language');
  press('English');
  expect([store.getState().settings.lang, store.getState().cards.fetch]).toEqual(['en', undefined]);
});

test('scenarios are read out in the language of the app or another one', () => {
  const store = open(<NarrationLanguagePicker />);
  expect(screen.getByText('English')).toBeTruthy();
  press('Narration Language');
  press('Polski');
  expect(screen.getByText('Polski')).toBeTruthy();
  expect(store.getState().settings.audioLang).toBe('pl');
});

test('theme and text size are stored at once', () => {
  const store = open();
  press('Theme');
  press('Dark');
  press('Font Size');
  press('X-Large');
  expect(store.getState().settings).toMatchObject({ theme: 'dark', fontScale: 1.4 });
});

// `as const` keeps the field names literal, so that they can index the settings. The third label
// is worded the other way round from its field, so one tap has to end with `sortRespectQuotes` at
// true.
test.each([
  ['Show fan-made cards', 'customContent', true],
  ['Swipe between card results', 'singleCardView', true],
  ['Sort ignores punctuation', 'sortRespectQuotes', true],
] as const)('a tap on "%s" changes the setting', (name, field, expected) => {
  const store = open();
  fireEvent.click(screen.getByRole('switch', { name }));
  act(() => void vi.advanceTimersByTime(500));
  expect(store.getState().settings[field]).toBe(expected);
});

test('English names can be searched where the cards have others', () => {
  const store = open();
  expect(screen.queryByText('Search english card names')).toBeNull();
  act(() => store.dispatch({ type: 'SET_LANGUAGE_CHOICE', choiceLang: 'de' }));
  expect(screen.getByText('Search english card names')).toBeTruthy();
});
