import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';

/** The experience of a deck in words. */

export const xpString = (xp: number): string => translatePlural(pluralMessageId`${xp} XP`, `${xp} XP`, xp);

/** For a figure of what was earned, which leaves out what the deck has had. */
export const hadXpString = (had: number): string | undefined =>
  had > 0 ? translate`In the deck already: ${had}` : undefined;

/** What an upgraded deck may still spend, below 0 when it spent too much. */
export const unspentXp = ({ availableExperience, spentXp }: ParsedDeck): number => availableExperience - spentXp;

/** A first version has only what its cards cost; `total` asks for that of a later one too. */
export function deckXpStrings(deck: ParsedDeck | undefined, total = false): [xp?: string, unspent?: string] {
  if (!deck) return [];
  if (!deck.deck?.previousDeckId) return [xpString(deck.experience)];
  return [xpString(total ? deck.experience : deck.availableExperience), unspentString(unspentXp(deck))];
}

function unspentString(unspentXpStr: number): string {
  if (!unspentXpStr) return translate`0 unspent`;
  if (unspentXpStr > 0) {
    return translatePlural(pluralMessageId`${unspentXpStr} unspent`, `${unspentXpStr} unspent`, unspentXpStr);
  }
  const overspent = -unspentXpStr;
  return translate`${overspent} overspent`;
}
