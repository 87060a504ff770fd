/*
 * Breaks the stored cards, the pack list or the network in turn and checks that a start or a
 * download recovers, or leaves the stored cards usable. The `answer` mock stands for the network,
 * while SQLite and the app's store do their real work. That store is one object for all tests
 * here, so what one test leaves in it reaches the next.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { prepareCards } from '@/carddb/prepareCards';
import { sql } from '@/carddb/sql';
import { type CardSource, syncCards } from '@/carddb/syncCards';
import { rulesJson } from '@/content/rules/load';
import { servedCard, servedCards } from '../../../test/servedCards';
import { oldestFailure } from '../failures';
import { store } from '../store/store';
import { downloadCards, keepStoredCards, startCards, useCardDownload } from './cards';
import { cardDatabase } from './database';

vi.mock('@/carddb/engine', async () => (await import('../../../test/sqlite')).engineModule);

/**
 * The card's code is its language, so `storedCodes` shows whose cards are in the database:
 * `['en']` after an English download. The update times are the same in each answer, so a repeated
 * download finds nothing newer.
 */
const answerIn = (lang: string) => ({
  ...servedCards([servedCard({ code: lang })]),
  all_card_updated: [
    { __typename: 'all_card_updated' as const, card_count: 1, cards_updated_at: 'May', translation_updated_at: 'June' },
  ],
});
const answer = vi.fn(async (lang: string) => answerIn(lang));
/**
 * Both requests go through `answer`, so one rejection cuts off the whole network and one call
 * count covers both.
 */
const source: CardSource = {
  cards: async (lang) => prepareCards(await answer(lang), lang),
  cardsCache: answer,
  rules: rulesJson,
};
const storedCodes = async () => (await cardDatabase().getCards(undefined, undefined)).map(({ code }) => code);

async function started() {
  const { result } = renderHook(useCardDownload, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => startCards(source));
  await waitFor(() => expect(result.current.busy).toBe(false));
  return result;
}

test('a lost pack list comes back though the cards are the newest', async () => {
  const download = await started();
  // Empties the list behind the app's back. No `startCards` follows: the change in the store must
  // be enough to bring the packs back.
  act(() => void store.dispatch({ type: 'PACKS_AVAILABLE', packs: [], lang: 'en', timestamp: new Date() }));
  await waitFor(() => expect(download.current.busy).toBe(false));
  expect(store.getState().packs.all).toHaveLength(1);
});

test('without a network, a lost pack list locks nothing', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const download = await started();
  answer.mockRejectedValue(new Error('offline'));
  act(() => void store.dispatch({ type: 'PACKS_AVAILABLE', packs: [], lang: 'en', timestamp: new Date() }));
  await waitFor(() => expect(download.current).toMatchObject({ failure: 'offline', mayGoOn: true }));
  act(keepStoredCards);
  expect(download.current).toMatchObject({ failure: undefined, busy: false });
  // `mockRejectedValue` holds until it is replaced, so the network is restored before the download
  // that ends the test.
  answer.mockImplementation(async (lang) => answerIn(lang));
  await act(downloadCards);
});

const newer: CardSource = {
  ...source,
  // Differs from `source` in the cards alone: codes 1 and 2 in place of the language.
  cards: async (lang) => prepareCards(servedCards([servedCard({ code: '1' }), servedCard({ code: '2' })]), lang),
};
test.each([
  ['another language', source, 'de'],
  ['an update', newer, 'en'],
])('cards of %s, left by an app that ended before it noted them, are downloaded again', async (_, from, lang) => {
  await started();
  // Called directly, `syncCards` fills the database but is given no store to note it in, as if the
  // app had ended in between. The database then holds `de`, or 1 and 2, and the next start has to
  // bring back `en`.
  await syncCards(cardDatabase(), from, lang, undefined, () => {});
  await started();
  await waitFor(async () => expect(await storedCodes()).toEqual(['en']));
  await waitFor(() => expect(store.getState().cards.loading).toBe(false));
});

test('an update without an answer is tried once, and the user may go on with the stored cards', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const download = await started();
  // Clearing first leaves out the requests of the start, so that the count below is that of
  // `downloadCards` alone.
  answer.mockClear().mockRejectedValue(Object.assign(new Error('silence'), { name: 'TimeoutError' }));
  await act(downloadCards);
  expect(answer).toHaveBeenCalledOnce();
  expect(download.current).toMatchObject({ failure: 'silence', mayGoOn: true });
  act(keepStoredCards);
  expect(download.current).toMatchObject({ failure: undefined, busy: false });
});

describe('cards that an earlier version of the app stored', () => {
  async function startAfterUpdate() {
    // Sets back the version marks in the database and the store but leaves the rows, so the next
    // start meets cards that count as outdated. It stores none itself: the tests need some from
    // before.
    await cardDatabase().connection.run(sql`PRAGMA user_version = 0`);
    store.dispatch({ type: 'CARD_SET_SCHEMA_VERSION', schemaVersion: 48 });
    const download = await started();
    return download;
  }
  beforeEach(() => {
    vi.spyOn(console, 'error').mockReturnValue();
    vi.spyOn(console, 'log').mockReturnValue();
    // The reset also drops a rejection that an earlier test left in place, and replies that were
    // queued but not used.
    answer.mockReset().mockImplementation(async (lang) => answerIn(lang));
  });

  test('stay in use until the new ones are there, and without a network', async () => {
    // Rejects one request only, so the second start below finds the network working.
    answer.mockRejectedValueOnce(new Error('offline'));
    const download = await startAfterUpdate();
    await waitFor(() => expect(answer).toHaveBeenCalled());
    expect(await cardDatabase().isOutdated()).toBe(true);
    // The failed attempt stays silent: with usable cards stored, the user is neither kept waiting
    // nor shown a failure.
    expect(download.current).toMatchObject({ busy: false, failure: undefined });

    act(() => startCards(source));
    await waitFor(async () => expect(await cardDatabase().isOutdated()).toBe(false));
    expect(await storedCodes()).toEqual(['en']);
  });

  test('stay for good where this version can’t read the new ones, and the user is told once', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // The casts let in a card that the types forbid. Its code `odd` would turn up in `storedCodes`
    // if it were saved.
    answer.mockImplementation(async (lang) => ({
      ...answerIn(lang),
      all_card: [servedCard({ code: 'odd', tags: 'odd' } as never)] as never[],
    }));
    const download = await startAfterUpdate();
    await waitFor(() => expect(oldestFailure()?.message).toContain("can't read the newest cards"));
    expect(download.current).toMatchObject({ busy: false, failure: undefined });
    expect(await storedCodes()).toEqual(['en']);

    answer.mockClear();
    await started();
    // A round trip to the database gives a late request the time to show up before its absence is
    // checked.
    await cardDatabase().countRows();
    expect(answer).not.toHaveBeenCalled();
  });
});
