import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { WebSocket } from 'ws';
import { keepData } from '../../../e2e/storedState';
import { chromium } from '../../browsers.mjs';

/**
 * A page in a browser with a new profile that nobody records. Playwright listens to the network, and then the browser
 * copies each answer before the page or its worker hears of its end: with all cards that takes 300 ms.
 */
export async function openUnwatchedPage(slower: number, ...begin: (() => void)[]) {
  const profile = mkdtempSync(join(tmpdir(), 'profile-'));
  const child = spawn(
    chromium(),
    ['--headless=new', '--no-sandbox', '--no-first-run', '--remote-debugging-port=0', `--user-data-dir=${profile}`],
    { stdio: ['ignore', 'ignore', 'pipe'] },
  );
  const ended = new Promise((done) => child.on('exit', done));
  const address = await new Promise<string>((found) => {
    createInterface(child.stderr).on('line', (line) => {
      const [, url] = line.match(/^DevTools listening on (.*)/) ?? [];
      if (url) found(url);
    });
  });
  const socket = new WebSocket(address);
  await new Promise((done) => socket.on('open', done));

  let last = 0;
  const waiting = new Map<number, (result: never) => void>();
  socket.on('message', (text) => {
    const { id, result, error } = JSON.parse(String(text));
    if (error) throw new Error(error.message);
    waiting.get(id)?.(result as never);
    waiting.delete(id);
  });
  let sessionId: string | undefined;
  const send = <T>(method: string, params: object = {}) =>
    new Promise<T>((done) => {
      waiting.set(++last, done);
      socket.send(JSON.stringify({ id: last, sessionId, method, params }));
    });

  const { targetId } = await send<{ targetId: string }>('Target.createTarget', { url: 'about:blank' });
  ({ sessionId } = await send<{ sessionId: string }>('Target.attachToTarget', { targetId, flatten: true }));
  await send('Page.enable');
  if (slower > 1) await send('Emulation.setCPUThrottlingRate', { rate: slower });
  // the loader wraps named functions in a helper that the page doesn't have
  const source = `globalThis.__name ??= (named) => named; ${[keepData, ...begin].map((run) => `(${run})();`).join(' ')}`;
  await send('Page.addScriptToEvaluateOnNewDocument', { source });
  return {
    goto: (url: string) => send('Page.navigate', { url }),
    /** What the expression's promise resolves to. */
    async read<T>(expression: string): Promise<T> {
      const answer = { expression, awaitPromise: true, returnByValue: true };
      return (await send<{ result: { value: T } }>('Runtime.evaluate', answer)).result.value;
    },
    async close() {
      await send('Browser.close').catch(() => {});
      await ended;
      rmSync(profile, { recursive: true, force: true });
    },
  };
}
