/*
 * Exercises the stored questions on a card against an SQLite test engine, with `fetch` replaced by
 * a queue of prepared replies. Each `answer` queues one reply and the next `getFaqEntry` uses it
 * up, so the two must stay paired. The steps build on one another: the entry saved first is the
 * baseline for all that follow.
 */
import { getFaqEntry, storedFaqEntry } from './cardFaq';

vi.mock('@/carddb/engine', async () => (await import('../../../test/sqlite')).engineModule);

const MONDAY = 'Mon, 05 Jan 2026 12:00:00 GMT';
const item = { text: 'Yes.', updated: { date: '2026-01-05' } };
const website = vi.fn<typeof fetch>();
vi.stubGlobal('fetch', website);
/**
 * A missing body becomes `null`, since a Response of status 304 can't be constructed with any
 * body.
 */
const answer = (status: number, body?: unknown) =>
  website.mockResolvedValueOnce(
    new Response(body === undefined ? null : JSON.stringify(body), { status, headers: { 'Last-Modified': MONDAY } }),
  );

test('only a list of the deck website replaces the stored questions on a card', async () => {
  answer(200, [item]);
  expect(await getFaqEntry('01016')).toBe(true);
  const stored = await storedFaqEntry('01016');
  expect(stored).toMatchObject({ text: 'Yes.', updated: '2026-01-05', lastModified: MONDAY });

  answer(304);
  expect(await getFaqEntry('01016')).toBe(true);
  expect(website.mock.lastCall?.[1]?.headers).toEqual({ 'If-Modified-Since': MONDAY });
  for (const [status, body] of [
    [500, { error: 'x' }],
    [404, []],
    [200, { error: 'x' }],
  ] as const) {
    answer(status, body);
    await expect(getFaqEntry('01016')).rejects.toThrow('deck website');
  }
  expect(await storedFaqEntry('01016')).toEqual(stored);

  // An empty list is a valid answer, unlike the failures above, and overwrites the entry. It has
  // to come last.
  answer(200, []);
  expect(await getFaqEntry('01016')).toBe(false);
  expect((await storedFaqEntry('01016'))?.text).toBe('');
});
