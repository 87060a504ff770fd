/*
 * Runs a named function for a signed-in user, and offers the same over HTTP. `call` finds the
 * function and the user, then does all the work inside one `administer`, so an exception undoes
 * what was written. A `Refusal` becomes an ordinary result with an `error` text, while a missing
 * or bad token and unexpected errors are thrown. The HTTP part turns only the token errors into
 * status 401.
 */
import type { Accounts } from '../accounts/accounts';
import type { Engine } from '../graphql/engine';
import type { Row } from '../graphql/tables';
import { jsonOf, type Service, sendJson } from '../http';
import { TokenError, type Tokens } from '../tokens';
import { existingUser, Refusal } from './call';
import { campaignFunctions } from './campaigns';
import { socialFunctions } from './social';

/**
 * A map finds only the listed names; a plain object would also answer to inherited ones such as
 * "constructor".
 */
const FUNCTIONS = new Map(Object.entries({ ...socialFunctions, ...campaignFunctions }));

/** The callable functions of the account backend. */
export class Functions {
  constructor(
    private engine: Engine,
    private tokens: Tokens,
    private accounts: Accounts,
    private isStrict = false,
  ) {}

  /** The result, or `error` for a refusal, which changes nothing. Throws a `TokenError` without a good token. */
  call(name: string, data: object, authorization: string | undefined): Row {
    const run = FUNCTIONS.get(name);
    if (!run) throw new Error(`No function ${name}`);
    const user = this.tokens.userOf(authorization);
    if (user === undefined) throw new TokenError('Not signed in');
    try {
      const result = this.engine.administer((rows) => {
        // A token outlives the deletion of its account, which may be asked for again after a lost answer.
        if (name !== 'social-deleteAccount') existingUser(rows, user);
        return run({ rows, user, data: data as Row, isStrict: this.isStrict });
      });
      // Runs only after the rows are gone and kept. If that throws, the account stays and the call
      // can be repeated.
      if (name === 'social-deleteAccount') this.accounts.remove(user);
      // Functions that return nothing give an empty object, so success looks different from `{
      // error }`.
      return { ...result };
    } catch (error) {
      if (error instanceof Refusal) return { error: error.message };
      throw error;
    }
  }
}

export function functionService(functions: Functions): Service {
  const path = '/local/us-central1/';
  return {
    path,
    answer({ request, response, url, body }) {
      const name = url.pathname.slice(path.length);
      // An unknown name is answered before the token is looked at, so `call` can't throw for it
      // here.
      if (!FUNCTIONS.has(name)) return sendJson(response, 404, { error: { status: 'NOT_FOUND', message: name } });
      try {
        // `Object` turns missing data into an empty object, so the function's own checks refuse it
        // instead of a property access failing.
        const result = functions.call(name, Object(jsonOf(body).data), request.headers.authorization);
        // A refusal is sent with status 200 too, with `error` inside the result.
        sendJson(response, 200, { result });
      } catch (error) {
        if (!(error instanceof TokenError)) throw error;
        sendJson(response, 401, { error: { status: 'UNAUTHENTICATED', message: error.message } });
      }
    },
  };
}
