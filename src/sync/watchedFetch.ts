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

const PIECE = 64 * 1024;

/** Small pieces, all in the same memory where the browser can do that: new memory takes it longer than their content. */
function piecesOf(body: ReadableStream<Uint8Array<ArrayBuffer>>): () => Promise<Uint8Array | undefined> {
  try {
    const reader = body.getReader({ mode: 'byob' });
    let space = new Uint8Array(PIECE);
    return async () => {
      const { done, value } = await reader.read(space);
      if (done || !value) return undefined;
      space = new Uint8Array(value.buffer);
      return value;
    };
  } catch {
    const reader = body.getReader();
    return async () => (await reader.read()).value;
  }
}

/** Puts an answer together. */
export interface Gathering {
  /** The piece is only there for the moment. */
  take(piece: Uint8Array): void;
  /** When all has come: the text of what it had no other use for. */
  rest(): string;
}

function wholeText(): Gathering {
  const decoder = new TextDecoder();
  let text = '';
  return {
    take(piece) {
      text += decoder.decode(piece, { stream: true });
    },
    rest: () => text + decoder.decode(),
  };
}

/**
 * Like `fetch` but it fails with a "TimeoutError" when the other side has gone silent. `received` hears how many bytes
 * have arrived so far.
 */
export async function watchedFetch(
  address: RequestInfo | URL,
  options: RequestInit = {},
  received?: (bytes: number) => void,
  gathering = wholeText(),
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
    if (!response.body) return response;
    const next = piecesOf(response.body);
    let bytes = 0;
    for (;;) {
      listen();
      const piece = await next();
      if (!piece) break;
      gathering.take(piece);
      bytes += piece.length;
      received?.(bytes);
    }
    return withText(response, gathering.rest());
  } catch (error) {
    throw silent ? Object.assign(new Error(translate`The server does not answer.`), { name: 'TimeoutError' }) : error;
  } finally {
    clearTimeout(timer);
  }
}
