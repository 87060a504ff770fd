import { ApolloLink, CombinedGraphQLErrors, ServerError } from '@apollo/client';
import { ErrorLink } from '@apollo/client/link/error';
import { RetryLink } from '@apollo/client/link/retry';
import { defer, map, mergeMap, timeout } from 'rxjs';

/** The steps that a request to the account backend goes through before it is sent. */

/** The ID token of one account; `renew` after the backend refused the last one. Fails when there is none. */
export type GetAuthToken = (renew: boolean) => Promise<string>;

/** A request that hangs would hold back every later write of its campaign. */
const ANSWER_WITHIN = 30_000;

/** These ask to sign in or to come again, and say nothing of the request. */
const NOT_NOW = [401, 408, 429];

/** Whether an answer came that says no, be it from the backend or from what stands before it. */
export const isRefusal = (error: unknown): boolean =>
  CombinedGraphQLErrors.is(error) ||
  (ServerError.is(error) && error.statusCode >= 400 && error.statusCode < 500 && !NOT_NOW.includes(error.statusCode));

/** Tells the log what went wrong in the end; the error holds neither headers nor token. */
export const errorLogLink = () =>
  new ErrorLink(({ error, operation }) => {
    console.log(`The account backend did not carry out ${operation.operationName}: ${error.message}`);
  });

/**
 * Five attempts with growing random waits, unless the backend answered with errors or kept silent for long, or the
 * request is to go out `once`.
 */
export const retryLink = (isWanted: () => boolean = () => true) =>
  new RetryLink({
    delay: { initial: 300, max: 5000, jitter: true },
    attempts: {
      max: 5,
      retryIf: (error, operation) =>
        isWanted() && !operation.getContext().once && !CombinedGraphQLErrors.is(error) && error.name !== 'TimeoutError',
    },
  });

/** A refused token comes like an answer, but says nothing of the request: it fails the attempt. */
export function authorizationLink(getAuthToken: GetAuthToken): ApolloLink {
  let renew = false;
  return new ApolloLink((operation, forward) =>
    defer(() => getAuthToken(renew)).pipe(
      mergeMap((token) => {
        renew = false;
        operation.setContext({ headers: { Authorization: `Bearer ${token}` } });
        return forward(operation);
      }),
      timeout(ANSWER_WITHIN),
      map((result) => {
        const errors = ('errors' in result && result.errors) || [];
        if (!errors.some(({ extensions }) => extensions?.code === 'invalid-jwt')) return result;
        renew = true;
        throw new Error('The backend refused the token of the account.');
      }),
    ),
  );
}
