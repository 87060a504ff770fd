/*
 * Turns the slots and meta of a deck into everything that screens show: rows in groups, counts,
 * statistics, experience, problems and changes. `parseBasicDeck` unpacks a saved deck for
 * `parseDeck`, which first settles the investigator, the customizations and the validation,
 * because the rows depend on all three. One list of validated rows is then divided into normal and
 * special ones, while most figures are read from the undivided list. The extra deck repeats the
 * same steps with its own slots and validation. Nothing is kept between calls.
 */
import type { Card, CardsMap } from '@/model/card';
import { custom } from '@/model/cardAccessors';
import { JIM_VENGEFUL_SHADE_CODE, PARALLEL_JIM_CODE } from '@/model/cardCodes';
import {
  PLAYER_FACTION_CODES,
  type PlayerFactionCode,
  SKILLS,
  type Skill,
  SLOTS,
  type SlotCode,
} from '@/model/cardTerms';
import { withCustomizations } from '@/model/customizations';
import { type Deck, type DeckId, type DeckMeta, getDeckId, getExtraDeckSlots, type Slots } from '@/model/deck';
import { type DeckCardRow, isSpecialCard, type SplitCards, splitCards } from './cardRows';
import { getDeckChanges, lockedCopies } from './changes';
import { type Customizations, getCards, parseCustomizations } from './customizations';
import type { DeckChanges } from './deckChanges';
import { calculateTotalXp } from './experience';
import { costHistogram, factionCount, slotCount, sumSkillIcons } from './statistics';
import { type DeckProblem, DeckValidation } from './validation';

/** One version of a deck as screens show it. */

export interface ParsedDeck {
  /** Absent, like `deck`, for a deck not yet saved. */
  id?: DeckId;
  /** The side whose rules the deck follows. */
  investigator: Card;
  investigatorFront: Card;
  investigatorBack: Card;
  /**
   * The saved version; `slots` and `ignoreDeckLimitSlots` may differ from it while the deck is
   * being edited.
   */
  deck?: Deck;
  slots: Slots;
  /**
   * How many of the copies in `slots` are outside the deck limit; they are part of that quantity
   * and don't add to it.
   */
  ignoreDeckLimitSlots: Slots;
  customizations: Customizations;
  /**
   * Without special cards and copies outside the deck limit: three copies of an ordinary card, one
   * of them outside, count as 2.
   */
  normalCardCount: number;
  /** The size that the deck has to have. */
  deckSize: number;
  /** With special cards and copies outside the deck limit. */
  totalCardCount: number;
  /**
   * What the cards cost in total, those of the extra deck included.
   */
  experience: number;
  availableExperience: number;
  packs: number;
  /**
   * A card of several classes counts under each of them: two copies of a guardian and seeker card
   * give [2, 0] for both.
   */
  factionCounts: Record<PlayerFactionCode, [multi: number, single: number]>;
  /** Copies at the costs "X" and "-", then 0 to 10. */
  costHistogram: number[];
  slotCounts: Record<SlotCode, number>;
  skillIconCounts: Record<Skill, number>;
  /**
   * May hold rows with quantity 0, for cards that only the saved or the previous version has.
   */
  normalCards: SplitCards;
  specialCards: SplitCards;
  sideCards: SplitCards;
  /** Absent, like the other fields of the extra deck, for investigators without one. */
  extraCards?: SplitCards;
  extraDeckSize?: number;
  extraNormalCardCount?: number;
  extraProblem?: DeckProblem;
  /** Absent without a previous version, or where that one can't be read. */
  changes?: DeckChanges;
  /** What this version spent; as it was stored where it can't be costed. */
  spentXp: number;
  /** Absent for a valid deck. */
  problem?: DeckProblem;
  /** Some option allows only so many cards. */
  limitedSlots: boolean;
  customContent: boolean;
  /** Permanent cards of the previous version that can't be taken out. */
  lockedPermanents: Slots;
}

/**
 * The slots and meta are what gets parsed. `deck` is the saved version to compare them with;
 * without it the result has no id and no changes.
 */
export interface DeckToParse {
  investigatorCode: string;
  meta: DeckMeta;
  slots: Slots;
  ignoreDeckLimitSlots: Slots;
  sideSlots: Slots | undefined;
  /** Has to hold every card that the deck, its previous version and its customizations name. */
  cards: CardsMap;
  listSeparator: string;
  previousDeck?: Deck;
  xpAdjustment?: number;
  deck?: Deck;
}

/** Parses a saved deck as it is. */
export function parseBasicDeck(
  deck: Deck | undefined,
  cards: CardsMap,
  listSeparator: string,
  previousDeck?: Deck,
): ParsedDeck | undefined {
  return (
    deck &&
    parseDeck({
      investigatorCode: deck.investigator_code,
      meta: deck.meta ?? {},
      slots: deck.slots ?? {},
      ignoreDeckLimitSlots: deck.ignoreDeckLimitSlots ?? {},
      sideSlots: deck.sideSlots ?? {},
      cards,
      listSeparator,
      previousDeck,
      xpAdjustment: deck.xp_adjustment,
      deck,
    })
  );
}

/** Nothing while the investigator's card is missing. */
export function parseDeck(toParse: DeckToParse): ParsedDeck | undefined {
  const { investigatorCode, meta, slots, ignoreDeckLimitSlots, sideSlots, cards, listSeparator } = toParse;
  const { previousDeck, deck } = toParse;
  // The back decides the rules, and also whether there is an extra deck. The front is only looked
  // up for display, and falls back to this card if it is unknown.
  const backCode = meta.alternate_back || investigatorCode;
  const investigator = cards[backCode];
  if (!investigator) return undefined;

  // Has to come first: the problem, the rows, the changes and the experience all depend on the
  // customizations.
  const [customizations, previousCustomizations] = parseCustomizations(
    meta,
    slots,
    cards,
    previousDeck?.meta,
    previousDeck?.slots,
  );
  const split = (rows: DeckCardRow[]) => splitCards(rows, listSeparator, customizations, cards);

  const validation = new DeckValidation(investigator, slots, meta);
  // The problem concerns the deck as a whole. The rows need it too, as it names cards that are
  // invalid only in combination with others.
  const problem = validation.getProblem(getCards(cards, slots, ignoreDeckLimitSlots, listSeparator, customizations));
  // The codes of the saved and the previous version are added so that a card taken out keeps a
  // row, with quantity 0.
  const rows = validatedRows({
    codes: sortedCodes([slots, deck?.slots, previousDeck?.slots], cards),
    slots,
    ignoreDeckLimitSlots,
    cards,
    listSeparator,
    customizations,
    validation,
    problem,
  });
  // One row can end up in both lists: with three copies, one of them outside the deck limit,
  // `special` gets 1 and `normal` gets 2.
  const special = rows.flatMap((row) => specialRow(row, cards[row.id], ignoreDeckLimitSlots[row.id] ?? 0));
  const normal = rows.flatMap((row) => normalRow(row, cards[row.id], ignoreDeckLimitSlots[row.id] ?? 0));

  const changes =
    deck &&
    getDeckChanges({
      cards,
      validation,
      deck,
      meta,
      slots,
      ignoreDeckLimitSlots,
      listSeparator,
      customizations,
      previousDeck,
      previousCustomizations,
    });
  const hasExtraDeck = backCode === PARALLEL_JIM_CODE;
  // The slots of the extra deck are stored in the meta and not in `slots`, so their experience has
  // to be added separately.
  const extraXp = hasExtraDeck ? calculateTotalXp(cards, getExtraDeckSlots(meta), {}, customizations) : 0;

  // The statistics and the total read `rows`, where a card has a single row with its full
  // quantity. Reading `normal` instead would lose the special cards.
  return {
    id: deck && getDeckId(deck),
    investigator,
    investigatorFront: cards[meta.alternate_front || investigatorCode] ?? investigator,
    investigatorBack: investigator,
    deck,
    slots,
    ignoreDeckLimitSlots,
    customizations,
    normalCardCount: sumQuantities(normal),
    deckSize: validation.getDeckSize(),
    totalCardCount: sumQuantities(rows),
    experience: calculateTotalXp(cards, slots, ignoreDeckLimitSlots, customizations) + extraXp,
    availableExperience: (deck?.xp ?? 0) + (toParse.xpAdjustment ?? 0),
    packs: new Set(rows.map(({ id }) => cards[id]?.pack_code)).size,
    factionCounts: recordOf(PLAYER_FACTION_CODES, (faction) => factionCount(rows, cards, faction)),
    costHistogram: costHistogram(rows, cards),
    slotCounts: recordOf(SLOTS, (slot) => slotCount(rows, cards, slot)),
    skillIconCounts: recordOf(SKILLS, (skill) => sumSkillIcons(rows, cards, skill)),
    normalCards: split(normal),
    specialCards: split(special),
    sideCards: split(sideRows(sideSlots, deck, cards)),
    ...(hasExtraDeck && parseExtraDeck(toParse, investigator, customizations, split)),
    changes,
    spentXp: changes?.spentXp ?? deck?.spentXp ?? 0,
    problem,
    limitedSlots: validation.deckOptions().some(({ limit, trait }) => limit && !trait?.includes('Covenant')),
    customContent: [...normal, ...special].some((row) => row.custom),
    lockedPermanents: lockedPermanents(deck, previousDeck, cards),
  };
}

type ParsedExtraDeck = Pick<ParsedDeck, 'extraCards' | 'extraDeckSize' | 'extraNormalCardCount' | 'extraProblem'>;

function parseExtraDeck(
  { meta, cards, listSeparator, deck, previousDeck }: DeckToParse,
  investigator: Card,
  customizations: Customizations,
  split: (rows: DeckCardRow[]) => SplitCards,
): ParsedExtraDeck {
  const slots = getExtraDeckSlots(meta);
  // The same investigator, but judged by the side deck's size and options. The validation of the
  // main deck can't be reused, as it was made for other slots.
  const validation = new DeckValidation(investigator, slots, meta, { side_deck: true });
  const problem = validation.getProblem(getCards(cards, slots, {}, listSeparator, customizations));
  // Earlier versions keep their extra deck in their own meta; a version that is absent is read as
  // an empty meta.
  const earlier = [deck, previousDeck].map((version) => getExtraDeckSlots(version?.meta ?? {}));
  const rows = validatedRows({
    codes: sortedCodes([slots, ...earlier], cards),
    slots,
    ignoreDeckLimitSlots: {},
    cards,
    listSeparator,
    customizations,
    validation,
    problem,
  });
  // The one card left out of the count still has its row among `extraCards`.
  return {
    extraCards: split(rows),
    extraDeckSize: validation.getDeckSize(),
    extraNormalCardCount: sumQuantities(rows.filter(({ id }) => id !== JIM_VENGEFUL_SHADE_CODE)),
    extraProblem: problem,
  };
}

/** Every known code once, by name and level. Codes of earlier versions stay, so that removed cards can be seen. */
function sortedCodes(slotMaps: (Slots | undefined)[], cards: CardsMap): string[] {
  const codes = new Set(slotMaps.flatMap((slots) => Object.keys(slots ?? {})));
  // Names are compared by character code and not by the rules of a language. Cards of the same
  // name go from low to high level, where a missing level counts as 0. Codes without a card are
  // dropped.
  return [...codes]
    .flatMap((code) => {
      const card = cards[code];
      return card ? { code, name: card.name, level: card.xp ?? 0 } : [];
    })
    .sort((a, b) => (a.name < b.name ? -1 : a.name > b.name ? 1 : a.level - b.level))
    .map(({ code }) => code);
}

interface RowsToValidate {
  codes: string[];
  slots: Slots;
  ignoreDeckLimitSlots: Slots;
  cards: CardsMap;
  listSeparator: string;
  customizations: Customizations;
  validation: DeckValidation;
  problem: DeckProblem | undefined;
}

function validatedRows(deck: RowsToValidate): DeckCardRow[] {
  // Without a problem this is an empty set, and each row is judged by its own card alone.
  const invalidCodes = new Set(deck.problem?.invalidCards.map(({ code }) => code));
  return deck.codes.flatMap((id) => {
    const original = deck.cards[id];
    if (!original) return [];
    // Options and limits are checked against the customized card, because a customization may
    // change what they look at.
    const card = withCustomizations(original, deck.listSeparator, deck.customizations[id]);
    const quantity = deck.slots[id] ?? 0;
    // Three copies with one outside the limit leave 2 to compare. A removed card comes to 0, so a
    // missing `deck_limit`, which counts as 0, doesn't make its row invalid.
    const limitedCopies = quantity - (deck.ignoreDeckLimitSlots[id] ?? 0);
    return {
      id,
      quantity,
      invalid:
        !deck.validation.canIncludeCard(card) ||
        invalidCodes.has(id) ||
        (limitedCopies > 0 && limitedCopies > (card.deck_limit ?? 0)),
      limited: deck.validation.isCardLimited(card),
      custom: custom(original),
    };
  });
}

function specialRow(row: DeckCardRow, card: Card | undefined, ignored: number): DeckCardRow[] {
  // Copies outside the deck limit are listed here even if the card is an ordinary one.
  if (ignored > 0) return [{ ...row, quantity: ignored, ignoreCount: true }];
  return isSpecialCard(card) ? [row] : [];
}

function normalRow(row: DeckCardRow, card: Card | undefined, ignored: number): DeckCardRow[] {
  if (isSpecialCard(card)) return [];
  // A row with quantity 0 passes here as well, which keeps removed cards in sight.
  if (ignored <= 0) return [row];
  // If all copies are outside the limit, the special row already shows them.
  return row.quantity > ignored ? [{ ...row, quantity: row.quantity - ignored }] : [];
}

function sideRows(slots: Slots | undefined, deck: Deck | undefined, cards: CardsMap): DeckCardRow[] {
  if (!slots) return [];
  // Side cards aren't validated. Those of the saved deck are added so that removed ones remain as
  // rows with quantity 0.
  return sortedCodes([deck?.sideSlots, slots], cards).map((id) => ({
    id,
    quantity: slots[id] ?? 0,
    invalid: false,
    limited: false,
  }));
}

function lockedPermanents(deck: Deck | undefined, previous: Deck | undefined, cards: CardsMap): Slots {
  return Object.fromEntries(
    Object.keys(previous?.slots ?? {}).flatMap((code) => {
      const card = cards[code];
      // Asked for each card of the previous version, as a locked card may be gone from the current
      // slots.
      const locked = card && lockedCopies(card, deck, previous);
      return locked ? [[code, locked]] : [];
    }),
  );
}

const sumQuantities = (rows: readonly DeckCardRow[]) => rows.reduce((sum, { quantity }) => sum + quantity, 0);

/**
 * The cast holds only if `keys` lists every member of `K`; a key left out would be undefined at
 * runtime in spite of the type.
 */
const recordOf = <K extends string, V>(keys: readonly K[], read: (key: K) => V) =>
  Object.fromEntries(keys.map((key) => [key, read(key)])) as Record<K, V>;
