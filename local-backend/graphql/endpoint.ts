import type { Server } from 'node:http';
import { type ExecutionArgs, parse } from 'graphql';
import { useServer as answerSockets } from 'graphql-ws/use/ws';
import { WebSocketServer } from 'ws';
import { type Service, sendJson } from '../http';
import type { Tokens } from '../tokens';
import type { Engine, Request } from './engine';

export const GRAPHQL_PATH = '/v1/graphql';

export function graphqlService(engine: Engine, tokens: Tokens): Service {
  return {
    path: GRAPHQL_PATH,
    answer({ request, response, url, body }) {
      try {
        const { query, variables, operationName } = JSON.parse(body);
        const user = tokens.userOf(request.headers.authorization);
        sendJson(
          response,
          200,
          engine.run({ document: parse(query), variables, operationName, user, origin: url.origin }),
        );
      } catch (error) {
        const message = error instanceof Error ? error.message : String(error);
        sendJson(response, 200, { errors: [{ message }] });
      }
    },
  };
}

/** Answers subscriptions on the websocket of the same address; gives back a function that ends them all. */
export function serveSubscriptions(server: Server, engine: Engine, tokens: Tokens): () => void {
  const sockets = new WebSocketServer({ server, path: GRAPHQL_PATH });
  const userOf = (connectionParams: Readonly<Record<string, unknown>> | undefined) =>
    tokens.userOf((connectionParams?.headers as Record<string, string> | undefined)?.Authorization);
  const request = (args: ExecutionArgs): Request => ({
    document: args.document,
    variables: args.variableValues,
    operationName: args.operationName,
    ...(args.contextValue as { user?: string; origin: string }),
  });

  answerSockets(
    {
      onConnect({ connectionParams }) {
        try {
          userOf(connectionParams);
          return true;
        } catch {
          return false;
        }
      },
      onSubscribe: ({ connectionParams, extra }, _id, { query, variables, operationName }) => ({
        schema: engine.schema,
        document: parse(query),
        variableValues: variables,
        operationName,
        contextValue: { user: userOf(connectionParams), origin: `http://${extra.request.headers.host}` },
      }),
      execute: (args) => engine.run(request(args)),
      subscribe: (args) => engine.watch(request(args)),
    },
    sockets,
  );
  return () => {
    for (const socket of sockets.clients) socket.terminate();
    sockets.close();
  };
}
