import { type RandomSource, shuffle } from '@/deck/random';
import type { CardsMap } from '@/model/card';
import type { Slots } from '@/model/deck';

/** Drawing cards to see what a deck gives. Each copy of a card has a key of its own. */

interface DrawState {
  /** The top comes first. */
  deck: readonly string[];
  /** The newest comes first. */
  drawn: readonly string[];
  selected: readonly string[];
}

/** It starts the game beside the deck. */
const NOT_IN_DECK = '02014';

export const codeOf = (key: string): string => key.slice(0, key.lastIndexOf('-'));

/** Nothing drawn yet. Cards that are never drawn, or not known, stay out. */
export function shuffledDeck(slots: Slots, cards: CardsMap | undefined, random: RandomSource): DrawState {
  const keys = Object.entries(slots).flatMap(([code, count]) => {
    const card = cards?.[code];
    if (!card || card.permanent || card.double_sided || code === NOT_IN_DECK) return [];
    return Array.from({ length: Math.max(count, 0) }, (_, copy) => `${code}-${copy}`);
  });
  return { deck: shuffle(keys, random), drawn: [], selected: [] };
}

export const draw = (state: DrawState, count: number): DrawState => ({
  ...state,
  deck: state.deck.slice(count),
  drawn: [...state.deck.slice(0, count), ...state.drawn],
});

export const toggle = (state: DrawState, key: string): DrawState => ({
  ...state,
  selected: state.selected.includes(key) ? state.selected.filter((one) => one !== key) : [...state.selected, key],
});

/** Shuffles the selected cards back into the deck. */
export const reshuffle = ({ deck, drawn, selected }: DrawState, random: RandomSource): DrawState => ({
  deck: shuffle([...deck, ...selected], random),
  drawn: drawn.filter((key) => !selected.includes(key)),
  selected: [],
});

/** Draws other cards for the selected ones before these go back, so that none of them comes again. */
export const redraw = (state: DrawState, random: RandomSource): DrawState =>
  reshuffle(draw(state, state.selected.length), random);
