import type { GetCardsQuery } from '@/backend/api.generated';
import type { CardsCache } from '@/model/actions';
import type { Pack } from '@/model/card';
import { factionHeaderOrder, typeHeaderOrder } from './headers';
import { addDerivedData, type ImportContext, type ImportedCard, importCard } from './importCard';
import { cardColumns, checkValue, encode, type Insert, insertsOf } from './schema';
import type { Bind } from './sql';

/** Turns the backend's answer to a download into the statements that store it. */

export interface PreparedCards {
  packs: Pack[];
  customPacks: Pack[];
  currentTabooSetId?: number;
  version: Omit<CardsCache, 'cardCount'>;
  /** In all statements together. */
  rows: number;
  inserts: Iterable<Insert> | AsyncIterable<Insert>;
}

const CARDS_AT_ONCE = 500;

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

/** A card that can't be read is left out: all others must not wait for its correction. */
async function readCards(answer: GetCardsQuery, context: ImportContext, rest?: () => Promise<void>) {
  const cards: ImportedCard[] = [];
  for (const [i, served] of answer.all_card.entries()) {
    if (i % CARDS_AT_ONCE === 0) await rest?.();
    try {
      const card = importCard(served, context);
      for (const side of [card, card.linked_card]) if (side) checkCard(side);
      cards.push(card);
    } catch (error) {
      console.warn(`The card ${served?.code} is left out:`, error);
    }
  }
  return cards;
}

function checkCard(card: ImportedCard) {
  for (const [name, kind] of cardColumns) if (name !== 'linked_card_id') checkValue(card[name], name, kind);
}

function withDerivedData(cards: readonly ImportedCard[]) {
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

function* insertAll(answer: GetCardsQuery, fronts: readonly ImportedCard[], backs: readonly ImportedCard[]) {
  const columnNames = cardColumns.map(([name]) => name);
  yield* insertsOf('taboo_set', TABOO_SET_COLUMNS, answer.taboo_set, tabooSetRow);
  // Back sides first, since their fronts refer to them.
  yield* insertsOf('card', columnNames, backs, cardRow);
  yield* insertsOf('card', columnNames, fronts, cardRow);
}

/** Titles of sections come in the app's present language. `rest` lets others work between two pieces. */
export async function prepareCards(
  answer: GetCardsQuery,
  lang: string,
  rest?: () => Promise<void>,
): Promise<PreparedCards> {
  const { official, custom } = readPacks(answer.cycle);
  const cards = await readCards(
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
    rest,
  );
  const fronts = withDerivedData(cards);
  const backs = fronts.flatMap(({ linked_card }) => linked_card ?? []);
  const [updated] = answer.all_card_updated;
  const tabooSetIds = answer.taboo_set.map(({ id }) => id);
  return {
    packs: official,
    customPacks: custom,
    currentTabooSetId: tabooSetIds.length ? Math.max(...tabooSetIds) : undefined,
    version: {
      lastModified: updated?.cards_updated_at ?? undefined,
      lastModifiedTranslation: updated?.translation_updated_at ?? undefined,
    },
    rows: answer.taboo_set.length + fronts.length + backs.length,
    inserts: insertAll(answer, fronts, backs),
  };
}
