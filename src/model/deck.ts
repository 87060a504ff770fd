/** Decks: the stored record, its id and the working copy of an open deck. */

/** Identifies one version of a deck, wherever it is stored. */
export interface DeckId {
  /** Key of the version in the store: a local deck's UUID, or the website's id in decimal. */
  uuid: string;
  /** Kept on this device only. */
  local: boolean;
  /** Id on the deck website; absent for a local deck, like `vodarozer_user`. */
  id?: number;
  vodarozer_user?: number;
  /** Row id on the account backend. */
  serverId?: number;
}

export const INVESTIGATOR_PROBLEM = 'investigator';
export const TOO_MANY_COPIES = 'too_many_copies';
export const INVALID_CARDS = 'invalid_cards';
export const TOO_FEW_CARDS = 'too_few_cards';
export const TOO_MANY_CARDS = 'too_many_cards';
export const DECK_OPTIONS_LIMIT = 'deck_options_limit';
export type DeckProblemType =
  | typeof INVESTIGATOR_PROBLEM
  | typeof TOO_MANY_COPIES
  | typeof INVALID_CARDS
  | typeof TOO_FEW_CARDS
  | typeof TOO_MANY_CARDS
  | typeof DECK_OPTIONS_LIMIT;

/** Card code to number of copies. */
export type Slots = Record<string, number>;

/** Choices made for the deck: option selections, customizations, extra deck, alternate investigator sides. */
export type DeckMeta = Record<string, string>;

/** One version of a deck. Local ones have `uuid`, those of the deck website `id` and `user_id`. */
export interface Deck {
  uuid?: string;
  id?: number;
  local?: boolean;
  user_id?: number;
  name: string;
  investigator_code: string;
  slots: Slots;
  /** Copies that stand outside the deck's size and copy limits. */
  ignoreDeckLimitSlots?: Slots;
  sideSlots?: Slots;
  meta?: DeckMeta;
  /** 0 or absent for no taboo set. */
  taboo_id?: number;
  /** Empty or absent for a valid deck. */
  problem?: string;
  description_md?: string;
  /** Words separated by single blanks. */
  tags?: string;
  /** Major and minor number joined by ".". */
  version?: string;
  /** Experience available to this version. */
  xp?: number;
  spentXp?: number;
  xp_adjustment?: number;
  /** Codes of the cards exiled when this version was made, joined by ",", one entry a copy. */
  exile_string?: string;
  /** ISO 8601, like `date_update`. */
  date_creation: string;
  date_update: string;
  previousDeckId?: DeckId;
  nextDeckId?: DeckId;
  /** Number of earlier versions; set by the store. */
  scenarioCount?: number;
}

/** The deck website knows no fan-made cards. */
export const takesFanMade = (deck: DeckId | undefined): boolean => deck?.local !== false;

export function getDeckId(deck: Pick<Deck, 'uuid' | 'id' | 'local' | 'user_id'>): DeckId {
  if (deck.local) {
    return { uuid: deck.uuid ?? '', local: true };
  }
  return { uuid: `${deck.id}`, local: false, id: deck.id, vodarozer_user: deck.user_id };
}

export type DeckMode = 'view' | 'edit' | 'upgrade';

/** Working copy of a deck that a screen holds open. */
export interface OpenDeckEdits {
  nameChange?: string;
  tagsChange?: string;
  tabooSetChange?: number;
  descriptionChange?: string;
  meta: DeckMeta;
  slots: Slots;
  side: Slots;
  /** Never above the same card's count in `slots`. */
  ignoreDeckLimitSlots: Slots;
  xpAdjustment: number;
  mode: DeckMode;
  /** Only the latest version, and only when the opener allowed it. */
  editable: boolean;
  /** The record that the working copy started from: it tells what is unsaved. */
  saved: Deck;
  /** Saves that the deck website never answered, the latest last. It may have stored them all the same. */
  unanswered?: readonly Deck[];
}

/** The fields of the working copy that screens may set. */
export type DeckEditUpdates = Partial<Omit<OpenDeckEdits, 'editable' | 'saved'>>;

export type DeckCountType = 'slots' | 'side' | 'ignoreDeckLimitSlots' | 'extra' | 'xpAdjustment';
export type DeckCountOperation = 'set' | 'inc' | 'dec';

/** The extra deck that the meta holds as codes joined by ",", one for each copy. */
export function getExtraDeckSlots(meta: DeckMeta): Slots {
  const slots: Slots = {};
  for (const code of (meta.extra_deck ?? '').split(',')) {
    if (code) {
      slots[code] = (slots[code] ?? 0) + 1;
    }
  }
  return slots;
}

/** The inverse of `getExtraDeckSlots`. */
export function encodeExtraDeckSlots(slots: Slots): string {
  return Object.entries(slots)
    .flatMap(([code, count]) => Array<string>(Math.max(count, 0)).fill(code))
    .join(',');
}

/** Words of the tags text, which separates them by commas or blanks; "{}" is an empty list. */
export const parseTags = (tags = ''): string[] => (tags === '{}' ? [] : tags.split(/[,\s]+/).filter((tag) => tag));
