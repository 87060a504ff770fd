import type { ScenarioResult } from './campaign';
import { type Deck, getDeckId } from './deck';

/** Whether the deck was upgraded after the result, and so has its experience. Unknown of a result without decks. */
export const hasExperienceOf = (result: ScenarioResult | undefined, deck: Deck): boolean =>
  !!result?.playedDecks && !!deck.previousDeckId && !result.playedDecks.includes(getDeckId(deck).uuid);
