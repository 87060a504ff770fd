import { earningsByHand, resultsIn } from '@/deck/resultShares';
import { less, XP, xpIn } from '@/deck/share';
import type { CampaignId, ScenarioResult } from '@/model/campaign';
import { hasWithoutDeck, wasThere } from '@/model/scenarioResults';
import { useAuth } from '@/state/account/AuthContext';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useOwedShare } from '@/state/decks/deckShares';
import { useDeckSaving } from '@/state/decks/useDeckSaving';

/**
 * Brings the correction of a result to those who have its experience already. Without a deck they get or lose the
 * difference. The user's own decks lose theirs, which nobody would look for in the next upgrade; what they gain is
 * offered there.
 */
export function useCorrection(id: CampaignId) {
  const campaign = useCampaign(id);
  const writer = useCampaignWriter(id);
  const { userId } = useAuth();
  const owed = useOwedShare();
  const { settleShare } = useDeckSaving();
  return async (correct: (results: readonly ScenarioResult[]) => ScenarioResult[]) => {
    const { scenarioResults: results = [] } = campaign ?? {};
    const corrected = correct(results);
    const place = results.findIndex((result, i) => result !== corrected[i]);
    const result = results[place];
    const by = (corrected[place]?.xp ?? 0) - (result?.xp ?? 0);
    if (!campaign || !result || !by) return;
    for (const code of campaign.investigators) {
      const { availableXp = 0 } = campaign.getInvestigatorData(code);
      if (hasWithoutDeck(result, code))
        await writer.setXp(code, 'availableXp', Math.max(availableXp + by, 0), availableXp);
    }
    for (const deck of by < 0 ? campaign.latestDecks() : []) {
      const { investigator, owner } = deck;
      if (userId && owner && owner.id !== userId) continue;
      if (result.upgrades && !wasThere(result, investigator)) continue;
      const earnings = earningsByHand(campaign, deck);
      const due = owed(deck, earnings);
      const open = resultsIn(due, campaign);
      if (open.includes(result)) continue;
      // what an earlier correction brought, and the deck hasn't had, goes first
      const waiting = xpIn(due) - open.reduce((sum, { xp = 0 }) => sum + xp, 0);
      const change = by + Math.max(waiting, 0);
      if (change >= 0) continue;
      const had = less(earnings.earned, due);
      await settleShare(deck, { ...earnings, earned: { ...had, [XP]: (had[XP] ?? 0) + change } });
    }
  };
}
