import type { Mailbox } from './accounts/passwordReset';
import { type Exchange, type Service, sendJson } from './http';
import type { Services } from './services';

interface ReceivedRequest {
  method: string;
  path: string;
  /** Operation name of a GraphQL request. */
  operation?: string;
}

/** What goes wrong with the coming requests. */
interface Trouble {
  /** Only requests whose path begins so are hit. */
  path: string;
  /** Milliseconds that every answer waits. */
  delay: number;
  /** So many requests are carried out, but their connection ends without an answer. */
  drop: number;
  /** Answers to the next requests in place of carrying them out. */
  answers: { status: number; body?: unknown }[];
}

const NONE: Trouble = { path: '', delay: 0, drop: 0, answers: [] };

/** Lets tests disturb the services. The files of the app always come through. */
export class Switches {
  requests: ReceivedRequest[] = [];
  private trouble = NONE;

  set(trouble: Partial<Trouble>) {
    this.trouble = { ...this.trouble, ...trouble };
  }

  clear() {
    this.trouble = NONE;
    this.requests = [];
  }

  async pass(exchange: Exchange, service: Service) {
    const { request, response, url, body } = exchange;
    const operation = /"operationName":"(\w+)"/.exec(body)?.[1];
    this.requests.push({ method: request.method ?? '', path: url.pathname, ...(operation && { operation }) });
    const { delay, drop, answers } = url.pathname.startsWith(this.trouble.path) ? this.trouble : NONE;
    const [answer, ...later] = answers;
    if (answer) this.set({ answers: later });
    else if (drop) this.set({ drop: drop - 1 });

    if (delay) await new Promise((done) => setTimeout(done, delay));
    if (answer) {
      sendJson(response, answer.status, answer.body ?? {});
      return;
    }
    if (drop) response.end = () => response.destroy();
    await service.answer(exchange);
  }
}

/** The switches for tests in another process. */
export function switchService(switches: Switches, { engine, accounts, website }: Services, mailbox: Mailbox): Service {
  return {
    path: '/test/',
    answer({ request, response, url, body }) {
      switch (`${request.method} ${url.pathname}`) {
        case 'POST /test/trouble':
          switches.set(JSON.parse(body));
          break;
        case 'POST /test/reset':
          switches.clear();
          engine.reset();
          accounts.reset();
          website.reset();
          break;
        case 'POST /test/website/sign-in':
          website.signIn.switches = { ...website.signIn.switches, ...JSON.parse(body) };
          break;
        case 'POST /test/website/revoke':
          website.signIn.revokeAll();
          break;
        case 'GET /test/mails':
          return sendJson(response, 200, mailbox.sent);
        case 'GET /test/requests':
          return sendJson(response, 200, switches.requests);
        case 'GET /test/tables':
          return sendJson(response, 200, engine.state[url.searchParams.get('name') ?? ''] ?? []);
        default:
          return sendJson(response, 404, { error: 'Not found' });
      }
      sendJson(response, 200, {});
    },
  };
}
