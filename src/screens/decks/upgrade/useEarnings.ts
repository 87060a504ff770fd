import { useCampaignGuideContext } from '@/components/guide/useGuideContext';
import { earningsByHand } from '@/deck/resultShares';
import { less, XP, xpIn } from '@/deck/share';
import { earningsByGuide } from '@/guide/deckShares';
import type { CampaignId } from '@/model/campaign';
import type { LatestDeckModel, SingleCampaignModel } from '@/model/views';
import { type ShareRequest, useOwedShare } from '@/state/decks/deckShares';
import { useProcessedCampaign } from '@/state/guide/guide';

const NO_CAMPAIGN: CampaignId = { campaignId: '' };

/**
 * What the deck's campaign has given its investigator, by its results or by its guide. `reading`: that is still being
 * found out. Nothing without a campaign, or when the guide can't be had.
 */
export function useEarnings(
  campaign: SingleCampaignModel | undefined,
  deck: LatestDeckModel | undefined,
): { earnings?: ShareRequest; reading?: boolean } {
  const owed = useOwedShare();
  const { value: guide, status } = useCampaignGuideContext(campaign?.guided ? campaign.id : NO_CAMPAIGN);
  const scenario = campaign?.standaloneId?.scenarioId;
  const [processed, error] = useProcessedCampaign(guide?.campaignGuide, guide?.campaignState, scenario);
  if (!campaign || !deck) return {};
  if (!campaign.guided) return { earnings: earningsByHand(campaign, deck) };
  if (!guide || !processed) return { reading: !error && (!status || status === 'loading') };
  const { campaignLog: log } = processed;
  const earnings = earningsByGuide(log, campaign.uuid, deck, guide.spentXp[deck.investigator]);
  const soon = log.earnedXp(deck.investigator);
  if (!guide.campaignState.isDeckAnswerOpen(deck.investigator)) return { earnings: { ...earnings, soon } };
  // The open question may have given the deck more, or taken something, that the log doesn't know yet: nothing is due.
  const { before, earned } = earnings;
  const due = owed(deck, earnings);
  const had = { [XP]: 0, ...less(earned, due) };
  return { earnings: { campaign: campaign.uuid, before, earned: had, soon: soon + xpIn(due) } };
}
