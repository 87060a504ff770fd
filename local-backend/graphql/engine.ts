/*
 * Answers GraphQL queries, mutations and subscriptions from immutable rows in memory. `run`
 * executes a document through one general resolver, which sends root fields to `select` or
 * `mutate` and finds all others by the table's computed columns and relations. Writes end in `put`
 * or `delete`, which build a new state object, so returning to the old reference undoes a whole
 * request. `commit` then stores the result and calls the watchers. `administer` takes the same
 * path for the backend's own writes, without the permission checks.
 */
import {
  buildSchema,
  type DocumentNode,
  type ExecutionResult,
  execute,
  GraphQLError,
  type GraphQLFieldResolver,
  validate,
} from 'graphql';
import { DataFile, type Section } from '../dataFile';
import { mayChange, mayFollow, mayInsertOrDelete, mayRead, mayWrite } from './permissions';
import { schemaText } from './schema';
import { byColumns, type Follow, matches, type State, Store, type Where } from './store';
import { checkColumns, strictId } from './strict';
import { type Find, GUIDE_WRITTEN_AT, KEPT_TABLES, type Row, type Rows, tables } from './tables';
import { type Changes, update, withDatabaseJson } from './updates';

export interface Request {
  document: DocumentNode;
  variables?: Record<string, unknown> | null;
  operationName?: string | null;
  /** Signed-in user. */
  user?: string;
  /** Address under which the client reached this server. */
  origin: string;
}

/** Every row, past the permissions. Rows are chosen by the values of their columns. */
export interface AllRows {
  all(table: string): Rows;
  find: Find;
  insert(table: string, row: Row): Row;
  update(table: string, values: Row, changes: Row): void;
  remove(table: string, values: Row): void;
}

/**
 * What outlasts a restart: the rows of the kept tables and the counter for new ids.
 */
interface Kept {
  rows: State;
  /** Not taken from the rows, or the id of a deleted one would come again. */
  lastId: number;
}

interface Context {
  user?: string;
  /** The backend itself writes. */
  trusted?: boolean;
  origin: string;
  /** One time stamp for all that a request writes. */
  now: string;
  /** Deletions whose answer isn't complete yet. */
  pending: (() => void)[];
}

/**
 * Which key may clash, and which columns are then overwritten. The other columns of the old row
 * stay.
 */
interface Conflict {
  constraint: string;
  update_columns: string[];
}

/**
 * The arguments of all root fields together; which of them are set depends on the field.
 */
interface Arguments extends Changes {
  where?: Where;
  order_by?: Record<string, string>[];
  pk_columns?: Row;
  object?: Row;
  objects?: Row[];
  on_conflict?: Conflict;
}

/**
 * Compared by identity, so the resolver can tell a root field from a field of a row.
 */
const ROOT = {};
/**
 * Splits a field into verb, table and ending: `insert_campaign_deck_one` gives "insert",
 * "campaign_deck" and "_one". The table part matches as little as possible, or it would swallow
 * the ending.
 */
const MUTATION = /^(insert|update|delete)_(.+?)(_one|_by_pk)?$/;

/** Shared by all engines: tests start hundreds, and checking a document against it costs more than running it. */
const schema = buildSchema(schemaText());
/**
 * Remembers document objects and not their text, so only callers that pass the same parsed
 * document again save the check.
 */
const valid = new WeakSet<DocumentNode>();

/** Runs GraphQL documents on rows in memory. Everything is synchronous, so requests never mix. */
export class Engine {
  readonly schema = schema;
  private store: Store;
  private listeners = new Set<() => void>();
  /**
   * One counter for all tables with counted ids, so an id is not used twice even across them.
   */
  private lastId = 0;
  private lastTime = 0;

  private kept: Section<Kept>;

  constructor(
    private seed: State,
    data = new DataFile(),
    /** Allows less, and names rows differently. */
    private readonly isStrict = false,
  ) {
    // On the first start no rows are kept and the seed stands. Later the kept tables replace those
    // of the seed completely, and the counter goes on from its stored value.
    this.kept = data.section('tables', () => ({ rows: {}, lastId: lastIdIn(seed) }));
    this.store = new Store({ ...seed, ...this.kept.value.rows });
    this.lastId = this.kept.value.lastId;
  }

  /** All rows as they are now, by table. */
  get state(): State {
    return this.store.state;
  }

  /** Back to the rows of the start. */
  reset() {
    // The counter is set before `commit`, which stores it together with the rows.
    const before = this.store.state;
    this.store.state = this.seed;
    this.lastId = lastIdIn(this.seed);
    this.commit(before);
  }

  /** For the backend's own writes: all that `work` changes, or nothing when it throws. */
  administer<T>(work: (rows: AllRows) => T): T {
    // Holding the reference is enough for an undo, since writes put new objects in the place of
    // the old ones.
    const before = this.store.state;
    const context: Context = { trusted: true, origin: '', now: this.nextTime(), pending: [] };
    const { find, rows: all } = this.store;
    let result: T;
    try {
      result = work({
        all,
        find,
        insert: (table, row) => this.insert(table, row, undefined, context),
        update: (table, values, changes) => {
          // The changes are laid over the full row, because `put` expects the complete new form
          // and checks its mandatory columns and keys.
          for (const row of find(table, values)) this.put(table, row, { ...row, ...changes }, context);
        },
        remove: (table, values) => this.delete(table, find(table, values), context),
      });
    } catch (error) {
      this.store.state = before;
      throw error;
    }
    // Outside the `try`, as `commit` takes back the rows itself when they can't be kept.
    this.commit(before);
    return result;
  }

  /** Answers a document; a mutation with any error changes nothing. */
  run({ document, variables, operationName, user, origin }: Request): ExecutionResult {
    // Only valid documents are remembered; an invalid one is checked again each time and returns
    // before anything runs.
    const invalid = valid.has(document) ? [] : validate(schema, document);
    if (invalid.length) return { errors: invalid };
    valid.add(document);
    const before = this.store.state;
    const context: Context = { user, origin, now: this.nextTime(), pending: [] };
    // Resolvers never wait, so neither does the answer.
    const result = execute({
      schema,
      document,
      variableValues: variables,
      operationName,
      rootValue: ROOT,
      contextValue: context,
      fieldResolver: this.resolve,
    }) as ExecutionResult;
    // One failed field discards the whole answer along with all writes. Pending deletions are
    // dropped with the context.
    if (result.errors) {
      this.store.state = before;
      return { errors: result.errors };
    }
    // Carries out the deletions of the last mutation field. It must come before `commit`, or the
    // rows would be stored and shown to watchers as if they were still there.
    this.finishDeletions(context);
    this.commit(before);
    return result;
  }

  /** The answer now, and again after each write that changes it. */
  watch(request: Request): AsyncIterableIterator<ExecutionResult> {
    // `sent` is the last answer as text, `stale` says that rows may have changed since the last
    // run, and `waiting` resolves the open `next`. Starting out stale makes the first `next`
    // answer at once.
    let sent = '';
    let stale = true;
    let waiting: ((result: IteratorResult<ExecutionResult>) => void) | undefined;
    const push = () => {
      // Without a reader the write is only noted. Several writes between two calls of `next` so
      // lead to one run with the newest rows.
      stale = true;
      if (!waiting) return;
      stale = false;
      const value = this.run(request);
      const text = JSON.stringify(value);
      // The same answer again leaves `waiting` as it is, so the reader goes on waiting for a later
      // write.
      if (text === sent) return;
      sent = text;
      waiting({ value, done: false });
      waiting = undefined;
    };
    // Listening starts with the call of `watch`, before the first `next`, and lasts until
    // `return`. A watch that isn't ended stays in the set.
    this.listeners.add(push);
    return {
      next: () =>
        new Promise((done) => {
          // Set before `push`, which returns early without a reader. If nothing changed since the
          // last answer, the promise waits for the next commit.
          waiting = done;
          if (stale) push();
        }),
      return: async () => {
        this.listeners.delete(push);
        waiting?.({ value: undefined, done: true });
        return { value: undefined, done: true };
      },
      [Symbol.asyncIterator]() {
        return this;
      },
    };
  }

  /** A change is kept before anybody hears of it. */
  private commit(before: State) {
    const { state } = this.store;
    // Queries and writes without effect keep the same state object and end here, with nothing
    // stored and nobody called.
    if (state === before) return;
    try {
      // Empty tables are written as well: a table left out would come back from the seed at the
      // next start.
      const rows = Object.fromEntries(KEPT_TABLES.map((table) => [table, state[table] ?? []]));
      this.kept.set({ rows, lastId: this.lastId });
    } catch (error) {
      // Rows that couldn't be stored must not be seen either, so memory goes back before the error
      // is passed on.
      this.store.state = before;
      throw error;
    }
    // Goes through a copy, so a watcher added meanwhile isn't called in this round.
    for (const listener of [...this.listeners]) listener();
  }

  /** Grows from request to request, even within one millisecond. */
  private nextTime(): string {
    // Two requests within millisecond 1000 get 1000 and 1001. When the clock is set back, the time
    // goes on from the last stamp.
    this.lastTime = Math.max(this.lastTime + 1, Date.now());
    return new Date(this.lastTime).toISOString().replace('Z', '+00:00');
  }

  /**
   * An arrow function, because `execute` calls it without `this`. For fields of a row, computed
   * columns come first, then relations, then stored columns.
   */
  private resolve: GraphQLFieldResolver<Row, Context> = (source, args, context, { fieldName, parentType }) => {
    if (source === ROOT) {
      if (parentType.name === 'mutation_root') return this.mutate(fieldName, args, context);
      // For a `_by_pk` field the arguments are the key columns and pick the row. Otherwise they
      // are conditions and an order over the whole table.
      const name = fieldName.replace(/_by_pk$/, '');
      if (name === fieldName) return this.select(name, this.store.rows(name), args, context);
      return this.select(name, this.store.find(name, args), {}, context)[0] ?? null;
    }
    // Undefined for types that aren't tables, such as the answer of a mutation or an aggregate,
    // whose fields are read directly from the source object.
    const table = tables[parentType.name];
    const compute = table?.computed[fieldName];
    if (compute) {
      const value = compute(source, context.origin);
      return this.isStrict && fieldName === 'id' && value ? strictId(value) : value;
    }
    const name = fieldName.replace(/_aggregate$/, '');
    const relation = table?.relations[name];
    if (!relation) return source[fieldName] ?? null;
    // Filters and permissions apply before anything is counted, so an aggregate covers only rows
    // that the user may read.
    const rows = this.select(relation.table, this.follow(parentType.name, source, name, context), args, context);
    if (name !== fieldName) return { aggregate: { count: rows.length }, nodes: rows };
    return relation.many ? rows : (rows[0] ?? null);
  };

  /** Conditions go this way too, or they would tell of rows that the user may not see. */
  private follow(table: string, row: Row, name: string, { user }: Context): Rows {
    // A forbidden relation looks the same as one without rows.
    const relation = tables[table]?.relations[name];
    if (!relation || !mayFollow(table, row, name, user)) return [];
    return this.store.related(row, relation).filter((other) => mayRead(relation.table, other, user, this.store.find));
  }

  /**
   * Returns the rows that fit the conditions and that the user may read. `filter` makes a new
   * array, so the sort doesn't disturb the stored order.
   */
  private select(table: string, rows: Rows, { where = {}, order_by }: Arguments, context: Context): Rows {
    const follow: Follow = (...from) => this.follow(...from, context);
    const found = rows.filter(
      (row) => matches(table, row, where, follow) && mayRead(table, row, context.user, this.store.find),
    );
    return order_by ? found.sort(byColumns(order_by)) : found;
  }

  private mutate(field: string, args: Arguments, context: Context): unknown {
    // Mutation fields run one after the other, so the answer of the field before is complete and
    // its deletions can be made before this one looks at the rows.
    this.finishDeletions(context);
    const [, verb, table = '', single] = MUTATION.exec(field) ?? [];
    const answer = (rows: Rows) => (single ? (rows[0] ?? null) : { affected_rows: rows.length, returning: rows });
    // Updates are judged row by row below; inserting and deleting must also be allowed for the
    // table as a whole.
    if (verb !== 'update' && !mayInsertOrDelete(table)) throw refused(table);
    if (verb === 'insert') {
      const objects = args.objects ?? [args.object ?? {}];
      return answer(objects.map((object) => this.insert(table, object, args.on_conflict, context)));
    }
    const candidates = args.pk_columns ? this.store.find(table, args.pk_columns) : this.store.rows(table);
    // Rows that the user may read but not write drop out silently. The answer then counts fewer
    // rows or is null.
    const rows = this.select(table, candidates, args, context).filter((row) =>
      mayWrite(table, row, context.user, this.store.find),
    );
    if (verb === 'update' && this.isStrict) {
      // What remains are the kinds of changes, each an object keyed by column, so their keys are
      // the columns to check.
      const { where: _, pk_columns, ...changes } = args;
      checkColumns(
        table,
        'updated',
        Object.values(changes).flatMap((columns) => Object.keys(columns ?? {})),
      );
    }
    if (verb === 'update') return answer(rows.map((row) => this.put(table, row, update(row, args), context)));
    // The answer may follow relations of the deleted rows, so they go when it is complete.
    context.pending.push(() => this.delete(table, rows, context));
    return answer(rows);
  }

  /**
   * Stores one object and the rows nested in it. A clash with an existing key turns it into an
   * update if `conflict` names that key, and is an error otherwise.
   */
  private insert(table: string, object: Row, conflict: Conflict | undefined, context: Context): Row {
    const { relations = {}, keys = {}, defaults, counted } = tables[table] ?? {};
    const given = Object.entries(object);
    if (this.isStrict && !context.trusted) {
      checkColumns(
        table,
        'inserted',
        given.flatMap(([name]) => (relations[name] ? [] : name)),
      );
      checkColumns(table, 'updated', conflict?.update_columns ?? []);
    }
    // Given values win over defaults. Nested relations are left out here, as they are rows of
    // other tables and are inserted at the end.
    const values: Row = { ...defaults, ...Object.fromEntries(given.filter(([name]) => !relations[name])) };
    // Before the keys are looked at, whose clash would tell a stranger what is there.
    const madeUpId = counted && values.id !== undefined;
    // Users can't choose an id that is counted; the backend's own writes can.
    if (!context.trusted && (madeUpId || !mayWrite(table, values, context.user, this.store.find))) throw refused(table);

    const collided = Object.entries(keys).find(([, key]) => this.store.find(table, pick(values, key)).length > 0);
    let row: Row;
    if (!collided) {
      // A number isn't returned when the request fails later, so the ids may have gaps.
      if (counted) this.lastId += 1;
      const created = { created_at: context.now, updated_at: context.now };
      row = this.put(table, undefined, { ...(counted && { id: this.lastId }), ...created, ...values }, context);
    } else if (collided[0] === conflict?.constraint || sameKey(keys, collided[0], conflict?.constraint)) {
      // Only the listed columns are taken over. A stored `spent_xp` of 5 stays when the upsert
      // lists just `physical`.
      const old = this.store.find(table, pick(values, collided[1]))[0];
      row = this.put(table, old, { ...old, ...pick(values, conflict?.update_columns ?? []) }, context);
    } else {
      throw duplicate(collided[0]);
    }

    for (const [name, nested] of given) {
      const relation = relations[name];
      if (!relation) continue;
      if (!mayInsertOrDelete(relation.table)) throw refused(relation.table);
      const { data, on_conflict } = nested as { data: Row[]; on_conflict?: Conflict };
      // Maps the parent's columns to those of the nested rows: with `on` as `{ id: 'campaign_id'
      // }` and parent id 7, each nested row gets `campaign_id: 7`. It is spread last, so a
      // different value in the nested row has no effect.
      const link = Object.fromEntries(Object.entries(relation.on).map(([own, other]) => [other, row[own]]));
      for (const item of data) this.insert(relation.table, { ...item, ...link }, on_conflict, context);
    }
    return row;
  }

  /** Stores a new row or the new form of an old one. */
  private put(table: string, old: Row | undefined, changed: Row, { user, trusted, now }: Context): Row {
    // Everything is checked on the finished row before `replace`, so a refused row doesn't get
    // into the table.
    const columns = tables[table]?.columns ?? {};
    const row = withDatabaseJson({ ...changed, ...(columns.updated_at && { updated_at: now }) }, columns);
    // A type that ends in "!" marks a mandatory column; null and a missing value both fail.
    for (const [column, type] of Object.entries(columns)) {
      if (type.endsWith('!') && row[column] == null) {
        throw new GraphQLError(`Not-NULL violation. null value in column "${column}" of relation "${table}"`);
      }
    }
    if (!trusted && !mayChange(table, old, row, user, this.store.find)) throw refused(table);
    // For new rows `insert` has looked at the keys already. For old ones only a key whose values
    // changed is checked, or the row would clash with itself.
    for (const [name, key] of old ? Object.entries(tables[table]?.keys ?? {}) : []) {
      const moved = key.some((column) => row[column] !== old?.[column]);
      if (moved && this.store.find(table, pick(row, key)).length) throw duplicate(name);
    }
    this.replace(table, old, row);
    this.stampGuide(table, row, now);
    return row;
  }

  /**
   * Checks no rights: the callers have chosen the rows. They are matched by identity, so they must
   * be the stored objects and not copies.
   */
  private delete(table: string, rows: Rows, { now }: Context) {
    if (!rows.length) return;
    // All at once: a row whose link was cleared is another object, and would be missed.
    const gone = new Set(rows);
    this.store.state = { ...this.store.state, [table]: this.store.rows(table).filter((row) => !gone.has(row)) };
    for (const row of rows) {
      this.stampGuide(table, row, now);
      if (table !== 'campaign_deck') continue;
      // Clears the link in the version before, which becomes the newest one and can get a new
      // successor.
      for (const previous of this.store.find(table, { next_deck_id: row.id })) {
        this.replace(table, previous, { ...previous, next_deck_id: null });
      }
    }
  }

  /**
   * Builds a new array and a new state instead of changing them. Undoing a request and the test
   * for changes in `commit` both rest on this.
   */
  private replace(table: string, old: Row | undefined, row: Row) {
    const rows = this.store.state[table] ?? [];
    const changed = old ? rows.map((each) => (each === old ? row : each)) : [...rows, row];
    this.store.state = { ...this.store.state, [table]: changed };
  }

  /**
   * Notes on the campaign when its guide was last written, also for a deletion. It uses `replace`
   * and not `put`, so the campaign's own `updated_at` stays.
   */
  private stampGuide(table: string, row: Row, now: string) {
    if (!table.startsWith('guide_')) return;
    const campaign = this.store.find('campaign', { id: row.campaign_id })[0];
    if (campaign) this.replace('campaign', campaign, { ...campaign, [GUIDE_WRITTEN_AT]: now });
  }

  private finishDeletions(context: Context) {
    // `splice` empties the list first, so a deletion runs once although this is called before each
    // mutation field and at the end.
    for (const finish of context.pending.splice(0)) finish();
  }
}

const refused = (table: string) => new GraphQLError(`Permission denied: check constraint on "${table}" has failed`);

const duplicate = (key: string) =>
  new GraphQLError(`Uniqueness violation. duplicate key value violates unique constraint "${key}"`);

function lastIdIn(state: State): number {
  // The highest id over all counted tables. Ids up to 9 make the next one 10; without any rows it
  // is 0 and counting starts at 1.
  const counted = Object.entries(state).flatMap(([table, rows]) => (tables[table]?.counted ? rows : []));
  return counted.reduce((last, { id }) => Math.max(last, id as number), 0);
}

/**
 * A column missing in the row becomes null. An upsert that lists a column without giving a value
 * so clears it.
 */
const pick = (row: Row, columns: readonly string[]): Row =>
  Object.fromEntries(columns.map((column) => [column, row[column] ?? null]));

/** Two constraints over the same columns stand for each other. */
const sameKey = (keys: Record<string, string[]>, a: string, b: string | undefined) =>
  b !== undefined && keys[a]?.join() === keys[b]?.join();
