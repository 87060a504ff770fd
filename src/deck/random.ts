import type { Card, CardsMap } from '@/model/card';
import { originalCode } from '@/model/cardAccessors';
import { INVESTIGATOR_SIDE_CARDS, JOE_DIAMOND_CODE, LOLA_CODE, SUZI_CODE, THE_INSANE_CODE } from '@/model/cardCodes';
import { CORE_FACTION_CODES, type CoreFactionCode } from '@/model/cardTerms';
import { type Collection, collectionDeckLimit } from '@/model/collection';
import { type DeckMeta, type Slots, TOO_FEW_CARDS } from '@/model/deck';
import { getCards } from './customizations';
import { DeckValidation } from './validation';

/** Random cards for a deck: a whole deck at once, or a hand of cards to draft from. */

/** A number from 0 up to, and never, 1. */
export type RandomSource = () => number;

/** The cards to pick from, and how many copies of them the user owns. */
export interface CardPool {
  /** Codes that may be picked, each at most once. */
  codes: readonly string[];
  cards: CardsMap;
  inCollection: Collection;
  ignoreCollection: boolean;
}

/** A further condition that the next cards have to meet. */
type CardTest = (card: Card) => boolean;

export function shuffle<T>(items: readonly T[], random: RandomSource): T[] {
  const shuffled = [...items];
  for (let i = shuffled.length - 1; i > 0; i--) {
    const j = Math.floor(random() * (i + 1));
    [shuffled[i], shuffled[j]] = [shuffled[j] as T, shuffled[i] as T];
  }
  return shuffled;
}

/** Cards that Lola and Suzi need of each of their classes. */
const CLASS_QUOTA = 7;
const LOLA_CLASSES = 3;
const SUZI_CLASSES = 5;
const INSIGHT_EVENT_QUOTA = 11;

const classesOf = (card: Card) => [card.faction_code, card.faction2_code, card.faction3_code];
const isInsightEvent = (card: Card) =>
  card.type_code === 'event' && !!card.real_traits_normalized?.includes('#insight#');

/** How many cards are missing until the leading classes all meet their quota, and which of them are short. */
function getFactionLimitsCounts(
  cards: readonly Card[],
  classes: number,
  random: RandomSource,
): [needed: number, short: Set<string>] {
  const countOf = (faction: CoreFactionCode) => cards.filter((card) => classesOf(card).includes(faction)).length;
  const short = shuffle(CORE_FACTION_CODES, random)
    .map((faction) => ({ faction, count: countOf(faction) }))
    .sort((a, b) => b.count - a.count)
    .slice(0, classes)
    .filter(({ count }) => count < CLASS_QUOTA);
  return [short.reduce((sum, { count }) => sum + CLASS_QUOTA - count, 0), new Set(short.map(({ faction }) => faction))];
}

/** A test once the places left in the deck are all needed to meet the investigator's quota. */
function getSpecialInvestigatorPredicate(
  validation: DeckValidation,
  cards: readonly Card[],
  random: RandomSource,
): CardTest | undefined {
  const code = originalCode(validation.investigator);
  const placesLeft = () => {
    const free = cards.filter((card) => !card.permanent && !card.subtype_code && !card.restrictions_investigator);
    return validation.getDeckSize() - free.length;
  };
  if (code === LOLA_CODE || code === SUZI_CODE) {
    const classes = code === LOLA_CODE ? LOLA_CLASSES : SUZI_CLASSES;
    const left = placesLeft();
    if (classes * CLASS_QUOTA < left) return undefined;
    const [needed, short] = getFactionLimitsCounts(cards, classes, random);
    if (needed < left) return undefined;
    return (card) => classesOf(card).some((faction) => !!faction && short.has(faction));
  }
  if (code === JOE_DIAMOND_CODE) {
    const missing = INSIGHT_EVENT_QUOTA - cards.filter(isInsightEvent).length;
    return missing > 0 && missing >= placesLeft() ? isInsightEvent : undefined;
  }
  return undefined;
}

/** One card that the deck can take, and the codes that weren't refused on the way to it. */
function pickCard(
  validation: DeckValidation,
  test: CardTest | undefined,
  pool: CardPool,
  chosen: readonly Card[],
  random: RandomSource,
): [card: Card | undefined, codes: string[]] {
  const codes = [...pool.codes];
  while (codes.length) {
    const index = Math.floor(random() * codes.length);
    const card = pool.cards[codes[index] ?? ''];
    if (card && (!test || test(card)) && canAdd(validation, card, pool, chosen)) return [card, codes];
    codes.splice(index, 1);
  }
  return [undefined, codes];
}

function canAdd(validation: DeckValidation, card: Card, pool: CardPool, chosen: readonly Card[]): boolean {
  const { slots } = validation;
  const count = slots[card.code] ?? 0;
  if (count >= collectionDeckLimit(card, pool.inCollection, pool.ignoreCollection)) return false;
  // The card itself may change the rules, so they are asked with the card in the deck.
  slots[card.code] = count + 1;
  const fitting = fits(validation, card, chosen);
  if (count) slots[card.code] = count;
  else delete slots[card.code];
  return fitting;
}

function fits(validation: DeckValidation, card: Card, chosen: readonly Card[]): boolean {
  // Most cards are refused for themselves, which is found out without going through the whole deck. Only the insane
  // investigator's options look at the other cards.
  if (validation.investigator.code !== THE_INSANE_CODE && !validation.canIncludeCard(card)) return false;
  const problem = validation.getProblem([...chosen, card], true);
  return !problem || problem.reason === TOO_FEW_CARDS || problem.investigatorReason === 'atleast';
}

export interface RandomDeck {
  investigatorCode: string;
  /** The card whose rules the deck follows. */
  investigator: Card;
  meta: DeckMeta;
  pool: CardPool;
  /** Build the extra deck. */
  mode?: 'extra';
  random: RandomSource;
  /** Awaited after every card: lets the interface go on. */
  pause?: () => Promise<void>;
}

/**
 * Fills an empty deck, without the investigator's required cards and weaknesses. It isn't complete when the pool ran out
 * before; the slots then hold what was picked.
 */
export async function randomDeck({
  investigatorCode,
  investigator,
  meta,
  pool,
  mode,
  random,
  pause,
}: RandomDeck): Promise<[slots: Slots, complete: boolean]> {
  const slots: Slots = {};
  const chosen: Card[] = [];
  const validation = new DeckValidation(investigator, slots, meta, {
    random_deck: true,
    side_deck: mode === 'extra',
  });
  let { codes } = pool;
  while (validation.getDrawDeckSize(chosen) < validation.getDeckSize()) {
    const test = getSpecialInvestigatorPredicate(validation, chosen, random);
    const [card, left] = pickCard(validation, test, { ...pool, codes }, chosen, random);
    if (!card) return [slots, false];
    codes = left;
    chosen.push(card);
    slots[card.code] = (slots[card.code] ?? 0) + 1;
    await pause?.();
  }
  if (mode === 'extra') return [slots, true];

  const sides = [
    INVESTIGATOR_SIDE_CARDS[meta.alternate_front || investigatorCode]?.front,
    INVESTIGATOR_SIDE_CARDS[meta.alternate_back || investigatorCode]?.back,
  ];
  for (const side of sides) {
    for (const code of shuffle(side?.codes ?? [], random).slice(0, side?.min)) slots[code] = 1;
  }
  return [slots, true];
}

interface DraftHand {
  /** The card whose rules the deck follows. */
  investigator: Card;
  meta: DeckMeta;
  slots: Slots;
  ignoreDeckLimitSlots: Slots;
  handSize: number;
  pool: CardPool;
  /** Every card of the deck. */
  deckCards: CardsMap;
  listSeparator: string;
  /** Judge the cards for the extra deck. */
  mode?: 'extra';
  random: RandomSource;
}

/**
 * Different cards, each of which the deck can take as it is now. Draw every hand from the whole pool: what doesn't fit
 * today may fit once the deck has changed.
 */
export function getDraftCards({
  investigator,
  meta,
  slots,
  ignoreDeckLimitSlots,
  handSize,
  pool,
  deckCards,
  listSeparator,
  mode,
  random,
}: DraftHand): Card[] {
  const validation = new DeckValidation(investigator, { ...slots }, meta, { side_deck: mode === 'extra' });
  const chosen = getCards({ ...pool.cards, ...deckCards }, slots, ignoreDeckLimitSlots, listSeparator, {});
  const test = getSpecialInvestigatorPredicate(validation, chosen, random);
  const hand: Card[] = [];
  let { codes } = pool;
  while (hand.length < handSize) {
    const [card, left] = pickCard(validation, test, { ...pool, codes }, chosen, random);
    if (!card) break;
    hand.push(card);
    codes = left.filter((code) => code !== card.code);
  }
  return hand;
}
