import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { appFiles } from './appFiles';
import { cardTables } from './cards/build';
import { cardFaqService, cardPictureService } from './deckWebsite';
import { graphqlService, serveSubscriptions } from './graphql/endpoint';
import { Engine } from './graphql/engine';
import type { State } from './graphql/store';
import { type Exchange, readBody, type Service, sendJson } from './http';
import { Switches, switchService } from './switches';
import { Tokens } from './tokens';

export interface StartOptions {
  /** 0 or left out takes a free one. */
  port?: number;
  /** Folder of the exported web app; without it only the services answer. */
  appDir?: string;
  /** About so many cards in place of the authored ones alone, for measuring speed. */
  cards?: number;
  /** Further rows of the start, such as users and campaigns. */
  rows?: State;
}

export interface LocalBackend {
  /** Address without a slash at the end. */
  url: string;
  port: number;
  engine: Engine;
  switches: Switches;
  tokens: Tokens;
  close(): Promise<void>;
}

const health: Service = {
  path: '/health',
  answer: ({ response }) => sendJson(response, 200, { status: 'ok' }),
};

/** Starts the stand-in for all outside services, on this machine's own address only. */
export async function start({ port = 0, appDir, cards, rows }: StartOptions = {}): Promise<LocalBackend> {
  const engine = new Engine({ ...cardTables({ count: cards }), ...rows });
  const tokens = new Tokens();
  const switches = new Switches();
  const services = [graphqlService(engine, tokens), cardFaqService(engine), cardPictureService(engine)];
  const helpers = [health, switchService(switches, engine)];
  const files = appDir === undefined ? undefined : appFiles(appDir);

  async function answer(exchange: Exchange) {
    const { request, response, url } = exchange;
    const asked = ({ path }: Service) => url.pathname.startsWith(path);
    const service = services.find(asked);
    if (service) {
      // The app may come from a development server of its own.
      response.setHeader('access-control-allow-origin', '*');
      if (request.method === 'OPTIONS') {
        response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '');
        response.writeHead(204).end();
        return;
      }
      await switches.pass(exchange, service);
      return;
    }
    const helper = helpers.find(asked);
    if (helper) await helper.answer(exchange);
    else if (!(await files?.(exchange))) sendJson(response, 404, { error: 'Not found' });
  }

  const server = createServer(async (request, response) => {
    try {
      const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
      await answer({ request, response, url, body: await readBody(request) });
    } catch (error) {
      console.error(error);
      if (response.headersSent) response.destroy();
      else sendJson(response, 500, { error: 'Internal error' });
    }
  });

  await new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, '127.0.0.1', done);
  });
  // Not before: the socket server would print a taken port as an internal error of its own.
  const endSubscriptions = serveSubscriptions(server, engine, tokens);
  const { port: taken } = server.address() as AddressInfo;
  return {
    url: `http://127.0.0.1:${taken}`,
    port: taken,
    engine,
    switches,
    tokens,
    close: () =>
      new Promise((done) => {
        endSubscriptions();
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}
