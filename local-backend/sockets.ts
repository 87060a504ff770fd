import type { Server } from 'node:http';
import { useServer as answerSubscriptions } from 'graphql-ws/use/ws';
import { WebSocketServer } from 'ws';
import { answerValueListener, VALUE_LISTENER_PATH } from './accounts/valueListener';
import { GRAPHQL_PATH } from './graphql/endpoint';
import type { Services } from './services';

/** Unlike requests, browsers let any page open a socket to this machine. What isn't a browser names no origin. */
function isFromHere(origin: string | undefined) {
  if (!origin) return true;
  return URL.canParse(origin) && ['localhost', '127.0.0.1', '[::1]'].includes(new URL(origin).hostname);
}

/** Answers the websockets of the server's address; gives back a function that ends them all. */
export function serveSockets(server: Server, { socketOptions, accounts }: Services): () => void {
  const subscriptions = new WebSocketServer({ noServer: true });
  answerSubscriptions(socketOptions, subscriptions);
  const values = new WebSocketServer({ noServer: true });
  values.on('connection', (socket, request) => answerValueListener(socket, request, accounts));
  const byPath = new Map([
    [GRAPHQL_PATH, subscriptions],
    [VALUE_LISTENER_PATH, values],
  ]);

  server.on('upgrade', (request, socket, head) => {
    const sockets = byPath.get(request.url?.split('?')[0] ?? '');
    if (sockets && isFromHere(request.headers.origin))
      sockets.handleUpgrade(request, socket, head, (opened) => sockets.emit('connection', opened, request));
    else socket.destroy();
  });
  return () => {
    for (const sockets of byPath.values()) {
      for (const socket of sockets.clients) socket.terminate();
      sockets.close();
    }
  };
}
