/*
 * Sends one mutation through the retry and authorization links to a scripted server, and checks
 * how it ends and which token each attempt carried. The tokens thus count the attempts too. Fake
 * timers let the waits and the timeout pass at once.
 */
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

// Nine losses but five tokens show that the limit of attempts ends the row, not the script.
test.each<{ server: string[]; tokens: string[]; result: string; once?: boolean }>([
  { server: ['lost', 'done'], tokens: ['old', 'old'], result: 'done' },
  { server: Array(9).fill('lost'), tokens: Array(5).fill('old'), result: 'lost' },
  { server: ['refused', 'done'], tokens: ['old'], result: 'refused' },
  { server: ['expired', 'done'], tokens: ['old', 'new'], result: 'done' },
  { server: ['silent', 'done'], tokens: ['old'], result: 'Timeout has occurred' },
  { server: ['lost', 'done'], once: true, tokens: ['old'], result: 'lost' },
])('a server that answers $server.0 gives $result, once: $once', async ({ server, tokens, result, once }) => {
  const sent: unknown[] = [];
  const answer = new ApolloLink((operation) => {
    sent.push(operation.getContext().headers?.Authorization);
    // The push came first, so attempt 1 reads entry 0.
    return ANSWERS[server[sent.length - 1] ?? ''] ?? NEVER;
  });
  const getToken = async (renew: boolean) => {
    await new Promise((done) => setTimeout(done, 50));
    return renew ? 'new' : 'old';
  };
  const link = ApolloLink.from([retryLink(), authorizationLink(getToken), answer]);
  // The rejection becomes its message before the clock moves, so it is never unhandled.
  const outcome = new ApolloClient({ cache: new InMemoryCache(), link })
    .mutate({
      mutation: UpdateCampaignNameDocument,
      variables: { campaign_id: 1, name: 'A' },
      fetchPolicy: 'no-cache',
      context: { once },
    })
    .then(
      () => 'done',
      (error: Error) => error.message,
    );
  // Enough for the timeout of 30 s, or for four waits of at most 5 s between five attempts.
  await vi.advanceTimersByTimeAsync(60_000);
  expect([await outcome, sent]).toEqual([result, tokens.map((token) => `Bearer ${token}`)]);
});
