import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { appFiles } from './appFiles';
import { type Service, sendJson } from './http';

export interface StartOptions {
  /** 0 or left out takes a free one. */
  port?: number;
  /** Folder of the exported web app; without it only the services answer. */
  appDir?: string;
}

export interface LocalBackend {
  /** Address without a slash at the end. */
  url: string;
  port: number;
  close(): Promise<void>;
}

const health: Service = ({ response, url }) => {
  if (url.pathname !== '/health') return false;
  sendJson(response, 200, { status: 'ok' });
  return true;
};

/** Starts the stand-in for all outside services, on this machine's own address only. */
export async function start({ port = 0, appDir }: StartOptions = {}): Promise<LocalBackend> {
  const services: Service[] = [health];
  if (appDir) services.push(appFiles(appDir));

  const server = createServer(async (request, response) => {
    try {
      const exchange = { request, response, url: new URL(request.url ?? '/', 'http://localhost') };
      for (const service of services) if (await service(exchange)) return;
      sendJson(response, 404, { error: 'Not found' });
    } catch (error) {
      console.error(error);
      if (!response.headersSent) sendJson(response, 500, { error: 'Internal error' });
      else response.destroy();
    }
  });

  await new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, '127.0.0.1', done);
  });
  const { port: taken } = server.address() as AddressInfo;
  return {
    url: `http://127.0.0.1:${taken}`,
    port: taken,
    close: () =>
      new Promise((done) => {
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}
