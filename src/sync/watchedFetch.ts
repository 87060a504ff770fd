import { translate } from '@/content/i18n/translate';

/** Milliseconds in which nothing arrives. A slow download may take much longer as a whole. */
const LONGEST_SILENCE = 30_000;

/**
 * With the text as its body, browsers would take five times as long to read all cards from it, and phones would take
 * each byte for a letter.
 */
const withText = ({ status, headers }: Response, text: string): Response =>
  Object.assign(new Response(null, { status, headers }), {
    text: async () => text,
    json: async () => JSON.parse(text),
  });

/**
 * Like `fetch` but it fails with a "TimeoutError" when the other side has gone silent. `received` hears how many bytes
 * have arrived so far.
 */
export async function watchedFetch(
  address: RequestInfo | URL,
  options: RequestInit = {},
  received?: (bytes: number) => void,
): Promise<Response> {
  const controller = new AbortController();
  options.signal?.addEventListener('abort', () => controller.abort());
  let timer: ReturnType<typeof setTimeout> | undefined;
  let silent = false;
  const listen = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      silent = true;
      controller.abort();
    }, LONGEST_SILENCE);
  };
  try {
    listen();
    const response = await fetch(address, { ...options, signal: controller.signal });
    const reader = response.body?.getReader();
    if (!reader) return response;
    const decoder = new TextDecoder();
    let text = '';
    let bytes = 0;
    for (;;) {
      listen();
      const { done, value } = await reader.read();
      if (done) break;
      text += decoder.decode(value, { stream: true });
      bytes += value.length;
      received?.(bytes);
    }
    return withText(response, text + decoder.decode());
  } catch (error) {
    throw silent ? Object.assign(new Error(translate`The server does not answer.`), { name: 'TimeoutError' }) : error;
  } finally {
    clearTimeout(timer);
  }
}
