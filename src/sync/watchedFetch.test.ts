import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { watchedFetch } from './watchedFetch';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Sends one byte every 20 seconds, and then ends or goes silent. */
function trickle(text: string, ends: boolean) {
  vi.stubGlobal('fetch', async (_: string, { signal }: RequestInit) => {
    const bytes = new TextEncoder().encode(text);
    const start = (stream: ReadableStreamDefaultController) => {
      // A read that is still waiting rejects only because the abort is passed on to the stream.
      signal?.addEventListener('abort', () => stream.error(signal.reason));
      for (const [i, byte] of bytes.entries()) setTimeout(() => stream.enqueue(Uint8Array.of(byte)), (i + 1) * 20_000);
      // Set after the last byte's timer for the same moment, so it closes the stream after that
      // byte.
      if (ends) setTimeout(() => stream.close(), bytes.length * 20_000);
    };
    return new Response(new ReadableStream({ start }));
  });
}

test('a slow answer arrives whole, however long it takes', async () => {
  trickle('Tür', true);
  const answer = watchedFetch('http://localhost/cards');
  // "ü" is two bytes in UTF-8, so four bytes arrive at 20, 40, 60 and 80 seconds, and the letter
  // is split between two pieces.
  await vi.advanceTimersByTimeAsync(80_000);
  expect(await (await answer).text()).toBe('Tür');
});

test('an answer that stops half-way fails after 30 seconds', async () => {
  trickle('T', false);
  const failed = vi.fn();
  watchedFetch('http://localhost/cards').catch(failed);
  // The byte at 20 seconds starts the wait anew, so the failure is due at 50: not yet at 49, but
  // there at 51.
  await vi.advanceTimersByTimeAsync(49_000);
  expect(failed).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(failed).toHaveBeenCalledWith(expect.objectContaining({ name: 'TimeoutError' }));
});
