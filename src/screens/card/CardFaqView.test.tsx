/*
 * Runs the FAQ screen through a table of cases that mix language, stored entry, translation and a
 * refresh that works or fails, and compares the whole text on show. The database, the download and
 * the translation query are mocked, while useTranslatedFaq between them runs for real.
 */
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { useGetCardFaqQuery } from '@/backend/api.generated';
import type { FaqEntry } from '@/model/card';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { getFaqEntry } from '@/state/cards/cardFaq';
import { useTranslatedFaq } from '@/state/cards/translatedFaq';
import { useDbData } from '@/state/cards/useDbData';
import { LanguageContext, languageContextValue } from '@/state/settings/LanguageContext';
import { createAppStore } from '@/state/store/createStore';
import { cardFaqScreen } from './CardFaqView';

// Vitest lifts these mocks above the imports, so the screen gets them from the start.
vi.mock('@/state/cards/cardFaq', () => ({ getFaqEntry: vi.fn() }));
vi.mock('@/state/cards/useDbData', () => ({ useDbData: vi.fn() }));
// Keeps the rest of the module and replaces only this one hook.
vi.mock('@/backend/api.generated', async (load) => ({ ...(await load<object>()), useGetCardFaqQuery: vi.fn() }));

const CardFaqView = cardFaqScreen(useTranslatedFaq);
/**
 * Months count from 0, hence the January 5 expected below.
 */
const stored: FaqEntry = { code: '1', text: 'English', fetched: new Date(2026, 0, 5) };

// The texts in shown follow the order on screen: problem, entry, date. Without a stored entry
// there is no date, even if there is a translation.
test.each([
  {
    name: 'the stored entry in English',
    lang: 'en',
    stored,
    answer: undefined,
    works: true,
    shown: ['English', 'Last Updated: January 5, 2026'],
  },
  {
    name: 'a translation has the stored date',
    lang: 'fr',
    stored,
    answer: 'Français',
    works: true,
    shown: ['Français', 'Last Updated: 5 janvier 2026'],
  },
  {
    name: 'a translation without a stored entry',
    lang: 'fr',
    stored: undefined,
    answer: 'Français',
    works: false,
    shown: ['Problem loading FAQ, please try again later.', 'Français'],
  },
  {
    name: 'an entry without text',
    lang: 'en',
    stored: { ...stored, text: '' },
    answer: undefined,
    works: true,
    shown: ['No entries at this time.', 'Last Updated: January 5, 2026'],
  },
  {
    name: 'a failure keeps what is stored',
    lang: 'en',
    stored,
    answer: undefined,
    works: false,
    shown: ['Problem loading FAQ, please try again later.', 'English', 'Last Updated: January 5, 2026'],
  },
])('$name', async ({ lang, stored: entry, answer, works, shown }) => {
  // A new store for each case, so nothing carries over from the one before.
  const { store } = createAppStore(memoryKeyValue());
  // The failing cases warn on purpose, and this keeps the test output quiet.
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.mocked(useDbData).mockReturnValue(entry);
  vi.mocked(getFaqEntry).mockImplementation(() => (works ? Promise.resolve(true) : Promise.reject(new Error('down'))));
  // Without an answer the query has no data. With one, the words sit only in faq_texts, under the
  // language of the case.
  const data = answer && { faq_by_pk: { code: '1', text: '', faq_texts: [{ code: '1', locale: lang, text: answer }] } };
  vi.mocked(useGetCardFaqQuery).mockReturnValue({ data, loading: false } as never);
  const { container } = render(
    <Provider store={store}>
      <LanguageContext value={languageContextValue(lang)}>
        <CardFaqView componentId="here" id="1" />
      </LanguageContext>
    </Provider>,
  );
  // Lets the refresh that starts on opening finish, so its outcome is on screen before the text is
  // read.
  await act(async () => {});
  // The button's label stands between the problem and the entry, so it is taken out here and
  // checked by itself below.
  const texts = container.textContent?.replace('Try Again', '');
  expect(texts).toBe(shown.join(''));
  expect(!!screen.queryByText('Try Again')).toBe(!works);
});
