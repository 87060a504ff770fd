import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { Observable } from 'rxjs';
import { UpdateCampaignNameDocument } from '@/backend/api.generated';
import { authorizationLink, QueueLink, retryLink, SerializeLink } from './links';

beforeEach(() => {
  vi.useFakeTimers();
  // The longest waits: 600, 1200, 2400 and 4800 ms.
  vi.spyOn(Math, 'random').mockReturnValue(1);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** A server that answers after 100 ms. The name says how: "a fail2" is refused twice, "bad" has GraphQL errors. */
function setup(token?: string) {
  const sent: string[] = [];
  const headers: unknown[] = [];
  const queue = new QueueLink();
  const server = new ApolloLink((operation) => {
    const name = String(operation.variables.name);
    headers.push(operation.getContext().headers);
    sent.push(name);
    const attempt = sent.filter((other) => other === name).length;
    return new Observable((observer) => {
      const timer = setTimeout(() => {
        if (attempt <= Number(/fail(\d)/.exec(name)?.[1] ?? 0)) observer.error(new Error('offline'));
        else observer.next(name === 'bad' ? { errors: [{ message: 'refused' }] } : { data: { name } });
        observer.complete();
      }, 100);
      return () => clearTimeout(timer);
    });
  });
  const auth = authorizationLink(async () => token);
  const link = ApolloLink.from([queue, new SerializeLink(), retryLink(), auth, server]);
  const client = new ApolloClient({ cache: new InMemoryCache(), link });
  const send = (name: string, serializationKey?: string | number) => {
    const call = { result: 'waiting' };
    const variables = { campaign_id: 1, name };
    client
      .mutate({
        mutation: UpdateCampaignNameDocument,
        variables,
        context: { serializationKey },
        fetchPolicy: 'no-cache',
      })
      .then(
        () => {
          call.result = 'done';
        },
        (error: Error) => {
          call.result = error.message;
        },
      );
    return call;
  };
  return { sent, headers, queue, send };
}

test('a closed queue holds everything and then keeps the order; equal keys wait for each other through retries', async () => {
  const { sent, headers, queue, send } = setup('secret');
  const [first, second, other, free] = [send('a fail1', 7), send('b', '7'), send('c', 8), send('d')];
  await vi.advanceTimersByTimeAsync(60_000);
  expect([sent, first.result]).toEqual([[], 'waiting']);

  queue.open();
  await vi.advanceTimersByTimeAsync(100);
  expect(sent).toEqual(['a fail1', 'c', 'd']);
  expect([other.result, free.result, second.result]).toEqual(['done', 'done', 'waiting']);
  await vi.advanceTimersByTimeAsync(800);
  expect(sent.slice(3)).toEqual(['a fail1', 'b']);
  expect([first.result, second.result]).toEqual(['done', 'done']);
  expect(headers[0]).toEqual({ Authorization: 'Bearer secret' });

  queue.close();
  const late = send('e');
  await vi.advanceTimersByTimeAsync(1000);
  expect(late.result).toBe('waiting');
  queue.drop();
  queue.open();
  await vi.advanceTimersByTimeAsync(1000);
  expect(late.result).toContain('signed out');
  expect(sent).not.toContain('e');
});

test('five attempts, then the failure; an answer with GraphQL errors is not tried again', async () => {
  const { sent, queue, send } = setup('secret');
  queue.open();
  const [failing, refused] = [send('fail9', 1), send('bad', 1)];
  await vi.advanceTimersByTimeAsync(5 * 100 + 600 + 1200 + 2400 + 4800 + 100);
  expect(sent).toEqual([...Array(5).fill('fail9'), 'bad']);
  expect([failing.result, refused.result]).toEqual(['offline', 'refused']);
});

test('a change without an account fails in place of being sent', async () => {
  const { sent, queue, send } = setup();
  queue.open();
  const call = send('a');
  await vi.advanceTimersByTimeAsync(20_000);
  expect([sent, call.result]).toEqual([[], 'A change needs a signed-in account.']);
});
