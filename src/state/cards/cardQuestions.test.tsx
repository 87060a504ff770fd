/*
 * Moves a faked clock and the device's languages between starts of the app, and checks which
 * question `useCardDownload` puts to the user. The first start downloads the cards at the time
 * `DAY`, and the later ages count from there. Store and hook live through the whole test, so the
 * order of the steps matters.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { prepareCards } from '@/carddb/prepareCards';
import type { CardSource } from '@/carddb/syncCards';
import { rulesJson } from '@/content/rules/load';
import { deviceLanguages } from '@/platform/device';
import { servedCard, servedCards } from '../../../test/servedCards';
import { store } from '../store/store';
import { closeQuestion, dismissUpdatePrompt, startCards, useCardDownload } from './cards';
import { cardDatabase } from './database';

vi.mock('@/carddb/engine', async () => (await import('../../../test/sqlite')).engineModule);
vi.mock(import('@/platform/device'), async (original) => ({ ...(await original()), deviceLanguages: vi.fn() }));

const answer = servedCards([servedCard({ code: '01' })]);
const source: CardSource = {
  cards: (lang) => prepareCards(answer, lang),
  cardsCache: async () => answer,
  rules: rulesJson,
};
const DAY = 24 * 60 * 60 * 1000;

test('asks for newer cards after 30 days, and once for those of the device’s new language', async () => {
  // Only `Date` is faked; with faked timers too, `waitFor` could not poll by itself.
  vi.useFakeTimers({ toFake: ['Date'], now: DAY });
  vi.mocked(deviceLanguages).mockReturnValue(['en-GB']);
  const { result } = renderHook(useCardDownload, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const start = () =>
    act(async () => {
      startCards(source);
      // `startCards` isn't awaited, so this read gives its work time to settle; most expectations
      // below don't wait.
      await cardDatabase().storedLanguage();
    });

  await start();
  await waitFor(() => expect(result.current).toMatchObject({ busy: false, question: undefined }));

  // Exactly 30 days after the download, which is not yet too old; one second more is.
  vi.setSystemTime(31 * DAY);
  await start();
  expect(result.current.question).toBeUndefined();
  vi.setSystemTime(31 * DAY + 1000);
  await start();
  expect(result.current.question).toBe('update');
  act(dismissUpdatePrompt);
  await start();
  expect(result.current.question).toBeUndefined();

  vi.mocked(deviceLanguages).mockReturnValue(['de-AT', 'en']);
  await start();
  expect(result.current.question).toBe('language');
  act(closeQuestion);
  await start();
  expect(result.current.question).toBeUndefined();

  // the clock was ahead, and is right again
  vi.setSystemTime(-DAY);
  await start();
  // The clock now stands two days before the download, so the cards' age is negative, and the
  // question comes all the same.
  expect(result.current.question).toBe('update');
});
