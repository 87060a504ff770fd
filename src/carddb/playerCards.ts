import type { Card, TabooSet } from '@/model/card';
import { isBasicWeakness } from '@/model/cardAccessors';
import { BASIC_WEAKNESS_QUERY_WITH_RBW, c } from './queries';
import { type Sql, sql } from './sql';

type CardsByCode = Map<string, Card>;

/** What every screen may need of the cards without asking: all basic weaknesses, and the taboo lists. */
export interface PlayerCardState {
  /** By taboo list; 0 is playing without one. */
  playerCards: ReadonlyMap<number, { weaknessCards: Readonly<Record<string, Card>> }>;
  tabooSets: readonly TabooSet[];
}

interface CardReader {
  getCards(condition: Sql, tabooSetId: number): Promise<Card[]>;
  getAllVersions(condition: Sql): Promise<Card[]>;
  getTabooSets(): Promise<TabooSet[]>;
}

interface Load {
  codes: Set<string>;
  tabooSetId: number;
  /** The database hasn't been asked yet: more codes can join. */
  open: boolean;
  cards: Promise<Card[]>;
}

/**
 * Whole cards by code and taboo list, read when first asked for. A card that no list changes is in every list's map.
 * After a download everything is read anew: `generation` tells a late answer that its cards are of the old data.
 */
export class PlayerCards {
  state: PlayerCardState | undefined;
  private cache = new Map<number, CardsByCode>([[0, new Map()]]);
  private generation = 0;
  private loads: Load[] = [];
  private readonly listeners = new Set<() => void>();

  constructor(private readonly db: CardReader) {}

  onChange(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** What is here already, without asking the database. */
  getExistingCards(tabooSetId: number): ReadonlyMap<string, Card> {
    return this.cache.get(tabooSetId) ?? new Map();
  }

  /** Every asked card that the database has, by its code. */
  async getPlayerCards(codes: readonly string[], tabooSetId: number): Promise<Record<string, Card>> {
    const cards = this.cardsOf(tabooSetId);
    const missing = new Set(codes.filter((code) => !cards.has(code)));
    const waitFor: Load[] = [];
    for (const load of this.loads) {
      if (load.tabooSetId !== tabooSetId || ![...missing].some((code) => load.codes.has(code))) continue;
      waitFor.push(load);
      for (const code of load.codes) missing.delete(code);
    }
    if (missing.size) waitFor.push(this.load(missing, tabooSetId));
    const loaded = new Map(
      (await Promise.all(waitFor.map((load) => load.cards))).flat().map((card) => [card.code, card]),
    );
    return Object.fromEntries(
      codes.flatMap((code) => {
        const card = loaded.get(code) ?? cards.get(code);
        return card ? [[code, card]] : [];
      }),
    );
  }

  /** Takes in cards that a screen has read by a query of its own. */
  storePlayerCards(cards: readonly Card[]): void {
    for (const card of cards) this.store(card);
  }

  /** Reads the weaknesses and lists anew and forgets all other cards; for the start and after each download. */
  async reload(): Promise<void> {
    this.generation += 1;
    this.cache = new Map([[0, new Map()]]);
    this.loads = [];
    const { generation } = this;
    const [tabooSets, cards] = await Promise.all([
      this.db.getTabooSets(),
      this.db.getAllVersions(BASIC_WEAKNESS_QUERY_WITH_RBW),
    ]);
    if (generation !== this.generation) return;
    const changed = new Map<number, Record<string, Card>>([[0, {}]]);
    for (const card of cards.filter(isBasicWeakness)) {
      const id = card.taboo_set_id ?? 0;
      changed.set(id, { ...changed.get(id), [card.code]: card });
    }
    const printed = { weaknessCards: changed.get(0) ?? {} };
    this.state = {
      tabooSets,
      playerCards: new Map(
        [...new Set([0, ...changed.keys(), ...tabooSets.map(({ id }) => id)])].map((id) => {
          const own = id ? changed.get(id) : undefined;
          return [id, own ? { weaknessCards: { ...printed.weaknessCards, ...own } } : printed];
        }),
      ),
    };
    for (const listener of [...this.listeners]) listener();
  }

  /** Screens ask for many decks in one go: all that comes in one turn makes one query. */
  private load(codes: ReadonlySet<string>, tabooSetId: number): Load {
    const joined = this.loads.find((load) => load.open && load.tabooSetId === tabooSetId);
    if (joined) {
      for (const code of codes) joined.codes.add(code);
      return joined;
    }
    const { generation } = this;
    const load: Load = { codes: new Set(codes), tabooSetId, open: true, cards: Promise.resolve([]) };
    load.cards = Promise.resolve().then(async () => {
      load.open = false;
      const read = await this.db.getCards(sql`${c.code} IN (${[...load.codes]})`, tabooSetId);
      if (generation === this.generation) for (const card of read) this.store(card, tabooSetId);
      return read;
    });
    this.loads.push(load);
    const end = () => {
      this.loads = this.loads.filter((other) => other !== load);
    };
    load.cards.then(end, end);
    return load;
  }

  /** A list that is no longer served has the printed cards, which belong to list 0. */
  private store(card: Card, tabooSetId = card.taboo_set_id ?? 0): void {
    if (card.taboo_set_id === undefined) for (const cards of this.cache.values()) cards.set(card.code, card);
    else this.cardsOf(tabooSetId).set(card.code, card);
  }

  /** A new list's map starts with the cards that no list changes. */
  private cardsOf(tabooSetId: number): CardsByCode {
    let cards = this.cache.get(tabooSetId);
    if (!cards) {
      const printed = this.cache.get(0) ?? new Map<string, Card>();
      cards = new Map([...printed].filter(([, card]) => card.taboo_set_id === undefined));
      this.cache.set(tabooSetId, cards);
    }
    return cards;
  }
}
