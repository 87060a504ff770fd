/*
 * Puts into one line what the log has as an investigator's earned experience and story asset
 * changes, with a sign before each card's count.
 */
import { xpString } from '@/components/decks/xpStrings';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useKnownCards } from './useKnownCards';

/** Tells what an investigator's deck lacks of the campaign: "4 XP, +1 Old Key". */
export function useMissingInDecks(log: GuidedCampaignLog): (code: string) => string {
  const { listSeperator } = useLanguage();
  const cards = useKnownCards(log.campaignData.everyStoryAsset);
  return (code) => {
    const xp = log.earnedXp(code);
    const changes = log.storyAssetChanges(code);
    const changed = cards.flatMap(({ code: card, name }) => {
      const change = changes[card];
      return change ? `${change > 0 ? '+' : '−'}${Math.abs(change)} ${name}` : [];
    });
    // Experience is left out only when it is 0 and some card has changed, so the list has at least
    // one part.
    return [...(xp || !changed.length ? [xpString(xp)] : []), ...changed].join(listSeperator);
  };
}
