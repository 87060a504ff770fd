/*
 * Collects the cards that a deck's screen needs beyond those in the deck itself. The investigator
 * and the held cards form the starting list, from which the other levels and the bonded cards are
 * looked up, while the required cards follow from the investigator's front and back. The results
 * are merged with the deck's cards into one map by code, and are also grouped by name for lookups.
 */
import { useMemo } from 'react';
import type { ParsedDeckResults } from '@/components/decks/useParsedDeck';
import type { DeckCardRow } from '@/deck/cardRows';
import type { Card, CardsMap } from '@/model/card';
import { PARALLEL_JIM_CODE } from '@/model/cardCodes';
import { getExtraDeckSlots } from '@/model/deck';
import { DEFAULT_SORT } from '@/model/sort';
import { useBondedFromCards } from '@/state/cards/bondedCards';
import { useRequiredCards } from '@/state/cards/cardQueries';
import { useUpgradeCardsByName } from '@/state/decks/upgradeCards';
import { useSame } from '@/state/useSame';
import type { CardsByName } from '../shared/deckBlocks';

export interface DeckCards {
  /** With the cards that the deck's own bring into its list. */
  cards: CardsMap;
  /**
   * Keyed by real_name in lower case. useDeckOpeners looks cards up with the same form of the
   * name, so the two must change together.
   */
  cardsByName: CardsByName;
  /**
   * Keyed by bonded_name exactly as the card has it, with no change of case.
   */
  bondedCardsByName: CardsByName;
  /** Cards of the investigator that the saved deck doesn't hold. */
  requiredCards: DeckCardRow[];
}

/**
 * One shared object, so that a missing card map is the same value at each render. A new {} as the
 * default would make the memos below run every time.
 */
const NO_CARDS: CardsMap = {};

/**
 * Cards keep their order within a group, and a card without a name, or with an empty one, is left
 * out.
 */
function groupBy(cards: readonly Card[], nameOf: (card: Card) => string | undefined): CardsByName {
  const groups = new Map<string, Card[]>();
  for (const card of cards) {
    const name = nameOf(card);
    if (name) groups.set(name, [...(groups.get(name) ?? []), card]);
  }
  return Object.fromEntries(groups);
}

/** The cards of a deck and those that belong to them: bonded cards, other levels, cards of the investigator. */
export function useDeckCards(parsedDeckObj: ParsedDeckResults): DeckCards {
  const { deck, cards = NO_CARDS, parsedDeck, tabooSetId } = parsedDeckObj;
  const own = useOwnCards(parsedDeckObj);
  const [upgrades] = useUpgradeCardsByName(own, tabooSetId);
  const [bonded] = useBondedFromCards(own, DEFAULT_SORT, tabooSetId);
  const [required] = useRequiredCards(parsedDeck?.investigatorFront, parsedDeck?.investigatorBack, tabooSetId);
  // Later entries win when a code occurs more than once: a looked-up card replaces the deck's own,
  // and a required card replaces a bonded one or another level.
  const merged = useMemo(
    () => ({
      ...cards,
      ...Object.fromEntries([...bonded, ...upgrades, ...required].map((card) => [card.code, card])),
    }),
    [cards, bonded, upgrades, required],
  );
  const slots = parsedDeck?.slots;
  // The required cards are filtered by the saved slots but counted by the parsed ones. A card
  // saved with 0 copies and now parsed with 1 therefore keeps its row and shows quantity 1.
  return {
    cards: merged,
    cardsByName: useMemo(() => groupBy(upgrades, (card) => card.real_name.toLowerCase()), [upgrades]),
    bondedCardsByName: useMemo(() => groupBy(bonded, (card) => card.bonded_name), [bonded]),
    requiredCards: useMemo(
      () =>
        required
          .filter(({ code }) => !deck?.slots?.[code])
          .map(({ code }) => ({ id: code, quantity: slots?.[code] ?? 0, invalid: false, limited: false })),
      [required, deck, slots],
    ),
  };
}

/** The investigator and the cards in the deck, the same list while only counts change. */
function useOwnCards({ cards = NO_CARDS, parsedDeck, deckEdits }: ParsedDeckResults): Card[] {
  // The extra deck counts for this one investigator back only. For others the value stays
  // undefined, so a change to it doesn't rebuild the list.
  const extraDeck = parsedDeck?.investigatorBack.code === PARALLEL_JIM_CODE ? deckEdits?.meta.extra_deck : undefined;
  const own = useMemo(() => {
    if (!parsedDeck) return [];
    // A card belongs to the list if any of these slots holds more than 0 of it; an entry of 0
    // counts as absent.
    const counts = [parsedDeck.slots, parsedDeck.ignoreDeckLimitSlots];
    if (extraDeck) counts.push(getExtraDeckSlots({ extra_deck: extraDeck }));
    const inDeck = Object.values(cards).flatMap((card) =>
      card && counts.some((slots) => (slots[card.code] ?? 0) > 0) ? card : [],
    );
    return [parsedDeck.investigator, ...inDeck];
  }, [cards, parsedDeck, extraDeck]);
  // Going from 1 to 2 copies gives new slots, so the memo above runs again, yet the cards it finds
  // are equal. Handing on that new array directly would look like a change to the lookups that
  // take it.
  return useSame(own);
}
