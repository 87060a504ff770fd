import { translate } from '@/content/i18n/translate';

/** Milliseconds in which nothing arrives. A slow download may take much longer as a whole. */
const LONGEST_SILENCE = 30_000;

/** Like `fetch` for an answer in text, but it fails with a "TimeoutError" when the other side has gone silent. */
export async function watchedFetch(address: RequestInfo | URL, options: RequestInit = {}): Promise<Response> {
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
    for (;;) {
      listen();
      const { done, value } = await reader.read();
      text += decoder.decode(value, { stream: !done });
      if (done) return new Response(text || null, { status: response.status, headers: response.headers });
    }
  } catch (error) {
    throw silent ? Object.assign(new Error(translate`The server does not answer.`), { name: 'TimeoutError' }) : error;
  } finally {
    clearTimeout(timer);
  }
}
