/*
 * Keeps the website's decks in one section of the data file and applies the rules for changing
 * them. Stored decks aren't edited in place: each write builds new records and ends in one
 * function that stores the whole list, the highest id and the time of change together. An upgrade
 * adds a record and links it with the one before, so the versions of a deck form a chain in which
 * only the last can be saved or upgraded.
 */
import type { DataFile, Section } from '../dataFile';
import { SAMPLE_DECKS } from './sampleDecks';

type Slots = Record<string, number>;

export interface WebsiteDeck {
  id: number;
  user_id: number;
  name: string;
  investigator_code: string;
  slots: Slots;
  sideSlots: Slots;
  ignoreDeckLimitSlots: Slots | null;
  /** JSON. */
  meta: string;
  tags: string;
  taboo_id: number | null;
  problem: string | null;
  description_md: string;
  version: string;
  xp: number | null;
  xp_spent: number | null;
  xp_adjustment: number;
  exile_string: string | null;
  date_creation: string;
  date_update: string;
  previous_deck: number | null;
  next_deck: number | null;
}

interface Stored {
  decks: WebsiteDeck[];
  /**
   * Never falls, so the id of a deleted deck isn't given out again.
   */
  lastId: number;
  /** Whole seconds, as in the header; every change has its own. */
  changed: number;
}

export const USER_ID = 9;

/** Its message is for the user. */
export class Refused extends Error {}

const emptyDeck = (id: number, now = new Date().toISOString()): WebsiteDeck => ({
  id,
  user_id: USER_ID,
  name: '',
  investigator_code: '',
  slots: {},
  sideSlots: {},
  ignoreDeckLimitSlots: null,
  meta: '',
  tags: '',
  taboo_id: null,
  problem: null,
  description_md: '',
  version: '0.1',
  xp: null,
  xp_spent: null,
  xp_adjustment: 0,
  exile_string: null,
  date_creation: now,
  date_update: now,
  previous_deck: null,
  next_deck: null,
});

const seconds = () => Math.floor(Date.now() / 1000);

const firstState = (): Stored => ({
  decks: SAMPLE_DECKS.map((deck, i) => ({ ...emptyDeck(1001 + i, '2026-01-05T12:00:00+00:00'), ...deck })),
  lastId: 1000 + SAMPLE_DECKS.length,
  changed: seconds(),
});

/**
 * A missing field gives undefined, so the caller can choose what to keep, while a malformed one is
 * refused. Arrays fail the constructor test, and JSON `null` throws on reading `constructor`,
 * which the `catch` also turns into a refusal.
 */
function slotsIn(form: URLSearchParams, name: string): Slots | undefined {
  const text = form.get(name);
  if (text === null) return undefined;
  try {
    const slots = JSON.parse(text);
    if (slots.constructor === Object && Object.values(slots).every(Number.isInteger)) return slots;
  } catch {
    // refused below
  }
  throw new Refused(`The field ${name} holds no card counts.`);
}

/** The decks of the deck website, every version a record. Writes answer the id of the deck written. */
export class WebsiteDecks {
  private readonly stored: Section<Stored>;

  constructor(data: DataFile) {
    this.stored = data.section('websiteDecks', firstState);
  }

  get all(): readonly WebsiteDeck[] {
    return this.stored.value.decks;
  }

  get lastModified(): string {
    return new Date(this.stored.value.changed * 1000).toUTCString();
  }

  /**
   * Null finds nothing, so the ends of a chain can be looked up without a check.
   */
  find(id: number | null): WebsiteDeck | undefined {
    return this.all.find((deck) => deck.id === id);
  }

  create(form: URLSearchParams): number {
    const investigator_code = form.get('investigator');
    if (!investigator_code) throw new Refused('A deck needs an investigator.');
    const deck = { ...emptyDeck(this.stored.value.lastId + 1), investigator_code };
    // A missing, zero or unreadable taboo becomes null, since `||` also replaces 0 and NaN.
    this.put({ ...deck, name: form.get('name') || 'New Deck', taboo_id: Number(form.get('taboo')) || null });
    return deck.id;
  }

  save(deck: WebsiteDeck, form: URLSearchParams): number {
    if (deck.next_deck) throw new Refused('This deck has been upgraded. Only its latest version can be changed.');
    const [major, minor] = deck.version.split('.');
    // An empty name keeps the old one, but empty tags, meta or description are stored as empty.
    // The minor version counts as a whole number, so 0.9 is followed by 0.10. A refused slots
    // field throws before anything is stored.
    this.put({
      ...deck,
      name: form.get('name') || deck.name,
      slots: slotsIn(form, 'slots') ?? deck.slots,
      sideSlots: slotsIn(form, 'side') ?? deck.sideSlots,
      // leaving these two out is the only way to clear them
      ignoreDeckLimitSlots: slotsIn(form, 'ignored') ?? null,
      taboo_id: Number(form.get('taboo')) || null,
      meta: form.get('meta') ?? deck.meta,
      tags: form.get('tags') ?? deck.tags,
      problem: form.get('problem') ?? deck.problem,
      description_md: form.get('description_md') ?? deck.description_md,
      xp_spent: Number(form.get('xp_spent') ?? deck.xp_spent) || 0,
      xp_adjustment: Number(form.get('xp_adjustment') ?? deck.xp_adjustment) || 0,
      version: `${major}.${Number(minor) + 1}`,
      date_update: new Date().toISOString(),
    });
    return deck.id;
  }

  upgrade(deck: WebsiteDeck, form: URLSearchParams): number {
    if (deck.next_deck) throw new Refused('This deck has already been upgraded.');
    const id = this.stored.value.lastId + 1;
    const exile_string = form.get('exiles') ?? '';
    const exiled = exile_string.split(',');
    // A code is listed once for each exiled copy: with two copies in the deck, "01016,01016"
    // leaves 0, and the card is dropped below.
    const counts = Object.entries(deck.slots).map(
      ([code, count]) => [code, count - exiled.filter((other) => other === code).length] as const,
    );
    const now = new Date().toISOString();
    // Both records go in one write, so the link is never stored from one side only. With 5 new
    // points, 3 from before, an adjustment of 1 and 2 spent, the new version starts with 7.
    this.put(
      { ...deck, next_deck: id },
      {
        ...deck,
        id,
        slots: Object.fromEntries(counts.filter(([, count]) => count > 0)),
        problem: exile_string ? 'too_few_cards' : deck.problem,
        xp: (Number(form.get('xp')) || 0) + (deck.xp ?? 0) + deck.xp_adjustment - (deck.xp_spent ?? 0),
        xp_spent: 0,
        xp_adjustment: 0,
        exile_string,
        version: `${Number.parseInt(deck.version, 10) + 1}.0`,
        date_creation: now,
        date_update: now,
        previous_deck: deck.id,
      },
    );
    return id;
  }

  delete(deck: WebsiteDeck, allVersions: boolean): number {
    if (deck.next_deck && !allVersions) throw new Refused('Delete the later versions of this deck first.');
    const gone = new Set([deck]);
    // A Set also visits entries added during the loop, so this walks the chain in both directions.
    // It ends because known decks aren't added twice.
    for (const { previous_deck, next_deck } of allVersions ? gone : []) {
      for (const other of [this.find(previous_deck), this.find(next_deck)]) if (other) gone.add(other);
    }
    const left = this.all.filter((other) => !gone.has(other));
    // Deleting the latest version frees the one before it to be changed again.
    this.replace(left.map((other) => (other.next_deck === deck.id ? { ...other, next_deck: null } : other)));
    return deck.id;
  }

  reset(): void {
    // Only the sample decks are taken; the highest id and the time of change still move on from
    // their present values.
    this.replace(firstState().decks);
  }

  private put(...changed: WebsiteDeck[]) {
    // Decks with a known id are replaced and new ones added; either way they move to the end of
    // the list.
    this.replace([...this.all.filter(({ id }) => !changed.some((deck) => deck.id === id)), ...changed]);
  }

  private replace(decks: WebsiteDeck[]) {
    const { lastId, changed } = this.stored.value;
    const highest = decks.reduce((id, deck) => Math.max(id, deck.id), lastId);
    // A second write within the same second still gets a later time: if `changed` is 100 and the
    // clock says 100, 101 is stored. Otherwise a client could be told that its old list is still
    // right.
    this.stored.set({ decks, lastId: highest, changed: Math.max(seconds(), changed + 1) });
  }
}
