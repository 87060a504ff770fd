import type { ServerOptions } from 'graphql-ws';
import { Accounts } from './accounts/accounts';
import { DataFile, type Disk } from './dataFile';
import { Functions } from './functions/functions';
import { type AnswerGraphql, graphqlAnswers, subscriptionOptions } from './graphql/endpoint';
import { Engine } from './graphql/engine';
import type { State } from './graphql/store';
import { newSecret, Tokens } from './tokens';
import { Website } from './website/api';

/** The account backend without a port. A restart is another call with the same disk. */
export interface Services {
  data: DataFile;
  engine: Engine;
  tokens: Tokens;
  accounts: Accounts;
  functions: Functions;
  website: Website;
  graphql: AnswerGraphql;
  socketOptions: ServerOptions;
  /** A user without a password, for whom `tokens.issue` signs. */
  addUser(id: string, handle?: string): void;
}

interface ServicesOptions {
  rows?: State;
  disk?: Disk;
  /** Plays a backend with other habits, which keeps to the same protocol. */
  isStrict?: boolean;
}

export function createServices({ rows = {}, disk, isStrict = false }: ServicesOptions = {}): Services {
  const data = new DataFile(disk);
  const engine = new Engine(rows, data, isStrict);
  const tokens = new Tokens(data.section('signingKey', newSecret).value);
  const accounts = new Accounts(data, engine, tokens);
  return {
    data,
    engine,
    tokens,
    accounts,
    functions: new Functions(engine, tokens, accounts, isStrict),
    website: new Website(data),
    graphql: graphqlAnswers(engine, tokens),
    socketOptions: subscriptionOptions(engine, tokens),
    addUser: (id, handle) => void engine.administer((all) => all.insert('users', { id, handle })),
  };
}

export function memoryDisk(): Disk {
  let kept: string | undefined;
  return {
    read: () => kept,
    write(text) {
      kept = text;
    },
  };
}
