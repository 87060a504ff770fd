/*
 * Drives `askForCards` with a stubbed `fetch` to tell failures that are worth another attempt from
 * answers that are final.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { askForCards } from './cardData';

const ask = () => askForCards('http://localhost/graphql', 'de', () => {});
const CARDS = { all_card: [{ code: '01' }], cycle: [{ code: 'core' }] };
const answers = vi.fn<() => Promise<Response>>();
const json = (body: unknown) => Promise.resolve(Response.json(body));

beforeEach(() => {
  // The waits between attempts are random, up to 600 ms after the first and 4800 ms after the
  // fourth; fake timers skip them.
  vi.useFakeTimers();
  answers.mockReset();
  vi.stubGlobal('fetch', answers);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a backend that is away for a moment is asked again', async () => {
  answers.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  // A bad status throws a plain `Error`, not a `Refusal`, so it is tried again like a lost
  // connection.
  answers.mockResolvedValueOnce(new Response('<h1>busy</h1>', { status: 503 }));
  answers.mockReturnValueOnce(json({ data: CARDS }));
  const answer = ask();
  await vi.runAllTimersAsync();
  expect(await answer).toEqual(CARDS);
});

test('gives up after five attempts', async () => {
  answers.mockRejectedValue(new TypeError('Failed to fetch'));
  // The expectation is attached before the timers run, so the rejection finds a handler when it
  // comes.
  const failed = expect(ask()).rejects.toThrow('Failed to fetch');
  await vi.runAllTimersAsync();
  await failed;
  expect(answers).toHaveBeenCalledTimes(5);
});

// Errors end the loop as a `Refusal`; an empty `all_card` passes it and fails afterwards in
// `askForCards`.
test.each([
  ['errors', { errors: [{ message: 'no such locale' }] }, 'no such locale'],
  ['no card', { data: { ...CARDS, all_card: [] } }, 'The backend sent no cards.'],
])('an answer with %s counts', async (_, body, message) => {
  answers.mockReturnValue(json(body));
  await expect(ask()).rejects.toThrow(message);
  expect(answers).toHaveBeenCalledOnce();
});
