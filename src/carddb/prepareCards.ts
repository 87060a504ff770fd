import type { GetCardsQuery } from '@/backend/api.generated';
import type { CardsCache } from '@/model/actions';
import type { Pack } from '@/model/card';
import { factionHeaderOrder, typeHeaderOrder } from './headers';
import { type ImportContext, type ImportedCard, importCard } from './importCard';
import { listedIn, type Outlines, relationsOf } from './relations';
import { cardColumns, cardRow, type Insert, insertsOf } from './schema';
import type { ServedCard } from './servedCard';
import type { Bind } from './sql';

/** Turns the backend's answer to a download into the statements that store it. */

export interface PreparedCards<Inserts = Iterable<Insert>> {
  packs: Pack[];
  customPacks: Pack[];
  currentTabooSetId?: number;
  version: Omit<CardsCache, 'cardCount'>;
  /** In all statements together, if every card can be read. */
  rows: number;
  inserts: Inserts;
}

const CARDS_AT_ONCE = 25;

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

/** A card's row, and that of its other side. */
interface CardRows {
  front: Bind[];
  back?: Bind[];
}

/** Reads cards one by one. One that can't be stored is left out: all others must not wait for its correction. */
function cardReader(context: ImportContext, complete: (card: ImportedCard) => void) {
  const known = new Set<string>();
  return (served: ServedCard): CardRows[] => {
    try {
      const card = importCard(served, context);
      const sides = card.linked_card ? [card, card.linked_card] : [card];
      const versions = sides.flatMap(({ code, taboo_set_id }) =>
        taboo_set_id === undefined ? [] : `${taboo_set_id} ${code}`,
      );
      for (const side of sides) complete(side);
      card.linked_card_id = card.linked_card?.id;
      const [front = [], back] = sides.map(cardRow);
      if (versions.some((version) => known.has(version))) throw new Error('Its taboo list has it twice.');
      for (const version of versions) known.add(version);
      return [{ front, back }];
    } catch (error) {
      console.warn(`The card ${served?.code} is left out:`, error);
      return [];
    }
  };
}

/**
 * A back side may also come as a card of its own: it is stored only with its front. Cards of one type go together, since
 * they leave the same columns empty.
 */
function cardsToStore(cards: readonly ServedCard[]): ServedCard[] {
  const backs = new Set(cards.flatMap((card) => card?.linked_card?.code ?? []));
  const byType = new Map<string, ServedCard[]>();
  for (const card of cards) {
    if (card?.linked_card || !backs.has(card?.code)) listedIn(byType, card?.type_code, card);
  }
  return [...byType.values()].flat();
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

function* insertAll(
  answer: GetCardsQuery,
  cards: readonly ServedCard[],
  read: (served: ServedCard) => CardRows[],
): Generator<Insert> {
  const columnNames = cardColumns.map(([name]) => name);
  yield* insertsOf('taboo_set', TABOO_SET_COLUMNS, answer.taboo_set.map(tabooSetRow));
  for (let i = 0; i < cards.length; i += CARDS_AT_ONCE) {
    const rows = cards.slice(i, i + CARDS_AT_ONCE).flatMap(read);
    // Back sides first, since their fronts refer to them.
    const backs = rows.flatMap(({ back }) => (back ? [back] : []));
    yield* insertsOf('card', columnNames, backs);
    const fronts = rows.map(({ front }) => front);
    yield* insertsOf('card', columnNames, fronts);
  }
}

/**
 * Cards are read as their statements are taken. Titles of sections come in the language that texts are built in. `outlines` are
 * those made while the answer arrived.
 */
export async function prepareCards(
  answer: GetCardsQuery,
  lang: string,
  outlines: Outlines = new Map(),
): Promise<PreparedCards> {
  const { official, custom } = readPacks(answer.cycle);
  const packs = new Map([...official, ...custom].map((pack) => [pack.code, pack]));
  const cards = cardsToStore(answer.all_card);
  const read = cardReader(
    {
      lang,
      encounterSets: names(answer.card_encounter_set),
      packs,
      cardTypeNames: names(answer.card_type_name),
      subTypeNames: names(answer.card_subtype_name),
      factionNames: names(answer.faction_name),
      typeOrder: typeHeaderOrder(),
      factionOrder: factionHeaderOrder(),
      outlines,
    },
    relationsOf(answer.all_card, cards, packs, outlines),
  );
  const [updated] = answer.all_card_updated;
  const tabooSetIds = answer.taboo_set.map(({ id }) => id);
  return {
    packs: official,
    customPacks: custom,
    currentTabooSetId: tabooSetIds.length ? Math.max(...tabooSetIds) : undefined,
    version: {
      servedCount: updated?.card_count ?? undefined,
      lastModified: updated?.cards_updated_at ?? undefined,
      lastModifiedTranslation: updated?.translation_updated_at ?? undefined,
    },
    rows: answer.taboo_set.length + cards.length + cards.filter((card) => card?.linked_card).length,
    inserts: insertAll(answer, cards, read),
  };
}
