/*
 * Renders the provider over a real store, with a component inside it that hands the context value
 * out to the expectations. The device's languages come from a spy on `navigator.languages`, and a
 * return to the app is played by calling the listener that the provider gave to `AppState`.
 */
import { act, render } from '@testing-library/react';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { createAppStore } from '../store/createStore';
import { type LanguageContextType, useLanguage } from './LanguageContext';
import { LanguageProvider } from './LanguageProvider';

let language: LanguageContextType;
function Reader() {
  language = useLanguage();
  return null;
}

function openScreen() {
  const { store } = createAppStore(memoryKeyValue());
  render(
    <Provider store={store}>
      <LanguageProvider>
        <Reader />
      </LanguageProvider>
    </Provider>,
  );
  return store;
}

test('follows the device, the choice of the user and the sign-in to the narration', () => {
  const languages = vi.spyOn(navigator, 'languages', 'get').mockReturnValue(['sv', 'de-AT']);
  const listen = vi.spyOn(AppState, 'addEventListener');
  const store = openScreen();
  expect(language).toMatchObject({ lang: 'de', audioLang: 'de', useCardTraits: false });

  languages.mockReturnValue(['fr']);
  // Changing the spy renders nothing by itself. The listener makes `useSyncExternalStore` read the
  // languages again.
  act(() => listen.mock.calls[0]?.[1]('active'));
  expect(language).toMatchObject({ lang: 'fr', colon: '\u00a0: ', audioLang: undefined });

  act(() => store.dispatch({ type: 'SET_LANGUAGE_CHOICE', choiceLang: 'en' }));
  expect(language).toMatchObject({ lang: 'en', audioLang: undefined });
  act(() => store.dispatch({ type: 'MURMUREL_LOGIN' }));
  // The app's language was English before the sign-in too, but `narrationLanguage` gives "mrl"
  // only with it.
  expect(language.audioLang).toBe('mrl');
  act(() => store.dispatch({ type: 'SET_AUDIO_LANGUAGE_CHOICE', choiceLang: 'pl' }));
  expect(language).toMatchObject({ lang: 'en', audioLang: 'pl' });
});

test('a new screen has the language of the device, though the app never left the front', () => {
  const languages = vi.spyOn(navigator, 'languages', 'get').mockReturnValue(['de']);
  openScreen();
  languages.mockReturnValue(['ru']);
  // A new provider reads the device's language as it mounts, without any event. A value remembered
  // from the first screen would still be "de".
  openScreen();
  expect(language.lang).toBe('ru');
});
