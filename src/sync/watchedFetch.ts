import { translate } from '@/content/i18n/translate';
import { platform } from '@/platform/platform';

/** Milliseconds in which nothing arrives. A slow download may take much longer as a whole. */
const LONGEST_SILENCE = 30_000;

/**
 * As bytes: to make a text of them, and bytes again for the new response, takes long with all cards. Only phones need the
 * text, as their `Response` takes each byte for a letter.
 */
function joined(pieces: readonly Uint8Array[], bytes: number) {
  const all = new Uint8Array(bytes);
  let at = 0;
  for (const piece of pieces) {
    all.set(piece, at);
    at += piece.length;
  }
  return platform === 'web' ? all : new TextDecoder().decode(all);
}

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
    const pieces: Uint8Array[] = [];
    let bytes = 0;
    for (;;) {
      listen();
      const { done, value } = await reader.read();
      if (done) break;
      pieces.push(value);
      bytes += value.length;
      received?.(bytes);
    }
    const { status, headers } = response;
    return new Response(bytes ? joined(pieces, bytes) : null, { status, headers });
  } catch (error) {
    throw silent ? Object.assign(new Error(translate`The server does not answer.`), { name: 'TimeoutError' }) : error;
  } finally {
    clearTimeout(timer);
  }
}
