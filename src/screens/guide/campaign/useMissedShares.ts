import { isClaim, type Share, xpIn } from '@/deck/share';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { earningsByGuide } from '@/guide/deckShares';
import type { LatestDeckModel } from '@/model/views';
import { type ShareRequest, useOwedShare } from '@/state/decks/deckShares';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';

interface MissedShare {
  deck: LatestDeckModel;
  share: Share;
  request: ShareRequest;
}

/** What an investigator's deck lacks of the questions that are passed. */
export function useMissedShares(log: GuidedCampaignLog): (code: string) => MissedShare | undefined {
  const { campaign, campaignState, latestDecks, spentXp } = useCampaignGuideValue();
  const owed = useOwedShare();
  return (code) => {
    const deck = latestDecks[code];
    // an open question may have given the deck more, or taken something, that the log doesn't know yet
    if (!deck || campaignState.isDeckAnswerOpen(code)) return undefined;
    const earnings = earningsByGuide(log, campaign.uuid, deck, spentXp[code]);
    const share = owed(deck, earnings);
    if (!isClaim(share)) return undefined;
    const upgrade = (xpIn(share) > 0 && log.campaignData.lastUpgrade) || undefined;
    return { deck, share, request: { ...earnings, upgrade } };
  };
}
