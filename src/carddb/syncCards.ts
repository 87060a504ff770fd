import type { GetCardsCacheQuery, GetCardsQuery } from '@/backend/api.generated';
import type { RuleItem } from '@/content/rules/types';
import type { CardsCache } from '@/model/actions';
import type { Pack, TabooSet } from '@/model/card';
import type { Access } from './connection';
import type { Database } from './database';
import { factionHeaderOrder, typeHeaderOrder } from './headers';
import { addDerivedData, type ImportContext, type ImportedCard, importCard } from './importCard';
import { insertRules } from './rules';
import { cardColumns, encode, insertRows } from './schema';
import { type Bind, sql } from './sql';

/** Downloads every card in one language and puts them in place of the stored ones. */

/** A fraction from 0 to 1, and how long the display may take to get there. */
export type Progress = (fraction: number, duration?: number) => void;

export interface CardSource {
  cardsCache(locale: string): Promise<GetCardsCacheQuery>;
  cards(locale: string): Promise<GetCardsQuery>;
  rules(lang: string): Promise<readonly RuleItem[]>;
}

type SyncResult =
  | { kept: true; cache: CardsCache }
  | { kept: false; cache: CardsCache; packs: Pack[]; customPacks: Pack[]; currentTabooSetId?: number };

const QUERY_DURATION = 5000;
const CARDS_AT_ONCE = 500;

/** Lets the interface draw and answer between two pieces of work. */
const breathe = () => new Promise<void>((go) => setTimeout(go, 0));

async function isCurrent(db: Database, source: CardSource, lang: string, cache: CardsCache): Promise<boolean> {
  if (!cache.lastModified || !cache.lastModifiedTranslation) return false;
  try {
    const [[updated], rows, storedLang] = await Promise.all([
      source.cardsCache(lang).then((answer) => answer.all_card_updated),
      db.countRows(),
      db.storedLanguage(),
    ]);
    return (
      // the app may have ended between storing other cards and noting their language
      storedLang === lang &&
      updated?.card_count === rows &&
      updated.cards_updated_at === cache.lastModified &&
      updated.translation_updated_at === cache.lastModifiedTranslation
    );
  } catch (error) {
    // the user has waited long enough
    if (error instanceof Error && error.name === 'TimeoutError') throw error;
    // Then the download itself tells whether the backend can be reached.
    console.log('The version of the cards could not be checked:', error);
    return false;
  }
}

const names = (rows: readonly { code: string; name: string | null }[]) =>
  new Map(rows.flatMap(({ code, name }): [string, string][] => (name ? [[code, name]] : [])));

function readPacks(cycles: GetCardsQuery['cycle']) {
  const official: Pack[] = [];
  const custom: Pack[] = [];
  for (const cycle of cycles) {
    for (const pack of cycle.packs) {
      (cycle.official ? official : custom).push({
        id: pack.code,
        code: pack.code,
        name: pack.translations[0]?.name || pack.real_name || pack.code,
        position: pack.position ?? 0,
        cycle_position: cycle.position ?? 0,
        cycle_code: cycle.code,
        cycle_name: cycle.translations[0]?.name || cycle.real_name || undefined,
        known: 0,
        total: 0,
      });
    }
  }
  return { official, custom };
}

async function buildCards(answer: GetCardsQuery, context: ImportContext, progress: Progress) {
  const cards: ImportedCard[] = [];
  for (const [i, card] of answer.all_card.entries()) {
    if (i % CARDS_AT_ONCE === 0) {
      progress(0.2 + (0.1 * i) / answer.all_card.length);
      await breathe();
    }
    cards.push(importCard(card, context));
  }
  progress(0.3);

  const duplicates = new Map<string, ImportedCard[]>();
  for (const card of cards) {
    if (!card.duplicate_of_code || card.taboo_set_id) continue;
    const same = duplicates.get(card.duplicate_of_code);
    if (same) same.push(card);
    else duplicates.set(card.duplicate_of_code, [card]);
  }
  // A back side may also come as a card of its own: it is stored only with its front.
  const backs = new Set(cards.flatMap(({ linked_card }) => linked_card?.code ?? []));
  const kept = cards.filter((card) => card.linked_card || !backs.has(card.code));
  addDerivedData(kept, duplicates);
  return kept;
}

const cardRow = (card: ImportedCard): Bind[] =>
  cardColumns.map(([name, kind]) =>
    name === 'linked_card_id' ? (card.linked_card?.id ?? null) : encode(card[name], kind),
  );

async function insertCards(access: Access, cards: readonly ImportedCard[], progress: Progress) {
  const backs = cards.flatMap(({ linked_card }) => linked_card ?? []);
  const total = cards.length + backs.length;
  const columnNames = cardColumns.map(([name]) => name);
  let done = 0;
  const inserted = (count: number) => {
    done += count;
    progress(0.4 + (0.5 * done) / total);
  };
  // Back sides first, since their fronts refer to them.
  await insertRows(access, 'card', columnNames, backs.map(cardRow), inserted);
  await insertRows(access, 'card', columnNames, cards.map(cardRow), inserted);
}

const TABOO_SET_COLUMNS = ['id', 'code', 'name', 'cardCount', 'active', 'date_start', 'date_update'];

const tabooSetRow = ({ id, code, name, card_count, active, date }: GetCardsQuery['taboo_set'][number]): Bind[] => [
  id,
  code,
  name || null,
  card_count,
  active ? 1 : 0,
  date,
  date,
];

/**
 * Leaves everything as it is when `cache` names the data that the backend has. All writes are one transaction, so a
 * failure at any point keeps the old cards, lists and rules.
 */
export async function syncCards(
  db: Database,
  source: CardSource,
  lang: string,
  cache: CardsCache | undefined,
  progress: Progress,
): Promise<SyncResult> {
  if (cache && (await isCurrent(db, source, lang, cache))) return { kept: true, cache };

  progress(0.2, QUERY_DURATION);
  // A first start opens the database meanwhile. Should that fail, the transaction below tries again and tells why.
  db.countRows().catch(() => {});
  const [answer, rules] = await Promise.all([source.cards(lang), source.rules(lang)]);
  progress(0.2);
  const { official, custom } = readPacks(answer.cycle);
  const cards = await buildCards(
    answer,
    {
      lang,
      encounterSets: names(answer.card_encounter_set),
      packs: new Map([...official, ...custom].map((pack) => [pack.code, pack])),
      cardTypeNames: names(answer.card_type_name),
      subTypeNames: names(answer.card_subtype_name),
      factionNames: names(answer.faction_name),
      typeOrder: typeHeaderOrder(),
      factionOrder: factionHeaderOrder(),
    },
    progress,
  );

  await db.connection.transaction(async (access) => {
    await access.run(sql`DELETE FROM card`);
    await access.run(sql`DELETE FROM encounter_set`);
    await access.run(sql`DELETE FROM taboo_set`);
    await access.run(sql`DELETE FROM rule`);
    progress(0.32);
    await insertRules(access, rules, lang);
    progress(0.38);
    await insertRows(access, 'taboo_set', TABOO_SET_COLUMNS, answer.taboo_set.map(tabooSetRow));
    progress(0.4);
    await insertCards(access, cards, progress);
  });
  progress(0.95);

  const [updated] = answer.all_card_updated;
  const tabooSetIds = answer.taboo_set.map(({ id }: Pick<TabooSet, 'id'>) => id);
  return {
    kept: false,
    cache: {
      cardCount: await db.countRows(),
      lastModified: updated?.cards_updated_at ?? undefined,
      lastModifiedTranslation: updated?.translation_updated_at ?? undefined,
    },
    packs: official,
    customPacks: custom,
    currentTabooSetId: tabooSetIds.length ? Math.max(...tabooSetIds) : undefined,
  };
}
