import type { Card, FaqEntry, PartialCard, Rule, TabooSet } from '@/model/card';
import { SORT_BY_ENCOUNTER_SET, type SortType } from '@/model/sort';
import { type Access, Connection, type DatabaseFile, type Row } from './connection';
import { headerSort, querySort, readPartialCard, selectPartialCard } from './partialCards';
import { PlayerCards } from './playerCards';
import { c, tabooSetQuery } from './queries';
import { type RuleRow, readRule } from './rules';
import { decode, isOutdated, prepareTables, SETTINGS, visibleCardColumns, visibleColumns } from './schema';
import { and, columns, list, not, Sql, sql } from './sql';

/**
 * The card database: all cards in one language, the taboo lists, the rules reference and the FAQ texts.
 *
 * Every card query shows one version of each card: the one of the taboo list that is asked for, or the card as printed.
 * A condition speaks of the card as `c` and of its other side as `linked` (queries.ts).
 */
export class Database {
  readonly connection: Connection;
  /** Whole cards by code, kept for decks and campaigns. */
  readonly playerCards: PlayerCards;

  /**
   * `reset` throws away the file that is there. `onLoss` is called when a damaged one was thrown away, and the cards have
   * to be downloaded again.
   */
  constructor(file: DatabaseFile, { reset = false, onLoss = () => {} } = {}) {
    let keepData = !reset;
    const open = async () => {
      if (!keepData) await file.delete();
      keepData = true;
      const engine = await file.open();
      try {
        await engine.exec(SETTINGS);
        await prepareTables(engine);
      } catch (error) {
        await engine.close().catch(() => {}); // the first error says more
        throw error;
      }
      return engine;
    };
    this.connection = new Connection({ ...file, open }, onLoss);
    this.playerCards = new PlayerCards(this);
  }

  /** Rows for a list, in order. `ignoreQuotes` sorts names by their search form. */
  async getPartialCards(
    ignoreQuotes: boolean,
    condition: Sql | undefined,
    tabooSetId: number | undefined,
    sorts: readonly SortType[] = [],
  ): Promise<PartialCard[]> {
    const header = headerSort(sorts);
    const where = and(
      tabooSetQuery(tabooSetId),
      condition,
      header === SORT_BY_ENCOUNTER_SET && sql`${c.encounter_code} IS NOT NULL`,
    );
    const rows = await this.connection.all(
      sql`SELECT ${selectPartialCard(header)} ${FROM} WHERE ${where} ORDER BY ${list(querySort(ignoreQuotes, sorts))}`,
    );
    return rows.flatMap((row) => readPartialCard(row, header) ?? []);
  }

  /** Whole cards with their other sides. */
  getCards(condition: Sql | undefined, tabooSetId: number | undefined, sorts?: readonly SortType[]): Promise<Card[]> {
    return this.readCards(and(tabooSetQuery(tabooSetId), condition), sorts);
  }

  async getCard(
    condition: Sql | undefined,
    tabooSetId: number | undefined,
    sorts?: readonly SortType[],
  ): Promise<Card | undefined> {
    const [card] = await this.readCards(and(tabooSetQuery(tabooSetId), condition), sorts, 1);
    return card;
  }

  /** By row id; the taboo list plays no part. */
  getCardsByIds(ids: readonly string[]): Promise<Card[]> {
    return this.readCards(sql`${c.id} IN (${ids})`);
  }

  /** Every version of the matching cards, whatever taboo list it belongs to. */
  getAllVersions(condition: Sql): Promise<Card[]> {
    return this.readCards(condition);
  }

  async getCardCount(condition: Sql | undefined, tabooSetId: number | undefined): Promise<number> {
    const where = and(tabooSetQuery(tabooSetId), condition);
    const [row] = await this.connection.all<{ count: number }>(sql`SELECT count(*) AS count ${FROM} WHERE ${where}`);
    return row?.count ?? 0;
  }

  /** How many matching cards there are for each value of a column. */
  async getCardGroupCount(
    column: keyof typeof c,
    condition: Sql | undefined,
    tabooSetId: number | undefined,
  ): Promise<{ value: string | number | null; count: number }[]> {
    const where = and(tabooSetQuery(tabooSetId), condition);
    return this.connection.all(
      sql`SELECT ${c[column]} AS value, count(*) AS count ${FROM} WHERE ${where} GROUP BY ${c[column]}`,
    );
  }

  /** Aggregates over the matching cards, each under its name. */
  async getTotals<K extends string>(
    totals: Record<K, Sql>,
    condition: Sql | undefined,
    tabooSetId: number | undefined,
  ): Promise<Record<K, number | null>> {
    const columns = Object.entries<Sql>(totals).map(
      ([name, { text, values }]) => new Sql(`${text} AS ${name}`, values),
    );
    const where = and(tabooSetQuery(tabooSetId), condition);
    const [row] = await this.connection.all<Record<K, number | null>>(
      sql`SELECT ${list(columns)} ${FROM} WHERE ${where}`,
    );
    return row as Record<K, number | null>;
  }

  /** The values of a column on both sides of the matching cards, each once, in order. */
  async getDistinctFields(
    column: keyof typeof c,
    condition: Sql | undefined,
    tabooSetId: number | undefined,
    split: (value: string) => readonly string[] = (value) => [value],
  ): Promise<string[]> {
    const other = columns<Card>('linked_card')[column as keyof Card];
    const rows = await this.connection.all(
      sql`SELECT DISTINCT ${c[column]} AS value, ${other} AS linked_value ${FROM}
        WHERE ${and(tabooSetQuery(tabooSetId), condition)}`,
    );
    const values = rows.flatMap(({ value, linked_value }) => [value, linked_value]);
    return [
      ...new Set(values.flatMap((value) => (value === null || value === undefined ? [] : split(String(value))))),
    ].sort();
  }

  /** All rows of the card table, back sides and taboo versions included. */
  async countRows(): Promise<number> {
    const [row] = await this.connection.all<{ count: number }>(sql`SELECT count(*) AS count FROM card`);
    return row?.count ?? 0;
  }

  /** Of the last download: its rules are stored together with its cards. */
  async storedLanguage(): Promise<string | undefined> {
    const [row] = await this.connection.all<{ lang: string }>(sql`SELECT lang FROM rule LIMIT 1`);
    return row?.lang;
  }

  /** The cards were stored by another version of the app, which may have left out or misread some of what was served. */
  isOutdated(): Promise<boolean> {
    return isOutdated(this.connection);
  }

  /** The rules stay. Without cards, the next start downloads them. */
  clearCards(): Promise<void> {
    return this.connection.transaction(async (access) => {
      await access.run(sql`DELETE FROM card`);
      await access.run(sql`DELETE FROM encounter_set`);
      await access.run(sql`DELETE FROM faq_entry`);
      await access.run(sql`DELETE FROM taboo_set`);
    });
  }

  /** 3.0.0 when it can't be read. */
  async sqliteVersion(): Promise<{ major: number; minor: number; patch: number }> {
    const [row] = await this.connection
      .all<{ version: string }>(sql`SELECT sqlite_version() AS version`)
      .catch((error: unknown) => {
        console.error('The version of SQLite can not be read', error);
        return [];
      });
    const parts = row?.version.split('.').map(Number);
    const [major = 3, minor = 0, patch = 0] = parts?.length === 3 ? parts : [];
    return { major, minor, patch };
  }

  async getTabooSets(): Promise<TabooSet[]> {
    const rows = await this.connection.all(sql`SELECT * FROM taboo_set ORDER BY id`);
    return rows.map((row) => ({ ...(withoutNulls(row) as unknown as TabooSet), active: row.active === 1 }));
  }

  async getFaqEntry(code: string): Promise<FaqEntry | undefined> {
    const [row] = await this.connection.all(sql`SELECT * FROM faq_entry WHERE code = ${code}`);
    if (!row) return undefined;
    const { fetched, ...entry } = withoutNulls(row);
    return { ...(entry as unknown as FaqEntry), fetched: fetched ? new Date(String(fetched)) : undefined };
  }

  async saveFaqEntry({ code, text, updated, fetched, lastModified }: FaqEntry): Promise<void> {
    await this.connection.run(
      sql`INSERT OR REPLACE INTO faq_entry (code, text, updated, fetched, lastModified)
        VALUES (${code}, ${text ?? null}, ${updated ?? null}, ${fetched?.toISOString() ?? null}, ${lastModified ?? null})`,
    );
  }

  /**
   * One page of the rules that match, each with two levels of sub-rules. The conditions speak of the rule as `r`; those
   * that also meet `first` come before the others.
   */
  getRulesPaged(page: number, pageSize: number, condition?: Sql, first: Sql = sql`TRUE`): Promise<Rule[]> {
    return this.connection.read(async (access) => {
      const rows = await access.all<RuleRow>(
        sql`SELECT * FROM rule r WHERE ${and(condition)} ORDER BY ${not(first)}, r."order"
          LIMIT ${pageSize} OFFSET ${pageSize * page}`,
      );
      const children = await subRules(access, rows);
      const grandchildren = await subRules(access, children);
      return rows.map((row) => readRule(row, children, grandchildren));
    });
  }

  private readCards(where: Sql, sorts: readonly SortType[] = [], limit?: number): Promise<Card[]> {
    // always in some order: the one in which the backend sent them changes from one download to the next
    const order = sorts.length ? querySort(true, sorts) : [c.code];
    const most = limit === undefined ? sql`` : sql`LIMIT ${limit}`;
    return this.connection.read(async (access) => {
      const rows = await access.all(sql`SELECT ${visibleColumns('c')} ${FROM} WHERE ${where}
        ORDER BY ${list(order)} ${most}`);
      const backIds = rows.flatMap((row) => (row.linked_card_id === null ? [] : [row.linked_card_id as string]));
      const backs = backIds.length
        ? await access.all(sql`SELECT ${visibleColumns('c')} FROM card c WHERE ${c.id} IN (${backIds})`)
        : [];
      const backById = new Map(backs.map((row) => [row.id, readCard(row)]));
      return rows.map((row) => readCard(row, backById.get(row.linked_card_id as string)));
    });
  }
}

const FROM = sql`FROM card c LEFT JOIN card linked_card ON linked_card.id = c.linked_card_id`;

const subRules = (access: Pick<Access, 'all'>, parents: readonly RuleRow[]): Promise<RuleRow[]> =>
  access.all(sql`SELECT * FROM rule WHERE parentRuleId IN (${parents.map(({ id }) => id)}) ORDER BY "order"`);

const withoutNulls = (row: Row): Row => Object.fromEntries(Object.entries(row).filter(([, value]) => value !== null));

function readCard(row: Row, linkedCard?: Card): Card {
  const card: Record<string, unknown> = {};
  for (const [name, kind] of visibleCardColumns) {
    const value = row[name];
    if (value !== null && value !== undefined && name !== 'linked_card_id') card[name] = decode(value, kind);
  }
  if (linkedCard) card.linked_card = linkedCard;
  return card as unknown as Card;
}
