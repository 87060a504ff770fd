import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { accountServices } from './accounts/endpoints';
import { Mailbox, passwordResetService } from './accounts/passwordReset';
import { appFiles } from './appFiles';
import { cardTables } from './cards/build';
import { fileDisk } from './dataFile';
import { cardFaqService, cardPictureService, websitePages } from './deckWebsite';
import { functionService } from './functions/functions';
import { graphqlService } from './graphql/endpoint';
import type { State } from './graphql/store';
import { type Exchange, readBody, type Service, sendJson } from './http';
import { narrationServices } from './narration';
import { createServices, type Services } from './services';
import { serveSockets } from './sockets';
import { Switches, switchService } from './switches';

interface StartOptions {
  /** 0 or left out takes a free one. */
  port?: number;
  /** Folder of the exported web app; without it only the services answer. */
  appDir?: string;
  /** About so many cards in place of the authored ones alone, for measuring speed. */
  cards?: number;
  /** Further rows of the start, such as users and campaigns. */
  rows?: State;
  /** Folder that keeps the users' data from one run to the next. With it there are no switches for tests. */
  dataDir?: string;
}

export interface LocalBackend extends Services {
  /** Address without a slash at the end. */
  url: string;
  port: number;
  switches: Switches;
  mailbox: Mailbox;
  close(): Promise<void>;
}

const health: Service = {
  path: '/health',
  answer: ({ response }) => sendJson(response, 200, { status: 'ok' }),
};

const hostedFiles = appFiles(join(fileURLToPath(import.meta.url), '../imageHost'));
/** The pictures of the release notes. */
const imageHost: Service = {
  path: '/onboarding/',
  async answer(exchange) {
    if (!(await hostedFiles(exchange))) sendJson(exchange.response, 404, { error: 'Not found' });
  },
};

/**
 * Browsers keep decks per address, so "localhost" would be another, empty app. Who has decks there stays: their page is
 * asked for by its service worker, not by the browser itself.
 */
const isOtherName = ({ request: { headers }, url }: Exchange, port: number) =>
  headers.host === `localhost:${port}` && headers['sec-fetch-dest'] === 'document' && !extname(url.pathname);

/** Starts the stand-in for all outside services, on this machine's own address only. */
export async function start({ port = 0, appDir, cards, rows, dataDir }: StartOptions = {}): Promise<LocalBackend> {
  const server = createServer();
  await new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, '127.0.0.1', done);
  });
  const { port: taken } = server.address() as AddressInfo;
  const address = `http://127.0.0.1:${taken}`;

  // Each port has its own file, which only the holder of the port opens.
  const disk = dataDir === undefined ? undefined : fileDisk(join(dataDir, `${taken}.json`));
  let backend: Services;
  try {
    backend = createServices({ rows: { ...cardTables({ count: cards }), ...rows }, disk });
  } catch (error) {
    server.close();
    throw error;
  }
  const { engine, accounts } = backend;
  const mailbox = new Mailbox(address, dataDir && join(dataDir, 'mail'));
  const switches = new Switches();
  const services = [
    graphqlService(backend.graphql, engine),
    functionService(backend.functions),
    ...accountServices(accounts, mailbox),
    ...backend.website.services(),
    ...narrationServices(backend.data),
    cardFaqService(engine),
    cardPictureService(engine),
    imageHost,
    ...websitePages(engine),
  ];
  // Any page in the user's browser could work the switches.
  const helpers = [
    health,
    passwordResetService(accounts),
    ...(disk ? [] : [switchService(switches, backend, mailbox)]),
  ];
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
        response.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE');
        response.writeHead(204).end();
        return;
      }
      await (disk ? service.answer(exchange) : switches.pass(exchange, service));
      return;
    }
    const helper = helpers.find(asked);
    if (helper) await helper.answer(exchange);
    else if (files && isOtherName(exchange, taken)) response.writeHead(302, { location: address + request.url }).end();
    else if (!(await files?.(exchange))) sendJson(response, 404, { error: 'Not found' });
  }

  server.on('request', async (request, response) => {
    try {
      const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
      await answer({ request, response, url, body: await readBody(request) });
    } catch (error) {
      console.error(error);
      if (response.headersSent) response.destroy();
      else sendJson(response, 500, { error: 'Internal error' });
    }
  });

  const endSockets = serveSockets(server, backend);
  return {
    ...backend,
    url: address,
    port: taken,
    switches,
    mailbox,
    close: () =>
      new Promise((done) => {
        endSockets();
        accounts.close();
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}
