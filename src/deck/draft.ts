import { getExtraDeckSlots, INVESTIGATOR_PROBLEM, TOO_FEW_CARDS } from '@/model/deck';
import { type DeckToParse, type ParsedDeck, parseDeck } from './parse';
import { type CardPool, getDraftCards, type RandomSource } from './random';

/** Drafting: a deck grows card by card, each chosen out of a hand of random cards. */

/** Why a deck takes no more cards: it has all it needs, or something else has to be mended first. */
export type DraftObstacle = 'full' | 'invalid';

export function draftObstacle(deck: ParsedDeck, mode?: 'extra'): DraftObstacle | undefined {
  const problem = mode ? deck.extraProblem : deck.problem;
  if (!problem) return 'full';
  if (problem.reason === TOO_FEW_CARDS) return undefined;
  if (mode || problem.reason !== INVESTIGATOR_PROBLEM) return 'invalid';
  // what the investigator asks for can still come, as long as there is room for it
  return deck.normalCardCount < deck.deckSize ? undefined : 'full';
}

interface HandToDraw {
  /** Its cards have to hold those of the pool too. */
  deck: DeckToParse;
  pool: CardPool;
  handSize: number;
  /** For the extra deck. */
  mode?: 'extra';
  random: RandomSource;
}

/** The codes of the next hand. It is smaller than asked for when few cards fit. */
export function drawHand({ deck, pool, handSize, mode, random }: HandToDraw): string[] | DraftObstacle {
  const parsed = parseDeck(deck);
  const obstacle = parsed ? draftObstacle(parsed, mode) : 'invalid';
  if (!parsed || obstacle) return obstacle ?? 'invalid';
  const hand = getDraftCards({
    investigator: parsed.investigator,
    meta: deck.meta,
    slots: mode ? getExtraDeckSlots(deck.meta) : deck.slots,
    ignoreDeckLimitSlots: mode ? {} : deck.ignoreDeckLimitSlots,
    handSize,
    pool,
    deckCards: deck.cards,
    listSeparator: deck.listSeparator,
    mode,
    random,
  });
  return hand.map(({ code }) => code);
}
