import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';

/** `upgrades`: how many times the deck was upgraded up to this version. */
export function versionTitle(deck: ParsedDeck, isLatest: boolean, upgrades: number): string {
  if (!deck.changes) return translate`Original Deck`;
  if (isLatest) return translate`Latest Deck: ${deck.changes.spentXp} of ${deck.availableExperience} XP`;
  return translate`Upgrade ${upgrades}: ${deck.changes.spentXp} of ${deck.availableExperience} XP`;
}
