import type { Card } from '@/model/card';
import type { Access, Engine } from './connection';
import { type Bind, list, Sql } from './sql';

/**
 * Of the tables and of what a download puts into them. Raise it with every change of either, and with corrected rules:
 * each device then keeps what it has until it has downloaded its cards anew.
 */
export const SCHEMA_VERSION = 49;

/** How a value is stored: lists as text with commas, JSON as its text, booleans as 0 and 1. */
type ColumnKind = 'text' | 'integer' | 'boolean' | 'list' | 'json';

/** The card as the table has it, with the other side's row in place of the other side. */
export type CardColumns = Omit<Card, 'linked_card'> & { linked_card_id?: string };

const CARD_COLUMNS = {
  id: 'text',
  code: 'text',
  name: 'text',
  real_name: 'text',
  renderName: 'text',
  duplicate_of_code: 'text',
  reprint_pack_codes: 'list',
  reprint_info: 'json',
  status: 'text',
  gender: 'text',
  type_code: 'text',
  alternate_of_code: 'text',
  alternate_required_code: 'text',
  taboo_set_id: 'integer',
  taboo_placeholder: 'boolean',
  taboo_text_change: 'text',
  taboo_original_text: 'text',
  taboo_original_back_text: 'text',
  pack_code: 'text',
  pack_name: 'text',
  type_name: 'text',
  subtype_code: 'text',
  subtype_name: 'text',
  slot: 'text',
  real_slot: 'text',
  faction_code: 'text',
  faction_name: 'text',
  faction2_code: 'text',
  faction2_name: 'text',
  faction3_code: 'text',
  faction3_name: 'text',
  position: 'integer',
  enemy_damage: 'integer',
  enemy_horror: 'integer',
  enemy_fight: 'integer',
  enemy_evade: 'integer',
  encounter_code: 'text',
  encounter_name: 'text',
  encounter_position: 'integer',
  encounter_size: 'integer',
  exceptional: 'boolean',
  xp: 'integer',
  extra_xp: 'integer',
  victory: 'integer',
  vengeance: 'integer',
  renderSubname: 'text',
  subname: 'text',
  firstName: 'text',
  illustrator: 'text',
  text: 'text',
  flavor: 'text',
  cost: 'integer',
  real_text: 'text',
  tags: 'list',
  back_name: 'text',
  back_text: 'text',
  back_flavor: 'text',
  quantity: 'integer',
  spoiler: 'boolean',
  advanced: 'boolean',
  stage: 'integer',
  clues: 'integer',
  shroud: 'integer',
  clues_fixed: 'boolean',
  doom: 'integer',
  health: 'integer',
  health_per_investigator: 'boolean',
  sanity: 'integer',
  s_search_name: 'text',
  s_search_name_back: 'text',
  s_search_game: 'text',
  s_search_game_back: 'text',
  s_search_flavor: 'text',
  s_search_flavor_back: 'text',
  s_search_real_name: 'text',
  s_search_real_name_back: 'text',
  s_search_real_game: 'text',
  deck_limit: 'integer',
  traits: 'text',
  real_traits: 'text',
  is_unique: 'boolean',
  exile: 'boolean',
  hidden: 'boolean',
  myriad: 'boolean',
  permanent: 'boolean',
  double_sided: 'boolean',
  url: 'text',
  simulator_id: 'text',
  imageurl: 'text',
  backimageurl: 'text',
  imagesrc: 'text',
  backimagesrc: 'text',
  skill_willpower: 'integer',
  skill_intellect: 'integer',
  skill_combat: 'integer',
  skill_agility: 'integer',
  skill_wild: 'integer',
  eskill_willpower: 'integer',
  eskill_intellect: 'integer',
  eskill_combat: 'integer',
  eskill_agility: 'integer',
  linked_to_code: 'text',
  linked_to_name: 'text',
  restrictions_all_investigators: 'list',
  restrictions_investigator: 'text',
  deck_requirements: 'json',
  deck_options: 'json',
  side_deck_requirements: 'json',
  side_deck_options: 'json',
  customization_options: 'json',
  linked_card_id: 'text',
  back_linked: 'boolean',
  altArtInvestigator: 'boolean',
  cycle_name: 'text',
  cycle_code: 'text',
  has_restrictions: 'boolean',
  has_upgrades: 'boolean',
  traits_normalized: 'text',
  real_traits_normalized: 'text',
  slots_normalized: 'text',
  real_slots_normalized: 'text',
  removable_slot: 'boolean',
  uses: 'text',
  bonded_name: 'text',
  bonded_from: 'boolean',
  seal: 'boolean',
  heals_horror: 'boolean',
  heals_damage: 'boolean',
  sort_by_type: 'integer',
  sort_by_type_header: 'text',
  sort_by_faction: 'integer',
  sort_by_faction_header: 'text',
  sort_by_encounter_set_header: 'text',
  sort_by_pack: 'integer',
  sort_by_cycle: 'integer',
  sort_by_slot: 'integer',
  browse_visible: 'integer',
  mythos_card: 'boolean',
} as const satisfies { [K in keyof Required<CardColumns>]: ColumnKind };

const REQUIRED = new Set<string>([
  'id',
  'code',
  'name',
  'real_name',
  'renderName',
  'type_code',
  'pack_code',
  'type_name',
  's_search_name',
  's_search_name_back',
  's_search_game',
  's_search_game_back',
  's_search_flavor',
  's_search_flavor_back',
  's_search_real_name',
  's_search_real_name_back',
  's_search_real_game',
  'mythos_card',
]);

/** They serve conditions and ordering; a card that is read in full doesn't carry them. */
const HIDDEN = new Set<string>([
  ...Object.keys(CARD_COLUMNS).filter((name) => /^(s_search|eskill|linked_to|sort_by)_/.test(name)),
  'back_linked',
  'slots_normalized',
  'browse_visible',
]);

export const cardColumns = Object.entries(CARD_COLUMNS) as [keyof CardColumns, ColumnKind][];
export const visibleCardColumns = cardColumns.filter(([name]) => !HIDDEN.has(name));

const CARD_INDEXES: Record<string, string> = {
  player_cards: 'browse_visible',
  sort_type: 'browse_visible, taboo_set_id, sort_by_type, renderName, xp',
  sort_faction: 'browse_visible, taboo_set_id, sort_by_faction, renderName, xp',
  sort_cost: 'browse_visible, taboo_set_id, cost, renderName, xp',
  sort_pack: 'browse_visible, taboo_set_id, sort_by_pack, position',
  sort_pack_encounter: 'browse_visible, taboo_set_id, sort_by_pack, encounter_code, encounter_position',
  sort_name_xp: 'browse_visible, taboo_set_id, renderName, xp',
  sort_cycle_xp: 'browse_visible, taboo_set_id, sort_by_cycle',
  encounter_query_index: 'browse_visible, taboo_set_id, encounter_code',
  type_code: 'type_code',
  code: 'code',
  real_name: 'real_name',
  pack_code: 'pack_code',
  faction_code: 'faction_code',
  encounter_code: 'encounter_code',
  xp: 'xp',
  deck_limit: 'deck_limit',
  render_name: 'renderName',
};

const SQL_TYPE: Record<ColumnKind, string> = {
  text: 'TEXT',
  list: 'TEXT',
  json: 'TEXT',
  integer: 'INTEGER',
  boolean: 'INTEGER',
};

function cardTable(): string {
  const lines = cardColumns.map(([name, kind]) => {
    const key = name === 'id' ? ' PRIMARY KEY' : '';
    const other = name === 'linked_card_id' ? ' REFERENCES card (id)' : '';
    return `"${name}" ${SQL_TYPE[kind]}${key}${REQUIRED.has(name) ? ' NOT NULL' : ''}${other}`;
  });
  return `CREATE TABLE IF NOT EXISTS card (${lines.join(', ')})`;
}

const STATEMENTS = [
  cardTable(),
  'CREATE UNIQUE INDEX IF NOT EXISTS code_taboo ON card (code, taboo_set_id)',
  'CREATE UNIQUE INDEX IF NOT EXISTS linked_card ON card (linked_card_id)',
  ...Object.entries(CARD_INDEXES).map(([name, of]) => `CREATE INDEX IF NOT EXISTS ${name} ON card (${of})`),
  'CREATE TABLE IF NOT EXISTS encounter_set (code TEXT PRIMARY KEY NOT NULL, name TEXT)',
  `CREATE TABLE IF NOT EXISTS faq_entry
     (code TEXT PRIMARY KEY NOT NULL, text TEXT, updated TEXT, fetched TEXT, lastModified TEXT)`,
  `CREATE TABLE IF NOT EXISTS taboo_set (id INTEGER PRIMARY KEY NOT NULL, code TEXT, name TEXT, cardCount INTEGER,
     active INTEGER, date_start TEXT, date_update TEXT)`,
  `CREATE TABLE IF NOT EXISTS rule (id TEXT PRIMARY KEY NOT NULL, "order" INTEGER, lang TEXT NOT NULL,
     title TEXT NOT NULL, s_title TEXT NOT NULL, text TEXT, "table" TEXT, parentRuleId TEXT REFERENCES rule (id))`,
  'CREATE INDEX IF NOT EXISTS parent_rule ON rule (parentRuleId)',
];

/**
 * For each opening. The page size counts for a new file only; large pages make private browser windows several times
 * faster.
 */
export const SETTINGS = 'PRAGMA page_size = 32768; PRAGMA cache_size = -65536; PRAGMA foreign_keys = ON';

const NOTE_VERSION = `PRAGMA user_version = ${SCHEMA_VERSION}`;

/** Whether the tables and the cards in them are of another version than this build's. */
export async function isOutdated(access: Pick<Access, 'all'>): Promise<boolean> {
  const [row] = await access.all<{ user_version: number }>(new Sql('PRAGMA user_version'));
  return row?.user_version !== SCHEMA_VERSION;
}

/** Makes the tables of a new file. Those of another version get what they lack, so that their cards can still be read. */
export async function prepareTables(engine: Pick<Engine, 'all' | 'exec'>): Promise<void> {
  if (!(await isOutdated({ all: ({ text, values }) => engine.all(text, values) as never }))) return;
  const present = new Set((await engine.all('PRAGMA table_info(card)', [])).map(({ name }) => name));
  const missing = present.size ? cardColumns.filter(([name]) => !present.has(name)) : [];
  const added = missing.map(([name, kind]) => `ALTER TABLE card ADD COLUMN "${name}" ${SQL_TYPE[kind]}`);
  try {
    // One transaction: by itself, each new table and index would wait for the disk.
    await engine.exec(['BEGIN', ...added, ...STATEMENTS, ...(present.size ? [] : [NOTE_VERSION]), 'COMMIT'].join('; '));
  } catch (error) {
    await engine.exec('ROLLBACK').catch(() => {}); // the engine may have rolled back by itself
    throw error;
  }
}

/** All that a download replaces. */
const DOWNLOADED = ['card', 'encounter_set', 'taboo_set', 'rule'];

/** For a download's transaction: afterwards the tables are empty and of this build's version. */
export async function emptyTables(access: Access): Promise<void> {
  const renew = await isOutdated(access);
  for (const table of DOWNLOADED) await access.run(new Sql(`${renew ? 'DROP TABLE' : 'DELETE FROM'} ${table}`));
  if (renew) for (const statement of [...STATEMENTS, NOTE_VERSION]) await access.run(new Sql(statement));
}

export function encode(value: unknown, kind: ColumnKind): Bind {
  if (value === undefined || value === null) return null;
  if (kind === 'boolean') return value ? 1 : 0;
  if (kind === 'list') return (value as readonly string[]).join(',');
  if (kind === 'json') return JSON.stringify(value);
  return value as Bind;
}

const CARD_VALUES = cardColumns.map(([name, kind]) => ({ name, kind, required: REQUIRED.has(name) }));

/** Throws when a column can't hold its value: the engine would refuse the whole statement. */
export function cardRow(card: CardColumns): Bind[] {
  return CARD_VALUES.map(({ name, kind, required }) => {
    const value: unknown = card[name];
    if (value === undefined || value === null) {
      if (required) throw new Error(`"${name}" is missing.`);
      return null;
    }
    const fits = kind === 'list' ? Array.isArray(value) : kind === 'json' || typeof value !== 'object';
    if (!fits) throw new Error(`"${name}" can't be ${JSON.stringify(value)}.`);
    return encode(value, kind);
  });
}

export function decode(value: Bind, kind: ColumnKind): unknown {
  if (kind === 'boolean') return value === 1;
  if (kind === 'list') return value === '' ? [] : String(value).split(',');
  if (kind === 'json') return JSON.parse(String(value));
  return value;
}

/** Few, so that their text is small: browsers take memory from the system for each long one. */
const ROWS_AT_ONCE = 25;

/** A value as it stands in a statement. A text loses its NUL characters: they would end the statement. */
export function literal(value: Bind): string {
  if (typeof value === 'string') return `'${value.replaceAll('\0', '').replaceAll("'", "''")}'`;
  return Number.isFinite(value) ? String(value) : 'NULL';
}

/** A statement that stores so many rows. */
export interface Insert {
  text: string;
  rows: number;
}

/**
 * Rows go in many at a time, with their values written out: to bind the hundreds of thousands of a download takes
 * browsers three times as long.
 */
export function* insertsOf(
  table: string,
  names: readonly string[],
  rows: readonly (readonly Bind[])[],
): Generator<Insert> {
  for (let i = 0; i < rows.length; i += ROWS_AT_ONCE) {
    const some = rows.slice(i, i + ROWS_AT_ONCE);
    // half of a card's columns are empty, and each value costs, also a NULL
    const used: number[] = [];
    for (let at = 0; at < names.length; at++) if (some.some((row) => row[at] !== null)) used.push(at);
    let text = `INSERT INTO "${table}" (${used.map((at) => `"${names[at]}"`).join(',')}) VALUES `;
    for (const [index, row] of some.entries()) {
      let before = index ? ',(' : '(';
      for (const at of used) {
        text += before + literal(row[at] ?? null);
        before = ',';
      }
      text += ')';
    }
    yield { text, rows: some.length };
  }
}

/** `inserted` hears of every statement's rows. */
export async function runInserts(
  access: Access,
  inserts: Iterable<Insert>,
  inserted?: (count: number) => void,
): Promise<void> {
  for (const { text, rows } of inserts) {
    await access.run(new Sql(text));
    inserted?.(rows);
  }
}

/** A select list of the columns that a full card carries. */
export const visibleColumns = (alias: string): Sql =>
  list(visibleCardColumns.map(([name]) => new Sql(`${alias}."${name}"`)));
