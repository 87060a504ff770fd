import type { PackedInserts } from './engineWorker';
import type { Bind, Sql } from './sql';

export type Row = Record<string, Bind>;

/** What an SQLite engine offers; everything above it is the same on phones, in browsers and in tests. */
export interface Engine {
  exec(text: string): Promise<void>;
  all(text: string, values: readonly Bind[]): Promise<Row[]>;
  run(text: string, values: readonly Bind[]): Promise<void>;
  /** Only in browsers: runs what another worker makes. `ran` hears how many further rows are stored. */
  take?(inserts: AsyncIterable<PackedInserts>, ran: (rows: number) => void): Promise<void>;
  close(): Promise<void>;
}

/** The database's file. */
export interface DatabaseFile {
  open(): Promise<Engine>;
  delete(): Promise<void>;
}

/** What SQLite says of a file that it can't read any more, whatever is asked of it. */
const DAMAGE = /Error code (11|26)\b|file is not a database|disk image is malformed/;

export interface Access {
  all<T extends object = Row>(query: Sql): Promise<T[]>;
  run(statement: Sql): Promise<void>;
  take?: Engine['take'];
}

/**
 * The one connection to a database. Statements run one after the other, and a job of several counts as one, so nobody
 * writes into or reads half of somebody else's transaction. An engine that can't be opened is tried again at the next
 * use. A damaged file is deleted, since all that it holds can be fetched again.
 */
export class Connection implements Access {
  private engine: Promise<Engine> | undefined;
  private last: Promise<unknown> = Promise.resolve();
  private readonly listeners = new Set<() => void>();

  /** `onLoss` is called when a damaged file was deleted. */
  constructor(
    private readonly file: DatabaseFile,
    private readonly onLoss: () => void,
  ) {}

  all<T extends object = Row>(query: Sql): Promise<T[]> {
    return this.queue((engine) => engine.all(query.text, query.values) as Promise<T[]>);
  }

  async run(statement: Sql): Promise<void> {
    await this.queue((engine) => engine.run(statement.text, statement.values));
    this.changed();
  }

  /** Several reads that belong together: no write comes between them. Inside the job use only what it is given. */
  read<T>(job: (access: Pick<Access, 'all'>) => Promise<T>): Promise<T> {
    return this.queue((engine) => job({ all: (query) => engine.all(query.text, query.values) as never }));
  }

  /** All of the job's writes or none. Inside the job use only what it is given: the connection waits for the job. */
  async transaction<T>(job: (access: Access) => Promise<T>): Promise<T> {
    const result = await this.queue(async (engine) => {
      let open = true;
      const use = <R>(statement: () => Promise<R>) =>
        open ? statement() : Promise.reject(new Error('the transaction is over: an await is missing'));
      await engine.exec('BEGIN IMMEDIATE');
      try {
        const done = await job({
          all: (query) => use(() => engine.all(query.text, query.values) as never),
          run: (statement) => use(() => engine.run(statement.text, statement.values)),
          take: engine.take && ((...source) => use(async () => engine.take?.(...source))),
        });
        open = false;
        await engine.exec('COMMIT');
        return done;
      } catch (error) {
        open = false;
        await engine.exec('ROLLBACK').catch(() => {}); // the engine may have rolled back by itself
        throw error;
      }
    }, false);
    this.changed();
    return result;
  }

  /** Called once after every write and every transaction that went through. */
  onChange(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private changed() {
    for (const listener of [...this.listeners]) listener();
  }

  private queue<T>(job: (engine: Engine) => Promise<T>, canRepeat = true): Promise<T> {
    let begun = false;
    const attempt = async () => {
      const engine = await this.opened();
      begun = true;
      return job(engine);
    };
    const result = this.last.then(async () => {
      try {
        return await attempt();
      } catch (error) {
        if (!DAMAGE.test(String(error))) throw error;
        console.error('The database is damaged and begins anew', error);
        await this.deleteFile();
        if (begun && !canRepeat) throw error;
        return attempt();
      }
    });
    this.last = result.catch(() => {});
    return result;
  }

  private opened(): Promise<Engine> {
    if (!this.engine) {
      this.engine = this.file.open();
      this.engine.catch(() => {
        this.engine = undefined;
      });
    }
    return this.engine;
  }

  private async deleteFile() {
    const engine = await this.engine?.catch(() => undefined);
    this.engine = undefined;
    await engine?.close().catch(() => {}); // closing reads the file too
    await this.file.delete();
    this.onLoss();
  }
}
