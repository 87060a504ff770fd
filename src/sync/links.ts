import { ApolloLink, CombinedGraphQLErrors } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { RetryLink } from '@apollo/client/link/retry';
import { OperationTypeNode } from 'graphql';
import { finalize, Observable, type Subscription } from 'rxjs';

/** The steps that a request to the account backend goes through before it is sent. */

/** Gives the signed-in account's ID token, or nothing. */
export type GetAuthToken = () => Promise<string | undefined>;

/** Tells the log what went wrong in the end; the error holds neither headers nor token. */
export const errorLogLink = () =>
  new ErrorLink(({ error, operation }) => {
    console.log(`The account backend did not carry out ${operation.operationName}: ${error.message}`);
  });

interface Waiting {
  go(): void;
  fail(error: Error): void;
}

/** Holds every operation while it is closed, as it is at first, and lets them go in the order of their arrival. */
export class QueueLink extends ApolloLink {
  private waiting = new Set<Waiting>();
  private isOpen = false;

  open() {
    this.isOpen = true;
    for (const { go } of this.waiting) go();
  }

  close() {
    this.isOpen = false;
  }

  /** Fails what is waiting: after a sign-out it would go out in the name of the next user. */
  drop() {
    for (const { fail } of this.waiting) fail(new Error('The account was signed out before this could be sent.'));
  }

  override request(operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) {
    if (this.isOpen) return forward(operation);
    return new Observable<ApolloLink.Result>((observer) => {
      let running: Subscription | undefined;
      const entry: Waiting = {
        go: () => {
          this.waiting.delete(entry);
          running = forward(operation).subscribe(observer);
        },
        fail: (error) => {
          this.waiting.delete(entry);
          observer.error(error);
        },
      };
      this.waiting.add(entry);
      // Nobody listens any more: a closed screen's query need not be sent.
      return () => {
        this.waiting.delete(entry);
        running?.unsubscribe();
      };
    });
  }
}

/** Runs operations whose context has the same `serializationKey` one at a time, in the order of their arrival. */
export class SerializeLink extends ApolloLink {
  private lines = new Map<string, (() => void)[]>();

  override request(operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) {
    const { serializationKey } = operation.getContext();
    if (serializationKey === undefined) return forward(operation);
    const key = String(serializationKey);
    return new Observable<ApolloLink.Result>((observer) => {
      const line = this.lines.get(key) ?? [];
      this.lines.set(key, line);
      let running: Subscription | undefined;
      const start = () => {
        running = forward(operation).pipe(finalize(leave)).subscribe(observer);
      };
      const leave = () => {
        const place = line.indexOf(start);
        if (place < 0) return;
        line.splice(place, 1);
        if (!line.length) this.lines.delete(key);
        else if (place === 0) line[0]?.();
      };
      line.push(start);
      if (line[0] === start) start();
      return () => {
        running?.unsubscribe();
        leave();
      };
    });
  }
}

/** Five attempts, before each further one a random wait that grows; an answer with GraphQL errors is an answer. */
export const retryLink = () =>
  new RetryLink({
    delay: { initial: 300, max: 5000, jitter: true },
    attempts: { max: 5, retryIf: (error) => !CombinedGraphQLErrors.is(error) && error.name !== 'TimeoutError' },
  });

export const authorizationLink = (getAuthToken: GetAuthToken) =>
  new SetContextLink(async ({ headers }, { operationType, query }) => {
    const token = await getAuthToken();
    if (token) return { headers: { ...headers, Authorization: `Bearer ${token}` } };
    // The backend would refuse it, and a write that was answered isn't sent again.
    if (operationType === OperationTypeNode.MUTATION) throw new Error('A change needs a signed-in account.');
    const line = '#################';
    console.log(`${line}\nSending request without auth: ${JSON.stringify(query)}\n${line}`);
    return {};
  });
