import type { IncomingMessage } from 'node:http';
import type { WebSocket } from 'ws';
import { jsonOf } from '../http';
import { AccountError, type Accounts } from './accounts';

export const VALUE_LISTENER_PATH = '/.ws';

interface Question {
  /** Number of the question, its action and its body. */
  r?: number;
  a?: string;
  b?: { p?: string; cred?: string };
}

const nodeOf = (userId: string) => `metadata/${userId}/refreshTime`;

/** The realtime database's socket, as far as the app uses it: a user learns when their own claims are ready. */
export function answerValueListener(socket: WebSocket, request: IncomingMessage, accounts: Accounts) {
  let user: string | undefined;
  let listening = false;
  const send = (d: object) => socket.send(JSON.stringify({ t: 'd', d }));
  const push = (id: string) => send({ a: 'd', b: { p: nodeOf(id), d: accounts.byId(id)?.refreshTime ?? null } });

  function statusOf({ a: action, b: body }: Question): string {
    switch (action) {
      case 'auth':
      case 'unauth':
        user = undefined;
        if (action === 'unauth') return 'ok';
        try {
          user = accounts.lookUp(String(body?.cred)).id;
          return 'ok';
        } catch (error) {
          if (error instanceof AccountError) return 'invalid_token';
          throw error;
        }
      case 'q':
        if (user === undefined || body?.p !== `/${nodeOf(user)}`) return 'permission_denied';
        listening = true;
        push(user);
        return 'ok';
      case 'n':
        listening = false;
        return 'ok';
      // figures about the SDK
      case 's':
        return 'ok';
      default:
        return 'permission_denied';
    }
  }

  socket.on('message', (message) => {
    try {
      const question = jsonOf(String(message)).d as Question | undefined;
      if (question?.r !== undefined) send({ r: question.r, b: { s: statusOf(question), d: {} } });
    } catch (error) {
      // whatever can open a socket may send anything, and must not end the backend
      console.error(error);
      socket.terminate();
    }
  });
  socket.on('error', () => socket.terminate());
  socket.on(
    'close',
    accounts.onClaims((id) => listening && id === user && push(id)),
  );
  socket.send(
    JSON.stringify({ t: 'c', d: { t: 'h', d: { ts: Date.now(), v: '5', h: request.headers.host, s: 'id' } } }),
  );
}
