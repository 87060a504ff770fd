import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { NEVER, type Observable, of, throwError } from 'rxjs';
import { UpdateCampaignNameDocument } from '@/backend/api.generated';
import { authorizationLink, retryLink } from './links';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const ANSWERS: Record<string, Observable<ApolloLink.Result>> = {
  done: of({ data: {} }),
  lost: throwError(() => new Error('lost')),
  refused: of({ errors: [{ message: 'refused' }] }),
  expired: of({ errors: [{ message: 'expired', extensions: { code: 'invalid-jwt' } }] }),
  silent: NEVER,
};

test.each([
  { server: ['lost', 'done'], tokens: ['old', 'old'], result: 'done' },
  { server: Array(9).fill('lost'), tokens: Array(5).fill('old'), result: 'lost' },
  { server: ['refused', 'done'], tokens: ['old'], result: 'refused' },
  { server: ['expired', 'done'], tokens: ['old', 'new'], result: 'done' },
  { server: ['silent', 'done'], tokens: ['old'], result: 'Timeout has occurred' },
])('a server that answers $server.0 gives $result', async ({ server, tokens, result }) => {
  const sent: unknown[] = [];
  const answer = new ApolloLink((operation) => {
    sent.push(operation.getContext().headers?.Authorization);
    return ANSWERS[server[sent.length - 1]] ?? NEVER;
  });
  const link = ApolloLink.from([retryLink(), authorizationLink(async (renew) => (renew ? 'new' : 'old')), answer]);
  const outcome = new ApolloClient({ cache: new InMemoryCache(), link })
    .mutate({ mutation: UpdateCampaignNameDocument, variables: { campaign_id: 1, name: 'A' }, fetchPolicy: 'no-cache' })
    .then(
      () => 'done',
      (error: Error) => error.message,
    );
  await vi.advanceTimersByTimeAsync(60_000);
  expect([await outcome, sent]).toEqual([result, tokens.map((token) => `Bearer ${token}`)]);
});
