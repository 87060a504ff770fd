import type { CardsMap } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { sortTags } from '@/model/deckTags';
import { searchMatchesText } from '@/model/searchText';
import type { MiniDeckModel } from '@/model/views';

/** Which decks of a list show, and by which tags they can be narrowed down. */

/** A deck without tags has that of its investigator's class. A deck whose investigator isn't known yet always shows. */
export const filterDecks = (
  decks: readonly MiniDeckModel[],
  investigators: CardsMap,
  searchTerm: string,
  selectedTags: readonly string[],
): MiniDeckModel[] =>
  decks.filter((deck) => {
    const investigator = investigators[deck.investigator];
    if (!investigator) return true;
    const tags = deck.tags.length ? deck.tags : [factionCode(investigator)];
    return (
      selectedTags.every((tag) => tags.includes(tag)) && searchMatchesText(searchTerm, [deck.name, investigator.name])
    );
  });

/** The tags that can still be chosen: once some are, only those of decks that have one of them. */
export function offeredTags(decks: readonly MiniDeckModel[], selectedTags: readonly string[]): string[] {
  const holders = selectedTags.length
    ? decks.filter(({ tags }) => tags.some((tag) => selectedTags.includes(tag)))
    : decks;
  return sortTags(holders.flatMap(({ tags }) => tags)).filter((tag) => !selectedTags.includes(tag));
}

/** Why a deck is hidden; nothing for one that shows. */
export type FilterDeck = (deck: MiniDeckModel) => string | undefined;

export function hideDecks(
  decks: readonly MiniDeckModel[],
  filterDeck: FilterDeck | undefined,
): [shown: readonly MiniDeckModel[], reasons: string[]] {
  if (!filterDeck) return [decks, []];
  const judged = decks.map((deck) => ({ deck, reason: filterDeck(deck) }));
  return [
    judged.filter(({ reason }) => !reason).map(({ deck }) => deck),
    [...new Set(judged.flatMap(({ reason }) => reason || []))],
  ];
}
