/*
 * Carries the app's HTTP requests and web sockets out through Node. Each request or socket goes by
 * a number, which every event about it repeats, so that the app can match answers to calls. Both
 * functions return a module that starts from the `listening` methods, and both pass URLs through
 * `phone.address` before connecting.
 */
import WebSocket from 'ws';
import type { Foreign, PhoneParts } from './parts';

interface Query {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: { string?: string; base64?: string };
  responseType: string;
}

/** Behind `XMLHttpRequest`. */
export function networking(phone: PhoneParts, listening: object) {
  let last = 0;
  const running = new Map<number, AbortController>();
  function send(id: number, { method, url, headers, data, responseType }: Query) {
    const stop = new AbortController();
    running.set(id, stop);
    // A string wins even when it's empty; an empty `base64` counts as no body.
    const body = data?.string ?? (data?.base64 ? Buffer.from(data.base64, 'base64') : undefined);
    fetch(phone.address(url), { method, headers, body, signal: stop.signal })
      .then(async (answer) => {
        // The body is read to its end before the first event, so a connection that breaks midway
        // yields only the completion with an error.
        const bytes = Buffer.from(await answer.arrayBuffer());
        phone.emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
        if (bytes.length)
          phone.emit('didReceiveNetworkData', [id, bytes.toString(responseType === 'base64' ? 'base64' : 'utf8')]);
        phone.emit('didCompleteNetworkResponse', [id, null, false]);
      })
      .catch((error) => phone.emit('didCompleteNetworkResponse', [id, String(error), false]));
  }
  return {
    ...listening,
    sendRequest(...given: Foreign[]) {
      // iOS leaves the numbering to this side and learns the id through `done`, before any event
      // can carry it; otherwise the app brings its own id.
      if (phone.device.platform === 'ios') {
        const [query, done] = given;
        const id = ++last;
        done(id);
        send(id, query);
      } else {
        const [method, url, id, headers, data, responseType] = given;
        send(id, { method, url, headers: Object.fromEntries(headers), data, responseType });
      }
    },
    // Aborting makes the pending `fetch` reject, so the request still completes, with the error's
    // text.
    abortRequest: (id: number) => running.get(id)?.abort(),
    clearCookies: (done: Foreign) => done(false),
  };
}

export function sockets(phone: PhoneParts, listening: object) {
  const open = new Map<number, WebSocket>();
  return {
    ...listening,
    connect(url: string, protocols: string[] | undefined, _options: unknown, id: number) {
      // No socket is kept for the id, so later calls of `send` and `close` with it do nothing.
      if (url.includes(':4834')) return; // the development tools
      const socket = new WebSocket(phone.address(url), protocols ?? []);
      open.set(id, socket);
      socket.onopen = () => phone.emit('websocketOpen', { id, protocol: socket.protocol });
      socket.onmessage = ({ data }) => phone.emit('websocketMessage', { id, type: 'text', data });
      socket.onclose = ({ code, reason }) => phone.emit('websocketClosed', { id, code, reason });
      socket.onerror = () => phone.emit('websocketFailed', { id, message: 'failed' });
    },
    send: (text: string, id: number) => open.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => open.get(id)?.close(code, reason),
    sendBinary() {},
    ping() {},
  };
}
