/*
 * Gathers what a chaos bag needs from a guided campaign. The context supplies the campaign,
 * useProcessedScenario turns it into a scenario and a processed campaign, and the scenario's guide
 * then leads to the name, the icon and the reference card. The parts that depend on the scenario
 * stay undefined until there is one.
 */
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { scenarioCardSide } from '@/model/tokenValues';
import { useChaosBagResults } from '@/state/campaigns/campaigns';
import { useSingleCard } from '@/state/cards/cardQueries';
import { useProcessedScenario } from '@/state/guide/guide';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';

interface GuidedBag {
  scenarioId?: string;
  standalone?: boolean;
  /** What the opening screen has computed. */
  processedCampaign?: ProcessedCampaign;
}

/** The bag that a guide has made, and the reference card of the scenario on hand. */
export function useGuideChaosBag({ scenarioId, standalone = false, processedCampaign }: GuidedBag) {
  const { campaignId, campaignGuide, campaignState } = useCampaignGuideValue();
  const [scenario, campaign, error] = useProcessedScenario(
    scenarioId,
    standalone,
    campaignGuide,
    campaignState,
    processedCampaign,
  );
  const guide = scenario?.scenarioGuide;
  const [card, loading] = useSingleCard(guide?.scenarioCard(), 'encounter');
  const override = useChaosBagResults(campaignId).difficulty;
  // A difficulty set in the chaos bag results wins over the one in the campaign log.
  const difficulty = override ?? scenario?.latestCampaignLog.campaignData.difficulty;
  // The card's side for this difficulty is preferred; the guide's own text serves while there is
  // no card.
  const text = card ? scenarioCardSide(card, difficulty) : guide?.scenarioCardText(difficulty);
  // The reference text is held back until a difficulty is known, because the text is chosen by it.
  return {
    loading,
    error,
    processedCampaign: campaign,
    chaosBag: campaign?.campaignLog.chaosBag,
    difficulty,
    scenario: guide && { name: guide.scenarioName(), code: guide.scenarioIcon() },
    reference: { card, text: difficulty && text },
  };
}
