/*
 * Puts a share into words, experience first, then cards in the order of the campaign's story
 * assets; a card that isn't among those read is left out.
 */
import { xpString } from '@/components/decks/xpStrings';
import { cardsIn, type Share, xpIn } from '@/deck/share';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useKnownCards } from './useKnownCards';

/** What a deck is to get or lose in words: "4 XP, +1 Old Key". */
export function useShareText(log: GuidedCampaignLog): (share: Share) => string {
  const { listSeperator } = useLanguage();
  const cards = useKnownCards(log.campaignData.everyStoryAsset);
  return (share) => {
    const xp = xpIn(share);
    const changes = cardsIn(share);
    const changed = cards.flatMap(({ code, name }) => {
      const change = changes[code];
      return change ? `${change > 0 ? '+' : '−'}${Math.abs(change)} ${name}` : [];
    });
    // With no experience and no card named, the 0 is still written out.
    return [...(xp || !changed.length ? [xpString(xp)] : []), ...changed].join(listSeperator);
  };
}
