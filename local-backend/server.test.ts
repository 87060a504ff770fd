/*
 * Checks the backend from outside, over HTTP and websockets, as an app would reach it. One backend
 * is started on a free port and shared by the tests, so recorded requests and switches that one
 * test leaves behind are still there in the next. The count of "version" requests therefore holds
 * only while no earlier test sends that operation.
 */
import { once } from 'node:events';
import { WebSocket } from 'ws';
import { cardFace } from './pictures/cardFace';
import { type LocalBackend, start } from './server';

let backend: LocalBackend;
beforeAll(async () => {
  backend = await start();
});
afterAll(() => backend.close());

const get = (path: string, headers?: Record<string, string>) => fetch(`${backend.url}${path}`, { headers });
const post = (path: string, body: unknown) =>
  fetch(`${backend.url}${path}`, { method: 'POST', body: JSON.stringify(body) });
/**
 * The switches find the operation by the exact text `"operationName":"version"` in the body, which
 * JSON.stringify writes without spaces.
 */
const version = () =>
  post('/v1/graphql', { operationName: 'version', query: 'query version { all_card_updated { card_count } }' });

test('answers questions on a card, and says when the known answer is still right', async () => {
  const answer = await get('/api/public/faq/01016.json');
  expect(await answer.json()).toMatchObject([
    { code: '01016', text: expect.any(String), updated: { date: expect.any(String) } },
  ]);
  const again = await get('/api/public/faq/01016.json', {
    'if-modified-since': answer.headers.get('last-modified') ?? '',
  });
  expect(again.status).toBe(304);
  expect(await (await get('/api/public/faq/01017.json')).json()).toEqual([]);
});

test.each([
  ['/bundles/cards/01016.svg', 200, 'Signal Pistol'],
  ['/bundles/cards/01001b.svg', 200, 'Deck: 30 cards'],
  ['/bundles/cards/none.svg', 404, 'Not found'],
  ['/card/01006', 200, '<h1>Tessa&#39;s Lantern Gun</h1>'],
  ['/card/none', 404, 'Unknown card'],
  ['/deck/view/12', 200, '<h1>Deck 12</h1>'],
])('%s is answered with %i and "%s"', async (path, status, text) => {
  const answer = await get(path);
  expect([answer.status, await answer.text()]).toEqual([status, expect.stringContaining(text)]);
});

test('every sample card has a face', () => {
  for (const card of backend.engine.state.all_card ?? []) expect(cardFace(card, false)).not.toMatch(/undefined|NaN/);
});

test('lets another process disturb the services and look into them', async () => {
  // A prepared answer goes before a drop: the first request gets 503, the second is carried out
  // but loses its connection, and the third finds both used up. All three are recorded, since that
  // happens before any trouble. Calls to /test/ aren't recorded.
  await post('/test/trouble', { answers: [{ status: 503 }], drop: 1 });
  expect((await version()).status).toBe(503);
  await expect(version()).rejects.toThrow();
  expect(await (await version()).json()).toMatchObject({ data: { all_card_updated: expect.any(Array) } });
  const requests = await (await get('/test/requests')).json();
  expect(requests.filter(({ operation }: { operation?: string }) => operation === 'version')).toHaveLength(3);
  expect(await (await get('/test/tables?name=taboo_set')).json()).toHaveLength(3);
  await post('/test/reset', {});
  expect(await (await get('/test/requests')).json()).toEqual([]);
});

test('no web page and no odd message reaches the backend by a socket', async () => {
  const open = async (origin: string) => {
    const socket = new WebSocket(`${backend.url.replace('http', 'ws')}/.ws`, { origin });
    // A refused upgrade destroys the connection, so the socket emits an error and `once` rejects,
    // which becomes false here.
    const opened = await once(socket, 'open').then(
      () => true,
      () => false,
    );
    return [socket, opened] as const;
  };
  expect((await open('https://elsewhere.example'))[1]).toBe(false);
  const printed = vi.spyOn(console, 'error').mockReturnValue();
  const [socket, opened] = await open('http://localhost:8081');
  expect(opened).toBe(true);
  // `cred` is an object whose `toString` is no function, so turning it into a string throws a
  // TypeError.
  socket.send('{"d":{"r":1,"a":"auth","b":{"cred":{"toString":5}}}}');
  await once(socket, 'close');
  printed.mockRestore();
  expect((await get('/health')).status).toBe(200);
});

test('a taken port is left to the caller to tell', async () => {
  const printed = vi.spyOn(console, 'error');
  // The failure comes from `listen`, before any services are created.
  await expect(start({ port: backend.port })).rejects.toMatchObject({ code: 'EADDRINUSE' });
  expect(printed).not.toHaveBeenCalled();
});
