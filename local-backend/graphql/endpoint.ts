import { promisify } from 'node:util';
import { gzip, type ZlibOptions } from 'node:zlib';
import { type DocumentNode, type ExecutionArgs, type ExecutionResult, GraphQLError, parse } from 'graphql';
import type { ServerOptions } from 'graphql-ws';
import { JSON_HEADERS, jsonOf, type Service } from '../http';
import { TokenError, type Tokens } from '../tokens';
import type { Engine, Request } from './engine';
import type { State } from './store';

export const GRAPHQL_PATH = '/v1/graphql';

/** Answers the body of a request. Throws when a change can't be kept, so that the client sends it again. */
export type AnswerGraphql = (body: string, authorization: string | undefined, origin?: string) => ExecutionResult;

const NO_ORIGIN = 'http://localhost';

const parsed = new Map<string, DocumentNode>();
const MOST_PARSED = 200;

/** The app has a fixed set of documents, and checking one costs more than running it. */
function documentOf(text: string): DocumentNode {
  const document = parsed.get(text) ?? parse(text);
  if (parsed.size >= MOST_PARSED) parsed.clear();
  parsed.set(text, document);
  return document;
}

const refusedToken = ({ message }: TokenError) => new GraphQLError(message, { extensions: { code: 'invalid-jwt' } });

export const graphqlAnswers =
  (engine: Engine, tokens: Tokens): AnswerGraphql =>
  (body, authorization, origin = NO_ORIGIN) => {
    try {
      const { query, variables, operationName } = jsonOf(body) as Omit<Request, 'document'> & { query?: unknown };
      const user = tokens.userOf(authorization);
      if (typeof variables !== 'object' && variables !== undefined) throw new GraphQLError('Variables are no object');
      return engine.run({ document: documentOf(String(query)), variables, operationName, user, origin });
    } catch (error) {
      if (error instanceof TokenError) return { errors: [refusedToken(error)] };
      if (error instanceof GraphQLError) return { errors: [error] };
      throw error;
    }
  };

/** Characters from which packing an answer is worth it. */
const LONG = 100_000;

export function graphqlService(answer: AnswerGraphql, engine: Engine): Service {
  /** All cards take a second to put together, and each new device asks for the same ones. */
  let last: { question: string; state: State; packed: Buffer } | undefined;
  return {
    path: GRAPHQL_PATH,
    async answer({ request, response, url, body }) {
      const { authorization, 'accept-encoding': accepted = '' } = request.headers;
      const packs = /\bgzip\b/.test(accepted.toString());
      const question = [authorization, url.origin, body].join('\n');
      const { state } = engine;
      let packed = packs && last?.question === question && last.state === state ? last.packed : undefined;
      if (!packed) {
        const text = JSON.stringify(answer(body, authorization, url.origin));
        if (!packs || text.length < LONG) {
          response.writeHead(200, JSON_HEADERS).end(text);
          return;
        }
        packed = await promisify<string, ZlibOptions, Buffer>(gzip)(text, { level: 1 });
        last = { question, state, packed };
      }
      response.writeHead(200, { ...JSON_HEADERS, 'content-encoding': 'gzip', vary: 'accept-encoding' }).end(packed);
    },
  };
}

/** What answers subscriptions, on a real socket or on any other that `makeServer` of graphql-ws is handed. */
export function subscriptionOptions(engine: Engine, tokens: Tokens): ServerOptions {
  const userOf = (connectionParams: Readonly<Record<string, unknown>> | undefined) =>
    tokens.userOf((connectionParams?.headers as Record<string, string> | undefined)?.Authorization);
  /** A connection is its user's for as long as it lasts, also when the token that opened it has run out. */
  const users = new WeakMap<object, string | undefined>();
  const request = (args: ExecutionArgs): Request => ({
    document: args.document,
    variables: args.variableValues,
    operationName: args.operationName,
    ...(args.contextValue as { user?: string; origin: string }),
  });

  return {
    onConnect(connection) {
      try {
        users.set(connection, userOf(connection.connectionParams));
        return true;
      } catch {
        return false;
      }
    },
    onSubscribe(connection, _id, { query, variables, operationName }) {
      const host = (connection.extra as { request?: { headers: { host?: string } } } | undefined)?.request?.headers
        .host;
      return {
        schema: engine.schema,
        document: documentOf(query),
        variableValues: variables,
        operationName,
        contextValue: { user: users.get(connection), origin: host ? `http://${host}` : NO_ORIGIN },
      };
    },
    execute: (args) => engine.run(request(args)),
    subscribe: (args) => engine.watch(request(args)),
  };
}
